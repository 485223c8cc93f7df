/*
 * Registers four ways from the title button. The first also waits for a message that the client
 * sends by itself; when that request is lost, the retry leaves out the tap before it.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

cutAtEachMessage({
  'a higher office': [
    'widgetTitleBtn',
    '~/interior.PanelChapel/viewStack/0/0/btnUp',
    { asked: 'game.handler.claimTitleReward' },
  ],
  'its salary': [
    'widgetTitleBtn',
    '~/interior.PanelChapel/viewStack/0/0/btnReward',
    '~/title.PanelMRankReward/bnClaim',
  ],
  'a captive asked': [
    'widgetTitleBtn',
    '~/interior.PanelChapel/tabBar/1',
    '~/interior.PanelChapel/viewStack/1/0/lsContent/0/btnCallAll',
  ],
  'a visit': [
    'widgetTitleBtn',
    '~/interior.PanelChapel/tabBar/2',
    '~/interior.PanelChapel/viewStack/2/0/lsContent/0/btnFind',
  ],
});
