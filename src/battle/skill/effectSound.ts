import { table } from '#framework/table';
import type { EffectRow } from '#hero/rows';

/** Row of "sound": the effect's own, or that of what it does. */
export const effectSound = ({ sound, func }: EffectRow): number | undefined =>
  sound ?? (func ? table.get('effectSound', func, null)?.sound : undefined);
