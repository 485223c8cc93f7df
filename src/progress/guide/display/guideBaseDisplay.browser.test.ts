/*
 * Plays tutorial steps on a fake screen and checks where touches end up and when a step gives way
 * to the next. begin() writes the guide rows, opens the screen and pushes a panel whose buttons
 * and rows note their taps in heard. The tests then tap, move or destroy the targets, run frames,
 * and compare heard with the step that the group has reached. The screen and panel are shared
 * variables, so begin() or an own setup has to run before the helpers are used, and the screen is
 * closed after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { type Box, layOutAll } from '#engine/display/box';
import { Button } from '#engine/display/button';
import { Group } from '#engine/display/group';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { List } from '#engine/lists/list';
import { Scroller } from '#engine/lists/scroller';
import { TOUCH } from '#engine/touch';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent, when } from '#framework/events';
import { replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelEmbattle } from '#hero/lineUp/panelEmbattle';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import '../guideManager.ts';
import type { GuideRow } from '../rows.ts';
import { GUIDE_TYPE } from '../states.ts';
import { GuideBaseDisplay } from './guideBaseDisplay.ts';
import { GuideOptionalDisplay } from './guideOptionalDisplay.ts';

/**
 * Names of the boxes that got a tap, in order. An empty list after a tap means that the tutorial
 * kept it to itself.
 */
const heard: string[] = [];
const hear = <B extends Box>(box: B, name: string): B => box.on(TOUCH.tap, () => heard.push(name)) as B;

class IrRow extends ItemRenderer<string> {
  constructor() {
    super();
    this.setSize(400, 80);
  }
}

/** A button and a long list, and another button beside them. */
class PanelGoal extends View {
  readonly bnGoal = this.addChild(hear(Object.assign(new Button(), { x: 60, y: 100, width: 200, height: 90 }), 'goal'));
  readonly bnOther = this.addChild(
    hear(Object.assign(new Button(), { x: 460, y: 100, width: 200, height: 90 }), 'other'),
  );
  readonly scroller = this.addChild(Object.assign(new Scroller(), { x: 60, y: 300, width: 400, height: 320 }));
  readonly ls = this.scroller.addChild(new List());

  constructor() {
    super({ scaleMode: ScaleMode.FULL_SCREEN });
    this.ls.itemRenderer = IrRow;
    this.ls.data = Array.from({ length: 40 }, (_, i) => `row ${i}`);
    this.ls.on('itemTap', ({ item }) => heard.push(item));
  }
}

class Stages {
  readonly passStage1 = new DataSource(0);
}

let screen: FakeScreen;
let panel: PanelGoal;

const FORCED = { type: GUIDE_TYPE.FORCE, mask: 1, widget: 'bnGoal' };

/** Somebody with these steps before him, and a second to see the first. */
async function begin(...steps: Partial<GuideRow>[]): Promise<void> {
  // Ids count from 1 and each step leads to the following id: three steps give 1 to 2, 2 to 3 and
  // 3 to 4, where 4 has no row. The fields of a step come last in the spread, so a test can
  // override each of these.
  const rows = steps.map((step, i) => ({ ...FORCED, group: 1, id: i + 1, next: i + 2, ...step }));
  replaceTable('guide', { 1: Object.fromEntries(rows.map((row) => [row.id, row])) });
  screen = await FakeScreen.open({}, { 'world.StageManager': Stages });
  panel = screen.push(new PanelGoal());
  screen.game.frames(80);
}

const step = () => kuser.guide?.findItem(1)?.cid;

/** Where touches are taken, as numbers of the scene. */
const tapArea = () => {
  // The area is the last child that GuideBaseDisplay adds. A child added after it would break this
  // helper.
  const area = GuideBaseDisplay.getInstance().children.at(-1) as Box;
  return [area.x, area.y, area.width, area.height];
};

const placeOf = (box: Box) => {
  // Bounds come out of a transform, so they are rounded before they are compared.
  const { x, y, width, height } = director.getTransformedBounds(box);
  return [x, y, width, height].map(Math.round);
};

beforeEach(() => {
  heard.length = 0;
});
afterEach(() => {
  // One test turns this on, and it would otherwise stay on for the next ones.
  config.debug = false;
  screen.close();
});

