/** The ladder of the super VIP, which rises with recharges. */
import { chinese, paidPacket, rightsOf, superGift } from './honours.ts';
import { table } from './table.ts';

/** What each level takes, in all. */
const SPENT = [0, 6, 30, 98, 198, 328, 648, 1288, 1998, 3288, 6480, 9980, 14_980, 19_980, 29_980, 49_980];

const BADGE = 'icon-crown_png';

export default table(
  'vip',
  SPENT.map((rexp, id) => ({
    id,
    rexp,
    micon: BADGE,
    icon: BADGE,
    licon: `badge-paid-${id}_png`,
    frameIcon: `rim-${Math.min(9, Math.floor(id / 2))}_png`,
    freeReward: paidPacket(id),
    freeName: 'title_svip_png',
    freeIcon: 'icon-gift_png',
    freeTitle: `至尊${id}`,
    superGift: superGift(id).gift,
    superPrice: superGift(id).price,
    superIcon: 'icon-chest-4_png',
    desc: rightsOf(id, chinese),
  })),
);
