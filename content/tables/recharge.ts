/** Paying, and what it is worth. */
import { box, table, texts, toast } from './table.ts';

export default [
  texts({
    lbDiamondCost: '{0}元宝',
    lbRate: '{0}倍',
    lbRechargeExtra: '另赠{0}',
    rechargeMore: '再充{0}元，升至至尊{1}',
    rechargeExperience: '{0}/{1}',
    vipBuy: '至尊{0}起可购',
    rechargeMoreNvip: '再通关{0}关，升至贵宾{1}',
    rechargeEndNvip: '已是最高的贵宾{0}',
    lbGoAdv: '去征战',
    lbVipPrivilege: '贵宾特权',
    lbSVipPrivilege: '至尊特权',
    lbLookVipRight: '特权',
    lbVipCondition: '通关{0}关升至贵宾{1}',
  }),
  table('msg', [
    toast(1370, '请输入数量'),
    toast(1401, '已是最多'),
    toast(1402, '已是最少'),
    toast(21410, '已经拥有，无需再买'),
    box(1312, '升至至尊{0}，可享更多特权。', { LBYES: '充值', LBNO: '特权', LBCLOSE: 1 }),
  ]),
  table('const', {
    /** cards with a gift for each day */
    RECHARGE_CARD: { value: [1, 3, 11, 12, 13, 14] },
    SVIP_REDOT_NEED: { value: 5 },
    /** of one thing, at once */
    MAX_BUY: { value: 999 },
  }),
];
