/** Friendships: applying, accepting, hearts, a fight for fun. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { randomPickCnt } from '#framework/helpers/random';
import { getConst } from '#framework/lookups';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { type Check, filled, listOf, text } from '#server/checks';
import { fightFor } from '#server/fight/fightFor';
import { accept, applicantsOf, apply, friendsOf, heartsOf, part, sendHeart } from '#server/friends';
import { isOnline } from '#server/records';
import { recover } from '#server/recovery';
import { townOf } from '#server/town/people';

const ids = { ids: listOf(text) };

/**
 * Null or nothing at all stands for all friends; the routes for hearts turn it into the full list.
 */
const textsOrAll: Check<string[] | null> = (value): value is string[] | null =>
  (value ?? null) === null || listOf(text)(value);
const idsOrAll = { ids: textsOrAll };

/** So many are shown at a time, out of so many who come into question. */
const [RECOMMENDED, NEAREST] = [8, 24];

export default {
  [route.friendFetchList]: answer({}, ({ player, world }) => {
    const rows = [...friendsOf(player)].map((id) => {
      // A friend whom the world does not hold stays in the list and is shown as offline.
      const friend = world.players.get(id);
      return [id, { real: false, online: friend !== undefined && isOnline(friend, world.now()) }];
    });
    return { data: Object.fromEntries(rows) };
  }),

  [route.friendApplyList]: answer({}, ({ player }) => ({ data: [...applicantsOf(player)] })),

  [route.friendApply]: answer(ids, ({ payload, player, world }) => ({
    result: payload.ids.map((id) => apply(world, player, id)),
  })),

  [route.friendYes]: answer(ids, ({ payload, player, world }) => ({
    result: payload.ids.map((id) => accept(world, player, id)),
  })),

  [route.friendNo]: answer(ids, ({ payload, player }) => {
    for (const id of payload.ids) applicantsOf(player).delete(id);
    return {};
  }),

  [route.friendRemove]: answer(ids, ({ payload, player, document, world }) => {
    for (const id of payload.ids) part(world, player, document, id);
    return {};
  }),

  /** Whoever has come about as far, and is no friend yet. */
  [route.friendRecommend]: answer({}, ({ player, document: { userId, zoneId, level }, world }) => {
    // flatMap filters and maps in one step, as an empty array adds no entry. Players of other
    // zones and those without a name drop out here.
    const players = [...world.players.values()].flatMap(({ document, person }) =>
      !person && document.zoneId === zoneId && document.nickName ? { id: document.userId, level: document.level } : [],
    );
    const known = friendsOf(player);
    // Left out are the player himself, his friends, and those with whom his application already
    // waits. People of the town must be among the world's players too, or their applicants could
    // not be looked up.
    const strangers = [...players, ...townOf(zoneId)].filter(({ id }) => {
      const other = world.players.get(id);
      return id !== userId && !known.has(id) && other && !applicantsOf(other).has(userId);
    });
    // Sorted by distance in level, up or down: for a player of level 30, level 28 comes before 33.
    // The sort changes only the fresh array that filter has made.
    const nearest = strangers.sort((a, b) => Math.abs(a.level - level) - Math.abs(b.level - level));
    // Chance picks from the nearest 24 and not from all, so the names can vary between requests
    // while the levels stay close.
    const some = randomPickCnt(nearest.slice(0, NEAREST), RECOMMENDED);
    return { data: some.map(({ id }) => id) };
  }),

  [route.friendGiveHeart]: answer(idsOrAll, ({ payload, player, document, world }) => {
    const friends = friendsOf(player);
    // The Set keeps an id that is sent twice from being given to, and counted, twice. Ids of
    // strangers are dropped silently, so the request fails only if nobody is left.
    const given = [...new Set(payload.ids ?? friends)].filter(
      (id) => friends.has(id) && heartsOf(document, id).giveHeart,
    );
    if (!given.length) return { code: code.FRIEND_GIVE_NO };
    for (const id of given) {
      // The heart is used up as it is sent, so a further request passes this friend over while
      // giveHeart is 0.
      heartsOf(document, id).giveHeart = 0;
      sendHeart(world, document.userId, id);
    }
    document.stat.giveHeartCount = (document.stat.giveHeartCount ?? 0) + given.length;
    return {};
  }),

  [route.friendClaimHeart]: answer(idsOrAll, ({ payload, player, document, world }) => {
    const friends = friendsOf(player);
    const waiting = [...new Set(payload.ids ?? friends)].filter(
      (id) => friends.has(id) && heartsOf(document, id).receiveHeart,
    );
    if (!waiting.length) return { code: code.FRIEND_RECEIVE_NO };
    const { receiveHeartCount = 0 } = document.stat;
    // Only what is left of the limit is claimed: with a limit of 20 and 18 received, two of five
    // waiting hearts are taken and three go on waiting. Math.max matters if the limit is below the
    // count, because slice would read a negative end as counted from the back.
    const claimed = waiting.slice(0, Math.max(0, getConst('FRIEND_RECEIVE_HEART_MAX', 0) - receiveHeartCount));
    if (!claimed.length) return { code: code.FRIEND_TODAY_LIMIT };
    for (const id of claimed) heartsOf(document, id).receiveHeart = 0;
    document.stat.receiveHeartCount = receiveHeartCount + claimed.length;
    // The recovery up to this moment is settled first, and the hearts are added to its result.
    recover(document, itemIds.ITEM_PERSTIGE, world.now());
    // One sum for all hearts: three of them at a FRIEND_HEART of 2 bring 6.
    const reward: ItemPair[] = [[itemIds.ITEM_PERSTIGE, claimed.length * getConst('FRIEND_HEART', 1)]];
    grant(document, reward);
    return { reward };
  }),

  [route.friendChallenge]: answer({ uid: filled }, ({ payload: { uid }, player, world }) => {
    // Only a friend can be challenged, and only one whom the world holds; both other cases end in
    // the same FAIL.
    const friend = friendsOf(player).has(uid) ? world.players.get(uid) : undefined;
    if (!friend) return { code: code.FAIL };
    const fight = fightFor({ player }, { player: friend });
    // A result with a code is a refusal and goes back as it is; otherwise the battle is the
    // answer.
    return 'code' in fight ? fight : { data: fight.battle };
  }),
} satisfies Routes;
