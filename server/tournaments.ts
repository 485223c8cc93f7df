/**
 * Tournaments of a realm: who stands in which grade, whom a player meets, how a match ends, and who attacks his team while he
 * is elsewhere. Rivals' points follow from their place among all who are far enough, so that the grades are never empty.
 */
import type { ActivityRecord, ActivityRow } from '#activity/records';
import { scoreLetterId } from '#content/tables/modes/tournament';
import { STAR_COIN } from '#content/tables/shops';
import { clamp } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { OneMinute, OneSecond } from '#framework/time/serverTime';
import {
  type DefenceEntry,
  gradeAt,
  gradesOf,
  isChestWaiting,
  KINDS,
  Outcome,
  outcomeOf,
  scoreRowsOf,
  type TournamentRecord,
} from '#modes/tournament/grades';
import { addInCost } from '#ui/costs/costLists';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import { runningOf } from './activities.ts';
import { boast } from './announcements.ts';
import { grant, type ItemPair } from './bag.ts';
import { guestsIn } from './boards.ts';
import { whenOver } from './calendar.ts';
import type { Chance } from './fight/chance.ts';
import { fightFor } from './fight/fightFor.ts';
import { sendLetter } from './letters.ts';
import { isFeatureOpen } from './opening.ts';
import { whenSeen } from './today.ts';
import { later, often } from './town/clock.ts';
import { livelyRealms, type Rival, rivalsOf } from './town/people.ts';
import type { Player, World } from './world.ts';

export interface Tournament {
  row: ActivityRow;
  activity: ActivityRecord;
}

interface KeptRecord extends TournamentRecord {
  /** points that he lacked when his victories lifted him */
  owed?: number;
}

export const recordOf = ({ activity }: Pick<Tournament, 'activity'>): KeptRecord => {
  activity.record ??= {};
  return activity.record;
};

const entryOf = ({ activity }: PlayerDocument, id: number): KeptRecord => activity[id]?.record ?? {};

const winScore = (): number => getConst('COMPETITION_WIN_SCORE', 0);

// Who stands where

interface Place {
  uid: string;
  val: number;
}

/** Of a young realm the best, whether they may enter yet or not. */
const LEAST = 60;
/** The middle of the field stands in the fourth of six grades. */
const SPREAD = 0.6;
/** With so much of their points rivals begin; the rest comes as the days pass. */
const HEAD_START = 0.8;

function rivalsFor({ clientType }: ActivityRow, zone: number): readonly Rival[] {
  const rivals = rivalsOf(zone);
  const level = getFuncOpenByKey(clientType)?.count ?? 0;
  const entered = rivals.filter((rival) => rival.level >= level);
  return entered.length < LEAST ? rivals.slice(0, LEAST) : entered;
}

/** The people among them, the best first. */
export function standings({ row, activity }: Tournament, zone: number, now: number): Place[] {
  const { b = 0, e = 0 } = activity;
  const passed = e > b ? clamp((now / OneSecond - b) / (e - b), 0, 1) : 1;
  const most = gradesOf(row.id).at(-1)?.upScore ?? 0;
  const step = winScore() || 1;
  const rivals = rivalsFor(row, zone);
  return rivals.map(({ id }, i) => {
    const share = 1 - i / rivals.length;
    const points = most * share ** SPREAD * (HEAD_START + (1 - HEAD_START) * passed);
    return { uid: id, val: step * Math.floor(points / step) };
  });
}

const gradeFor = (activity: number, score: number): number => {
  const grades = gradesOf(activity);
  return (grades.find(({ upScore }) => upScore > score) ?? grades.at(-1))?.id ?? 1;
};

/** The places of a grade: its rivals, and whoever plays and has come as far. */
export function placesIn(world: World, tournament: Tournament, zone: number, grade: number): Place[] {
  const { row } = tournament;
  const rivals = standings(tournament, zone, world.now()).filter(({ val }) => gradeFor(row.id, val) === grade);
  const guests = guestsIn(world, zone).flatMap(({ document }): Place[] => {
    const { seg = 1, score = 0 } = entryOf(document, row.id);
    const takesPart = row.id in document.activity && isFeatureOpen(row.clientType, document);
    return takesPart && seg === grade ? [{ uid: document.userId, val: score }] : [];
  });
  return [...guests, ...rivals].sort((a, b) => b.val - a.val);
}

/** One of so many whose points are nearest. */
const ROOM = 8;

function rivalNear(tournament: Tournament, zone: number, now: number, chance: Chance, besides?: string): string {
  const { score = 0, win = 0 } = recordOf(tournament);
  const points = score + win * winScore();
  const distance = ({ val }: Place) => Math.abs(val - points);
  const others = standings(tournament, zone, now).filter(({ uid }) => uid !== besides);
  const near = others.sort((a, b) => distance(a) - distance(b)).slice(0, ROOM);
  return near[Math.floor(chance() * near.length)].uid;
}

/** Whom the player fights next. Each victory leads to somebody better. */
export function meetNext(world: World, tournament: Tournament, zone: number): void {
  const record = recordOf(tournament);
  record.enemy = rivalNear(tournament, zone, world.now(), world.chance, record.enemy);
}

