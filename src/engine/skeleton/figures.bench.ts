/** Figures of 17 bones and 16 pictures that run, and the same with a container for each bone. */
import { Container, Sprite, Texture } from 'pixi.js';
import type { Bench } from '../bench.ts';
import { openStage } from '../benchStage.ts';
import { clock } from '../clock.ts';
import { SkeletonFactory } from './factory.ts';
import type { SkeletonJson } from './format.ts';

const BONES = 17;
/** frames of the animation */
const LENGTH = 20;
/**
 * Four stretches of 5 frames; the last key stands where the round ends.
 */
const KEYS = [0, 5, 10, 15, LENGTH];

/** degrees at each key */
const turnOf = (bone: number): number[] => KEYS.map((_, key) => ((bone * 7 + key * 11) % 5) * 10);

/** Two bones hang on each one. */
const parentOf = (bone: number): number => Math.floor((bone - 1) / 2);

/**
 * Bone 0 is the root and carries no slot, which makes 16 pictures for 17 bones. The keys last 5 +
 * 5 + 5 + 5 + 0 frames, together `LENGTH`, and `tweenEasing: 0` keeps a value from standing still
 * until the next key.
 */
const SKELETON: SkeletonJson = {
  frameRate: 30,
  armature: [
    {
      name: 'it',
      bone: Array.from({ length: BONES }, (_, i) => ({
        name: `${i}`,
        parent: i ? `${parentOf(i)}` : undefined,
        transform: { x: 5 },
      })),
      slot: Array.from({ length: BONES - 1 }, (_, i) => ({ name: `${i + 1}`, parent: `${i + 1}` })),
      skin: [
        { slot: Array.from({ length: BONES - 1 }, (_, i) => ({ name: `${i + 1}`, display: [{ name: 'picture' }] })) },
      ],
      animation: [
        {
          name: 'run',
          duration: LENGTH,
          playTimes: 0,
          bone: Array.from({ length: BONES }, (_, i) => ({
            name: `${i}`,
            rotateFrame: turnOf(i).map((rotate, key) => ({
              duration: key < KEYS.length - 1 ? 5 : 0,
              rotate,
              tweenEasing: 0,
            })),
          })),
        },
      ],
    },
  ],
};

/**
 * Builds the same tree from nested containers, where Pixi joins the matrices of parent and child.
 * `move` has to follow the same keys as `SKELETON`, or the two sides would show different poses.
 */
function figureByHand(texture: Texture): { figure: Container; move(time: number): void } {
  const bones = Array.from({ length: BONES }, () => new Container({ x: 5 }));
  const turns = bones.map((_, i) => turnOf(i));
  bones.forEach((bone, i) => {
    if (!i) return;
    bone.addChild(new Sprite({ texture, anchor: 0.5 }));
    bones[parentOf(i)].addChild(bone);
  });
  const move = (time: number) => {
    // Counts 30 frames a second and begins again at 20, so a later key is found for every time
    // from 0 on. At 0.4 seconds `at` is 12: key 2, with a share of (12 - 10) / 5 = 0.4.
    const at = (time * 30) % LENGTH;
    const key = KEYS.findIndex((_, i) => KEYS[i + 1] > at);
    const share = (at - KEYS[key]) / (KEYS[key + 1] - KEYS[key]);
    bones.forEach((bone, i) => {
      // Bone 1 goes from 40 to 0 degrees after key 2, so a share of 0.4 gives 24.
      bone.angle = turns[i][key] + (turns[i][key + 1] - turns[i][key]) * share;
    });
  };
  return { figure: bones[0], move };
}

export default async ({ ratio }: Bench) => {
  const stage = await openStage();
  const canvas = Object.assign(document.createElement('canvas'), { width: 32, height: 32 });
  canvas.getContext('2d')?.fillRect(0, 0, 32, 32);
  const texture = Texture.from(canvas, true);
  const factory = new SkeletonFactory();
  factory.addSkeleton('it', SKELETON);
  factory.addAtlas('it', { SubTexture: [{ name: 'picture', x: 0, y: 0, width: 32, height: 32 }] }, texture);
  clock.speed = 100; // each frame shows another pose

  for (const count of [20, 100]) {
    const bare = new Container();
    const byHand = Array.from({ length: count }, () => figureByHand(texture));
    bare.addChild(...byHand.map(({ figure }) => figure));
    const figures = Array.from({ length: count }, () => factory.build('it'));
    for (const figure of figures) {
      if (!figure) throw new Error('The figure is missing');
      factory.clock.add(figure);
      figure.animation.play('run', 0);
      stage.root.addChild(figure);
    }
    const draw = () => stage.draw();
    const drawByHand = (run: number) => {
      // Undoes the 30 in `move`: run 23 shows frame 3.
      for (const { move } of byHand) move(run / 30);
      stage.renderer.render(bare);
    };
    ratio(`${count} figures run`, draw, 'nested containers', drawByHand);
    // Both sets go before the next count, so that the 20 figures are not drawn along with the 100.
    // The shared texture stays, as only children are destroyed with their parents.
    for (const figure of figures) figure?.destroy();
    bare.destroy({ children: true });
  }
};
