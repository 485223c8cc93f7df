/*
 * Gives the player orders and tokens and a count of guests, then walks to a draw of ten, a waiting
 * gift and the shop. The whole setup is done inside one world.change.
 */
import { guestIds, guestTokenId } from '#content/tables/ids';
import { guestOrders } from '#content/tables/summon/pools';
import type { GuestRecord } from '#festivals/observatory/records';
import { def } from '#framework/def';
import { grant } from '#server/bag';
import type { Player, World } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const GUESTS = { event: def.OPEN_RECRUIT_ACTIVITY, args: [guestIds.heroes] };

/** He has what it takes, and a gift waits. */
const prepare = (player: Player, world: World) =>
  world.change(player, (document) => {
    grant(document, [
      [guestOrders.heroes.id, 20],
      [guestTokenId, 100],
    ]);
    const activity = document.activity[guestIds.heroes];
    // Other fields of the record survive, while count and claim are overwritten; the empty claim
    // forgets gifts taken before, so one waits again at a count of 30.
    activity.record = { ...activity.record, count: 30, claim: {} } satisfies GuestRecord;
  });

cutAtEachMessage(
  {
    'ten guests': [GUESTS, '0/bnBuy2'],
    'a gift for many guests': [GUESTS, '0/gpChest', 'lsItem/1/bnClaim'],
    'something of the inn': [GUESTS, '0/bnShop', 'lsItem/1/bnBuy'],
  },
  prepare,
);
