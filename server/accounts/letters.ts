/** What lies at the post station when somebody comes for the first time: one letter in each state for `midway`. */
import { letterIds } from '#content/tables/social/mail';
import { itemIds } from '#framework/def/items';
import type { MailRecord } from '#social/mail/records';

/**
 * The age is relative, so the constant lists below fit whatever time the server starts.
 */
type Waiting = Partial<MailRecord> & { hoursAgo: number };

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_RECRUIT, ITEM_HORN } = itemIds;

const welcome: Waiting = {
  template: letterIds.welcome,
  attach: [
    [ITEM_HERO_RECRUIT, 1],
    [ITEM_GOLD, 5000],
  ],
  hoursAgo: 0,
};

/**
 * By user id; the numeric keys become strings, so `userId` finds them.
 */
const letters: Readonly<Record<string, readonly Waiting[]>> = {
  100001: [
    { template: letterIds.repair, attach: [[ITEM_DIAMOND, 20]], hoursAgo: 1 },
    { template: letterIds.rules, hoursAgo: 5 },
    { template: letterIds.prize, args: [188], attach: [[ITEM_HORN, 1]], isRead: 1, hoursAgo: 26 },
    { template: letterIds.prize, args: [192], attach: [[ITEM_HORN, 1]], isRead: 1, isClaimed: 1, hoursAgo: 50 },
    { template: letterIds.rules, isRead: 1, hoursAgo: 200 },
  ],
  100002: [{ template: letterIds.rules, isRead: 1, hoursAgo: 30 }],
};

/**
 * The welcome is only for ids without an entry. An entry replaces it altogether, and even an empty
 * list would, since `??` falls back only on null or undefined.
 */
export const waitingLetters = (userId: string): readonly Waiting[] => letters[userId] ?? [welcome];
