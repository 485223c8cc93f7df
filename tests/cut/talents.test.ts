/*
 * One walk buys a talent; the other picks a hero in the reborn panel and returns to ALTAR to
 * finish.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const TALENTS = { event: 'openTalent' };
const ALTAR = '~/talent.PanelTalentEntry/viewStack/1/0';

cutAtEachMessage({
  'a talent': [TALENTS, '~/talent.PanelTalentEntry/viewStack/0/0/bnBuy'],
  'a hero for the altar': [
    ...[TALENTS, '~/talent.PanelTalentEntry/tabBar/1', `${ALTAR}/btnRebornAdd`],
    ...['~/regress.PanelReborn/lsItem/0', '~/regress.PanelReborn/btnConfirm', `${ALTAR}/bnReborn`],
  ],
});
