/*
 * Builds ready-made states of the festival hubs, where each exported function fills the player's
 * remote data for one festival and returns its hub with a chosen tab tapped. The builders take a
 * tab and hand their records to openHub, which writes them before it creates the panel. Two of
 * them first write quest progress through quests, so it is there when the hub is built. The films
 * at the end wrap such a function and change the same remote data once the page is on stage.
 */
import { dragonBoatIds, midAutumnIds, moonGiftIds, newYearIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { View } from '#ui/view';
import { PanelHoliday, PanelHoliday2, PanelHoliday3 } from './hubs.ts';
import { openHub } from './openHub.ts';

/** The first is claimed, the second waits. */
const sums = (first: number) => ({ count: 30, claim: { [first]: 0, [first + 1]: 1 } });
/**
 * As the first key for sums this gives claim { 11: 0, 12: 1 }.
 */
const THIRD_DAY = 11;

const newYear = (tab: number) => () =>
  openHub(
    PanelHoliday3,
    newYearIds.hub,
    {
      [newYearIds.beast]: {},
      [newYearIds.hero]: {},
      [newYearIds.sign]: { claim: { 1: 1 } },
      [newYearIds.recharge]: sums(THIRD_DAY),
    },
    tab,
  );
export const feastGuest = newYear(1);
export const feastLanterns3 = newYear(2);
export const feastMoneyTree = newYear(3);

/** How far the quests of a group are: each as its place says. */
function quests(activity: number, progress: (i: number, count: number) => number): void {
  // A group that the table lacks gives no rows, and then the progress is written back as it was.
  const rows = Object.values(table.getGroup('activityReward', activity) ?? {});
  const records = rows.map(({ id, count }, i) => [id, [progress(i, count)]]);
  // The progress already kept is spread first, so other groups keep theirs and this group wins
  // where an id is in both.
  kuser.remote.apply({ questActivity: { ...kuser.remote.fetch('questActivity', {}), ...Object.fromEntries(records) } });
}

const dragonBoat = (tab: number) => () => {
  // Places repeat in blocks of nine: at place 12, 12 % 9 = 3 is not listed, so a count of 10 gives
  // 3, while place 13 gets the full 10.
  quests(dragonBoatIds.puzzle, (i, count) => ([0, 1, 2, 4, 5, 7].includes(i % 9) ? count : Math.floor(count / 3)));
  return openHub(
    PanelHoliday,
    dragonBoatIds.hub,
    {
      [dragonBoatIds.puzzle]: { claim: { 1: 1 } },
      [dragonBoatIds.sign]: { claim: { 1: 1, 3: 1 } },
      [dragonBoatIds.recharge]: sums(THIRD_DAY),
    },
    tab,
  );
};
export const feastPuzzle = dragonBoat(0);
export const feastLanterns1 = dragonBoat(1);
export const feastRedPackets = dragonBoat(2);

const midAutumn = (tab: number) => () => {
  // Place 3 has to be tested first because it is odd and would otherwise get its full count. A
  // count of 5 at place 2 gives 2.
  quests(midAutumnIds.tasks, (i, count) => (i === 3 ? -1 : i % 2 ? count : Math.floor(count / 2)));
  return openHub(
    PanelHoliday2,
    midAutumnIds.hub,
    { [midAutumnIds.tasks]: {}, [midAutumnIds.sign]: { accDay: 3, claim: { 1: 1 } } },
    tab,
  );
};
export const feastTasks = midAutumn(0);
export const feastMoonCakes = midAutumn(1);

const moonGifts = (tab: number) => () =>
  openHub(
    PanelHoliday2,
    moonGiftIds.hub,
    {
      [moonGiftIds.daily]: {},
      [moonGiftIds.single]: { claim: { 12: 1 }, recharge: { 1: 3, 2: 2 } },
      [moonGiftIds.total]: { count: 30.3, claim: { 1: 0, 2: 1 } },
    },
    tab,
  );
export const feastDailySums = moonGifts(0);
export const feastHares = moonGifts(1);
export const feastBowl = moonGifts(2);

const all = [feastGuest, feastLanterns3, feastMoneyTree, feastPuzzle, feastLanterns1, feastRedPackets];
for (const sample of [...all, feastTasks, feastMoonCakes, feastDailySums, feastHares, feastBowl])
  Object.assign(sample, { seenAfter: 1500 });

/** Films: what happens a moment after the page has opened. */
const then = (open: () => View, changes: object) => () => {
  const panel = open();
  // The wait starts when the panel enters the stage, not when it is created, so the page is seen
  // in its first state before it changes.
  panel.once('enterStage', () => panel.setTimeout(() => kuser.remote.apply(changes), null, 900));
  return panel;
};
export const filmLantern = then(feastLanterns3, { [`activity.${newYearIds.sign}.record.claim`]: { 1: 1, 3: 1 } });
/**
 * The key ends in the activity's id times 100 plus 22, and the progress is a list of one, as
 * quests writes it.
 */
export const filmPiece = then(feastPuzzle, { [`questActivity.${100 * dragonBoatIds.puzzle + 9 * 2 + 4}`]: [99] });
