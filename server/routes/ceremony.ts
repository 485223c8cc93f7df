/** Slips that are scratched under a lucky number; each lifts the player on the board of the ceremony. */

import { stakeIds } from '#content/tables/ids';
import { points } from '#content/tables/luck/ceremony';
import type { CeremonyRecord, Tier } from '#festivals/ceremony/records';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { answerActivity } from '#server/activities';
import { announceSoon } from '#server/announcements';
import { grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { fields, oneOf, optional } from '#server/checks';
import type { Chance } from '#server/fight/chance';
import { drawOne } from '#server/luck';
import { runRankings } from '#server/rankings';
import { peopleWin, tellWin, winsOf } from '#server/winners';
import { addInCost } from '#ui/costs/costLists';

const FAMILY = 'surpriseDraw';
/** Digits in their places from which on the log tells of it, and everybody hears. */
const TOLD = 3;
/**
 * Must not be lower than `TOLD`, so that whatever is announced is found in the log as well.
 */
const GREAT = 4;

runRankings(FAMILY);
eachMorningOf(FAMILY, ({ document }) => grant(document, [[stakeIds.slip, 1]]));

/**
 * Gives undefined when no tier can be drawn, for instance when the activity has no rows.
 */
const drawTier = (activity: number, chance: Chance): Tier | undefined =>
  drawOne(chance, Object.values(table.getGroup('goodLuck', activity) ?? {}), (tier) => tier.chance);

answerActivity(
  FAMILY,
  fields({ type: oneOf('drop'), times: optional(oneOf(10)) }),
  ({ row, activity, document, world, payload }) => {
    const { times = 1 } = payload.args;
    // Failed draws turn into empty lists that `flat` removes, so an activity without tiers ends in
    // the refusal below before any slip is spent.
    const drawn = Array.from({ length: times }, () => drawTier(row.id, world.chance) ?? []).flat();
    if (!drawn.length) return { code: code.FAIL };
    // All slips are paid in one go, so ten are scratched or none. The tiers are already drawn, but
    // nothing of them is stored or told until this has succeeded.
    const short = spend(document, [[stakeIds.slip, times]]);
    if (short) return short;
    const reward: ItemPair[] = [];
    // Summed up here and stored once after the loop, together with whatever else the record holds.
    let { score = 0 }: CeremonyRecord = activity.record ?? {};
    for (const { id, rightCnt, reward: gifts } of drawn) {
      addInCost(reward, gifts);
      // With 10 points for a slip and 1 for a digit, three digits in their places add 13.
      score += points.slip + rightCnt * points.digit;
      if (rightCnt >= TOLD) tellWin(world, document, FAMILY, { cid: id });
      if (rightCnt >= GREAT) announceSoon(world, document.zoneId, ['BroadCostMec51', document.nickName, row.id, id]);
    }
    activity.record = { ...activity.record, score };
    grant(document, reward);
    return { index: drawn.map(({ id }) => id), reward };
  },
);

// Shares the family with the handler above and is told apart by `type`; it reads the wins of the
// player's zone and changes nothing.
answerActivity(
  FAMILY,
  fields({ type: oneOf('history') }),
  ({ document, world }) => ({ history: winsOf(world, document.zoneId, FAMILY) }),
  'history',
);

/** All ceremonies have the same tiers. */
peopleWin(FAMILY, (chance) => ({ cid: 1 + TOLD + Math.floor(chance() ** 3 * 3) }));
