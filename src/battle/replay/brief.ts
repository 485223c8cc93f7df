/** A fight in short, for the result screens. */
import type { ItemCount } from '#ui/util/items';
import { armiesOf, type BattleRecord, type UnitRecord } from '../record/record.ts';

export interface BattleBrief {
  /** seconds that the fight has taken */
  time: number;
  /** of its last event */
  tick: number;
  timeLimit: number;
  tpLost: number;
  /** an `Outcome`; null until the end */
  result: number | null;
  /** the attacking side */
  units: BriefUnit[];
  reward: readonly ItemCount[] | null;
}

export interface BriefUnit extends Pick<UnitRecord, 'sid' | 'hid' | 'level' | 'hp' | 'hpMax' | 'star'> {
  hpAfter: number;
}

export function makeBrief(record: BattleRecord): BattleBrief {
  const last = record.rounds?.at(-1);
  const told = last ? record : undefined;
  return {
    time: 0,
    tick: last?.id ?? 0,
    timeLimit: told?.timeLimit ?? 0,
    tpLost: told?.tpLost ?? 0,
    result: null,
    units: told ? armiesOf(told)[0].map(briefUnit) : [],
    reward: null,
  };
}

const briefUnit = ({ sid, hid, level, hp, hpMax, star }: UnitRecord): BriefUnit => ({
  ...{ sid, hid, level, hp, hpMax, star },
  hpAfter: 0,
});
