/*
 * Plays the ceremony's scratch page on a fake screen, with the server's answers supplied by the
 * tests. Before each test a player with slips is set up and a fresh page is put into a view on
 * that screen, and the screen is closed afterwards. The scratching tests tap a button, answer the
 * waiting request, run frames and count the prize pop-ups. The board is tested as plain data
 * through `placesOf`, and the remaining time through the hub's own page, added to the same view.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { leftBehind } from '#activity/draws/leftBehind';
import { ActivityMan } from '#activity/model/activityMan';
import { newYearIds, stakeIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneHour, OneSecond } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import type { LadderEntry } from '#player/boards/records';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { TabMonthEndCeremony } from './ceremonyPage.ts';
import type { MonthEndCeremonyManager } from './monthEndCeremony.ts';
import './monthEndCeremony.ts';
import { placesOf } from './rankingPage.ts';
import { TabtMecLuckScratch } from './scratchPage.ts';

const { ceremony } = newYearIds;

let screen: FakeScreen;
let page: TabtMecLuckScratch;
let view: View;

beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  // Nine slips pay for a single scratch but not for ten, which the test of the dear tap relies on.
  const remote = { inventory: { 1: { cid: stakeIds.slip, cnt: 9 } }, activity: { [ceremony]: { b: 1, e: -1 } } };
  screen = await FakeScreen.open(remote, managers);
  // The activity comes out of the manager and the remote data handed to `open`, so the screen has
  // to be there first.
  const activity = kuser.activityMan.getActivity(ceremony) as MonthEndCeremonyManager;
  page = Object.assign(new TabtMecLuckScratch(activity), { width: 800, height: 760 });
  view = new View({});
  Object.assign(view, { width: 800, height: 760 }).addChild(page);
  screen.push(view);
});
afterEach(() => screen.close());

const popUps = () => [...director.scene.findViews(PanelAlertReward)].length;
/** Longer than anybody waits for a skeleton that does not come. */
const RUB = 560;
/**
 * A function, not a value, because the labels change with each slip.
 */
const digits = () => [page.lbN0, page.lbN1, page.lbN2, page.lbN3, page.lbN4].map(({ text }) => text);

test('a slip shows as many lucky digits as its tier has, and then its prize', () => {
  screen.tap(page.bnDo);
  screen.tap(page.bnDo10);
  screen.tap(page.bnDo);
  // `answer` returns the request that it answered, so route and arguments are checked here too.
  // That `asked` is empty right afterwards shows that the two further taps sent nothing while the
  // first was waiting.
  expect(screen.answer({ index: [6], reward: [[2, 200]] })).toEqual([
    route.claimActivity,
    { actId: ceremony, args: { type: 'drop' } },
  ]);
  // Straight after the answer the mask is off and the digits are set, but the prize is still held
  // back. It may come only once the frames below have run.
  expect([screen.asked, popUps(), page.imMask.visible, digits().join('')]).toEqual([[], 0, false, '38216']);
  screen.game.frames(RUB);
  expect(popUps()).toBe(1);
});

// None of these answers names a tier that could be shown. No frames run before the check, so the
// prize must not wait for the rubbing.
test.each([
  ['no tier', { index: [77] }],
  ['an empty list', { index: [] }],
  ['nothing', {}],
])('the prize comes at once when the answer names %s', (_case, more) => {
  screen.tap(page.bnDo);
  screen.answer({ reward: [[2, 200]], ...more });
  expect(popUps()).toBe(1);
});

test('who leaves in the middle sees his prize once; ten slips are too dear', () => {
  screen.tap(page.bnDo10);
  // Ten slips are turned down on the spot: no request goes out, and one toast tells the player.
  expect([screen.asked, screen.toasts().length]).toEqual([[], 1]);
  screen.tap(page.bnDo);
  screen.answer({ index: [2], reward: [[2, 8]] });
  // Closing cuts the rubbing short. Running the frames all the same shows that the prize is
  // neither lost nor told a second time.
  view.close();
  screen.game.frames(RUB);
  expect(popUps()).toBe(1);
});

test('the odds are shown and put away by a tap anywhere else', () => {
  // `map` taps in order: the button opens, closes and opens again, and the last tap, on the odds
  // themselves, puts them away.
  const seen = [page.bnProb, page.bnProb, page.bnProb, page.gpProb].map((part) => {
    screen.tap(part);
    return page.gpProb.visible;
  });
  expect(seen).toEqual([true, false, true, false]);
});

// Place 7 lies within the ten, so no row is added and the last one is place 10. Place 25 adds an
// eleventh row with its own number and points. A player without a place gets number 11 and 0
// points.
test.each<[string, number | undefined, number, object]>([
  ['among the ten', 7, 10, { no: 10, needScore: 130 }],
  ['beyond them', 25, 11, { no: 25, uid: 'me', score: 50, needScore: 30, isJoin: true }],
  ['nowhere', undefined, 11, { no: 11, uid: 'me', score: 0, isJoin: true }],
])('the board of a player who stands %s', (_case, pos, rows, last) => {
  const mine: LadderEntry[] = pos ? [{ uid: 'me', pos, val: 50 }] : [];
  const places = placesOf(
    table.get('leaderboard', `ceremony${ceremony}`),
    'me',
    [{ uid: 'you', pos: 2, val: 99 }],
    mine,
  );
  // `you` is the only entry at the top yet lands in the second row: rows are filled by `pos`, not
  // by the entry's position in the list.
  expect(places[1]).toMatchObject({ uid: 'you', score: 99, no: 2 });
  expect([places.length, places.at(-1)]).toMatchObject([rows, last]);
});

test('slips leave nothing behind', () => {
  expect(leftBehind(screen, page.bnDo, { index: [6], reward: [[2, 200]] })).toEqual({});
});

test('its end is told in hours, however many', () => {
  // The record holds seconds while the server time is in milliseconds. Rounding up keeps the rest
  // from falling just short of 1200 hours, which would read as 1199.
  const end = Math.ceil((getServerTime() + 1200 * OneHour) / OneSecond);
  kuser.remote.apply({ activity: { [ceremony]: { b: 1, e: end } } });
  const hall = new TabMonthEndCeremony(kuser.activityMan.getActivity(ceremony) as MonthEndCeremonyManager);
  view.addChild(hall);
  // 1200 hours are 50 days, so the pattern also proves that the hours are not folded into days.
  expect(hall.lbTime.text).toMatch(/^1200:00/);
});
