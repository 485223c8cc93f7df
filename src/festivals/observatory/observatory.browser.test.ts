/*
 * Plays through the recruiting activities on a fake screen: the dot, the choice within a group,
 * pulls, the bar, gifts and the inn. Before each test the heroes activity is set running with the
 * same bag and record, and the tests push changes as the server would. Requests gather in
 * screen.asked until screen.answer replies to one and returns it, so comparing the two shows both
 * what was sent and that nothing else was.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { guestIds, guestTokenId } from '#content/tables/ids';
import { guestOrders } from '#content/tables/summon/pools';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { Recommend } from '#summon/lineUps/recommend';
import { PanelRecruitReward2 } from '#summon/panelRecruitReward2';
import { RecruitManager } from '#summon/recruitManager';
import { PanelRecruitActivity } from './panelRecruitActivity.ts';
import type { PanelRecruitActivityReward } from './panelRecruitActivityReward.ts';
import { PanelRecruitActivityShop, type WidgetRecruitActivityShop } from './panelRecruitActivityShop.ts';
import type { GuestRecord } from './records.ts';
import type { RecruitActivity, RecruitMgrAct } from './recruitActivity.ts';
import './recruitActivity.ts';

const { heroes, gems, all, arms } = guestIds;
const ORDER = guestOrders.heroes.id;

let screen: FakeScreen;
/**
 * Fifty frames make a second of the game.
 */
const seconds = (count: number) => screen.game.frames(Math.round(count * 50));
/**
 * Seconds, as b and e of an activity are.
 */
const now = () => getServerTime() / OneSecond;
/**
 * Begun long ago, and ending an hour from now.
 */
const running = (record: GuestRecord = {}) => ({ b: 1, e: now() + 3600, record });
const activityOf = <A = RecruitActivity>(id: number) => kuser.activityMan.getActivity(id) as unknown as A;

beforeEach(async () => {
  const managers = {
    'recommend.Recommend': Recommend,
    'recruit.RecruitManager': RecruitManager,
    'campaign.ActivityMan': ActivityMan,
  };
  // Twelve orders for pulls and thirty tokens for the inn.
  const inventory = { 1: { cid: ORDER, cnt: 12 }, 2: { cid: guestTokenId, cnt: 30 } };
  screen = await FakeScreen.open({ level: 20, inventory }, { ...modelManagers, ...managers });
  // Twenty pulls with the first gift taken. The counts under shops are what is left of the goods:
  // item 3 is sold out, and item 6 serves to show the limit of level.
  const record = {
    count: 20,
    claim: { 1: 1 },
    shops: { 2: { count: 5 }, 3: { count: 0 }, 4: { count: 1 }, 6: { count: 5 } },
  };
  kuser.remote.receive({ activity: { [heroes]: running(record) }, recruit: { 11: { freeCount: 0 } } });
});
afterEach(() => screen.close());

async function openPage(id = heroes): Promise<PanelRecruitActivity> {
  dispatchEvent(def.OPEN_RECRUIT_ACTIVITY, id);
  seconds(1);
  const view = director.getTopView() as unknown as { children: object[] };
  const page = view.children.find((child) => child instanceof PanelRecruitActivity) as PanelRecruitActivity;
  // Whatever opening the page has asked for is dropped, so that a test sees its own requests.
  screen.asked.length = 0;
  return page;
}

test('the dot counts free pulls, gifts that wait, an order and what the inn sells', () => {
  const { up } = activityOf(heroes);
  // No free pull is left and no gift waits. The bag holds twelve orders, yet the dot starts at 1.
  expect(up.value).toBe(1);
  kuser.remote.receive({ 'inventory.2.cnt': 31 }); // looks at the inn
  expect(up.value).toBe(2);
  kuser.remote.receive({ 'recruit.11.freeCount': 3 });
  expect(up.value).toBe(5);
  kuser.remote.receive({ [`activity.${heroes}.record.count`]: 40 }); // only his own pulls tell of gifts
  expect(up.value).toBe(5);
  // A pushed count alone does not look at the gifts; this call does, and the dot goes from 5 to 6.
  activityOf(heroes).updataRewardDs();
  expect(up.value).toBe(6);
  // An end far in the past takes the whole count away, not just a part of it.
  kuser.remote.receive({ [`activity.${heroes}.e`]: 2 });
  expect(up.value).toBe(0);
});

