/** Writes what moves: frame clips, and skeletons where the client asks for one. Their pictures are drawn already. */
import type { ClipAtlas } from '../../../src/engine/clips/clipAtlas.ts';
import type { AnimationJson, AtlasJson, DisplayJson, SkeletonJson } from '../../../src/engine/skeleton/format.ts';
import type { Write } from '../files.ts';
import type { Entries } from '../output.ts';
import type { Spot } from './sheet.ts';

const FRAME_RATE = 20;

export interface Frame {
  /** where it lies in the sheet */
  spot: Spot;
  /** its upper left corner, seen from the middle of the effect */
  x: number;
  y: number;
}

/** One atlas image for each effect, however many names play it. */
export interface DrawnEffect {
  url: string;
  loop: boolean;
  frames: Frame[];
}

/** `atlas_json` and `atlas_png`: an atlas that holds one clip. */
export async function writeClip(
  name: string,
  { url, frames }: DrawnEffect,
  write: Write,
  clip = name,
): Promise<Entries> {
  const atlas: ClipAtlas = {
    pictures: frames.map(({ spot }) => [spot.x, spot.y, spot.width, spot.height]),
    clips: { [clip]: { frameRate: FRAME_RATE, frames: frames.map(({ x, y }, i) => [i, x, y]) } },
  };
  return {
    [`${name}_json`]: { type: 'json', url: await write(`effect/${name}.json`, JSON.stringify(atlas)) },
    [`${name}_png`]: { type: 'image', url },
  };
}

type SlotKeys = Omit<NonNullable<AnimationJson['slot']>[0], 'name'>;
type BoneKeys = Omit<NonNullable<AnimationJson['bone']>[0], 'name'>;

/** Skeleton data with a single slot that moves the same way in every animation. */
export function oneSlot(
  name: string,
  animations: string[],
  display: DisplayJson[],
  {
    duration,
    playTimes,
    slot,
    bone,
  }: { duration: number; playTimes: number; slot?: (animation: number) => SlotKeys; bone?: BoneKeys },
): SkeletonJson {
  return {
    frameRate: FRAME_RATE,
    armature: [
      {
        name,
        bone: [{ name: 'root' }],
        slot: [{ name: 'picture', parent: 'root' }],
        skin: [{ slot: [{ name: 'picture', display }] }],
        animation: animations.map((animation, i) => ({
          name: animation,
          duration,
          playTimes,
          ...(bone && { bone: [{ name: 'root', ...bone }] }),
          ...(slot && { slot: [{ name: 'picture', ...slot(i) }] }),
        })),
      },
    ],
  };
}

/** An effect as a skeleton: one picture after the other. */
export function writeFlipbook(
  name: string,
  { url, loop, frames }: DrawnEffect,
  animations: string[],
  write: Write,
): Promise<Entries> {
  const display = frames.map(({ spot, x, y }, i) => ({
    name: String(i),
    transform: { x: x + spot.width / 2, y: y + spot.height / 2 },
  }));
  const ske = oneSlot(name, animations, display, {
    duration: frames.length,
    playTimes: loop ? 0 : 1,
    slot: () => ({ displayFrame: frames.map((_, value) => ({ duration: 1, value })) }),
  });
  const tex: AtlasJson = { SubTexture: frames.map(({ spot }, i) => ({ name: String(i), ...spot })) };
  return writeSkeleton(name, ske, tex, url, write);
}

/** Beyond the end and back to it, as the ease of tweens with this name. */
const BACK_OUT = [0.34, 1.56, 0.64, 1];

export const MOTIONS = {
  bob: {
    duration: 20,
    playTimes: 0,
    bone: {
      translateFrame: [{ duration: 10, tweenEasing: 0 }, { duration: 10, tweenEasing: 0, y: -16 }, { duration: 0 }],
    },
  },
  pop: {
    duration: 6,
    playTimes: 1,
    bone: { scaleFrame: [{ duration: 4, curve: BACK_OUT, x: 0.2, y: 0.2 }, { duration: 2 }] },
  },
  stamp: {
    duration: 8,
    playTimes: 1,
    bone: {
      scaleFrame: [
        { duration: 4, tweenEasing: 0, x: 3, y: 3 },
        { duration: 2, tweenEasing: 0, x: 0.9, y: 0.9 },
        { duration: 2 },
      ],
    },
  },
};

/** The three resources of a skeleton. */
export async function writeSkeleton(
  name: string,
  ske: object,
  tex: object,
  image: string,
  write: Write,
): Promise<Entries> {
  return {
    [`${name}_ske_json`]: { type: 'json', url: await write(`skeleton/${name}_ske.json`, JSON.stringify(ske)) },
    [`${name}_tex_json`]: { type: 'json', url: await write(`skeleton/${name}_tex.json`, JSON.stringify(tex)) },
    [`${name}_tex_png`]: { type: 'image', url: image },
  };
}
