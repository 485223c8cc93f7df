/** Heroes and things are given up: who may go, and what he leaves. */
import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { type HeroPrice, HeroRankUpCostType } from '#hero/costs/costSlot';
import { type AnyRecord, type HeroRecord, NOBODY } from '#items/records';
import { takeFrom } from './bag.ts';
import { heroOf, takeOff, type Wardrobe } from './wearing.ts';

/** How many units of each record. */
export type Units = Record<string, number>;

/** Codes of replies. */
export const IS_ENGAGED = 32251;
export const IS_WORN = 32252;

export const recordOf = ({ inventory }: PlayerDocument, sid: string): AnyRecord | undefined =>
  Object.hasOwn(inventory, sid) ? (inventory[sid] as AnyRecord) : undefined;

/** In a team, or assisting one. */
export function isEngaged({ embattleSlot, assist }: PlayerDocument, sid: string): boolean {
  const teams = Object.values(embattleSlot).flatMap((formation) => Object.values(formation));
  const fights = teams.some((slots) => Object.values(slots).some((held) => String(held) === sid));
  return fights || Object.values(assist).some((slots) => sid in slots);
}

/** Why a thing may not be given away: somebody needs it, or holds it dear. */
export function whyKept(document: PlayerDocument, sid: string, record: AnyRecord): number | undefined {
  const { heroSid = NOBODY, isLock } = record;
  if (isLock) return code.HERO_LOCKED;
  if (heroSid !== NOBODY) return IS_WORN;
  return isEngaged(document, sid) ? IS_ENGAGED : undefined;
}

function mayBeSpent(document: PlayerDocument, sid: string, units: number, raised?: string): boolean {
  const record = recordOf(document, sid);
  if (!record || !Number.isSafeInteger(units) || units < 1 || whyKept(document, sid, record)) return false;
  return !record.star && !record.awakenLv && record.cnt >= units + Number(sid === raised);
}

/** What an exchange takes: heroes as a rule, or things of another class, of any rarity unless it says one. */
export interface Price extends HeroPrice {
  class?: ITEM_CLASS;
  rare?: number;
}

function suits({ cid }: AnyRecord, price: Price, standIn?: number): boolean {
  const { type, quality, country, cid: wanted, class: itemClass = ITEM_CLASS.Hero, rare } = price;
  if (type === HeroRankUpCostType.SAME) return cid === wanted;
  if (type === HeroRankUpCostType.Awaken) return cid === wanted || cid === standIn;
  const isOfFaction = type === HeroRankUpCostType.QUALITY || table.get('unit', cid, null)?.country === country;
  const item = table.get('item', cid, null);
  const isAsRare = rare === undefined || (item?.rare ?? 0) === rare;
  return isOfFaction && item?.class === itemClass && item.quality === quality && isAsRare;
}

/** Whether each of them pays for a place of his own. */
function canFill(heroes: readonly AnyRecord[], prices: readonly Price[], standIn?: number): boolean {
  const [first, ...others] = heroes;
  if (!first) return prices.every(({ units }) => !units);
  return prices.some((price, i) => {
    if (!price.units || !suits(first, price, standIn)) return false;
    return canFill(others, prices.with(i, { ...price, units: price.units - 1 }), standIn);
  });
}

/** `raised`: for whom they go, who stays himself. `standIn`: an item that takes the place of any copy. */
export function maySpend(
  document: PlayerDocument,
  given: Units,
  prices: readonly Price[],
  raised?: string,
  standIn?: number,
): boolean {
  const entries = Object.entries(given);
  if (!entries.every(([sid, units]) => mayBeSpent(document, sid, units, raised))) return false;
  const count = entries.reduce((sum, [, units]) => sum + units, 0);
  if (count !== prices.reduce((sum, { units }) => sum + units, 0)) return false;
  const heroes = entries.flatMap(([sid, units]) => new Array(units).fill(document.inventory[sid]));
  return canFill(heroes, prices, standIn);
}

/** What they wore lies in the bag again. */
export function spendHeroes(document: PlayerDocument, given: Units): void {
  for (const [sid, units] of Object.entries(given)) {
    const hero = document.inventory[sid] as HeroRecord;
    if (units === hero.cnt) undress(document, sid, hero);
    takeFrom(document, sid, units);
  }
}

function undress(document: PlayerDocument, sid: string, hero: HeroRecord): void {
  for (const wardrobe of ['armors', 'gem', 'treasure'] satisfies Wardrobe[]) {
    for (const worn of Object.values(hero[wardrobe])) {
      const thing = typeof worn === 'object' ? worn.sid : worn;
      if (thing !== NOBODY && document.inventory[thing]) takeOff(document, sid, wardrobe, thing);
    }
  }
}

/** They are gone, and who was a hero leaves what he wore. */
export function give(document: PlayerDocument, units: Units): void {
  const entries = Object.entries(units);
  spendHeroes(document, Object.fromEntries(entries.filter(([sid]) => heroOf(document, sid))));
  for (const [sid, count] of entries) if (recordOf(document, sid)?.heroSid) takeFrom(document, sid, count);
}
