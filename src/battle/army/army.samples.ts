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

const man = (side: number, pos: number, hid: number): UnitRecord => ({
  ...(duel().init.armies as UnitRecord[][])[0][0],
  ...{ sid: side * 5 + pos + 1, pos, hid },
});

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
      const id = hid * 10 + 1;
      at(1, { evt: BtEvent.set_target, src, tar });
      for (let tick = 12 + 2 * pos + side; tick < end; tick += 14) {
        at(tick, { evt: BtEvent.cast_spell, src, id });
        at(
          tick + 4,
          { evt: BtEvent.effect, src, id, tar },
          { evt: BtEvent.damage, src, tar, typ: 1, effect: id, val: 90 },
        );
      }
      if (!side) at(end + 4, { evt: BtEvent.dead, src, tar, flag: 1 });
    }
  }
  at(130, { evt: BtEvent.end_battle, win: true, type: Outcome.won });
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
