/** The handbook: everybody and everything up to seven stars, and the next forms of the best. */
import { itemIds } from '#framework/def/items';
import type { HandBookRow } from '#summon/handbook/chapters';
import { cast, type Hero } from '../cast.ts';
import { equipId } from '../ids.ts';
import { grouped, table, texts } from '../table.ts';
import { pieces, series } from '../things/names.ts';

const BEST = 8;
const BEST_PIECE = 7;
const FIRST_MEETING = 5;

const isListed = ({ form, quality }: Hero): boolean => !form || (form === 1 && quality === BEST);

const heroes = cast.filter(isListed).map(
  ({ id, quality, figure }, index): HandBookRow => ({
    ...{ id, index, group: BEST + 1 - quality, res: `page-${figure.id}_png` },
    reward: [[itemIds.ITEM_DIAMOND, FIRST_MEETING * (quality - 2)]],
  }),
);

const equipment = series
  .filter(({ quality }) => quality <= BEST_PIECE)
  .flatMap(({ quality, number }) =>
    pieces.map((_, slot): HandBookRow => {
      const id = equipId(quality, number, slot + 1);
      return { id, index: id, group: BEST_PIECE + 1 - quality };
    }),
  );

export default [
  grouped('handBook', { 1: heroes, 2: equipment }),
  table('const', {
    /** the day of a realm from which on its handbook shows the best */
    HANDBOOK_8STAR_HERO_SHOW_DAY: { value: 7 },
  }),
  texts({ lbHeroStarN: '{0}星武将', lbEquipStarN: '{0}星兵甲' }),
];
