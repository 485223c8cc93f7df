/** Moving pictures that are put together from parts: bones carry slots, and slots show pictures. */
import type { ArmatureJson } from '#engine/skeleton/format';

export interface Rig {
  /** drawings by the names of the displays that show them; a display stands on the middle of its picture */
  pictures: Record<string, string>;
  /** the skeleton as its file holds it, at 30 frames a second */
  skeleton: Omit<ArmatureJson, 'name'>;
}

/** A smooth way between two keys. */
export const smooth = { tweenEasing: 2 } as const;
/** An even way between two keys. */
export const even = { tweenEasing: 0 } as const;
