/*
 * Walks to a free package, a paid one and a gift for some hours. The free one ends at its cell;
 * the others go on to a panel with a button to buy.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const DAY = ['gpTop0/__dic/ord4', 'viewStack/0/0/tabBar/2'];
const CELLS = 'viewStack/0/0/viewStack/2/0/gpItem';
const GIFT = 'viewStack/1/0/viewStack/0/0/lsItem/0/gpClick';

cutAtEachMessage({
  'a free package': [...DAY, `${CELLS}/0/gpClick`],
  'a package for money': [...DAY, `${CELLS}/3/gpClick`, '~/campaign.PanelSpecailPackage/btnBuy'],
  'a gift for some hours': [{ event: 'timeLimitTotal' }, GIFT, '~/campaign.PanelTimeLimitBuy/btnBuy'],
});
