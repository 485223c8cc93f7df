/*
 * Two walks on the first page of the boards: worship on one, or on all.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const BOARDS = { event: 'openRank' };
const page = '~/rank.PanelRank/viewStack/0/0';

cutAtEachMessage({
  worship: [BOARDS, `${page}/bnWorship`, '~/rank.PanelRankWorship/bnWorship'],
  'worship on all boards': [BOARDS, `${page}/bn1click`],
});
