/** Packages of which a whole realm has only a few: whoever looks at them sees each purchase. */
import { costsOf, type Offer } from '#activity/offers/offers';
import type { ActivityRecord } from '#activity/records';
import { packagesOf } from '#festivals/packages/records';
import {
  CHANNEL,
  ownMilestones,
  type RealmRecord,
  realmMilestones,
  type Sold,
  vipNeedOf,
} from '#festivals/realmPackages/records';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { OneMinute } from '#framework/time/serverTime';
import { answerActivity, SOLD_OUT, sellActivity } from '#server/activities';
import { grant, spend } from '#server/bag';
import { isFollowed, tellChannel } from '#server/channels';
import { either, fields, oneOf, whole } from '#server/checks';
import { pairs } from '#server/packages';
import { countMoney, countSales } from '#server/purchases';
import { often } from '#server/town/clock';
import { livelyRealms } from '#server/town/people';
import { stateOf, type World } from '#server/world';

const FAMILY = 'zoneLimitPackage';

/** By realm, activity and its beginning: each time it comes, all of it is there anew. */
const salesOf = stateOf('realm packages', (_world: World) => new Map<string, Record<string, number>>());

/** Early birds have been there before anybody looks. */
function soldOf(world: World, zone: number, activity: number, begin = 0): Record<string, number> {
  // Without a beginning, 0 stands in the key.
  const key = `${zone} ${activity} ${begin}`;
  const sales = salesOf(world);
  // The first look fills in the early sales. Everybody in the realm then works on this same
  // object, so a change to it counts for all.
  const sold =
    sales.get(key) ?? Object.fromEntries(packagesOf({ id: activity }).map(({ id, early = 0 }) => [id, early]));
  sales.set(key, sold);
  return sold;
}

/**
 * Changes the shared count and sends a copy of all counts, so that later sales do not alter what
 * was sent. Purchases for diamonds, for money and by townspeople all pass through here.
 */
function sellOne(world: World, zone: number, { id }: Offer, sold: Record<string, number>): void {
  sold[id]++;
  tellChannel(world, zone, CHANNEL, { [CHANNEL]: { ...sold } satisfies Sold });
}

/** Why nobody, or this player, gets one more. */
function refuse(offer: Offer, sold: Sold, { record }: ActivityRecord): number | undefined {
  const { claim = {} }: RealmRecord = record ?? {};
  const { id, times = 1, totalTimes = 0 } = offer;
  // The player's own limit comes first, so who has reached it hears that even when the stock is
  // gone too. An offer without times may be bought once.
  if ((claim[id] ?? 0) >= times) return code.INVEST_HASBUY;
  return sold[id] >= totalTimes ? SOLD_OUT : undefined;
}

/**
 * Puts a new record in place of the old one. A record read before this call still shows the old
 * number.
 */
function countOne({ id }: Offer, activity: ActivityRecord): void {
  const record: RealmRecord = activity.record ?? {};
  activity.record = { ...record, claim: { ...record.claim, [id]: (record.claim?.[id] ?? 0) + 1 } };
}

countSales(FAMILY, countMoney());

/**
 * The id is a number in a request but a word in an order, so both are compared as text.
 */
const find = (activity: number, id: unknown) =>
  packagesOf({ id: activity }).find((offer) => String(offer.id) === String(id));

// The way for money. It shares refusal and counting with the purchase for diamonds below, but
// returns the contents where that one grants them itself.
sellActivity(FAMILY, {
  payIds: ({ row, words }) => find(row.id, words[0])?.chargeId ?? [],
  refuse({ row, words, activity, document, world }) {
    const offer = find(row.id, words[0]);
    return offer ? refuse(offer, soldOf(world, document.zoneId, row.id, activity.b), activity) : code.FAIL;
  },
  deliver({ row, words, activity, document, world }) {
    const offer = find(row.id, words[0]);
    if (!offer) return [];
    countOne(offer, activity);
    sellOne(world, document.zoneId, offer, soldOf(world, document.zoneId, row.id, activity.b));
    return pairs(offer.rewards);
  },
});

