/*
 * Plays the realm packages against a fake screen that stands in for the server: a test opens the
 * panel, answers its query with counts and reads the texts of the first row. The three tests cover
 * sale for things, sale for money and a reconnection. They share one screen, opened before each
 * test and closed after it. Requests queue up in screen.asked, so they must be taken or answered
 * in the order in which the panel sends them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { packageIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { resetEdition } from '#framework/plat/editions';
import { query } from '#framework/query';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import type { IrZoneLimitPackage } from './irZoneLimitPackage.ts';
import type { PanelZoneLimitPackage } from './panelZoneLimitPackage.ts';
import './zoneLimitPackage.ts';

const { realm } = packageIds;
let screen: FakeScreen;

beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  // The own count of 98 is what the first test later reads on the panel's progress label.
  const activity = { [realm]: { b: 1, e: -1, record: { count: 98 } } };
  screen = await FakeScreen.open({ vip: 4, activity }, managers);
  // Package 1 gets small known limits: 4 for the player, 100 for the realm, and VIP needs on both
  // sides of the player's level 4.
  changeRow('rechargeReward', [realm, 1], { times: 4, totalTimes: 100, vipNeeds: [0, 3, 5] });
});
afterEach(() => {
  // The edition name goes before the reset, so that the edition chosen by the money test does not
  // reach the next one.
  delete query.sdkName;
  resetEdition();
  screen.close();
});

/**
 * Opens the panel the way the game does and answers its first query with the given counts, since
 * the rows appear only then.
 */
function open(sold: object): PanelZoneLimitPackage {
  kuser.activityMan.getActivity(realm)?.openPanel();
  screen.game.settle();
  // The channel request comes first and is taken off the queue, so that the answer below meets the
  // query.
  expect(screen.asked.shift()?.[0]).toBe(route.switchChannel); // nobody waits for its answer
  expect(screen.answer({ act: sold })[1]).toEqual({ actId: realm, args: { act: 'query' } });
  return director.getTopView() as PanelZoneLimitPackage;
}
const first = ({ lsItem }: PanelZoneLimitPackage) => lsItem.rows[0] as IrZoneLimitPackage;
/**
 * Acts as the server's news that the player has now bought package 1 so many times.
 */
const buy = (claim: number) => kuser.remote.receive({ [`activity.${realm}.record.claim`]: { 1: claim } });

test('sold for things, each further purchase may need a higher VIP level; the realm’s stock is the server’s matter', () => {
  const panel = open({ 1: 120 });
  const { btnBuy, lbBuyTimes, lbLeft } = first(panel);
  // At VIP level 4 the first two purchases need 0 and 3 and are open; the next two need 5, so the
  // text changes but the button stays enabled. After the fourth the own limit is reached.
  const seen = [0, 1, 2, 3, 4].map((count) => {
    buy(count);
    return [btnBuy.text, btnBuy.enabled, lbBuyTimes.text];
  });
  expect(seen).toEqual([
    ['购买', true, '4'],
    ['购买', true, '3'],
    ['至尊5起可购', true, '2'],
    ['至尊5起可购', true, '1'],
    ['已售罄', false, '0'],
  ]);
  expect([lbLeft.text, panel.lbProgress.text]).toEqual(['100', '98/198']); // what is reached counts
});

test('sold for money, the last one of the realm closes it for everybody', () => {
  query.sdkName = 'ruvo';
  // The edition has to be settled before the panel opens, because it decides which panel is made
  // and how the rows sell.
  resetEdition();
  const panel = open({ 1: 99 });
  const { btnBuy, gpCost, lbDiscount } = first(panel);
  expect([btnBuy.enabled, btnBuy.text, gpCost.visible]).toEqual([true, '68元', false]);
  expect(lbDiscount.text).toBe('40% off'); // not a price of 0.6
  // The player himself has bought nothing, so only the realm's total of 100 can lock the button.
  panel.tell({ 1: 100 });
  expect([btnBuy.enabled, btnBuy.text]).toEqual([false, '已售罄']);
});

test('a new line is told who is watching, and asked once for what was missed', () => {
  const panel = open({ 1: 95 });
  dispatchEvent(evtd.RECONN_SUCCESS);
  // Other synchronising requests are left out; what counts is that the channel is joined again and
  // the query sent a single time.
  expect(screen.asked.map(([asked]) => asked).filter((asked) => asked !== route.sync)).toEqual([
    route.switchChannel,
    route.claimActivity,
  ]);
  // Keeps only the query, so that the next answer goes to it.
  screen.asked = screen.asked.slice(-1);
  screen.answer({ act: { 1: 97 } });
  expect(first(panel).lbLeft.text).toBe('97');
});
