/*
 * Drives the real director with simple views, scenes and a stage that write what happens to them
 * into `steps`, so that the order of work can be compared as a list. `open` sizes the stage, runs
 * `init` and `start`, and then empties `steps`, so a test sees only what it causes itself. Frames
 * come either from `director.onUpdate` with a chosen time or from `clock.advance`, which also runs
 * the delayed calls. After each test a new director takes the place of the old one, so tests read
 * the imported binding afresh and keep no copy.
 */
import { EventEmitter } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { Box } from '#engine/display/box';
import { director, resetDirector } from '../director.ts';
import { Entity } from '../entities/entity.ts';
import { addEventListener, clearEventListener } from '../events.ts';
import { setQuery } from '../query.ts';
import { resetSound } from '../sound.ts';
import { timer } from '../time/timer.ts';
import { createScene, getWgLoad } from './ports.ts';
import type { Root } from './screen.ts';
import type { DirectedScene, DirectedView, GameScene, GameView, WaitWidget } from './types.ts';
import { setViewState } from './viewState.ts';

/** What has happened, in order. */
let steps: string[];

class View extends Box {
  constructor(
    readonly title: string,
    readonly agrees = true,
  ) {
    super();
  }
  /**
   * Answers at once or never: a view that does not agree drops `go`, and the scene change is then
   * not even noted.
   */
  tryClose(go: () => void): void {
    if (this.agrees) go();
  }
}

class Scene implements DirectedScene {
  readonly display = new Box();
  readonly layerFloat = new Box();
  topView: View;
  topViewName = 'test.View';
  private created: (() => unknown)[] = [];

  constructor(readonly baseView: View) {
    this.topView = baseView;
  }
  create(): void {
    steps.push(`create ${this.baseView.title}`);
    // Runs what `byCreate` stored after the creation is noted, which puts the callback of
    // `changeScene` between "create" and "update".
    for (const call of this.created) call();
  }
  update(): void {
    steps.push(`update ${this.baseView.title}`);
  }
  destroy(): void {
    steps.push(`destroy ${this.baseView.title}`);
  }
  passTap(): void {}
  resize(): void {
    steps.push(`resize ${this.baseView.title}`);
  }
  byCreate(call: () => unknown): void {
    this.created.push(call);
  }
  findLastViewByName(name: string): View | null {
    return name === 'test.View' ? this.topView : null;
  }
}

/** The stage of a page element of that size. */
class FakeStage extends EventEmitter<'resize'> {
  width = 0;
  height = 0;
  renderer = { canvas: { clientWidth: 0, clientHeight: 0 } };
  private options = { contentWidth: 800, contentHeight: 1422, scaleMode: 'fixedWidth' };

  show(clientWidth: number, clientHeight: number): void {
    this.renderer.canvas = { clientWidth, clientHeight };
    // Keeps the options and only works out the size again, so the new canvas size must be set
    // before.
    this.setContent({});
  }
  setContent(content: object): void {
    Object.assign(this.options, content);
    const { clientWidth, clientHeight } = this.renderer.canvas;
    const { contentWidth, contentHeight, scaleMode } = this.options;
    // The scale fixes one side and lets the other follow. With a fixed width, 390 by 844 gives 390
    // / 800 = 0.4875 and a height of 844 / 0.4875, rounded to 1731.
    const scale = scaleMode === 'fixedWidth' ? clientWidth / contentWidth : clientHeight / contentHeight;
    const [width, height] = [Math.round(clientWidth / scale), Math.round(clientHeight / scale)];
    // An unchanged size sends no event, so a resize listener that sets the content again comes to
    // rest instead of looping.
    if (width === this.width && height === this.height) return;
    Object.assign(this, { width, height });
    this.emit('resize');
  }
}

let stage: FakeStage;

/** A director with a first scene on a screen of that size. */
function open(width = 400, height = 800, first = new View('first')): void {
  stage.show(width, height);
  const root = Object.assign(new Box(), { stage });
  director.init(root as unknown as Root);
  director.start(first as unknown as GameView);
  // Forgets the creation of the first scene and any resizing on the way.
  steps = [];
}

