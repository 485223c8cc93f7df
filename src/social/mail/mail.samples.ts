/*
 * Fills the player's mailbox with made-up letters and opens the mail panel on it, once with all of
 * them, once with the read ones and once with none. The three share one mail manager, so each
 * first clears what an earlier one has left.
 */
import { letterIds } from '#content/tables/social/mail';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { PanelMail } from './panelMail.ts';
import type { MailRecord } from './records.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_RECRUIT, ITEM_HORN, ITEM_HERO_EXP } = itemIds;

const gifts: MailRecord['attach'] = [
  [ITEM_DIAMOND, 20],
  [ITEM_GOLD, 120_000],
  [ITEM_HERO_RECRUIT, 1],
  [ITEM_HORN, 2],
  [ITEM_HERO_EXP, 40_000],
];

const long =
  '诸位主公：本月十五夜，城南灯会。届时河上放灯，桥头有戏，酒肆通宵不打烊。请各家看好自家的马，去年有三匹跑进了戏台。' +
  '灯会之后，工部要修城墙，东门关三日，出城请走南门。';

/** One in each state. */
const letters: readonly Partial<MailRecord>[] = [
  { template: letterIds.repair, attach: gifts },
  { title: '灯会告示', subTitle: '城守府', content: long, attach: gifts?.slice(0, 2) },
  { template: letterIds.rules },
  { template: letterIds.prize, args: [12], attach: gifts?.slice(3), isRead: 1 },
  { template: letterIds.prize, args: [15], attach: gifts?.slice(3), isRead: 1, isClaimed: 1 },
  { template: letterIds.rules, isRead: 1 },
];

/**
 * Letters before `from` are left out: 3 keeps the last three, which are the read ones, and
 * `letters.length` keeps none.
 */
function mailbox(from = 0): PanelMail {
  const sent = Object.keys(kuser.mail.mailDict).map((sid) => [sid, null]);
  const records = letters.map((letter, i) => {
    const sid = `${i + 100}`;
    return [sid, { isRead: 0, ...letter, sid, sendTime: getServerTime() - (i + 1) * OneHour }];
  });
  // The nulls come first, so where an id occurs twice the new letter wins over its own removal.
  kuser.mail.onPostMail(Object.fromEntries([...sent, ...records.slice(from)]));
  return new PanelMail();
}

export const letterbox = () => mailbox();
/** Those that have been read. */
export const letterboxRead = () => mailbox(3);
export const letterboxEmpty = () => mailbox(letters.length);
