/*
 * Checks that an image notices, on entering the stage, that its texture was destroyed while it was
 * away, and asks for it again. The filled `findTexture` only collects the callbacks, so the test
 * itself decides when each picture arrives.
 */
import { Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { TestStage } from '../testStage.ts';
import { findTexture, Image } from './image.ts';

let stage: TestStage;
let waiting: ((texture: Texture) => void)[];
const picture = () => Texture.from(Object.assign(document.createElement('canvas'), { width: 8, height: 8 }), true);

beforeEach(async () => {
  stage = await TestStage.open();
  waiting = [];
  findTexture.fill((_name, done) => void waiting.push(done as (texture: Texture) => void));
});
afterEach(() => {
  findTexture.fill();
  stage.close();
});

test('an image whose texture was released while it was away shows nothing until it has come again', () => {
  const image = Object.assign(new Image(), { source: 'a_png' });
  const first = picture();
  waiting[0](first);
  first.destroy(true);
  // Entering the stage drops the dead texture and makes the second request.
  stage.stage.root.addChild(image);
  stage.frames(1);
  expect([image.texture, waiting.length]).toEqual([undefined, 2]);
  const again = picture();
  waiting[1](again);
  expect(image.texture).toBe(again);
});
