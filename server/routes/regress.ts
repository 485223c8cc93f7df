/** Steps of growth are taken back, one at a time. */
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { type Undoing, undoing } from '#hero/growth/undoing';
import type { EquipRecord, HeroRecord } from '#items/records';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { oneOf, text } from '#server/checks';
import { heroOf } from '#server/wearing';

/**
 * The rules name fields of heroes or of equipment, so the type joins both. Whether a record really
 * has the field is tested when the request comes.
 */
type Grown = HeroRecord & EquipRecord;

/** What the old step names comes back, and the price is gone. */
function takeBack(document: PlayerDocument, sid: string, { field, returned }: Undoing) {
  const { inventory } = document;
  // Only own keys count, so a name inherited from the object's prototype finds no record.
  const record = Object.hasOwn(inventory, sid) ? (inventory[sid] as Grown) : undefined;
  if (!record || !(field in record)) return { code: code.FAIL };
  // A record without the field has failed already; here the field exists but has no step left.
  if (!(record[field] > 0)) return { code: code.CANTREGRESS };
  // The reward is worked out while the record still has its old step; after the decrement it would
  // be that of the step below.
  const reward = returned(record).map(([id, count]): ItemPair => [id, count]);
  const short = spend(document, getConst<ItemPair[]>('REGRESS_COST', []));
  // Step and bag change only after the price is paid, so a refusal leaves both as they were.
  if (short) return short;
  record[field]--;
  grant(document, reward);
  return { reward };
}

/** Skills that the lost star had opened are closed again. */
function closeSkills(hero: HeroRecord): void {
  for (const skill of Object.keys(hero.skills)) {
    // When a hero falls from star 3 to 2, a skill that asks for 3 is set to 0 and one that asks
    // for 2 stays. Skills without a row or a star count as 0 and are never closed.
    if ((table.get('skill', skill, null)?.star ?? 0) > hero.star) hero.skills[skill] = 0;
  }
}

export default {
  [route.backward]: answer({ type: oneOf(1, 2), sid: text }, ({ payload: { type, sid }, document }) => {
    if (type === 2) return takeBack(document, sid, undoing.refining);
    const reply = takeBack(document, sid, undoing.star);
    const hero = heroOf(document, sid);
    // Skills are compared with the star as it is now, so this has to follow `takeBack`, and it is
    // done only if a step was really taken back.
    if (hero && 'reward' in reply) closeSkills(hero);
    return reply;
  }),
  [route.heroRegressAwaken]: answer({ sid: text }, ({ payload, document }) =>
    takeBack(document, payload.sid, undoing.awakening),
  ),
  [route.breachDown]: answer({ sid: text }, ({ payload, document }) => takeBack(document, payload.sid, undoing.breach)),
} satisfies Routes;
