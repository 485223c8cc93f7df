/** For samples: ten heroes who use what they can do. */
import { table } from '#framework/table';
import { duel } from './fakeDuel.ts';
import { type BattleEvent, type BattleRecord, BtEvent, Outcome, type UnitRecord } from './record/record.ts';

const FIVE = [
  [630012, 630014, 630016, 630018, 630020],
  [630031, 630033, 630035, 630037, 630039],
];

/** ticks that a missile needs from one row to the other */
const FLIGHT = 4;

const man = (side: number, pos: number, hid: number): UnitRecord => ({
  ...(duel().init.armies as UnitRecord[][])[0][0],
  ...{ sid: side * 5 + pos + 1, pos, hid },
});

interface Blow {
  tick: number;
  src: number;
  tar: number;
  /** row of "skill" */
  id: number;
  val: number;
}

/** What the record says of a blow: a cast, what leads to the blow, and the blow itself, which a missile brings later. */
function eventsOf({ tick, src, tar, id, val }: Blow): [tick: number, ...events: BattleEvent[]][] {
  const { effect, effectDelay = [], preAnim = 0 } = table.get('skill', id);
  const apply = (effectId: number, due: number): [number, ...BattleEvent[]][] => {
    const { func, args = [] } = table.get('effect', effectId);
    const applied: BattleEvent = { evt: BtEvent.effect, src, id: effectId, tar };
    if (func === 'phyHurt') return [[due, applied, { evt: BtEvent.damage, src, tar, typ: 1, effect: effectId, val }]];
    const brought = func === 'projectile' ? (args[1] as number[]) : [];
    return [[due, applied], ...brought.flatMap((next) => apply(next, due + FLIGHT))];
  };
  const effects = effect.flatMap((effectId, i) => apply(effectId, tick - preAnim + effectDelay[i]));
  return [[tick, { evt: BtEvent.cast_spell, src, id }], ...effects];
}

/** What follows it in its tick would be seen above the dark. */
const darkens = (event: BattleEvent): boolean =>
  event.evt === BtEvent.cast_spell && !!table.get('skill', event.id).preAnim;

/** Each strikes the one before him, until the defenders have fallen one after the other. */
export function brawl(): BattleRecord {
  const known = (hid: number) => table.get('unit', hid, null);
  const armies = FIVE.map((side, i) => side.filter(known).map((hid, pos) => man(i, pos, hid))) as [
    UnitRecord[],
    UnitRecord[],
  ];
  const rounds = new Map<number, BattleEvent[]>();
  const at = (tick: number, ...events: BattleEvent[]) => rounds.set(tick, [...(rounds.get(tick) ?? []), ...events]);
  for (const [side, units] of armies.entries()) {
    for (const { sid: src, pos, hid } of units) {
      const tar = armies[1 - side][pos].sid;
      const end = 60 + 12 * pos;
      at(1, { evt: BtEvent.set_target, src, tar });
      for (let tick = 12 + 2 * pos + side; tick < end; tick += 14) {
        const isGreat = tick + 14 >= end && !side;
        const blow = { tick, src, tar, id: hid * 10 + (isGreat ? 2 : 1), val: isGreat ? 300 : 90 };
        for (const [due, ...events] of eventsOf(blow)) at(due, ...events);
      }
      if (!side) at(end + 8, { evt: BtEvent.dead, src, tar, flag: 1 });
    }
  }
  at(130, { evt: BtEvent.end_battle, win: true, type: Outcome.won });
  const inOrder = [...rounds]
    .sort(([a], [b]) => a - b)
    .map(([id, evts]) => ({ id, evts: evts.sort((a, b) => Number(darkens(a)) - Number(darkens(b))) }));
  return { ...duel(), init: { armies }, rounds: inOrder };
}
