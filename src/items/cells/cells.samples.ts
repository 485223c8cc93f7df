/*
 * Builds two sheets of item cells filled with sample data: `cells` on no ground, `cellsOnPaper` on
 * a paper-coloured one. Both take real things from the player's inventory through `things`, turn
 * rewards into entries with `awardToItem`, let `fill` make one cell per entry and let `sheet` lay
 * the rows out. The inventory must therefore be loaded, with at least one hero, piece of
 * equipment, rune and gem in it, before either is called.
 */
import { Group } from '#engine/display/group';
import { Rect } from '#engine/display/rect';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { awardToItem } from '#ui/costs/awards';
import type { Held } from '../records.ts';
import { WidgetItemEmpty, WidgetItemFund, WidgetItemHdun } from './markedCells.ts';
import { WidgetItemBar, WidgetItemBar2 } from './materialCells.ts';
import {
  WidgetItemEx,
  WidgetItemExGet,
  WidgetItemExHot,
  WidgetItemExMask,
  WidgetItemExMask2,
  WidgetItemExReward3,
  WidgetItemExRewardLabel,
} from './namedCells.ts';
import { WidgetItemAll, WidgetItemAll2, WidgetItemShow } from './ownedCells.ts';
import { WidgetItemExReward2, WidgetItemExReward2Rare, WidgetItemExReward2S } from './rewardCells.ts';
import { WidgetItem } from './widgetItem.ts';

const GAP = 16;
const PAPER = 0xf8eacb;
const EDGE = 24;

/** Rows of cells; names in dark letters need paper below them. */
function sheet(lines: ItemRenderer[][], paper = false): Group {
  // A column whose children are rows, one for each inner array.
  const all = Object.assign(new Group(), { flow: 'column', gap: 32 });
  for (const cells of lines) {
    const line = Object.assign(new Group(), { flow: 'row', gap: GAP });
    line.addChild(...cells);
    all.addChild(line);
  }
  if (!paper) return all;
  const ground = Object.assign(new Rect(), { color: PAPER, left: 0, right: 0, top: 0, bottom: 0 });
  const framed = new Group();
  // The ground is pinned to the frame on all sides while the column keeps a distance of 24, so
  // paper shows around the cells.
  Object.assign(all, { left: EDGE, right: EDGE, top: EDGE, bottom: EDGE });
  // The ground is added first, so that it lies below the cells.
  framed.addChild(ground, all);
  return framed;
}

/**
 * The cast drops the type of the data, so that cells of different kinds can stand in one row.
 */
const fill = <T>(Cell: new () => ItemRenderer<T>, ...items: T[]) =>
  items.map((data) => Object.assign(new Cell(), { data }) as unknown as ItemRenderer);

const GOLD = 1;
const DIAMOND = 2;
/**
 * A list shorter than `count` gives fewer cells, not empty ones.
 */
const firstOf = (list: { value: readonly Held[] }, count: number) => list.value.slice(0, count);

/** What the player has, of each kind. */
function things() {
  const { itemHeroList, itemArmorList, itemRunicList, itemGemList } = kuser.inventory;
  // The names go by position: equipment is the second list and becomes `piece`, gems the third,
  // runes the fourth. Changing one side alone would mix up the kinds.
  const [hero, piece, gem, rune] = [itemHeroList, itemArmorList, itemGemList, itemRunicList].map(
    ({ value }) => value[0].cid,
  );
  return { hero, piece, gem, rune };
}

/** The bag's own, and rewards. */
export const cells = () => {
  const { itemHeroList, itemArmorList, itemRunicList, itemGemList, itemGeneralList } = kuser.inventory;
  const { hero, piece, gem, rune } = things();
  // Used by position too: `entries[2]` below is the gem.
  const entries = awardToItem([
    [GOLD, 120_000],
    [hero, 1],
    [gem, 3],
  ]);
  // The `null` entries show how a cell looks with nothing in it.
  return sheet([
    fill(WidgetItem, ...entries, { cid: rune, cnt: 1 }, null),
    fill(WidgetItemAll, ...firstOf(itemHeroList, 3), ...firstOf(itemArmorList, 2)),
    fill(WidgetItemAll, ...firstOf(itemRunicList, 2), ...firstOf(itemGemList, 1), ...firstOf(itemGeneralList, 1), null),
    [
      ...fill(WidgetItemAll2, { item: itemHeroList.value[1], select: true }),
      ...fill(WidgetItemShow, itemHeroList.value.at(-1)),
      ...fill(WidgetItemEmpty, null),
      ...fill(WidgetItemExGet, entries[2]),
    ],
    [
      ...fill(WidgetItemExReward2, [GOLD, 120_000], [hero, 1]),
      ...fill(WidgetItemExReward2S, [GOLD, 120_000]),
      ...fill(WidgetItemExReward2Rare, [hero, 1]),
      ...fill(WidgetItemExRewardLabel, [piece, 1, 1]),
    ],
  ]);
};

/** Offers, prizes and materials. */
export const cellsOnPaper = () => {
  const { hero, piece, gem } = things();
  // Named in the order of the awards, so a new award belongs at the end of both lists.
  const [money, lord, stone, blade] = awardToItem([
    [GOLD, 120_000],
    [hero, 1],
    [gem, 3],
    [piece, 1],
  ]);
  // `WidgetItemExMask` is given no item, just an activity and a row. This puts one reward at group
  // 1, row 1, where the sample below with `actId: 1, rid: 1` finds it, so it has to come before
  // the cells are filled.
  table.bind('secretReward', { 1: { 1: { rewards: [[DIAMOND, 500]] } } });
  // The values are picked to reach different branches. Discounts of 0.8 and 0.85 have one digit
  // and two. Materials without `cdata` show a place still to be filled, with and without a
  // demanded quality. '12345/67890' and '123/4567' have 11 and 8 characters, enough for
  // `WidgetItemBar2` to cut them to '67890' and '4567'.
  return sheet(
    [
      [...fill(WidgetItemEx, lord, blade, stone), ...fill(WidgetItemExReward3, [hero, 1])],
      [
        ...fill(WidgetItemExHot, [DIAMOND, 100, 0.8, true], [piece, 1, 0.85]),
        ...fill(WidgetItemExMask2, { cid: GOLD, cnt: 5, state: 2 }),
        ...fill(WidgetItemExMask, { actId: 1, rid: 1, percent: 2.5 }),
      ],
      [
        ...fill(WidgetItemHdun, { cdata: [GOLD, 100], isGet: true }),
        ...fill(WidgetItemFund, { item: [DIAMOND, 100], stored: true }, { item: [DIAMOND, 300], lock: true }),
      ],
      [
        ...fill(
          WidgetItemBar,
          { ...stone, cntLast: '3/4', isBuy: false },
          { ...stone, cntLast: '5/4', isBuy: true },
          { quality: 5 },
          {},
        ),
      ],
      fill(
        WidgetItemBar2,
        { ...money, cntLast: '12345/67890', isBuy: true },
        { ...stone, cntLast: '123/4567', isBuy: false },
      ),
    ],
    true,
  );
};
