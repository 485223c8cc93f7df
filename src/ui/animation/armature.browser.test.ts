/*
 * Runs Armature, the skeleton loader and the retain counts on a test stage with made-up skeletons.
 * Each test starts with a new stage, an empty list of log lines and the skeleton "hero", whose
 * "hit" lasts one second and whose "idle" lasts two. Tests wait for loading, then move the
 * animations on by whole frames and compare name, time and playing flag. The factory, the
 * resources and the retain records are shared by the module, so they are emptied after each test.
 */
import { Container } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Component } from '#engine/display/component';
import { describeLive, watchLive } from '#engine/live';
import { resources } from '#engine/resources/resources';
import { TestStage } from '#engine/testStage';
import { config } from '#framework/config';
import { clearClockRemove as sceneChanged } from '#framework/director/ports';
import { appendToConsole, consoleCreated } from '#framework/log';
import { setServerTime } from '#framework/time/serverTime';
import { Armature, LOAD_TIMEOUT_SEC } from './armature.ts';
import { ArmatureLoadState, isArmatureSetup, loadArmatureRes } from './armatureRes.ts';
import { addArmtrueRetain, armtrueCache, clearArmtrueCache, removeArmtrueRetain } from './armatureRetain.ts';
import { dbFactory } from './dbFactory.ts';
import { putSkeleton } from './fakeContent.ts';

let screen: TestStage;
let lines: string[];

beforeEach(async () => {
  lines = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((line) => lines.push(line));
  screen = await TestStage.open();
  putSkeleton('hero');
  watchLive(true);
});

