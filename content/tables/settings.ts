/** What the settings say, the codes that can be redeemed there, and customer service. */
import { itemIds } from '#framework/def/items';
import { table, texts, toast } from './table.ts';

const words = {
  lbServerTime: '服务器时间：{0}',
  KeyCode: '请输入兑换码',
  KeyCodeText: '兑换成功，你获得了',
  AnnouceTips: '读过公告，可以领取',
  lbSugguestInput: '请写下你的回复',
  toastSuggustSuccess: '已送达，多谢！',
};

export default [
  texts(words),
  table('msg', [
    toast(1200, '请输入兑换码'),
    toast(1208, '商城刷新前会先问你'),
    toast(1209, '商城刷新不再询问'),
    toast(1230, '清爽模式已打开'),
    toast(1231, '清爽模式已关闭'),
    toast(1501, '暂时不能更换'),
    toast(7003, '兑换码不对，或已过期'),
  ]),
  table('const', {
    /** the first one that brings a reward is 1 */
    announceVersion: { value: 0 },
    announceReward: { value: [[itemIds.ITEM_DIAMOND, 50]] },
  }),
];
