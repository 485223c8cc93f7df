/** What diamonds are exchanged for. */
import { itemIds } from '#framework/def/items';
import { table, texts, toast } from './table.ts';

/** Five free ones a day, each half an hour of gold or experience; later ones are twice as large. */
const rules = {
  cost: [0, 0, 0, 0, 0, 10, 10, 20, 20, 30, 30, 40, 40, 50],
  extra: [1, 1, 1, 1, 1, 2],
};

export default [
  table('exchange', [
    { id: 1, item: itemIds.ITEM_GOLD, ...rules },
    { id: 2, item: itemIds.ITEM_HERO_EXP, ...rules },
  ]),
  texts({
    exchangeReward: '获得{0} {1}',
    exchangeCrit1: '暴击×{0}',
    lbExhcnage1: '兑换一次',
    exchangeBuyN: '兑换{0}次',
    exchangeFreeN: '免费{0}次',
    exchangeCount: '今日还可兑换 {0}/{1}',
    exchangeFree2: '今日免费 {0}/{1}',
    exchangeVipAddCount1: '至尊等级越高，金币越多，次数越多',
    exchangeVipAddCount2: '至尊等级越高，经验越多，次数越多',
    exchangeCountNotEnough: '今日剩余的次数不够了',
    exchangeFreeNotEnough: '免费的次数不够了',
  }),
  table('msg', [toast(1321, '今日的兑换次数已用完')]),
];
