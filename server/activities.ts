/**
 * Activities on the server: their families share a route and the orders that name them. Each says what it takes, and nothing
 * else reaches it; what does not run is refused here.
 *
 *     answerActivity('smashEgg', fields({ act: oneOf('smash') }), ({ activity, document }) => …);
 *     sellActivity('smashEgg', { payIds: …, deliver: … });                        for money
 *     sellBundles('magicStore');                                                  for diamonds and things
 */
import { type Bundle, bundlesOf } from '#activity/bundles';
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import type { ActivityRecord, ActivityRow } from '#activity/records';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { PayRow } from '#ui/costs/prices';
import type { ItemCount } from '#ui/rows/items';
import type { Call } from './answer.ts';
import { grant, type ItemPair, spend } from './bag.ts';
import { eachMorningOf } from './calendar.ts';
import { type Check, fields, optional, type Passed, whole } from './checks.ts';
import { type Order, type Sale, sellFamily } from './selling.ts';
import type { World } from './world.ts';

export interface Running {
  row: ActivityRow;
  /** the player's record, to read and to change */
  activity: ActivityRecord;
}

/** One that runs now, or shows its results. */
export function runningActivity(document: PlayerDocument, id: number | string, now: number): Running | undefined {
  const row = table.get('activity', id, null);
  const activity = Object.hasOwn(document.activity, id) ? document.activity[id] : undefined;
  return row && activity && stateAt(activity, now).state !== StateEnum.DISABLE ? { row, activity } : undefined;
}

/** All of a family that run: who counts what somebody does elsewhere. */
export const runningOf = (document: PlayerDocument, clientType: string, now: number): Running[] =>
  Object.keys(document.activity).flatMap((id) => {
    const running = runningActivity(document, id, now);
    return running?.row.clientType === clientType ? running : [];
  });

// What players ask for

interface Claim<Args> extends Call<{ actId: number; args: Args }>, Running {}

type Answer<Args> = (claim: Claim<Args>) => Record<string, unknown>;

interface Family {
  takes: Check<unknown>;
  answer: Answer<unknown>;
  /** also while it does not run */
  isAlways?: boolean;
}

const families = new Map<string, Family>();
const SHOP = 'shop';
/** The reply says that there are no more of them. */
export const SOLD_OUT = 4204;

/** Where a family has several answers, each takes commands of its own, and all but one have a name. */
export function answerActivity<Args>(clientType: string, takes: Check<Args>, answer: Answer<Args>, name = ''): void {
  families.set(`${clientType} ${name}`, { takes, answer: answer as Answer<unknown> });
}

/** The same for what clients also ask before it begins and after its end, such as who has won. */
export function answerAlways<Args>(clientType: string, takes: Check<Args>, answer: Answer<Args>, name: string): void {
  families.set(`${clientType} ${name}`, { takes, answer: answer as Answer<unknown>, isAlways: true });
}

/** Who takes this. */
export const familyOf = (clientType: string, args: unknown): Family | undefined =>
  [...families].find(([key, { takes }]) => key.startsWith(`${clientType} `) && takes(args))?.[1];

// What is sold for money

interface ActivityOrder extends Omit<Order, 'row' | 'name'> {
  row: ActivityRow;
}

interface ActivitySale extends ActivityOrder, Running {
  /** what is paid */
  pay: PayRow;
  document: PlayerDocument;
  now: number;
  world: World;
}

interface ActivityGoods {
  /** rows of "pay" that buy what is ordered; none when there is no such thing */
  payIds(order: ActivityOrder): readonly number[];
  /** why this player may not buy it now: the code of the reply */
  refuse?(sale: ActivitySale): number | undefined;
  /** Changes record and document, and says what comes into the bag. */
  deliver(sale: ActivitySale): readonly ItemCount[];
}

