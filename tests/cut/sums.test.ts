import { sumIds } from '#content/tables/ids';
import { record } from '#server/document';
import type { Player } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const FIRST_RECHARGE = 'gpTop0/__dic/ord1';
/** The page of banners of the fourth week. */
const DEALS = 9006;

/** He has paid for the first time yesterday, and has claimed nothing since. */
function pay(player: Player): void {
  const { document, patch } = record(player.document);
  document.activity[1].record = { day: 2, count: 30, claim: { 1: 1 } };
  for (const id of [sumIds.ship, sumIds.woodenOx]) {
    document.activity[id].record = { day: 2, count: 98, claim: { 1: 1, 2: 1 } };
  }
  player.connection?.push({ remote: patch() });
}

cutAtEachMessage(
  {
    'a gift for the first purchase': [FIRST_RECHARGE, 'btnClaim'],
    'a load of the ship': [
      { event: 'openCampaign', args: [sumIds.ship] },
      'viewStack/shown/0/lsClaim/0/btnClaim', // closed tabs have pages, too
    ],
    'all chests of the wooden ox': [`gpTop0/__dic/ord${DEALS}`, 'lsItem/0', '0/btnClaim'],
  },
  pay,
  [DEALS, sumIds.ship, sumIds.woodenOx],
);
