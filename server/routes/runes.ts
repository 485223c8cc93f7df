/** Runes that heroes put on and take off, and that grow. */
import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { costOf, foodExp, growTo } from '#hero/growth/runeLevels';
import { NOBODY, type RunicRecord } from '#items/records';
import { route } from '#net/route';
import { recordOf } from '#net/wire/body';
import { answer, type Routes } from '#server/answer';
import { addRecord, spend, takeFrom } from '#server/bag';
import { data, either, listOf, text, whole } from '#server/checks';
import { heroOf, takeOff, thingOf, wear } from '#server/wearing';

const runeOf = (document: PlayerDocument, sid: string) => thingOf(document, sid, ITEM_CLASS.Runic);

/**
 * Food is a rune or a thing of the class `RunicExp`. A sid that is neither gives no row, and that
 * refuses the whole upgrade.
 */
const foodOf = (document: PlayerDocument, sid: string) =>
  runeOf(document, sid) ?? thingOf(document, sid, ITEM_CLASS.RunicExp);

/** Whether so many units may go: all are there, nobody wears them, and they have no rank. */
function areSpare({ inventory }: PlayerDocument, rune: string, units: Record<string, number>): boolean {
  return Object.entries(units).every(([sid, count]) => {
    // Both callers look up the sids first, because one that is not in the inventory would throw
    // here.
    const { cnt, order, heroSid = NOBODY } = inventory[sid];
    // One unit of the rune that grows has to stay: of its own stack of 5, at most 4 may go. Zero
    // and negative counts are refused, so taking can never add units.
    return count > 0 && count <= cnt - Number(sid === rune) && !order && heroSid === NOBODY;
  });
}

/** The rune keeps its id; what lay with it gets another. */
function standAlone(document: PlayerDocument, sid: string): RunicRecord {
  const rune = document.inventory[sid];
  // Units in a stack share one record, so growth written to it would reach them all. Of a stack of
  // 3, a copy with `cnt` 2 is added, and the old record goes on with 1.
  if (rune.cnt > 1) {
    addRecord(document, { ...rune, cnt: rune.cnt - 1 });
    rune.cnt = 1;
  }
  return rune as RunicRecord;
}

export default {
  [route.runicUpgrade]: answer(
    { mainTreasureId: text, beDevourTreasureIds: data },
    ({ payload: { mainTreasureId, beDevourTreasureIds }, document }) => {
      const units = recordOf(beDevourTreasureIds) as Record<string, number>;
      const row = runeOf(document, mainTreasureId);
      // `every` is true for an empty record, so emptiness has its own test in the next line.
      const isFood = Object.entries(units ?? {}).every(([sid, count]) => whole(count) && foodOf(document, sid));
      if (!row || !units || !isFood || !Object.keys(units).length) return { code: code.FAIL };
      if (!areSpare(document, mainTreasureId, units)) return { code: code.FAIL };
      const { level, exp } = document.inventory[mainTreasureId];
      // Without a cost for the present level the request ends before any food is taken. A missing
      // or zero level counts as 1.
      if (!costOf(row.quality, level || 1)) return { code: code.FAIL };
      let given = 0;
      for (const [sid, count] of Object.entries(units)) {
        // The worth is read while the units are still in the bag. Three units worth 10 each add
        // 30.
        given += count * foodExp({ ...document.inventory[sid], cdata: foodOf(document, sid) });
        takeFrom(document, sid, count);
      }
      // The split comes after the taking: units of the rune's own stack go by the same sid, and an
      // earlier split would leave just one there.
      Object.assign(standAlone(document, mainTreasureId), growTo(row.quality, level || 1, exp ?? 0, given));
      return {};
    },
  ),

  [route.runicUprank]: answer({ treasureId: text, ids: listOf(text) }, ({ payload: { treasureId, ids }, document }) => {
    const row = runeOf(document, treasureId);
    const { order = 0 } = row ? document.inventory[treasureId] : {};
    // The row of the present rank holds the price of the next one. Rank 2 needs rows 2 and 3, so a
    // rune at the last rank is refused.
    const step = row && table.getFromGroup('treasureGrade', row.id, order, null);
    if (!row || !step || !table.getFromGroup('treasureGrade', row.id, order + 1, null)) return { code: code.FAIL };
    const units: Record<string, number> = {};
    // A sid may come several times, once for each unit: a, a, b becomes 2 of a and 1 of b.
    for (const sid of ids) units[sid] = (units[sid] ?? 0) + 1;
    const areAlike = ids.every((sid) => runeOf(document, sid)?.quality === row.quality);
    if (ids.length !== (step.consume ?? 0) || !areAlike || !areSpare(document, treasureId, units)) {
      return { code: code.FAIL };
    }
    // The cost is spent before the runes are taken, so a shortage leaves them in the bag.
    const short = spend(document, step.cost ?? []);
    if (short) return short;
    for (const [sid, count] of Object.entries(units)) takeFrom(document, sid, count);
    standAlone(document, treasureId).order = order + 1;
    return {};
  }),

  [route.runicWear]: answer({ treasureId: text, heroId: text, pos: whole }, ({ payload, document }) => {
    const { treasureId, heroId, pos } = payload;
    const [hero, rune] = [heroOf(document, heroId), runeOf(document, treasureId)];
    const place = table.get('runicSlot', pos, null);
    // A missing rune has the slot `undefined`, which equals no whole number, so it is refused here
    // as well.
    if (!hero || rune?.slot !== pos || !place || place.level > document.level) return { code: code.FAIL };
    const others = Object.entries(hero.treasure).filter(([at]) => at !== String(pos));
    const sameKind = others.filter(([, { sid }]) => runeOf(document, sid)?.type === rune.type);
    // With a limit of 2, one rune of this type at other places lets the new one in, and two keep
    // it out. Without the constant there is no limit.
    if (sameKind.length >= getConst('TREASURE_TYPE_COUNT', Number.POSITIVE_INFINITY)) return { code: code.FAIL };
    wear(document, heroId, 'treasure', String(pos), treasureId);
    return {};
  }),

  [route.runicUnwear]: answer({ treasureId: text, heroId: text, pos: either(text, whole) }, ({ payload, document }) => {
    const { treasureId, heroId, pos } = payload;
    // The place must still hold this very rune, so a late request cannot take off another that was
    // put there since.
    if (heroOf(document, heroId)?.treasure[pos]?.sid !== treasureId) return { code: code.FAIL };
    takeOff(document, heroId, 'treasure', treasureId);
    return {};
  }),
} satisfies Routes;
