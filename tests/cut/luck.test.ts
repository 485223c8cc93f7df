/*
 * Walks to the drum, the gifts for its points, a lantern and a red packet. The setup grants 9000
 * points and hands out a packet in the player's zone, so there is something to exchange and
 * something to claim; the ids of the festivals go along last.
 */
import { lanternFeastIds, rouletteId } from '#content/tables/ids';
import { ROULETTE_SCORE } from '#festivals/roulette/records';
import { grant } from '#server/bag';
import { handOut } from '#server/redPackets';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const { wheel, packets, hours } = lanternFeastIds;
const open = (activity: number) => ({ event: 'openActivity', args: [activity] });

cutAtEachMessage(
  {
    'a beat of the drum': [open(rouletteId), 'bnLucky'],
    'points for a gift': [{ event: 'openRouletteMall' }, 'viewStack/0/0/lsCon/0/bnClaim'],
    'a lantern': [open(wheel), '0/bnBuy1'],
    'a red packet': [open(packets), 'lsItem/0/btnClaim'],
  },
  (player, world) => {
    // what he has exchanged before stands last in his list, whatever he is told now
    world.change(player, (document) => grant(document, [[ROULETTE_SCORE, 9000]]));
    handOut(world, player.document.zoneId, '云中客');
  },
  [rouletteId, wheel, packets, hours],
);
