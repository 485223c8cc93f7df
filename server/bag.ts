/**
 * Giving and taking what players hold. Whatever gives something does it through `grant` or `addRecord`, so that heroes,
 * equipment, gems and runes always have full records.
 */
import { code } from '#framework/code';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { getOrginCid } from '#hero/origin';
import { type BagRecord, type HeroRecord, NOBODY } from '#items/records';

/** Whoever has a bag. */
export type Holder = Pick<PlayerDocument, 'inventory'> &
  Partial<Pick<PlayerDocument, 'level' | 'xp' | 'nh' | 'combHero' | 'activity'>>;

export type ItemPair = [id: number, count: number];

const places = <T>(count: number, empty: T): Record<string, T> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [i + 1, empty]));

/** One hero with all his places; his skills are at level 1, or 0 while his stars have not opened them. */
export function newHero(cid: number, growth: Partial<HeroRecord> = {}): HeroRecord {
  const { star = 0 } = growth;
  const skills = table.get('unit', cid, null)?.skills ?? [];
  const levelOf = (skill: number) => ((table.get('skill', skill, null)?.star ?? 0) <= star ? 1 : 0);
  return {
    ...{ cid, cnt: 1, level: 1, exp: 0, star, awakenLv: 0, isLock: false },
    skills: Object.fromEntries(skills.map((skill) => [skill, levelOf(skill)])),
    armors: places(6, NOBODY),
    gem: places(9, NOBODY),
    treasure: places(6, { sid: NOBODY }),
    ...growth,
  };
}

/** What an untouched one of its class begins with. Things that nobody wears are only counted. */
const beginnings: { [Class in ITEM_CLASS]?: Partial<BagRecord> } = {
  [ITEM_CLASS.EQUIP]: { heroSid: NOBODY, enhanceLevel: 0, refineLevel: 0, breachLv: 0 },
  [ITEM_CLASS.Runic]: { heroSid: NOBODY, level: 1, exp: 0, order: 0 },
  [ITEM_CLASS.Gem]: { heroSid: NOBODY },
};

const beginningOf = (cid: number): Partial<BagRecord> => {
  const item = table.get('item', cid, null);
  return (item && beginnings[item.class]) ?? {};
};

/** Nobody wears it, and it has not grown. */
function isUntouched(record: BagRecord): boolean {
  const beginning = beginningOf(record.cid);
  return Object.entries(beginning).every(([field, value]) => record[field as keyof BagRecord] === value);
}

export function countOf({ inventory }: Holder, cid: number): number {
  return Object.values(inventory).reduce((sum, item) => (item.cid === cid ? sum + item.cnt : sum), 0);
}

const keepers = new Map<number, (document: Holder, count: number) => void>();

/** For what never lies in the bag, such as scores that are given like things. */
export const keepElsewhere = (cid: number, keep: (document: Holder, count: number) => void): unknown =>
  keepers.set(cid, keep);

export function grant(document: Holder, items: readonly Readonly<ItemPair>[]): void {
  for (const [cid, count] of items) {
    const item = table.get('item', cid, null);
    const keep = keepers.get(cid);
    if (keep) keep(document, count);
    else if (cid === itemIds.ITEM_USER_EXP) gainExperience(document, count);
    else if (item?.class === ITEM_CLASS.Hero) grantHeroes(document, count, cid);
    else if (item?.class === ITEM_CLASS.StarHero && item.source) grantHeroes(document, count, item.source, item.star);
    else grantThings(document, cid, count);
  }
}

/** The player's own never lies in the bag: it lifts his level. */
function gainExperience(document: Holder, count: number): void {
  if (document.level === undefined) return;
  let xp = (document.xp ?? 0) + count;
  for (;;) {
    const needed = table.get('xp', document.level, null)?.exp;
    if (!needed || xp < needed || !table.get('xp', document.level + 1, null)) break;
    xp -= needed;
    document.level++;
  }
  document.xp = xp;
}

/** One hero, one record. */
function grantHeroes(document: Holder, count: number, cid: number, star = 0): void {
  for (let i = 0; i < count; i++) addRecord(document, newHero(cid, { star }));
}

/** Untouched ones of a kind lie together. */
function grantThings(document: Holder, cid: number, cnt: number): void {
  const held = Object.values(document.inventory).find((record) => record.cid === cid && isUntouched(record));
  if (held) held.cnt += cnt;
  else addRecord(document, newThing(cid, cnt));
}

export const newThing = (cid: number, cnt = 1): BagRecord => ({ cid, cnt, ...beginningOf(cid) });

const COLLECTED: readonly (number | undefined)[] = [ITEM_CLASS.Hero, ITEM_CLASS.EQUIP];

/** Whoever was ever there stays in the handbook and in the line-ups, which know heroes by their first forms. */
function remember(document: Holder, cid: number): void {
  if (!COLLECTED.includes(table.get('item', cid, null)?.class)) return;
  document.nh ??= {};
  document.nh.had ??= {};
  document.combHero ??= {};
  document.nh.had[cid] ??= 1;
  for (const id of [cid, getOrginCid(cid)]) document.combHero[id] ??= 1;
}

/** Gives the record the next free instance id. */
export function addRecord(document: Holder, record: BagRecord): string {
  const { inventory } = document;
  remember(document, record.cid);
  const sid = String(Math.max(0, ...Object.keys(inventory).map(Number)) + 1);
  inventory[sid] = record;
  return sid;
}

/** Nobody pays with what a hero wears. */
const isSpare = ({ heroSid }: BagRecord): boolean => !heroSid || heroSid === NOBODY;

const spareCount = ({ inventory }: Holder, cid: number): number =>
  Object.values(inventory).reduce((sum, item) => (item.cid === cid && isSpare(item) ? sum + item.cnt : sum), 0);

const spendings = new Map<string, (document: Holder, items: readonly Readonly<ItemPair>[]) => void>();

/** Hears of all that is paid, wherever. */
export const eachSpending = (name: string, count: (document: Holder, items: readonly Readonly<ItemPair>[]) => void) =>
  spendings.set(name, count);

/** Takes all of it, or nothing and says what is missing. */
export function spend(document: Holder, items: readonly Readonly<ItemPair>[]): Record<string, unknown> | undefined {
  const short = items.find(([cid, count]) => spareCount(document, cid) < count);
  if (short) return { code: code.ITEM_SHORT, detail: short };
  for (const [cid, count] of items) take(document, cid, count);
  for (const count of spendings.values()) count(document, items);
  return undefined;
}

function take({ inventory }: Holder, cid: number, count: number): void {
  let left = count;
  for (const [sid, item] of Object.entries(inventory)) {
    if (item.cid !== cid || left === 0 || !isSpare(item)) continue;
    const taken = Math.min(left, item.cnt);
    left -= taken;
    takeFrom({ inventory }, sid, taken);
  }
}

/** From one record, which holds as many. */
export function takeFrom({ inventory }: Holder, sid: string, count: number): void {
  if (count === inventory[sid].cnt) delete inventory[sid];
  else inventory[sid].cnt -= count;
}
