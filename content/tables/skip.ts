/** The skip button of battles: when it is free, and what the player reads when it is not. */
import { box, table, texts } from './table.ts';

export default [
  texts({ lbUnlockLv: '{0}级解锁', vipOpenLv: '至尊{0}级开启' }),
  table('msg', [
    box(401, '至尊等级不足。要去充值吗？', { LBYES: '充值', LBNO: '取消' }),
    box(403, '至尊{0}级可以解锁。要去充值吗？', { LBYES: '充值', LBNO: '取消' }),
  ]),
];
