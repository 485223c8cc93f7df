import type { EffectRow } from '#hero/rows';
import type { PreviewSkill } from './previewSkill.ts';
import type { PreviewUnit } from './previewUnit.ts';
import type { EffectState } from './terms.ts';

/** An effect of a skill that waits to be applied. */
export interface PendingEffect {
  /** row of "effect" */
  id: number;
  cdata: EffectRow;
  skill: PreviewSkill;
  src: PreviewUnit;
  /** somebody in particular; otherwise the row says who is meant */
  tar?: PreviewUnit;
  state: EffectState;
  /** tick at which it is due */
  endTime: number;
  /** ticks after the cast */
  delay: number;
}
