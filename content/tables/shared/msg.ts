/** Messages about paying. TYPE: 2 shows a toast, 3 a box with buttons. */
import { box, table, toast } from '../table.ts';

export default table('msg', [
  // boxes bring their own text; as the server's bare failure it is no more than a line in the log
  { ...box(1, '{0}'), TYPE: 1 },
  toast(16, '支付已取消'),
  toast(17, '支付失败，请稍后再试'),
  toast(1350, '{0}不足'),
  box(1360, '余额不足。可以充值，或看看贵宾的特权。', { LBYES: '充值', LBNO: '特权', LBCLOSE: 1 }),
  box(1502, '要用代金券支付吗？', { LBYES: '使用', LBNO: '取消' }),
]);
