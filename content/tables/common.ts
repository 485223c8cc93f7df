/** Texts and messages of the panels that many features share. */
import { table, texts, toast } from './table.ts';

/**
 * The rules are one text, joined with line breaks so that each stands on its own line. lbServerLog
 * takes its values by name, where the other texts with places count them from 0.
 */
export default [
  texts({
    lbCorpsChatName: '系统消息',
    lbLogEmpty: '暂时没有记录',
    lbTodayBuyTimes: '今日还可购买{0}次',
    lbtWinTreasureAdvTimes: '看完一段广告，可以再换一次对手。',
    lbFairPlayRule: [
      '一、各项次数每日零点重置，余下的作废。',
      '二、当日购买的次数，当日有效。',
      '三、战斗途中掉线，以服务器的战报为准。',
      '四、奖励随战报送达，行囊已满则寄入邮件。',
      '五、使用外挂或请人代练，一经查实，封停账号。',
    ].join('\n'),
    lbServerLog: '{name} 获得 {item@itemQ1}',
    lbEndCountdown2: '{0}后结束',
    lbItemUnknow: '未知道具',
    sysCopiedToClipboard: '已复制',
  }),
  table('msg', [toast(4204, '今日次数已用完'), toast(4205, '活动已结束'), toast(30011, '次数不足')]),
];
