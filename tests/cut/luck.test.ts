import { lanternFeastIds, rouletteId } from '#content/tables/ids';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const { wheel, packets, hours } = lanternFeastIds;
const open = (activity: number) => ({ event: 'openActivity', args: [activity] });

cutAtEachMessage(
  {
    'a beat of the drum': [open(rouletteId), 'bnLucky'],
    'points for a gift': [{ event: 'openRouletteMall' }, 'viewStack/0/lsCon/0/bnClaim'],
    'a lantern': [open(wheel), '0/bnBuy1'],
    'a red packet': [open(packets), 'lsItem/0/btnClaim'],
  },
  undefined,
  [rouletteId, wheel, packets, hours],
);