test('of a group the one that runs is shown, and after the last one this', () => {
  // Offsets in seconds from now, so -20 and 50 make an activity that runs and 60 and 90 one to
  // come.
  const times = (b: number, e: number) => ({ b: now() + b, e: now() + e });
  kuser.remote.receive({ [`activity.${heroes}`]: times(-90, -30), [`activity.${arms}`]: times(-20, 50) });
  kuser.remote.receive({ [`activity.${gems}`]: times(60, 90) });
  const shown = () => activityOf<RecruitMgrAct>(all).getAct().id;
  expect(shown()).toBe(arms);
  // Now none of the three runs: heroes ended before, and the other two get an end in the past.
  kuser.remote.receive({ [`activity.${arms}.e`]: now() - 1, [`activity.${gems}.e`]: now() - 1 });
  expect(shown()).toBe(gems);
});

test('two taps call once, and who has seen the result calls again', async () => {
  const page = await openPage();
  // Three taps on two buttons before any answer. Just the first one sends, so the lock has to
  // cover both buttons.
  for (const button of [page.bnBuy2, page.bnBuy1, page.bnBuy2]) screen.tap(button);
  const ask = [route.claimActivity, { actId: heroes, args: { type: 'recruit', count: 10, isUseItem: 2 } }];
  // The array is evaluated from the left: the reply is given first, then asked is read and has to
  // be empty.
  expect([screen.answer({ recruitReward: [[itemIds.ITEM_HERO_SOUL, 1]] }), screen.asked]).toEqual([ask, []]);
  seconds(1);
  const [result] = director.scene.findViews(PanelRecruitReward2);
  // The soul was in the reply, yet the result lists no reward for it, and the button is free
  // again.
  expect([result.reward, page.bnBuy2.enabled]).toEqual([[], true]);
  // The page belongs to pool 11, so an event for pool 12 must not make it ask.
  dispatchEvent(def.RECUIT_ACTIVITY, 12, 10, true); // of another pool
  expect(screen.asked).toEqual([]);
  dispatchEvent(def.RECUIT_ACTIVITY, 11, 10, true);
  // Fails on purpose: an error has to free the button just as a success does.
  expect(screen.answer({ code: 1 })).toEqual(ask);
  expect(page.bnBuy2.enabled).toBe(true);
});

test('a page that opens while a pull is on its way has no dead button', async () => {
  const page = await openPage();
  // Left unanswered, so the pull is still on its way when the page closes.
  screen.tap(page.bnBuy2);
  director.getTopView()?.close();
  seconds(1);
  // Opened by the event and not through openPage, which would clear asked and with it the pull
  // that is waiting.
  dispatchEvent(def.OPEN_RECRUIT_ACTIVITY, heroes);
  seconds(1);
  const view = director.getTopView() as unknown as { children: PanelRecruitActivity[] };
  const again = view.children.find((child) => child instanceof PanelRecruitActivity) as PanelRecruitActivity;
  screen.tap(again.bnBuy2);
  // One request in all: the new page's tap sends no second pull, but its button is not left
  // disabled.
  expect([screen.asked.length, again.bnBuy2.enabled]).toEqual([1, true]);
});

