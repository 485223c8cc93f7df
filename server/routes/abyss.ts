/** The abyss: fights on the way down, and captives who are bought free. */
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { ABYSSES, dailyFights, NO_FIGHT_LEFT, openAbysses, stagesOf } from '#modes/abyss/records';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { board } from '#server/boards';
import { oneOf, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightFor } from '#server/fight/fightFor';
import { isFeatureOpen } from '#server/opening';
import { eachMorning, todayOf } from '#server/today';
import { dayOf, isNewWeek } from '#server/wallClock';
import type { ItemCount } from '#ui/rows/items';

const abyss = oneOf(...ABYSSES);

/**
 * The stages he has won there, 0 without an entry. The next fight is for this number plus one.
 */
const clearedBy = ({ abyssDungeon }: PlayerDocument, type: number): number => abyssDungeon?.[type]?.stage ?? 0;
/**
 * Builds new pairs, so the bag is not handed the table's own rows.
 */
const paid = (items: readonly ItemCount[]): ItemPair[] => items.map(([id, count]) => [id, count]);

/**
 * Both must hold: the feature is open to the player, and the realm is old enough for this abyss.
 */
const isOpen = (document: PlayerDocument, type: number, now: number): boolean =>
  isFeatureOpen('abyssDungeon', document) && openAbysses(dayOf(document.openTime, now)).includes(type);

for (const type of ABYSSES) {
  board(`abyssDungeon${type}`, ({ document: { abyssDungeon } }) => {
    // `deepest` exists only after a Monday has lowered `stage`. With stage 9 and deepest 10 the
    // board keeps 10; without it the stage itself counts.
    const { stage = 0, deepest = stage } = abyssDungeon?.[type] ?? {};
    // Turns 0 into `undefined`, so somebody without a victory has no value for the board.
    return deepest || undefined;
  });
}

/** So that crystals never end: each Monday the last guards are back, in the deepest abyss that he has cleared. */
eachMorning('abyss', (document, now, passed) => {
  // The last cleared entry in the order of ABYSSES wins, so that order has to run from the
  // shallowest to the deepest.
  const type = ABYSSES.findLast((each) => clearedBy(document, each) === stagesOf(each).length);
  if (!type || !isNewWeek(now, passed)) return;
  const deepest = clearedBy(document, type);
  // From 10 he goes to stage 9 with `deepest` 10, and the next fight is for stage 10 again. The
  // spread keeps `claims`; without it captives could be bought a second time.
  const descent = { ...document.abyssDungeon?.[type], stage: deepest - 1, deepest };
  document.abyssDungeon = { ...document.abyssDungeon, [type]: descent };
});

export default {
  /** Won or lost, it is one of the day's fights. */
  [route.abyssDungeonChallenge]: answer({ type: abyss }, ({ payload: { type }, player, document, world }) => {
    const now = world.now();
    const stage = clearedBy(document, type) + 1;
    // After the last stage there is no row: with 10 of 10 won, stage 11 gives null and the request
    // fails.
    const row = table.getFromGroup('abyssStage', type, stage, null);
    if (!row || !isOpen(document, type, now)) return { code: code.FAIL };
    // The day is brought up to date before the counter is read, so the first fight of a new day
    // counts from none.
    todayOf(player, document, now);
    const { today } = document.counter;
    const { challengeTimes: used = 0 } = today.abyssDungeon ?? {};
    if (used >= dailyFights()) return { code: NO_FIGHT_LEFT };
    const fight = fightFor({ player }, { armies: [row.army] });
    // A fight that could not take place returns before the count goes up and costs nothing.
    if ('code' in fight) return fight;
    Object.assign(today, { abyssDungeon: { challengeTimes: used + 1 } });
    did(document, 'fight');
    if (!fight.win) return { data: fight.battle };
    const reward = paid(row.stageReward);
    // The inner spread keeps `claims` and `deepest`, the outer one the other abysses.
    document.abyssDungeon = { ...document.abyssDungeon, [type]: { ...document.abyssDungeon?.[type], stage } };
    grant(document, reward);
    return { data: fight.battle, reward };
  }),

  [route.abyssDungeonClaim]: answer({ type: abyss, stage: whole }, ({ payload, document, world }) => {
    const { type, stage } = payload;
    // An unknown stage becomes an empty object and is refused like a stage without a captive.
    const { prisonerReward, prisonerCost } = table.getFromGroup('abyssStage', type, stage, null) ?? {};
    const claims = document.abyssDungeon?.[type]?.claims;
    if (!prisonerReward || !prisonerCost || !isOpen(document, type, world.now())) return { code: code.FAIL };
    if (claims?.[stage]) return { code: code.ALREADY_CLAIMED };
    // Only the first entry of the price is taken. If he lacks it, the refusal returns before the
    // claim is marked or the reward granted.
    const short = spend(document, paid(prisonerCost.slice(0, 1)));
    if (short) return short;
    // Without an entry he gets one at stage 0, so a claim never counts as a stage won.
    const { [type]: descent = { stage: 0 } } = document.abyssDungeon ?? {};
    const claimed = { ...descent, claims: { ...claims, [stage]: true } };
    document.abyssDungeon = { ...document.abyssDungeon, [type]: claimed };
    const reward = paid(prisonerReward);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
