/** @namespace global */
import { toNum } from '../helpers/conversions.ts';
import { vec2 } from './vec2.ts';

/** A vector from [x, y], {x, y} or the text "x,y"; null for anything else. */
export function toVec2(value: unknown): vec2 | null {
  if (typeof value === 'string') {
    const parts = value.split(',');
    return parts.length === 2 ? vec2.fromArray(parts.map(toNum)) : null;
  }
  if (Array.isArray(value)) return vec2.fromArray(value);
  if (typeof value !== 'object' || value === null || !('x' in value && 'y' in value)) return null;
  return vec2.fromObject(value as vec2);
}
