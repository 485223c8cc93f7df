/*
 * Drives the discount shop on a fake screen and checks which good is chosen, which of the three
 * buy states shows, what is sent and the number of goods the activity still reports. A test first
 * calls open, which fills the shared screen with a player of a given VIP level and list of bought
 * goods; the hook afterwards closes that screen.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { pirateId } from '#content/tables/ids';
import type { Box } from '#engine/display/box';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { PanelRewardShow } from '#items/rewards/panelRewardShow';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import '#items/cells/widgetItem';
import { type ExchangeDiscountActivity, PanelExchangeDiscount } from './exchangeDiscount.ts';
import type { WidgetExchangeDiscount } from './widgetExchangeDiscount.ts';

let screen: FakeScreen;
afterEach(() => screen.close());

async function open(claim: object, vip: number): Promise<PanelExchangeDiscount> {
  const activity = { [pirateId]: { b: 1, e: 9e9, record: { claim } } };
  const inventory = { 1: { cid: itemIds.ITEM_DIAMOND, cnt: 9999 } };
  screen = await FakeScreen.open({ level: 30, vip, activity, inventory }, { 'campaign.ActivityMan': ActivityMan });
  screen.game.frames(5);
  return screen.push(new PanelExchangeDiscount(kuser.activityMan.getActivity(pirateId) as ExchangeDiscountActivity));
}
/**
 * The last entry is false while the label is hidden and its text otherwise, so one array compares
 * both.
 */
const shown = ({ btnBuy, imgClaim, lbNoActive }: PanelExchangeDiscount) => [
  btnBuy.visible,
  imgClaim.visible,
  lbNoActive.visible && lbNoActive.text,
];
const dot = () => kuser.activityMan.getActivity(pirateId)?.up.value;

test('the first good that is left is praised, and two quick taps buy it once', async () => {
  const panel = await open({ 1: 1 }, 0);
  // Good 1 is in claim, so the first one missing sits at index 1.
  expect([panel.lsItem.selectedIndex, shown(panel), dot()]).toEqual([1, [true, false, false], 4]);
  for (let i = 0; i < 2; i++) screen.tap(panel.btnBuy);
  // The record changes before the answer arrives. The empty list of questions afterwards shows
  // that the second tap sent nothing.
  kuser.remote.apply({ [`activity.${pirateId}.record.claim`]: { 1: 1, 2: 1 } });
  expect(screen.answer()).toEqual([route.claimActivity, { actId: pirateId, args: 2 }]);
  expect([screen.asked, shown(panel), dot()]).toEqual([[], [false, true, false], 3]);

  panel.lsItem.tapItem(3);
  expect(shown(panel)).toEqual([false, false, '先购前一件']);
  panel.lsItem.tapItem(6);
  expect(shown(panel)).toEqual([false, false, '至尊3起可购']);
  // Nothing is tapped here. The binding to the VIP level refreshes the panel, which keeps index 6
  // selected and finds its lock gone.
  kuser.remote.apply({ vip: 3 });
  expect(shown(panel)).toEqual([true, false, false]);
});

test('a box tells what lies in it', async () => {
  const panel = await open({}, 0);
  const box = panel.lsItem.rows[4] as WidgetExchangeDiscount;
  // A preview opens just for a good with showItem whose box has known contents; another row would
  // leave no panel to find.
  screen.tap(box.wgtItem as Box);
  screen.game.settle();
  expect(director.scene.findViews(PanelRewardShow)[0].lsReward.items).toHaveLength(5);
});
