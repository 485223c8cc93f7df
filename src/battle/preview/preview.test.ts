/*
 * Runs whole fights and single casts through the preview classes and compares the rounds of events
 * they write. The rows of the fake tables are changed before a battle is built, because a skill
 * collects its effect rows in its constructor. Battles are then driven by hand, one `onUpdate` a
 * tick, until they end or reach the tick in question; `PreviewSkill2` is asked for its record
 * directly. The tests share a seeded `Math.random`, so targets picked by chance and skills
 * triggered by chance come out the same each time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { changeRow } from '#framework/fakeTables';
import { table } from '#framework/table';
import { BtEvent } from '../record/record.ts';
import { PreviewBattle } from './previewBattle.ts';
import { PreviewSkill2 } from './previewSkill2.ts';
import type { PreviewRecord } from './previewUnit.ts';
import { MAX_TICK } from './terms.ts';

const HERO = 630001;

/** Without luck it would be another fight each time. */
let seed: number;
beforeEach(() => {
  seed = 7;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    // A multiplicative generator: 7 becomes 7 * 16807 = 117649, about 0.00005 after the division.
    // The product stays far below 2 ** 53 and so is exact, and the seed never reaches 0.
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  });
});
afterEach(() => {
  vi.restoreAllMocks();
});

const unit = (sid: number, more: Partial<PreviewRecord> = {}): PreviewRecord => ({
  ...{ sid, hid: HERO, pos: 0, hp: 1000, hpMax: 1000, sp: 1000, spMax: 1000, skills: [1] },
  ...more,
});

function fight(attack: PreviewRecord[], defend: PreviewRecord[]) {
  const battle = new PreviewBattle(attack, defend);
  // This ends by MAX_TICK at the latest, since the battle then closes itself even when nobody has
  // fallen.
  while (!battle.isEnd) battle.onUpdate();
  return battle;
}

/** A normal attack that hits at once, every tenth tick. */
function makeBlow(effect: object = { func: 'phyHurt', target: 110 }): void {
  // With `cd` 9 a cast on tick 1 sets `cdTime` to 10, and `isCd` asks for a later tick, so the
  // next cast comes on tick 11. `isRange` lets it hit without walking up first.
  changeRow('skill', 1, {
    type: 1,
    effect: [1],
    effectDelay: [0],
    cd: 9,
    duration: 1,
    isRange: 1,
    preAnim: 0,
    initCd: 0,
  });
  changeRow('effect', 1, effect);
}

test('every skill of the world can be cast: the fight ends, is the same again, and nothing is said to be missing', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  for (const [id, { skills = [] }] of Object.entries(table.getAll('unit') ?? {})) {
    const fighter = (sid: number, pos: number) => unit(sid, { hid: Number(id), pos, skills });
    const records = [0, 1].map(() => {
      // Set back before each of the two fights; otherwise the second would go on from where the
      // first left the seed and could take another course.
      seed = 7;
      return fight([fighter(0, 0), fighter(1, 3)], [fighter(2, 0), fighter(3, 4)]).battleData;
    });
    expect(records[0].rounds, id).toEqual(records[1].rounds);
    const events = records[0].rounds.flatMap(({ evts }) => evts);
    expect(events.at(-1)?.evt, id).toBe(BtEvent.end_battle);
    // Events that do not fit put `false` into the set, which does no harm, as only skill ids are
    // looked up in it.
    const cast = new Set(events.map((event) => event.evt === BtEvent.cast_spell && event.src === 0 && event.id));
    // Only types 1 and 3 have to turn up: a skill of another type may be refused for its trigger.
    const acting = skills.filter((skill) => [1, 3].includes(table.get('skill', skill).type));
    expect(
      acting.filter((skill) => !cast.has(skill)),
      id,
    ).toEqual([]);
  }
  expect(warn.mock.calls).toEqual([]);
});

test('the last blow ends the fight: what it cost, who has fallen, who has won', () => {
  makeBlow();
  const battle = fight([unit(0)], [unit(1, { hp: 7, skills: [] })]);
  const { id, evts } = battle.battleData.rounds.at(-1) ?? {};
  // The blow of tick 1 takes 5 of the 7 health and the one of tick 11 finds 2 left. `doDamage`
  // reports only what was there to lose, hence 2 and not 5.
  expect(id).toBe(11);
  expect(evts?.slice(-4)).toMatchObject([
    { evt: BtEvent.damage, val: 2 },
    { evt: BtEvent.dead, tar: 1, flag: 1 },
    { evt: BtEvent.update_rage, tar: 0, val: 1000 },
    { evt: BtEvent.end_battle, type: 0 },
  ]);
});

