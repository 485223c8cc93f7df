/*
 * Checks how rows of the benefit table add up to what a player may do, and how a change in his
 * document reaches those who watch. Before each test the cached privilege is dropped and a small
 * table takes the place of the real one. Each test then logs a player in before it asks, because
 * the privilege is built from whoever is logged in at the first question. Afterwards the player is
 * logged out and the clock is reset.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { BenefitRow } from '#ui/rows/benefits';
import { logIn, logOut } from './fakeLogin.ts';
import { getCurrPrivilege, getNextVipCount, getPrivilegeSource, getPrivilegeTd, resetPrivilege } from './privilege.ts';

/**
 * A row's id is its place counted from 1, so the row for card 7 has the id 5, which the last test
 * looks for.
 */
const rows: Partial<BenefitRow>[] = [
  { check: ['vip', 0], moppingFree: 1, moppingBuy: 0, sweep: 2, crit: [[1, 0.5]] },
  { check: ['vip', 2], moppingFree: 1, moppingBuy: 1, sweep: 4, compound: 1 },
  { check: ['vip', 5], moppingFree: 1, moppingBuy: 1, sweep: 6, compound: 1, turntable: true },
  { check: ['month', 3], crit: [[2, 0.1]] },
  { check: ['month', 7], moppingFree: 2, moppingBuy: 3, turntable: false },
  { check: ['lv>=', 0], compound: 0 },
  { check: ['lv>=', 25], compound: 1 },
  { check: ['nvip', 0], moppingBuy: 2 },
];

beforeEach(() => {
  resetPrivilege(); // another file may have left a player's
  replaceTable('benifit', Object.fromEntries(rows.map((row, i) => [i + 1, { id: i + 1, ...row }])));
});

afterEach(() => {
  logOut();
  clock.reset();
});

/** The active cards are what the document holds. */
class Recharge {
  /**
   * The keys are strings, while the rows hold card numbers: '7' has to match 7.
   */
  getBuyCard = () => Object.keys(kuser.remote.fetch('card', {}));
}

const logInWith = (remote: object) => logIn({ remote, managers: { 'recharge.Recharge': Recharge } });

// In the first case only the row for exactly VIP 5 counts, not those for 0 and 2: `moppingFree` is
// 1 + 2 from the card, and `moppingBuy` is 1 + 3 from the card + 2 from `nvip` 0. A true
// `turntable` outweighs the card's false, and lists such as `crit` are joined.
test.each([
  [
    { vip: 5, card: { 7: {} } },
    { moppingFree: 3, moppingBuy: 6, turntable: true },
  ],
  [
    { card: { 3: {} } },
    {
      crit: [
        [2, 0.1],
        [1, 0.5],
      ],
    },
  ],
  [{ level: 24 }, { compound: 0 }],
  [{ level: 25 }, { compound: 1 }],
  [{ level: 24, vip: 2 }, { compound: 1 }],
  [{}, { turntable: undefined }],
])('a player with %o may %o', (remote, expected) => {
  logInWith(remote);
  // Only the benefits named in the case are read, so a case need not list the others.
  const granted = Object.keys(expected).map((name) => [name, getCurrPrivilege().get(name)]);
  expect(Object.fromEntries(granted)).toEqual(expected);
});

test('changes count at once and are told at the end of the frame, until the player leaves', () => {
  logInWith({ vip: 0 });
  const source = getPrivilegeSource();
  const told = vi.fn();
  source.addWatch(told, false);
  kuser.remote.apply({ vip: 2, card: { 7: {} } });
  // The sum is 1 for VIP 2, 3 for the card and 2 for `nvip` 0. It is right before the clock moves,
  // while the watcher has heard nothing yet.
  expect([source.value.get('moppingBuy'), told.mock.calls.length]).toEqual([6, 0]);
  clock.advance();
  expect(told).toHaveBeenCalled();
  told.mockClear();
  // Kept from before the logout, so that a late change to the old player's document can be tried
  // against the watcher.
  const { remote } = kuser;
  logOut();
  remote.apply({ vip: 5 });
  clock.advance();
  logInWith({ vip: 5 });
  expect(told).not.toHaveBeenCalled();
  expect(getCurrPrivilege().get('sweep')).toBe(6);
});

test('where a benefit grows next', () => {
  logInWith({ vip: 0 });
  expect(getNextVipCount('sweep')).toBe(2);
  // VIP 0 has 2 sweeps and the first higher level with more is VIP 2 with 4, hence `d` is 2.
  expect(getNextVipCount('sweep', true)).toEqual({ vip: 2, count: 4, d: 2 });
  // `moppingFree` is 1 at each VIP level, and `turntable` is no number and counts as 0, so neither
  // grows.
  expect(['moppingFree', 'turntable'].map((name) => getNextVipCount(name))).toEqual([-1, -1]);
  kuser.remote.apply({ vip: 5 });
  expect(getNextVipCount('sweep')).toBe(-1);
  expect(getPrivilegeTd(['month', '7'])?.id).toBe(5);
  expect(getPrivilegeTd(['month'])).toBeUndefined();
});
