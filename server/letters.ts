/**
 * Letters to players, whether they are there or not:
 *
 *     sendLetter(player, { template: letterIds.prize, args: [place], attach: [[itemIds.ITEM_DIAMOND, 20]] }, world.now());
 */
import { OneHour } from '#framework/time/serverTime';
import type { MailRecord } from '#social/mail/records';
import { waitingLetters } from './accounts/letters.ts';
import { tell } from './telling.ts';
import { type Player, stateOf } from './world.ts';

export type Letter = Pick<MailRecord, 'template' | 'args' | 'title' | 'subTitle' | 'content' | 'attach'>;

interface Box {
  /**
   * The highest sid given so far. Deleting a letter does not lower it, so no sid is used twice.
   */
  last: number;
  letters: Map<string, MailRecord>;
}

/** Beyond that the oldest goes that holds no gift. */
const MOST = 100;

/**
 * `hoursAgo` is taken out and turned into a time before the last login: 5 gives five hours
 * earlier. `isRead: 0` stands before the spread, so a waiting letter may bring its own value,
 * while `sid` and `sendTime` override.
 */
const boxes = stateOf('letters', ({ document, lastLogin }: Player): Box => {
  const letters = waitingLetters(document.userId).map(({ hoursAgo, ...letter }, i): [string, MailRecord] => {
    const sid = String(i + 1);
    return [sid, { isRead: 0, ...letter, sid, sendTime: lastLogin - hoursAgo * OneHour }];
  });
  return { last: letters.length, letters: new Map(letters) };
});

export const lettersOf = (player: Player): Map<string, MailRecord> => boxes(player).letters;

/**
 * A claimed gift no longer counts, so such a letter may be dropped.
 */
export const hasGift = ({ attach, isClaimed }: MailRecord): boolean => !!attach?.length && !isClaimed;

export function sendLetter(player: Player, letter: Letter, now: number): void {
  if (player.person) return;
  const box = boxes(player);
  const sid = String(++box.last);
  const record: MailRecord = { ...letter, sid, isRead: 0, sendTime: now };
  box.letters.set(sid, record);
  // The map keeps the order of insertion, so the first match was put in earliest. When all hold
  // unclaimed gifts there is no match, and the box grows beyond 100.
  const [oldest] = [...box.letters.values()].filter((one) => !hasGift(one));
  if (box.letters.size > MOST && oldest) box.letters.delete(oldest.sid);
  tell(player, { mail: { [sid]: record } });
}
