import { cutAtEachMessage } from './cutAtEachMessage.ts';

const HUB = 'viewStack/0/0';

cutAtEachMessage({
  'a pack of diamonds': ['btnRechagre', `${HUB}/viewStack/0/0/lsRecharge/3`],
  'a packet of the paid ladder': ['btnVip', 'tabBar/1', 'viewStack/1/0/btnClaim'],
  'a packet of the free ladder': ['btnVip', `${HUB}/gp/0/bnClaim`],
});
