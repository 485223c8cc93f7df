/*
 * Plays small recorded fights in a fake fight and checks what a unit and its figure do at given
 * moments. Most cases build a record from rounds, hand it to `begin`, let time pass with `watch`
 * and then read positions, health or acts; some call the unit's methods directly. The seconds
 * given to `watch` follow the rounds' ticks, ten to a second. The fight is shared by the whole
 * module and closed by the next `begin`, so a case has to read what it needs from one fight before
 * it starts another. Changed rows have to be in place before the fight whose units read them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { changeRow } from '#framework/fakeTables';
import { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import { UnitAct } from '../contracts/unit.ts';
import { duel } from '../fakeDuel.ts';
import { FakeFight } from '../fakeFight.ts';
import { type BattleEvent, type BattleRecord, BtEvent } from '../record/record.ts';
import { AttackAI } from './attackAI.ts';
import { approach, groundDistance } from './geometry.ts';
import type { Unit } from './unit.ts';

let fight: FakeFight | undefined;
/**
 * Closes the fight before it, so units kept from an earlier call belong to a closed fight.
 */
const begin = (record = duel()): FakeFight => {
  fight?.close();
  fight = new FakeFight(record);
  return fight;
};
afterEach(() => {
  fight?.close();
  fight = undefined;
});

/** The duelists, and what happens to them; it goes on for a while after that. */
const record = (...rounds: [tick: number, ...events: BattleEvent[]][]): BattleRecord => ({
  ...duel(),
  rounds: [...rounds, [200] as [number]].map(([id, ...evts]) => ({ id, evts })),
});
const attack = (src: number, tar: number): BattleEvent => ({ evt: BtEvent.set_target, src, tar });
const cast = (src: number, id: number, hitSpd?: number): BattleEvent => ({ evt: BtEvent.cast_spell, src, id, hitSpd });
/**
 * The duelists are 1 and 2, so `3 - tar` is the other one: a blow on 2 comes from 1.
 */
const hit = (tar: number, val: number): BattleEvent => ({ evt: BtEvent.damage, src: 3 - tar, tar, typ: 1, val });
const die = (tar: number): BattleEvent => ({ evt: BtEvent.dead, src: 3 - tar, tar, flag: 1 });

/**
 * The unit's point and its hero's figure move separately; less than one pixel apart counts as the
 * same place.
 */
const isTogether = ({ hero, vPos }: Unit): boolean => vec2.distance(hero.vPos, vPos) < 1;

/** Of the first duelist. */
const [BLOW, GREAT_BLOW] = [6300121, 6300122];

test('whoever strikes stands within reach of the other, and so does his figure', () => {
  for (const frame of [0.016, 0.1]) {
    const fight = begin();
    const [one, other] = [fight.unit(1), fight.unit(2)];
    const casts = vi.spyOn(one, 'setSkill');
    let seen = 0;
    fight.watch(9, frame, () => {
      // Looks closer only on frames in which the number of casts has outgrown those already looked
      // at.
      if (casts.mock.calls.length === seen) return;
      seen++;
      expect(groundDistance(one.hero.vPos, other.hero.vPos)).toBeLessThanOrEqual(one.range);
      expect(isTogether(one)).toBe(true);
    });
    // Without this count the case would also pass if nobody ever struck, since the other
    // expectations run only after a cast.
    expect(seen).toBe(5);
  }
});

test('whom no record moves walks up to his target, and strikes once in each pause', () => {
  // One pass of the loop below is 0.1 s, so a `cd` of 40 is expected as about 40 passes, or 4 s,
  // between casts.
  changeRow('skill', BLOW, { initCd: 0, cd: 40, duration: 5 });
  const fight = begin(record());
  fight.watch(0.1);
  const [one, other] = [fight.unit(1), fight.unit(2)];
  const casts = vi.spyOn(one, 'setSkill');
  // The record holds no orders, so the mind is made by hand; it has to join the container to be
  // updated with the fight.
  const mind = new AttackAI(one);
  mind.setTarget(other);
  fight.container.addEntity(mind);
  const times: number[] = [];
  for (let tick = 0; tick < 150; tick++) {
    fight.watch(0.1);
    if (casts.mock.calls.length > times.length) times.push(tick);
  }
  expect(times.length).toBeGreaterThan(2);
  // `slice(1)` shifts the index by one, so `times[i]` is the cast before `tick`. With times 3, 43
  // and 84 the differences from 40 are 0 and 1, both under the 3 allowed.
  for (const [i, tick] of times.slice(1).entries()) expect(Math.abs(tick - times[i] - 40)).toBeLessThan(3);
});

