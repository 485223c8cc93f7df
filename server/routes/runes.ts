/** Runes that heroes put on and take off. */
import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { either, text, whole } from '#server/checks';
import { heroOf, takeOff, thingOf, wear } from '#server/wearing';

const runeOf = (document: PlayerDocument, sid: string) => thingOf(document, sid, ITEM_CLASS.Runic);

export default {
  [route.runicWear]: answer({ treasureId: text, heroId: text, pos: whole }, ({ payload, document }) => {
    const { treasureId, heroId, pos } = payload;
    const [hero, rune] = [heroOf(document, heroId), runeOf(document, treasureId)];
    const place = table.get('runicSlot', pos, null);
    if (!hero || rune?.slot !== pos || !place || place.level > document.level) return { code: code.FAIL };
    const others = Object.entries(hero.treasure).filter(([at]) => at !== String(pos));
    const sameKind = others.filter(([, { sid }]) => runeOf(document, sid)?.type === rune.type);
    if (sameKind.length >= getConst('TREASURE_TYPE_COUNT', Number.POSITIVE_INFINITY)) return { code: code.FAIL };
    wear(document, heroId, 'treasure', String(pos), treasureId);
    return {};
  }),

  [route.runicUnwear]: answer({ treasureId: text, heroId: text, pos: either(text, whole) }, ({ payload, document }) => {
    const { treasureId, heroId, pos } = payload;
    if (heroOf(document, heroId)?.treasure[pos]?.sid !== treasureId) return { code: code.FAIL };
    takeOff(document, heroId, 'treasure', treasureId);
    return {};
  }),
} satisfies Routes;
