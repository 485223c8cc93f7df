/** What members of a guild say about the day's work, in both languages. */
import type { Words } from '../chat.ts';

/**
 * Said by some who grab a packet in their daily round, and by the first of those who take one that
 * a player has left.
 */
export const thanks: readonly Words[] = [
  ['多谢红包！今晚的酒有了。', 'Thanks for the packet! That pays for my wine tonight.'],
  ['手气不错，谢谢老板。', 'Lucky me. Thank you!'],
  ['抢到了！下回我来发。', 'Got one! The next packet is mine.'],
  ['谢过。愿你福袋一猜就中。', 'Thank you. May you find the number at once.'],
];

/**
 * Follows about 15 of 100 reckoned blows, and comes after the hit has been counted.
 */
export const callsToHunt: readonly Words[] = [
  ['它快撑不住了，谁还没出战？', 'It is getting weak. Who has not fought yet?'],
  ['我刚打完，换你们上。', 'I have just fought. Your turn.'],
  ['今天能拿下它吗？大家加把劲！', 'Can we beat it today? Give it all you have!'],
];

/**
 * Comes half a minute after a call, from anyone awake, so the caller may answer himself.
 */
export const huntAnswers: readonly Words[] = [
  ['这就去。', 'On my way.'],
  ['我的箭已经上弦了。', 'My arrow is on the string.'],
  ['刚打过，手还麻着呢。', 'I was just there. My arms still hurt.'],
];
