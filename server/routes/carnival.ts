/** The carnival: what its score opens, the gift of each day, and what is sold beside it. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { answerActivity } from '#server/activities';
import { watchForQuests } from '#server/activityQuests';
import { answerAdvert } from '#server/adverts';
import { grant, type ItemPair, keepElsewhere, spend } from '#server/bag';
import { whenOver } from '#server/calendar';
import { fields, nothing, oneOf, whole } from '#server/checks';
import { sendRest } from '#server/purchases';
import { rankingReply } from '#server/rankings';
import type { ItemCount } from '#ui/rows/items';

/**
 * The part of an activity's record that is used here: `cnt` is the score, and `claim` holds a 1
 * under the id of each chest or gift already taken.
 */
interface Claimed {
  cnt?: number;
  claim?: Record<string, number>;
}

const listed = (items: readonly ItemCount[]): ItemPair[] => items.map(([id, count]) => [id, count]);

// The score is kept as `cnt` in the activity's record. Each carnival progress activity in the
// document gets the full count; a document without activities is left as it is.
keepElsewhere(itemIds.ITEM_SEVENCARNIVAL_SCORE, ({ activity = {} }, count) => {
  for (const [id, record] of Object.entries(activity)) {
    if (table.get('activity', id, null)?.clientType !== 'carnival_progress') continue;
    const { cnt = 0 }: Claimed = record.record ?? {};
    // The spread keeps `claim`, so chests already opened stay marked when the score grows.
    record.record = { ...record.record, cnt: cnt + count };
  }
});

answerActivity('carnival_progress', fields({ act: oneOf('claim'), id: whole }), (call) => {
  const { activity, row, document, payload } = call;
  const { id } = payload.args;
  const { cnt = 0, claim = {} }: Claimed = activity.record ?? {};
  const chest = table.getFromGroup('process', row.id, id, null);
  // Reaching the mark exactly is enough, and opening a chest uses up no score: with 60 points,
  // chests at 30 and at 60 both open, each once.
  if (!chest || claim[id] || cnt < chest.progress) return { code: code.CANT_CLAIM };
  activity.record = { ...activity.record, claim: { ...claim, [id]: 1 } };
  const reward = listed(chest.reward);
  grant(document, reward);
  return { reward };
});

/** What his score has opened is his, also when he never looked. */
whenOver('carnival_progress', ({ player, row, activity, now }) => {
  const { cnt = 0, claim = {} }: Claimed = activity.record ?? {};
  const chests = Object.values(table.getGroup('process', row.id) ?? {});
  // The same test as for a claim by hand: with a score of 100, chests at 50, 100 and 150, and the
  // first one taken, only the second is sent.
  const waiting = chests.filter(({ id, progress }) => progress <= cnt && !claim[id]);
  sendRest(
    player,
    waiting.flatMap(({ reward }) => listed(reward)),
    now,
  );
});

answerActivity('carnival_sign', whole, ({ activity, row, document, payload: { args: id } }) => {
  const { claim = {} }: Claimed = activity.record ?? {};
  const gift = table.getFromGroup('exchangeDiscount', row.id, id, null);
  if (!gift || claim[id]) return { code: code.CANT_CLAIM };
  // A gift that names no VIP level is open to everybody.
  if (document.vip < (gift.vip ?? 0)) return { code: code.VIP_NOET_ENOUGH };
  // Payment comes after all other checks and before the mark, so a refused request costs nothing
  // and a player who is short can try again later.
  const short = spend(document, listed(gift.cost));
  if (short) return short;
  activity.record = { ...activity.record, claim: { ...claim, [id]: 1 } };
  const reward = listed(gift.rewards);
  grant(document, reward);
  return { reward };
});

/** Who leads the race of the day, and where the player stands. The client names the board as well. */
answerActivity(
  'carnival_ranking',
  nothing,
  ({ row, world, player }) => rankingReply(world, player, String(row.customCfg?.board)) ?? { code: code.FAIL },
);

answerAdvert('carnival', ({ document }) => {
  // The advert hands out nothing itself; watching it only counts for the quests.
  watchForQuests(document);
  return {};
});