test('the bar fills from mark to mark', async () => {
  const page = await openPage();
  const { width } = page.imgProgress;
  // Share of the bar that is visible, in whole per cent; a missing clip counts as 0.
  const filled = (count: number) => {
    kuser.remote.receive({ [`activity.${heroes}.record.count`]: count });
    return Math.round(((page.imgProgress.clipRect?.width ?? 0) / width) * 100);
  };
  // Ten pulls reach 20 per cent and ten more just 30, so the bar is not even in pulls: it runs
  // evenly between two marks. Beyond the last mark it stays at 100.
  expect([0, 5, 10, 20, 120, 400].map(filled)).toEqual([0, 10, 20, 30, 100, 100]);
});

test('without guests, gifts or goods the rest is there', async () => {
  // A copy of the settings without guests to show and without a suit; it has to be in the table
  // before the page opens.
  const row = { ...activityOf(gems).cdata.customCfg, show: [], suit: undefined };
  changeRow('activity', gems, { customCfg: row, data: 1 });
  kuser.remote.receive({ [`activity.${gems}`]: running() });
  const page = await openPage(gems);
  seconds(8);
  // The activity was given one hour and some seconds have gone by, so the label is down to 59
  // minutes.
  expect([page.bnBuy1.enabled, page.lbTime.text]).toEqual([true, expect.stringContaining('剩余 00:59')]);
});

test('a gift is claimed once', async () => {
  // Thirty pulls are enough for the second gift but not for the third.
  kuser.remote.receive({ [`activity.${heroes}.record.count`]: 30 });
  const page = await openPage();
  screen.tap(page.gpChest);
  seconds(1);
  const panel = director.getTopView() as PanelRecruitActivityReward;
  const rows = [0, 1, 2].map((i) => panel.lsItem.rendererAt(i) as never as Record<string, { visible: boolean }>);
  // Names the first of the three parts that is visible in a row, so a row with none of them would
  // show up as undefined.
  const states = () => rows.map((row) => ['bnClaim', 'imClaimed', 'imNoAchive'].find((part) => row[part].visible));
  expect(states()).toEqual(['imClaimed', 'bnClaim', 'imNoAchive']);
  for (let i = 0; i < 2; i++) screen.tap(rows[1].bnClaim as never);
  // The claim arrives as a change of the record, and that is what turns the row to claimed.
  kuser.remote.receive({ [`activity.${heroes}.record.claim`]: { 1: 1, 2: 1 } });
  expect([screen.answer(), screen.asked]).toEqual([
    [route.claimActivity, { actId: heroes, args: { type: 'claimReward', id: 2 } }],
    [],
  ]);
  expect(states()).toEqual(['imClaimed', 'imClaimed', 'imNoAchive']);
});

test('the inn lists what is left first, and nothing beyond his level', () => {
  const panel = screen.push(new PanelRecruitActivityShop(activityOf(heroes)));
  seconds(1);
  const ids = () => (panel.lsItem.items as { id: number }[]).map(({ id }) => id);
  // Item 3 is sold out and comes last although its id is lower than 4. Item 6 has stock but is
  // missing, being beyond level 20.
  expect(ids()).toEqual([2, 4, 3]);
  const first = panel.lsItem.rendererAt(0) as WidgetRecruitActivityShop;
  screen.asked.length = 0;
  for (let i = 0; i < 2; i++) screen.tap(first.bnBuy);
  // What the purchase does on the server: item 2 runs out and tokens are spent. It then moves
  // behind item 4 and stands before 3 among those sold out.
  kuser.remote.receive({ [`activity.${heroes}.record.shops.2.count`]: 0, 'inventory.2.cnt': 10 });
  expect(screen.answer()).toEqual([
    route.claimActivity,
    { actId: heroes, args: { type: 'claimShop', shopId: 2, count: 1 } },
  ]);
  expect([screen.asked, ids()]).toEqual([[], [4, 2, 3]]);
  // Fetched again, because the first row now stands for item 4.
  const next = panel.lsItem.rendererAt(0) as WidgetRecruitActivityShop;
  screen.tap(next.bnBuy); // he lacks tokens
  expect(screen.asked).toEqual([]);
});
