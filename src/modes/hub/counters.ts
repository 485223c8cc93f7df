/** How many attempts a mode has left, or how far the player is: what its banner counts. */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { getPrivilegeSource } from '#player/privilege';
import type { PlayWayRow } from './rows.ts';

/**
 * What a counter reads and what it watches are given together: a value that can change has to be
 * among the sources, or the banner keeps the old number.
 */
interface Counter {
  /** the counter is read anew when one of them changes */
  sources: (AnySource | undefined)[];
  read(): readonly [count: number | undefined, most: number | undefined];
}

/** The records of these modes are their own: the hub only knows where the numbers stand. */
const numberAt = (path: string): DataSource<number> => kuser.remote.source(path, 0) as DataSource<number>;

const itemCount = (id: number): DataSource<number> => kuser.inventory.getItemClass(id).cntSrc;

/** Levels of the training ground share a record. */
function training(ladder: number): Counter {
  // A ladder that is not there leaves both sources undefined, and the counter then reads undefined
  // for both numbers instead of failing.
  const { dsCounters, upMaxs } = kuser.training;
  const [left, most] = [dsCounters[ladder], upMaxs[ladder]];
  return { sources: [left, most], read: () => [left?.value, most?.value] };
}

/** What was not fought yesterday is stored. */
function arena(name: string, suffix: string): Counter {
  const used = numberAt(`counter.today.${name}.useCount`);
  const storedToday = numberAt(`counter.today.${name}.storeCount`);
  const stored = numberAt(`${name}.storeCount`);
  // With 5 to begin with, 1 stored today, 2 stored before and 3 used, 5 are left; a fourth fight
  // leaves 4. Nothing caps the sum, so stored attempts can lift it above the most.
  const left = () => getConst(`ABATTOIR_BEGIN_TIMES${suffix}`, 0) + storedToday.value + stored.value - used.value;
  return { sources: [used, storedToday, stored], read: () => [left(), getConst(`ABATTOIR_COUNT${suffix}`, 0)] };
}

/**
 * Two banners share the type 'rob', and their dot tells them apart. Another dot, or none, finds no
 * ladder and so gets no counter.
 */
const ROB_LADDERS: Readonly<Record<string, number | undefined>> = { rob1: 1, rob2: 2 };

const counters: Readonly<Record<string, ((row: PlayWayRow) => Counter | undefined) | undefined>> = {
  rob({ redot = '' }) {
    const ladder = ROB_LADDERS[redot];
    return ladder ? training(ladder) : undefined;
  },
  // The third ladder of the same record that 'rob' reads.
  wintreasure: () => training(3),
  historyDungeon() {
    const { star1, starMax1 } = kuser.historyDungeon;
    return { sources: [star1, starMax1], read: () => [star1.value, starMax1.value] };
  },
  dungeon() {
    const { upCount } = kuser.dailyDungeon;
    return { sources: [upCount], read: () => [upCount.value, kuser.playWay.dungeonCount] };
  },
  worldboss() {
    const left = itemCount(def.ITEM_WORLDBOSS_CHALLENGE_TIMES);
    return { sources: [left], read: () => [left.value, getConst('WORLD_BOSS_CHALLENGE_TIMES', 0)] };
  },
  gladiator: () => arena('gladiator', ''),
  gladiator2: () => arena('gladiator2', '2'),
  corpsPve() {
    const left = itemCount(def.ITEM_CORPSPVETIMES);
    const privilege = getPrivilegeSource();
    // A privilege the player does not have is missing from the map and counts as 0.
    return { sources: [left, privilege], read: () => [left.value, privilege.value.get('corpsLimitTime') ?? 0] };
  },
  ggzjScene() {
    const begun = numberAt('counter.today.ggzjBeginTimes');
    const more = numberAt('ggzj.ctimes');
    // The constant is a list and its first entry is the free number; an empty list gives 0.
    const [free = 0] = getConst<readonly number[]>('GGZJ_FREE_TIMES', []);
    // With 3 free, 2 begun and 1 more added, 2 of 3 are left.
    return { sources: [begun, more], read: () => [free - begun.value + more.value, free] };
  },
};

/**
 * A row without a type, or with one that has no entry above, gives undefined: such a mode has
 * nothing to count.
 */
export const counterOf = (row: PlayWayRow): Counter | undefined => counters[row.type ?? '']?.(row);
