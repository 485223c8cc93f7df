/** What the level shop has for a player: one piece of each good of a tier, for a day from when he has reached it. */
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { LEVELSHOP } from '#shop/level/tiers';
import type { GoodsEntry } from '#shop/store/shops';

/** Of all tiers up to this level that have not been dealt. */
export function goodsUpTo(level: number, now: number, dealt: readonly GoodsEntry[] = []): GoodsEntry[] {
  const groups = new Set(dealt.map(({ group }) => group));
  const rows = Object.values(table.getAllGroup(LEVELSHOP) ?? {}).flatMap((group) => Object.values(group));
  return rows
    .filter((row) => row.level[0] <= level && !groups.has(row.group))
    .map(({ group, id }) => ({ group, id, count: 1, time: now + OneDay }));
}

export function dealLevelGoods(document: PlayerDocument, now: number): void {
  const goods = document.shop?.[LEVELSHOP]?.goods ?? [];
  const more = goodsUpTo(document.level, now, goods);
  if (more.length) document.shop = { ...document.shop, [LEVELSHOP]: { goods: [...goods, ...more] } };
}
