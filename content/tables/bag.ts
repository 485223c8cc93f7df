/** What the bag says, and the panels that tell where things are found. */
import { table, texts, toast } from './table.ts';

/**
 * Gives the bag's labels as one set of texts and its short notices as numbered rows of `msg`.
 * Marks such as {0} are places for values: `lbTodayBuyTimes1` has three, and a new wording has to
 * keep them all.
 */
export default [
  texts({
    lbInventoryEmpty: '行囊空空如也，去征战中寻些宝物吧。',
    lbItemUse: '使用',
    lbItemBatchUse: '批量使用',
    lbGoto: '前往',
    lbItemDevelop: '培养',
    lbItemLook: '查看',
    lbItemPut: '放入',
    lbItemOff: '卸下',
    lbItemCombine: '合成',
    armorSelectText1: '{0} 佩戴中',
    armorSelectText3: '换上',

    fromVipUnlock: '至尊{0}级开放',
    lbHeroFragment: '英雄碎片',
    lbLegionBattleAcquire: '军团战斗中获得',
    lbActivityNoOpen: '活动未开启',
    lbTodayBuyTimes1: '今日还可购买{0}次，至尊{1}级再加{2}次',
    lbShopBuyQuickCostText: '{0}拥有 {1}',
    lbPachageOpenNotLevel: '{0}级后方可选择',
  }),
  table('msg', [
    toast(13001, '请先选择一项'),
    toast(13002, '现在不在使用期内'),
    toast(27040, '{0}不足'),
    toast(32300, '{0}尚未开放'),
  ]),
];
