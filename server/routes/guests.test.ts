/*
 * Plays the guest activities, the shop, favoured heroes and the discount for payers against a test
 * server, as one visiting player. Most tests go through a shared helper that asks the activity
 * route and reads the player's document on the server, so an answer and its effect on the bag can
 * be compared at once. Time stands still unless a test moves the clock, which is how a new day or
 * the end of the activity comes about. Each visit has to be ended by its test. One test uses no
 * server and only weighs table rows against prices.
 */
import { expect, test } from 'vitest';
import { favouredId, guestIds, guestTokenId, recruitDiscountActivityId } from '#content/tables/ids';
import { priceOf } from '#content/tables/shops';
import { guestOrders } from '#content/tables/summon/pools';
import type { GuestRecord } from '#festivals/observatory/records';
import { milestonesOf } from '#festivals/observatory/rows';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { lettersOf } from '#server/letters';
import { visitAs } from '#server/testing';
import type { Player } from '#server/world';
import { type DiscountRecord, payment } from '#summon/pools';
import type { ItemCount } from '#ui/rows/items';

const { ITEM_DIAMOND, ITEM_HERO_SOUL } = itemIds;
const { heroes, gems } = guestOrders;

async function visit(id: number) {
  // An object and not a plain number, so that a test can move the time after the server has been
  // given its way to read it.
  const clock = { now: Date.now() };
  const visit = await visitAs('somebody', { runs: [id], now: () => clock.now });
  const { guest, document } = visit;
  const ask = (args: object) => guest.ask(route.claimActivity, { actId: id, args });
  const pull = async (count: number, isUseItem: number = payment.orders) =>
    (await ask({ type: 'recruit', count, isUseItem })).code;
  // Read anew at each call, because the routes put a new record object in place of the old one; a
  // kept reference would go stale.
  const record = (): GuestRecord => document.activity[id].record ?? {};
  return { ...visit, clock, ask, pull, record };
}

test('the first pull of a day is free, then orders pay, and diamonds only where they may', async () => {
  const { document, pull, record, clock, end } = await visit(guestIds.heroes);
  grant(document, [
    [heroes.id, 3],
    [ITEM_DIAMOND, 1900],
  ]);
  const held = () => [heroes.id, ITEM_DIAMOND, guestTokenId].map((id) => countOf(document, id));
  // The amount after the grant is the baseline, whatever the account held before.
  const [, diamonds] = held();
  // The pull is awaited before held() runs, as array entries are evaluated in order. Three orders
  // left and one token show that this pull was free.
  expect([await pull(1), held()]).toEqual([code.OK, [3, diamonds, 1]]);
  expect([await pull(1), held()]).toEqual([code.OK, [2, diamonds, 2]]);
  // Ten pulls with two orders are refused as a whole: neither the two orders nor any diamonds are
  // taken.
  expect([await pull(10), held()]).toEqual([code.ITEM_SHORT, [2, diamonds, 2]]);
  // ten at once take nine orders, and diamonds for those that are missing
  expect([await pull(10, payment.auto), held()]).toEqual([code.OK, [0, diamonds - 7 * heroes.diamonds, 12]]);
  // Three is neither one nor ten, so it is refused and the count stays at 1 + 1 + 10 = 12.
  expect([await pull(3), record().count]).toEqual([code.FAIL, 12]);
  clock.now += OneDay;
  // No orders are left from the day before, so success here can only come from the new free pull.
  expect([await pull(1), countOf(document, heroes.id)]).toEqual([code.OK, 0]);
  await end();
});

test('where nothing replaces orders, diamonds do not pay', async () => {
  const { document, pull, end } = await visit(guestIds.gems);
  grant(document, [[ITEM_DIAMOND, 9000]]);
  // The first pull is the free one; the second would need an order, and 9000 diamonds do not stand
  // in for it.
  expect([await pull(1), await pull(1, payment.replaced)]).toEqual([code.OK, code.ITEM_SHORT]);
  grant(document, [[gems.id, 9]]);
  // Ten pulls cost nine orders, so exactly nine are enough and none remains.
  expect([await pull(10, payment.replaced), countOf(document, gems.id)]).toEqual([code.OK, 0]);
  await end();
});

test('each gift comes once; what nobody has claimed comes by letter', async () => {
  const { server, document, ask, record, clock, guest, end } = await visit(guestIds.heroes);
  // Thirty pulls are written straight into the record, enough for the first two gifts but not for
  // the third.
  document.activity[guestIds.heroes].record = { ...record(), count: 30 };
  const claim = async (id: number) => (await ask({ type: 'claimReward', id })).code;
  expect([await claim(1), await claim(1), await claim(3), await claim(9)]).toEqual([
    ...[code.OK, code.ALREADY_CLAIMED, code.CANT_CLAIM, code.CANT_CLAIM],
  ]);
  const [order] = milestonesOf(guestIds.heroes)[0].rewards;
  expect(countOf(document, order[0])).toBe(order[1]);
  // Far enough for the activity to be over. The second gift was earned and never claimed, so its
  // rewards must be attached to a letter.
  clock.now += 5 * OneDay;
  await guest.ask(route.sync, { timeStamp: clock.now, timeZone: -480 });
  const letters = lettersOf(server.world.players.get(document.userId) as Player);
  const [, second] = milestonesOf(guestIds.heroes);
  expect([...letters.values()].map(({ attach }) => attach)).toContainEqual(second.rewards);
  await end();
});

