/**
 * Whether a hero could grow now. Only those who fight show it, so that is asked first: there may be hundreds of others.
 */
import { def } from '#framework/def';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import { FetterState, getFetterState } from '../model/fetters.ts';
import { canAwaken, getHeroXp } from '../model/hero.ts';
import { getOrginCid } from '../origin.ts';
import type { HeroCount } from '../rows.ts';
import { heroCount } from './heroCount.ts';
import type { MyHero } from './myHero.ts';
import { countUnits, getCostSameCountryHeroes, getCostSameHeroes, getCostSameQualityHeroes } from './spendable.ts';

/**
 * An empty cost counts as held.
 */
const isHeld = (cost: readonly ItemCount[]) => cost.every(([id, count]) => kuser.inventory.countItem(id) >= count);
const playerLevel = () => kuser.remote.fetch('level', 1);

/** So many levels have to be paid for before the dot shines. */
const LEVELS_AHEAD = 5;

/**
 * Adds up the costs of the coming levels and compares them with the experience in store plus what
 * the hero has already gained. If five levels cost 100 each, 450 in store and 50 gained are just
 * enough.
 */
export function canLevel(hero: MyHero): boolean {
  const { level } = hero.data;
  const quality = hero.iData?.quality ?? 0;
  if (!hero.dsIsEmbattle.value || level >= playerLevel()) return false;
  // The highest level has no row after it, and a level without a cost cannot be paid for; both end
  // the hint.
  if (!getHeroXp(quality, level + 1) || !getHeroXp(quality, level)?.cost?.length) return false;
  let needed = 0;
  for (let next = level; next < level + LEVELS_AHEAD; next++) {
    // All the levels ahead must lie within the player's: a hero of level 10 looks at 10 to 14, so
    // the player has to be at least 15.
    if (next >= playerLevel()) return false;
    const cost = getHeroXp(quality, next)?.cost;
    // Where the table ends sooner, the levels added up so far are enough.
    if (!cost?.length) break;
    needed += cost[0][1];
  }
  return kuser.inventory.countItem(def.ITEM_HERO_EXP) + (hero.data.exp ?? 0) >= needed;
}

/** The tower has to be climbed that far before stars are hinted at. */
const TOWER_LAYERS = 6;

export function canStar(hero: MyHero): boolean {
  const { embattle, remote } = kuser;
  const quality = hero.iData?.quality ?? 0;
  // Fighting is asked before the table and the copies, which cost more to look up.
  if (!embattle || !hero.dsIsEmbattle.value || quality < getConst('REDOT_HERO_MIN_QUALITY', 1)) return false;
  if (remote.fetch('killGeneral.1.layersMax', 1) < TOWER_LAYERS || !above.unlock.getOpen('heroStar')) return false;
  // The mark is refreshed right before it is read. A hero who should rather be replaced gets no
  // hint to spend on his stars.
  hero.updateUpReplace();
  if (hero.upReplace.value) return false;
  // The row of the present star holds the price of the next one; without a row or a cost there is
  // no step to take.
  const step = table.getFromGroup('heroStar', quality, hero.data.star, null);
  return !!step?.cost?.length && isHeld(step.cost) && hasHeroesFor(hero, quality, step);
}

/** Each kind of copy also serves the kinds after it, so these need more of them. */
function hasHeroesFor(
  hero: MyHero,
  quality: number,
  step: { toCostSame?: HeroCount; toCostCountry?: HeroCount; toCostHero?: HeroCount },
): boolean {
  const [same] = heroCount(step.toCostSame, quality);
  // One unit is subtracted for the hero himself, who cannot pay for his own star.
  if (same > 0 && countUnits(getCostSameHeroes(hero.cid)) - 1 < same) return false;
  const [faction, factionQuality] = heroCount(step.toCostCountry, quality);
  // Units of the hero's own quality that are spoken for already: himself and his copies. They
  // matter to a later kind only if it asks for that same quality.
  const taken = (of: number) => (of === quality ? 1 + same : 0);
  if (faction > 0) {
    const held = countUnits(getCostSameCountryHeroes(factionQuality, hero.uData?.country ?? 0));
    // With 2 copies and 3 of the faction, all of his quality, 3 + 1 + 2 = 6 of the faction are
    // needed.
    if (held < faction + taken(factionQuality)) return false;
  }
  const [any, anyQuality] = heroCount(step.toCostHero, quality);
  if (any <= 0) return true;
  // Going on with those numbers, 1 more of any faction needs 1 + 3 + 3 = 7 of the quality. The
  // faction's share is left out when it was of another quality.
  const alsoTaken = taken(anyQuality) + (anyQuality === factionQuality ? faction : 0);
  return countUnits(getCostSameQualityHeroes(anyQuality)) >= any + alsoTaken;
}

