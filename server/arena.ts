/**
 * The arenas of a realm: a list of ids each, the first place first. Whoever beats somebody above him takes his place. The
 * people do so among themselves, and try it with players who are away; these hear of it when they are back.
 */
import { OpenKey } from '#framework/def/openKeys';
import { clamp } from '#framework/helpers/numbers';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneMinute } from '#framework/time/serverTime';
import {
  ARENAS,
  type ArenaToday,
  type ArenaType,
  type ArenaView,
  bracketAt,
  type FightEntry,
  freeAttempts,
  keyOf,
  type Standing,
} from '#modes/arena/arenas';
import { getAward } from '#ui/common/rewards';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import { arenaPasts } from './accounts/arenas.ts';
import { guestsIn, placesOn } from './boards.ts';
import type { Chance } from './fight/chance.ts';
import { fightFor } from './fight/fightFor.ts';
import { sendLetter } from './letters.ts';
import { isOpen } from './opening.ts';
import { tell } from './telling.ts';
import { eachEvening } from './today.ts';
import { eachMidnight, often } from './town/clock.ts';
import { isHere, peopleNear, personOf, rivalsOf } from './town/people.ts';
import { type Player, stateOf, type World } from './world.ts';

const openKeys: Record<ArenaType, string> = { 1: OpenKey.Gladiator, 2: OpenKey.Gladiator2 };

const ruleOf = (type: ArenaType) => getFuncOpenByKey(openKeys[type]);

/**
 * Without a rule for its key an arena stays closed to everybody.
 */
export function mayEnter(document: PlayerDocument, type: ArenaType): boolean {
  const rule = ruleOf(type);
  return !!rule && isOpen(rule, document);
}

// Places

interface Arena {
  zone: number;
  type: ArenaType;
  /**
   * The index is the rank less one. The array is changed where it is, so whoever holds it sees
   * each exchange.
   */
  places: string[];
}

/**
 * By zone and type, filled when somebody first asks. Rounds and midnight letters go through this
 * map, so an arena that nobody has asked for has neither.
 */
const arenas = stateOf('arenas', (_world: World) => new Map<string, Arena>());

/** In a young realm: when somebody may enter, others are as far by then. Of so many levels, so many each. */
const FOLLOWERS = { levels: 5, step: 10 };

/**
 * Asks for up to 500 people around two levels above the least one and keeps each tenth, at most
 * 50. The higher id stands first, so ids have to be numbers.
 */
function followers(zone: number, least: number): string[] {
  const { levels, step } = FOLLOWERS;
  const people = peopleNear(zone, { level: least + Math.floor(levels / 2) }, 100 * levels);
  return people.filter((_, i) => i % step === 0).sort((a, b) => Number(b) - Number(a));
}

/**
 * Makes a new list and stores nothing; `arenaIn` keeps the one that counts.
 */
function open(zone: number, type: ArenaType): Arena {
  // whoever lives there is as far as his level says; the second arena asks for a second team
  const least = type === 1 ? 0 : (ruleOf(type)?.count ?? 0);
  const places = rivalsOf(zone).flatMap(({ id, level }) => (level >= least ? id : []));
  return { zone, type, places: places.length ? places : followers(zone, least) };
}

function arenaIn(world: World, zone: number, type: ArenaType): Arena {
  const key = `${zone} ${type}`;
  const known = arenas(world).get(key);
  if (known) return known;
  const arena = open(zone, type);
  // Best rank first, because each insertion moves everybody behind it. With ranks 3 and 5, putting
  // in 5 first would push that player to 6 as soon as 3 is put in. A rank beyond the end of the
  // list lands at its end.
  const pasts = Object.entries(arenaPasts[type]).sort(([, a], [, b]) => a.rank - b.rank);
  for (const [id, { rank }] of pasts) {
    if (world.players.get(id)?.document.zoneId === zone) arena.places.splice(rank - 1, 0, id);
  }
  arenas(world).set(key, arena);
  return arena;
}

/**
 * The list itself and no copy: it changes with the next fight.
 */
export const placesIn = (world: World, zone: number, type: ArenaType): readonly string[] =>
  arenaIn(world, zone, type).places;

/** Who beats somebody above him stands there from now on. Answers how many places he has risen. */
function exchange(places: string[], winner: string, loser: string): number {
  const [from, to] = [places.indexOf(winner), places.indexOf(loser)];
  // Nothing moves when the winner is already ahead or when one of them has no place here, as
  // `indexOf` then gives -1. Otherwise just the two swap: from index 9 to index 4 is a rise of 5,
  // and those between stay.
  if (from <= to || to < 0) return 0;
  [places[from], places[to]] = [loser, winner];
  return from - to;
}