// A match

/** The match may end while nobody asks for it. */
export function begin(world: World, player: Player, tournament: Tournament): void {
  const { row, activity } = tournament;
  const now = world.now();
  makeUp(recordOf(tournament));
  const { e = -1 } = activity;
  const limit = now + getConst('COMPETITION_TIME_LIMIT', 0) * OneSecond;
  const ts = e < 0 ? limit : Math.min(limit, e * OneSecond);
  Object.assign(recordOf(tournament), { ts, win: 0, bts: 0, fresh: 0 });
  meetNext(world, tournament, player.document.zoneId);
  later(world, ts - now, () => {
    if (entryOf(player.document, row.id).ts !== ts) return;
    world.change(player, (document) => end(world, document, { row, activity: document.activity[row.id] }));
  });
}

/** Announced from this grade on. */
const GREAT = 5;

/** The last fight or the clock has ended it. Its points come in the same change as its end, or the client counts them twice. */
export function end(world: World, document: PlayerDocument, tournament: Tournament): void {
  const { id } = tournament.row;
  const { seg: before = 1 } = recordOf(tournament);
  settle(tournament);
  const { seg = 1 } = recordOf(tournament);
  if (seg <= before || seg < GREAT) return;
  boast(world, document, gradeAt(id, seg + 1) ? 'bcTournamentGradeUp1' : 'bcTournamentGradeUp2', id, seg);
}

function settle(tournament: Tournament): void {
  const record = recordOf(tournament);
  const { seg = 1, win = 0, ts } = record;
  const td = gradeAt(tournament.row.id, seg);
  if (!ts || !td) return;
  const score = (record.score ?? 0) + win * winScore();
  Object.assign(record, { ts: 0, score });
  const [above, below] = [seg + 1, seg - 1].map((grade) => gradeAt(tournament.row.id, grade));
  const outcome = outcomeOf(td, { score, wins: win, grade: seg });
  if (outcome === Outcome.same) {
    if (below && score < below.upScore) record.seg = below.id;
    return;
  }
  // the chest of a grade is had once, also by who falls back and rises again
  record.claim = { ...record.claim, [seg]: record.claim?.[seg] ?? 1 };
  if (above) record.seg = above.id;
  if (outcome === Outcome.upByWins) record.owed = td.upScore - score;
}

/** What his victories were worth beyond their points comes later than these: he is told of it first. */
function makeUp(record: KeptRecord): void {
  if (!record.owed) return;
  record.score = (record.score ?? 0) + record.owed;
  delete record.owed;
}

for (const kind of KINDS) {
  whenSeen(kind, (document, now) => {
    for (const tournament of runningOf(document, kind, now)) makeUp(recordOf(tournament));
  });

  whenOver(kind, ({ player, row, activity, now }) => {
    const tournament = { row, activity };
    settle(tournament);
    const record = recordOf(tournament);
    makeUp(record);
    const { score = 0 } = record;
    const prize = scoreRowsOf(row.id).find(({ score: [from] }) => score >= from)?.reward ?? [];
    const chests = gradesOf(row.id).filter(({ id }) => isChestWaiting(record, id));
    const attach: ItemPair[] = [];
    addInCost(attach, [...prize, ...chests.flatMap(({ reward }) => reward)]);
    const letter = { template: scoreLetterId, args: [`@#activity_${row.id}_name`, score], attach };
    if (player && attach.length) sendLetter(player, letter, now);
  });
}

// Who comes for the player's own team

const ROUND = 30 * OneMinute;
const DARES = 0.1;
const KEPT = 30;
const SPOILS: ItemPair = [STAR_COIN, 3];

export function attack(world: World, player: Player, tournament: Tournament, time: number, chance: Chance): void {
  const { row } = tournament;
  const uid = rivalNear(tournament, player.document.zoneId, time, chance);
  const rival = world.players.get(uid);
  const seed = Math.floor(chance() * 2 ** 31);
  const fight = rival && fightFor({ player: rival }, { player }, { seed });
  if (!fight || 'code' in fight) return;
  world.change(player, (document) => {
    const record = recordOf({ activity: document.activity[row.id] });
    const entry: DefenceEntry = fight.win ? { uid, win: 1 } : { uid, win: 0, reward: { 0: SPOILS } };
    const logs: [string, DefenceEntry][] = Object.entries(record.logs ?? {});
    record.logs = Object.fromEntries([...logs, [`${time}`, entry] as const].slice(-KEPT));
    if (fight.win) record.score = Math.max(0, (record.score ?? 0) - getConst('COMPETITION_LOSE_SCORE', 0));
    else grant(document, [SPOILS]);
  });
}

often('tournaments', ROUND, ({ world, time, chance }) => {
  for (const player of livelyRealms.flatMap((zone) => guestsIn(world, zone))) {
    for (const kind of KINDS) {
      const isDared = chance() < DARES && isFeatureOpen(kind, player.document);
      for (const tournament of isDared ? runningOf(player.document, kind, time) : []) {
        attack(world, player, tournament, time, chance);
      }
    }
  }
});
