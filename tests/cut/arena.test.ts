/*
 * Registers two arena ways with cutAtEachMessage, both opened by the same event and ending in a
 * confirming tap.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const ARENA = { event: 'openGladiator' };
const PANEL = '~/gladiator.PanelGladiator2';

cutAtEachMessage({
  'a quick fight': [ARENA, `${PANEL}/lsRank/3/btnFight`, '~/embattle.PanelEmbattlePvP/btnFight'],
  'more fights': [ARENA, `${PANEL}/btnAdd`, '~/gladiator.PanelGladiatorCount/bnOk'],
});
