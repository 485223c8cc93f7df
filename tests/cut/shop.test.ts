import { cutAtEachMessage } from './cutAtEachMessage.ts';

const MARKET = 'gpTop2/__dic/ord1';

cutAtEachMessage({
  'goods bought': [MARKET, 'lsItem/0/ls/1', 'bnBuy'],
  'star coins spent': [MARKET, 'tbShop/1', 'lsItem/0/ls/0', 'bnBuy'],
  'a gift for a level': [MARKET, 'lsType/1', 'lsItem/8/btnBuy'],
  'new goods': [MARKET, 'bnRefresh', 'bnOk'],
});
