/*
 * Puts two letters into the player's post, then claims a gift, claims all gifts or throws a letter
 * away. sendAnew stores them under fixed sids and tells the client, so a letter that was claimed
 * or deleted is back as it was.
 */
import { itemIds } from '#framework/def/items';
import { lettersOf } from '#server/letters';
import { tell } from '#server/telling';
import type { Player } from '#server/world';
import type { MailRecord } from '#social/mail/records';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const POST = { event: 'openMail' };

/** They have been read: else each visit would end with a message of its own. */
function sendAnew(player: Player): void {
  // The walks count on the gift as lsMail/0 and the news as lsMail/1.
  const letters: MailRecord[] = [
    { sid: 'gift', title: 'a gift', isRead: 1, sendTime: 2, attach: [[itemIds.ITEM_DIAMOND, 20]] },
    { sid: 'news', title: 'news', isRead: 1, sendTime: 1 },
  ];
  const mail = Object.fromEntries(letters.map((letter) => [letter.sid, letter]));
  for (const letter of letters) lettersOf(player).set(letter.sid, letter);
  tell(player, { mail });
}

cutAtEachMessage(
  {
    'a gift out of a letter': [POST, 'lsMail/0/bnClaim'],
    'all gifts': [POST, 'bnClaimAll'],
    'a letter thrown away': [POST, 'lsMail/1/bnDelete'],
  },
  sendAnew,
);
