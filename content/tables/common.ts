/** Texts and messages of the panels that many features share. */
import { table } from './table.ts';

export default [
  table('str', {
    lbCorpsChatName: { ID: 'lbCorpsChatName', TEXT: '系统消息' },
    lbLogEmpty: { ID: 'lbLogEmpty', TEXT: '暂时没有记录' },
    lbTodayBuyTimes: { ID: 'lbTodayBuyTimes', TEXT: '今日还可购买{0}次' },
    lbtWinTreasureAdvTimes: { ID: 'lbtWinTreasureAdvTimes', TEXT: '看完一段广告，可以再夺一次宝。' },
    lbServerLog: { ID: 'lbServerLog', TEXT: '{name} 获得 {item@itemQ1}' },
  }),
  table('msg', [{ id: 30011, TYPE: 2, TEXT: '次数不足' }]),
];
