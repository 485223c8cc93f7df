/*
 * Follows an `MClip` from the request for its atlas to the end of its animation, with the pool,
 * the resources and the stage it depends on. Loading runs in real time and is awaited, while
 * animations advance only through `seconds`; a clip of the test atlases lasts one second. `heard`
 * collects what is reported, in order, and is often emptied by `splice(0)` between two steps.
 * After each test nothing may still be held.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ClipData } from '#engine/clips/clipAtlas';
import { MovieClip } from '#engine/clips/movieClip';
import { Box } from '#engine/display/box';
import { Component } from '#engine/display/component';
import { describeLive, watchLive } from '#engine/live';
import { resources } from '#engine/resources/resources';
import { TestStage } from '#engine/testStage';
import { appendToConsole, consoleCreated } from '#framework/log';
import { gameCache } from '#framework/pools/gameCache';
import { getMC2ResName, getMC3ResName } from './clipNames.ts';
import { findClipFactory, loadMovieClipRes } from './clipRes.ts';
import { putClips } from './fakeContent.ts';
import { MClip } from './mclip.ts';
import { playMclipEffect } from './playMclipEffect.ts';

let screen: TestStage;
let heard: string[];

beforeEach(async () => {
  heard = [];
  screen = await TestStage.open();
  // Both atlases have a clip called `fire`, so tests can see whether the atlas is respected and
  // not just the name.
  putClips('effects', 'fire', 'ice');
  putClips('fire', 'fire');
  watchLive(true);
});

afterEach(() => {
  screen.close();
  gameCache.clear();
  resources.clear();
  // Counted only after stage, pool and resources have been emptied. The watch is switched off
  // before the check, so that a failure does not carry it into the next test.
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

const load = (atlas: string) => new Promise<void>((done) => loadMovieClipRes(atlas, done));
const hear = (text: string) => () => heard.push(text);
/**
 * Fifty frames make a second, so each picture of a test clip lasts five of them.
 */
const seconds = (count: number) => screen.frames(Math.round(count * 50));
const show = <T extends Box>(box: T): T => screen.stage.root.addChild(box);

/** A wrapper on the stage with its clip, in its first frame. */
async function showClip(loop?: number): Promise<MClip> {
  await load('effects');
  const clip = show(new MClip('fire', 'effects', loop));
  screen.stage.draw();
  return clip;
}

test('it plays as soon as its atlas has come, and tells when it shows something', async () => {
  const clip = show(new MClip('fire', 'effects', 1));
  clip.on('load', hear('load'));
  clip.byAnimComplete(hear('end'));
  // Set before there is anything to play, and must still count later: at double speed the clip
  // ends after 0.5 seconds, between the checks at 0.4 and 0.7.
  clip.timeScale = 2;
  clip.contentScaleX = -3;
  expect([clip.isPlaying, clip.display]).toEqual([false, undefined]);
  await vi.waitFor(() => expect(heard).toEqual(['load']));
  expect([clip.isPlaying, clip.display?.scale.x, clip.width]).toEqual([true, -3, 0]);
  seconds(0.4);
  expect(heard).toHaveLength(1);
  seconds(0.3);
  expect(heard).toEqual(['load', 'end']);

  // The atlas is loaded by now, yet `load` is not raised within the constructor; otherwise nobody
  // could have subscribed in time.
  const next = new MClip('ice', 'effects');
  next.on('load', hear('at hand'));
  expect(heard).toHaveLength(2);
  seconds(0.1);
  expect(heard.at(-1)).toBe('at hand');
});

test('of several clips that were asked for the last one stays, and each atlas has its own', async () => {
  const clip = show(new MClip('fire'));
  clip.setAnim('ice', 'effects');
  clip.setAnim('fire', 'effects');
  clip.on('load', hear('load'));
  // Three requests were made, but a single `load` may be heard: those overtaken by a later one
  // stay silent.
  await Promise.all([load('fire'), load('effects')]);
  await vi.waitFor(() => expect(heard).toEqual(['load']));
  const first = clip.display?.clip;
  clip.setAnim('fire', 'fire');
  expect(clip.display?.clip).not.toBe(first);
  clip.setAnim('fire', 'effects');
  expect(clip.display?.clip).toBe(first);
});

test('a clip from the pool looks like a new one', async () => {
  const clip = await showClip();
  const used = clip.display as MovieClip;
  // Spoils what a user might change, 99 instead of 10 frames a second for one. Switching to `ice`
  // then gives this clip back to the pool, and fetching the same name and atlas must return the
  // same object with its defaults restored.
  Object.assign(used, { alpha: 0.5, x: 7, frameRate: 99, visible: false });
  clip.setAnim('ice', 'effects');
  const again = gameCache.fetch(MovieClip, 'fire', 'effects') as MovieClip;
  expect(again).toBe(used);
  expect(again).toMatchObject({ alpha: 1, x: 0, frameRate: 10, visible: true, currentFrame: 1, isPlaying: false });
  expect(again.parent).toBeNull();
});

test('a sheet stays loaded while it is seen; after its release it comes again, also for clips from the pool', async () => {
  await load('fire');
  const clip = await showClip();
  const old = clip.display?.clip as ClipData;
  // Refused, since the clip on the stage holds the sheet; once it shows `fire` from the other
  // atlas, the release succeeds.
  expect(resources.release('effects_png')).toBe(false);
  clip.setAnim('fire', 'fire');
  expect(resources.release('effects_png')).toBe(true);
  await vi.waitFor(() => expect(old.frames[0].source.destroyed).toBe(true));
  clip.setAnim('fire', 'effects');
  await load('effects');
  // The pool may still have a clip built on the destroyed sheet, so what is shown must carry the
  // data of the newly loaded atlas.
  await vi.waitFor(() => expect(clip.display?.clip).toBe(findClipFactory('effects')?.clip('fire')));
  expect(clip.display?.texture.source.destroyed).toBe(false);
});

