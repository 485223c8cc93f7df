/** What the formation editors say. */
import { table, texts, toast } from './table.ts';

/**
 * Supplies the labels for power and numbers, and the messages about empty or full teams.
 */
export default [
  texts({ lbTotalPower: '总战力 {0}', lbEmbattleNum: '上阵 {0}' }),
  table('msg', [
    toast(32340, '没有武将的队伍不能出战'),
    toast(32341, '另一队还没有武将'),
    toast(32342, '这支队伍已经满员'),
    toast(32343, '出战的队伍至少要留一位武将'),
  ]),
];
