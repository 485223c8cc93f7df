/** Gold and experience for diamonds: some free ones a day, the others dearer each time. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { oneOf, whole } from '#server/checks';
import { privilegesOf } from '#server/privileges';
import { todayOf } from '#server/today';
import { atCount, type ExchangeId, freeOf, yields } from '#shop/exchange/records';

const LUCK = { chance: 0.1, crit: 2 };
/** So many results are remembered. */
const KEPT = 20;

export default {
  [route.exchange]: answer(
    { id: oneOf<ExchangeId>(1, 2), count: whole },
    ({ payload: { id, count }, player, document, world }) => {
      const now = world.now();
      todayOf(player, document, now);
      const { today } = document.counter;
      // How many were made today. It is the index into cost and extra, and it counts against both
      // the free ones and the limit.
      const done = today.exchange?.[id]?.exchangeCount ?? 0;
      const row = table.get('exchange', id);
      const { limit, plus, base } = yields[id];
      const privilege = privilegesOf(document, now);
      // While free ones are left, only they can be asked for, so a request never mixes free and
      // paid. With 2 free and none used, 3 are refused; once they are gone, the limit less those
      // done is what remains, such as 5 - 4 = 1.
      const free = freeOf(row) - done;
      const left = free > 0 ? free : (privilege(limit) ?? 0) - done;
      if (count < 1) return { code: code.FAIL };
      if (count > left) return { code: code.EXCHANGE_COUNT };

      // each costs as much as the first of them
      const price = atCount(row.cost, done);
      // A price of 0 spends an empty list.
      const short = spend(document, price ? [[itemIds.ITEM_DIAMOND, price * count]] : []);
      if (short) return short;
      const amount = table.get('xp', document.level)[base] * (1 + (privilege(plus) ?? 0));
      // Unlike the price, the yield moves on within one request, as extra is read at done + i.
      // Luck multiplies the rounded number: 110 * 3 gives 330, or 660 with luck.
      const records = Array.from({ length: count }, (_, i) => {
        const crit = Math.random() < LUCK.chance ? LUCK.crit : 1;
        return { cost: price, profit: Math.round(exact(amount * atCount(row.extra, done + i))) * crit, crit, ts: now };
      });
      const reward: ItemPair[] = [[row.item, records.reduce((sum, { profit }) => sum + profit, 0)]];
      grant(document, reward);
      today.exchange = { ...today.exchange, [id]: { freeCount: 0, exchangeCount: done + count, lastTime: 0 } };
      const before = Object.entries(document.exchange?.[id]?.record ?? {});
      // One more than the highest key, not the number of entries, because old ones are dropped:
      // after 25 results the keys 6 to 25 remain and the next is 26. With none it is 1.
      const next = Math.max(0, ...before.map(([key]) => Number(key))) + 1;
      // Keys that are whole numbers are listed in rising order, so the newest stand last and slice
      // keeps them.
      const all = [...before, ...records.map((record, i) => [String(next + i), record] as const)];
      document.exchange = { ...document.exchange, [id]: { record: Object.fromEntries(all.slice(-KEPT)) } };
      return { reward };
    },
  ),
} satisfies Routes;
