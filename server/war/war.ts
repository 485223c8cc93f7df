/**
 * A camp war: the tiles with their garrisons, who fights for whom, and what a fight changes. It knows no clock and no
 * connection; whoever changes a tile marks it, and it is told to all who look (`wars.ts`).
 */

import type { AStar } from '#framework/geometry/aStar';
import {
  CAMP,
  type CampState,
  EndReason,
  type LogEntry,
  type MapDict,
  type OwnState,
  type Place,
  TileType,
  type WarEnd,
  type WarMap,
} from '#modes/war/records';
import {
  type Bonuses,
  basePlace,
  bonusesOf,
  COLUMNS,
  campAt,
  distance,
  isAt,
  neighboursOf,
  otherCamp,
  ROWS,
  recoveryPeriod,
  regain,
  scoresOf,
  tileAt,
  tilesOf,
  waysOf,
} from '#modes/war/rules';
import { type Chance, chanceOf } from '../fight/chance.ts';
import { writeDown } from '../history.ts';

export interface Member {
  id: string;
  camp: number;
  /** nowhere: at his base */
  place?: Place;
  power: number;
  /** of a rival, in percent; of a player each hero has his own */
  health: number;
  heroes?: Record<string, number>;
  /** what he has earned with his fights */
  merit: number;
  /** when somebody last fought with him */
  attackTime?: number;
}

export interface Garrison {
  left: Record<string, number>;
  damage: Record<string, { damage: number; camp: number }>;
}

/** Somebody is fighting; how it went is told at its end. */
export interface Clash {
  place: Place;
  camp: number;
  until: number;
  settle?: () => void;
}

export interface War {
  zone: number;
  activity: number;
  season: number;
  grade: number;
  begin: number;
  end: number;
  map: WarMap;
  members: Map<string, Member>;
  /** by tile; a base has one for all three of its tiles */
  garrisons: Record<string, Garrison>;
  clashes: Clash[];
  log: Record<string, LogEntry>;
  over?: WarEnd;
  /** up to when its rivals have fought */
  time: number;
  chance: Chance;
  /** what has changed since it was last told, by tile */
  changed: Map<string, Place & { log?: LogEntry }>;
  areCampsChanged: boolean;
  /** who is stationed on each tile */
  stationed: Map<string, Member[]>;
  /** what follows from who holds what, until a tile changes sides */
  ways: Record<number, AStar | undefined>;
  fronts: Record<number, Place[] | undefined>;
  targets: Map<string, Place[]>;
  bonuses: Record<number, Bonuses | undefined>;
}

const CAMPS = [CAMP.BLUE, CAMP.RED];
const TOP = 30;

export const keyOf = ({ row, col }: Place): string => `${row}-${col}`;

type Beginning = Pick<War, 'zone' | 'activity' | 'season' | 'grade' | 'begin' | 'end'> & {
  level: number;
  seed: number;
};

export function beginWar({ level, seed, ...about }: Beginning): War {
  const mapDict: MapDict = {};
  for (const { row, col, occupy } of tilesOf()) {
    mapDict[row] ??= {};
    mapDict[row][col] = occupy ? { camp: occupy } : {};
  }
  const campDict = Object.fromEntries(CAMPS.map((camp): [number, CampState] => [camp, { topUids: [], menberNum: 0 }]));
  return {
    ...about,
    map: { mapDict, campDict, monsterLevel: level, recoverTime: about.begin },
    members: new Map(),
    garrisons: {},
    clashes: [],
    log: {},
    time: about.begin,
    chance: chanceOf(seed),
    changed: new Map(),
    areCampsChanged: false,
    stationed: new Map(),
    ...{ ways: {}, fronts: {}, targets: new Map(), bonuses: {} },
  };
}

// Who takes part

export function join(war: War, member: Omit<Member, 'camp' | 'merit'>): Member {
  const [blue, red] = CAMPS.map((camp) => war.map.campDict[camp].menberNum);
  const joined = { ...member, camp: blue <= red ? CAMP.BLUE : CAMP.RED, merit: 0 };
  war.members.set(member.id, joined);
  const state = war.map.campDict[joined.camp];
  state.menberNum++;
  state.topUids = membersOf(war, joined.camp)
    .sort((a, b) => b.power - a.power)
    .slice(0, TOP)
    .map(({ id }) => id);
  war.areCampsChanged = true;
  return joined;
}