/** A clearly better hero could take his place. */
export function canReplace(hero: MyHero): boolean {
  const { embattle } = kuser;
  // A hero with stars is not proposed for exchange, so from here on his own star is 0 or unset.
  if (!embattle || !hero.dsIsEmbattle.value || hero.data.star) return false;
  // One of these two signals is enough to hold this hint back.
  if (embattle.upEmbattle.value || embattle.upAssist.value) return false;
  const quality = hero.iData?.quality ?? 0;
  return (embattle.getEngageCandidates(hero.sid) as MyHero[]).some((other) => {
    const better = (other.iData?.quality ?? 0) - quality;
    // A higher quality wins whatever the stars; at equal quality more stars are needed. Heroes in
    // NO_CHANGE_HERO are passed over.
    return !table.NO_CHANGE_HERO[other.cid] && (better > 0 || (better === 0 && other.data.star > hero.data.star));
  });
}

const GEM_TYPES = [1, 2, 3, 4];

function hasBetterGem(hero: MyHero, slot: string): boolean {
  const free = hero.getGemFree();
  const slots = hero.getGemSlots();
  const { type, level } = slots[slot];
  // A filled slot is compared within its own type: over a gem of level 3, a free 3 changes nothing
  // and a free 4 does.
  if (type !== null) return (free[type] ?? 0) > level;
  // Without the constant there is no limit to gems of one type. For an empty slot a type counts
  // only while fewer than that many are worn.
  const most = getConst('GEM_WEAR_TYPE_MAX', Number.POSITIVE_INFINITY);
  const worn = (type: number) => Object.values(slots).filter((gem) => gem.type === type).length;
  return GEM_TYPES.some((type) => free[type] && worn(type) < most);
}

/** Of an open slot: the hero fights, and a gem that nobody wears would be better there. */
export const gemSlotDot = (hero: MyHero, slot: string): boolean =>
  hero.dsIsEmbattle.value && !!kuser.open.gem?.value && hasBetterGem(hero, slot);

/** The gems' own dot shines with everybody's. */
export function gemDot(hero: MyHero): number {
  // The result runs from 0 to 2, one for this hero's slots and one for the shared signal. Slots
  // above the player's level are passed over before their gems are compared.
  const level = playerLevel();
  const isOn = Object.keys(hero.getGemSlots()).some(
    (slot) => hero.getGemSlotUnlockLevel(slot) <= level && gemSlotDot(hero, slot),
  );
  return Number(isOn) + Number(!!kuser.gemManager?.upMain.value);
}

export function runicDot(hero: MyHero): number {
  // Without the manager of runes there is nobody to ask about the slots.
  if (!kuser.runicManager || !hero.dsIsEmbattle.value) return 0;
  const slots = Object.entries(hero.getRunicSlots());
  return Number(slots.some(([slot, rune]) => kuser.runicManager.getRunicRedot(Number(slot), hero.data, rune)));
}

/** Things and copies that his awakening takes, at whatever level. */
export function awakenCosts(cid: number): number[] {
  // Steps are listed under the first form, so a later form yields the same ids. The set drops
  // things that several steps share, and a hero without steps gives an empty list, without even
  // his own id.
  const origin = getOrginCid(cid);
  const steps = Object.values(table.getGroup('heroAwaken', origin) ?? {});
  return steps.length ? [...new Set([origin, ...steps.flatMap(({ cost }) => cost.map(([id]) => id))])] : [];
}

export function canAwakenNow(hero: MyHero): boolean {
  if (!hero.dsIsEmbattle.value || !kuser.open.heroAwaken?.value || !canAwaken(hero.cid)) return false;
  const origin = getOrginCid(hero.cid);
  // A hero never awakened has no awakenLv and looks for step 1. After the last step there is no
  // row, and the dot stays off.
  const step = table.getFromGroup('heroAwaken', origin, (hero.data.awakenLv ?? 0) + 1, null);
  if (!step) return false;
  // Copies must be of the first form, even when the hero himself has a later one.
  const copies = (Object.values(kuser.heroManage.heroes) as MyHero[]).filter(
    (copy) => copy.cid === origin && copy.isCostItem(),
  );
  // A step without bodyCost needs no copies, only the things.
  return countUnits(copies) >= (step.bodyCost ?? 0) && isHeld(step.cost);
}

export function canBond(hero: MyHero): boolean {
  if (!hero.dsIsEmbattle.value || !kuser.embattle) return false;
  // Bonds are listed under the first form too; a hero without any has no rows and shows no dot.
  // One bond that is ready is enough.
  const rows = Object.values(table.getGroup('fetter', getOrginCid(hero.cid)) ?? {});
  return rows.some((row) => getFetterState(hero, row) === FetterState.ready);
}
