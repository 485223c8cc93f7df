/** The boards in the palace, and the honours that their first places are paid. */
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { board, hasBoard, isOwnPlace, ladder, placesOn, playersIn, SHOWN, worship } from '#server/boards';
import { listOf, optional, text } from '#server/checks';
import { rankingReply } from '#server/rankings';
import { scores } from '#server/scores';
import { strengthOf } from '#server/strength';
import { eachMorning } from '#server/today';

const SECOND_LINE = 45;

// The key is at once the name of the board and that of its score.
for (const key of ['level', 'title', 'power', 'stage'] as const) board(key, scores[key]);
// Below this level a player has no score here, even if he has a stage.
board('stage2', ({ document }) => (document.level < SECOND_LINE ? undefined : document.stage2?.stageId));

/** Each player's best one. */
placesOn(
  'heroPower',
  (world, zone) =>
    playersIn(world, zone).flatMap((player) => {
      const { best } = strengthOf(player);
      // The entry's uid joins player and hero, as in 12_305. The underscore matters when own
      // places are sought: without it, player 12 would also take the entries of player 123.
      // Players without a best hero are left out.
      return best ? { uid: `${player.document.userId}_${best.cid}`, val: best } : [];
    }),
  ({ document }, uid) => uid.startsWith(`${document.userId}_`),
);

eachMorning('worship', (document) => {
  // What is kept here says which boards he has honoured today, so emptying it opens them all
  // again.
  document.worship = {};
});

export default {
  [route.queryLeaderboard]: answer({ board: text }, ({ payload, player, document, world }) => {
    // Some names are answered by the rankings; the ladder is asked only when nothing comes from
    // there.
    const ranking = rankingReply(world, player, payload.board);
    if (ranking) return ranking;
    const entries = ladder(world, document.zoneId, payload.board);
    return {
      top: entries.slice(0, SHOWN),
      mine: entries.filter((entry) => isOwnPlace(player, payload.board, entry)),
    };
  }),

  [route.queryLeaderBoardByUids]: answer({ board: text, uids: listOf(text) }, ({ payload, document, world }) => {
    // The result keeps the order of the ladder, not that of the request, and uids without a place
    // are simply absent.
    const wanted = new Set(payload.uids);
    return { result: ladder(world, document.zoneId, payload.board).filter(({ uid }) => wanted.has(uid)) };
  }),

  /** Whoever stands first is honoured, each board once a day. */
  [route.worship]: answer({ board: optional(text), boards: optional(listOf(text)) }, ({ payload, document, world }) => {
    // A list wins over a single name, and with neither there is nothing to do and the request is
    // refused.
    const { board: one, boards = one === undefined ? [] : [one] } = payload;
    const done = document.worship ?? {};
    // The set drops names given twice, so that no board is paid twice in one request. Unknown
    // boards and those done today fall out as well.
    const left = [...new Set(boards)].filter((key) => hasBoard(key) && !done[key]);
    if (!left.length) return { code: code.CANTWORSHIP };
    for (const key of left) {
      const [first] = ladder(world, document.zoneId, key);
      // A board on which nobody stands has no one to honour, but it still counts as done.
      if (first) worship(world, document.zoneId, key, first.uid);
    }
    document.worship = { ...done, ...Object.fromEntries(left.map((key) => [key, true])) };
    const { award } = table.get('reward', getConst('WORSHIP_REWARD', 0)) as { award: ItemPair[] };
    // The award is for one board: 100 of a thing become 300 when three boards are honoured
    // together.
    const reward = award.map(([id, count]): ItemPair => [id, count * left.length]);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
