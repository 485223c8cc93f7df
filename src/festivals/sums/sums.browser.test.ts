/*
 * Plays the panels and pages for paid sums on a fake screen and checks what the player sees and
 * what is asked of the server. Before each test a new screen opens on which each activity has an
 * empty record. A test then sends records through receive, taps controls, and reads visible
 * states, texts, dots and the requests sent. In these records an entry of 1 under a tier's id
 * means that its gift waits, and 0 that it has been claimed.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import type { OfferRecord } from '#activity/offers/offers';
import { sumIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import './accumulativeGift.ts';
import { TabTotalRechargeSingle1 } from './accumulativeGift2.ts';
import './dailyAccumulativeGift.ts';
import { PanelAccumulativeGift } from './panelAccumulativeGift.ts';
import { PanelDailyAccumulativeGift } from './panelDailyAccumulativeGift.ts';
import { TotalRecharge, type WidgetTotalRecharge } from './totalRecharge.ts';
import { type IrTotalRecharge2, WidgetTotalRecharge2 } from './totalRecharge2.ts';
import './totalRechargeManager.ts';
import { TabTotalRechargeSingle } from './totalRechargeSingle.ts';

const { ship, altar, visits, moonlight, woodenOx, jewels } = sumIds;

let screen: FakeScreen;
beforeEach(async () => {
  const activity = Object.fromEntries(
    Object.values(sumIds).map((id) => [id, { b: 1, e: -1, record: { day: 1, count: 0, claim: {} } }]),
  );
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  // VIP level 1 is enough for the great gift to show; the first test lowers it to 0 to see it
  // vanish.
  screen = await FakeScreen.open({ activity, vip: 1 }, managers);
});
afterEach(() => screen.close());

const activityOf = <A>(id: number) => kuser.activityMan.getActivity(id) as A;
/**
 * The day is 1 unless the record brings its own, which wins because it is spread last. The game
 * settles before the helper returns, so a test can read the result on the next line.
 */
const receive = (id: number, record: OfferRecord) => {
  kuser.remote.receive({ [`activity.${id}.record`]: { day: 1, ...record } });
  screen.game.settle();
};
/**
 * An activity without a dot gives NaN, which equals neither 0 nor 1, so a wrong id fails the test
 * and does not pass as dark.
 */
const dot = (id: number) => Number(kuser.redot[`activity-${id}`]?.value);
const isOpen = (id: number) => !!kuser.open[`activity-${id}`]?.value;
/**
 * The shape of one claim as the screen records it. The args are a single id, or a list of ids when
 * several are claimed at once.
 */
const asksFor = (actId: number, args: unknown) => [route.claimActivity, { actId, args }];

test('dots tell what waits; the day’s offer leaves when all of it is done, the great one shows from its VIP level on', () => {
  for (const id of [altar, moonlight, woodenOx, jewels]) {
    // The sum stays at 98 while the entry goes from none to 1 to 0, so the dot is shown to follow
    // the claims and not the money.
    const claims: OfferRecord['claim'][] = [{}, { 1: 1 }, { 1: 0 }];
    const dots = claims.map((claim) => {
      receive(id, { count: 98, claim });
      return dot(id);
    });
    expect(dots).toEqual([0, 1, 0]);
  }
  activityOf<{ openPanel(): void }>(visits).openPanel();
  // The third record has the full sum and no entry left, and the offer closes. The one pushed
  // after it begins day 2 with nothing paid: the offer is open again and its dot lit, though no
  // gift waits.
  const records: OfferRecord[] = [
    { count: 6, claim: { 1: 1 } },
    { count: 98, claim: { 1: 0, 2: 0, 3: 1 } },
    { count: 98, claim: {} },
  ];
  records.push({ day: 2, count: 0, claim: {} });
  // Each record is read as soon as it is received, because the next one replaces it.
  const seen = records.map((record) => {
    receive(visits, record);
    return [isOpen(visits), dot(visits)];
  });
  expect(seen).toEqual([
    [true, 1],
    [true, 1],
    [false, 0],
    [true, 0],
  ]);
  receive(moonlight, { count: 648, claim: { 1: 1 } });
  expect([isOpen(moonlight), dot(moonlight)]).toEqual([true, 1]);
  // The gift still waits, but below its VIP level the activity closes and its dot goes out with
  // it.
  kuser.remote.receive({ vip: 0 });
  expect([isOpen(moonlight), dot(moonlight)]).toEqual([false, 0]);
});

