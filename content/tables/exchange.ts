/** What diamonds are exchanged for. */
import { itemIds } from '#framework/def/items';
import { table, texts } from './table.ts';

export default [
  table('exchange', [
    { id: 1, item: itemIds.ITEM_GOLD },
    { id: 2, item: itemIds.ITEM_HERO_EXP },
  ]),
  texts({ exchangeReward: '获得{0} {1}', exchangeCrit1: '暴击×{0}' }),
];
