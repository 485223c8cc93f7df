/** What costs nothing and was not done by the end of a day, and what it is worth afterwards. */
import { taxes } from '#city/treasury/taxes';
import { itemIds } from '#framework/def/items';
import { OpenKey } from '#framework/def/openKeys';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { freeOf, yields } from '#shop/exchange/records';
import type { Missed } from '#shop/recall/records';
import { getAward } from '#ui/common/rewards';
import type { ItemCount } from '#ui/rows/items';
import { climbsAt } from './accounts/belongings.ts';
import { countOf } from './bag.ts';
import { dungeonsLeft } from './dungeon.ts';
import { privilegesOf } from './privileges.ts';
import { sweepsLeft } from './tower.ts';

/**
 * `missed` below reads only `price` and `one`; `left` tells how many of the kind remain unused.
 */
interface Kind {
  opens: string;
  /** diamonds for one */
  price: number;
  /**
   * Kinds 2 and 3 subtract what `counter.today` holds, so the answer is for the day those counts
   * belong to.
   */
  left(document: PlayerDocument, now: number): number;
  /**
   * What a single one brings at this level; `missed` multiplies it by the number missed.
   */
  one(level: number): readonly ItemCount[];
}

const FAST_HOURS = 2;

/** By row of the table "recall". */
export const missable: Record<string, Kind> = {
  1: {
    ...{ opens: OpenKey.Levy, price: 2 },
    left: (document) => countOf(document, taxes.attempt),
    one: (level) => getAward(taxes.collected, level) ?? [],
  },
  2: {
    ...{ opens: 'sweep', price: 20 },
    // What the privileges grant less what is used: 3 granted and 1 used leave 2. Without the
    // privilege the grant counts as 0.
    left: (document, now) =>
      (privilegesOf(document, now)('moppingFree') ?? 0) - (document.counter.today.moppingFree ?? 0),
    one(level) {
      const { coin_level, heroXp_level } = table.get('xp', level);
      return [
        [itemIds.ITEM_GOLD, FAST_HOURS * coin_level],
        [itemIds.ITEM_HERO_EXP, FAST_HOURS * heroXp_level],
      ];
    },
  },
  3: {
    ...{ opens: OpenKey.openCampaign, price: 4 },
    left: ({ counter }) => freeOf(table.get('exchange', 1)) - (counter.today.exchange?.[1]?.exchangeCount ?? 0),
    // `yields[1].base` names the column of the "xp" row that holds the amount, so the gold follows
    // the level.
    one: (level) => [[itemIds.ITEM_GOLD, table.get('xp', level)[yields[1].base]]],
  },
  4: {
    ...{ opens: OpenKey.KillGeneral, price: 6 },
    // Without a record for tower 1 there is nothing to miss.
    left: (document, now) => (document.killGeneral?.[1] ? sweepsLeft(document, now) : 0),
    // `one` knows only the level, so the layer comes from `climbsAt` and not from the player's own
    // climb; layer 1 stands in where that has none.
    one: (level) => table.getFromGroup('killGeneral', 1, climbsAt(level)[1]?.layers ?? 1).rewardShow,
  },
  5: {
    ...{ opens: OpenKey.Dungeon, price: 4 },
    left: dungeonsLeft,
    one(level) {
      const { coin_level, heroXp_level } = table.get('xp', level);
      // A fifth, rounded to whole pieces: 503 gives 101.
      return [
        [itemIds.ITEM_GOLD, Math.round(coin_level / 5)],
        [itemIds.ITEM_HERO_EXP, Math.round(heroXp_level / 5)],
      ];
    },
  },
};

/** `before`: of earlier days. */
export function missed(level: number, id: string, day: number, cnt: number, before?: Missed): Missed {
  // `id` must be a key of `missable`; another one throws here.
  const { one, price } = missable[id];
  const reward = { ...before?.reward };
  // Adds to a copy, so `before` stays unchanged. With 100 gold from before, 50 for one and a `cnt`
  // of 3, the sum is 250.
  for (const [item, count] of one(level)) reward[item] = (reward[item] ?? 0) + count * cnt;
  // The price grows in the same way: 10 diamonds from before and 3 missed at 4 each make 22.
  const diamonds = (before?.cost[itemIds.ITEM_DIAMOND] ?? 0) + price * cnt;
  return {
    day: (before?.day ?? 0) + day,
    cnt: (before?.cnt ?? 0) + cnt,
    reward,
    cost: { [itemIds.ITEM_DIAMOND]: diamonds },
  };
}