const membersOf = (war: War, camp: number): Member[] =>
  [...war.members.values()].filter((member) => member.camp === camp);

export const placeOf = ({ camp, place }: Member): Place => place ?? basePlace(camp);

const NOBODY: readonly Member[] = [];
export const defendersOf = ({ stationed }: War, place: Place): readonly Member[] =>
  stationed.get(keyOf(place)) ?? NOBODY;

export const ownState = ({ camp, place, heroes = {} }: Member): OwnState => ({
  ...{ camp, ...place, heroDict: { ...heroes } },
});

/** The best first; who has done nothing has no place. */
export const ranksOf = ({ members }: War): Member[] =>
  [...members.values()].filter(({ merit }) => merit >= 1).sort((a, b) => b.merit - a.merit);

// Tiles

const stateAt = ({ map }: War, { row, col }: Place) => map.mapDict[row][col];

export function touch(war: War, place: Place, log?: LogEntry): void {
  const key = keyOf(place);
  war.changed.set(key, { row: place.row, col: place.col, log: log ?? war.changed.get(key)?.log });
}

function updateMarks(war: War, place: Place): void {
  const state = stateAt(war, place);
  const marks = [...new Set(war.clashes.filter((clash) => isAt(clash.place, place)).map(({ camp }) => camp))];
  if (marks.length) state.attackBelongs = marks;
  else delete state.attackBelongs;
  touch(war, place);
}

export const waysFor = (war: War, camp: number): AStar => {
  war.ways[camp] ??= waysOf(war.map.mapDict, camp);
  return war.ways[camp];
};

/** Those of the whole camp: each inspiration counts. */
export function bonusesFor(war: War, camp: number, now: number): Bonuses {
  war.bonuses[camp] ??= bonusesOf(war.map.mapDict, war.map.campDict, camp, now, true);
  return war.bonuses[camp];
}

export function forgetBonuses(war: War): void {
  war.bonuses = {};
}

/** All three tiles of a base share one. */
export function garrisonAt(war: War, place: Place): Garrison {
  const { type, occupy } = tileAt(place);
  const key = type === TileType.BASE ? `base ${occupy}` : keyOf(place);
  war.garrisons[key] ??= { left: {}, damage: {} };
  return war.garrisons[key];
}

function takeTile(war: War, place: Place, camp: number): void {
  const { type, occupy } = tileAt(place);
  delete war.garrisons[keyOf(place)]; // a fresh one moves in
  stateAt(war, place).camp = camp;
  Object.assign(war, { ways: {}, fronts: {}, targets: new Map() });
  forgetBonuses(war);
  touch(war, place);
  if (type === TileType.BASE && occupy !== camp) finish(war, { winCamp: camp, reason: EndReason.BASE_FELL });
  else judgeStands(war);
}

// Last stands

/** A camp that has less than this part of the other's score fights with its back to the river, until it has more. */
const [DESPAIR, HOPE] = [0.55, 0.8];

function judgeStands(war: War): void {
  for (const camp of CAMPS) {
    const state = war.map.campDict[camp];
    const { own, other } = scoresOf(war.map.mapDict, camp);
    const isDesperate = own < other * (state.revenge ? HOPE : DESPAIR);
    if (isDesperate === !!state.revenge) continue;
    state.revenge = isDesperate;
    war.areCampsChanged = true;
    forgetBonuses(war);
  }
}

export function inspire(war: War, camp: number, now: number, lasts: number): void {
  const state = war.map.campDict[camp];
  const held = now < (state.inspireTime ?? 0) ? (state.inspireNum ?? 0) : 0;
  Object.assign(state, { inspireNum: held + 1, inspireTime: now + lasts });
  war.areCampsChanged = true;
  forgetBonuses(war);
}

// Moves and fights

