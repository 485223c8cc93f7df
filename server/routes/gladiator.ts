/** The arenas: who stands where, fights for places, and more of them for diamonds. */
import { HOUR_IN_DIAMONDS, hourly } from '#content/tables/curves';
import { STAR_COIN } from '#content/tables/shops';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { OneMinute } from '#framework/time/serverTime';
import { ARENAS, type ArenaType, keyOf, NO_RANK, purchasesName } from '#modes/arena/arenas';
import { route } from '#net/route';
import { answerAdvert } from '#server/adverts';
import { answer, type Routes } from '#server/answer';
import { attack, attemptsLeft, hasMet, logOf, mayEnter, placesIn, todayIn, viewFor } from '#server/arena';
import { grant, type ItemPair, spend } from '#server/bag';
import { filled, nothing, oneOf, whole } from '#server/checks';
import { winCoupon } from '#server/coupons';
import { did } from '#server/deeds';
import { privilegesOf } from '#server/privileges';
import { todayOf } from '#server/today';
import { costOfPurchases } from '#ui/common/steppedCost';

const arenaType = oneOf<ArenaType>(...ARENAS);
/**
 * The count is a leftover of the request that must be empty: null or not there at all.
 */
const none = (value: unknown): value is null | undefined => value === null || nothing(value);

const ADVERT = { chance: 0.2, lasts: 10 * OneMinute };

/** In star coins, by who has won. */
const pays: Record<ArenaType, { won: number; lost: number }> = { 1: { won: 3, lost: 1 }, 2: { won: 2, lost: 1 } };

/** In diamonds: the way from the last place to the first is worth six times as much, and as much again in gold. */
const RISE = 60;

function riseReward(from: number, to: number, level: number): ItemPair[] {
  // The logarithm makes a halved rank worth the same anywhere: from 200 to 100 or from 2 to 1,
  // both bring 42. A small step such as 300 to 299 would round to 0, so at least 1 is paid. Ranks
  // must be 1 or more.
  const diamonds = Math.max(1, Math.round(RISE * Math.log(from / to)));
  return [
    [itemIds.ITEM_DIAMOND, diamonds],
    [itemIds.ITEM_GOLD, Math.round((hourly(level).gold * diamonds) / HOUR_IN_DIAMONDS)],
  ];
}

/** What a rank brings that is better than all before. */
function rise(document: PlayerDocument, type: ArenaType, from: number, to: number): ItemPair[] {
  const { topRank = NO_RANK } = document[keyOf(type)] ?? {};
  // Without a best rank so far, the place held before the fight is the one to beat.
  const best = topRank === NO_RANK ? from : topRank;
  // Ground that was lost and won back pays nothing. With a best of 3, climbing from 10 to 5 brings
  // nothing, and reaching 2 later pays for the way from 3 to 2, which is 24 diamonds.
  if (to >= best) return [];
  document[keyOf(type)] = { ...document[keyOf(type)], topRank: to };
  return riseReward(best, to, document.level);
}

for (const type of ARENAS) {
  answerAdvert(keyOf(type), ({ document, player, world }) => {
    const now = world.now();
    todayOf(player, document, now);
    const offer = document.adv?.[keyOf(type)];
    // An offer that ends at this very moment is over. Setting ts to 0 below uses it up, so one
    // advert cannot bring two attempts.
    if (!offer || offer.ts <= now) return { code: code.ACTIVITY_END };
    offer.ts = 0;
    todayIn(document, type).storeCount++;
    return {};
  });
}

export default {
  [route.gladiatorQuery]: answer({ type: arenaType }, ({ payload: { type }, player, world }) => ({
    gladiatorQuery: viewFor(world, player, type),
  })),

  [route.gladiatorChallenge]: answer({ type: arenaType, id: filled, count: none }, (call) => {
    const { payload, player, document, world } = call;
    const { type, id } = payload;
    const now = world.now();
    // Brings the day's records up to date before attempts are counted.
    todayOf(player, document, now);
    // The id comes from the client, so it must belong to somebody whom this player has met in this
    // arena.
    const rival = hasMet(player, type, id) && world.players.get(id);
    if (!rival || !mayEnter(document, type)) return { code: code.FAIL };
    if (attemptsLeft(document, type) < 1) return { code: code.DONT_HAVE_GLADIATORCOUNT };
    // A function, because the fight may change the places: it is read once before the attack and
    // once after. Somebody without a place gets 0, since indexOf gives -1.
    const rank = () => placesIn(world, document.zoneId, type).indexOf(document.userId) + 1;
    const before = rank();
    const fight = attack(world, type, player, rival);
    // A fight that could not be held costs no attempt and pays nothing.
    if ('code' in fight) return fight;
    todayIn(document, type).useCount++;
    const breakReward = rise(document, type, before, rank());
    const { won, lost } = pays[type];
    // A victory in arena 1 that lifts the best rank from 3 to 1 brings 3 star coins, 66 diamonds
    // and the gold that goes with them.
    const reward: ItemPair[] = [[STAR_COIN, fight.win ? won : lost], ...breakReward];
    grant(document, reward);
    did(document, 'arena');
    if (fight.win) winCoupon(world, document);
    if (world.chance() < ADVERT.chance) {
      // A new offer replaces the earlier one of the same arena and leaves that of the other alone.
      document.adv = { ...document.adv, [keyOf(type)]: { ts: now + ADVERT.lasts } };
    }
    return { battle: fight.battle, reward, breakReward };
  }),

  [route.gladiatorQueryLog]: answer({ type: arenaType }, ({ payload: { type }, player }) => ({
    gladiatorQueryLog: logOf(player, type),
  })),

  [route.gloadiatorReadLog]: answer({}, ({ player }) => {
    // The entries are changed in place, in both arenas at once.
    for (const entry of ARENAS.flatMap((type) => logOf(player, type))) delete entry.noRead;
    return {};
  }),

  [route.gladiatorBuyChanllenge]: answer({ type: arenaType, count: whole }, (call) => {
    const { payload, player, document, world } = call;
    const { type, count } = payload;
    const now = world.now();
    todayOf(player, document, now);
    if (count < 1 || !mayEnter(document, type)) return { code: code.FAIL };
    const { buyCount } = document.counter.today[keyOf(type)] ?? { buyCount: 0 };
    const most = privilegesOf(document, now)(purchasesName(type)) ?? 0;
    // The limit holds for the whole day: with 2 allowed and 1 bought, asking for 2 more is refused
    // entirely.
    if (buyCount + count > most) return { code: code.ARENA_BUY_FAIL };
    const prices = getConst<number[]>('ABATTOIR_COUNT_COST', []);
    // Prices go on from what was bought today, so the steps cannot be avoided by buying one at a
    // time.
    const [[item, total]] = costOfPurchases(itemIds.ITEM_DIAMOND, prices, buyCount)(count);
    const short = spend(document, [[item, total]]);
    // Leaves before the counters change, so attempts that were not paid for are not added.
    if (short) return short;
    const today = todayIn(document, type);
    // The first number counts towards the daily limit, the second is what can be fought with.
    today.buyCount += count;
    today.storeCount += count;
    return {};
  }),
} satisfies Routes;
