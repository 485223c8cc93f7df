/** The league: fights alone and in pairs, boxes, steps, the shop, and its card. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { OneMinute } from '#framework/time/serverTime';
import {
  type BoxSlot,
  boxOf,
  cycleDayAt,
  goodsAt,
  keyOf,
  landOf,
  SHOP_OPENS,
  stepsOf,
  unlockPrice,
} from '#modes/league/records';
import { route } from '#net/route';
import { answer, type Call, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { filled, number, oneOf, optional, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightFor } from '#server/fight/fightFor';
import { emptyPlace, hasLeagueCard, leagueOf, powerAtScore, settle, unlocksUntil } from '#server/league';
import { end, fightInPairs, fightsOf, invite, join, mayFightInPairs, refuse, settleInPairs } from '#server/leagueTeams';
import { isFeatureOpen } from '#server/opening';
import { opponentNear } from '#server/opponents';
import { pairs } from '#server/packages';
import { drawReward } from '#server/rewards';
import { eachMorning, todayOf } from '#server/today';
import { dayOf } from '#server/wallClock';

/**
 * The answer when the day's fights in pairs are used up.
 */
const NONE_LEFT = 21960;
/**
 * The group of shop goods that are boxes; the extra draw at the end of a purchase is for these
 * alone.
 */
const BOX_GOOD = 1;
/** Of a box that costs so much, the chance that the thing of the week lies in it too. */
const LUCK = [0.05, 0.03, 0.01];

const realmDay = ({ openTime }: PlayerDocument, now: number): number => dayOf(openTime, now);

/**
 * Two gates must both be open: the feature for this player, and the land he stands in, which may
 * ask for a certain age of the realm. A land without a condition asks for day 0.
 */
function mayFight(document: PlayerDocument, now: number): boolean {
  const { area, season } = leagueOf(document, now);
  const { openDay = 0 } = landOf(area, season)?.openCondition ?? {};
  return isFeatureOpen('hegemony', document) && realmDay(document, now) >= openDay;
}

const slotOf = (document: PlayerDocument, idx: number, now: number): BoxSlot | undefined => {
  const { boxDict } = leagueOf(document, now);
  // The index comes from the client, so only places the record itself holds are accepted, not
  // names inherited from Object.
  return Object.hasOwn(boxDict, idx) ? boxDict[idx] : undefined;
};

/** What lies in the box, which leaves its place. */
function openBox({ document, world, payload: { idx } }: Call<{ idx: number }>): { reward: ItemPair[] } {
  const now = world.now();
  const league = leagueOf(document, now);
  // The contents are read before the place is emptied, for afterwards the box can't be looked up
  // there. The callers have already checked that there is one and that it is paid for or ready.
  const things = boxOf(league.boxDict[idx])?.reward ?? [];
  const reward = things.flatMap((id) => drawReward(id, document.level, world.chance));
  emptyPlace(document, league, idx, now);
  grant(document, reward);
  return { reward };
}

/**
 * Weeks count from 1. With seven days to a week, the opening day and the six after it give 1, and
 * the next day gives 2.
 */
const weekAt = (day: number): number => Math.ceil((day - SHOP_OPENS + 1) / getConst('HEGEMONY_SHOP_DAYS', 7));

/**
 * Cycles count from 0. With fourteen days to a cycle, the opening day and the thirteen after it
 * give 0, the next day gives 1, and days before the opening are negative.
 */
const cycleAt = (day: number): number => Math.floor((day - SHOP_OPENS) / getConst('HEGEMONY_SHOP_LOOP_DAY', 14));

eachMorning('leagueShop', (document, now, passed) => {
  const day = realmDay(document, now);
  // Comparing today with the day passed days ago also catches somebody who was away at the turn.
  // Fifteen days after the opening and three days away, it is cycle 1 against 0, and the purchases
  // are cleared; one day away, it is 1 against 1, and they stay.
  if (cycleAt(day) !== cycleAt(day - passed)) leagueOf(document, now).buyDict = {};
});

