/** The ladder of the VIP, which rises by playing. */
import { table } from './table.ts';

const BADGE = 'icon-vip_png';

export default table(
  'nvip',
  Array.from({ length: 11 }, (_, id) => ({ id, micon: BADGE, licon: BADGE })),
);
