/** The treasury: how often taxes are collected, and what they bring. */
import { taxes } from '#city/treasury/taxes';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { table, texts, toast } from './table.ts';

const { ITEM_GOLD, ITEM_USER_EXP } = itemIds;

export default [
  table('item', [
    {
      id: taxes.attempt,
      name: '征税次数',
      desc: '每日清晨补满。',
      class: ITEM_CLASS.Currency,
      quality: 3,
      icon: 'icon-scroll_png',
      mIcon: 'icon-scroll_png',
    },
    {
      id: taxes.order,
      name: '税令',
      desc: '盖着官印的一纸文书。用掉一张，立刻征得一大笔税银。',
      class: ITEM_CLASS.ITEM,
      quality: 5,
      icon: 'icon-scroll_png',
      mIcon: 'icon-scroll_png',
      usage: 2,
      isUses: true,
      args: [taxes.bought],
      useToast: '用去税令{1}张',
    },
  ]),
  table('reward', [
    {
      id: taxes.collected,
      type: 4,
      award: [
        [ITEM_GOLD, 0.3],
        [ITEM_USER_EXP, 0.1],
      ],
    },
    { id: taxes.bought, type: 4, award: [[ITEM_GOLD, 2]] },
  ]),
  table('const', { LEVY_BUY_COST: { value: [20, 20, 25, 25, 30, 30, 40, 40, 50, 60, 80, 100] } }),
  texts({
    lbLevyCount: '可征税 {0}/{1}',
    lbLevyReward: '{0} +{1}',
    lbLevyRrat: '{0}倍',
  }),
  table('msg', [
    toast(code.VIP_NOET_ENOUGH_LEVY, '至尊等级不足，一次征完须至尊4级'),
    toast(def.LEVY_COIN_GET, '征得{0}金币'),
    toast(29103, '今日加征次数已用完'),
    toast(29104, '今日加征次数已用完，至尊等级越高，次数越多'),
  ]),
];
