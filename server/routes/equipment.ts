/** Equipment that heroes put on and take off. */
import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { listOf, text } from '#server/checks';
import { heroOf, takeOff, thingOf, wear } from '#server/wearing';

const request = { eSids: listOf(text), hSid: text };

/** The place where a piece is worn, if it is one. */
const placeOf = (document: PlayerDocument, sid: string): string | undefined =>
  thingOf(document, sid, ITEM_CLASS.EQUIP)?.slot?.toString();

export default {
  [route.heroWearArmor]: answer(request, ({ payload: { eSids, hSid }, document }) => {
    // Anything that isn't equipment, or has no slot, gives undefined and fails the whole request.
    const places = eSids.map((sid) => placeOf(document, sid));
    // Two pieces for one place leave the set smaller than the list: places 1 and 1 make a set of 1
    // against a length of 2.
    const distinct = new Set(places).size === places.length;
    if (!heroOf(document, hSid) || places.includes(undefined) || !distinct) return { code: code.FAIL };
    // Reached only after everything has been checked, so a refused request leaves the hero as he
    // was.
    for (const [i, sid] of eSids.entries()) wear(document, hSid, 'armors', String(places[i]), sid);
    return {};
  }),

  [route.heroWearOffArmor]: answer(request, ({ payload: { eSids, hSid }, document }) => {
    // An unknown hero counts as wearing nothing, so any piece named for him is refused; an empty
    // list passes and changes nothing.
    const worn = Object.values(heroOf(document, hSid)?.armors ?? {});
    if (!eSids.every((sid) => worn.includes(sid))) return { code: code.FAIL };
    for (const sid of eSids) takeOff(document, hSid, 'armors', sid);
    return {};
  }),
} satisfies Routes;
