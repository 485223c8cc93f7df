/*
 * Checks what calling heroes and equipment costs and who answers, by sending requests as a guest
 * and comparing the bag and the document before and after. The tests share a guest and a document
 * that are set for them by `eachNewPlayer`, and each puts in the bag what it needs. The adverts
 * need a clock that moves, so that test makes a visit of its own.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { recruitDiscountActivityId, wishActivityId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { addRecord, countOf, newThing } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import { type Guest, visitAs } from '#server/testing';
import type { ItemCount } from '#ui/rows/items';

const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_RECRUIT_COST } = itemIds;
const SECOND_ORDER = 1104;

let guest: Guest;
let document: PlayerDocument;

// The discount activity is replaced by a bare one here, so that tens cost their full price unless
// a test puts in a record.
eachNewPlayer((player) => {
  ({ guest, document } = player);
  document.activity[recruitDiscountActivityId] = { b: 1, e: -1 }; // with no discount in it
});

// One test fixes Math.random; without this the fixed value would reach the tests after it.
afterEach(() => {
  vi.restoreAllMocks();
});

const call = (id: number, num: number, isUseItem = 0) => guest.ask(route.recruit, { id, num, isUseItem });
const qualityOf = ([id]: ItemCount) => table.get('item', id).quality;

// Each case holds the request as pool, number and way of payment, then what must be gone from the
// bag.
test.each<[string, [id: number, num: number, isUseItem: number], Record<number, number>]>([
  ['three orders', [1, 3, 0], { [ITEM_RECRUIT_COST]: 3 }],
  ['ten orders', [3, 10, 0], { [ITEM_HERO_RECRUIT]: 10 }],
  ['orders as far as they reach', [3, 9, 1], { [ITEM_HERO_RECRUIT]: 9 }],
  ['diamonds for ten, whatever else there is', [3, 10, 2], { [ITEM_DIAMOND]: 2000 }],
  ['orders of the second pool', [3, 2, 3], { [SECOND_ORDER]: 2 }],
])('%s', async (_name, ask, spent) => {
  // Twelve of each order cover every case, so the way of payment decides what is spent, and not a
  // shortage.
  const held = { [ITEM_RECRUIT_COST]: 12, [ITEM_HERO_RECRUIT]: 12, [SECOND_ORDER]: 12, [ITEM_DIAMOND]: 5000 };
  for (const [id, count] of Object.entries(held)) addRecord(document, newThing(Number(id), count));
  const before = Object.keys(held).map((id) => countOf(document, Number(id)));
  const { code, recruitReward } = await call(...ask);
  expect([code, (recruitReward as ItemCount[]).length]).toEqual([0, ask[1]]);
  // What did not change is filtered out, so the comparison also shows that no other of the four
  // kinds was touched.
  const gone = Object.keys(held).map((id, i) => [id, before[i] - countOf(document, Number(id))]);
  expect(gone.filter(([, count]) => count)).toEqual(Object.entries(spent));
});

// A ten costs 2000 diamonds, and 1600 at a factor of 0.8. The first call uses up `freeTimes`, the
// second `extraTimes`, and the third pays in full, so `times` ends at 2.
test('cheaper tens are used up, those for everybody first', async () => {
  addRecord(document, newThing(ITEM_DIAMOND, 8000));
  const activity = { b: 1, e: -1, record: { discount: 0.8, freeTimes: 1, extraTimes: 1 } };
  document.activity[recruitDiscountActivityId] = activity;
  const spent: number[] = [];
  for (let i = 0; i < 3; i++) {
    const before = countOf(document, ITEM_DIAMOND);
    await call(3, 10, 2);
    spent.push(before - countOf(document, ITEM_DIAMOND));
  }
  expect(spent).toEqual([1600, 1600, 2000]);
  expect(document.activity[recruitDiscountActivityId].record).toMatchObject({ freeTimes: 0, extraTimes: 0, times: 2 });
});

// Diamonds are named as payment, but a single pull takes the free one first. The second single
// call fails, because the free pull is gone and the payment it names finds nothing to take.
test('the first pull is free and brings one of the best, whom the player keeps in mind', async () => {
  const { recruitReward, remote } = await call(3, 1, 2);
  const [[hero]] = recruitReward as ItemCount[];
  expect(qualityOf([hero, 1])).toBe(7);
  expect(remote).toMatchObject({ 'recruit.3.freeCount': 0, [`nh.had.${hero}`]: 1 });
  expect(document.recruit?.[3]).toEqual({ freeCount: 0, whc2: 30 });
  expect((await call(3, 1)).code).not.toBe(0);
});

test('the tenth piece at the latest is a good one', async () => {
  addRecord(document, newThing(itemIds.ITEM_EQUIP_RECRUIT, 20));
  // With chance fixed at 0 nine pulls bring quality 4 only, so the 6 that follows comes from the
  // count and not from luck.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  // No free pull is left, so the single call at the end is paid from the twenty pieces like the
  // nine before it.
  Object.assign(document.recruit?.[10] ?? {}, { freeCount: 0, whc2: 30 });
  const { recruitReward } = await call(10, 9);
  expect(new Set((recruitReward as ItemCount[]).map(qualityOf))).toEqual(new Set([4]));
  expect(((await call(10, 1)).recruitReward as ItemCount[]).map(qualityOf)).toEqual([6]);
  expect(document.recruit?.[10]).toMatchObject({ whc2: 20, wholeHeroCount: 10 });
});

// Refused are a list of two, one with a name twice, one without the first hero, and one with the
// id 1. After the list that is accepted, another choice is refused too.
test('three wishes are made, and who is wished for comes first', async () => {
  const [zhaoyun, machao, zhangfei, dianwei] = ['zhaoyun', 'machao', 'zhangfei', 'dianwei'].map((name) =>
    heroNamed(name),
  );
  document.activity[wishActivityId].record = { day: 1 };
  const wish = async (...ids: number[]) => (await guest.ask(route.resetWishRecruit, { ids })).code;
  const diamonds = countOf(document, ITEM_DIAMOND);
  for (const ids of [
    [zhaoyun, machao],
    [zhaoyun, machao, machao],
    [machao, zhangfei, dianwei],
    [zhaoyun, machao, 1],
  ])
    expect(await wish(...ids)).not.toBe(0);
  expect(await wish(zhaoyun, machao, zhangfei)).toBe(0);
  expect(await wish(zhaoyun, machao, dianwei)).not.toBe(0);
  // Five wishes were refused and one was accepted, so 20 diamonds in all means that a refused wish
  // costs nothing.
  expect(diamonds - countOf(document, ITEM_DIAMOND)).toBe(20);
  // The pull brings the first of the list, and his number rises to 1 while the others stay at 0.
  const { recruitReward } = await call(3, 1);
  expect([recruitReward, document.wishRecruit?.list]).toEqual([
    [[zhaoyun, 1]],
    { [zhaoyun]: 1, [machao]: 0, [zhangfei]: 0 },
  ]);
});

// The bag holds souls for exactly one purchase, so the second one fails and leaves one hero and no
// souls.
test('souls buy a hero', async () => {
  const [[soul, price]] = table.get('recruitExchange', heroNamed('zhaoyun')).cost;
  addRecord(document, newThing(soul, price));
  const buy = () => guest.ask(route.itemBuy, { cid: heroNamed('zhaoyun'), count: 1, table: 'recruitExchange' });
  expect([(await buy()).code, (await buy()).code]).toEqual([0, 4012]);
  expect([countOf(document, heroNamed('zhaoyun')), countOf(document, soul)]).toEqual([1, 0]);
});

test('the best come last, and after so many tens it is enough for today', async () => {
  addRecord(document, newThing(ITEM_HERO_RECRUIT, 100));
  const { recruitReward } = await call(3, 10);
  const qualities = (recruitReward as ItemCount[]).map(qualityOf);
  expect(qualities).toEqual([...qualities].sort((a, b) => a - b));
  // The day's counter is set by hand instead of calling twenty tens. Nine at once still go
  // through, as the limit looks only at calls of exactly ten.
  document.counter.today.recruitTenAcer = 20;
  expect((await call(3, 10)).code).toBe(21403);
  expect((await call(3, 9)).code).toBe(0);
});

// 0 and 11 lie just outside the allowed one to ten; 11 and 2 are refused as pools.
test.each([
  [3, 0],
  [3, 11],
  [11, 1],
  [2, 1],
])('pool %i is not called %i times', async (id, num) => {
  expect((await call(id, num)).code).not.toBe(0);
});

test('adverts call somebody ten times a day, with a rest in between', async () => {
  let now = Date.UTC(2027, 0, 4, 1);
  const { guest, end } = await visitAs('midway', { now: () => now });
  // The request asks for five, yet one comes: the answer takes the number from a constant and not
  // from the arguments.
  const watch = async () =>
    (await guest.ask(route.watchAdv, { type: 'recruit', args: { id: 1, num: 5 } })).recruitReward;
  expect([await watch(), await watch()]).toEqual([[expect.anything()], undefined]);
  // Nine more after the first make ten. Ten minutes are exactly the rest between two adverts, so
  // each is allowed at the very moment the rest ends. The eleventh fails although it has waited as
  // well, and a day later the count starts again.
  for (let i = 1; i < 10; i++) {
    now += 10 * OneMinute;
    expect(await watch()).toHaveLength(1);
  }
  now += 10 * OneMinute;
  expect(await watch()).toBeUndefined();
  now += OneDay;
  expect(await watch()).toHaveLength(1);
  await end();
});
