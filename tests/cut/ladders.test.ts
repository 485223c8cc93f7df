import { cutAtEachMessage } from './cutAtEachMessage.ts';

const RAID = { event: 'openRob' };
const PANEL = '~/ktrain.PanelTraining';

cutAtEachMessage({
  'a raid': [RAID, `${PANEL}/widgetPlayer2/btnFight`, '~/embattle.PanelEmbattlePvP/btnFight'],
  'other rivals': [RAID, `${PANEL}/bnRefresh`],
  'more raids': [RAID, `${PANEL}/btnAdd`, '~/ktrain.PanelTraningBuyCount/bnOk'],
  'a box': [RAID, `${PANEL}/widgetProgress/gpProgress/7/gpBox`],
});
