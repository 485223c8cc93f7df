/**
 * A fight in short, for the result screens.
 *
 * @namespace battle
 */
import { clamp } from '#framework/helpers/numbers';
import type { ItemCount } from '#ui/rows/items';
import { armiesOf, type BattleRecord, BtEvent, Outcome, type UnitRecord } from '../record/record.ts';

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

export interface RecordBrief extends Pick<BattleBrief, 'time' | 'tick' | 'timeLimit' | 'tpLost' | 'result'> {
  units: (UnitRecord & { hpAfter: number })[];
}

/** The outcome of a record that nobody has to watch. Its own attackers are told what health they have kept. */
export function genBattleBrief(record: BattleRecord): RecordBrief {
  const { rounds = [], win, isTimeOut, timeLimit = 0, tpLost = 0 } = record;
  const units = armiesOf(record)[0].map((unit) => Object.assign(unit, { hpAfter: unit.hp }));
  const bySid = new Map(units.map((unit) => [unit.sid, unit]));
  for (const event of rounds.flatMap(({ evts }) => evts)) {
    if (event.evt !== BtEvent.damage && event.evt !== BtEvent.heal) continue;
    const unit = bySid.get(event.tar);
    if (!unit) continue;
    const change = event.evt === BtEvent.damage ? -event.val : event.val;
    unit.hpAfter = clamp(unit.hpAfter + (change || 0), 0, unit.hpMax);
  }
  const result = isTimeOut ? Outcome.timeOut : win ? Outcome.won : Outcome.lost;
  return { time: 0, tick: rounds.at(-1)?.id ?? 0, timeLimit, tpLost, result, units };
}