for (const type of ARENAS) {
  placesOn(
    keyOf(type),
    (world, zone) => placesIn(world, zone, type).map((uid, i, { length }) => ({ uid, val: length - i })),
    ({ document }, uid) => document.userId === uid,
  );
}

// Whom somebody meets

/** Parts of his own rank, and places behind him. */
const ABOVE = [0.6, 0.72, 0.82, 0.9, 0.95, 0.98];
const BELOW = [1, 4, 9];
const FIRST = 3;

/** Only these he may challenge. */
const met = stateOf('met', (_player: Player): Record<ArenaType, string[]> => ({ 1: [], 2: [] }));

/**
 * Goes by the id and not by the rank, so an opponent who has moved since the last view still
 * counts as met.
 */
export const hasMet = (player: Player, type: ArenaType, id: string): boolean => met(player)[type].includes(id);

export function viewFor(world: World, player: Player, type: ArenaType): ArenaView {
  const { userId, zoneId } = player.document;
  const { places } = arenaIn(world, zoneId, type);
  // Whoever may enter gets the last place with his first view. Others have rank 0: they see the
  // first three but meet nobody.
  if (mayEnter(player.document, type) && !places.includes(userId)) places.push(userId);
  const myRank = places.indexOf(userId) + 1;
  // At rank 5 the parts give 3, 3, 4, 4, 4 and 4, and the steps 6, 9 and 14; the set leaves 3, 4,
  // 6, 9 and 14. Rounding down keeps his own rank out. At rank 1 the parts all give 0, which `at`
  // drops, as it drops ranks beyond the end.
  const ranks = new Set(
    myRank ? [...ABOVE.map((part) => Math.floor(myRank * part)), ...BELOW.map((step) => myRank + step)] : [],
  );
  const at = (rank: number): Standing[] => (places[rank - 1] ? [{ rank: `${rank}`, uid: places[rank - 1] }] : []);
  const opponentList = [...ranks].flatMap(at);
  // Each view replaces the list, so those of an earlier view may no longer be challenged unless
  // they are shown again.
  met(player)[type] = opponentList.map(({ uid }) => uid);
  return { myRank, showList: places.slice(0, FIRST).flatMap((_, i) => at(i + 1)), opponentList };
}

// Attempts

export const todayIn = ({ counter }: PlayerDocument, type: ArenaType): ArenaToday => {
  // Writes the counter into the document when it is missing. The sums below only read, so asking
  // them leaves the document as it is.
  counter.today[keyOf(type)] ??= { useCount: 0, buyCount: 0, storeCount: 0 };
  return counter.today[keyOf(type)] as ArenaToday;
};

/**
 * What was bought today lies in today's counter, what was left from earlier days in the document
 * itself.
 */
const boughtFor = (document: PlayerDocument, type: ArenaType): number =>
  (document.counter.today[keyOf(type)]?.storeCount ?? 0) + (document[keyOf(type)]?.storeCount ?? 0);

export const attemptsLeft = (document: PlayerDocument, type: ArenaType): number =>
  freeAttempts(type) + boughtFor(document, type) - (document.counter.today[keyOf(type)]?.useCount ?? 0);

/** What was bought and not used stays, what was free does not. */
eachEvening('arena', (document) => {
  // Free attempts are used up first. Were there 5 free ones, 3 bought and 6 used, 2 would stay;
  // with 1 used, 7 are left but no more than the 3 bought ones stay. Today's counter must still
  // hold the ending day's numbers here.
  for (const type of ARENAS) {
    const bought = boughtFor(document, type);
    if (!bought) continue;
    document[keyOf(type)] = {
      ...document[keyOf(type)],
      storeCount: clamp(attemptsLeft(document, type), 0, bought),
    };
  }
});

// Fights

const KEPT = 50;

/**
 * Only the player is known here and no world, so past opponents are looked up in a list made by
 * `open` for the purpose.
 */
const logs = stateOf('arenaLogs', ({ document }: Player): Record<ArenaType, FightEntry[]> => {
  const pastOf = (type: ArenaType): FightEntry[] =>
    (arenaPasts[type][document.userId]?.fights ?? []).map(({ rank, ...entry }) => ({
      ...entry,
      uid: open(document.zoneId, type).places[rank],
    }));
  return { 1: pastOf(1), 2: pastOf(2) };
});

export const logOf = (player: Player, type: ArenaType): FightEntry[] => logs(player)[type];

function note(player: Player, type: ArenaType, entry: FightEntry): void {
  // The people of the town keep no log; only players do.
  if (player.person) return;
  const log = logOf(player, type);
  log.push(entry);
  if (log.length > KEPT) log.shift();
  // Just the one who was attacked is told; the attacker has the fight as his answer.
  if (!entry.isAttaker) tell(player, { [type === 1 ? 'addGladiatorLog' : 'addGladiatorLog2']: entry }, true);
}

