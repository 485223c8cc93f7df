/*
 * Runs the recharge page and the manager behind it on a fake screen, from the bonus of the packs
 * and the gifts of the VIP levels to the dots of the cards and the way into the page. open()
 * starts the screen with a player's document and both managers, and show() puts the page on it.
 * After that the tests tap or change the document and read what is visible.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import { addEventListener, dispatchEvent } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { Vip } from '../vip/vip.ts';
import { Recharge } from './recharge.ts';
import { WidgetRebate35Recharge } from './widgetRebate35Recharge.ts';
import type { WidgetRecharge } from './widgetRecharge.ts';

let screen: FakeScreen;
const managers = { 'recharge.Recharge': Recharge, 'vip.Vip': Vip };
const open = async (remote: object) => {
  screen = await FakeScreen.open(remote, managers);
};
beforeEach(() => setQuery({}));
// The query outlives a screen, so it is emptied here too and the last test cannot hide payment for
// others.
afterEach(() => {
  setQuery({});
  screen.close();
});

function show(face?: number): WidgetRebate35Recharge {
  const page = Object.assign(new WidgetRebate35Recharge(undefined, face), { width: 800, height: 1100 });
  const view = new View({});
  view.addChild(page);
  screen.push(view);
  return page;
}
/**
 * Reads the first three packs as pairs of multiplier and extra diamonds, with false in place of a
 * hidden multiplier.
 */
const badgesOf = ({ lsRecharge }: WidgetRebate35Recharge) =>
  (lsRecharge.rows as WidgetRecharge[])
    .slice(0, 3)
    .map(({ gpMul, lbMul, gpDonate, blExtra }) => [
      gpMul.visible && lbMul.text,
      gpDonate.parent && gpDonate.visible && blExtra.text,
    ]);

test('the bonus of a pack sinks with each purchase, and the way to the next level shrinks', async () => {
  await open({ stat: { rexp: 0 }, vip: 0 });
  const page = show();
  expect(badgesOf(page).map(([rate]) => rate)).toEqual(['4倍', '4倍', '2倍']);
  screen.tap(page.lsRecharge.rows[1]);
  screen.tap(page.lsRecharge.rows[1]);
  expect(screen.answer()).toEqual([route.pay, expect.objectContaining({ id: 2, entry: 'recharge_30' })]);
  expect(screen.asked).toEqual([]);
  // Stands for what the server changes after a payment: pack 2 has used up its own first bonus,
  // and the bonus of the very first purchase is gone for all packs.
  kuser.remote.apply({ firstFourPay: 1, firstPay: { 2: 1 }, 'stat.rexp': 29.71, vip: 1 });
  screen.game.settle();
  expect(badgesOf(page)).toEqual([
    ['2倍', '另赠60'],
    [false, '另赠20'],
    ['2倍', '另赠680'],
  ]);
  // In floating point 30 - 29.71 is 0.28999..., which would become 0.28 if it were cut off after
  // two digits.
  expect(page.lbMore.text).toMatch(/0\.29\D/); // never 0.28
});

test('gifts of the VIP levels: bought, for sale, out of reach', async () => {
  await open({ vip: 1, stat: { rexp: 10 }, vipPackage: { superGift: { 0: 0, 1: 1 } } });
  const page = show(1);
  // The order is button, mark of a bought gift, and text for a level not yet reached.
  const state = () => [page.bnSuperBuy, page.imSuperBuy, page.lbVipBuyText].map(({ visible }) => visible);
  expect(state()).toEqual([true, false, false]);
  screen.tap(page.bnSuperBuy);
  screen.tap(page.bnSuperBuy);
  screen.tap(page.bnNext); // the answer comes when he looks at another one
  expect(state()).toEqual([false, false, true]);
  kuser.remote.apply({ 'vipPackage.superGift.1': 0 });
  expect([screen.answer(), screen.asked]).toEqual([[route.vipBuySuperGift, { id: 1 }], []]);
  // The answer redraws the level on show, which is 2 by now, and not level 1 that was bought.
  expect(state()).toEqual([false, false, true]);
  screen.tap(page.bnUp);
  expect(state()).toEqual([false, true, false]);
  screen.tap(page.bnUp);
  expect([state(), page.bnUp.visible]).toEqual([[false, true, false], false]);
});

test('cards whose gift of today waits call the player', async () => {
  // Gives each card a payment row with its own number, so that getPayId(3) is 3.
  for (const id of [1, 3, 9]) changeRow('card', id, { id, rid: [id] });
  const endTime = Date.now() + OneDay;
  const now = Date.now();
  await open({ card: { 1: { endTime }, 3: { endTime, last: now }, 9: { endTime } } });
  const { redot, recharge } = kuser;
  const dots = () => [redot.card, redot.card1, redot.cardForever].map((source) => source?.value);
  // Card 1 waits, card 3 was claimed today, and card 9 is active but does not count for the dots.
  expect([dots(), recharge.getBuyCard(), recharge.getPayId(3)]).toEqual([[1, 1, 0], [1, 3, 9], 3]);
  // The new map replaces the old one: card 1 has run out, card 3 was last claimed two days ago and
  // waits again, and card 9 is gone.
  kuser.remote.apply({ card: { 1: { endTime: now - 1 }, 3: { endTime, last: now - 2 * OneDay } } });
  expect([dots(), recharge.getBuyCard()]).toEqual([[1, 0, 1], [3]]);
});

test('where payment is hidden nothing opens', async () => {
  await open({});
  const opened: unknown[] = [];
  addEventListener(def.OPEN_COCERAL, (...args: unknown[]) => opened.push(args));
  dispatchEvent(def.OPEN_RECHARGE);
  setQuery({ vii: '1' });
  dispatchEvent(def.OPEN_RECHARGE);
  // One entry for two events: the second came while payment was hidden.
  expect(opened).toEqual([[1, 1]]);
});
