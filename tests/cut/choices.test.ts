import { choiceIds, giftShopIds } from '#content/tables/ids';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

/** Pages of banners: of these days, and of the week after next. */
const [DEALS, THIRD_DEALS] = [9003, 9005].map((id) => `gpTop0/__dic/ord${id}`);
const { cloths } = choiceIds;
const { gong } = giftShopIds;

cutAtEachMessage(
  {
    'a slip': [DEALS, 'lsItem/1', 'lsCoupon/0/btnClaim'],
    'a gift in cloth': [THIRD_DEALS, 'lsItem/0', 'btnBuy'],
    'goods of the gong': [THIRD_DEALS, 'lsItem/2', 'lsItem/0/btnBuy'],
  },
  undefined,
  [9005, cloths, gong],
);
