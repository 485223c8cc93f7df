/**
 * Heroes as the property engine and all hero screens read them: what is worn is an object, not an id of the bag.
 *
 * @namespace hero2
 */
import { reportError } from '#framework/debug/crash';
import { deepCopy } from '#framework/helpers/records';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { complete } from '#items/bag/order';
import { type BagRecord, type HeroRecord, NOBODY, type Places } from '#items/records';
import { checkInWearing } from '#ui/rows/wearing';
import { getOrginCid } from '../origin.ts';
import type { OtherAssist, OtherEmbattle, OtherHeroData, WornEquip, WornGem, WornRunic } from '../records.ts';

type Raw = HeroRecord | OtherHeroData;

function recordOf(sid: string | number): BagRecord | undefined {
  const record: BagRecord | undefined = kuser.remote.fetch(`inventory.${sid}`);
  return record && complete(String(sid), record);
}

const isText = (worn: unknown) => worn !== null && typeof worn !== 'object';

/** Whether nothing in it refers to the player's bag. */
export function isOtherHeroData(data?: Raw | null): boolean {
  const runes = Object.values(data?.treasure ?? {});
  const worn = [...Object.values(data?.armors ?? {}), ...Object.values(data?.gem ?? {})];
  return !runes.some((rune) => rune?.sid !== undefined) && !worn.some(isText);
}

/** A rune that was converted has brought its record along, and with it a level. */
const isRunicRecord = (rune: object) => 'level' in rune;

/** What is an object already stays: a record may come here twice. */
function convertPlaces<T>(places: Places<unknown> = {}, find: (worn: string) => T | null): Places<T | '-1' | null> {
  const convert = (worn: unknown) =>
    isText(worn) && String(worn) !== NOBODY ? find(String(worn)) : (worn as T | '-1' | null);
  return Object.fromEntries(Object.entries(places).map(([place, worn]) => [place, convert(worn)]));
}

/** What only a newer server knows counts as nothing. */
const isKnown = ({ cid }: BagRecord) => !!table.get('item', cid, null);

const copyOf = <T>(sid: string): T | null => {
  const record = recordOf(sid);
  return record && isKnown(record) ? (deepCopy(record) as T) : null;
};

function gemOf(sid: string): WornGem | null {
  const gem = recordOf(sid);
  if (!gem) reportError('convertOtherHeroData: 穿了不存在的宝石');
  return gem && isKnown(gem) ? { cid: gem.cid } : null;
}

function runicOf(rune: { sid?: string } | null): WornRunic | null {
  if (!rune || isRunicRecord(rune)) return rune as WornRunic | null;
  return rune.sid && rune.sid !== NOBODY ? copyOf(rune.sid) : null;
}

export function convertOtherHeroData(record: Raw, copy = true): OtherHeroData {
  const data = (copy ? deepCopy(record) : record) as OtherHeroData;
  if (isOtherHeroData(record)) return data;
  const { treasure = {}, armors, gem } = record;
  data.treasure = Object.fromEntries(Object.entries(treasure).map(([place, rune]) => [place, runicOf(rune)]));
  data.armors = convertPlaces<WornEquip>(armors, copyOf);
  data.gem = convertPlaces(gem, gemOf);
  return data;
}

const missing = new Set<string>();

/** A formation may name somebody whom the bag no longer holds. */
function heroOf(sid: string): HeroRecord | undefined {
  const record = recordOf(sid) as HeroRecord | undefined;
  if (!record && !missing.has(sid)) error('the formation names a hero who is not there: ', sid);
  missing.add(sid);
  return record;
}

/** `team` holds the position of each sid. */
export function convertOtherEmbattle(team: Readonly<Record<string, number>> = {}): OtherEmbattle {
  const converted: OtherEmbattle = {};
  for (const [sid, pos] of Object.entries(team)) {
    const record = heroOf(sid);
    if (record) converted[pos] = { ...convertOtherHeroData(record), pos };
  }
  return converted;
}

/** The player's selected team. */
export function getMyOtherEmbattle(): OtherEmbattle {
  const [key, team] = kuser.remote.fetch('embattleLastSelect.main', ['main_1', 0]);
  return convertOtherEmbattle(kuser.remote.fetch(`embattle.${key}.${team}`, {}));
}

/** The player's assisting heroes. */
export function getMyOtherAssist(): OtherAssist {
  const assist: OtherAssist = {};
  for (const [sid, slot] of Object.entries(kuser.remote.fetch('assist.main_1', {}))) {
    const record = heroOf(sid);
    if (!record) continue;
    const { cid, cnt, level, star } = record;
    assist[cid] = { sid, cid, cnt, cdata: table.get('item', cid, null), level, star, slot };
  }
  return assist;
}

export const isInWearing = checkInWearing;

/** The hero, or another form of him. */
export function findHeroDataFromOtherEmbatte(cid: number, team: OtherEmbattle): OtherHeroData | null {
  const origin = getOrginCid(cid);
  return Object.values(team).find((hero) => getOrginCid(hero.cid) === origin) ?? null;
}

export const findFetterHeroDataFromOtherEmbatte = findHeroDataFromOtherEmbatte;
