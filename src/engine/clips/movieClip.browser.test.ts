/*
 * Plays a small clip through a real renderer, because a clip moves only if the last picture held
 * it. Wall time is set by hand, and `go` turns each drawn frame into one digit, so a whole run
 * reads as a string. Every test gets a new clip and an empty `heard`, and afterwards nothing may
 * be left running in the engine.
 */
import 'pixi.js/unsafe-eval';
import { Container, Texture, WebGLRenderer } from 'pixi.js';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock.ts';
import { describeLive, watchLive } from '../live.ts';
import { type ClipAtlas, ClipFactory } from './clipAtlas.ts';
import { MovieClip } from './movieClip.ts';

const renderer = new WebGLRenderer();
const stage = new Container();
const atlas: ClipAtlas = {
  pictures: [
    [0, 0, 10, 10],
    [10, 0, 20, 10],
  ],
  clips: {
    fire: {
      frameRate: 10,
      frames: [
        [0, -5, -5],
        [1, -10, 0],
        [0, 5, 0],
      ],
    },
  },
};

let factory: ClipFactory;
let clip: MovieClip;
let heard: string[];

beforeAll(async () => {
  await renderer.init({ width: 10, height: 10 });
  const canvas = Object.assign(document.createElement('canvas'), { width: 30, height: 10 });
  factory = new ClipFactory(atlas, Texture.from(canvas, true));
});

beforeEach(() => {
  // Only `performance` is faked: the clock reads it at each call, so its time moves just when `go`
  // says so.
  vi.useFakeTimers({ toFake: ['performance'] });
  watchLive(true);
  const data = factory.clip('fire');
  if (!data) throw new Error('no clip');
  clip = stage.addChild(new MovieClip(data));
  heard = [];
  for (const event of ['loopComplete', 'complete']) clip.on(event, () => heard.push(event));
  renderer.render(stage);
});

afterEach(() => {
  if (!clip.destroyed) clip.destroy();
  expect(describeLive()).toEqual([]);
  watchLive(false);
  vi.useRealTimers();
});

afterAll(() => renderer.destroy());

/** Draws frames of 50 ms each and tells what the clip showed after each. */
const go = (frames: number) =>
  Array.from({ length: frames }, () => {
    vi.advanceTimersByTime(50);
    // Advancing comes first: it moves the clips that the previous picture held, and the drawing
    // then asks for the next step.
    clock.advance();
    renderer.render(stage);
    return clip.destroyed ? 0 : clip.currentFrame;
  }).join('');

test('plays so many rounds and stays on the last frame', () => {
  clip.gotoAndPlay(1, 2);
  // At 10 frames a second, 50 ms are half a frame. The first step only draws and asks for a tick;
  // the second covers 100 ms and reaches frame 2. After that each frame lasts two steps.
  expect(go(14)).toBe('12233112233333');
  expect([heard, clip.isPlaying]).toEqual([['loopComplete', 'complete'], false]);
  // No rounds are left, so `play` without a count does nothing.
  clip.play();
  expect(clip.isPlaying).toBe(false);
});

test('stopped in the middle, it plays on with the rounds that were left', () => {
  clip.gotoAndPlay(3, 2);
  go(4);
  clip.stop();
  expect([go(3), heard]).toEqual(['222', ['loopComplete']]);
  clip.frameRate = 20;
  clip.play();
  // At 20 frames a second the first tick covers 100 ms, thus two frames: from frame 2 past the end
  // of the last round.
  expect(go(6)).toBe('233333');
  expect(heard).toEqual(['loopComplete', 'complete']);
});

test('off the stage it stands still, and nothing of the engine holds it', () => {
  clip.gotoAndPlay(1, -1);
  go(3);
  stage.removeChild(clip);
  // The last picture had already asked for one more step, which takes it from 2 to 3.
  expect(go(20)).toMatch(/^3+$/);
  expect(describeLive()).toEqual([]);
  stage.addChild(clip);
  // The long absence counts as 100 ms at most, one frame, so it goes from 3 to 1 and does not skip
  // ahead.
  expect(go(4)).toBe('3112');
});

test('a listener may destroy it', () => {
  clip.on('complete', () => clip.destroy());
  clip.gotoAndPlay(3, 1);
  expect(go(4)).toBe('3000');
});

test('its box holds all frames, so that it does not change while playing', () => {
  const box = () => [clip.getBounds()].map(({ x, y, width, height }) => [x, y, width, height])[0];
  // The frames reach from -10 to 15 across and from -5 to 10 down, which gives 25 by 15.
  expect(box()).toEqual([-10, -5, 25, 15]);
  clip.gotoAndStop(9);
  expect([clip.currentFrame, clip.width, box()]).toEqual([3, 25, [-10, -5, 25, 15]]);
});
