/*
 * Three walks from the raid panel. WON holds the whole way through a fight, so that a walk can go
 * on with what follows it.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const RAID = { event: 'openRob' };
const PANEL = '~/ktrain.PanelTraining';
/** Whom he could beat asleep is fought without being watched. */
const WON = [RAID, `${PANEL}/bnRefresh`, `${PANEL}/widgetPlayer0/btnFight`, '~/embattle.PanelEmbattlePvP/btnFight'];

cutAtEachMessage({
  'a raid and its cards': [...WON, '~/rob.PanelRunicRobSuccess2/gpCards/0'],
  'more raids': [RAID, `${PANEL}/btnAdd`, '~/ktrain.PanelTraningBuyCount/bnOk'],
  'a box': [RAID, `${PANEL}/widgetProgress/gpProgress/4/gpBox`],
});
