/*
 * Plays two made-up fights on a FakeField: one straight from duel(), one composed here. For the
 * second, blows are laid out tick by tick, each is spread into events by its table rows, and the
 * events gather in a map that becomes the rounds of a record. Either record then builds two
 * armies, which walk in from both sides and start a Battle once both have come.
 */
import { table } from '#framework/table';
import { ARMYTYPE } from '../contracts/army.ts';
import type { BattleView } from '../contracts/view.ts';
import { duel } from '../fakeDuel.ts';
import { FakeField } from '../fakeField.ts';
import { type BattleEvent, type BattleRecord, BtEvent, Outcome, type UnitRecord } from '../record/record.ts';
import { Battle } from '../replay/battle.ts';
import { Army } from './army.ts';
import { batttlePosConst } from './positions.ts';

const FIVE = [
  [630012, 630014, 630016, 630018, 630020],
  [630031, 630033, 630035, 630037, 630039],
];

/** ticks that a missile needs from one row to the other */
const FLIGHT = 4;

/**
 * Everything but these three fields comes from the first attacker of duel(). With five to a side
 * the sids do not clash: attackers get 1 to 5, defenders 6 to 10.
 */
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
  // Effect delays count from here and not from the cast: with tick 26, a preAnim of 4 and a delay
  // of 6, the effect is due at 28.
  const start = tick - preAnim;
  const hurt = (effectId: number): BattleEvent[] => [
    { evt: BtEvent.effect, src, id: effectId, tar },
    { evt: BtEvent.damage, src, tar, typ: 1, effect: effectId, val },
  ];
  const effects = effect.flatMap((effectId, i): [number, ...BattleEvent[]][] => {
    const { func, args = [] } = table.get('effect', effectId);
    const due = start + effectDelay[i];
    if (!func) return []; // it comes by itself
    if (func !== 'projectile') return [[due, ...hurt(effectId)]];
    // A projectile names what it brings in its second argument; that hurts FLIGHT ticks later, so
    // one due at 28 strikes at 32.
    const brought = (args[1] as number[]).flatMap(hurt);
    return [
      [due, { evt: BtEvent.effect, src, id: effectId, tar }],
      [due + FLIGHT, ...brought],
    ];
  });
  return [[tick, { evt: BtEvent.cast_spell, src, id }], ...effects];
}

/** Each strikes the one before him, until the defenders have fallen one after the other. */
function brawl(): BattleRecord {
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
      // Position 0 has its end at 60: the attacker strikes at 12, 26, 40 and 54, the defender one
      // tick after each. Only the attacker's last blow is the great one, as 54 + 14 goes past 60.
      for (let tick = 12 + 2 * pos + side; tick < end; tick += 14) {
        const isGreat = tick + 14 >= end && !side;
        const blow = { tick, src, tar, id: hid * 10 + (isGreat ? 2 : 1), val: isGreat ? 300 : 90 };
        for (const [due, ...events] of eventsOf(blow)) at(due, ...events);
      }
      // Only defenders fall. With five of them that is at 68, 80, 92, 104 and 116, before the
      // battle ends at 130.
      if (!side) at(end + 8, { evt: BtEvent.dead, src, tar, flag: 1 });
    }
  }
  at(130, { evt: BtEvent.end_battle, win: true, type: Outcome.won });
  // A map keeps the order of insertion, and the pairs are written one after another, so the ticks
  // have to be sorted.
  const inOrder = [...rounds].sort(([a], [b]) => a - b).map(([id, evts]) => ({ id, evts }));
  return { ...duel(), init: { armies }, rounds: inOrder };
}

/** Both sides walk in and fight. */
function show(record: BattleRecord): FakeField {
  const field = new FakeField();
  const { attackPos, attackDir, defendPos, defendDir } = batttlePosConst();
  const [attack, defend] = (record.init.armies ?? []).map((units, i) => {
    const army = new Army(units);
    army.vPos.set(i ? 1100 : -300, 440);
    (i ? defendDir : attackDir).copyOut(army.vDir);
    army.armyType = i ? ARMYTYPE.defend : ARMYTYPE.attack;
    army.isFriend = !i;
    field.container.addEntity(army);
    return army;
  });
  let coming = 2;
  const fight = () => {
    if (--coming) return;
    const battle = new Battle(field as unknown as BattleView, attack, defend, batttlePosConst(), record);
    field.container.addEntity(battle);
    battle.begin();
  };
  attack.setFollow(attackPos, attackDir, fight);
  defend.setFollow(defendPos, defendDir, fight);
  return field;
}

export const twoHeroes = () => show(duel());
twoHeroes.seenAfter = 3500;

export const fiveAgainstFive = () => show(brawl());
fiveAgainstFive.seenAfter = 4500;
