/*
 * Sets up the ceremony page in chosen states, so that each can be looked at: covered, with the
 * odds, scratched, ranked and with its tiers. Each sample is a function that opens a festival's
 * hub and returns its view at once. Once the page is there, a callback taps tabs, supplies answers
 * or fills lists. `scratched` and `ranked` make such functions for a given tier or place, and the
 * last lines attach to most samples when they are to be seen.
 */
import { answerDraws } from '#activity/draws/drawSample';
import { dragonBoatIds, newYearIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { LadderEntry } from '#player/boards/records';
import { dbUserBasic } from '#player/records/playerRecords';
import type { View } from '#ui/view';
import { PanelHoliday, PanelHoliday3 } from '../hubs/hubs.ts';
import { openHub } from '../hubs/openHub.ts';
import type { PanelMonthEndCeremony } from './ceremonyPage.ts';
import type { MonthEndCeremonyManager } from './monthEndCeremony.ts';
import { placesOf, type WidgetMecScoreRanking } from './rankingPage.ts';
import type { WidgetMecLuckScratch } from './scratchPage.ts';

const NAMES = ['青梅煮酒', '云中客', '卧龙岗散人', '听雨楼', '观沧海', '江东富甲', '夜雨声烦'];

/** The pages of the ceremony, when they are there. */
type Act = (page: PanelMonthEndCeremony, slip: WidgetMecLuckScratch, hub: View) => unknown;

/**
 * Takes the hub first and the act later, so that one opener per festival serves many samples. The
 * act runs after the view has been returned.
 */
const open =
  (Hub: typeof PanelHoliday | typeof PanelHoliday3, { hub: id, ceremony }: typeof newYearIds | typeof dragonBoatIds) =>
  (act?: Act): View => {
    const hub = openHub(Hub, id, { [ceremony]: { score: 128 } }, 0) as PanelHoliday3;
    // The hub's pages stand in the order of its `relateActs`, so the ceremony's position there is
    // also its index in the view stack.
    const place = (table.get('activity', id).relateActs ?? []).indexOf(ceremony);
    const begin = () => {
      const page = hub.viewStack.contentOf(place) as PanelMonthEndCeremony;
      act?.(page, page.viewStack.contentOf(0) as WidgetMecLuckScratch, hub);
    };
    // The page and its first tab are fetched only after this delay, since `begin` needs both to
    // exist.
    hub.byCreate(() => hub.setTimeout(begin, null, 500));
    return hub;
  };
const atNewYear = open(PanelHoliday3, newYearIds);
const atDragonBoat = open(PanelHoliday, dragonBoatIds);

const { ceremony } = newYearIds;

const scratched = (tier: number) => () =>
  atNewYear((_page, slip) => {
    // Index and reward come from the same tier, so the digits and the prize agree. The spread
    // makes a copy, which keeps the table's own array out of the answer.
    const reward = [...table.getFromGroup('goodLuck', ceremony, tier).reward];
    const activity = kuser.activityMan.getActivity(ceremony) as MonthEndCeremonyManager;
    // The answer has to be in place before `scratch` asks for it.
    answerDraws(activity, { drop: () => ({ index: [tier], reward }) });
    slip.scratch();
  });

export const slipCovered = () => atNewYear();
export const slipAtDragonBoat = () => atDragonBoat();
export const slipOdds = () =>
  atNewYear((_page, { gpProb }) => {
    gpProb.visible = true;
  });
export const slipScratched = scratched(4);
export const filmSlip = scratched(5);

/** `own`: the player's place. */
const ranked = (own?: number) => () =>
  atNewYear((page, _slip, hub) => {
    // The list filled below belongs to the second tab, so that tab is opened first.
    page.tabBar.tapItem(1);
    // Each name doubles as a user id. With the cards stored here, the rows find a name for each
    // invented player.
    for (const nickName of NAMES) dbUserBasic.setData(nickName, { userId: nickName, nickName, level: 40 });
    const { userId } = kuser.remote.data;
    // Seven entries from 700 points down to 280, which leaves places 8 to 10 vacant.
    const places = NAMES.map((uid, i): LadderEntry => ({ uid, pos: i + 1, val: 700 - 70 * i }));
    // Place 3 hands the third entry, with its 560 points, to the player. Place 25 is beyond the
    // list and changes nothing here, so he appears only through `mine`.
    if (own && own <= places.length) places[own - 1].uid = userId;
    const mine: LadderEntry[] = own ? [{ uid: userId, pos: own, val: 128 }] : [];
    const board = table.get('leaderboard', `ceremony${ceremony}`);
    const { ls } = page.viewStack.contentOf(1) as WidgetMecScoreRanking;
    // behind the answer of the real server
    hub.setTimeout(() => Object.assign(ls, { data: placesOf(board, userId, own ? places : [], mine) }), null, 1200);
  });
/**
 * Without a place, both lists are empty: ten vacant rows, and the player's own below them.
 */
export const slipRanksVacant = ranked();
export const slipRanksAmong = ranked(3);
export const slipRanksBeyond = ranked(25);

export const slipTiers = () => atNewYear(({ tabBar }) => tabBar.tapItem(2));

const still = [slipCovered, slipAtDragonBoat, slipOdds, slipRanksVacant, slipRanksAmong, slipRanksBeyond, slipTiers];
// Later than the two delays above, 500 and 1200, taken together, so the ranked samples have their
// rows by then.
for (const sample of still) Object.assign(sample, { seenAfter: 2500 });
// Later than the others, since the slip has to be rubbed first.
Object.assign(slipScratched, { seenAfter: 4800 });
