/**
 * Fills the slots of an offer with what the player can spare. No unit stands in two of them.
 */
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import type { Thing } from '#hero/bag/pages';
import { Picked } from '#hero/bag/widgetInventorySelect';
import { countSids } from '#hero/costs/countSids';
import { getCostSameIdEquips, getCostSameQualityEquips } from '#hero/equipment/checks';
import { getCostSameIdGems, getCostSameQualityGems } from '#hero/gems/materials';
import type { MyHero } from '#hero/own/myHero';
import { getCostSameHeroes, getCostSameQualityHeroes, type Used } from '#hero/own/spendable';
import { kinds, type PickedKind } from '#hero/picker/kinds';
import type { Unit } from '#hero/picker/severalPicker';
import { getCostSameIdRunics, getCostSameQualityRunics } from '#hero/runes/runicManager';
import { type ChosenSlot, ItemChooseType, type Slot } from './records.ts';

// Who could go

interface Kind {
  /**
   * Names the picker's kind, which also decides by which order things are sorted.
   */
  picked: PickedKind;
  /**
   * In both functions `used` counts units by sid, so a record with several units can still be
   * offered for the rest.
   */
  same(id: number, used: Used): readonly Unit[];
  alike(quality: number, rare: number, used: Used): readonly Unit[];
}

const recordsOf = (heroes: readonly MyHero[]) => heroes.map(({ data }) => data as Unit);
/** What has grown least goes first, as with heroes. */
const leastGrown = (picked: PickedKind, things: readonly object[]) =>
  (things as readonly Unit[]).toSorted((a, b) => kinds[picked].order(b as Thing, a as Thing));

/**
 * A class without an entry has no candidates, so its slots stay empty.
 */
const kindsOfCost: Readonly<Record<number, Kind | undefined>> = {
  [ITEM_CLASS.Hero]: {
    picked: Picked.hero,
    same: (id, used) => recordsOf(getCostSameHeroes(id, used)),
    // `rare` and `used` change places on the way: the helpers take `used` first.
    alike: (quality, rare, used) => recordsOf(getCostSameQualityHeroes(quality, used, false, rare)),
  },
  [ITEM_CLASS.EQUIP]: {
    picked: Picked.armor,
    // Things are sorted by the picker's order turned round, whereas heroes stay in the order in
    // which their helpers return them.
    same: (id, used) => leastGrown(Picked.armor, getCostSameIdEquips(id, used)),
    alike: (quality, rare, used) => leastGrown(Picked.armor, getCostSameQualityEquips(quality, used, rare)),
  },
  [ITEM_CLASS.Runic]: {
    picked: Picked.runic,
    same: (id, used) => leastGrown(Picked.runic, getCostSameIdRunics(id, used)),
    alike: (quality, rare, used) => leastGrown(Picked.runic, getCostSameQualityRunics(quality, used, rare)),
  },
  [ITEM_CLASS.Gem]: {
    picked: Picked.gem,
    same: (id, used) => leastGrown(Picked.gem, getCostSameIdGems(id, used)),
    alike: (quality, rare, used) => leastGrown(Picked.gem, getCostSameQualityGems(quality, used, rare)),
  },
};

/**
 * Falls back to heroes for a class that is not in the table.
 */
export const pickedAs = ({ tct }: ChosenSlot): PickedKind => kindsOfCost[tct]?.picked ?? Picked.hero;

/** Records of which more is left than `used` says. */
export function candidatesFor({ type, tct, heroData }: ChosenSlot, used: Used = {}): readonly Unit[] {
  const kind = kindsOfCost[tct];
  if (!kind) return [];
  if (type === ItemChooseType.SAME) return kind.same(heroData.heroId, used);
  return kind.alike(heroData.quality, heroData.rare, used);
}

// Who goes

const isChosen = (slot: Slot): slot is ChosenSlot => slot.type !== ItemChooseType.ITEM;

/** How many units of each record stand in these slots. */
export const unitsIn = (slots: readonly Slot[]): Record<string, number> =>
  countSids(slots.filter(isChosen).flatMap(({ heroData }) => heroData.selectHero));

/** The player has to choose the best ones himself. */
const BY_ITSELF = 5;

/**
 * Slots are served in their order, so copies of one hero, which `slotsOf` puts first, get their
 * units before slots that take anybody.
 */
export function fill(slots: readonly Slot[]): void {
  const taken: Record<string, number> = {};
  for (const slot of slots.filter(isChosen)) {
    const { need, quality } = slot.heroData;
    const chosen: string[] = [];
    for (const { sid, cnt = 1 } of candidatesFor(slot, taken)) {
      // What the record has left, but no more than the slot still lacks. With 3 units, 2 of them
      // taken, and 2 places free, min(3 - 2, 2) = 1 goes in. A record without `cnt` is one unit.
      const units = Math.min(cnt - (taken[sid] ?? 0), need - chosen.length);
      if (units <= 0) continue;
      chosen.push(...new Array<string>(units).fill(sid));
      taken[sid] = (taken[sid] ?? 0) + units;
    }
    // Quality 5 is still filled here, 6 is not. The units found for such a slot stay in `taken`,
    // so later slots leave them for the player's choice.
    const isLeftToHim = slot.type === ItemChooseType.QUALITY && quality > BY_ITSELF;
    // The array is replaced and never changed in place: `slotsOf` gives all slots of an offer the
    // same empty one.
    slot.heroData.selectHero = isLeftToHim ? [] : chosen;
  }
}

/** Which places ask for somebody. */
export function invite(slots: readonly Slot[], isOpen: boolean): void {
  // Counts this slot's own units as well, so a place asks only when somebody stands in no slot at
  // all.
  const used = unitsIn(slots);
  for (const slot of slots) {
    if (slot.type !== ItemChooseType.QUALITY) continue;
    const { heroData } = slot;
    heroData.canAdd = isOpen && heroData.selectHero.length < heroData.need && candidatesFor(slot, used).length > 0;
  }
}

/**
 * Plain things are counted in the bag at the time of the call; for the others only what stands in
 * the slot matters.
 */
export const isFull = (slot: Slot): boolean =>
  isChosen(slot)
    ? slot.heroData.selectHero.length >= slot.heroData.need
    : kuser.inventory.countItem(slot.itemData.cid) >= slot.itemData.need;