test('a soldier without skills fights, and a blow without effects is seen', () => {
  const fought = record([1, cast(1, BLOW)], [2, hit(1, 100)]);
  // Must come before `begin`, because the unit's constructor walks through the skills of this row.
  changeRow('unit', 630_012, { skills: undefined });
  changeRow('skill', BLOW, { effect: undefined });
  const fight = begin(fought);
  const casts = vi.spyOn(fight.unit(1).hero, 'setAnim');
  fight.watch(0.3);
  expect(casts).toHaveBeenCalledOnce();
  expect(fight.unit(1).udata.hp).toBe(900);
});

test('what lies above is farther away than it looks', () => {
  // `approach` is true while there is still way to go, so its negation means within reach. Each
  // call gets new vectors for the point and heading.
  const reaches = (x: number, y: number) => !approach(new vec2(), new vec2(), { x, y }, 150, 10);
  // With a range of 150, 100 to the side is near enough and 100 vertically is not, while 97 is. If
  // height is stretched by a constant factor, it lies between 150 / 100 = 1.5 and 150 / 97, about
  // 1.55.
  expect([reaches(100, 0), reaches(0, 100), reaches(0, -97)]).toEqual([true, false, true]);
});

test('a figure goes on with its unit when the target moves away, or a blow has stopped it', () => {
  const fight = begin(record([1, attack(1, 2)]));
  const [one, other] = [fight.unit(1), fight.unit(2)];
  fight.watch(0.4);
  // Takes the figure out of following while its unit walks on; the unit has to notice and call it
  // back.
  one.hero.setAnim('attacked', 1);
  fight.watch(2);
  expect(isTogether(one)).toBe(true);
  // Far out of reach, so the attacker must walk again, and his figure with him.
  other.setPos(new vec2(700, 300), other.vDir);
  fight.watch(3);
  expect(groundDistance(one.hero.vPos, other.vPos)).toBeLessThanOrEqual(one.range);
  expect(isTogether(one)).toBe(true);
});

test('a cast keeps the hero where he is until its end, and its darkness does not count', () => {
  changeRow('skill', GREAT_BLOW, { duration: 20, preAnim: 5 });
  changeRow('skill', BLOW, { duration: 20 });
  // Twenty ticks are 2 s, divided by 1 + `hitSpd`: 2 / 2 = 1 s and 2 / 0.5 = 4 s. The first case
  // has a `preAnim` of 5 and still takes 2 s.
  const cases: [skill: number, hitSpd: number, seconds: number][] = [
    [GREAT_BLOW, 0, 2],
    [BLOW, 0, 2],
    [BLOW, 1, 1],
    [BLOW, -0.5, 4],
  ];
  for (const [skill, hitSpd, seconds] of cases) {
    const fight = begin(record([1, attack(1, 2), cast(1, skill, hitSpd)]));
    const one = fight.unit(1);
    // Takes the number out, since `vPos` is one vector that is changed in place as the unit walks.
    const { x } = one.vPos;
    // 0.1 s leads to round 1, where the cast begins, and the rest stops 0.05 s before its end. The
    // 0.4 s further down then pass the end and leave time for some steps.
    fight.watch(0.1 + seconds - 0.15);
    expect([one.isSpelling, one.vPos.x]).toEqual([true, x]);
    fight.watch(0.4);
    expect(one.isSpelling).toBe(false);
    expect(one.vPos.x).toBeGreaterThan(x);
  }
});

/** Rows of "effect" that no hero has. */
const [HOLD, GLOW, REVIVE] = [9001, 9002, 9003];
const AURA = 800006;
/**
 * Both kinds go to unit 1, the one whose states are looked at.
 */
const buff = (on: boolean, id: number): BattleEvent => ({
  evt: on ? BtEvent.add_buff : BtEvent.remove_buff,
  id,
  tar: 1,
});

test('a state that holds him ends when it has ended as often as it began, also after an end too many', () => {
  // `twine` is the key by which a walking unit asks whether it is held.
  changeRow('effect', HOLD, { func: 'buff', args: ['twine'] });
  // The end in round 1 comes before any beginning. If it counted as -1, the two beginnings would
  // make 1, the end in round 10 would make 0, and he would walk at 1.8 s, where he is expected to
  // be held with a count of 1.
  const fight = begin(
    record(
      [1, buff(false, HOLD), attack(1, 2)],
      [2, buff(true, HOLD), buff(true, HOLD)],
      [10, buff(false, HOLD)],
      [20, buff(false, HOLD)],
    ),
  );
  const one = fight.unit(1);
  const start = one.vPos.x;
  fight.watch(0.2);
  expect(one.vPos.x).toBeGreaterThan(start);
  fight.watch(0.2);
  const held = one.vPos.x;
  // Now at 1.8 s, after the first of the two matching ends and before the second in round 20.
  fight.watch(1.4);
  expect([one.vPos.x, one.hasBuff('twine')]).toEqual([held, 1]);
  fight.watch(1);
  expect(one.vPos.x).toBeGreaterThan(held);
});

