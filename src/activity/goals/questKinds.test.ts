/*
 * Checks for each kind of quest which state a progress means and what the player reads of it.
 * Every case goes through `standingOf` first and then `tellStanding`, as a list of quests would do
 * it. A login stands behind them because the text for a place in the arena is read from the
 * player's document.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { logIn, logOut } from '#player/fakeLogin';
import { QuestActivityState, standingOf, tellStanding } from './questKinds.ts';

const { claimed, undone, complete } = QuestActivityState;

// `void` keeps the result of `logIn` from the test runner, which would treat a returned function
// as a cleanup.
beforeEach(() => void logIn({ remote: { gladiator: { topRank: 812 } } }));
afterEach(logOut);

// Each case gives name, quest, progress, expected state and expected text. For kind 36, a progress
// of 3 of 5 reads 2/4, since both numbers lose one; a progress of 0 is not lowered, or it would
// read as claimed.
test.each([
  ['any other', { type: 1, count: 5 }, 3, undone, '3/5'],
  ['reached', { count: 5 }, 5, complete, '已完成'],
  ['claimed', { count: 5 }, -1, claimed, '已完成'],
  ['closed without a reward', { count: 5 }, -2, undone, '未得奖励'],
  ['counted from one', { type: 36, count: 5 }, 3, undone, '2/4'],
  ['counted from one, not begun', { type: 36, count: 5 }, 0, undone, '0/4'],
  ['counted from one, claimed', { type: 36, count: 5 }, -1, claimed, '已完成'],
  ['all or nothing', { type: 48, count: 5 }, 0, undone, '0/1'],
  ['all', { type: 48, count: 5 }, 1, complete, '已完成'],
  ['a place in the arena', { type: 54, count: 100 }, 0, undone, '当前名次：812'],
])('a quest, %s', (_name, quest, progress, state, text) => {
  const standing = standingOf(quest, progress);
  expect([standing.state, tellStanding(standing, (shown, target) => `${shown}/${target}`)]).toEqual([state, text]);
});