export function moveTo(war: War, member: Member, place?: Place): void {
  const before = member.place;
  if (before) station(war, before, (there) => there.filter((other) => other !== member));
  member.place = place && { row: place.row, col: place.col };
  if (place) station(war, place, (there) => [...there, member]);
}

function station(war: War, place: Place, change: (there: readonly Member[]) => Member[]): void {
  const there = change(defendersOf(war, place));
  const state = stateAt(war, place);
  war.stationed.set(keyOf(place), there);
  if (there.length) state.isDefend = true;
  else delete state.isDefend;
  touch(war, place);
}

export const isReached = ({ camp, ...member }: Member, place: Place): boolean =>
  distance(camp, placeOf({ camp, ...member }), place) === 1;

export function beginClash(war: War, clash: Clash): void {
  war.clashes.push(clash);
  updateMarks(war, clash.place);
}

export function settleClashes(war: War, now: number): void {
  for (const clash of war.clashes.filter(({ until }) => until <= now)) {
    war.clashes.splice(war.clashes.indexOf(clash), 1);
    if (!war.over) clash.settle?.();
    updateMarks(war, clash.place);
  }
}

function report(war: War, entry: LogEntry, now: number): void {
  writeDown(war.log, now, entry);
  touch(war, entry, entry);
}

export function beatDefender(war: War, winner: Member, loser: Member, now: number): void {
  const place = loser.place ?? placeOf(loser);
  moveTo(war, loser);
  report(war, { atkUid: winner.id, defUid: loser.id, ...place }, now);
}

export function beatGarrison(war: War, winner: Member, place: Place, now: number): void {
  report(war, { atkUid: winner.id, row: place.row, col: place.col }, now);
  takeTile(war, place, winner.camp);
}

export const canBeAttacked = (war: War, camp: number, place: Place): boolean =>
  campAt(war.map.mapDict, place) !== camp && tileAt(place).type !== TileType.INERT;

const isOnMap = ({ row, col }: Place): boolean => row >= 1 && row <= ROWS && col >= 1 && col <= COLUMNS;

/** What somebody of a camp can attack from a tile. */
export function targetsFrom(war: War, camp: number, place: Place): readonly Place[] {
  const key = `${camp} ${keyOf(place)}`;
  const known =
    war.targets.get(key) ??
    startsFrom(place)
      .flatMap(neighboursOf)
      .filter((other) => isOnMap(other) && canBeAttacked(war, camp, other));
  war.targets.set(key, known);
  return known;
}

/** Whoever is at his base may set out from each of its tiles. */
function startsFrom(place: Place): readonly Place[] {
  const { type, occupy } = tileAt(place);
  return type === TileType.BASE ? tilesOf().filter((tile) => tile.type === type && tile.occupy === occupy) : [place];
}

/** Fields of a camp from which somebody else's land can be reached. */
export function frontOf(war: War, camp: number): readonly Place[] {
  war.fronts[camp] ??= tilesOf().filter(
    (tile) =>
      tile.type === TileType.FIELD && campAt(war.map.mapDict, tile) === camp && targetsFrom(war, camp, tile).length > 0,
  );
  return war.fronts[camp];
}

// Time

/** Health comes back in whole periods. */
export function recover(war: War, now: number): void {
  const period = recoveryPeriod();
  const periods = Math.floor((now - war.map.recoverTime) / period);
  if (periods < 1) return;
  war.map.recoverTime += periods * period;
  for (const member of war.members.values()) {
    const gained = bonusesFor(war, member.camp, now).recovery * periods;
    member.health = Math.min(100, member.health + gained);
    if (member.heroes) regain(member.heroes, gained);
  }
}

export function finish(war: War, end: WarEnd): void {
  war.over ??= end;
}

/** Nobody has broken a base: who holds more has won. */
export function countScores(war: War): WarEnd {
  const { own, other } = scoresOf(war.map.mapDict, CAMP.BLUE);
  const winCamp = own === other ? 0 : own > other ? CAMP.BLUE : otherCamp(CAMP.BLUE);
  return { winCamp, reason: EndReason.SCORE };
}