afterEach(() => {
  screen.close();
  dbFactory.clear();
  resources.clear();
  armtrueCache.clear();
  consoleCreated.fill();
  appendToConsole.fill();
  config.debug = false;
  // Read after the stage and caches are emptied, so that it lists what a test left behind.
  // Watching ends before the expectation, which may throw.
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

/**
 * Stays pending for a skeleton with a missing piece, because the loader then never calls back.
 */
const load = (name: string) => new Promise<void>((done) => loadArmatureRes(name, done));

/** A wrapper on the stage with its figure. */
async function show(): Promise<Armature> {
  await load('hero');
  return screen.stage.root.addChild(new Armature('hero'));
}

/**
 * Fifty frames make a second: 0.2 is 10 frames. Rounding keeps the count whole.
 */
const seconds = (count: number) => screen.frames(Math.round(count * 50));

/**
 * Time is rounded to tenths, so the sums of many frames can be compared exactly. Undefined without
 * a figure or a state.
 */
const stateOf = ({ display }: Armature) => {
  const state = display?.animation.lastState;
  return state && [state.name, Math.round(state.currentTime * 10) / 10, state.playing];
};

test('a skeleton is read once for all who wait for it, and again when its pictures were released', async () => {
  const called: unknown[] = [];
  function waits(this: string) {
    called.push(String(this));
  }
  expect(isArmatureSetup('hero')).toBe(ArmatureLoadState.NotLoad);
  // The first two requests share one callback list. Whichever load finishes first serves both and
  // removes the list; the other finds it gone and returns, hence a single log line.
  loadArmatureRes('hero', waits, 'first');
  loadArmatureRes('hero', waits, 'second');
  loadArmatureRes('nobody', waits, 'never');
  expect(called).toEqual([]);
  await vi.waitFor(() => expect(called).toEqual(['first', 'second']));
  expect(lines.filter((line) => line.includes('load armature'))).toHaveLength(1);
  loadArmatureRes('hero', waits, 'at once');
  expect(called).toEqual(['first', 'second', 'at once']);

  // Without its picture the skeleton is only partly loaded. The next load removes the old entry
  // first, which is why one atlas is counted afterwards and not two.
  resources.release('hero_tex_png');
  await vi.waitFor(() => expect(isArmatureSetup('hero')).toBe(ArmatureLoadState.PartLoad));
  await load('hero');
  expect([isArmatureSetup('hero'), dbFactory.atlasesOf('hero').length]).toEqual([ArmatureLoadState.FullLoad, 1]);
  expect(called).toHaveLength(3);
});

test('what is asked before the figure is there is done when it comes', async () => {
  const hero = new Armature('hero');
  const sign = new Container();
  hero.play('hit', 2, 5);
  hero.timeScale = 2;
  hero.contentScaleX = -1.5;
  hero.setSlotDisplay('body', sign);
  expect([hero.hasAnimationName('hit'), hero.getBone('root'), hero.isPlaying]).toEqual([false, undefined, false]);
  screen.stage.root.addChild(hero);
  await load('hero');
  // The animation and its speed were remembered, but the start frame 5 was not: it begins at 0,
  // and 0.2 seconds at double speed give 0.4.
  expect(stateOf(hero)).toEqual(['hit', 0, true]);
  seconds(0.2);
  expect(stateOf(hero)).toEqual(['hit', 0.4, true]);
  expect([hero.display?.scale.x, hero.display?.scale.y, hero.hasAnimationName('hit')]).toEqual([-1.5, 1, true]);
  expect([sign.parent?.parent, hero.width, hero.height]).toEqual([hero.display, 0, 0]);

  const still = new Armature('hero');
  // The skeleton is loaded by now, so the figure is built on entering the stage. Frame 7 at ten
  // frames a second is 0.7.
  still.stopAt('idle', 7);
  screen.stage.root.addChild(still);
  expect(stateOf(still)).toEqual(['idle', 0.7, false]);
  // Place 1 in the skeleton's list is "hit"; lastAnim gives back the number, not the name.
  still.playId(1, -1);
  expect([stateOf(still), still.lastAnim]).toEqual([['hit', 0, true], 1]);
});

test('the current animation is not begun again, and an unknown one is told', async () => {
  const hero = await show();
  hero.play('idle', -1);
  seconds(3);
  // Three seconds into a two-second loop is 1. Had setAnim begun it again, the time would be 0.
  hero.setAnim('idle', 1);
  expect(stateOf(hero)).toEqual(['idle', 1, true]);
  Object.assign(hero, { label: 'boss' }).play('dance');
  expect(lines.at(-1)).toMatch(/骨骼.*boss.*不存在动画.*dance/);
  hero.changeSlotDisplay('hat', 'red');
  hero.setSlotDisplay('hat', new Armature('hero'));
  expect(lines.slice(-2).join()).toMatch(/骨骼不存在.*hero.*hat.*slot not found\(hat in hero\)/);
});

// Each row gives what is asked during the pause and the state expected after it.
test.each<[string, (hero: Armature) => void, unknown]>([
  ['it goes on where it stood', () => {}, ['hit', 0.4, true]],
  ['another one begins', (hero) => hero.play('idle', 0), ['idle', 0, true]],
  ['the same one, asked for again, begins', (hero) => hero.play('hit'), ['hit', 0, true]],
  ['one that was told to stand stands', (hero) => hero.stopAt('idle', 3), ['idle', 0.3, false]],
])('after the last resume: %s', async (_what, during, after) => {
  const hero = await show();
  hero.play('hit');
  seconds(0.4);
  hero.pause();
  hero.pause();
  // Longer than the 0.6 seconds that "hit" has left, so a pause that failed to hold would show.
  seconds(1);
  during(hero);
  hero.resume();
  expect(hero.isPlaying).toBe(false);
  // The second resume matches the second pause and ends it; the third has nothing left to undo.
  hero.resume();
  hero.resume();
  expect(stateOf(hero)).toEqual(after);
});

test('a pause does not begin anew what had ended', async () => {
  const hero = await show();
  hero.play('hit');
  seconds(2);
  hero.pause();
  hero.resume();
  expect(stateOf(hero)).toEqual(['hit', 1, false]);
});

test('who waits for the end hears it: some each time, others once, nobody of what plays beside', async () => {
  const hero = await show();
  const heard: string[] = [];
  hero.onceAnimComplete(() => heard.push('once'));
  hero.byAnimComplete(() => heard.push('each'));
  hero.onceLoopComplete(() => heard.push('round'));
  hero.play('hit', 2);
  seconds(3);
  // The first round ends after one second, the whole after two. Standing listeners are called
  // before those that wait once, although "once" was added first. Splicing empties the list for
  // the next check.
  expect(heard.splice(0)).toEqual(['round', 'each', 'once']);
  hero.play('hit');
  seconds(2);
  expect(heard.splice(0)).toEqual(['each']);

  hero.removeAllCompleteListener();
  // The listener clears and refills the list while it is being called. "chained" must wait for the
  // second "hit", which ends at about 2 seconds: silent at 1.5, heard by 2.5.
  hero.onceAnimComplete(() => {
    hero.removeAllCompleteListener();
    hero.play('hit');
    hero.onceAnimComplete(() => heard.push('chained'));
  });
  hero.play('hit');
  seconds(1.5);
  expect(heard).toEqual([]);
  seconds(1);
  expect(heard.splice(0)).toEqual(['chained']);

  hero.byAnimComplete(() => heard.push('each'));
  hero.play('idle', 0);
  // "hit" ends within the two seconds, but its name is recorded as a group animation, so its end
  // is not passed on.
  hero.setGroupAnim('hit', 'arms');
  seconds(2);
  expect([heard, stateOf(hero)?.[0]]).toEqual([[], 'idle']);
});

test('a figure off the stage costs nothing, and goes on when it returns', async () => {
  const hero = await show();
  hero.play('idle', 0);
  seconds(0.5);
  hero.removeFromParent();
  expect(dbFactory.clock.armatures).toEqual([]);
  seconds(0.5);
  screen.stage.root.addChild(hero);
  seconds(0.5);
  // Half a second before leaving and half after returning make 1; the time off the stage is not
  // counted.
  expect(stateOf(hero)).toEqual(['idle', 1, true]);
});

test('after a change of scene a view that was made before it shows its figures, and old ones stand still', async () => {
  const old = await show();
  old.play('idle', 0);
  const next = new Armature('hero');
  dbFactory.clear();
  sceneChanged();
  expect([isArmatureSetup('hero'), dbFactory.clock.armatures]).toEqual([ArmatureLoadState.NotLoad, []]);
  // The constructor's load was already done, so nothing is marked as loading and entering the
  // stage can ask for the skeleton again.
  screen.stage.root.addChild(next);
  await vi.waitFor(() => expect(next.display).toBeDefined());
  expect(dbFactory.clock.armatures).toEqual([next.display]);
  seconds(0.5);
  // The old figure is no longer on the new clock, so its time stays 0 although it is still on the
  // stage.
  expect(stateOf(old)).toEqual(['idle', 0, true]);
});

test.each(['hero', 'nobody'])('another skeleton takes the place of %s, which is still loading', async (first) => {
  putSkeleton('other');
  const hero = screen.stage.root.addChild(new Armature(first));
  hero.play('idle');
  hero.skeleton = 'other';
  await vi.waitFor(() => expect(hero.display?.data.name).toBe('other'));
  // A late arrival of the first skeleton must not replace "other": its callback sees that another
  // name is awaited.
  await load('hero');
  hero.skeleton = 'hero';
  // Already loaded, so the figure is swapped at once. "idle" is remembered across figures but
  // starts from 0, and the single child shows that the old figure was removed.
  expect([hero.display?.data.name, stateOf(hero), hero.children.length]).toEqual(['hero', ['idle', 0, true], 1]);
});

test('a skin names a figure and what it plays', async () => {
  await load('hero');
  const props = { skeleton: 'hero', animation: 'idle', contentScale: 2, horizontalCenter: 0 };
  const panel = new Component({ tag: 'skin', children: [{ tag: 'kstd:Armature', id: 'boss', props }] });
  panel.setSize(300, 100);
  screen.stage.root.addChild(panel);
  seconds(2.5);
  const { boss } = panel as unknown as { boss: Armature };
  // An animation set by a skin loops for ever: 2.5 seconds into a two-second loop is 0.5. The
  // middle of 300 is 150.
  expect([stateOf(boss), boss.x, boss.display?.scale.y]).toEqual([['idle', 0.5, true], 150, 2]);
});

test('who waits for the end of a figure that its skeleton lacks goes on after a while', async () => {
  // The resources load, but hold no figure named "ghost". Nothing can be built, so a timer set on
  // entering the stage reports the end instead.
  putSkeleton('ghost', 'somebody');
  await load('ghost');
  const ghost = screen.stage.root.addChild(new Armature('ghost'));
  const end = vi.fn();
  ghost.onceAnimComplete(end);
  ghost.play('hit');
  seconds(LOAD_TIMEOUT_SEC - 0.1);
  expect(end).not.toHaveBeenCalled();
  seconds(0.2);
  expect(end).toHaveBeenCalledOnce();
});

test('skeletons that nobody needs are freed when they were last asked for more than two minutes ago', async () => {
  setServerTime(0, 0);
  await load('hero');
  addArmtrueRetain('hero');
  addArmtrueRetain('other');
  removeArmtrueRetain('hero');
  removeArmtrueRetain('nobody');
  expect(lines.at(-1)).toContain('错误删除骨骼动画引用:');
  // Exactly two minutes still counts as recent; one millisecond more frees it.
  setServerTime(120_000, 0);
  clearArmtrueCache();
  expect(isArmatureSetup('hero')).toBe(ArmatureLoadState.FullLoad);
  setServerTime(120_001, 0);
  clearArmtrueCache();
  expect([isArmatureSetup('hero'), resources.get('hero_ske_json')]).toEqual([ArmatureLoadState.NotLoad, undefined]);
  // "other" is just as old, but its count is still 1. The failed removal of "nobody" left no
  // record.
  expect([...armtrueCache.keys()]).toEqual(['other']);
});

test('a blow lights the figure up for half a second', async () => {
  const hero = await show();
  hero.setBright();
  // The light lasts 500 ms: still there at 0.4 seconds, gone at 0.6.
  seconds(0.4);
  expect(hero.display?.filters).toHaveLength(1);
  seconds(0.2);
  expect(hero.display?.filters).toHaveLength(0);
});