test('a clip that does not exist is told, shows nothing and ends', async () => {
  const lines: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((line) => lines.push(line));
  await load('effects');
  const clip = show(new MClip('water', 'effects', 1));
  clip.onceAnimComplete(hear('end'));
  // Much shorter than a clip, so the end heard here comes from the failure. Whoever waits for an
  // end is thus not left waiting.
  seconds(0.2);
  expect([heard, lines.join()]).toEqual([['end'], expect.stringContaining('resource not found.(effects)')]);
  // Takes the hooks out again, so that later tests do not write into `lines`.
  consoleCreated.fill();
  appendToConsole.fill();
});

// `before` runs ahead of the pause and `during` while it lasts. After 0.41 seconds the clip is in
// its fifth picture, which covers 400 to 500 ms.
test.each<[string, (clip: MClip) => void, (clip: MClip) => void, [frame: number, playing: boolean]]>([
  ['it goes on', () => {}, () => {}, [5, true]],
  ['playing keeps only the count', () => {}, (clip) => clip.play(0, 1), [5, true]],
  ['another clip begins', () => {}, (clip) => clip.setAnim('ice', 'effects'), [1, true]],
  ['what stood still stands still', (clip) => clip.stopAt(3), () => {}, [3, false]],
  ['what stood still plays when it was told to', (clip) => clip.stopAt(3), (clip) => clip.play(), [3, true]],
])('after the last resume: %s', async (_what, before, during, after) => {
  const clip = await showClip();
  seconds(0.41);
  before(clip);
  clip.pause();
  // Pauses are counted: two of them need two resumes, and after the first the clip still stands.
  clip.pause();
  seconds(1);
  during(clip);
  clip.resume();
  expect([clip.isPlaying, clip.isPaused]).toEqual([false, true]);
  clip.resume();
  expect([clip.display?.currentFrame, clip.isPlaying]).toEqual(after);
});

test('a frame that is asked for before the clip comes: 0 is none', async () => {
  const stands = show(new MClip('fire', 'effects'));
  const plays = show(new MClip('fire', 'effects'));
  // Asked for before anything is loaded, so the frame has to be remembered until the clip is
  // there.
  stands.stopAt(4);
  plays.stopAt(0);
  await vi.waitFor(() => expect(plays.display).toBeDefined());
  expect([stands.display?.currentFrame, stands.isPlaying, plays.isPlaying]).toEqual([4, false, true]);
});

test('the calls for one end come before those for every end, and may ask for the next one', async () => {
  const clip = await showClip();
  clip.byAnimComplete(hear('each'));
  clip.byLoopComplete(hear('round'));
  clip.onceAnimComplete(() => {
    heard.push('once');
    // Added while an end is being told: it must neither run for this one nor get lost, but wait
    // for the next.
    clip.onceAnimComplete(hear('next'));
  });
  // Two rounds give a single `round`, because the last one is told as the end.
  clip.play(0, 2);
  seconds(2.2);
  expect(heard.splice(0)).toEqual(['round', 'once', 'each']);
  clip.play(0, 1);
  seconds(1.2);
  expect(heard).toEqual(['next', 'each']);
});

test('a clip takes itself away in the end; back on the stage it tells nobody and stays', async () => {
  const clip = await showClip(1);
  clip.autoRemove = true;
  clip.byAnimComplete(hear('end'));
  seconds(1.2);
  expect([clip.parent, heard.splice(0)]).toEqual([null, ['end']]);
  // Leaving the stage has dropped both the listener and `autoRemove`. The second run is therefore
  // silent and the clip stays, until `autoRemove` is set anew.
  show(clip).play(0, 1);
  seconds(1.2);
  expect([clip.onStage, heard, clip.isPlaying]).toEqual([true, [], false]);
  clip.autoRemove = true;
  clip.play(0, 1);
  seconds(1.2);
  expect(clip.onStage).toBe(false);
});

test('an effect shows its holder while it plays, with one clip for all times', async () => {
  const holder = show(new Box());
  playMclipEffect('fire', holder, { x: 5, scaleY: 2, onComplete: hear('end') });
  // The effect keeps its clip on the holder as `mc1`, which the type of the box does not know,
  // hence `Reflect`.
  await vi.waitFor(() => expect(Reflect.get(holder, 'mc1')).toMatchObject({ x: 5, scaleY: 2, isPlaying: true }));
  expect(holder.visible).toBe(true);
  seconds(1.2);
  expect([holder.visible, heard]).toEqual([false, ['end']]);
  // The second call finds the clip of the first and plays it again, so the holder still has one
  // child.
  playMclipEffect('fire', holder);
  expect([holder.visible, holder.children.length]).toEqual([true, 1]);
});

test('a skin names a clip', async () => {
  // The properties arrive one by one from the skin; with one round and `autoRemove` the clip is
  // gone from the panel after a second.
  const props = { movieClipAtlas: 'effects', movieClipName: 'ice', loop: 1, autoRemove: true };
  const panel = show(new Component({ tag: 'skin', children: [{ tag: 'kstd:MClip', props }] }));
  const [clip] = panel.children as MClip[];
  await vi.waitFor(() => expect(clip.display?.clip.name).toBe('ice'));
  seconds(1.2);
  expect(panel.children).toEqual([]);
});

test('names of clips', () => {
  expect([getMC2ResName('arrow', 1), getMC3ResName('troops', 'arrow', 2)]).toEqual(['arrow-1', 'troops:arrow-2']);
  // Asked a second time with the same arguments, the name must not change.
  expect(getMC3ResName('troops', 'arrow', 2)).toBe('troops:arrow-2');
});
