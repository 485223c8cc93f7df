/**
 * Rankings that run for some days, and pay by letter when they end: also those who are away. The row of "leaderboard" says
 * what counts and what a place takes, the group of "ranking" that it names what a place brings. An activity runs it, whose
 * `customCfg.board` names it, when its family is one of those that pay:
 *
 *     runRankings('openServerDay');
 *     rankingReply(world, player, 'race3')    who stands where, now or at its end; the route of the boards answers it, too
 */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import { limitAt, prizesOf, type RankingRow } from '#activity/rankings';
import { type ActivityRecord, type ActivityRow, ActivityState } from '#activity/records';
import { letterIds } from '#content/tables/social/mail';
import { clamp } from '#framework/helpers/numbers';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour, OneSecond } from '#framework/time/serverTime';
import type { LadderEntry } from '#player/boards/records';
import type { ItemPair } from './bag.ts';
import { guestsIn, heightOf, type Place } from './boards.ts';
import { timesOf } from './calendar.ts';
import { countDeeds, type Deed } from './deeds.ts';
import { chanceOf } from './fight/chance.ts';
import { sendLetter } from './letters.ts';
import { type ScoreName, scores } from './scores.ts';
import { eachMidnight } from './town/clock.ts';
import { townOf } from './town/people.ts';
import { type Player, stateOf, type World } from './world.ts';

declare module '#activity/rankings' {
  /** The client reads none. Without a score a number of the activity's record is compared. */
  interface RankingRow {
    score?: ScoreName;
    /** which one; `count` when it is not named */
    member?: 'score';
    /** adds to the count */
    deed?: Deed;
  }
}

const SHOWN = 20;

const families = new Set<string>();
export const runRankings = (clientType: string): unknown => families.add(clientType);

interface Ranking {
  row: RankingRow;
  /** which runs it */
  activity: ActivityRow;
}

const rankingsOf = (activity: ActivityRow): Ranking[] =>
  families.has(activity.clientType)
    ? [activity.customCfg?.board ?? []].flat().flatMap((key) => {
        const row = table.get('leaderboard', key, null);
        return row ? { row, activity } : [];
      })
    : [];

const allRankings = (): Ranking[] => Object.values(table.getAll('activity') ?? {}).flatMap(rankingsOf);

// What is counted while it runs

countDeeds('rankings', (document, deed, times) => {
  for (const [id, record] of Object.entries(document.activity)) {
    const row = record.state === ActivityState.OPEN && table.get('activity', id, null);
    if (!row || !rankingsOf(row).some(({ row }) => row.deed === deed)) continue;
    record.record = { ...record.record, count: countIn(document, id) + times };
  }
});

const countIn = ({ activity }: PlayerDocument, id: number | string, member: 'count' | 'score' = 'count'): number =>
  (activity[id]?.record as Record<string, number> | undefined)?.[member] ?? 0;

const scoreIn = ({ row, activity }: Ranking, player: Player): number =>
  row.score ? scores[row.score](player) : countIn(player.document, activity.id, row.member);

// Rivals

/** By then they are done for the day. */
const REST = 2 * OneHour;
/** What they have in the morning: all that they are, or the first few of what is counted. */
const FIRST = { score: 0.93, count: 0.1 };
/** Each place behind the last one that has a limit is worth so much of the one before. */
const FALL = 0.94;

/**
 * The people of the realm hold about what the places take, so they are as strong as the day allows, and somebody is always
 * just ahead. `share`: of their day.
 */
function rivalsIn({ row }: Ranking, zone: number, share: number): Place[] {
  const chance = chanceOf([...row.id].reduce((seed, letter) => seed * 31 + letter.charCodeAt(0), zone));
  const [ranked, least] = row.limit?.at(-1) ?? [0, 0];
  const first = row.score ? FIRST.score : FIRST.count;
  return townOf(zone)
    .map(({ id, level }) => ({ id, form: level + 4 * chance() }))
    .sort((a, b) => b.form - a.form)
    .map(({ id }, i) => {
      const aim = (limitAt(row, i + 1) || least * FALL ** (i + 1 - ranked)) * (1 + 0.02 * chance());
      return { uid: id, val: Math.floor(aim * (first + (1 - first) * share)) };
    });
}

