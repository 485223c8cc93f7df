/**
 * The boards of a realm, by their keys. The first twenty are shown, and everybody learns his own place.
 *
 *     board('level', ({ document }) => document.level);                       nothing for who does not stand there
 *     placesOn('corpLevel', (world, zone) => guilds.map(…), isOwnGuild);      others than players
 */
import type { LadderEntry, Score } from '#player/boards/records';
import { rivalsOf, townOf } from './town/people.ts';
import { type Player, stateOf, type World } from './world.ts';

export type Place = Pick<LadderEntry, 'uid' | 'val'>;
type IsOwn = (player: Player, uid: string) => boolean;

interface Board {
  places(world: World, zone: number): Place[];
  isOwn: IsOwn;
}

const boards = new Map<string, Board>();

const worships = stateOf('worships', (_world: World) => new Map<string, number>());
const worshipKey = (zone: number, key: string, uid: string): string => `${zone} ${key} ${uid}`;

/** Who plays in the realm and has a name, whether he is here or not. */
export const guestsIn = (world: World, zone: number): Player[] =>
  [...world.players.values()].filter(
    ({ document, person }) => !person && document.zoneId === zone && document.nickName,
  );

/** So many places are shown. */
export const SHOWN = 20;

/** The people who live there, too: whom everybody knows, and who leads on the ladders. */
export function playersIn(world: World, zone: number): Player[] {
  const people = new Set([...townOf(zone), ...rivalsOf(zone).slice(0, SHOWN)].map(({ id }) => id));
  return [...guestsIn(world, zone), ...[...people].flatMap((id) => world.players.get(id) ?? [])];
}

export function placesOn(key: string, places: Board['places'], isOwn: IsOwn): void {
  boards.set(key, { places, isOwn });
}

export function board(key: string, scoreOf: (player: Player) => Score | undefined): void {
  const places = (world: World, zone: number): Place[] =>
    playersIn(world, zone).flatMap((player) => {
      const val = scoreOf(player);
      return val === undefined ? [] : { uid: player.document.userId, val };
    });
  placesOn(key, places, ({ document }, uid) => document.userId === uid);
}

export const heightOf = (val: Score): number => (typeof val === 'object' ? (val.power ?? val.score ?? 0) : Number(val));

export const hasBoard = (key: string): boolean => boards.has(key);

export function ladder(world: World, zone: number, key: string): LadderEntry[] {
  const places = boards.get(key)?.places(world, zone) ?? [];
  return places
    .sort((a, b) => heightOf(b.val) - heightOf(a.val))
    .map((place, i) => ({
      ...place,
      pos: i + 1,
      worshipNum: worships(world).get(worshipKey(zone, key, place.uid)) ?? 0,
    }));
}

export const isOwnPlace = (player: Player, key: string, { uid }: LadderEntry): boolean =>
  boards.get(key)?.isOwn(player, uid) ?? false;

export function worship(world: World, zone: number, key: string, uid: string): void {
  const name = worshipKey(zone, key, uid);
  worships(world).set(name, (worships(world).get(name) ?? 0) + 1);
}
