/** @namespace preview */
import type { EffectRow } from '#hero/rows';
import { BtEvent } from '../record/record.ts';
import type { PreviewBattle } from './previewBattle.ts';
import type { PreviewSkill } from './previewSkill.ts';
import type { PreviewUnit } from './previewUnit.ts';
import { castSkillEffect } from './skillEffects.ts';
import { BuffState, EffectState, MAX_TICK } from './terms.ts';

/**
 * Fails the `interval > 0` test, so such a buff never acts again; it also keeps the remainder from
 * being taken by 0.
 */
const NONE = -1;

/** Both words are used for it. */
const SAME: Readonly<Record<string, string>> = { silence: 'silent' };

/** Something that lasts on a unit. */
export class PreviewBuff {
  readonly endTick: number;
  readonly interval: number;
  /** its kind */
  readonly func: string;
  state = BuffState.active;

  constructor(
    private readonly battle: PreviewBattle,
    readonly id: number,
    readonly cdata: EffectRow,
    readonly startTick: number,
    readonly src: PreviewUnit,
    readonly tar: PreviewUnit,
    readonly skill: PreviewSkill,
  ) {
    const { duration, interval, func = '', args } = cdata;
    // Without a duration it ends after MAX_TICK at the earliest, so it outlasts the fight.
    this.endTick = startTick + (duration ?? MAX_TICK);
    this.interval = interval ?? NONE;
    // A plain "buff" carries its kind as the first argument; otherwise `func` is the kind.
    const kind = func === 'buff' && args?.length ? String(args[0]) : func;
    this.func = Object.hasOwn(SAME, kind) ? SAME[kind] : kind;
  }

  onUpdate(): void {
    const { battle, id, cdata, skill, src, tar, startTick } = this;
    // The unit walks through a copy of its list, so a buff removed earlier in the same tick can
    // still be reached here.
    if (this.state !== BuffState.active) return;
    // Begun on tick 4 with interval 3 and duration 6, it acts on 7 and on 10. The end is tested
    // afterwards, so it still acts on its last tick.
    if (this.interval > 0 && (battle.tick - startTick) % this.interval === 0) {
      const effect = { id, cdata, skill, src, tar, state: EffectState.noactive, endTime: battle.tick, delay: 0 };
      castSkillEffect(battle, effect, [tar]);
    }
    if (battle.tick >= this.endTick) this.onRemoveBufferEvent();
  }

  onRemoveBufferEvent(): void {
    // Comes before the army is told, because the army asks which buffs are active when it rebuilds
    // its list.
    this.state = BuffState.noactive;
    this.battle.addBtEvent({ evt: BtEvent.remove_buff, tar: this.tar.sid, id: this.id });
    if (this.func === 'invincible') this.tar.army.onUnitInvincible();
  }
}
