/**
 * Who lives in the realms besides those who log in. A person follows from his id alone, so a thousand of them cost nothing;
 * he becomes a player like any other when somebody looks him up (`world.players.get(id)`), and what he has never changes.
 *
 *     peopleNear(zone, { level: 42 }, 300)    ids, the nearest first
 *     rivalsOf(zone)                          who stands on the ladders there, from the strongest down
 *     townOf(zone)                            the fifty whom everybody there knows
 */
import { heroNamed } from '#content/tables/cast';
import { LEVELS, teamPower } from '#content/tables/curves';
import { families, given } from '#content/tables/newcomerNames';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { anyFigure, climbsAt, heroesOf, stageAt, talentsAt, titleAt } from '../accounts/belongings.ts';
import { freshDocument } from '../accounts/fresh.ts';
import { household } from '../accounts/household.ts';
import type { ReadyRole } from '../accounts/ready.ts';
import { daysOf } from '../accounts/realms.ts';
import { type Resident, residents } from '../accounts/residents.ts';
import { trialsAt } from '../accounts/trials.ts';
import { type Chance, chanceOf } from '../fight/chance.ts';
import { midnightBefore } from '../wallClock.ts';

export interface Person extends Omit<Resident, 'manner'> {
  id: string;
  zone: number;
  /** only those whom every realm has speak in a way of their own */
  manner?: Resident['manner'];
}

/** Ids are (10 + realm) and five digits: one of the residents, or level and place among those of that level. */
const IN_REALM = 100_000;
const FIRST_REALM = 10;
const OF_LEVEL = 100;
const OTHERS = 40;

const idOf = (zone: number, number: number): string => String((FIRST_REALM + zone) * IN_REALM + number);

/** How far the best have come in a realm that is so many days old. */
const bestByDays = [
  [1, 24],
  [3, 29],
  [10, 38],
  [22, 45],
  [46, 55],
  [100, 68],
  [325, 95],
] as const;
const LEAST = 8;
/** In an old realm. */
const BEST = 95;

function bestOf(zone: number): number {
  const days = daysOf(zone);
  return bestByDays.findLast(([from]) => from <= days)?.[1] ?? LEAST;
}

/** The same share of the way from the least to the best as in an old realm. */
const levelIn = (zone: number, level: number): number =>
  Math.round(LEAST + ((level - LEAST) * (bestOf(zone) - LEAST)) / (BEST - LEAST));

/** Neighbours in number have different names. */
const STEP = 1103;

function nameOf(number: number, chance: Chance): string {
  const place = (number * STEP) % (families.length * given.length);
  const [family, own] = [families[place % families.length], given[Math.floor(place / families.length)]];
  const isForeign = chance() < 0.3;
  return isForeign ? `${family[1]}${own[1][0].toUpperCase()}${own[1].slice(1)}` : `${family[0]}${own[0]}`;
}

/** Mornings, noons, evenings and nights, each of which has somebody. */
function hoursOf(chance: Chance): Resident['hours'] {
  const begin = Math.floor(chance() * 24);
  return [
    [begin, begin + 2 + Math.floor(chance() * 3)],
    [begin + 9, begin + 10 + Math.floor(chance() * 3)],
  ];
}

export function personOf(id: string): Person | undefined {
  const [zone, number] = [Math.floor(Number(id) / IN_REALM) - FIRST_REALM, Number(id) % IN_REALM];
  if (!(zone > 0) || !Number.isInteger(number) || idOf(zone, number) !== id) return undefined;
  const resident = residents[number - 1] as Resident | undefined;
  if (resident) return { ...resident, id, zone, level: levelIn(zone, resident.level) };
  const level = Math.floor(number / OF_LEVEL);
  if (level < 1 || level > LEVELS) return undefined;
  const chance = chanceOf(number);
  return { id, zone, level, nickName: nameOf(number, chance), hero: anyFigure(level, chance), hours: hoursOf(chance) };
}

const known = new Map<number, readonly Person[]>();

/** Who is talked to and seen on boards: the residents and forty others of all levels that the realm has. */
export function townOf(zone: number): readonly Person[] {
  const town = known.get(zone) ?? settle(zone);
  known.set(zone, town);
  return town;
}

function settle(zone: number): Person[] {
  const others = Array.from({ length: OTHERS }, (_, i) => {
    const level = levelIn(zone, LEAST + Math.floor(((i + 1) * (93 - LEAST)) / OTHERS));
    return level * OF_LEVEL + i;
  });
  return [...residents.map((_, i) => i + 1), ...others].flatMap((number) => personOf(idOf(zone, number)) ?? []);
}

