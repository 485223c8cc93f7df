import type { EffectRow } from '../rows.ts';

/** What an effect has at a level of its skill: a base, or one for each level, and what the levels add. */
export function valueAt(level: number, base: EffectRow['keyBase'], gain: EffectRow['keyAdd']): number {
  const own = typeof base === 'object' ? (base[Math.min(level, base.length) - 1] ?? 0) : (base ?? 0);
  if (typeof gain !== 'object') return own + (gain ?? 0) * (level - 1);
  const [[start, cap = Number.POSITIVE_INFINITY], step = 0] = gain;
  return own + Math.min(Math.max(level - start, 0), cap - start) * step;
}
