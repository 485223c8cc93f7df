/** For tests and samples: two heroes who fight until one of them falls. */
import { table } from '#framework/table';
import { type BattleEvent, type BattleRecord, BtEvent, Outcome, type Round, type UnitRecord } from './record/record.ts';

const [GUANYU, LVBU] = [630_012, 630_031];
const HP = 1000;
const RAGE = 1000;

const fighter = (sid: number, hid: number): UnitRecord => ({
  ...{ sid, hid, pos: 0, level: 50, star: 12, quality: 7 },
  ...{ hp: HP, hpMax: HP, sp: 0, spMax: RAGE, tp: 100, tpMax: 100 },
});

/** Numbers of the sample world's skills, in ticks. */
const ATTACK = { place: 1, land: 4 };
const GREAT_BLOW = { place: 2, land: 1 };

/** Who strikes when, and what it costs the other one. They meet after some ten ticks. */
const blows = [
  { tick: 12, src: 1, val: 160, ...ATTACK },
  { tick: 18, src: 2, val: 140, ...ATTACK },
  { tick: 26, src: 1, val: 170, ...ATTACK },
  { tick: 32, src: 2, val: 150, ...ATTACK },
  { tick: 40, src: 1, val: 320, ...GREAT_BLOW },
  { tick: 54, src: 2, val: 130, ...ATTACK },
  { tick: 62, src: 1, val: 180, ...ATTACK },
  { tick: 70, src: 2, val: 0, ...ATTACK },
  { tick: 78, src: 1, val: 170, ...ATTACK },
];
const DEATH = 82;

/** The attacker wins after eight seconds. Each call gives a record of its own, decoded. */
export function duel(): BattleRecord {
  const rounds = new Map<number, BattleEvent[]>();
  const at = (tick: number, ...events: BattleEvent[]) => rounds.set(tick, [...(rounds.get(tick) ?? []), ...events]);

  at(1, { evt: BtEvent.set_target, src: 1, tar: 2 }, { evt: BtEvent.set_target, src: 2, tar: 1 });
  const rage = { 1: 0, 2: 0 } as Record<number, number>;
  for (const { tick, src, val, place, land } of blows) {
    const tar = 3 - src;
    const id = (src === 1 ? GUANYU : LVBU) * 10 + place;
    const [effect] = table.get('skill', id).effect;
    at(tick, { evt: BtEvent.cast_spell, src, id });
    rage[src] = place === 1 ? rage[src] + 500 : 0;
    at(tick, { evt: BtEvent.update_rage, tar: src, val: rage[src], skill: false });
    at(tick + land, { evt: BtEvent.effect, src, id: effect, tar });
    at(tick + land, { evt: BtEvent.damage, tar, typ: val ? 1 : 3, effect, src, val });
  }
  at(DEATH, { evt: BtEvent.dead, src: 1, tar: 2, flag: 1 });
  at(DEATH, { evt: BtEvent.end_battle, win: true, type: Outcome.won });

  return {
    init: { armies: [[fighter(1, GUANYU)], [fighter(2, LVBU)]] },
    rounds: [...rounds].sort(([a], [b]) => a - b).map(([id, evts]): Round => ({ id, evts })),
    win: true,
    isTimeOut: false,
    timeLimit: 60,
    btInfo: { att: { 1: { a: HP, d: 420 } }, def: { 2: { a: 420, d: HP } } },
    decode: true,
  };
}
