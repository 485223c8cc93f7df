/*
 * Plays a visitor through the festival shops by way of the routes, and compares the codes he gets
 * with what the server's document then holds. The clock and the visit are shared by the whole
 * module: enter sets both anew, so it has to run before the other helpers are used, and afterEach
 * ends the visit. Claims and payments go through small helpers that return just the code, while
 * wait moves the clock on and syncs.
 */
import { afterEach, expect, test } from 'vitest';
import { bundlesOf } from '#activity/bundles';
import { heroNamed } from '#content/tables/cast';
import { midAutumnIds, moonGiftIds, pirateId, runeSandId, runicId, themeIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { giftsOf } from '#festivals/themeGifts/records';
import { code } from '#framework/code';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { table } from '#framework/table';
import { OneDay, OneSecond } from '#framework/time/serverTime';
import { route } from '#net/route';
import { SOLD_OUT } from '#server/activities';
import { countOf, grant, newHero, newThing } from '#server/bag';
import { type Visit, visitAs } from '#server/testing';

/** In China it is ten in the morning. */
const TEN = Date.UTC(2027, 0, 5, 2);
const NO_HEROES = 350;

let now = TEN;
let visit: Visit;
afterEach(() => visit.end());

async function enter(...runs: number[]): Promise<void> {
  now = TEN;
  // The clock is handed over as a function, so a later change of now reaches the server without a
  // new visit.
  visit = await visitAs('midway', { now: () => now, runs });
}
const claim = async (actId: number, args: unknown) =>
  (await visit.guest.ask(route.claimActivity, { actId, args })).code;
/**
 * The clock has to move before the sync, which is the request that meets the new day. The zone is
 * in minutes and negative to the east: -480 is eight hours ahead of UTC, so 02:00 there is ten
 * o'clock here.
 */
const wait = async (days: number) => {
  now += days * OneDay;
  await visit.guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
};
const recordOf = <T>(id: number) => visit.document.activity[id]?.record as T;
/**
 * The code returned is that of the payment itself. The queryEntry after it is asked in either
 * case, so that records are read only once it has been answered.
 */
const pay = async (id: number, chargeType: number, subId: number) => {
  const reply = await visit.guest.ask(route.pay, { id, channel: 'default', chargeType: `${chargeType}`, subId });
  await visit.guest.ask(route.queryEntry);
  return reply.code;
};

test('a seal breaks for what is done on its day, and yesterday’s goods are not sold', async () => {
  const { taskShop } = midAutumnIds;
  await enter(taskShop);
  const [{ id, sType = 0, score = 0 }] = bundlesOf(taskShop, 1);
  const buy = () => claim(taskShop, { shopId: id, count: 1 });
  expect(await buy()).toBe(code.CANT_CLAIM);
  // The score is written straight into the counter instead of being earned by deeds. Exactly the
  // required score is enough, as the shop refuses only what is below it.
  visit.document.counter.sysScore = { [sType]: score };
  expect([await buy(), await buy()]).toEqual([0, SOLD_OUT]);
  await wait(1);
  // With the scores emptied the seal would be closed again, yet the answer is SELL_OUT and not
  // CANT_CLAIM: that the goods are of another day is found out before the seal is looked at.
  expect([visit.document.counter.sysScore, await buy()]).toEqual([{}, code.SELL_OUT]);
});

test('a hamper and a theme gift are sold once, for their own price and no other', async () => {
  await enter(moonGiftIds.packs, themeIds.hub);
  // The same price is tried on two hampers. It is not that of the second, so nothing is sold; for
  // the first it is right.
  expect([await pay(payFor(6), moonGiftIds.packs, 2), await pay(payFor(6), moonGiftIds.packs, 1)]).toEqual([
    code.SDK_PAY_FAILED,
    0,
  ]);
  expect(await pay(payFor(6), moonGiftIds.packs, 1)).toBe(code.INVEST_HASBUY);
  expect(recordOf(moonGiftIds.packs)).toMatchObject({ recharge: { 1: 1 } });

  const [painted, , forDiamonds] = giftsOf(themeIds.hub);
  const yuan = painted.rids?.[0] ?? 0;
  expect([await pay(yuan, themeIds.hub, painted.id), await pay(yuan, themeIds.hub, painted.id)]).toEqual([0, SOLD_OUT]);
  // A gift with a price in money cannot be had by a plain claim, even after it was bought, while
  // the one for diamonds is claimed and not paid for.
  expect([await claim(themeIds.hub, painted.id), await claim(themeIds.hub, forDiamonds.id)]).toEqual([code.FAIL, 0]);
  expect(await claim(themeIds.hub, forDiamonds.id)).toBe(SOLD_OUT);
  await wait(1);
  expect(recordOf(themeIds.hub)).toEqual({ day: 2, claim: { 4: 1, 5: 1, 6: 1 } });
  // On the first day the repeated claim was SOLD_OUT; on the second the same gift is refused with
  // another code.
  expect(await claim(themeIds.hub, forDiamonds.id)).toBe(21851);
});

test('the pirate sells each good once, some behind the one before, some to the honoured', async () => {
  await enter(pirateId);
  grant(visit.document, [[itemIds.ITEM_DIAMOND, 5000]]);
  const diamonds = () => countOf(visit.document, itemIds.ITEM_DIAMOND);
  const before = diamonds();
  const codes: unknown[] = [];
  // The claims go one after another, as each depends on those before: good 2 is refused until good
  // 1 is bought, and passes when it is asked for again.
  for (const id of [2, 1, 1, 2, 8, 99]) codes.push(await claim(pirateId, id));
  expect(codes).toEqual([code.CANT_CLAIM, 0, SOLD_OUT, 0, code.VIP_NOET_ENOUGH, code.FAIL]);
  const [first, second] = [1, 2].map((id) => table.getFromGroup('exchangeDiscount', pirateId, id).cost[0][1]);
  // Of six claims two succeeded, and only their prices may be gone; the refused ones must cost
  // nothing.
  expect(before - diamonds()).toBe(first + second);
});

test('a rune that is exchanged gives back what it has eaten', async () => {
  const { exchange } = midAutumnIds;
  await enter(exchange); // the server binds the world's own tables
  const [offer] = Object.values(table.getGroup('actExchangeHero', exchange) ?? {});
  const given = runicId(5, 1, 1);
  // The offer is turned into one that takes a single rune and pays a diamond. As the reward holds
  // no sand, any sand that is gained must come from the rune.
  changeRow('actExchangeHero', [exchange, offer.id], {
    ...{ toCostType: ITEM_CLASS.Runic, toCostHero: [], toCostSame: [[given, 1]] },
    fixedReward: [[itemIds.ITEM_DIAMOND, 1]],
  });
  const { document } = visit;
  document.inventory[99001] = { ...newThing(given), level: 3 };
  const sand = countOf(document, runeSandId(1));
  expect(await claim(exchange, { id: offer.id, heros: { 99001: 1 } })).toBe(0);
  expect(countOf(document, runeSandId(1))).toBeGreaterThan(sand);
});

test('an exchange takes who fits, gives back what he has learnt, and is told to everybody', async () => {
  const { exchange } = midAutumnIds;
  await enter(exchange);
  const { document, guest } = visit;
  const [PANG, GAN, LOCKED] = ['99001', '99002', '99003'];
  // Two in one stack at level 5: the count lets the test ask for too many and later leave one
  // behind, and the level is what gives experience back.
  document.inventory[PANG] = newHero(heroNamed('pangtong'), { cnt: 2, level: 5 });
  document.inventory[GAN] = newHero(heroNamed('ganning'));
  document.inventory[LOCKED] = newHero(heroNamed('zuoci'), { isLock: true });
  const give = (heros: Record<string, number>) => claim(exchange, { id: 1, heros });
  // Refused in turn: nobody, more than the stack holds, one hero too few, a locked hero as the
  // second, and two of the same with none of the other.
  expect([
    await give({}),
    await give({ [PANG]: 3 }),
    await give({ [PANG]: 1 }),
    await give({ [PANG]: 1, [LOCKED]: 1 }),
    await give({ [PANG]: 2, [GAN]: 0 }),
  ]).toEqual([NO_HEROES, NO_HEROES, NO_HEROES, NO_HEROES, NO_HEROES]);

  const experience = countOf(document, itemIds.ITEM_HERO_EXP);
  const rare = countOf(document, heroNamed('huatuo'));
  expect(await give({ [PANG]: 1, [GAN]: 1 })).toBe(0);
  // One is taken from each stack: the stack of two keeps one, and the stack of one is removed from
  // the inventory instead of staying with a count of 0.
  expect([
    document.inventory[PANG].cnt,
    document.inventory[GAN],
    countOf(document, heroNamed('huatuo')) - rare,
  ]).toEqual([1, undefined, 1]);
  expect(countOf(document, itemIds.ITEM_HERO_EXP)).toBeGreaterThan(experience);
  now += 5 * OneSecond;
  // The list must hold exactly one notice, so the five refused attempts have told nobody anything.
  expect((await guest.ask(route.getHistoryNotice, { type: 'actExchHero' })).historyNotice).toEqual([
    { msg: ['holidayExchangeHero', document.nickName, `@#item_${heroNamed('huatuo')}_name`] },
  ]);
});
