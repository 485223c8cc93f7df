import { Group } from '#engine/display/group';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { kuser } from '#framework/kuser';
import { awardToItem } from '#ui/util/awards';
import type { Held } from '../records.ts';
import { WidgetItemEmpty, WidgetItemFund, WidgetItemHdun } from './markedCells.ts';
import { WidgetItemBar, WidgetItemBar2 } from './materialCells.ts';
import { WidgetItemEx, WidgetItemExHot, WidgetItemExMask2, WidgetItemExReward3 } from './namedCells.ts';
import { WidgetItemAll, WidgetItemAll2 } from './ownedCells.ts';
import { WidgetItemExReward2, WidgetItemExReward2Rare } from './rewardCells.ts';
import { WidgetItem } from './widgetItem.ts';

const GAP = 16;

/** Rows of cells, each with what it shows. */
function sheet(...lines: ItemRenderer[][]): Group {
  const all = Object.assign(new Group(), { flow: 'column', gap: 28 });
  for (const cells of lines) {
    const line = Object.assign(new Group(), { flow: 'row', gap: GAP });
    line.addChild(...cells);
    all.addChild(line);
  }
  return all;
}

const fill = <T>(Cell: new () => ItemRenderer<T>, ...items: T[]) =>
  items.map((data) => Object.assign(new Cell(), { data }) as unknown as ItemRenderer);

const GOLD = 1;
const DIAMOND = 2;
const firstOf = (list: { value: readonly Held[] }, count: number) => list.value.slice(0, count);

/** Every kind of cell, with things that the player has. */
export const cells = () => {
  const { itemHeroList, itemArmorList, itemRunicList, itemGemList, itemGeneralList } = kuser.inventory;
  const [hero, gem, rune] = [itemHeroList, itemGemList, itemRunicList].map(({ value }) => value[0].cid);
  const entries = awardToItem([
    [GOLD, 120_000],
    [hero, 1],
    [gem, 3],
  ]);
  return sheet(
    fill(WidgetItem, ...entries, { cid: rune, cnt: 1 }, null),
    fill(WidgetItemAll, ...firstOf(itemHeroList, 3), ...firstOf(itemArmorList, 2)),
    fill(WidgetItemAll, ...firstOf(itemRunicList, 2), ...firstOf(itemGemList, 1), ...firstOf(itemGeneralList, 1), null),
    [
      ...fill(WidgetItemAll2, { item: itemHeroList.value[1], select: true }),
      ...fill(WidgetItemExReward2, [GOLD, 5000], [hero, 1]),
      ...fill(WidgetItemExReward2Rare, [hero, 1]),
      ...fill(WidgetItemEmpty, null),
    ],
    [
      ...fill(WidgetItemEx, entries[1]),
      ...fill(WidgetItemExHot, [DIAMOND, 100, 0.8, true]),
      ...fill(WidgetItemExMask2, { cid: GOLD, cnt: 5, state: 2 }),
      ...fill(WidgetItemExReward3, [hero, 1]),
    ],
    [
      ...fill(WidgetItemHdun, { cdata: [GOLD, 100], isGet: true }),
      ...fill(WidgetItemFund, { item: [DIAMOND, 100], stored: true }),
      ...fill(WidgetItemBar, { ...entries[2], cntLast: '3/4', isBuy: false }, { quality: 5 }),
      ...fill(WidgetItemBar2, { ...entries[0], cntLast: '12345/67890', isBuy: true }),
    ],
  );
};
