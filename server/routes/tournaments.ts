/** What a player does in a tournament: a match for a ticket, its fights, other opponents, chests, the places of a grade. */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import { TIME_IS_UP } from '#content/tables/modes/tournament';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { OneSecond } from '#framework/time/serverTime';
import { ACT_GEM, ACT_RUNE, gradeAt, isChestWaiting, KINDS, refreshCost } from '#modes/tournament/grades';
import { answerActivity, type Running } from '#server/activities';
import { grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { fields, oneOf, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightFor } from '#server/fight/fightFor';
import { isFeatureOpen } from '#server/opening';
import { begin, end, meetNext, placesIn, recordOf } from '#server/tournaments';
import type { World } from '#server/world';

const tickets = {
  [ACT_GEM]: itemIds.ITEM_TOURNAMENT_TICKET_GEM,
  [ACT_RUNE]: itemIds.ITEM_TOURNAMENT_TICKET_RUNE,
};

const MOST_SHOWN = 10;
/** The client's clock may be a little ahead. */
const EARLY = 5 * OneSecond;

/** Why he may not fight now. */
function refusal(document: PlayerDocument, { row, activity }: Running, world: World): { code: number } | undefined {
  // The level is asked before the time, so a player for whom it is closed learns that first, even
  // when the tournament is over.
  if (!isFeatureOpen(row.clientType, document)) return { code: code.LEVEL_OPEN };
  return stateAt(activity, world.now()).state === StateEnum.ACTIVE ? undefined : { code: code.ACTIVITY_END };
}

for (const kind of KINDS) {
  eachMorningOf(kind, ({ document }) => grant(document, [[tickets[kind], 1]]));

  answerActivity(
    kind,
    oneOf('begin'),
    (claim) => {
      const { world, player, document } = claim;
      // `??` makes the order count: the ticket is taken only when `refusal` finds nothing against
      // the match, so a refused player keeps it.
      const short = refusal(document, claim, world) ?? spend(document, [[tickets[kind], 1]]);
      if (short) return short;
      // Ending comes first, so the wins of the old match are settled before the record is used for
      // a new one.
      end(world, document, claim); // one that still goes on
      begin(world, player, claim);
      return {};
    },
    'begin',
  );

  answerActivity(
    kind,
    oneOf('battle'),
    (claim) => {
      const { world, player, document } = claim;
      const record = recordOf(claim);
      const { ts = 0, enemy = '', seg = 1, bts = 0, win = 0 } = record;
      // `ts` is when the match ends and 0 when there is none, so this one test covers a match that
      // has run out and one that was not begun.
      if (ts <= world.now()) return { code: TIME_IS_UP };
      const opponent = world.players.get(enemy);
      if (!opponent) return { code: code.FAIL };
      const fight = fightFor({ player }, { player: opponent });
      // A fight that could not be held returns its code here, before anything is counted.
      if ('code' in fight) return fight;
      // The record is changed in place, before `end` or `meetNext` works on the same claim.
      Object.assign(record, { bts: bts + 1, win: win + Number(fight.win) });
      // With 6 fights to a match, the sixth finds `bts` at 5 and ends it; earlier ones lead to the
      // next opponent. A grade without a row counts as 0 fights, so the match ends at once.
      if (bts + 1 >= (gradeAt(claim.row.id, seg)?.matchNum ?? 0)) end(world, document, claim);
      else meetNext(world, claim, document.zoneId);
      did(document, 'fight');
      return { data: fight.battle };
    },
    'battle',
  );

  answerActivity(
    kind,
    oneOf('refresh'),
    (claim) => {
      const { world, document } = claim;
      const record = recordOf(claim);
      const { ts = 0, fresh = 0 } = record;
      if (ts <= world.now()) return { code: TIME_IS_UP };
      // `fresh` is the number of exchanges already paid for, and the price is worked out from it:
      // the first three cost 10, 10 and 20 diamonds.
      const [item, price] = refreshCost(fresh);
      const short = spend(document, [[item, price]]);
      if (short) return short;
      // Raised only after payment, so an exchange he cannot afford does not make the next one
      // dearer.
      record.fresh = fresh + 1;
      meetNext(world, claim, document.zoneId);
      return {};
    },
    'refresh',
  );

  answerActivity(
    kind,
    oneOf('timeout'),
    (claim) => {
      const { ts = 0 } = recordOf(claim);
      // With 3 seconds left the client is believed, with 6 it is refused. A match that was settled
      // already has `ts` 0 and passes too; its score does not change again.
      if (ts > claim.world.now() + EARLY) return { code: code.FAIL };
      end(claim.world, claim.document, claim);
      return {};
    },
    'timeout',
  );

  answerActivity(
    kind,
    fields({ act: oneOf('claim'), id: whole }),
    (claim) => {
      const { row, document, payload } = claim;
      const { id } = payload.args;
      const record = recordOf(claim);
      const grade = gradeAt(row.id, id);
      // A chest is 1 while it waits, 0 once taken and absent if not earned. Comparing with 0
      // exactly keeps a missing entry from passing for a taken one.
      if (record.claim?.[id] === 0) return { code: code.ALREADY_CLAIMED };
      if (!grade || !isChestWaiting(record, id)) return { code: code.CANT_CLAIM };
      // Marked as taken before the reward is granted, with the marks of the other grades carried
      // over.
      record.claim = { ...record.claim, [id]: 0 };
      const reward = grade.reward.map(([thing, count]): ItemPair => [thing, count]);
      grant(document, reward);
      return { reward };
    },
    'claim',
  );

  answerActivity(
    kind,
    fields({ act: oneOf('query'), id: whole, type: oneOf('lb') }),
    (claim) => {
      const { world, document, payload } = claim;
      const places = placesIn(world, claim, document.zoneId, payload.args.id);
      // Places are numbered before the list is cut, so a player in place 37 still learns his own
      // although ten are shown. `mine` is empty for a grade he is not in.
      const ranked = places.map((place, i) => ({ ...place, pos: i + 1 }));
      return {
        mine: ranked.filter(({ uid }) => uid === document.userId).map(({ pos }) => ({ pos })),
        top: ranked.slice(0, MOST_SHOWN),
      };
    },
    'query',
  );
}
