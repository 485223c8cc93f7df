import { table } from '#framework/table';
import type { EffectRow } from '#hero/rows';
import type { BattleActor, BattleVFX } from '../contracts/actor.ts';

/** A state without a meaning of its own is called by its first argument. */
const PLAIN = 'buff';

interface Kept {
  picture: BattleVFX;
  /** how often each effect has asked for it */
  counts: Map<number, number>;
}

const keyOf = ({ func = '', args }: EffectRow): string => (func === PLAIN && args ? String(args[0]) : func);

/** The states that a unit is in, and the pictures that it wears for as long. */
export class Buffs {
  /** how often it is in each state */
  private readonly counts = new Map<string, number>();
  /** by row of "vfx" */
  private readonly kept = new Map<number, Kept>();

  has(key: string): number {
    return this.counts.get(key) ?? 0;
  }

  add(effectId: number, figure: BattleActor | undefined, timeScale: number): void {
    const effect = table.get('effect', effectId);
    const key = keyOf(effect);
    this.counts.set(key, this.has(key) + 1);
    if (!figure || !effect.isBuff) return;
    for (const id of effect.vfx ?? []) this.show(id, effectId, figure, timeScale);
  }

  private show(id: number, effectId: number, figure: BattleActor, timeScale: number): void {
    const shown = this.kept.get(id);
    if (shown) {
      shown.counts.set(effectId, (shown.counts.get(effectId) ?? 0) + 1);
      return;
    }
    const picture = figure.addVFX(id, figure);
    if (!picture) return;
    picture.timeScale = timeScale;
    const { loop = 1, endAnim } = picture.cdata;
    if (loop < 0 || endAnim) this.kept.set(id, { picture, counts: new Map([[effectId, 1]]) });
  }

  /** Ends it once as a state, but takes away all that its pictures had from this effect. */
  remove(effectId: number): void {
    const key = keyOf(table.get('effect', effectId));
    this.counts.set(key, Math.max(0, this.has(key) - 1));
    for (const [id, { picture, counts }] of this.kept) {
      if (!counts.delete(effectId) || counts.size) continue;
      picture.finish();
      this.kept.delete(id);
    }
  }

  /** The unit goes on with its states, and wears nothing any more. */
  undress(): void {
    for (const { picture } of this.kept.values()) picture.finish();
    this.kept.clear();
  }
}
