/**
 * The beasts that a whole realm fights during a festival. Its people bring them down by themselves, a little each day:
 * whoever looks finds them as far as they have come, and players are ahead with what they do.
 */

import type { ActivityRecord, ActivityRow } from '#activity/records';
import { BEAST_BOARD } from '#content/tables/beasts';
import { teamPower } from '#content/tables/curves';
import { type Blow, type BossRecord, type BossState, bossesOf, tiersOf } from '#festivals/beast/records';
import { clamp } from '#framework/helpers/numbers';
import { OneDay, OneMinute, OneSecond } from '#framework/time/serverTime';
import { runningOf } from './activities.ts';
import { announce } from './announcements.ts';
import { guestsIn, placesOn } from './boards.ts';
import { isFollowed, tellChannel } from './channels.ts';
import { chanceOf } from './fight/chance.ts';
import { later, often } from './town/clock.ts';
import { isHere, livelyRealms, townOf } from './town/people.ts';
import { stateOf, type World } from './world.ts';

declare module '#festivals/beast/records' {
  /** The client reads neither. */
  interface BossRow {
    /** in fights of the realm's best */
    life?: number;
  }
  interface DamageTier {
    /** in fights of a player of one's own level */
    fights?: number;
  }
}

export const FAMILY = 'holidayBoss';

/** What somebody of this level does to them in half a minute: the strong also strike harder for their power. */
export const blowOf = (level: number): number => Math.round(0.0146 * teamPower(level) ** 1.4);

export type Beasts = Record<string, BossState>;

interface Herd {
  /** when its festival has begun */
  begun: number;
  beasts: Beasts;
}

const herds = stateOf('beasts', (_world: World) => new Map<string, Herd>());

/** How many have fallen by the end of each day. The first one is gone on the second morning, the last one on the last. */
const FALLEN = [0, 0.7, 1.35, 1.8, 2.2, 2.5, 2.8, 3.05];

export function fallenAfter(days: number): number {
  const day = clamp(Math.floor(days), 0, FALLEN.length - 2);
  return FALLEN[day] + (FALLEN[day + 1] - FALLEN[day]) * clamp(days - day, 0, 1);
}

const bestLevel = (zone: number): number => Math.max(...townOf(zone).map(({ level }) => level));

function comeDown(zone: number, row: ActivityRow): Beasts {
  const level = bestLevel(zone);
  return Object.fromEntries(
    bossesOf({ cdata: row }).map(({ id, life = 1 }) => {
      const hpMax = life * blowOf(level);
      return [id, { hp: hpMax, hpMax, level: level + id }];
    }),
  );
}

/** All of a realm, as they are now. */
export function beastsOf(world: World, zone: number, row: ActivityRow, { b: begun = 0 }: ActivityRecord): Beasts {
  const key = `${zone} ${row.id}`;
  let herd = herds(world).get(key);
  if (herd?.begun !== begun) herd = { begun, beasts: comeDown(zone, row) };
  herds(world).set(key, herd);
  const fallen = fallenAfter((world.now() - begun * OneSecond) / OneDay);
  Object.values(herd.beasts).forEach((beast, i) => {
    beast.hp = Math.min(beast.hp, Math.round(beast.hpMax * (1 - clamp(fallen - i, 0, 1))));
  });
  return herd.beasts;
}

export const nextOf = (row: ActivityRow, beasts: Beasts) =>
  bossesOf({ cdata: row }).find(({ id }) => beasts[id].hp > 0);

export const limitsFor = (row: ActivityRow, level: number): Record<string, number> =>
  Object.fromEntries(tiersOf({ cdata: row }).map(({ id, fights = 1 }) => [id, fights * blowOf(level)]));

/** Whoever looks sees the blow. */
export function tellBlow(world: World, zone: number, row: ActivityRow, blow: Blow): void {
  tellChannel(world, zone, `boss2@${row.id}`, { boss: blow });
}

/** A fight is watched for so long. */
const SEEN_BY_THEN = 30 * OneSecond;

export function tellFall(world: World, zone: number, nickName: string, isWatched = false): void {
  later(world, isWatched ? SEEN_BY_THEN : 0, () => announce(world, zone, ['BroadBeastFallen', nickName]));
}

// What the people of the realm do

often('beasts', OneMinute, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    const [looking] = guestsIn(world, zone).flatMap(({ document }) => runningOf(document, FAMILY, world.now()));
    if (!looking || !isFollowed(world, zone, `boss2@${looking.row.id}`)) continue;
    const { row, activity } = looking;
    const beasts = beastsOf(world, zone, row, activity);
    const next = nextOf(row, beasts);
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    const hunter = people[Math.floor(chance() * people.length)];
    if (!next || !hunter) continue;
    const beast = beasts[next.id];
    beast.hp = Math.max(0, beast.hp - Math.round(blowOf(hunter.level) * (0.8 + 0.4 * chance())));
    tellBlow(world, zone, row, { id: next.id, hp: beast.hp, userId: hunter.id, nickName: hunter.nickName });
    if (!beast.hp) tellFall(world, zone, hunter.nickName);
  }
});

/** Fights a day of somebody who seldom forgets them. */
const DAILY = 2.5;

function hurtByPeople(zone: number, days: number) {
  return townOf(zone).map(({ id, level }) => {
    const zeal = 0.4 + 0.6 * chanceOf(Number(id))();
    return { uid: id, val: Math.round(blowOf(level) * zeal * DAILY * days) };
  });
}

placesOn(
  BEAST_BOARD,
  (world, zone) => {
    const guests = guestsIn(world, zone).flatMap(({ document }) => {
      const [running] = runningOf(document, FAMILY, world.now());
      const { damage = 0 }: BossRecord = running?.activity.record ?? {};
      return running ? { uid: document.userId, val: damage, begun: running.activity.b ?? 0 } : [];
    });
    const begun = guests[0]?.begun;
    const days = begun === undefined ? 0 : (world.now() - begun * OneSecond) / OneDay;
    return [...guests, ...hurtByPeople(zone, days)].flatMap(({ uid, val }) => (val > 0 ? { uid, val } : []));
  },
  ({ document }, uid) => document.userId === uid,
);
