/*
 * Registers five ways for cutAtEachMessage, three in the carnival and two in the half-month event.
 * The last argument names the activities that the server has to run although they are not open on
 * the test's day.
 */
import { carnivalChestId, carnivalId } from '#content/tables/ids';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const CARNIVAL = { event: 'openSevenCarnival' };
const BOX = '~/sevenCarnival.PanelSevenCarnival2ProgressBox/bnClaim';
const HALF_MONTH = { event: 'openHalfMonth' };
const firstDay = [carnivalId + 10, carnivalId + 11, carnivalId + 12];

cutAtEachMessage(
  {
    'the gift of a day': [CARNIVAL, 'viewStack/0/0/wgt1', BOX],
    'a pack for the honoured': [CARNIVAL, 'viewStack/0/0/wgt3', BOX],
    'a quest of the carnival': [CARNIVAL, 'lsTab/1', 'viewStack/1/0/ls/0/bnClaim'],
    'signing in the second week': [HALF_MONTH, 'btnClaim'],
    'something of its store': [HALF_MONTH, 'lsType/3', 'lsTask/0/btnBuy'],
  },
  undefined,
  [carnivalId, carnivalChestId, ...firstDay, 60, 61],
);
