/** What a next form takes, and who is chosen for it. */
import { def } from '#framework/def';
import { table } from '#framework/table';
import { type CostSlot, HeroRankUpCostType, type HeroSlot, type ItemSlot } from '#hero/costs/costSlot';
import { countSids } from '#hero/costs/countSids';
import { isHeroSlot, payersOf } from '#hero/costs/payers';
import {
  getCostHeroesByCid,
  getCostHeroesByCid2,
  getCostHeroesByCountry,
  getCostHeroesByQuality,
} from '#hero/nextForms/candidates';
import type { MyHero } from '#hero/own/myHero';
import type { Used } from '#hero/own/spendable';
import type { ItemRow } from '#ui/rows/items';

const { COUNTY, Main, QUALITY, SAME } = HeroRankUpCostType;

/**
 * What the table row settles; the two fields left out start empty and are filled by `pickHeroes`
 * or the player.
 */
type Wanted = Omit<HeroSlot['heroData'], 'selectHeros' | 'hasSelect'>;

const heroSlot = (type: HeroSlot['type'], wanted: Wanted): Omit<HeroSlot, 'slot'> => ({
  type,
  heroData: { ...wanted, selectHeros: [], hasSelect: false },
});

/** Gold is told beside the button. */
export function slotsOf({
  id,
  quality,
  costHids = [],
  toCostCountry,
  toCostHero = [],
  toCost = [],
}: ItemRow): CostSlot[] {
  // Gold gets no slot; the page reads its amount from the same `toCost`.
  const things = toCost.filter(([cid]) => cid !== def.ITEM_GOLD);
  // The raised hero must stay first: `onUpQuality` takes slot 0 as the one who rises and the
  // others as the price. Costs are pairs with the count in front, so [2, cid] asks for two of that
  // hero, but things have their cid in front.
  const slots: (Omit<HeroSlot, 'slot'> | Omit<ItemSlot, 'slot'>)[] = [
    heroSlot(Main, { quality, count: 1, cid: id }),
    ...costHids.map(([count, cid]) => heroSlot(SAME, { quality: table.get('item', cid).quality, count, cid })),
    ...(toCostCountry ? [heroSlot(COUNTY, { quality, count: toCostCountry[0], country: toCostCountry[1] })] : []),
    ...toCostHero.map(([count, of]) => heroSlot(QUALITY, { quality: of, count })),
    ...things.map(([cid, need]) => ({ type: HeroRankUpCostType.ITEM as const, itemData: { cid, need } })),
  ];
  // `slot` is the position in this list.
  return slots.map((cost, slot) => ({ ...cost, slot }));
}

/**
 * `used` says how many of each sid are taken already.
 */
export function candidatesOf({ type, heroData }: HeroSlot, used: Used): MyHero[] {
  const { quality, cid = 0, country = 0 } = heroData;
  if (type === Main) return getCostHeroesByCid(cid, used, type);
  if (type === SAME) return getCostHeroesByCid2(cid, used, type);
  return type === COUNTY ? getCostHeroesByCountry(quality, country, used) : getCostHeroesByQuality(quality, used);
}

/** What all other slots have taken. */
export const takenBesides = (slot: CostSlot, slots: readonly CostSlot[]): Used =>
  countSids(payersOf(slots.filter((other) => other !== slot)));

/**
 * Adds to what is already picked. `taken` includes this slot's own picks, so a second round does
 * not use a copy twice.
 */
function fill(slot: HeroSlot, slots: readonly CostSlot[], suits: (hero: MyHero) => boolean): void {
  const { heroData } = slot;
  const taken = countSids(payersOf(slots));
  const picked = [...heroData.selectHeros];
  for (const hero of candidatesOf(slot, taken)) {
    if (!suits(hero)) continue;
    // A stack of 5 with 1 taken has 4 left; if the slot lacks 2, two are pushed. Zero or less
    // pushes nobody.
    const free = Math.min((hero.data.cnt ?? 1) - (taken[hero.sid] ?? 0), heroData.count - picked.length);
    for (let i = 0; i < free; i++) picked.push(hero.sid);
  }
  heroData.selectHeros = picked;
}

/** Copies of the hero himself are kept for slots that ask for them, as long as others are there. */
export function pickHeroes(slots: readonly CostSlot[], raised: number): void {
  // The first round goes in slot order and passes over the raised hero's copies in slots open to
  // anybody. The second lets them in where a slot is still short.
  const heroSlots = slots.filter(isHeroSlot);
  for (const slot of heroSlots) {
    const isForAnybody = slot.type === COUNTY || slot.type === QUALITY;
    fill(slot, slots, ({ cid }) => !isForAnybody || cid !== raised);
  }
  for (const slot of heroSlots)
    if (slot.heroData.selectHeros.length < slot.heroData.count) fill(slot, slots, () => true);
  // Asked with nothing taken, so it tells whether anybody suits at all, even if he stands in
  // another slot.
  for (const slot of heroSlots) slot.heroData.hasSelect = candidatesOf(slot, {}).length > 0;
}
