/*
 * Plays a paying visitor through the offers where something is chosen, collected or saved up. Each
 * test calls `open` with the activities it needs and gets helpers bound to that one visit: `pay`
 * buys and waits for the bill, `claim` asks for a gift, `has` counts in the bag and `pass` moves
 * the days on. Most expectations are lists of reply codes in the order of the requests, and that
 * order matters, because each step builds on what the earlier ones left in the record.
 */
import { afterEach, expect, test } from 'vitest';
import type { OfferRecord } from '#activity/offers/offers';
import { heroNamed } from '#content/tables/cast';
import { choiceIds, giftShopIds, orderIds, packageIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { packagesOf } from '#festivals/packages/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { SOLD_OUT } from '#server/activities';
import { countOf, grant, spend } from '#server/bag';
import { winCoupon } from '#server/coupons';
import { lettersOf } from '#server/letters';
import { visitAs } from '#server/testing';
import type { Player } from '#server/world';

type Visit = Awaited<ReturnType<typeof visitAs>>;
/**
 * Kept outside the tests so that the visit can be ended after each of them, also after one that
 * failed.
 */
let visit: Visit;
let now: number;
afterEach(() => visit.end());

async function open(...runs: number[]) {
  now = Date.now();
  visit = await visitAs('somebody', { runs, now: () => now });
  const { guest, document } = visit;
  // Hands out the stored record itself, so a test can write into it. When there is none yet, the
  // empty object is a throwaway and writes to it are lost.
  const recordOf = (id: number): OfferRecord => document.activity[id].record ?? {};
  // `subId` says what is bought for the money: the chosen things, or the gift that is ordered.
  const pay = async (id: number, chargeType = 'undefined', subId?: string) => {
    const { code } = await guest.ask(route.pay, { id, channel: 'default', chargeType, subId });
    await guest.ask(route.queryEntry); // the bill is settled by then
    return code;
  };
  const claim = async (actId: number, args?: unknown) => (await guest.ask(route.claimActivity, { actId, args })).code;
  const has = (thing: number) => countOf(document, thing);
  // Moves the clock first and then syncs, so that the server notices the new day.
  const pass = async (days: number) => {
    now += days * OneDay;
    await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  };
  return { ...visit, recordOf, pay, claim, has, pass };
}

const { chosen, cloths, clothSums, bonds } = choiceIds;
const { series, toad, coupons, gong, granary } = giftShopIds;
const PACK_OF_30 = 2;

test('a package brings exactly what was chosen; a choice that lies buys nothing', async () => {
  const { pay, claim, has, recordOf, document } = await open(chosen);
  const [, offer] = packagesOf({ id: chosen });
  // A good choice is one number followed by three different ones. Each entry breaks this in its
  // own way: nothing at all, a number out of range, too few, too many, one twice, a letter, a
  // negative number, and 02 instead of 2.
  const lies = ['', '9_0_1_2', '0_0_1', '0_0_1_2_3', '0_1_1_2', '0_0_1_9', '0_0_1_x', '-1_0_1_2', '0_0_1_02'];
  const refused = [];
  for (const choice of lies) refused.push(await pay(payFor(30), `${chosen}_2_${choice}`));
  // The set shrinks equal codes to one, so this demands the same refusal for every lie and no
  // trace in the record.
  expect([new Set(refused), recordOf(chosen).claim ?? {}]).toEqual([new Set([code.SDK_PAY_FAILED]), {}]);

  const [souls, iron] = [has(itemIds.ITEM_HERO_SOUL), has(itemIds.ITEM_ARMOR_STUFF)];
  // The three picks 2, 0 and 1 are in no order, and the first two things of the list still arrive
  // in full.
  expect(await pay(payFor(30), `${chosen}_2_1_2_0_1`)).toBe(0);
  const [[, soulsIn], [, ironIn]] = offer.selectReward ?? [];
  expect([has(itemIds.ITEM_HERO_SOUL) - souls, has(itemIds.ITEM_ARMOR_STUFF) - iron]).toEqual([soulsIn, ironIn]);

  grant(document, [[itemIds.ITEM_DIAMOND, 1080]]);
  const codes = [];
  // Package 2 is sold for money and cannot be claimed, and the next choice is one number short.
  // The good choice then works twice, and the third time the limit stops it.
  for (const args of ['2_0_0_1_2', '1_0_0_1', '1_0_0_1_2', '1_0_0_1_2', '1_0_0_1_2'])
    codes.push(await claim(chosen, args));
  expect(codes).toEqual([code.FAIL, code.FAIL, 0, 0, code.INVEST_HASBUY]);
});

test('gifts in cloth: tier after tier, a whole one only untouched; the next day has its own, and sums bring boxes', async () => {
  const { pay, claim, recordOf, pass, document } = await open(cloths, clothSums);
  // An order names one gift as `id_4`, or a whole tier as `day_1_2`, which is day 1 and tier 2.
  const buy = (yuan: Parameters<typeof payFor>[0], order: string) => pay(payFor(yuan), `${cloths}`, order);
  expect(recordOf(cloths)).toEqual({ claim: {}, day: 1 });
  const first = [
    await buy(30, 'id_4'), // of the second tier
    await buy(6, 'id_7'), // of another day
    await buy(6, 'id_3'), // for the price of another one
    await buy(6, 'id_1'),
    await buy(6, 'id_1'),
    await buy(30, 'day_1_1'),
    await buy(12, 'id_2'),
    await buy(18, 'id_3'),
  ];
  document.vip = 0;
  first.push(await buy(128, 'day_1_2'));
  // In the order of the purchases above. The whole first tier is refused as already bought because
  // gift 1 was taken from it; gifts 2 and 3 can still be had one by one.
  expect(first).toEqual([
    ...[code.FAIL, code.ACTIVITY_END, code.SDK_PAY_FAILED, 0, code.INVEST_HASBUY, code.INVEST_HASBUY, 0, 0],
    code.VIP_NOET_ENOUGH,
  ]);
  document.vip = 1;
  // Three single gifts of the first tier and the three that the whole second tier brings.
  expect([await buy(128, 'day_1_2'), Object.keys(recordOf(cloths).claim ?? {}).length]).toEqual([0, 6]);

  const box = (id: number) => claim(clothSums, { act: 'claim', id });
  // Only what was really sold counts: 6 + 12 + 18 + 128.
  expect(recordOf(clothSums).chargeNum).toBe(164);
  // Box 2 opens once; the second try and the other two boxes get the same refusal.
  expect([await box(2), await box(2), await box(3), await box(9)]).toEqual([0, ...new Array(3).fill(code.CANT_CLAIM)]);
  await pass(1);
  // Yesterday's gift is gone, gift 7 has its day now, and the tier of day 3 is still to come.
  expect([await buy(18, 'id_3'), await buy(6, 'id_7'), await buy(30, 'day_3_1')]).toEqual([
    ...[code.ACTIVITY_END, 0, code.ACTIVITY_END],
  ]);
});

test('one hero for the sum, or all that are shown; who forgets to choose gets the first one by letter', async () => {
  const { pay, claim, has, pass, server, document } = await open(bonds, ...orderIds);
  const [first, second, all] = orderIds;
  const HUNDREDS = [7, 4]; // 328 and 98
  for (const pack of HUNDREDS) await pay(pack);
  // The sum is 426 by now. Choice 4 is refused, choice 2 is granted and shuts out choice 1, and
  // the second order is not yet reached.
  expect([await claim(first, 4), await claim(first, 2), await claim(first, 1), await claim(second, 0)]).toEqual([
    ...[code.CANT_CLAIM, 0, code.ALREADY_CLAIMED, code.CANT_CLAIM],
  ]);
  expect(has(heroNamed('sunce'))).toBe(1);
  await pay(8); // 648
  // With 648 more the sum is 1074, and a single claim brings both heroes.
  expect([await claim(all, 0), await claim(all, 1), has(heroNamed('menghuo')), has(heroNamed('zhurong'))]).toEqual([
    ...[code.CANT_CLAIM, 0, 1, 1],
  ]);
  await pass(8);
  const letters = [...lettersOf(server.world.players.get(document.userId) as Player).values()];
  // Flattened to bare item ids, so it does not matter how many letters the things are spread over.
  const sent = letters.flatMap(({ attach = [] }) => attach.map(([thing]) => thing));
  expect(sent).toEqual(expect.arrayContaining([heroNamed('guanyu'), heroNamed('zhaoyun')]));
  expect(sent).not.toContain(heroNamed('machao'));
});

test('each day on which something is paid is a post, however far they lie apart', async () => {
  const { pay, claim, recordOf, pass } = await open(series);
  for (const pack of [1, PACK_OF_30]) await pay(pack);
  await pass(2);
  await pay(1);
  // Posts are numbered by paying days, not by the calendar: 6 and 30 fall on the first, and the 6
  // paid two days later open post 2 and not 3.
  expect(recordOf(series)).toMatchObject({ 1: { count: 36, isClaim: 0 }, 2: { count: 6, isClaim: 0 } });
  expect([await claim(series, 2), await claim(series, 2), await claim(series, 3)]).toEqual([
    ...[0, code.CANT_CLAIM, code.CANT_CLAIM],
  ]);
});

test('the toad gives back more than it takes, as often as the sum allows', async () => {
  const { pay, claim, has, document, guest } = await open(toad);
  grant(document, [[itemIds.ITEM_DIAMOND, 1000]]);
  // Diamonds alone are not enough; something has to be paid first.
  expect(await claim(toad)).toBe(code.CANT_CLAIM);
  await pay(PACK_OF_30);
  // Counted after the payment, so that whatever the purchase brings does not blur the sum below.
  const before = has(itemIds.ITEM_DIAMOND);
  const { reward } = await guest.ask(route.claimActivity, { actId: toad });
  const [[, drawn]] = reward as [[number, number]];
  // Each go takes 100 and gives back between 101 and 200.
  expect(has(itemIds.ITEM_DIAMOND)).toBe(before - 100 + drawn);
  expect(drawn > 100 && drawn <= 200).toBe(true);
  // The 30 paid allow two goes, and the first one was used above.
  expect([await claim(toad), await claim(toad)]).toEqual([0, code.CANT_CLAIM]);
});

test('a slip is worth something by itself, or with a purchase for its price; arenas bring more', async () => {
  const { pay, claim, recordOf, document, server } = await open(coupons);
  // Puts one slip of each of two kinds straight into the stored record.
  recordOf(coupons).coupons = { 1: 1, 3: 1 };
  expect([await claim(coupons, [1]), await claim(coupons, [1]), await claim(coupons, [3])]).toEqual([
    ...[0, code.CANT_CLAIM, code.CANT_CLAIM],
  ]);
  await pay(1);
  // Slip 3 needs a purchase at its own price: the 6 paid here do not release it, the 30 paid next
  // do.
  expect(await claim(coupons, [3])).toBe(code.CANT_CLAIM);
  await pay(PACK_OF_30);
  expect([await claim(coupons, [3]), await claim(coupons, [3])]).toEqual([0, code.CANT_CLAIM]);
  winCoupon(server.world, document);
  // Both slips are used up by now, so the one that is left is the one just won.
  expect(Object.values(recordOf(coupons).coupons ?? {}).reduce((sum, count) => sum + count, 0)).toBe(1);
});

test('diamonds count wherever they are spent, and goods of the gong are sold once', async () => {
  const { claim, recordOf, document } = await open(granary, gong, packageIds.day);
  grant(document, [[itemIds.ITEM_DIAMOND, 2000]]);
  expect([
    await claim(gong, { shopId: 1 }),
    await claim(gong, { shopId: 1 }),
    await claim(gong, { shopId: 4 }),
  ]).toEqual([...[0, SOLD_OUT, code.VIP_NOET_ENOUGH]]);
  // Only the purchase that went through counts; the two refused ones spent nothing.
  expect(recordOf(granary).count).toBe(200);
  expect(await claim(granary, 1)).toBe(code.CANT_CLAIM);
  // Spent directly and not in a shop, yet it counts as well: 200 + 300 make 500, and the first
  // gift opens.
  spend(document, [[itemIds.ITEM_DIAMOND, 300]]);
  expect([await claim(granary, 1), await claim(granary, 1)]).toEqual([0, code.CANT_CLAIM]);
});
