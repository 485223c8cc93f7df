/** Talents rise, and the altar takes what nobody needs any more. */
import { code } from '#framework/code';
import { table } from '#framework/table';
import { altarPreview } from '#hero/growth/refunds';
import type { Talents } from '#hero/records';
import type { AnyRecord } from '#items/records';
import { route } from '#net/route';
import { heldBackBy, priceOf } from '#progress/talent/talents';
import { answer, type Routes } from '#server/answer';
import { grant, spend } from '#server/bag';
import { counts, whole } from '#server/checks';
import { give, recordOf, whyKept } from '#server/spending';

const refused = { code: code.FAIL };

/** Those who have waited for it begin at their first level. */
function openNext(talents: Talents): void {
  // Only talents without a level are touched, so running this again is harmless. A required talent
  // that isn't open compares as false and keeps the lock; an empty list opens at once.
  for (const [id, { lockList = [] }] of Object.entries(table.getAll('talent') ?? {})) {
    if (!talents[id] && lockList.every(([other, level]) => talents[other] >= level)) talents[id] = 1;
  }
}

export default {
  [route.talentUpgrade]: answer({ cid: whole }, ({ payload: { cid }, document }) => {
    const { talent } = document;
    // A talent that isn't open has level 0, which skips the price and ends in the refusal.
    const level = Object.hasOwn(talent, cid) ? talent[cid] : 0;
    const cost = level && priceOf(cid, level);
    if (!cost || heldBackBy(cid, talent)) return refused;
    const short = spend(document, cost);
    if (short) return short;
    talent[cid] = level + 1;
    openNext(talent);
    return {};
  }),

  [route.talentAltar]: answer({ sid2Num: counts }, ({ payload: { sid2Num }, document }) => {
    const given = Object.entries(sid2Num);
    const units: AnyRecord[] = [];
    // All offerings are checked before anything is taken, so one bad entry refuses the whole
    // request.
    for (const [sid, count] of given) {
      const record = recordOf(document, sid);
      const isOffered = !!record && !!table.get('talentAltar', record.cid, null);
      if (!isOffered || count < 1 || count > record.cnt) return refused;
      const reason = whyKept(document, sid, record);
      if (reason) return { code: reason };
      // The preview reckons in single units, so a stack's record is listed once for each one
      // given.
      units.push(...new Array<AnyRecord>(count).fill(record));
    }
    // An empty request passes the loop without complaint and is stopped here.
    if (!units.length) return refused;
    const { refund: reward, cost } = altarPreview(units, document.level);
    // The cost is paid from what the player already holds, before the refund arrives. A shortage
    // therefore leaves the offerings in place.
    const short = spend(document, cost);
    if (short) return short;
    give(document, sid2Num);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