const change = (title: string, ...rest: [boolean?, (() => void)?, (() => void)?]) =>
  director.changeScene(new View(title) as unknown as GameView, ...rest);

beforeEach(() => {
  steps = [];
  stage = new FakeStage();
  // Has to be filled before `open`, since both `start` and `changeScene` make their scenes through
  // this port.
  createScene.fill((view: DirectedView) => new Scene(view as View) as unknown as GameScene);
});

afterEach(() => {
  resetDirector();
  resetSound();
  createScene.fill();
  getWgLoad.fill();
  clearEventListener();
  setQuery({});
  clock.reset();
  timer.reset();
  vi.restoreAllMocks();
});

// The layout turns on width / height: 740 / 1000 is still a column-free screen at 0.74, 741 / 1000
// is not. The interface shrinks only when the height falls below 1422, as for 700 by 1000, where
// 1000 / 0.875 gives 1143. Rows without `UIScale` leave it unchecked.
test.each([
  ['a tall phone', 390, 844, {}, { width: 800, height: 1731, UIScale: 1, isHScreen: false }],
  ['a wide phone', 700, 1000, {}, { width: 800, height: 1143, UIScale: 1143 / 1422, isHScreen: false }],
  ['the widest that is no column', 740, 1000, {}, { width: 800, isHScreen: false }],
  ['a tablet', 741, 1000, {}, { width: 800, height: 1422, UIScale: 1, isHScreen: true }],
  ['a desktop', 1920, 1080, {}, { width: 800, height: 1422, UIScale: 1, isHScreen: true }],
  ['a desktop with the wide layout', 1920, 1080, { full: '1' }, { width: 800, height: 1422, isHScreen: true }],
  ['a tall window with the wide layout', 390, 844, { full: '1' }, { width: 800, height: 1731, isHScreen: false }],
])('fits %s', (_what, width, height, query, expected) => {
  setQuery(query);
  open(width, height);
  expect(director).toMatchObject(expected);
  expect(director.$root.width).toBe(stage.width);
  // Turns the device: the old height is now the width, so the next line expects the layout for
  // `height / width`.
  stage.show(height, width);
  expect(director.isHScreen).toBe(height / width > 0.74);
  expect(steps).toContain('resize first');
});

test('a frame is no longer than 100 ms for the game', () => {
  open();
  // The first frame has no predecessor and lasts 0. The step of 250 is cut to 100, but the real
  // time is remembered, so the next one is 1280 - 1250 = 30 and the lost 150 are not made up.
  const lengths = [1000, 1250, 1280].map((time) => {
    director.onUpdate(time);
    return [director.tickMs, director.tickSec, director.totalTick];
  });
  expect(lengths).toEqual([
    [0, 0, 0],
    [100, 0.1, 100],
    [30, 0.03, 130],
  ]);
});

test('a frame runs timers, entities, the scene and the wait widget, then changes the scene', () => {
  open();
  class Loader extends Entity {
    onCreate() {}
    onDestroy() {}
    override onUpdate() {
      steps.push('entity');
      // Asks for a scene only if the timers have run before. The later request replaces the
      // earlier one, so "third" wins and "second" is never created; in the opposite order "second"
      // would win.
      if (steps.includes('timer')) change('third');
    }
  }
  vi.spyOn(timer, 'onUpdate').mockImplementation(() => {
    steps.push('timer');
    change('second');
  });
  const widget = Object.assign(new Box(), { onUpdate: () => steps.push('wait') });
  getWgLoad.fill(() => widget as unknown as WaitWidget);
  director.showLoad(true);
  director.rootContainer.addEntity(new Loader());
  const old = director.scene;
  // Listeners still find the old scene in the director, although it is already destroyed; "late
  // event" would show that the new one was put in first.
  addEventListener('changeScene', () => steps.push(director.scene === old ? 'event' : 'late event'));
  director.onUpdate(0);
  expect(steps).toEqual([
    'timer',
    'entity',
    'update first',
    'wait',
    'destroy first',
    'event',
    'create third',
    'update third',
  ]);
  expect(old.display.parent).toBeNull();
  expect(director.scene.display.parent).not.toBeNull();
});

