/** What members of a guild say to each other, in both languages. */
import type { Words } from '../chat.ts';

/**
 * Said through answerInGuild after somebody has joined, by anyone of the guild who is awake. Each
 * pair holds the Chinese words first and the English second, the order in which speak takes them
 * apart.
 */
export const welcomes: readonly Words[] = [
  ['欢迎！坐这边，酒刚温好。', 'Welcome! Sit here, the wine is warm.'],
  ['来新人了，大家挪一挪。', 'A new face. Make some room, everybody.'],
  ['欢迎入团，先去捐一笔，宝箱有你一份。', 'Welcome! Donate first, and the boxes are yours too.'],
  ['好名字！今晚一起围猎？', 'A good name! Will you hunt with us tonight?'],
];

/**
 * For the daily deed "greet", which speaks in about four of ten cases.
 */
export const greetings: readonly Words[] = [
  ['我来了，今天轮到谁守夜？', 'Here I am. Who keeps watch tonight?'],
  ['各位好，先捐后聊。', 'Hello all. First I donate, then I talk.'],
  ['园子里的花又开了。', 'The garden is in bloom again.'],
  ['今天的箱子开到第几个了？', 'How many boxes are open today?'],
  ['昨晚那一仗真痛快。', 'What a fight that was last night.'],
  ['谁动了我的茶？', 'Who took my tea?'],
  ['新出了一套阵法，改天试给你们看。', 'I have a new formation. I will show you some day.'],
  ['经验条又长了一截，军团快升级了。', 'The bar has grown again. We will soon rise a level.'],
];

/**
 * Replies to what a player says in his guild, unless it is a call for recruits, so they have to
 * fit any remark.
 */
export const answers: readonly Words[] = [
  ['听你的。', 'As you say.'],
  ['说得好，记下了。', 'Well said. I will remember that.'],
  ['算我一个！', 'Count me in!'],
  ['等我收完宝箱就来。', 'Let me empty my chest, then I come.'],
  ['哈哈，团里就数你有趣。', 'Ha! Nobody here is as funny as you.'],
  ['有事喊一声，我在。', 'Call if you need me. I am here.'],
];