test('a forced step takes a tap on its target alone, once, and goes on', async () => {
  await begin({}, { widget: 'ls/2' }, { widget: 'bnOther' });
  screen.tap(panel.bnOther);
  expect([heard, step()]).toEqual([[], 1]);
  screen.tap(panel.bnGoal);
  expect([heard, step()]).toEqual([['goal'], 2]);
  // The next step needs time to wait, find its target and fly there; its tap area is hidden until
  // then.
  screen.game.frames(80);
  screen.tap(panel.ls.rendererAt(2) as Box);
  expect([heard, step()]).toEqual([['goal', 'row 2'], 3]);
});

test('the button looks pressed as long as the finger is down, also when the step ends meanwhile', async () => {
  await begin({});
  const [x, y, width, height] = placeOf(panel.bnGoal);
  const press = () => {
    // The scene has twice the units of the screen (a screen 400 wide gives a scene of 800), so
    // scene positions are halved for a press.
    screen.game.screen.press((x + width / 2) / 2, (y + height / 2) / 2);
    screen.game.frames(20);
  };
  press();
  expect(panel.bnGoal.pressed).toBeLessThan(1);
  screen.game.screen.lift();
  screen.game.frames(20);
  expect([panel.bnGoal.pressed, heard]).toEqual([1, ['goal']]);

  screen.close();
  await begin({});
  press();
  // The step ends while the finger is still down. The button must be released although no lift has
  // come yet.
  dispatchEvent(def.events.GuideComplete);
  screen.game.frames(20);
  expect(panel.bnGoal.pressed).toBe(1);
  screen.game.screen.lift();
});

test('it stays with a target that moves, grows and is scrolled', async () => {
  await begin({ widget: 'ls/2' });
  const row = panel.ls.rendererAt(2) as Box;
  expect(tapArea()).toEqual(placeOf(row));
  panel.scroller.y += 33;
  panel.scroller.scrollV = 70;
  screen.game.frames(2);
  expect(tapArea()).toEqual(placeOf(row));
  // A row 400 wide at scaleX 0.5 covers 200 in the scene, so the area has to follow the
  // transformed bounds and not the box's own size.
  Object.assign(row, { scaleX: 0.5, height: 130 });
  screen.game.frames(2);
  expect(tapArea()).toEqual(placeOf(row));
});

test('a target that goes keeps its last place, and a tap there ends the step', async () => {
  await begin({});
  const before = tapArea();
  // Nothing is left to measure, so the place of the last frame stays. The tap is not passed on,
  // which keeps heard empty, but it still finishes the step.
  panel.bnGoal.destroy();
  screen.game.frames(5);
  expect(tapArea()).toEqual(before);
  screen.game.tap(before[0] + 20, before[1] + 20);
  screen.game.frames(3);
  expect([heard, step()]).toEqual([[], 2]);
});

test('a target that does not come lets the player go after ten seconds, until it is there', async () => {
  config.debug = true;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  await begin({ widget: 'gpLate' });
  screen.tap(panel.bnOther);
  expect(heard).toEqual([]);
  // Enough frames to go beyond PATIENCE_MS. The error comes once, because the shade that is hidden
  // along with it is also the condition for reporting.
  screen.game.frames(500);
  expect(log).toHaveBeenCalledOnce();
  screen.tap(panel.bnOther);
  expect(heard).toEqual(['other']);
  // The search has gone on meanwhile. When it finds the group, the shade comes back and the other
  // button is covered again.
  Object.assign(panel, {
    gpLate: panel.addChild(Object.assign(new Group(), { x: 90, y: 900, width: 80, height: 80 })),
  });
  screen.game.frames(5);
  screen.tap(panel.bnOther);
  expect(heard).toEqual(['other']);
});

test('steps that do without their target', async () => {
  const event = vi.fn();
  when('guideTest', event);
  // The first step raises its event with eventParam as arguments, and the second closes the top
  // view. In both cases the tap does not reach the button itself, so heard stays empty.
  await begin({ event: 'guideTest', eventParam: [7] }, { doneAction: ['closeTopView'], widget: 'bnOther' });
  screen.tap(panel.bnGoal);
  screen.game.frames(80);
  expect([event.mock.calls, step()]).toEqual([[[7]], 2]);
  screen.tap(panel.bnOther);
  screen.game.settle();
  expect([heard, panel.destroyed]).toEqual([[], true]);
});

test('a step that leads to itself, and waits for another view, lets the player go', async () => {
  // With noAutoCheck the end of the step does not ask for the next one at once. The display is
  // withdrawn a frame later, and the step number stays at 1 while the second tap reaches the
  // panel.
  await begin({ next: undefined, noAutoCheck: 1 });
  screen.tap(panel.bnGoal);
  screen.game.frames(5);
  screen.tap(panel.bnOther);
  expect([heard, step()]).toEqual([['goal', 'other'], 1]);
});

