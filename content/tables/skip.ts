/** The skip button of battles: when it is free, and what the player reads when it is not. */
import { table } from './table.ts';

export default [
  table('str', [
    { ID: 'lbUnlockLv', TEXT: '{0}级解锁' },
    { ID: 'vipOpenLv', TEXT: '贵宾{0}级开启' },
  ]),
  table('msg', [
    { id: 401, TYPE: 3, TITLE: '提示', TEXT: '贵宾等级不足。要去充值吗？', LBYES: '充值', LBNO: '取消' },
    { id: 403, TYPE: 3, TITLE: '提示', TEXT: '贵宾{0}级可以解锁。要去充值吗？', LBYES: '充值', LBNO: '取消' },
  ]),
];
