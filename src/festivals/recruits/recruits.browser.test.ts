/*
 * Checks that the panel claims an order once and moves to the next, also across a lost connection.
 * Each test opens the panel on an order that is already fulfilled, taps the claim button and plays
 * the server by sending progress and answers. What counts is the button, the text and the requests
 * that are left over.
 */
import { afterEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelCreateRecruit } from './panelCreateRecruit.ts';

/**
 * The first two orders and the last one of the default list in tasks.ts.
 */
const [FIRST, SECOND, LAST] = [41, 42, 46];
const descOf = (order: number) => table.get('aquest', order).desc;

let screen: FakeScreen;
afterEach(() => screen.close());

async function open(order: number): Promise<PanelCreateRecruit> {
  // Progress equal to the wanted count, so the order can be claimed at once.
  const aquest = { [order]: [table.get('aquest', order).count] };
  screen = await FakeScreen.open({ aquest }, { 'inventory.Inventory': Inventory });
  return screen.push(new PanelCreateRecruit(order));
}

test('an order is claimed once, and the next one follows', async () => {
  const { bnClaim, lbConditioin } = await open(FIRST);
  screen.tap(bnClaim);
  screen.tap(bnClaim);
  // Comes before the answer: the panel moves on through the data, not through the reply.
  kuser.remote.receive({ [`aquest.${FIRST}`]: [-1] });
  expect(screen.answer()).toEqual([route.claimAquest, { id: FIRST }]);
  // The second order has no progress yet, so its text is shown instead of the button.
  expect([screen.asked, bnClaim.visible, lbConditioin.text]).toEqual([[], false, descOf(SECOND)]);
  kuser.remote.receive({ [`aquest.${SECOND}`]: [table.get('aquest', SECOND).count] });
  expect(bnClaim.visible).toBe(true);
});

test('when the line is cut, the order is claimed again only if the server has not heard of it', async () => {
  const { bnClaim, lbConditioin } = await open(LAST);
  screen.tap(bnClaim);
  // The order is not marked as claimed, so the button has to stay for another try.
  screen.answer({ code: code.NETWORK_CLOSED });
  expect(bnClaim.visible).toBe(true);
  screen.tap(bnClaim);
  kuser.remote.receive({ [`aquest.${LAST}`]: [-1] }); // the player's whole document comes with the new line
  screen.answer({ code: code.NETWORK_CLOSED });
  // Past the last order neither the button nor the condition is left.
  expect([bnClaim.visible, lbConditioin.visible]).toEqual([false, false]);
});
