/** The ladder of the super VIP, which rises with recharges. */
import { table } from './table.ts';

const BADGE = 'icon-crown_png';

export default table(
  'vip',
  Array.from({ length: 16 }, (_, id) => ({
    id,
    micon: BADGE,
    icon: BADGE,
    licon: BADGE,
    frameIcon: `rim-${Math.min(9, Math.floor(id / 2))}_png`,
  })),
);