/** The order names the activity: its `chargeType` begins with the id, and more words may follow, each behind a "_". */
export function sellActivity(clientType: string, { payIds, refuse, deliver }: ActivityGoods): void {
  const rowOf = ({ name = '' }: Order) => table.get('activity', name);
  const saleOf = (sale: Sale): ActivitySale => {
    // what was ordered in the last moment is delivered all the same
    const activity = sale.document.activity[sale.name ?? ''] ?? {};
    return { ...sale, row: rowOf(sale), activity, pay: sale.row };
  };
  sellFamily(clientType, {
    payIds: (order) => payIds({ ...order, row: rowOf(order) }),
    refuse: (sale) =>
      runningActivity(sale.document, sale.name ?? '', sale.now) ? refuse?.(saleOf(sale)) : code.ACTIVITY_END,
    deliver: (sale) => deliver(saleOf(sale)),
  });
}

// What is sold for diamonds and things

/** What a record holds of its shop. */
interface Stock {
  /** whose goods are on sale, from 1 */
  day?: number;
  /** what is left of each */
  shops?: Record<string, { count: number }>;
}

/** Whoever taps at midnight still sees yesterday's. */
const isOfOtherDay = (activity: number, shopId: number): boolean =>
  Object.values(table.getGroup('activityShop', activity) ?? {}).some((goods) => Object.hasOwn(goods, shopId));

const purchase = fields({ shopId: whole, count: optional(whole) });
type Purchase = Claim<Passed<typeof purchase>> & { bundle: Bundle };

/** The last day with goods of its own, up to this one; 0 before the first of them. */
const lastDayWithGoods = (activity: number, day: number): number =>
  Math.max(
    0,
    ...Object.keys(table.getGroup('activityShop', activity) ?? {})
      .map(Number)
      .filter((other) => other <= day),
  );

/**
 * The goods of an activity (`src/activity/bundles.ts`): those of its day, until the next morning that has others. `refuse`
 * knows of more conditions than stock, level, VIP and price: the code of the reply.
 */
export function sellBundles(clientType: string, refuse?: (purchase: Purchase) => number | undefined): void {
  eachMorningOf(
    clientType,
    ({ activity, row, day: today, passed }) => {
      const day = lastDayWithGoods(row.id, today);
      const { shops: left }: Stock = activity.record ?? {};
      // who comes late finds what has been there since that day
      if (!day || (left && day <= today - passed)) return;
      const shops = Object.fromEntries(bundlesOf(row.id, day).map(({ id, times = 1 }) => [id, { count: times }]));
      activity.record = { ...activity.record, day, shops };
    },
    SHOP,
  );
  answerActivity(
    clientType,
    purchase,
    (claim) => {
      const { activity, row, document, payload } = claim;
      const { shopId, count = 1 } = payload.args;
      const { day = 1, shops = {} }: Stock = activity.record ?? {};
      const bundle = bundlesOf(row.id, day).find(({ id }) => id === shopId);
      const left = Object.hasOwn(shops, shopId) ? shops[shopId].count : 0;
      if (!bundle && isOfOtherDay(row.id, shopId)) return { code: code.SELL_OUT };
      if (!bundle || count < 1) return { code: code.FAIL };
      if (count > left) return { code: SOLD_OUT };
      const { minLv = 0, maxLv = document.level, vipLimit = 0, price } = bundle;
      if (document.level < minLv || document.level > maxLv) return { code: code.LEVEL_OPEN };
      if (document.vip < vipLimit) return { code: code.VIP_NOET_ENOUGH };
      const refusal = refuse?.({ ...claim, bundle });
      if (refusal) return { code: refusal };
      const all = (items: readonly ItemCount[]) => items.map(([id, each]): ItemPair => [id, each * count]);
      const short = spend(document, all(price));
      if (short) return short;
      activity.record = { ...activity.record, shops: { ...shops, [shopId]: { count: left - count } } };
      const reward = all(bundle.reward);
      grant(document, reward);
      return { reward };
    },
    SHOP,
  );
}
