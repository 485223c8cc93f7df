/** Heroes put things on and take them off. Who wears a thing stands in its `heroSid`, and the thing in one of his places. */

import type { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import { type BagRecord, type EquipRecord, type HeroRecord, NOBODY } from '#items/records';
import type { ItemRow } from '#ui/rows/items';
import { addRecord, type Holder } from './bag.ts';

export type Wardrobe = 'armors' | 'gem' | 'treasure';

export function heroOf({ inventory }: Holder, sid: string): HeroRecord | undefined {
  const record = Object.hasOwn(inventory, sid) ? inventory[sid] : undefined;
  return record && 'armors' in record ? (record as HeroRecord) : undefined;
}

/** The item of a record, if it is of that class. */
export function thingOf({ inventory }: Holder, sid: string, itemClass: ITEM_CLASS): ItemRow | undefined {
  const row = Object.hasOwn(inventory, sid) ? table.get('item', inventory[sid].cid, null) : null;
  return row?.class === itemClass ? row : undefined;
}

/** What he wore there goes back, and so does the thing's former wearer without it. */
export function wear(document: Holder, heroSid: string, wardrobe: Wardrobe, place: string, sid: string): void {
  const { inventory } = document;
  const { heroSid: wearer } = inventory[sid];
  if (wearer && wearer !== NOBODY) takeOff(document, wearer, wardrobe, sid);
  const hero = inventory[heroSid] as HeroRecord;
  const former = wornAt(hero, wardrobe, place);
  if (former !== NOBODY) takeOff(document, heroSid, wardrobe, former);
  const single = separate(document, sid);
  inventory[single].heroSid = heroSid;
  if (wardrobe === 'armors' && former !== NOBODY) keepLevels(inventory[former], inventory[single]);
  setPlace(hero, wardrobe, place, single, inventory[single].cid);
}

/** Whoever changes into a better piece does not lose what he has enhanced: the two exchange their levels. */
function keepLevels(former: Partial<EquipRecord>, piece: Partial<EquipRecord>): void {
  const [had = 0, has = 0] = [former.enhanceLevel, piece.enhanceLevel];
  if (had > has) [former.enhanceLevel, piece.enhanceLevel] = [has, had];
}

export function takeOff({ inventory }: Holder, heroSid: string, wardrobe: Wardrobe, sid: string): void {
  const hero = inventory[heroSid] as HeroRecord;
  const place = Object.keys(hero[wardrobe]).find((place) => wornAt(hero, wardrobe, place) === sid);
  if (place) setPlace(hero, wardrobe, place, NOBODY);
  inventory[sid].heroSid = NOBODY;
}

function wornAt(hero: HeroRecord, wardrobe: Wardrobe, place: string): string {
  const worn = hero[wardrobe][place];
  return typeof worn === 'object' ? worn.sid : worn;
}

function setPlace(hero: HeroRecord, wardrobe: Wardrobe, place: string, sid: string, cid?: number): void {
  if (wardrobe === 'treasure') hero.treasure[place] = sid === NOBODY ? { sid } : { sid, cid };
  else hero[wardrobe][place] = sid;
}

/** One of a stack, with an id of its own. */
function separate(document: Holder, sid: string): string {
  const stack: BagRecord = document.inventory[sid];
  if (stack.cnt === 1) return sid;
  stack.cnt -= 1;
  return addRecord(document, { ...stack, cnt: 1 });
}
