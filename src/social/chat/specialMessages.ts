/** @namespace broadcast */
import { getAttr } from '#framework/helpers/records';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import { modifyLanguageKey } from '#ui/texts/tableReferences';

/** Makes of what the server sends behind the key what can be read. What has no row is undefined. */
type Kind = (...values: never[]) => readonly unknown[];

const nameOf = (itemId: number): string | undefined => table.get('item', itemId, null)?.name;

function luck(name: string, group: number, id: number) {
  const row = table.getFrom<{ stage: number; quality: number }>('goodLuck', null, group, id);
  return [name, row ? `${row.stage},${row.quality},1` : undefined];
}

function tournament(name: string, activityId: number, grade: number) {
  const group = table.getFrom<{ name: string }>('tournamentGroup', null, activityId, grade);
  return [name, table.get('activity', activityId, null)?.name, group?.name];
}

const kinds: Readonly<Record<string, Kind>> = {
  BroadHeroStarUp: (name: string, stars: number, heroId: number) => [name, stars, nameOf(heroId)],
  NewYearRedPackBoardCast: (name: string, things: readonly ItemCount[] = []) => {
    const named = things.map(([id, count]) => [nameOf(id), count]).filter(([thing]) => thing);
    return [name, named.map((pair) => pair.join('x')).join(' ')];
  },
  BroadCostMec51: luck,
  BroadNumGuess: luck,
  actSlotLootBroadcost: (activityId: number, id: number, name: string, prize?: { cid: number; cnt: number }) => {
    const row = table.getFrom<{ double: number }>('actSlotLoot', null, activityId, id);
    return [name, row?.double, prize?.cid, prize?.cnt, activityId];
  },
  bcTournamentGradeUp1: tournament,
  bcTournamentGradeUp2: tournament,
  rotaryDrawLuckyLog: (name: string, [first]: readonly ItemCount[] = [], grade: number) => [
    name,
    getCStr(`lbRotaryLucky${grade}`, ''),
    first && nameOf(first[0]),
    first?.[1],
  ],
};

/**
 * Some announcements come with ids, which give way, in place, to names. False: one of them names nothing here, and the
 * announcement cannot be shown.
 */
export function disposeSpecialMsg(entry: unknown[]): boolean {
  const [key, ...values] = entry;
  const kind = getAttr<Kind>(kinds, `${key}`);
  if (!kind) return true;
  const told = kind(...(values as never[]));
  if (told.includes(undefined)) return false;
  entry.splice(1, values.length, ...told);
  return true;
}

/**
 * Behind the key stands whom it tells of, by the name that he has given himself: it is shown as he typed it. Behind that
 * the server writes references.
 */
export function resolveReferences(entry: unknown[]): void {
  const values = modifyLanguageKey(entry.slice(2));
  entry.splice(2, values.length, ...values);
}