/**
 * Each act has its own shape, so that times is there for claim alone, and checking act tells the
 * code below which fields it has.
 */
const query = fields({ act: oneOf('query') });
const wish = fields({ act: oneOf('buy', 'rclaim'), id: whole });
const share = fields({ act: oneOf('claim'), id: whole, times: whole });

answerActivity(FAMILY, either(either(query, share), wish), ({ payload: { args }, activity, row, document, world }) => {
  const sold = soldOf(world, document.zoneId, row.id, activity.b);
  const record: RealmRecord = activity.record ?? {};
  if (args.act === 'query') return { act: { ...sold } };

  if (args.act === 'buy') {
    const offer = find(row.id, args.id);
    // An offer without a price in items cannot be bought here.
    if (!offer || !costsOf(offer).length) return { code: code.FAIL };
    const refusal = refuse(offer, sold, activity);
    if (refusal) return { code: refusal };
    // The level is looked up by the number already bought, so it can rise from one purchase to the
    // next.
    if (document.vip < vipNeedOf(offer, record.claim?.[offer.id] ?? 0)) return { code: code.VIP_NOET_ENOUGH };
    // Everything that can refuse lies before or in this step. Only then is the purchase counted,
    // told to the realm and granted.
    const short = spend(document, pairs(costsOf(offer)));
    if (short) return short;
    countOne(offer, activity);
    sellOne(world, document.zoneId, offer, sold);
    const reward = pairs(offer.rewards);
    grant(document, reward);
    return { reward };
  }

  if (args.act === 'claim') {
    const { id, times } = args;
    const mark = realmMilestones(row.id, id).find((mark) => mark.times === times);
    // The sales of the whole realm count, not those of the player: at 96 sold, mark 50 is due to
    // each player once, mark 100 to nobody.
    if (!mark || (sold[id] ?? 0) < times || record.reward?.[id]?.[times]) return { code: code.CANT_CLAIM };
    // Each level is copied, so that marks of other packages and other marks of this one are kept.
    activity.record = { ...record, reward: { ...record.reward, [id]: { ...record.reward?.[id], [times]: 1 } } };
    const reward = pairs(mark.rewards);
    grant(document, reward);
    return { reward };
  }

  // Only rclaim is left here. It is measured by the player's own count, not by the realm's sales.
  const mark = ownMilestones(row.id).find(({ id }) => id === args.id);
  if (!mark || (record.count ?? 0) < mark.charge || record.rclaim?.[mark.id]) return { code: code.CANT_CLAIM };
  activity.record = { ...record, rclaim: { ...record.rclaim, [mark.id]: 1 } };
  const reward = pairs(mark.rewards);
  grant(document, reward);
  return { reward };
});

/** People buy too, mostly while somebody hesitates; the last one is left to whoever plays. */
function rush(world: World, zone: number, chance: () => number): void {
  for (const { id, clientType } of Object.values(table.getAll('activity') ?? {})) {
    // The beginning of the activity is known from a player's document only. Without a visitor of
    // this realm who has it, nothing is sold.
    const visitor = [...world.visitors].find(({ document }) => document.zoneId === zone && document.activity[id]);
    if (clientType !== FAMILY || !visitor) continue;
    const sold = soldOf(world, zone, id, visitor.document.activity[id].b);
    // Offers drop out with one left: of 96, townspeople buy up to the 95th. If none remains, the
    // index finds nothing and no sale is made.
    const left = packagesOf({ id }).filter(({ id, totalTimes = 0 }) => sold[id] < totalTimes - 1);
    const offer = left[Math.floor(chance() * left.length)];
    if (offer) sellOne(world, zone, offer, sold);
  }
}

often('rush sale', OneMinute / 4, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    const isWatched = isFollowed(world, zone, CHANNEL);
    // While somebody follows the sales, a rush comes in 60 of 100 cases, otherwise in one.
    if (chance() < (isWatched ? 0.6 : 0.01)) rush(world, zone, chance);
  }
});
