/*
 * Turns an animation from a file into tracks that name bones and slots by index. For each kind of
 * timeline `trackOf` gets a function that makes a list of numbers from one key and fills in
 * missing values. The armature's slots must be parsed before, as they set the length of the draw
 * order and of the mesh movements.
 */
import type { AnimationData, ArmatureData } from './data.ts';
import type { AnimationJson, ColorJson, KeyJson } from './format.ts';
import { type Track, trackOf } from './track.ts';

const DEGREE = Math.PI / 180;

type Find = (name: string) => number;

export function parseAnimation(json: AnimationJson, { slots }: ArmatureData, bone: Find, slot: Find): AnimationData {
  const { name, duration = 1, playTimes = 1 } = json;
  return {
    name,
    duration: Math.max(1, duration),
    playTimes,
    events: parseEvents(json.frame),
    order: trackOf(json.zOrder?.frame, ({ zOrder }) => orderOf(slots.length, zOrder)),
    bones: (json.bone ?? []).map((track) => ({
      bone: bone(track.name),
      translate: trackOf(track.translateFrame, ({ x = 0, y = 0 }) => [x, y]),
      rotate: rotations(track.rotateFrame),
      scale: trackOf(track.scaleFrame, ({ x = 1, y = 1 }) => [x, y]),
    })),
    slots: (json.slot ?? []).map((track) => ({
      slot: slot(track.name),
      shown: trackOf(track.displayFrame, ({ value = 0 }) => [value]),
      color: trackOf(track.colorFrame, ({ value }) => parseColor(value)),
    })),
    deforms: (json.ffd ?? []).flatMap(({ name, slot: owner, frame }) => {
      const place = slot(owner);
      // A key may hold only part of the numbers, so the full length comes from the mesh of the
      // display.
      const size = slots[place].displays.find((display) => display?.name === name)?.mesh?.vertices.length ?? 0;
      const track = trackOf(frame, ({ offset = 0, vertices = [] }) => spread(size, offset, vertices));
      return track ? [{ slot: place, display: name, track }] : [];
    }),
  };
}

/** Shares of what is let through, then of what is added: opacity, red, green, blue. */
export function parseColor(json: ColorJson = {}): number[] {
  const { aM = 100, rM = 100, gM = 100, bM = 100, aO = 0, rO = 0, gO = 0, bO = 0 } = json;
  return [aM / 100, rM / 100, gM / 100, bM / 100, aO / 255, rO / 255, gO / 255, bO / 255];
}

function parseEvents(frames: AnimationJson['frame'] = []): AnimationData['events'] {
  // The sum of the durations so far: keys of 5 and 3 frames put the third key's events at frame 8.
  let frame = 0;
  return frames.flatMap(({ duration = 1, events = [] }) => {
    const found = events.map((event) => ({ frame, name: event.name }));
    frame += duration;
    return found;
  });
}

/** From key to key a bone turns the shorter way. */
function rotations(frames: (KeyJson & { rotate?: number; skew?: number })[] | undefined): Track | undefined {
  return trackOf(frames, ({ rotate = 0, skew = 0 }, before) => {
    const way = rotate * DEGREE - (before?.[0] ?? 0);
    // From 170 to -170 degrees `way` is -340, nearly a whole turn back; `turns` is -1 and the key
    // becomes 190, only 20 further on.
    const turns = before ? Math.round(way / (2 * Math.PI)) : 0;
    return [rotate * DEGREE - turns * 2 * Math.PI, skew * DEGREE];
  });
}

/** The slots from back to front, after some have moved by so many places. The others keep their order. */
function orderOf(count: number, moves: number[] = []): number[] {
  // -1 marks a free place. With 4 slots and moves [0, 2], slot 0 takes place 2 and the others fill
  // in around it: [1, 2, 0, 3].
  const order: number[] = new Array(count).fill(-1);
  const moved = new Set<number>();
  for (let i = 0; i < moves.length; i += 2) {
    order[moves[i] + moves[i + 1]] = moves[i];
    moved.add(moves[i]);
  }
  let next = 0;
  return order.map((slot) => {
    if (slot >= 0) return slot;
    while (moved.has(next)) next++;
    return next++;
  });
}

/**
 * Numbers outside the list are 0 and move nothing: size 6, offset 2 and [5, 6] give [0, 0, 5, 6,
 * 0, 0].
 */
function spread(size: number, offset: number, values: number[]): number[] {
  const all: number[] = new Array(size).fill(0);
  values.forEach((value, i) => {
    all[offset + i] = value;
  });
  return all;
}
