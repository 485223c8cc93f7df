/** Rules of the talk. */
import { table, texts, toast } from '../table.ts';

export default [
  texts({
    chatWelcome: '欢迎来到砚海星图。说话和气些，灯下都是朋友。',
    lbGM: '守灯人',

    // when a line was said, and by whom
    ChatTimeYesterday: '昨日 {0}',
    ChatToContent: '对{0}说：{1}',
    lbChatTo: '对 {0} 说',
    ChatNotReadMessageNum: '{0}条新消息',
    Lbvisitchat: '我寻到一只宝匣，三人才能开，快来帮忙！',

    // on the buttons of lines
    ChatReply: '回复',
    ChatAddFriend: '结交',
    lbHelp: '支援',

    // the strip
    ChatChannel0: '系统',
    ChatChannel1: '世界',
    ChatChannel2: '军团',
    ChatChannel3: '私聊',
    DanmakuUserName: '{0}：',
    DanmakuPrivateChat: '{0}对你说：',
    DanmakuPrivateChatTo: '对{0}说：',
    ChatDanmakuOn: '传音已点亮',
    ChatDanmakuOff: '传音已熄灭',

    // why nobody hears it
    userLevelTooLower: '{0}级方可发言',
    lbChatHasntCorps: '先加入军团，再来说话',
    ChatShutupTime: '说得太急了，歇{0}秒',
    PleaseInput: '先写点什么吧',
  }),
  table('msg', [toast(1210, '先选一位好友')]),
  table('const', {
    /** levels from which on somebody may speak, by the number of the channel: system, world, guild, private */
    CHAT_LIMIT: { value: { '*': { lv: [0, 5, 5, 5] } } },
    /** lines that a channel keeps */
    CHAT_SMS_RETAIN_NUM: { value: 60 },
    /** seconds between lines that make a flood, and how long it silences */
    CHAT_INTERVAL_TIME: { value: 2 },
    CHAT_SHUTUP_TIME: { value: 30 },
    /** seconds after which a line shows its time again */
    CHAT_SHOW_TIME_DURATION: { value: 300 },
    /** from which on somebody can join others at a box */
    viisitLv: { value: 40 },
  }),
];
