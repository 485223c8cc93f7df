/*
 * Checks how many gifts of the fund wait for the player, as the red dot counts them. Each case
 * puts a fund record and a card answer on top of the same three rows, for days 1 to 3. The manager
 * then works through its own watches, and the test reads only the values that it leaves on kuser.
 */
import { afterEach, expect, test } from 'vitest';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { logIn, logOut } from '#player/fakeLogin';
import { PrivilegeCardMgr } from './privilegeCardMgr.ts';

afterEach(logOut);

// In the fourth case round 9 falls back to round 1. Day 3 reaches a, b and c, and a is wholly
// taken, so 2 remain.
test.each([
  ['free parts of the days that are reached', { day: 2, cliam: {} }, false, 2],
  ['a claimed free part waits for the card', { day: 2, cliam: { a: 1 } }, false, 1],
  ['with the card it counts again', { day: 2, cliam: { a: 1 } }, true, 2],
  ['a round without rows is that before it', { day: 3, round: 9, cliam: { a: 2 } }, true, 2],
  ['nor does one beyond all rounds take its time', { day: 3, round: 1e9, cliam: { a: 2 } }, true, 2],
  ['a new player has reached the first day', {}, false, 1],
])('%s', (_, fund, hasCard, claimable) => {
  changeRow('const', 'FUND_PRIVILEGE_START_DAY', { value: { 1: 1 } });
  changeRow('const', 'FUND_PRIVILEGE_PAY', { value: { 1: 31 } });
  const row = (day: number) => ({ id: day, day, low: [], high: [] });
  replaceTable('fundPrivilege', { 1: { 1: { a: row(1), b: row(2), c: row(3) } } });
  // The tables must be in place before this, since the manager reads its start day when it is
  // made.
  logIn({ managers: { 'campaign.PrivilegeCardMgr': PrivilegeCardMgr } });
  Object.assign(kuser, { card: { hasCard: () => hasCard } });
  kuser.remote.apply({ 'fundPrivilege.1': fund });
  expect([kuser.open.fundPrivilege1?.value, kuser.redot.fundPrivilege1?.value]).toEqual([true, claimable]);
});
