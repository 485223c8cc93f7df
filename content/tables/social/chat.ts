/** Rules of the talk. */
import { table, texts } from '../table.ts';

export default [
  texts({ chatWelcome: '欢迎来到砚海星图。说话和气些，灯下都是朋友。' }),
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
  }),
];
