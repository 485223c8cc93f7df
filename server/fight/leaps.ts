/** Leaps lead where the client's do. */
import { type Point, vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import type { EffectRow } from '#hero/rows';
import type { Combatant } from './combatant.ts';

export interface Leap {
  place: vec2;
  /** until he is there */
  ticks: number;
  /** effects that wait for it */
  follow: unknown;
}

export const isLeap = ({ func }: EffectRow): boolean => func === 'blink' || func === 'charge';

/** The skill that an effect calls when he has come down. */
export const skillAfter = (follow: unknown): number =>
  Number(table.get('effect', Number([follow].flat()[0])).args?.[0]);

/** From one place past another, so far. */
function beyond(from: Point, to: Point, distance: number): vec2 {
  const way = vec2.normalizeOut(vec2.direction(to, from));
  return vec2.addOut(to, vec2.scaleOut(way, distance, way), way);
}

export function leapOf({ func, args = [] }: EffectRow, { pos }: Combatant, target: Combatant): Leap {
  if (func === 'blink') {
    const [duration, offset, follow] = args as [number, number, unknown];
    return { place: beyond(pos, target.pos, -offset), ticks: duration + 1, follow };
  }
  const [, delay, speed, offset, , follow] = args as [string, number, number, number, unknown, unknown];
  const place = beyond(pos, target.pos, offset);
  return { place, ticks: delay + Math.ceil((vec2.distance(pos, place) / speed) * 10) + 1, follow };
}
