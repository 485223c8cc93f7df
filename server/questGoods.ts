/** Goods of the drum's mall that come on sale when a quest is done. Its quests count beats of the drum. */
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { type DealtRow, type GoodsEntry, LUCKY1SHOP } from '#shop/store/shops';

export const entryOf = ({ group, id, stock = 1 }: DealtRow): GoodsEntry => ({ group, id, count: stock });

const countOf = ({ questShop = {} }: PlayerDocument, quest: number): number => questShop[quest]?.[0] ?? 0;

export const waitsForQuest = ({ taskID }: DealtRow, document: PlayerDocument): boolean =>
  !!taskID && countOf(document, taskID) < table.get('questShop', taskID).count;

/** One beat more. What has waited for it lies on the shelf at once. */
export function countBeat(document: PlayerDocument): void {
  const rows = Object.values(table.getGroup(LUCKY1SHOP, 1) ?? {});
  const waiting = rows.filter((row) => waitsForQuest(row, document));
  const quests = Object.values(table.getAll('questShop') ?? {});
  document.questShop = Object.fromEntries(quests.map(({ id }) => [id, [countOf(document, id) + 1]]));
  const come = waiting.filter((row) => !waitsForQuest(row, document));
  document.shop?.[LUCKY1SHOP]?.goods?.push(...come.map(entryOf));
}