test('a purchase lights the tier before the player’s eyes, and it is claimed once', () => {
  const panel = screen.push(new PanelAccumulativeGift(activityOf(altar)));
  // In the order recharge, claim, claimed mark, so one true among the three names the state.
  const acts = () => [panel.btnRecharge, panel.btnClaim, panel.imgClaim].map(({ visible }) => visible);
  expect([panel.lsItem.selectedIndex, acts()]).toEqual([0, [true, false, false]]);
  receive(altar, { count: 6.5, claim: { 1: 1 } });
  expect(acts()).toEqual([false, true, false]);
  // Two taps, one request: answer takes the first from the list, and the list read after it is
  // empty.
  screen.tap(panel.btnClaim);
  screen.tap(panel.btnClaim);
  expect([screen.answer(), screen.asked]).toEqual([asksFor(altar, 1), []]);
  receive(altar, { count: 6.5, claim: { 1: 0 } });
  expect(acts()).toEqual([false, false, true]);
  // 6.5 reaches the first tier but not the second, so choosing the second brings back the recharge
  // button.
  screen.tap(panel.lsItem.rows[1]);
  expect(acts()).toEqual([true, false, false]);
});

test('each visit says what is missing, to the cent; a day without any shows none', () => {
  // In floating point 6 - 5.9 is 0.0999..., so the expected 0.1 also holds the rounding to
  // account.
  receive(visits, { day: 2, count: 5.9, claim: {} });
  const panel = screen.push(new PanelDailyAccumulativeGift(activityOf(visits)));
  expect([panel.gpButton.children.length, panel.lbNeed.text, panel.btnGo.visible]).toEqual([3, '0.1元', true]);
  // Tier 5 waits, yet the panel stays on tier 4, which was chosen before. Its button is disabled,
  // so the tap sends nothing.
  receive(visits, { day: 2, count: 30, claim: { 4: 0, 5: 1 } });
  screen.tap(panel.btnClaim); // of the first one, which is claimed
  expect([panel.btnClaim.enabled, screen.asked]).toEqual([false, []]);
  // The new day replaces the tabs while the panel is open. Tier 7 is chosen, being the first not
  // done, and can be claimed without choosing it by hand.
  receive(visits, { day: 3, count: 6, claim: { 7: 1 } }); // midnight passes before his eyes
  screen.tap(panel.btnClaim);
  expect([panel.gpButton.children.length, screen.answer()]).toEqual([3, asksFor(visits, 7)]);
  panel.close();
  screen.game.settle();
  // Day 9 has no tiers, so the panel has to open with neither tabs nor a recharge button.
  receive(visits, { day: 9, count: 0, claim: {} });
  const empty = screen.push(new PanelDailyAccumulativeGift(activityOf(visits)));
  expect([empty.gpButton.children.length, empty.btnGo.visible]).toEqual([0, false]);
});

