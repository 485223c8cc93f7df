/*
 * Checks the VIP offers: the order of the level gifts, the progress towards the next level, and
 * who sees and claims the cabinet. Each test starts at VIP 5 with gift 1 bought, gift 2 open and
 * 328 recharged for the cabinet. Pages are put into a bare view and given time to settle before
 * they are read or tapped.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { cabinetBoxId, packageIds } from '#content/tables/ids';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { HeroGift } from './heroGift.ts';
import { levelGifts } from './vipGift.ts';
import type { VipRecharge } from './vipRecharge.ts';
import './vipRecharge.ts';
import { VipRechargeCom } from './vipRechargeCom.ts';

const { cabinet } = packageIds;
let screen: FakeScreen;

beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const activity = { [cabinet]: { b: 1, e: -1, record: { count: 328, claim: {} } } };
  screen = await FakeScreen.open({ vip: 5, vipPackage: { superGift: { 1: 0, 2: 1 } }, activity }, managers);
});
afterEach(() => screen.close());

test('what can be bought comes first, then what is locked, then what was bought', () => {
  const order = levelGifts();
  expect(order.slice(0, 6).map(({ vip }) => vip)).toEqual([0, 2, 3, 4, 5, 6]); // no word of a level: it is there
  expect([order[5].progress, order.at(-1)]).toEqual([0.5, { vip: 1, progress: 0 }]);
});

test('the way to the next level counts from this one', () => {
  changeRow('vip', 5, { rexp: 100 });
  changeRow('vip', 6, { rexp: 400 });
  // A plain object is enough in place of the source, because showProgress reads nothing but its
  // value.
  Object.assign(kuser.recharge, { rexp: { value: 150 } });
  const page = new HeroGift();
  screen.push(new View({})).addChild(page);
  page.onHeroGift();
  screen.game.settle();
  // 150 - 100 makes 50 of 400 - 100, so a sixth of the bar is to be seen.
  expect([page.lbProgress.text, Math.round(page.imProgress.clipRect?.width ?? 0)]).toEqual(['50/300', 58]);
});

test('only guests of some level see the cabinet, and they take one box, whatever they tap', () => {
  const said = () => [kuser.open[`vipRecharge-${cabinet}`]?.value, kuser.redot[`activity-${cabinet}`]?.value];
  // The recharge would do, but level 5 is too low. The dot depends on the cabinet being open, so
  // it stays dark as well.
  expect(said()).toEqual([0, 0]);
  kuser.remote.receive({ vip: 6 });
  expect(said()).toEqual([1, 1]);
  const page = new VipRechargeCom(kuser.activityMan.getActivity(cabinet) as VipRecharge);
  screen.push(new View({})).addChild(page);
  screen.game.settle();
  screen.tap(page.lsBoxReward.rows[1]);
  screen.tap(page.bnReward);
  // The second choice comes while the first claim is unanswered. It must not send another request:
  // the answer names box 2, which is rows[1], and nothing is left in asked.
  screen.tap(page.lsBoxReward.rows[2]);
  screen.tap(page.bnReward);
  const answer = screen.answer();
  expect([answer, screen.asked]).toEqual([[route.claimActivity, { actId: cabinet, args: cabinetBoxId(2) }], []]);
  // The entry of 0 marks the box that was taken, here box 2; the 1 of box 1 doesn't count.
  kuser.remote.receive({ [`activity.${cabinet}.record.claim`]: { [cabinetBoxId(1)]: 1, [cabinetBoxId(2)]: 0 } });
  expect([page.bnReward.visible, page.imYiLing.visible, said()[1]]).toEqual([false, true, 0]);
});
