/*
 * Builds small figures out of coloured squares, draws them with a real WebGL renderer and reads
 * one line of pixels back as letters. `build` registers the skeleton and its sheet, then puts the
 * figure on the stage; `look` renders and reads. The renderer, stage, clocks and factory are
 * shared, so after each test the figures on the stage are destroyed and the factory is emptied.
 * Time moves only when a test moves it.
 */
import 'pixi.js/unsafe-eval';
import { Container, Graphics, Texture, WebGLRenderer } from 'pixi.js';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { Clock } from '../clock.ts';
import type { Armature } from './armature.ts';
import { SkeletonFactory } from './factory.ts';
import type { ArmatureJson, DisplayJson } from './format.ts';
import { SkeletonClock } from './skeletonClock.ts';

const renderer = new WebGLRenderer();
const stage = new Container();
/**
 * What the engine's clock takes for the present time, in milliseconds; a test adds to it instead
 * of waiting.
 */
let wall = 0;
const engine = new Clock(() => wall);
const factory = new SkeletonFactory(new SkeletonClock(engine));

beforeAll(() => renderer.init({ width: 100, height: 40, background: '#000' }));
afterEach(() => {
  for (const armature of stage.removeChildren()) armature.destroy();
  factory.clear();
});
afterAll(() => renderer.destroy());

/** What stands in the first places of 10 pixels along the middle line: r, g, b and mixtures of them, "." for nothing. */
function look(places = 3): string {
  // Rendering and reading belong in one task: by default a WebGL canvas need not keep its picture
  // after that.
  renderer.render(stage);
  const { gl } = renderer;
  const row = new Uint8Array(400);
  gl.readPixels(0, 20, 100, 1, gl.RGBA, gl.UNSIGNED_BYTE, row);
  // Each place is read at its middle, at x 5, 15, 25 and so on. A channel counts above 100, so
  // white reads as "rgb".
  const letters = (x: number) => ['r', 'g', 'b'].filter((_, i) => row[x * 4 + i] > 100).join('') || '.';
  return Array.from({ length: places }, (_, i) => letters(i * 10 + 5)).join(' ');
}

/** A sheet with a red, a green, a blue and a white square of 10 pixels. */
function sheet(): Texture {
  const canvas = Object.assign(document.createElement('canvas'), { width: 40, height: 10 });
  const brush = canvas.getContext('2d') as CanvasRenderingContext2D;
  ['#f00', '#0f0', '#00f', '#fff'].forEach((color, i) => {
    brush.fillStyle = color;
    brush.fillRect(i * 10, 0, 10, 10);
  });
  // The second argument keeps the texture out of the library's cache, so every call gives a new
  // one.
  return Texture.from(canvas, true);
}

/** Slots stand on bones of their own name. */
function build(
  slots: Record<string, { x: number; display: DisplayJson[] }>,
  more: Partial<ArmatureJson> = {},
): Armature {
  const names = Object.keys(slots);
  // What `more` brings replaces a whole property and is not merged into it.
  const it: ArmatureJson = {
    name: 'it',
    bone: names.map((name) => ({ name, transform: { x: slots[name].x } })),
    slot: names.map((name) => ({ name, parent: name })),
    skin: [{ slot: names.map((name) => ({ name, display: slots[name].display })) }],
    ...more,
  };
  // Its flame jumps from 0 to 20 at frame 5 and stays there for the rest of each round.
  const lamp: ArmatureJson = {
    name: 'lamp',
    bone: [{ name: 'flame' }],
    slot: [{ name: 'flame', parent: 'flame' }],
    skin: [{ slot: [{ name: 'flame', display: [{ name: 'white' }] }] }],
    animation: [
      {
        name: 'go',
        duration: 10,
        playTimes: 0,
        bone: [{ name: 'flame', translateFrame: [{ duration: 5 }, { x: 20 }] }],
      },
    ],
  };
  const squares = ['red', 'green', 'blue', 'white'].map((name, i) => ({
    name,
    x: i * 10,
    y: 0,
    width: 10,
    height: 10,
  }));
  // At 10 frames a second, 0.1 seconds are one frame.
  factory.addSkeleton('it', { frameRate: 10, armature: [it, lamp] });
  factory.addAtlas('it', { SubTexture: squares }, sheet());
  const armature = factory.build('it') as Armature;
  // Puts a bone at x 0 on pixel 5, the middle of the first place, and on the line that `look`
  // reads.
  armature.position.set(5, 20);
  return stage.addChild(armature);
}

test('slots show their displays in order, change them, and let light in and out', () => {
  const armature = build(
    { back: { x: 0, display: [{ name: 'red' }, { name: 'blue' }] }, front: { x: 0, display: [{ name: 'green' }] } },
    {
      animation: [
        {
          name: 'go',
          duration: 50,
          bone: [{ name: 'front', translateFrame: [{ duration: 10 }, { x: 20 }] }],
          slot: [
            { name: 'back', displayFrame: [{ duration: 20 }, { duration: 10, value: 1 }, { value: -1 }] },
            { name: 'front', colorFrame: [{ duration: 40 }, { value: { gM: 0, rO: 200, bO: 200 } }] },
          ],
          zOrder: { frame: [{ duration: 5 }, { duration: 45, zOrder: [0, 1] }] },
        },
      ],
    },
  );
  // The frames have no easing, so values jump. At 5 green still stands at 0, but red is now drawn
  // over it; from 10 on green stands at 20, the third place.
  const at = (frame: number) => {
    armature.animation.gotoAndStop('go', frame);
    return look();
  };
  expect([at(0), at(5), at(15), at(25), at(35), at(45)]).toEqual([
    'g . .',
    'r . .', // another order
    'r . g',
    'b . g', // another display
    '. . g', // none
    '. . rb', // no green, but more red and blue
  ]);
});

