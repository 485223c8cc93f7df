/*
 * Walks that buy in the market, take offers elsewhere and get back what was missed. They need no
 * setup, so each relies on what the player has from the start.
 */
import { def } from '#framework/def';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const MARKET = { event: def.OPEN_STORE };
const WELFARE = 'gpTop1/__dic/ord4';
const OFFERS = 'gpTop0/__dic/ord4';
const MISSED = 'gpTopLeft/__dic/ord2';
const STAGES = '~/main.WidgetMainBottom/tabbars/2';

// For gold, tabBar/4 is followed by viewStack/5/0, and the free button is tapped before the paid
// one.
cutAtEachMessage({
  'goods bought': [MARKET, 'lsItem/0/ls/1', 'bnBuy'],
  'star coins spent': [MARKET, 'tbShop/1', 'lsItem/0/ls/0', 'bnBuy'],
  'a gift for a level': [MARKET, 'lsType/1', 'lsItem/8/btnBuy'],
  'gold for diamonds': [WELFARE, 'tabBar/4', 'viewStack/5/0/bnFreeN', 'viewStack/5/0/bnBuy1'],
  'an offer on the way': [STAGES, 'gpTop1/__dic/ord3', '~/mysterious.PanelMysterious/bnClaim'],
  'a sale for a level': [OFFERS, 'viewStack/0/0/tabBar/1', 'viewStack/0/0/viewStack/1/0/lsClaim/0/bnBuy'],
  'one thing that was missed': [MISSED, 'lsItem/0/btnClaim'],
  'all that was missed': [MISSED, 'bnAllRetrieve'],
  'new goods': [MARKET, 'bnRefresh', 'bnOk'],
});
