/*
 * Plays a short record in which unit 2 is killed at tick 1 and the battle ends at tick 5, once won
 * and once lost. The figure left by the fallen must start to follow a winner only after a victory,
 * and be gone in both cases.
 */
import { expect, test, vi } from 'vitest';
import { Actor } from '../actor/actor.ts';
import { duel } from '../fakeDuel.ts';
import { FakeFight } from '../fakeFight.ts';
import { type BattleRecord, BtEvent } from '../record/record.ts';
import { FollowRecruit } from '../vis/followRecruit.ts';

/** The second duelist falls at once. */
const record = (win: boolean): BattleRecord => ({
  ...duel(),
  win,
  rounds: [
    { id: 1, evts: [{ evt: BtEvent.dead, src: 1, tar: 2, flag: 1 }] },
    { id: 5, evts: [{ evt: BtEvent.end_battle, type: win ? 0 : 1 }] },
  ],
});

test.each([
  ['goes over to a winner', true],
  ['vanishes when the attackers have lost', false],
])('a beaten enemy who can be taken in %s', (_how, win) => {
  const fight = new FakeFight(record(win));
  const onRecruitEnd = vi.fn();
  Object.assign(fight, { onRecruitEnd });
  const count = (kind: typeof Actor | typeof FollowRecruit) =>
    Object.values(fight.container.entityDict).filter((entity) => entity instanceof kind).length;
  // Switched on before the round with the death is played.
  fight.replay.withRecruit = true;
  fight.watch(0.4);
  expect(fight.replay.recruits).toHaveLength(1);
  fight.watch(1.3);
  expect(count(FollowRecruit)).toBe(win ? 1 : 0);
  fight.watch(5);
  // The attackers are a single unit, so the random pick among the winners can only fall on unit 1.
  expect(onRecruitEnd.mock.calls).toEqual(win ? [[fight.unit(1)]] : []);
  // A figure that outlived its follower would raise the count of actors to 2.
  expect([count(FollowRecruit), count(Actor)]).toEqual([0, 1]);
  fight.close();
});