test('code hides slots, replaces what they show, and moves bones, also while the figure stands still', () => {
  const armature = build({ a: { x: 0, display: [{ name: 'red' }] }, b: { x: 10, display: [{ name: 'green' }] } });
  const [a, b] = armature.slots;
  expect(look()).toBe('r g .');
  a.visible = false;
  expect(look()).toBe('. g .');
  // Reaches the same slot through its bone, so red is back in the next picture.
  if (armature.bones[0].slot) armature.bones[0].slot.visible = true;
  const own = new Graphics().rect(-5, -5, 10, 10).fill('#00f');
  b.replaceDisplay(own);
  expect(look()).toBe('r b .');
  b.replaceDisplay(undefined);
  // White is not among the slot's own displays but is found by its name; the unknown name answers
  // false and leaves white in place. The picture is taken last, after both changes.
  expect([b.changeDisplay('white'), b.changeDisplay('pink'), look()]).toEqual([true, false, 'r rgb .']);
  const bone = armature.bones[0];
  bone.offset.x = 20;
  bone.invalidate();
  expect([armature.bone('a')?.x, look()]).toEqual([20, '. rgb r']);
  b.replaceDisplay(own);
  armature.destroy();
  // A display that was handed in stays the caller's, even if the figure still shows it when
  // destroyed.
  expect(own.destroyed).toBe(false);
});

test('an armature inside another one plays along', () => {
  const armature = build({ hand: { x: 0, display: [{ name: 'lamp', type: 'armature' }] } });
  expect(look()).toBe('rgb . .');
  // Frame 6 of the lamp's animation, past its jump at 5. Only the outer figure is advanced, and
  // nothing here starts the inner animation.
  armature.advance(0.6);
  expect(look()).toBe('. . rgb');
});

test('a mesh follows the bones that hold its corners', () => {
  const armature = build(
    {
      cloth: {
        x: 0,
        display: [
          {
            name: 'red',
            type: 'mesh',
            vertices: [-5, -5, 5, -5, 5, 5, -5, 5],
            uvs: [0, 0, 1, 0, 1, 1, 0, 1],
            triangles: [0, 1, 2, 0, 2, 3],
            slotPose: [1, 0, 0, 1, 0, 0],
            bonePose: [0, 1, 0, 0, 1, 0, 0, 1, 1, 0, 0, 1, 10, 0],
            weights: [1, 0, 1, 2, 0, 0, 1, 1, 2, 0, 0, 1, 1, 1, 0, 1], // the right corners hang on the second bone
          },
        ],
      },
      pole: { x: 10, display: [] },
    },
    {
      animation: [
        { name: 'go', duration: 10, bone: [{ name: 'pole', translateFrame: [{ duration: 5 }, { x: 20 }] }] },
        { name: 'bend', ffd: [{ name: 'red', slot: 'cloth', frame: [{ offset: 2, vertices: [10, 0, 10, 0] }] }] },
      ],
    },
  );
  expect(look()).toBe('r . .');
  // The pole goes from 10 to 30. The right corners lie at 5, which is -5 seen from the pole, so
  // they go to 25 and the square is stretched over three places.
  armature.animation.gotoAndStop('go', 5);
  expect(look()).toBe('r r r');
  // The offset skips the first corner's x and y, so the next two corners move by 10, from 5 to 15.
  // The pole is back at 10, as this animation does not move it.
  armature.animation.gotoAndStop('bend', 0);
  expect(look()).toBe('r r .');
});

test('the clock moves what is in it, in its own speed; listeners may take figures out', () => {
  const armature = build(
    { a: { x: 0, display: [{ name: 'red' }] } },
    {
      animation: [
        { name: 'go', duration: 1 },
        { name: 'on', duration: 100 },
      ],
    },
  );
  const other = factory.build('it') as Armature;
  // Goes in first, so its listener destroys the other figure before that one has had its turn; the
  // other's frame stays 0 instead of reaching 2.
  factory.clock.add(armature);
  factory.clock.add(other);
  const heard: string[] = [];
  armature.on('complete', (name) => {
    heard.push(name);
    other.destroy();
  });
  armature.animation.play('go');
  other.animation.play('on');
  factory.clock.advance(0.2);
  expect([heard, factory.clock.armatures.length, other.animation.lastState?.frame]).toEqual([['go'], 1, 0]);
  armature.animation.play('on');
  // One second on the wall at double speed makes two seconds of animation, 20 frames.
  engine.speed = 2;
  wall += 1000;
  engine.advance();
  expect(armature.animation.lastState?.currentTime).toBe(2);
  armature.destroy();
  expect(factory.clock.armatures.length).toBe(0);
});

// After `clear` the factory can build no new figure and no longer owns this one, yet the texture
// it draws with must still be there.
test('figures outlive the skeleton that they were built from', () => {
  const armature = build({ a: { x: 0, display: [{ name: 'red' }, { name: 'blue' }] } });
  look();
  expect([factory.owns(armature), factory.atlasesOf('it').map((atlas) => atlas.loaded)]).toEqual([true, [true]]);
  factory.clear();
  expect([factory.owns(armature), factory.build('it'), look()]).toEqual([false, undefined, 'r . .']);
});
