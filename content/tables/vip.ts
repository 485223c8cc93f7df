/** The ladder of the super VIP, which rises with recharges. */
import { table } from './table.ts';

/** What each level takes, in all. */
const SPENT = [0, 6, 30, 98, 198, 328, 648, 1288, 1998, 3288, 6480, 9980, 14_980, 19_980, 29_980, 49_980];

const BADGE = 'icon-crown_png';

export default table(
  'vip',
  Array.from({ length: 16 }, (_, id) => ({
    id,
    rexp: SPENT[id],
    micon: BADGE,
    icon: BADGE,
    licon: BADGE,
    frameIcon: `rim-${Math.min(9, Math.floor(id / 2))}_png`,
  })),
);