test('two states with one picture show it once, until both have ended', () => {
  // Both rows name the same picture, but each has its own id as key, so the states are counted
  // apart.
  for (const id of [HOLD, GLOW]) changeRow('effect', id, { func: 'buff', args: [id], vfx: [AURA], isBuff: 1 });
  const fight = begin(
    record(
      [1, buff(true, HOLD), buff(true, HOLD), buff(true, GLOW)],
      [5, buff(false, HOLD)], // all that it had of the picture
      [10, buff(false, GLOW)],
    ),
  );
  const worn = () =>
    fight.shown.filter(({ cdata, isFinished }) => cdata === table.get('vfx', AURA) && !isFinished).length;
  // He may wear such a picture already, so only the difference counts.
  const before = worn();
  fight.watch(0.3);
  expect(worn() - before).toBe(1);
  fight.watch(0.5);
  expect(worn() - before).toBe(1);
  fight.watch(0.5);
  // The picture is gone after round 10 although HOLD has begun twice and ended once: its first end
  // gave up its share of the picture, but not the state.
  expect([worn() - before, fight.unit(1).hasBuff(String(HOLD))]).toEqual([0, 1]);
});

test('a charge ends at its goal, and a new target waits for that', () => {
  // Round 8 falls at 0.8 s, in the middle of the charge that lasts from 0.5 to 1.5 s.
  const fight = begin(record([8, attack(1, 2)]));
  const one = fight.unit(1);
  fight.watch(0.5);
  const start = one.vPos.copy();
  one.setCharge('linear', new vec2(500, 300), 1, [AURA]);
  fight.watch(0.5);
  // Half way through, only the figure has moved, to the mean of the start and 500; the unit's own
  // point waits for the end.
  expect([one.vPos, Math.round(one.hero.vPos.x)]).toEqual([start, Math.round((start.x + 500) / 2)]);
  fight.watch(0.5);
  expect(one.vPos).toMatchObject({ x: 500, y: 300 });
  expect([one.currAct, one.hero.getVFXsByTag('setCharge')]).toEqual([UnitAct.ACT_ATTACK, []]);
});

test('who is thrown back in the middle of a charge flies from where he is seen', () => {
  const fight = begin(record());
  const one = fight.unit(1);
  fight.watch(0.3);
  // An unknown ease must not stop the charge. Its two pictures have to be gone once the next
  // charge begins.
  one.setCharge('no such ease', new vec2(one.vPos.x + 200, one.vPos.y), 1, [AURA, AURA]);
  fight.watch(0.5);
  const { x } = one.hero.vPos;
  one.setCharge('linear', new vec2(0, one.vPos.y), 1, [AURA], false);
  fight.watch(0.02);
  // In 0.02 s of a flight of 1 s he covers about 2 % of the way. Had he started from the unit's
  // point, which stays behind during a charge, the figure would have leapt back.
  expect(Math.abs(one.hero.vPos.x - x)).toBeLessThan(10);
  expect(one.hero.getVFXsByTag('setCharge')).toHaveLength(1);
});

test('a jump and a blink lead where they should', () => {
  const fight = begin(record());
  const one = fight.unit(1);
  fight.watch(0.3);
  const start = one.vPos.copy();
  one.setJump(new vec2(start.x + 100, start.y), 1, 80);
  fight.watch(0.5);
  // Unlike in a charge, the unit's point travels along: 50 of 100 after half the time. The figure
  // is 40 higher by then; y grows downwards, hence the start minus the figure.
  expect([Math.round(one.vPos.x - start.x), Math.round(start.y - one.hero.vPos.y)]).toEqual([50, 40]);
  fight.watch(0.5);
  one.setBlink(start, one.vDir, 0.5);
  fight.watch(0.4);
  // The blink takes 0.5 s and moves nothing before that; 0.2 s later both the unit and the figure
  // are at the goal.
  expect(Math.round(one.vPos.x - start.x)).toBe(100);
  fight.watch(0.2);
  expect([one.vPos, one.hero.vPos]).toEqual([start, start]);
});

