import { cutAtEachMessage } from './cutAtEachMessage.ts';

const MARKET = 'gpTop2/__dic/ord1';
const EVENTS = 'gpTop1/__dic/ord1';
const OFFERS = 'gpTop1/__dic/ord3';
const MISSED = 'gpTop2/__dic/ord4';
const STAGES = '~/main.WidgetMainBottom/tabbars/2';

cutAtEachMessage({
  'goods bought': [MARKET, 'lsItem/0/ls/1', 'bnBuy'],
  'star coins spent': [MARKET, 'tbShop/1', 'lsItem/0/ls/0', 'bnBuy'],
  'a gift for a level': [MARKET, 'lsType/1', 'lsItem/8/btnBuy'],
  'gold for diamonds': [EVENTS, 'viewStack/0/0/bnFreeN', 'viewStack/0/0/bnBuy1'],
  'an offer on the way': [STAGES, 'gpTop1/__dic/ord3', '~/mysterious.PanelMysterious/bnClaim'],
  'a sale for a level': [OFFERS, 'viewStack/0/0/tabBar/1', 'viewStack/0/0/viewStack/1/0/lsClaim/0/bnBuy'],
  'one thing that was missed': [MISSED, 'lsItem/0/btnClaim'],
  'all that was missed': [MISSED, 'bnAllRetrieve'],
  'new goods': [MARKET, 'bnRefresh', 'bnOk'],
});
