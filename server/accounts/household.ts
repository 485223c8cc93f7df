/** The heroes of a player who is there from the start: how far they have come, what they wear and where they stand. */
import { heroNamed } from '#content/tables/cast';
import { equipId, gemId, runicId } from '#content/tables/ids';
import type { PlayerDocument } from '#framework/protocol';
import type { EquipRecord, HeroRecord } from '#items/records';
import { addRecord, grant, type Holder, type ItemPair, newHero, newThing } from '#server/bag';
import { wear } from '#server/wearing';

export interface Member extends Partial<Pick<HeroRecord, 'cnt' | 'level' | 'star' | 'awakenLv' | 'isLock'>> {
  /** his figure */
  hero: string;
  /** 0 is the first */
  form?: number;
  /** of all skills that his stars have opened */
  skillLevel?: number;
  /** `series` 0 for pieces without a suit; `count` of them, all six when it is not given */
  equipment?: { quality: number; series: number; count?: number; enhanceLevel?: number; refineLevel?: number };
  /** one of each kind, of this level */
  gems?: number;
  /** the first `count` places */
  runes?: { quality: number; set: number; count: number; level?: number };
  /** where he fights; nowhere when it is not given */
  team?: 0 | 1;
  assists?: boolean;
}

/** A piece that nobody wears. */
export type Piece = Pick<EquipRecord, 'cid' | 'enhanceLevel' | 'refineLevel'>;

const PIECES = 6;
const GEM_KINDS = 4;
const upTo = (count: number): number[] => Array.from({ length: count }, (_, i) => i + 1);

function take(document: Holder, member: Member): string {
  const { hero, form, skillLevel = 1, equipment, gems, runes, team: _, assists: __, ...growth } = member;
  const record = newHero(heroNamed(hero, form), growth);
  for (const [skill, level] of Object.entries(record.skills)) record.skills[skill] = level && skillLevel;
  const sid = addRecord(document, record);
  const put = (wardrobe: Parameters<typeof wear>[2], place: number, cid: number, grown = {}) =>
    wear(document, sid, wardrobe, String(place), addRecord(document, { ...newThing(cid), ...grown }));

  if (equipment) {
    const { quality, series, count = PIECES, ...grown } = equipment;
    for (const slot of upTo(count)) put('armors', slot, equipId(quality, series, slot), grown);
  }
  if (gems) for (const kind of upTo(GEM_KINDS)) put('gem', kind, gemId(kind, gems));
  if (runes) {
    const { quality, set, count, level = 1 } = runes;
    for (const slot of upTo(count)) put('treasure', slot, runicId(quality, set, slot), { level });
  }
  return sid;
}

const placesOf = (sids: string[]): Record<string, number> => Object.fromEntries(sids.map((sid, place) => [sid, place]));

const slotsOf = (sids: string[]): Record<string, string> => Object.fromEntries(Object.entries(sids));

type Household = Pick<PlayerDocument, 'inventory' | 'embattle' | 'embattleSlot' | 'assist' | 'nh' | 'combHero'>;

/** Heroes stand in the order in which they are listed; `things` lie in the bag. */
export function household(
  members: readonly Member[],
  things: readonly ItemPair[],
  pieces: readonly Piece[] = [],
): Household {
  const document: Holder = { inventory: {}, nh: { had: {}, claimed: {} }, combHero: {} };
  const sids = members.map((member) => take(document, member));
  grant(document, things);
  for (const piece of pieces) addRecord(document, { ...newThing(piece.cid), ...piece });
  const inTeam = (team: number) => sids.filter((_, i) => members[i].team === team);
  const assists = sids.filter((_, i) => members[i].assists);
  return {
    ...document,
    embattle: { main_1: { 0: placesOf(inTeam(0)), 1: placesOf(inTeam(1)) } },
    embattleSlot: { main_1: { 0: slotsOf(inTeam(0)), 1: slotsOf(inTeam(1)) } },
    assist: { main_1: placesOf(assists) },
  };
}
