/*
 * Draws plain coloured pictures on a real WebGL stage and reads a pixel back, to see that they
 * return after leaving the card, whether for want of room or because the context was lost. The
 * pictures come through the image loader, and `beforeEach` makes a new stage and a red and a blue
 * one for each test.
 */
import { Sprite, type Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TestStage } from '../testStage.ts';
import { loaders } from './loaders.ts';
import { room } from './pictureSource.ts';

const SIZE = 40;
/**
 * The budget is shared by the whole module, so it is kept here and put back after each test.
 */
const { bytes } = room;
let screen: TestStage;
let pictures: Texture[];

beforeEach(async () => {
  screen = await TestStage.open();
  pictures = await Promise.all(['#f00', '#00f'].map(load));
});

afterEach(() => {
  for (const picture of pictures) picture.destroy(true);
  room.bytes = bytes;
  screen.close();
});

function load(color: string): Promise<Texture> {
  const canvas = Object.assign(document.createElement('canvas'), { width: SIZE, height: SIZE });
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.fillStyle = color;
  pen.fillRect(0, 0, SIZE, SIZE);
  const url = canvas.toDataURL();
  return loaders.image.load(url, { type: 'image', url }) as Promise<Texture>;
}

const show = (picture: Texture) => {
  screen.stage.root.removeChildren();
  screen.stage.root.addChild(new Sprite(picture));
  screen.frames(1);
};

/** Red, green and blue at the upper left. */
function colorSeen(): number[] {
  const { gl, canvas } = screen.stage.renderer;
  const pixel = new Uint8Array(4);
  // WebGL counts rows from the bottom, so this is 10 pixels below the upper edge.
  gl.readPixels(10, canvas.height - 10, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  return [...pixel.slice(0, 3)];
}

const isOnCard = (picture: Texture) => screen.stage.renderer.texture.managedTextures.includes(picture.source);

test('a picture leaves the card when there is no room and nobody has seen it lately, and comes back', async () => {
  const [red, blue] = pictures;
  show(red);
  expect([colorSeen(), red.source.resource]).toEqual([[255, 0, 0], null]);
  // Room for one picture: 40 * 40 pixels of 4 bytes are 6400 bytes.
  room.bytes = 4 * SIZE * SIZE;
  show(blue);
  await Promise.resolve();
  expect(isOnCard(red)).toBe(true); // it was there a moment ago
  // Blue stays on the stage meanwhile and red does not, so red alone goes unseen for long.
  screen.frames(300);
  // Joins `pictures` so that `afterEach` destroys it as well.
  pictures.push(await load('#0f0'));
  show(pictures[2]);
  await Promise.resolve();
  expect([isOnCard(red), isOnCard(blue)]).toEqual([false, true]);
  show(red);
  await vi.waitFor(() => {
    screen.frames(1); // what was drawn can be read until the page shows it
    expect(colorSeen()).toEqual([255, 0, 0]);
  });
});

test('pictures come back after the card has lost everything', async () => {
  const [red] = pictures;
  show(red);
  const { gl, canvas } = screen.stage.renderer;
  const loss = gl.getExtension('WEBGL_lose_context') as WEBGL_lose_context;
  const event = (name: string) => new Promise((heard) => canvas.addEventListener(name, heard, { once: true }));
  // Both listeners are in place before the loss, so neither event can be missed.
  const [lost, restored] = [event('webglcontextlost'), event('webglcontextrestored')];
  loss.loseContext();
  await lost;
  // `await` may go on between two listeners of the same event; a timer lets all of them finish
  // before the context is asked back.
  await new Promise((next) => setTimeout(next));
  loss.restoreContext();
  await restored;
  await vi.waitFor(() => {
    screen.frames(1);
    expect(colorSeen()).toEqual([255, 0, 0]);
  });
});