// Who fights on ladders

const RIVALS = 300;
/** They pay, and are ahead of everybody else. */
const CHAMPIONS = [118, 114];
const ladders = new Map<number, readonly Rival[]>();

export interface Rival {
  id: string;
  level: number;
}

/**
 * Three hundred, the strongest first: the whole town, two champions, and others of all levels that the realm has. They are
 * no more than ids until somebody looks them up.
 */
export function rivalsOf(zone: number): readonly Rival[] {
  const known = ladders.get(zone) ?? gather(zone);
  ladders.set(zone, known);
  return known;
}

function gather(zone: number): Rival[] {
  const town = townOf(zone).map(({ id, level }) => ({ id, level }));
  const count = RIVALS - town.length - CHAMPIONS.length;
  const others = Array.from({ length: count }, (_, i) => LEAST + Math.floor(((i + 1) * (BEST - LEAST)) / count));
  const strangers = [...others, ...CHAMPIONS].map((grown, i) => {
    const level = levelIn(zone, grown);
    return { id: idOf(zone, level * OF_LEVEL + OTHERS + (i % (OF_LEVEL - OTHERS))), level };
  });
  return [...town, ...strangers].sort((a, b) => b.level - a.level);
}

const levels = Array.from({ length: LEVELS }, (_, i) => i + 1);

/** As many as are wanted, up to ten thousand; they are not made yet. */
export function peopleNear(zone: number, wish: { level: number } | { power: number }, count: number): string[] {
  const distance = (level: number): number =>
    'level' in wish ? Math.abs(level - wish.level) : Math.abs(Math.log(teamPower(level) / Math.max(1, wish.power)));
  const nearest = levels.toSorted((a, b) => distance(a) - distance(b)).slice(0, Math.ceil(count / OF_LEVEL));
  return nearest
    .flatMap((level) => Array.from({ length: OF_LEVEL }, (_, i) => idOf(zone, level * OF_LEVEL + i)))
    .slice(0, count);
}

/** When he leaves, as long as he is here; else when he has left. All of the town are asked every minute: no lists here. */
function untilOf({ hours, daysAway = 0 }: Person, now: number): { isHere: boolean; until: number } {
  const midnight = midnightBefore(now);
  let until = Number.NEGATIVE_INFINITY;
  for (const [from, to] of hours) {
    // the day on which this visit has begun last
    const day = Math.floor((now - midnight - from * OneHour) / OneDay);
    until = Math.max(until, midnight + day * OneDay + to * OneHour);
  }
  return daysAway ? { isHere: false, until: until - daysAway * OneDay } : { isHere: until > now, until };
}

/** In which of them somebody talks and is lucky. */
export const livelyRealms: readonly number[] = [1, 2, 3];

export const isHere = (person: Person, now: number): boolean => untilOf(person, now).isHere;
export const lastSeen = (person: Person, now: number): number => Math.min(now, untilOf(person, now).until);

/** What he has, as a player of the realm. */
export function roleOf({ id, zone, level, nickName, hero }: Person, now: number): ReadyRole {
  const chance = chanceOf(Number(id));
  const title = titleAt(level);
  const stage = { isPassLast: false, stageClaimed: {} };
  return {
    createTime: now - daysOf(zone) * OneDay,
    document: {
      ...freshDocument(now, id, zone),
      ...household(heroesOf(level, hero, chance), []),
      ...{ nickName, level, title, avatarId: heroNamed(hero), vip: Math.floor((chance() * level) / 10) },
      talent: { 1: 1, ...talentsAt(level) },
      killGeneral: climbsAt(level),
      ...trialsAt(level),
      stage: { ...stage, stageId: stageAt(level), stageDiamondCount: 0 },
      stage2: { ...stage, stageId: Math.max(1, Math.floor((level - 44) * 2)) },
      counter: { changeName: 1, today: {} },
    },
  };
}

export const residentNamed = (zone: number, name: string): string =>
  idOf(zone, residents.findIndex(({ nickName }) => nickName === name) + 1);

/** How long until he is here again, 0 while he is. */
export function absence(person: Person, now: number): number {
  for (let wait = 0; wait < OneDay; wait += OneHour / 4) if (isHere(person, now + wait)) return wait;
  return OneDay;
}
