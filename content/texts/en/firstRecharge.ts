/** The first purchase. */
export default {
  首充豪礼: 'First Gifts',
  累充豪礼: 'Total Gifts',
  再充豪礼: 'More Gifts',
  '已累计充值{0}元，满30、68、98元另有豪礼': 'Topped up: ¥{0}. More gifts at ¥30, ¥68 and ¥98',
  立即领取: 'Claim now',
};
