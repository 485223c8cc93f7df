/*
 * Walks to the league's boxes, the steps of its way and its shop, where three open the league
 * itself and the last opens the shop by another event. The setup grants 100 exchange coins through
 * world.change.
 */
import { itemIds } from '#framework/def/items';
import { grant } from '#server/bag';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const LEAGUE = { event: 'OPEN_HEGEMONY' };
const IN_LEAGUE = '~/hegemonyArea.PanelHegemonyArea';

cutAtEachMessage(
  {
    'a box begins to unlock': [LEAGUE, `${IN_LEAGUE}/lsBox/2`, '~/hegemonyArea.PanelHegemonyBox/bn'],
    'a box is opened for diamonds': [LEAGUE, `${IN_LEAGUE}/lsBox/0`, '~/hegemonyArea.PanelHegemonyBox/bnUnlock'],
    'a step of the way': [LEAGUE, `${IN_LEAGUE}/wgtStage`, '~/hegemonyArea.PanelHegemonyReward/ls/0/lsGrade/2/wgt2'],
    'a box of the shop': [{ event: 'openHegemonyLeague' }, '~/hegemonyArea.PanelHegemonyLeague/bnExchange3'],
  },
  (player, world) => world.change(player, (document) => grant(document, [[itemIds.ITEM_BOX_EXCHANGE_COIN, 100]])),
);