test('the inn sells for tokens, as often as it says and to whom it says', async () => {
  const { document, ask, record, end } = await visit(guestIds.heroes);
  const rows = Object.values(table.getGroup('recruitShopActivity', guestIds.heroes) ?? {});
  // The fallback to the first row keeps the search from yielding undefined; the checks below still
  // need a row that sells souls and one with a level.
  const souls = rows.find(({ reward }) => reward[0][0] === ITEM_HERO_SOUL) ?? rows[0];
  const late = rows.find(({ level }) => level) ?? rows[0];
  grant(document, [[guestTokenId, 1000]]);
  const buy = async (shopId: number, count = 1) => (await ask({ type: 'claimShop', shopId, count })).code;
  const before = countOf(document, ITEM_HERO_SOUL);
  // After one purchase only times - 1 are left, so asking for the full number is sold out. A
  // negative count and a level not yet reached are refused too.
  expect([await buy(souls.id), await buy(souls.id, souls.times), await buy(souls.id, -1), await buy(late.id)]).toEqual([
    ...[code.OK, 4204, code.FAIL, code.LEVEL_OPEN],
  ]);
  expect(countOf(document, ITEM_HERO_SOUL)).toBe(before + souls.reward[0][1]);
  // Of the four attempts only the first was paid: one price is gone from the 1000 tokens and the
  // stock is down by one.
  expect([countOf(document, guestTokenId), record().shops?.[souls.id]]).toEqual([
    ...[1000 - souls.price[0][1], { count: souls.times - 1 }],
  ]);
  await end();
});

test('everybody reads of the best', async () => {
  const { document, ask, pull, end } = await visit(guestIds.heroes);
  // Enough for the whole loop below: 40 rounds of ten pulls at nine orders each make 360.
  grant(document, [[heroes.id, 360]]);
  const best: number[] = [];
  // Stops at the first entry in the history, since luck decides how many rounds that takes.
  for (let i = 0; i < 40 && !best.length; i++) {
    await pull(10);
    const { historyRecruit } = await ask({ type: 'getHistoryRecruit' });
    best.push(...(historyRecruit as { cid: number }[]).map(({ cid }) => cid));
  }
  expect([...new Set(best.map((id) => table.get('item', id).quality))]).toEqual([7]);
  await end();
});

test('a pull of gems or runes brings about what its order costs', () => {
  // Expected value of one pull: each star's share times what that star is worth, added up. A pool
  // without rates is worth 0.
  const worth = (pool: number, of: (star: number) => number) =>
    (table.get('recruit', pool).showRate ?? []).reduce((sum, [star, share]) => sum + share * of(star), 0);
  // a gem of two stars is worth a quarter of the next one
  const gem = (star: number) => 50 * 4 ** (star - 3);
  // The ratio to the price may be off by less than a fifth either way.
  expect(Math.abs(worth(14, gem) / priceOf([gems.id, 1]) - 1)).toBeLessThan(0.2);
});

test('those who are in favour come more often, in place of wishes', async () => {
  const { guest, document, end } = await visitAs('somebody', { runs: [favouredId] });
  const [{ pool }] = Object.values(table.getGroup('upPool', favouredId) ?? {});
  grant(document, [[itemIds.ITEM_HERO_RECRUIT, 900]]);
  // What the ordinary pool shows without the favoured ones; the wishes are picked from the best of
  // these.
  const others = (table.get('recruit', 3).showRewardArr ?? []).filter((id) => !pool.includes(id));
  const great = others.filter((id) => table.get('item', id).quality === 6);
  document.wishRecruit = { list: Object.fromEntries(great.slice(0, 3).map((id) => [id, 0])) };
  const come: number[] = [];
  for (let i = 0; i < 100; i++) {
    const { recruitReward } = await guest.ask(route.recruit, { id: 3, num: 9, isUseItem: 0 });
    come.push(...(recruitReward as ItemCount[]).map(([id]) => id));
  }
  // Average arrivals for one id, so that groups of different size compare: 12 arrivals among 4 ids
  // make 3.
  const each = (ids: readonly number[]) => come.filter((id) => ids.includes(id)).length / ids.length;
  const favoured = pool.filter((id) => table.get('item', id).quality === 6);
  expect(each(favoured)).toBeGreaterThan(2 * each(great));
  await end();
});

test('whoever pays while ten pulls are cheaper gets more of them, once for each sum', async () => {
  const { guest, document, end } = await visitAs('somebody', { runs: [recruitDiscountActivityId] });
  const record = (): DiscountRecord => document.activity[recruitDiscountActivityId].record ?? {};
  const seen: unknown[] = [];
  const packs = Object.values(table.getGroup('pay', 'default') ?? {}).filter(({ type }) => type === 1);
  // The sums add up to 68, 98 and 128. The extra pull comes on the way to 98, and the step to 128
  // brings no second one.
  for (const yuan of [68, 30, 30]) {
    const id = packs.find(({ pay }) => pay === yuan)?.id;
    await guest.ask(route.pay, { id, channel: 'default', chargeType: 'undefined' });
    await guest.ask(route.queryEntry);
    seen.push([record().recharge, record().extraTimes]);
  }
  expect(seen).toEqual([
    [68, 0],
    [98, 1],
    [128, 1],
  ]);
  await end();
});