// Nobody has a skill, so nobody acts. `checkEnd` looks at the attacker's side first, which is why
// two empty sides give type 1.
test.each([
  ['when nobody can hurt anybody, time runs out', false, { type: 2, id: MAX_TICK }],
  ['when both have fallen, the attacker has lost', true, { type: 1, id: 1 }],
])('%s', (_, haveFallen, end) => {
  const battle = new PreviewBattle([unit(0, { skills: [] })], [unit(1, { skills: [] })]);
  for (const fighter of haveFallen ? battle.unitsBySpeed : []) {
    fighter.setDead();
    // `setDead` marks only the fighter. Without this call the army's list of the living, which
    // `checkEnd` reads, would still hold him.
    fighter.army.onUnitDead();
  }
  while (!battle.isEnd) battle.onUpdate();
  // A tick without events leaves no round, so the closing round stands alone even after a full
  // MAX_TICK ticks.
  expect(battle.battleData.rounds).toEqual([{ id: end.id, evts: [{ evt: BtEvent.end_battle, type: end.type }] }]);
});

test('a leap begins when the cast is over, and what follows in the cast still happens', () => {
  makeBlow({ func: 'charge', target: 110, args: ['linear', 0, 0, 0, 0, 2] });
  // Cast on tick 1, effect 3 is due on 1 + 3 = 4 and the cast lasts through 1 + 5 = 6. The leap
  // waits for that, so it arrives on tick 7 and only then brings effect 2.
  changeRow('skill', 1, { effect: [1, 3], effectDelay: [0, 3], duration: 5 });
  changeRow('effect', 2, { func: 'heal' });
  changeRow('effect', 3, { func: 'phyHurt', target: 110 });
  const battle = new PreviewBattle([unit(0)], [unit(1, { skills: [] })]);
  // The last tick played is 8, before the next blow could come on 11.
  while (battle.tick < 9) battle.onUpdate();
  const seen = battle.battleData.rounds.flatMap(({ id, evts }) => evts.map(({ evt }) => [id, evt]));
  expect(seen).toContainEqual([4, BtEvent.damage]);
  expect(seen).toContainEqual([7, BtEvent.heal]); // without a speed it takes no time
});

test('of two states of a kind the longer one counts; the newest are taken away first', () => {
  makeBlow({ func: 'stun', target: 110, duration: 3 });
  const battle = new PreviewBattle([unit(0)], [unit(1, { skills: [] })]);
  const [source] = battle.attacker.units;
  const [target] = battle.defender.units;
  const skill = source.atkSkill;
  if (!skill) throw new Error('he has no attack');
  const state = (duration: number) => ({
    id: 1,
    cdata: { func: 'stun', duration },
    skill,
    src: source,
    state: 0,
    endTime: 0,
    delay: 0,
  });
  // Both are added on tick 1, so they end on ticks 6 and 21.
  target.doAddBuff(source, state(5));
  target.doAddBuff(source, state(20));
  // Taking away one takes the later addition, although it would last longer. The one ending on 6
  // remains and still stuns.
  target.doRemoveBuffByEffect(source, { ...state(0), cdata: { args: ['stun', 1] } });
  expect([target.isStun, target.buffs.map(({ endTick }) => endTick)]).toEqual([true, [6]]);
});

test('a record of one cast: what happens when, and none for a skill that does not exist or only lifts properties', () => {
  // The delay counts from the start of the animation, of which `preAnim` is skipped: 5 - 3 = 2 is
  // the tick of the effect, and the closing round follows on 3.
  changeRow('skill', 1, { effect: [1], effectDelay: [5], preAnim: 3 });
  changeRow('effect', 1, { func: 'heal', target: 201 });
  const cast = new PreviewSkill2();
  cast.setSourceId(HERO);
  cast.setTargetId(HERO);
  cast.setSkillIds([1]);
  expect(cast.gen()?.rounds).toEqual([
    { id: 0, evts: [{ evt: BtEvent.cast_spell, src: 0, id: 1 }] },
    {
      id: 2,
      evts: [
        { evt: BtEvent.effect, id: 1, src: 0, tar: 0 },
        { evt: BtEvent.heal, tar: 0, val: 1, typ: 1 },
      ],
    },
    { id: 3, evts: [{ evt: BtEvent.end_battle, type: 0 }] },
  ]);
  // One unknown id among good ones is enough to give up the whole record.
  cast.setSkillIds([1, -5]);
  expect(cast.gen()).toBeUndefined();
  changeRow('effect', 1, { func: undefined, target: undefined, property: { phyAtk: 1 } });
  cast.setSkillIds([1]);
  expect(cast.gen()).toBeUndefined();
});
