/** Gems: heroes wear them, and four of a level become one of the next. */
import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { COMPOUND_NUM } from '#hero/gems/materials';
import { NOBODY } from '#items/records';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { text, whole } from '#server/checks';
import { heroOf, takeOff, thingOf, wear } from '#server/wearing';

const gemOf = (document: PlayerDocument, sid: string) => thingOf(document, sid, ITEM_CLASS.Gem);

export default {
  [route.gemCompound]: answer({ tarCid: whole, count: whole }, ({ payload: { tarCid, count }, document }) => {
    const material = table.get('item', tarCid, null)?.compound?.[0][0];
    // An item without a recipe cannot be made. A count of 0 or less is stopped here, before it
    // could become a cost of 0 or less.
    if (!material || count < 1) return { code: code.FAIL };
    // With four gems to one, a count of 3 takes 12 of the material. Nothing is granted unless they
    // could be paid.
    const short = spend(document, [[material, count * COMPOUND_NUM]]);
    if (short) return short;
    const reward: ItemPair[] = [[tarCid, count]];
    grant(document, reward);
    return { reward };
  }),

  [route.gemWear]: answer({ heroSid: text, gemSid: text, slot: whole }, ({ payload, document }) => {
    const { heroSid, gemSid, slot } = payload;
    const [hero, gem] = [heroOf(document, heroSid), gemOf(document, gemSid)];
    const place = table.get('gemSlot', slot, null);
    if (!hero || !gem || !place || place.level > document.level) return { code: code.FAIL };
    // Leaves out the slot to be filled, whose gem gives way, and the gem itself, which may be
    // moving here from another slot of the same hero.
    const others = Object.entries(hero.gem).filter(([at, sid]) => at !== String(slot) && sid !== gemSid);
    const sameKind = others.filter(([, sid]) => sid !== NOBODY && gemOf(document, sid)?.type === gem.type);
    // The new gem is not in the count, so a limit of 2 refuses it when two others of its type are
    // worn. Without the constant there is no limit.
    if (sameKind.length >= getConst('GEM_WEAR_TYPE_MAX', Number.POSITIVE_INFINITY)) return { code: code.FAIL };
    wear(document, heroSid, 'gem', String(slot), gemSid);
    return {};
  }),

  [route.gemUnwear]: answer({ heroSid: text, gemSid: text }, ({ payload: { heroSid, gemSid }, document }) => {
    const hero = heroOf(document, heroSid);
    // The gem must be worn by this very hero, in whichever slot.
    if (!hero || !Object.values(hero.gem).includes(gemSid)) return { code: code.FAIL };
    takeOff(document, heroSid, 'gem', gemSid);
    return {};
  }),
} satisfies Routes;
