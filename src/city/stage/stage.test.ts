/*
 * Logs a fake player in with a made-up server state, changes that state, the tables or the clock,
 * and reads what StageManager's sources say then. Rows go into the fake tables before the login.
 * Most tests collect a source's value after each patch and compare the whole series at the end.
 * Fake login and clocks are shared, so they are put back after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UnlockManager } from '#city/unlock/unlockManager';
import { clock } from '#engine/clock';
import { classByName } from '#engine/registry';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { EventCost } from '#framework/evtd';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { logIn, logOut } from '#player/fakeLogin';
import { StageManager } from './stageManager.ts';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
});

afterEach(() => {
  logOut();
  clock.reset();
  vi.useRealTimers();
});

/**
 * StageManager asks kuser.unlock for sources while it is being constructed, so UnlockManager has
 * to log in with it.
 */
function logInWith(remote: object): StageManager {
  const managers = { 'guide.UnlockManager': UnlockManager, 'world.StageManager': StageManager };
  return logIn({ remote, managers }).stageManager;
}

/**
 * Rows are numbered from 1. In the tests below such a feature is closed at level 9 and open at
 * level 10.
 */
const functionOpen = (...keys: string[]) =>
  Object.fromEntries(keys.map((key, i) => [i + 1, { id: i + 1, key, type: 1, count: 10 }]));

test('the highest stage that is passed', () => {
  const { passStage1, passStage2 } = logInWith({ stage: { stageId: 12, isPassLast: true }, stage2: { stageId: 12 } });
  // Stage 12 is passed on the first line, so 12 counts. The second line has no such flag, so 12 -
  // 1 = 11.
  expect([passStage1.value, passStage2.value]).toEqual([12, 11]);
  const heard = vi.fn();
  passStage1.addWatch(heard, false);
  kuser.remote.receive({ stage: { stageId: 13 } });
  kuser.remote.receive({ 'stage.isPassLast': true });
  // Both keys come in one patch: 14 - 1 is again 13, so nothing is heard. The flag alone would
  // have given 12.
  kuser.remote.receive({ 'stage.isPassLast': false, 'stage.stageId': 14 });
  expect(heard.mock.calls).toEqual([[13]]); // marching on passes nothing
});

// The second mark, 4, lights advReward and the last, 8, advFull. A list of one mark has no second,
// and a comparison with undefined is false.
test.each([
  [3, [2, 4, 6, 8], [false, false]],
  [4, [2, 4, 6, 8], [true, false]],
  [8, [2, 4, 6, 8], [true, true]],
  [8, [9], [false, false]],
])('the idle chest after %i minutes, with the marks %o', (minutes, marks, expected) => {
  changeRow('const', 'ADV_TIMERANGE', { value: marks });
  // The free fast loot counts as used, because it feeds the same red dot that is compared with
  // advReward below.
  const manager = logInWith({ claimLootTs: getServerTime(), counter: { today: { moppingFree: 1 } } });
  const flags = () => [manager.advReward.value, manager.advFull.value];
  vi.advanceTimersByTime(minutes * OneMinute);
  // Time alone changes nothing: the flags are computed on the tick or on a claim.
  expect(flags()).toEqual([false, false]);
  dispatchEvent(EventCost.updateTickMinus);
  expect(flags()).toEqual(expected);
  expect(kuser.redot.advReward?.value).toBe(expected[0]);
  kuser.remote.apply({ claimLootTs: getServerTime() });
  expect(flags()).toEqual([false, false]);
});

test('stages that are easy can be fought in one go', () => {
  changeRow('const', 'ADV_QUICK_CHALLENGE_OPEN_STAGE', { value: 5 });
  changeRow('const', 'ADV_QUICK_CHALLENGE_LIMIT', { value: 2 });
  changeRow('const', 'BATTLE_SIGN_POWER_RATIO', { value: [1, 2, 3] });
  // Army 1 adds up to 60 + 40 = 100 and army 2 has 101, so a power of 100 just equals the one and
  // just misses the other.
  replaceTable('army', { 1: { 1: { power: 60 }, 2: { power: 40 } }, 2: { 1: { power: 101 } } });
  const stages = { 5: { Army: [1] }, 6: { Army: [1] }, 7: { Army: [1] }, 8: { Army: [2] }, 9: { Army: [] } };
  replaceTable('stage', { 1: stages });
  const { dsCouldQuickChallenge1: quick } = logInWith({ mainPowerClient: 100, stage: { stageId: 6 } });
  const seen = [quick.value];
  for (const patch of [{ mainPowerClient: 99 }, { mainPowerClient: 100 }, { 'stage.isPassLast': true }]) {
    kuser.remote.apply(patch);
    seen.push(quick.value);
  }
  for (const stageId of [5, 7, 9]) {
    kuser.remote.apply({ stage: { stageId } });
    seen.push(quick.value);
  }
  expect(seen).toEqual([1, undefined, 1, undefined, undefined, undefined, undefined]);
  // Stage 7 gave undefined at a power of 100. With 101 the player equals army 2, which stands at
  // stage 8.
  kuser.remote.apply({ stage: { stageId: 7 }, mainPowerClient: 101 });
  expect(quick.value).toBe(1);
});

test('rewards of stages, on the second line only once it is open', () => {
  replaceTable('functionOpen', functionOpen('doubleTeam'));
  replaceTable('stageAward', { 1: { 10: { id: 10 }, 20: { id: 20 } }, 2: { 5: { id: 5 } } });
  // Stage 26 is not passed yet, so 25 is: award 10 is claimed and 20 waits. On the second line
  // award 5 is reached, but level 9 keeps that line closed.
  const line = { stageId: 26, stageClaimed: { 10: true } };
  const { stageCanReward1, stageCanReward2 } = logInWith({ level: 9, stage: line, stage2: { stageId: 6 } });
  expect([stageCanReward1.value, stageCanReward2.value]).toEqual([true, false]);
  kuser.remote.apply({ 'stage.stageClaimed.20': true, level: 10 });
  expect([stageCanReward1.value, stageCanReward2.value]).toEqual([false, true]);
});

test('fast loot has an answer where its panel exists', () => {
  logInWith({});
  // The manager listens for this event only if the panel's class is registered, so the test holds
  // either way.
  expect(isAnswered(def.OPEN_MOPPINGUP)).toBe(classByName('adventure.PanelAdvFast') !== undefined);
});

test('fast loot is free so many times a day', () => {
  replaceTable('functionOpen', functionOpen('sweep'));
  replaceTable('benifit', {
    1: { id: 1, check: ['vip', 0], moppingFree: 1 },
    2: { id: 2, check: ['vip', 1], moppingFree: 2 },
  });
  const { freeFast } = logInWith({ level: 9 });
  const seen = [freeFast.value];
  for (const patch of [{ level: 10 }, { 'counter.today.moppingFree': 1 }, { vip: 1 }]) {
    kuser.remote.apply(patch);
    clock.advance();
    seen.push(freeFast.value);
  }
  // Closed at level 9 gives 0, not false. Then 1 > 0 is true, 1 > 1 is false, and with vip 1 the
  // allowance of 2 > 1 is true again.
  expect(seen).toEqual([0, true, false, true]);
});
