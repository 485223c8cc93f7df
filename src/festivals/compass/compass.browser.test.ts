import { afterEach, beforeEach, expect, test } from 'vitest';
import { leftBehind } from '#activity/draws/leftBehind';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { drawIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { FakeScreen } from '#player/fakeScreen';
import type { GemTurnNew } from './gemTurn.ts';
import './gemTurn.ts';
import { TabHolidayGemTurnNew } from './tabHolidayGemTurnNew.ts';

const id = drawIds.compass;
let screen: FakeScreen;
let activity: GemTurnNew;
let page: TabHolidayGemTurnNew;

beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const record = { b: 1, e: -1, record: { freeTimes: 2 }, lootInfo: { 4: 1 } };
  screen = await FakeScreen.open({ activity: { [id]: record } } as never, managers);
  activity = kuser.activityMan.getActivity(id) as GemTurnNew;
  page = new TabHolidayGemTurnNew(activity);
  screen.push(new PanelCampainEmpty(page));
});
afterEach(() => screen.close());

const shown = () => director.scene.findViews(PanelAlertReward).length;
const reward = [[itemIds.ITEM_DIAMOND, 20]];
const SECONDS = 60;
const struck = () =>
  (page.lsChance.rows as { data: { isLine: boolean } }[]).flatMap(({ data }, i) => (data.isLine ? [i + 1] : []));

test('two quick taps are one turn, and the hand ends on the gift', () => {
  expect([page.lbCount.text, activity.up.value]).toEqual(['1', 1]);
  screen.tap(page.btnDraw);
  screen.tap(page.btnDraw);
  screen.answer({ index: 0, reward });
  screen.tap(page.btnDraw);
  expect([screen.asked, screen.toasts().length, shown()]).toEqual([[], 2, 0]);
  for (let i = 0; i < 12 && !shown(); i++) screen.game.frames(SECONDS);
  expect(shown()).toBe(1);
  expect(page.imHand.angle % 360).toBeLessThan(3);
});

test('it turns on when the page has closed, and shows the reward at its end', () => {
  screen.tap(page.btnDraw);
  screen.answer({ index: 3, reward });
  screen.game.frames(SECONDS);
  page.close();
  screen.game.frames(SECONDS);
  expect(shown()).toBe(0);
  screen.game.frames(10 * SECONDS);
  expect(shown()).toBe(1);
});

test('the odds are put away at first, and strike out what was won', () => {
  expect(page.lsChance.visible).toBe(false);
  screen.tap(page.btnChance);
  expect([page.lsChance.visible, struck()]).toEqual([true, [4]]);
});

test('turns leave nothing behind', () => {
  expect(leftBehind(screen, page.btnDraw, { index: 3, reward })).toEqual({});
});
