import { dayOfferIds, purchaseIds } from '#content/tables/ids';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

/** Pages of banners: of these days, and of a realm's first week. */
const [DEALS, FIRST_DEALS] = ['gpTop0/__dic/ord9003', 'gpTop0/__dic/ord9001'];
const FIRST_WEEK = 9001;

cutAtEachMessage(
  {
    'a tier of a sum': [DEALS, 'lsItem/0', 'btnClaim'],
    'a lamp': [DEALS, 'lsItem/2', '0/ls/2/bnClaim'],
    'a general with his luggage': [FIRST_DEALS, 'lsItem/0', 'bnBuy'],
    'a parcel': [FIRST_DEALS, 'lsItem/1', 'ls/2/bnBuy'],
  },
  undefined,
  [FIRST_WEEK, dayOfferIds.recruits, purchaseIds.parcels],
);
