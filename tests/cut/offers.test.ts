import { purchaseIds, sumIds } from '#content/tables/ids';
import { record } from '#server/document';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

/** Pages of banners: of these days, and of a realm's first week. */
const [DEALS, FIRST_DEALS] = ['gpTop0/__dic/ord9003', 'gpTop0/__dic/ord9001'];
const FIRST_WEEK = 9001;

cutAtEachMessage(
  {
    'a tier of a sum': [DEALS, 'lsItem/0', 'btnClaim'],
    'a row of a ladder': [{ event: 'openCampaign' }, 'tabBar/2', 'viewStack/2/0/lsClaim/0/btnClaim'],
    'a parcel': [FIRST_DEALS, 'lsItem/0', 'ls/2/bnBuy'],
  },
  ({ document, connection }) => {
    const { document: changed, patch } = record(document);
    changed.activity[sumIds.ship].record = { day: 1, count: 6, claim: { 1: 1 } };
    connection?.push({ remote: patch() });
  },
  [FIRST_WEEK, purchaseIds.parcels, sumIds.ship],
);
