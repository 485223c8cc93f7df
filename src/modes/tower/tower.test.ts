/*
 * Checks the tower's rules without a screen: what the red dot counts and which storeys are in
 * view. Each test logs in with its own remote state, and logging out afterwards clears the way for
 * the next.
 */
import { afterEach, expect, test } from 'vitest';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { logIn, logOut } from '#player/fakeLogin';
import { KillGeneralManager } from './killGeneralManager.ts';
import { storeysInView } from './storeys.ts';

afterEach(logOut);

const enter = (remote: object) => {
  const managers = { ...modelManagers, 'killGeneral.KillGeneralManager': KillGeneralManager };
  return logIn({ remote, managers }).KillGeneralManager;
};

test('the dot counts the first visit of a day and the free sweeps that are left', () => {
  const tower = enter({ vip: 0 });
  kuser.remote.receive({ vip: 5 }); // grants a second one
  // VIP 5 has two free sweeps, and the first visit counts one more: 3. The visit written down
  // leaves 2, and both sweeps used leave 0.
  const dots = [kuser.redot.killGeneral?.value];
  tower.writeUpDay();
  dots.push(tower.up.value);
  kuser.remote.receive({ 'counter.today.killGeneralSweepFree': 2 });
  dots.push(tower.up.value);
  expect(dots).toEqual([3, 2, 0]);
  logOut();
  // VIP 0 brings one free sweep; a forgotten visit would make it 2.
  expect(enter({ vip: 0 }).up.value).toBe(1); // he was here today
});

const NONE = undefined;
// Two floors below are seen as a rule, but one while the player is not past the first swept floor:
// 4 with 5 begins at 3, 6 with 5 begins at 4. Floor 1 keeps two empty places beneath it. Floor 201
// does not exist, so the last two and one empty place remain.
test.each([
  [1, 1, [NONE, NONE, 1, 2, 3]],
  [12, 1, [10, 11, 12, 13, 14]],
  [4, 5, [3, 4, 5, 6, 7]],
  [6, 5, [4, 5, 6, 7, 8]],
  [200, 1, [198, 199, 200, NONE, NONE]],
  [201, 1, [199, 200, NONE]],
])('before floor %i, with sweeps from floor %i on, these are seen', (layers, value, seen) => {
  changeRow('const', 'KILL_GENERAL_SWEEP_LAYER', { value });
  enter({ killGeneral: { 1: { layers, layersMax: layers, count: 0 } } });
  expect(storeysInView(1).map((storey) => storey?.layer)).toEqual(seen);
});