test('all is covered on a screen that has grown, whether a step is shown meanwhile or not', async () => {
  await begin({ widget: 'gpLate' });
  const covered = () => {
    screen.game.frames(3);
    // The target never comes, so no window is open in the shade and this part of it has to span
    // the whole scene.
    const [, below] = GuideBaseDisplay.getInstance().children[0].children;
    return placeOf(below as Box);
  };
  screen.game.resize(400, 900);
  expect(covered()).toEqual([0, 0, 800, director.height]);
  dispatchEvent(def.GUIDE_SETLOCK);
  screen.game.frames(3);
  // This change of size falls between lock and unlock, so the shade has to have the new height
  // once the tutorial goes on.
  screen.game.resize(400, 750);
  dispatchEvent(def.GUIDE_UNLOCK);
  expect(covered()).toEqual([0, 0, 800, director.height]);
});

test('a step without a target lets a hero be dragged, and ends with that', async () => {
  const row = {
    ...FORCED,
    type: GUIDE_TYPE.SPECAIL,
    view: 'embattle.PanelEmbattle',
    widget: undefined,
  };
  replaceTable('guide', { 1: { 1: { ...row, group: 1, id: 1, next: 2, preAction: ['embatleGuide', [0, 4]] } } });
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  document.counter.changeName = 1;
  screen = await FakeScreen.open({ ...document }, { ...modelManagers, 'world.StageManager': Stages });
  const editor = screen.push(new PanelEmbattle());
  screen.game.settle();
  const [from, to] = [editor.gpPos0, editor.gpPos4].map((stand) => director.local2Gloabl(stand, 0, 0));
  // Taken before the drag, since the hero changes its parent and would not be found in gpPos0
  // afterwards.
  const hero = editor.gpPos0.children[2];
  expect([step(), editor.imgArrow.visible]).toEqual([1, true]);
  screen.game.screen.drag(from.x / 2, from.y / 2, to.x / 2, to.y / 2);
  expect([hero.parent === editor.gpPos4, editor.imgArrow.visible, step()]).toEqual([true, false, 2]);
});

test('an optional step leaves the rest of the game to the player', async () => {
  // An optional step has no shade, so the other button hears its tap and the step stays. A tap on
  // the target is both passed on and counted.
  await begin({ type: GUIDE_TYPE.OPTIONAL });
  screen.tap(panel.bnOther);
  expect([heard, step()]).toEqual([['other'], 1]);
  screen.tap(panel.bnGoal);
  expect([heard, step()]).toEqual([['other', 'goal'], 2]);
});

test('a side hint points at a part of another view, and takes no touch', async () => {
  // The button spans 460 to 660 and 100 to 190, so its middle is 560, 145. The offset of 10
  // downwards makes that 155.
  replaceTable('optional', { '1-1': { 1: { view: 'PanelGoal', widget: 'bnOther', wait: 500, pointOff: [0, 10] } } });
  // The forced step belongs to a view that is not open, so it does not cover the panel and the
  // side hint can be seen alone.
  await begin({ view: 'PanelElsewhere' });
  const [holder] = GuideOptionalDisplay.getInstance().children;
  expect([holder.visible, holder.x, holder.y]).toEqual([true, 560, 155]);
  screen.tap(panel.bnOther);
  expect([heard, step()]).toEqual([['other'], 1]);
});

test('a finger on a target that stands still lays nothing out and draws no text anew', async () => {
  await begin({ tips: '点这里', content: '主公请看', name: '黄月英' });
  // The flight and the first drawing of the texts must be over before the spies are set, as both
  // cause layouts or uploads.
  screen.game.frames(50);
  const { gl } = screen.game.screen.stage.renderer;
  const uploads = (['texImage2D', 'texSubImage2D'] as const).map((name) => vi.spyOn(gl, name));
  let layouts = 0;
  // The display measures its target and writes positions and sizes in each frame. Writing the same
  // numbers again must not cause a layout or a new texture.
  for (let i = 0; i < 100; i++) {
    screen.game.frames();
    clock.advance();
    layouts += layOutAll();
  }
  expect([layouts, ...uploads.map(({ mock }) => mock.calls.length)]).toEqual([0, 0, 0]);
});