export default {
  [route.hegemonyChallenge]: answer({}, ({ player, document, world }) => {
    const now = world.now();
    todayOf(player, document, now);
    if (!mayFight(document, now)) return { code: code.FAIL };
    const { score } = leagueOf(document, now);
    const opponent = opponentNear(world, document.zoneId, powerAtScore(score));
    if (!opponent) return { code: code.FAIL };
    const fight = fightFor({ player }, { player: opponent });
    // A fight that could not be held is answered with its code, before any deed is counted or
    // score changed.
    if ('code' in fight) return fight;
    did(document, 'fight');
    return {
      ...{ data: fight.battle, hegemonyEnemyUids: [opponent.document.userId] },
      ...settle(document, fight.win, now, world.chance),
    };
  }),

  [route.hegemonyTeamAuto]: answer({}, ({ player, document, world }) => {
    const now = world.now();
    if (!mayFight(document, now)) return { code: code.FAIL };
    if (!mayFightInPairs(player, document, now)) return { code: NONE_LEFT };
    const { score } = leagueOf(document, now);
    // The partner is sought by the power that fits the player's own score, just as an opponent is
    // in a fight alone.
    const partner = opponentNear(world, document.zoneId, powerAtScore(score));
    if (!partner) return { code: code.FAIL };
    const fight = fightInPairs(world, [player, partner], score);
    if ('code' in fight) return fight;
    const uids = [document.userId, partner.document.userId];
    const { battle: data, hegemonyEnemyUids, win } = fight;
    // Settling comes last, when the fight is known to have been held; its results are merged into
    // the answer.
    return { data, hegemonyEnemyUids, hegemonyTeam: { uids }, ...settleInPairs(world, player, document, win) };
  }),

  [route.hegemonyTeamInvite]: answer({ tarUserId: filled }, ({ player, document, world, payload }) => ({
    code: mayFight(document, world.now()) ? invite(world, player, document, payload.tarUserId) : code.FAIL,
  })),

  [route.hegemonyTeamAccept]: answer({ teamId: filled, time: number }, ({ player, document, world, payload }) =>
    join(world, player, document, { id: payload.teamId, time: payload.time }),
  ),

  [route.hegemonyTeamRefuse]: answer({ teamId: filled, time: number }, ({ player, world, payload }) => {
    refuse(world, player, { id: payload.teamId, time: payload.time });
    return {};
  }),

  [route.hegemonyTeamCancel]: answer({}, ({ player, world }) => {
    end(world, player);
    return {};
  }),

  [route.hegemonyBattle]: answer({}, ({ player }) => fightsOf(player).fought ?? { code: code.FAIL }),

  [route.hegemonyBoxUnlock]: answer({ idx: whole }, ({ document, world, payload: { idx } }) => {
    const now = world.now();
    const slot = slotOf(document, idx, now);
    const box = boxOf(slot);
    // A slot with a time is already being unlocked or done, and starting it again would move its
    // end.
    if (!slot || !box || slot.time) return { code: code.FAIL };
    // This is when the queue is free: later than now if another box is still being unlocked.
    // Without the card a box can't wait in line behind it.
    const begin = unlocksUntil(leagueOf(document, now), now);
    if (begin > now && !hasLeagueCard(document, now)) return { code: code.FAIL };
    // The new box starts where the queue ends. If that is 200 minutes from now and the box takes
    // 120, it is ready in 320.
    slot.time = begin + box.unlockTime * OneMinute;
    return {};
  }),

  [route.hegemonyBoxQuickUnlock]: answer({ idx: whole }, (call) => {
    const { document, world, payload } = call;
    const now = world.now();
    const slot = slotOf(document, payload.idx, now);
    const box = boxOf(slot);
    if (!slot || !box) return { code: code.FAIL };
    // The price follows from the box, the end of its unlocking and the present time. If the
    // diamonds are short, the box stays in its place.
    const short = spend(document, [[itemIds.ITEM_DIAMOND, unlockPrice(box, slot.time, now)]]);
    return short ? { code: code.ITEM_SHORT } : openBox(call);
  }),

  [route.hegemonyBoxClaim]: answer({ idx: whole }, (call) => {
    const { document, world, payload } = call;
    const slot = slotOf(document, payload.idx, world.now());
    // A box whose unlocking was never begun has no time, and is refused like one that isn't ready.
    return slot?.box && slot.time && slot.time <= world.now() ? openBox(call) : { code: code.CANT_CLAIM };
  }),

  [route.hegemonyScoreClaim]: answer(
    { id: whole, score: whole, isPay: optional(oneOf(1)) },
    ({ document, world, payload: { id, score, isPay } }) => {
      const now = world.now();
      const league = leagueOf(document, now);
      // A step is found by its flag, not by the points it needs, and only in lands up to the
      // player's own.
      const step = id <= league.area ? stepsOf(id, league.season).find(({ flag }) => flag === score) : undefined;
      // The best score counts, not the present one, so later defeats don't take away a step once
      // reached.
      if (!step || league.topScore < step.score) return { code: code.CANT_CLAIM };
      if (isPay && !hasLeagueCard(document, now)) return { code: code.CANT_CLAIM };
      // Each track has its own register, so a step can be claimed once on the free track and once
      // with the card.
      const claims = isPay ? league.scoreClaimedPay : league.scoreClaimedFree;
      if (claims[keyOf(step)]) return { code: code.ALREADY_CLAIMED };
      claims[keyOf(step)] = 1;
      const things = isPay ? step.rewardPay : step.rewardFree;
      const reward = things.flatMap((thing) => drawReward(thing, document.level, world.chance));
      grant(document, reward);
      return { reward };
    },
  ),

  [route.hegemonyEndRewardClaim]: answer({}, ({ document, world }) => {
    const league = leagueOf(document, world.now());
    const reward = pairs(league.endFixedReward);
    if (!reward.length) return { code: code.CANT_CLAIM };
    // The reward is removed before it is granted, so a second request finds nothing to claim.
    delete league.endFixedReward;
    grant(document, reward);
    return { reward };
  }),

  [route.hegemonyStore]: answer(
    { id: whole, num: optional(whole) },
    ({ player, document, world, payload: { id, num = 1 } }) => {
      const now = world.now();
      // This comes before the purchases are read, so that a new cycle has cleared them by then.
      todayOf(player, document, now);
      const day = realmDay(document, now);
      // Before the shop opens nothing is on sale, and every id is answered as one that has gone.
      const onSale = day < SHOP_OPENS ? [] : goodsAt(cycleDayAt(day, getConst('HEGEMONY_SHOP_LOOP_DAY', 14)));
      const good = onSale.find((good) => good.id === id);
      const { buyDict } = leagueOf(document, now);
      const bought = buyDict[id]?.num ?? 0;
      if (num < 1) return { code: code.FAIL };
      if (!good) return { code: code.ACTIVITY_END }; // they change at midnight, also while he looks at them
      // A good without a limit is measured against infinity. With a limit of 2 and one bought,
      // asking for two more makes 3 and is refused as a whole.
      if (bought + num > (good.limit ?? Number.POSITIVE_INFINITY)) return { code: code.SOLD_OUT };
      const [item, price] = good.cost;
      if (spend(document, [[item, price * num]])) return { code: code.ITEM_SHORT };
      // The count is raised after the payment has gone through, so a failed purchase uses up
      // nothing of the limit.
      buyDict[id] = { num: bought + num };
      // Each piece is drawn for itself, so several of one good may bring different things.
      const reward = Array.from({ length: num }, () =>
        good.reward.flatMap((id) => drawReward(id, document.level)),
      ).flat();
      if (good.group === BOX_GOOD) {
        // The place among today's boxes picks the chance: 0.05 for the first, 0.03 for the second,
        // 0.01 for the third. Beyond that there is no entry, and the comparison below fails.
        const place = onSale.filter(({ group }) => group === BOX_GOOD).indexOf(good);
        // The number of the week is part of the constant's name. A week without such a constant
        // adds nothing.
        const lucky = getConst<readonly ItemPair[]>(`HEGEMONY_LUCKY_REWARD${weekAt(day)}`, []);
        if (world.chance() < LUCK[place]) reward.push(...pairs(lucky));
      }
      grant(document, reward);
      return { reward };
    },
  ),
} satisfies Routes;
