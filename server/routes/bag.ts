/** Things are used, boxes opened, heroes locked. */
import { code } from '#framework/code';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { isUsable } from '#items/bag/lookups';
import { CHOICE } from '#items/boxes/choices';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, spend, takeFrom } from '#server/bag';
import { oneOf, optional, text, whole } from '#server/checks';
import { isOpen } from '#server/opening';
import { drawReward } from '#server/rewards';
import { heroOf } from '#server/wearing';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import type { ItemRow } from '#ui/rows/items';

/**
 * The answer for a thing that has an openTime and cannot be used now; without an openTime the
 * refusal is the general one.
 */
const NOT_ITS_TIME = 13002;

/** The rewards that using it once gives; nothing when the player may not have what he has chosen. */
function contentOf({ func, args = [] }: ItemRow, chosen: number | undefined, level: number): number[] | undefined {
  // Args may mix bare numbers with entries, so both are brought to one shape: [101, { cid: 102,
  // level: 30 }] becomes [{ cid: 101 }, { cid: 102, level: 30 }].
  const entries = args.map((entry) => (typeof entry === 'number' ? { cid: entry } : entry));
  if (func !== CHOICE) return entries.map(({ cid }) => cid);
  // What the player chose is a place in args, counted from 0, and not an id. No choice, or a place
  // outside the list, leaves nothing to give and the caller refuses. An entry for level 30 is
  // refused at level 29, and one without a level is open to everybody.
  const choice = chosen === undefined ? undefined : entries[chosen];
  return choice && (choice.level ?? 0) <= level ? [choice.cid] : undefined;
}

/**
 * A thing without associate, or one whose key finds no rule, needs no feature and passes.
 */
const needsClosedFeature = ({ associate }: ItemRow, document: Parameters<typeof isOpen>[1]): boolean => {
  const rule = associate && getFuncOpenByKey(associate[1]);
  return !!rule && !isOpen(rule, document);
};

export default {
  [route.useItem]: answer({ sid: text, count: whole, args: optional(whole) }, ({ payload, document, world }) => {
    const { sid, count, args } = payload;
    // The sid comes with the request, so only the inventory's own keys count; otherwise a name
    // like toString would find an inherited method.
    const record = Object.hasOwn(document.inventory, sid) ? document.inventory[sid] : undefined;
    const item = record && table.get('item', record.cid, null);
    if (!record || item?.class !== ITEM_CLASS.ITEM) return { code: code.FAIL };
    if (!isUsable({ cdata: item }, world.now())) return { code: item.openTime ? NOT_ITS_TIME : code.FAIL };
    if (count < 1 || count > record.cnt) return { code: code.FAIL };
    if (needsClosedFeature(item, document)) return { code: code.NO_SUPPORT };
    const rewards = contentOf(item, args, document.level);
    if (!rewards?.length) return { code: code.FAIL };
    // Drawn anew for each use, so that three boxes can give three different things: with two
    // rewards in the row, a count of 3 makes six draws. This stands after the last refusal, and
    // the bag changes only below it.
    const reward = Array.from({ length: count }, () => rewards.flatMap((id) => drawReward(id, document.level))).flat();
    takeFrom(document, sid, count);
    grant(document, reward);
    return { reward };
  }),

  [route.heroLock]: answer({ opt: oneOf(0, 1), sid: text }, ({ payload: { opt, sid }, document }) => {
    const hero = heroOf(document, sid);
    if (!hero) return { code: code.FAIL };
    hero.isLock = opt === 1;
    return {};
  }),

  /** The order that ends a fight at once. */
  [route.skipBattle]: answer({}, ({ document }) => spend(document, [[itemIds.ITEM_SKIP_BATTLE, 1]]) ?? {}),
} satisfies Routes;
