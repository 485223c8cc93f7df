/** The ladder of the super VIP, which rises with recharges. */
import { vipSpent } from './curves.ts';
import { chinese, guestGiftId, guests, paidPacket, rightsOf, superGift } from './honours.ts';
import { table } from './table.ts';

const BADGE = 'icon-crown_png';

export default table(
  'vip',
  vipSpent.map((rexp, id) => ({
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
    ...(guests[id] && { specialShowText: '携礼来投', itemId: [guestGiftId(id)] }),
    superIcon: 'icon-chest-4_png',
    desc: rightsOf(id, chinese),
  })),
);
