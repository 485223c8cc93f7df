/*
 * Walks that buy diamonds or a VIP gift, or claim packets, entered by either of two buttons.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const HUB = 'viewStack/0/0';

cutAtEachMessage({
  'a pack of diamonds': ['btnRechagre', `${HUB}/viewStack/0/0/lsRecharge/3`],
  'a packet of the paid ladder': ['btnVip', 'tabBar/1', 'viewStack/1/0/btnClaim'],
  'the gift of a VIP level': ['btnVip', 'tabBar/2', 'viewStack/2/0/bnSuperBuy'],
  'a packet of the free ladder': ['btnVip', `${HUB}/gp/0/bnClaim`],
});
