/** The privilege fund: a small gift for each day, and two more for who holds the card of heroes. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { boxId } from './ids.ts';
import { grouped, table } from './table.ts';

const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_ARMOR_STUFF } = itemIds;
const TYPE = 1;
const HERO_CARD = 20;
const DAYS = 14;
const WEEK = 7;

const free: ItemCount[] = [
  [boxId(1), 1],
  [boxId(2), 1],
  [ITEM_DIAMOND, 20],
];
const better: ItemCount[] = [
  [ITEM_HERO_SOUL, 30],
  [ITEM_ARMOR_STUFF, 30],
  [boxId(1), 3],
];

/** The last day of a week brings summonses. */
const round = (diamonds: number) =>
  Object.fromEntries(
    Array.from({ length: DAYS }, (_, i) => {
      const id = i + 1;
      const isGreat = id % WEEK === 0;
      const high: ItemCount[] = [
        [ITEM_DIAMOND, isGreat ? 2 * diamonds : diamonds],
        isGreat ? [ITEM_HERO_RECRUIT, 2] : better[i % better.length],
      ];
      const low: ItemCount[] = [isGreat ? [ITEM_HERO_RECRUIT, 1] : free[i % free.length]];
      return [id, { id, day: id, low, high }];
    }),
  );

export default [
  grouped('fundPrivilege', { [TYPE]: { 1: round(100), 2: round(80) } }),
  table('const', {
    /** day of the realm on which the fund begins, and the card that it asks for */
    FUND_PRIVILEGE_START_DAY: { value: { [TYPE]: 1 } },
    FUND_PRIVILEGE_PAY: { value: { [TYPE]: HERO_CARD } },
  }),
];