/** Somebody fights for the place of another. */
export function attack(world: World, type: ArenaType, attacker: Player, defender: Player, seed?: number) {
  const both = type === 2;
  const fight = fightFor({ player: attacker, both }, { player: defender, both }, { seed });
  // A fight that cannot take place comes back as a code, before places or logs are touched.
  if ('code' in fight) return fight;
  const [one, other] = [attacker.document, defender.document];
  // Only a victory can move anybody, and the places are those of the attacker's zone. A rise of 5
  // is noted as 5 for him and as -5 for the defender, whose entry is also marked as unread.
  const risen = fight.win ? exchange(arenaIn(world, one.zoneId, type).places, one.userId, other.userId) : 0;
  note(attacker, type, { uid: other.userId, diffRank: risen, isAttaker: 1, isWin: fight.win });
  note(defender, type, { uid: one.userId, diffRank: -risen, isAttaker: 0, isWin: !fight.win, noRead: 1 });
  return fight;
}

// What happens by itself

const ROUND = 30 * OneMinute;
/** Of the places, so many change hands in a round. */
const RESTLESS = 0.1;
/**
 * The chance that the one behind gets ahead whatever their levels are.
 */
const LUCK = 0.2;
/**
 * The chance, for each player and round, that somebody tries to take his place.
 */
const DARES = 0.1;
const REACH = 20;

/**
 * Players are not among the people and get 0, by which `overtake` leaves them out.
 */
const levelOf = (id: string): number => personOf(id)?.level ?? 0;

/** Among neighbours mostly the stronger one is ahead in the end. */
function overtake({ places }: Arena, chance: Chance): void {
  // Counts down from a fraction, which rounds up: 25 places give 2.5, 1.5 and 0.5, so three tries.
  for (let i = places.length * RESTLESS; i > 0; i--) {
    // One less than the length, so that somebody always stands behind the chosen place. This needs
    // at least two places, which the caller checks.
    const place = Math.floor(chance() * (places.length - 1));
    const [above, below] = [places[place], places[place + 1]];
    // Drawn before the check for players, so that each try takes two numbers from `chance` whoever
    // stands there.
    const isLucky = chance() < LUCK;
    if (!levelOf(above) || !levelOf(below)) continue; // players fight for theirs
    if (levelOf(below) > levelOf(above) || isLucky) exchange(places, below, above);
  }
}

function challenge(world: World, { type, places }: Arena, player: Player, time: number, chance: Chance): void {
  // All three are drawn before anything is decided: what later players meet in this round does not
  // depend on whether this one was challenged.
  const [isDaring, whom, seed] = [chance() < DARES, chance(), Math.floor(chance() * 2 ** 31)];
  const rank = places.indexOf(player.document.userId);
  if (!isDaring || rank < 0) return;
  // The opponent of his latest fight, whoever began it, is left out, so that the same person does
  // not come twice in a row.
  const last = logOf(player, type).at(-1)?.uid;
  // Looks at the 20 places right behind him, for only from there can a victory take his. Other
  // players are passed over: nobody fights in their name.
  const awake = places.slice(rank + 1, rank + 1 + REACH).filter((id) => {
    const person = personOf(id);
    return person && id !== last && isHere(person, time);
  });
  const rival = world.players.get(awake[Math.floor(whom * awake.length)] ?? '');
  // The rival attacks, so the player is the defender: he gets the unread entry and loses his place
  // if he is beaten.
  if (rival) attack(world, type, rival, player, seed);
}

often('arenaRounds', ROUND, ({ world, time, chance }) => {
  for (const arena of arenas(world).values()) {
    if (arena.places.length > 1) overtake(arena, chance);
    for (const player of guestsIn(world, arena.zone)) challenge(world, arena, player, time, chance);
  }
});

const letters: Record<ArenaType, number> = { 1: 41, 2: 42 };

eachMidnight('arena', ({ world, time }) => {
  for (const { zone, type, places } of arenas(world).values()) {
    const brackets = Object.values(table.getGroup('abattoir', type) ?? {});
    for (const player of guestsIn(world, zone)) {
      const rank = places.indexOf(player.document.userId) + 1;
      // A bracket names awards, and each of them may hold several items. Without a bracket for his
      // rank the letter still goes out, with nothing attached.
      const attach = bracketAt(brackets, rank)?.reward.flatMap((id) => [...(getAward(id) ?? [])]) ?? [];
      // Rank 0 means that he has no place in this arena, and then no letter is sent.
      if (rank) sendLetter(player, { template: letters[type], args: [rank], attach }, time);
    }
  }
});