test('the root view may keep its scene, unless the change is immediate', () => {
  open(400, 800, new View('first', false));
  const [before, after] = [vi.fn(() => steps.push('before')), vi.fn(() => steps.push('after'))];
  // The view refuses, so neither callback runs and the next frame only updates the old scene.
  change('second', false, before, after);
  director.onUpdate(0);
  expect(steps).toEqual(['update first']);
  // Being immediate skips the question, not the wait: "before" is called right here, while the
  // scene is exchanged at the end of the next frame.
  change('second', true, before, after);
  director.onUpdate(0);
  expect(steps.slice(1)).toEqual([
    'before',
    'update first',
    'destroy first',
    'create second',
    'after',
    'update second',
  ]);
});

test('the wait widget stands while anybody waits', () => {
  open();
  const widget = Object.assign(new Box(), { onUpdate() {} });
  getWgLoad.fill(() => widget);
  // The number of waiters goes 1, 2, 1, 0, stays 0 at the surplus false, and returns to 1. Were it
  // to fall to -1, the last true would not bring the widget back.
  const shown = [true, true, false, false, false, true].map((on) => {
    director.showLoad(on);
    return widget.parent === director.top;
  });
  expect(shown).toEqual([true, true, true, false, false, true]);
  director.resetLoad();
  expect(widget.parent).toBeNull();
});

test('tells when it is ready, after the frame that made it', () => {
  const heard = vi.fn();
  addEventListener('init', heard);
  open();
  // `init` only schedules the event with the clock, so it is heard in a frame and not during
  // `open`; the second frame shows that it is not repeated.
  expect(heard).not.toHaveBeenCalled();
  clock.advance();
  clock.advance();
  expect(heard).toHaveBeenCalledOnce();
});

test('calls after a number of rendered frames', () => {
  open();
  const calls: number[] = [];
  director.setFrameOut(2, () => calls.push(2));
  director.setFrameOut(0, () => {
    calls.push(0);
    // Added during the first frame, this call waits for the second, where it follows the one that
    // was registered earlier with 2.
    director.setFrameOut(1, () => calls.push(1));
  });
  clock.advance();
  expect(calls).toEqual([0]);
  clock.advance();
  expect(calls).toEqual([0, 2, 1]);
});

test('finds widgets by path', () => {
  open();
  const row = new Box();
  const list = Object.assign(new Box(), { rendererAt: (i: number) => (i === 0 ? row : undefined) });
  const base = director.scene.baseView;
  Object.assign(base, { list, empty: null, findWidget: (name: string) => (name === 'claim' ? row : undefined) });
  // Makes the list the first child of the view, which is what the path ending in "/0" below the
  // view's name finds.
  base.addChild(list);
  const find = (path: string) => director.findTargetByPath(path.split('/'));
  expect(find('claim')).toBe(row);
  expect(find('list/0')).toBe(row);
  expect(find('~/test.View/0')).toBe(list);
  expect(find('~/baseView/list')).toBe(list);
  // Each path breaks off in another way: a row the list lacks, a child the view lacks, a step
  // through null, unknown names, and a view that the scene does not know. All end in undefined
  // without throwing.
  for (const path of ['list/1', '1', 'empty/x', 'no/such/thing', '~/test.Other/0']) expect(find(path)).toBeUndefined();
  expect(director.findTargetByPath(undefined)).toBeUndefined();
  // A view whose state was never set counts as 0, which differs from the -1 for no top view.
  expect(director.getTopViewState()).toBe(0);
  setViewState(base, 3);
  expect(director.getTopViewState()).toBe(3);
});

test('gives places in the coordinates of the scene layer', () => {
  open();
  const box = new Box();
  box.setSize(10, 20);
  box.position.set(100, 50);
  box.scaleX = 2;
  director.scene.display.addChild(box);
  expect(director.local2Gloabl(box)).toMatchObject({ x: 100, y: 51 });
  // The bounds include the scale: the width of 10 doubles to 20, while the height and the left
  // edge stay.
  expect(director.getTransformedBounds(box)).toMatchObject({ x: 100, y: 50, width: 20, height: 20 });
});
