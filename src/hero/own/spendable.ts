/**
 * Which of the player's heroes may be spent: nobody who is locked, fights, assists, or into whom something was put.
 *
 * @namespace hero2
 */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { sortHero } from '#items/bag/sorting';
import { getOrginCid } from '../origin.ts';
import type { MyHero } from './myHero.ts';

/** By sid, how many of a record are taken already. */
export type Used = Readonly<Record<string, number>>;

export const isSpendable = (hero: MyHero): boolean => !hero.data.isLock && hero.isCostItem();

const isRaw = ({ data }: MyHero) => data.level === 1 && Object.values(data.skills ?? {}).every((level) => level <= 1);

/** Those of whom something is left. */
export const heroesLeft = (used: Used, matches: (hero: MyHero) => boolean): MyHero[] =>
  (Object.values(kuser.heroManage.heroes) as MyHero[]).filter(
    (hero) => matches(hero) && (hero.data.cnt ?? 1) > (used[hero.sid] ?? 0),
  );

const spendable = (used: Used, onlyRaw: boolean, matches: (hero: MyHero) => boolean): MyHero[] =>
  heroesLeft(used, (hero) => matches(hero) && isSpendable(hero) && (!onlyRaw || isRaw(hero)));

export const cheapestFirst = (heroes: MyHero[]) => heroes.sort((a, b) => sortHero(b as never, a as never));

export function getCostSameQualityHeroes(
  quality: number,
  used: Used = {},
  onlyRaw = false,
  rare: number | null = null,
): MyHero[] {
  const matches = ({ iData }: MyHero) => iData?.quality === quality && (rare === null || (iData.rare ?? 0) === rare);
  return cheapestFirst(spendable(used, onlyRaw, matches));
}

export function getCostSameCountryHeroes(quality: number, country: number, used: Used = {}): MyHero[] {
  const matches = ({ iData, uData }: MyHero) => iData?.quality === quality && uData?.country === country;
  return cheapestFirst(spendable(used, false, matches));
}

export function getCostSameHeroes(itemId: number, used: Used = {}, onlyRaw = false): MyHero[] {
  return cheapestFirst(spendable(used, onlyRaw, ({ cid }) => cid === itemId));
}

/** His first form, then those who stand in for anybody. */
export function getCostAwakenHeroes(originId: number, used: Used = {}, onlyRaw = false): MyHero[] {
  const of = (id: number) => spendable(used, onlyRaw, ({ cid }) => cid === id);
  return [...of(getOrginCid(originId)), ...of(def.ITEM_AWAKEN_EGG)];
}

/** How many they are: a record may hold several. */
export const countUnits = (heroes: readonly MyHero[]): number =>
  heroes.reduce((sum, { data }) => sum + (data.cnt ?? 1), 0);
