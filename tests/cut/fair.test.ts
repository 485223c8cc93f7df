/*
 * Two walks to pages of the fair and one to a moon egg; nothing is prepared, so undefined stands
 * before the activity ids.
 */
import { moonEggIds } from '#content/tables/ids';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const FAIR = ['gpTop1/__dic/ord9011', 'lsItem/1'];
const { eggs, quests, packages } = moonEggIds;

cutAtEachMessage(
  {
    'a paper of the fair': [...FAIR, 'viewStack/0/0/bnClaim'],
    'a price that falls': [...FAIR, 'tabbar/2', 'viewStack/2/0/ls/0/bnBargain'],
    'a moon egg': [{ event: 'openActivity', args: [eggs] }, 'gpTouch0'],
  },
  undefined,
  [eggs, quests, packages],
);