// Who stands where

const results = stateOf('rankings', (_world: World) => new Map<string, LadderEntry[]>());

/** While nobody reaches what a place takes, it is free. */
function placed(row: RankingRow, entries: readonly Place[]): LadderEntry[] {
  let pos = 0;
  return entries
    .filter(({ val }) => heightOf(val) > 0)
    .sort((a, b) => heightOf(b.val) - heightOf(a.val))
    .map((entry) => {
      do pos++;
      while (limitAt(row, pos) > heightOf(entry.val));
      return { ...entry, pos };
    });
}

const endOf = ({ s, e = 0 }: ActivityRecord): number => (s ?? e) * OneSecond;

/** Who is away does not know yet what has begun meanwhile. */
function timesIn(players: readonly Player[], { id, runs }: ActivityRow, now: number): ActivityRecord | undefined {
  const known = players.flatMap(({ document }) => [document.activity[id], timesOf(runs, document.openTime, now)]);
  return known.find((times) => stateAt(times, now).state === StateEnum.ACTIVE);
}

function standings(world: World, zone: number, ranking: Ranking, now: number): LadderEntry[] {
  const players = guestsIn(world, zone);
  const times = timesIn(players, ranking.activity, now);
  // what ended before the server began had no guests
  if (!times) return results(world).get(`${zone} ${ranking.row.id}`) ?? placed(ranking.row, rivalsIn(ranking, zone, 1));
  const begin = (times.b ?? 0) * OneSecond;
  const share = clamp((now - begin) / (endOf(times) - REST - begin), 0, 1);
  const guests = players.map((player) => ({ uid: player.document.userId, val: scoreIn(ranking, player) }));
  return placed(ranking.row, [...guests, ...rivalsIn(ranking, zone, share)]);
}

/** Nothing for a board that is no ranking. */
export function rankingReply(
  world: World,
  { document: { zoneId, userId } }: Player,
  key: string,
): { top: LadderEntry[]; mine: LadderEntry[] } | undefined {
  const ranking = allRankings().find(({ row }) => row.id === key);
  if (!ranking) return undefined;
  const entries = standings(world, zoneId, ranking, world.now());
  return { top: entries.slice(0, SHOWN), mine: entries.filter(({ uid }) => uid === userId) };
}

// Its end

function pay({ row, activity }: Ranking, player: Player, { pos, val }: LadderEntry, now: number): void {
  const prizes = prizesOf(row);
  const placed = prizes.find(
    ({ top, bottom, participationaward }) => !participationaward && top <= pos && pos <= bottom,
  );
  const least = row.customCfg?.lastLimitCount ?? 0;
  const prize = placed ?? prizes.find(({ participationaward }) => participationaward && heightOf(val) >= least);
  if (!prize) return;
  const template = placed ? letterIds.ranking : letterIds.tookPart;
  const attach = prize.fixReward.map(([id, count]): ItemPair => [id, count]);
  sendLetter(player, { template, args: [`@#activity_${activity.id}_name`, pos], attach }, now);
}

eachMidnight('rankings', ({ world, time }) => {
  const before = time - 1;
  const zones = new Set([...world.players.values()].flatMap(({ person, document }) => (person ? [] : document.zoneId)));
  for (const zone of zones) {
    const players = guestsIn(world, zone);
    for (const ranking of allRankings()) {
      const times = timesIn(players, ranking.activity, before);
      if (!times || endOf(times) !== time) continue;
      const entries = standings(world, zone, ranking, before);
      results(world).set(`${zone} ${ranking.row.id}`, entries);
      for (const player of players) {
        const entry = entries.find(({ uid }) => uid === player.document.userId);
        if (entry) pay(ranking, player, entry, time);
      }
    }
  }
});