test('on the ship lies first what can be claimed, and what is claimed lies last', () => {
  receive(ship, { count: 40, claim: { 1: 0, 2: 1 } });
  const page = new TotalRecharge(activityOf(ship));
  screen.push(new PanelCampainEmpty(page));
  // One string holds the whole order and the state of the top row: the row ids from top to bottom,
  // then the name of that state.
  const rows = () =>
    (page.lsClaim.items as { rid: number }[]).map(({ rid }) => rid).join('') +
    (page.lsClaim.rows[0] as WidgetTotalRecharge).currentState;
  expect(rows()).toBe('234561claim');
  screen.tap((page.lsClaim.rows[0] as WidgetTotalRecharge).btnClaim);
  // Other requests may have been sent as well, so only the claims are compared.
  expect(screen.asked.filter(([asked]) => asked === route.claimActivity).map(([, payload]) => payload)).toEqual([
    { actId: ship, args: 2 },
  ]);
  receive(ship, { count: 40, claim: { 1: 0, 2: 0 } });
  expect(rows()).toBe('345612going');
});

test('one great gift is claimed only when it waits', () => {
  const page = new TabTotalRechargeSingle(activityOf(moonlight));
  screen.push(new PanelCampainEmpty(page));
  // The sum is full but the record has no entry, and the tap asks for nothing: the entry decides,
  // not the sum.
  receive(moonlight, { count: 648, claim: {} });
  screen.tap(page.btnBuy);
  expect([page.lbCount.text, screen.asked]).toEqual(['648/648', []]);
  receive(moonlight, { count: 648, claim: { 1: 1 } });
  screen.tap(page.btnBuy);
  expect(screen.answer()).toEqual(asksFor(moonlight, 1));
  receive(moonlight, { count: 648, claim: { 1: 0 } });
  expect([page.btnBuy.visible, page.imgClaim.visible]).toEqual([false, true]);
});

test('chests open one by one or all at once; the others tell what lies in them', () => {
  receive(woodenOx, { count: 98, claim: { 1: 1, 2: 1 } });
  const page = new WidgetTotalRecharge2(activityOf(woodenOx));
  screen.push(new PanelCampainEmpty(page));
  const chests = page.gpProgress.children as IrTotalRecharge2[];
  // half-way between the first one and the last
  expect(page.imProgress.clipRect?.width).toBe(30 + (page.imProgress.width - 60) / 4);
  // A tap on a chest claims that one alone, with its id as a number.
  screen.tap(chests[1].gpItem);
  expect(screen.answer()).toEqual(asksFor(woodenOx, 2));
  // The button claims all that wait in one request. The ids are strings here because they are the
  // keys of the claim record. The second tap adds no request.
  screen.tap(page.btnClaim);
  screen.tap(page.btnClaim);
  expect([screen.answer(), screen.asked]).toEqual([asksFor(woodenOx, ['1', '2']), []]);
  // The third chest stands at 198, and 198 - 98.5 leaves 99.5.
  receive(woodenOx, { count: 98.5, claim: { 1: 0, 2: 0 } });
  expect([page.btnClaim.visible, page.btnGo.visible, chests[2].lbTips.text]).toEqual([false, true, '还差99.5元']);
  screen.tap(chests[2].gpItem);
  expect([director.scene.topView?.constructor.name, screen.asked]).toEqual(['PanelReward2', []]);
});

test('the second gift shows when the first one is claimed', () => {
  const panel = screen.push(new TabTotalRechargeSingle1(activityOf(jewels)));
  // Sends a record and reads the panel at once. The calls below run in order on the same panel, so
  // each starts from the state the one before it left.
  const shown = (record: OfferRecord) => {
    receive(jewels, record);
    return [panel.lbCount.text, ...[panel.bnRecharge, panel.bnClaim, panel.imClaim].map(({ visible }) => visible)];
  };
  // In the second record both gifts wait, yet the target stays 98: the first has to be claimed
  // before the target becomes 328.
  expect([
    shown({ count: 30, claim: {} }),
    shown({ count: 328, claim: { 1: 1, 2: 1 } }),
    shown({ count: 328, claim: { 1: 0, 2: 1 } }),
    shown({ count: 328, claim: { 1: 0, 2: 0 } }),
  ]).toEqual([
    ['(30/98)', true, false, false],
    ['(328/98)', false, true, false],
    ['(328/328)', false, true, false],
    ['(328/328)', false, false, true],
  ]);
});
