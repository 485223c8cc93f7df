/** The beasts of the world boss: all who live in a realm wear one down after the other, and players help. */
import { teamPower } from '#content/tables/curves';
import { REVOLT_BOARD } from '#content/tables/modes/revolt';
import { table } from '#framework/table';
import { OneSecond } from '#framework/time/serverTime';
import { guestsIn, type Place, placesOn } from '../boards.ts';
import { isFollowed, tellChannel } from '../channels.ts';
import { chanceOf } from '../fight/chance.ts';
import { later } from '../town/clock.ts';
import { personOf, rivalsOf } from '../town/people.ts';
import { stateOf, type World } from '../world.ts';
import {
  bestIn,
  expectedBlow,
  FIGHTING,
  FIRST_TAKES,
  firstLife,
  lifeOf,
  type Round,
  roundAt,
  seasonOf,
} from './rounds.ts';

interface Realm {
  round: Round;
  /** the one who stands there, from 1 */
  id: number;
  hp: number;
  /** until then the people's work is done */
  since: number;
}

const realms = stateOf('revolt', (_world: World) => new Map<number, Realm>());

const countIn = (round: Round): number => Object.keys(table.getGroup('revolt', seasonOf(round)) ?? {}).length;

/** Who strikes harder than it takes hits the next one, too. The last one stays where it has fallen. */
function wound(realm: Realm, zone: number, damage: number): void {
  let left = damage;
  while (left > 0 && realm.hp > 0) {
    const taken = Math.min(realm.hp, left);
    realm.hp -= taken;
    left -= taken;
    if (realm.hp || realm.id === countIn(realm.round)) continue;
    realm.id++;
    realm.hp = lifeOf(zone, realm.id);
  }
}

function work(realm: Realm, zone: number, now: number): void {
  const until = Math.min(now, realm.round.begin + FIGHTING);
  if (until <= realm.since) return;
  wound(realm, zone, Math.round((firstLife(zone) * (until - realm.since)) / FIRST_TAKES));
  realm.since = until;
}

/** As they are now. Where people keep still, they have worked until somebody looked for the first time. */
export function realmOf(world: World, zone: number): Realm {
  const now = world.now();
  const round = roundAt(world.started, now);
  let realm = realms(world).get(zone);
  const isNew = realm?.round.number !== round.number;
  if (!realm || isNew) realm = { round, id: 1, hp: lifeOf(zone, 1), since: round.begin };
  if (isNew || world.isLively) work(realm, zone, now);
  realms(world).set(zone, realm);
  return realm;
}

export function bossIn(world: World, zone: number) {
  const { id, hp, round } = realmOf(world, zone);
  const worldLevel = bestIn(zone) + id;
  return { boss: { id, hp, maxHp: lifeOf(zone, id), worldLevel }, season: seasonOf(round) };
}

const CHANNEL = 'revolt';

/** True when it was the last blow. */
export function strike(world: World, zone: number, id: string, nickName: string, damage: number): boolean {
  const realm = realmOf(world, zone);
  const struck = realm.id;
  wound(realm, zone, damage);
  const isTaken = realm.id !== struck || !realm.hp;
  tellChannel(world, zone, CHANNEL, { revolt: [id, nickName, isTaken ? 0 : realm.hp] });
  return isTaken;
}

// In sight somebody strikes every few seconds

const watched = stateOf('revoltInSight', (_world: World) => new Set<number>());

function strikeSoon(world: World, zone: number): void {
  later(world, (2 + 3 * world.chance()) * OneSecond, () => {
    if (!isFollowed(world, zone, CHANNEL)) {
      watched(world).delete(zone);
      return;
    }
    const { id: struck } = realms(world).get(zone) ?? {};
    const { id, hp } = realmOf(world, zone);
    const rivals = rivalsOf(zone);
    const rival = personOf(rivals[Math.floor(world.chance() * rivals.length)].id);
    if (rival) {
      tellChannel(world, zone, CHANNEL, { revolt: [rival.id, rival.nickName, id === struck ? hp : 0] });
    }
    strikeSoon(world, zone);
  });
}

/** Somebody is about to look. */
export function strikeInSight(world: World, zone: number): void {
  if (!world.isLively || watched(world).has(zone)) return;
  watched(world).add(zone);
  strikeSoon(world, zone);
}

// The board

/** What each of the people has of their common work: the strong do more, and a few are there all day. */
const sharesIn = (zone: number): Place[] => {
  const shares = rivalsOf(zone).map(({ id, level }) => {
    const zeal = 0.2 + 3 * chanceOf(Number(id))() ** 3;
    return { uid: id, val: zeal * expectedBlow(zone, teamPower(level)) };
  });
  const all = shares.reduce((sum, { val }) => sum + val, 0);
  return shares.map(({ uid, val }) => ({ uid, val: val / all }));
};

placesOn(
  REVOLT_BOARD,
  (world, zone) => {
    const now = world.now();
    const { number, begin } = roundAt(world.started, now);
    const done = (firstLife(zone) * Math.min(now - begin, FIGHTING)) / FIRST_TAKES;
    const guests = guestsIn(world, zone).flatMap(({ document: { userId, revolt } }) =>
      revolt?.damage && revolt.round === number ? { uid: userId, val: revolt.damage } : [],
    );
    return [...guests, ...sharesIn(zone).map(({ uid, val }) => ({ uid, val: Math.round(Number(val) * done) }))];
  },
  ({ document }, uid) => document.userId === uid,
);
