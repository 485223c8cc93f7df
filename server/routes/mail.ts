/** The post station. Whoever asks twice, since an answer was lost, succeeds and gets nothing more. */
import { code } from '#framework/code';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { listOf, text } from '#server/checks';
import { hasGift, lettersOf } from '#server/letters';
import type { Player } from '#server/world';

const sids = { sids: listOf(text) };

/**
 * An id without a letter is passed over and not refused. That is how a second request to delete
 * succeeds after the letters have gone.
 */
const chosen = (player: Player, ids: readonly string[]) => ids.flatMap((sid) => lettersOf(player).get(sid) ?? []);

export default {
  [route.readMail]: answer(sids, ({ payload, player }) => {
    for (const letter of chosen(player, payload.sids)) letter.isRead = 1;
    return {};
  }),

  [route.claimMail]: answer(sids, ({ payload, player, document }) => {
    // Adds up equal things over all letters: 3 of a thing in one letter and 5 in another become a
    // single pair of 8.
    const sums = new Map<number, number>();
    for (const letter of chosen(player, payload.sids).filter(hasGift)) {
      for (const [id, count] of letter.attach ?? []) sums.set(id, (sums.get(id) ?? 0) + count);
      letter.isClaimed = 1;
    }
    const reward: ItemPair[] = [...sums];
    grant(document, reward);
    // With nothing to hand over the answer has no reward at all, and still no error code.
    return reward.length ? { reward } : {};
  }),

  /** None of them while one still holds a gift. */
  [route.deleteMail]: answer(sids, ({ payload, player }) => {
    const letters = chosen(player, payload.sids);
    // Looked at before the first letter is deleted, so a refusal leaves the whole choice in place.
    if (letters.some(hasGift)) return { code: code.NO_DELETE_WITH_ATTACH };
    for (const { sid } of letters) lettersOf(player).delete(sid);
    return {};
  }),
} satisfies Routes;