test('numbers stay within their bounds', () => {
  const fight = begin(record());
  const { udata } = fight.unit(1);
  fight.watch(0.3);
  const one = fight.unit(1);
  // The cases build on each other, so their order matters: 1000 - 850 = 150, then + 60 = 210, then
  // up to the maximum of 1000. The raised maximum applies first, so 1000 + 500 stops at 1200 and
  // not at 1000.
  const cases: [change: () => void, field: 'hp' | 'sp' | 'hpMax', left: number][] = [
    [() => one.damage(850, 0, 1, null, true, null), 'hp', 150],
    [() => one.damage(0, 0, 3, null, true, null), 'hp', 150],
    [() => one.heal(60, 1, true), 'hp', 210],
    [() => one.heal(5000, 1, true), 'hp', 1000],
    [() => one.heal(500, 1, true, 1200), 'hp', 1200],
    [() => one.damage(1300, 0, 1, null, true, null), 'hp', 0],
    [() => one.setSP(1700, true, true), 'sp', 1000],
    [() => one.setSP(-4, false, true), 'sp', 0],
  ];
  for (const [i, [change, field, left]] of cases.entries()) {
    change();
    expect(udata[field], `case ${i}`).toBe(left);
  }
});

test('watched, skipped at any moment or seen in long frames, a fight leaves the same', () => {
  changeRow('effect', REVIVE, { func: 'revive' });
  const heal = (tar: number, val: number): BattleEvent => ({ evt: BtEvent.heal, tar, val });
  const rage = (tar: number, val: number): BattleEvent => ({ evt: BtEvent.update_rage, tar, val, skill: true });
  /** He falls, stands up within the same tick, and falls again. */
  const fallsAndRises = () =>
    record(
      [
        2,
        attack(1, 2),
        attack(2, 1),
        hit(2, 1200),
        die(2),
        { evt: BtEvent.effect, src: 1, id: REVIVE, tar: 2 },
        heal(2, 300),
      ],
      [4, hit(2, 50), rage(2, 70)],
      [9, die(1), hit(1, 5)],
      [10, hit(1, 5), heal(1, 3), rage(1, 5)],
      [12, { evt: BtEvent.end_battle, type: 1 }],
    );
  // Copies the numbers out, so a state can still be compared after its fight is closed.
  const state = (fight: FakeFight) => ({
    units: [1, 2].map((sid) => ({ ...fight.unit(sid).udata, dead: fight.unit(sid).currAct === UnitAct.ACT_DEAD })),
    damage: fight.replay.totalDamage.value,
    result: fight.replay.brief.result,
  });
  for (const make of [duel, fallsAndRises]) {
    const watched = begin(make());
    // The last event of the made-up fight is in round 12, at 1.2 s, so 1.5 s see it whole.
    watched.watch(make === duel ? 12 : 1.5);
    const seen = state(watched);
    // From before the first round to 4 s, which is in the midst of the duel but after the end of
    // the shorter fight; 0.95 s falls between the death in round 9 and the blow that follows it.
    for (const seconds of [0, 0.1, 0.3, 0.95, 4]) {
      const skipped = begin(make());
      skipped.watch(seconds);
      skipped.replay.skip();
      expect(state(skipped), `skipped after ${seconds} s`).toEqual(seen);
    }
    // A frame as long as a whole tick, so that no frame falls between two rounds.
    const slow = begin(make());
    slow.watch(make === duel ? 12 : 1.5, 0.1);
    expect(state(slow)).toEqual(seen);
  }
});

test('an enemy leaves things when he is killed, the last one most', () => {
  const loot = Array.from({ length: 3 }, (_, i) => [i + 1, 5] as const);
  const dropped = (isFriend: boolean, killed: boolean) => {
    const fight = begin(record());
    fight.replay.setReward(loot);
    const two = fight.unit(2);
    if (two.army) two.army.isFriend = isFriend;
    fight.watch(0.2);
    // What the figure is told to drop is the second argument of its `setDead`, so the spy has to
    // be there before the unit dies.
    const fall = vi.spyOn(two.hero, 'setDead');
    two.setDead(killed);
    return fall.mock.calls[0][1];
  };
  // The last enemy leaves at least four things, and the list has three, so chance plays no part
  // and the whole list is expected. A friend, or somebody who was not killed, leaves none.
  expect([dropped(false, true), dropped(true, true), dropped(false, false)]).toEqual([loot, [], []]);
});
