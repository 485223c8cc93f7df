/** The campaign through history: the stars of a battle are given when the player has seen it, and they open goods. */
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { GoodsEntry } from '#items/goods';
import {
  type HistoryBattleRow,
  LINES,
  type Line,
  recordKeys,
  type StarRecord,
  stageOf,
  starShops,
  starsIn,
} from '#modes/campaign/rows';
import { grant, type ItemPair } from './bag.ts';
import { type Player, stateOf, type World } from './world.ts';

export interface StarFight {
  row: HistoryBattleRow;
  /** 0 after a defeat */
  stars: number;
  isPaid: boolean;
  reward: ItemPair[];
}

/** The last battle of each player. */
export const lastBattle = stateOf('campaign', (_player: Player): { fight?: StarFight } => ({}));

export const recordOf = (document: PlayerDocument, type: Line): StarRecord => document[recordKeys[type]] ?? {};

/** Goods whose stars are reached come to those that are there. */
export function stockStarShops(document: PlayerDocument): void {
  for (const type of LINES) {
    const shop = starShops[type];
    const stars = starsIn(recordOf(document, type));
    const goods = document.shop?.[shop]?.goods ?? [];
    const isThere = (group: number, id: number) => goods.some((entry) => entry.group === group && entry.id === id);
    const more = Object.entries(table.getAllGroup(shop) ?? {}).flatMap(([group, rows]) =>
      Object.values(rows)
        .filter((row) => row.stars <= stars && !isThere(Number(group), row.id))
        .map(({ id, stock }): GoodsEntry => ({ group: Number(group), id, count: stock })),
    );
    if (more.length) document.shop = { ...document.shop, [shop]: { goods: [...goods, ...more] } };
  }
}

/** Each new star has a reward of its own. */
export function seeBattle(player: Player, document: PlayerDocument, row: HistoryBattleRow, stars: number): void {
  const last = lastBattle(player);
  giveStars(last.fight, document); // he has never asked for those of the one before
  const before = recordOf(document, row.type)[row.id]?.[0] ?? 0;
  const reward = stageOf(row)
    .fixedReward.slice(before, stars)
    .flatMap((tier) => tier.map(([id, count]): ItemPair => [id, count]));
  last.fight = { row, stars, reward, isPaid: false };
}

/** Once, however often it is asked. */
export function giveStars(fight: StarFight | undefined, document: PlayerDocument): void {
  if (!fight?.stars || fight.isPaid) return;
  const { row, stars, reward } = fight;
  const record = recordOf(document, row.type);
  fight.isPaid = true;
  document[recordKeys[row.type]] = { ...record, [row.id]: [Math.max(stars, record[row.id]?.[0] ?? 0)] };
  stockStarShops(document);
  grant(document, reward);
}

/** He left in the middle of it, and nobody has asked. */
export function giveUnseenStars(world: World, player: Player): void {
  const { fight } = lastBattle(player);
  if (!fight?.stars || fight.isPaid) return;
  const { reward } = fight;
  world.change(player, (document) => giveStars(fight, document), reward.length ? { reward } : {});
}
