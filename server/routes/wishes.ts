/** Players wish for three heroes out of those of the day. */
import { wishActivityId } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getArrIv } from '#framework/helpers/lists';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { spend } from '#server/bag';
import { listOf, whole } from '#server/checks';
import { privilegesOf } from '#server/privileges';
import { eachMorning, todayOf } from '#server/today';
import { WISHES, type WishRow } from '#summon/wishes/rows';

/**
 * The day in the cycle, counted from 1, which also stands for a player without a record.
 */
const dayOf = ({ activity }: PlayerDocument): number =>
  (activity[wishActivityId]?.record as { day?: number } | undefined)?.day ?? 1;

/** Others can be wished for. */
eachMorning('wishes', (document) => {
  const days = Object.keys(table.getGroup('recruitWish', wishActivityId) ?? {}).length;
  const activity = document.activity[wishActivityId];
  // Steps through the days and starts over: with 3 days, 1 leads to 2, 2 to 3, and 3 back to 1.
  if (activity) activity.record = { day: (dayOf(document) % days) + 1 };
  // Only the number of changes starts anew. The list stays, because isAllowed accepts its heroes
  // even when the new day does not offer them.
  if (document.wishRecruit) document.wishRecruit.rt = 0;
});

/** Yesterday's wishes may stay. */
function isAllowed({ num7, num6, pool7 = [], pool6 }: WishRow, ids: readonly number[], kept: object): boolean {
  // Counts how many of the ids are in a pool. A kept hero from outside both pools therefore uses
  // up neither num7 nor num6.
  const of = (pool: readonly number[]) => ids.filter((id) => pool.includes(id)).length;
  const isOffered = ids.every((id) => pool7.includes(id) || pool6.includes(id) || Object.hasOwn(kept, id));
  // Size and length are both needed: with three wishes, 1, 1, 2 has the right length but a
  // repeated hero, and 1, 1, 2, 3 has three different ones but is too long.
  return (
    isOffered && new Set(ids).size === WISHES && ids.length === WISHES && of(pool7) <= (num7 ?? 0) && of(pool6) <= num6
  );
}

export default {
  [route.resetWishRecruit]: answer({ ids: listOf(whole) }, ({ payload: { ids }, document, player, world }) => {
    todayOf(player, document, world.now());
    const row = table.getFromGroup('recruitWish', wishActivityId, dayOf(document), null);
    const { list = {}, rt = 0 } = document.wishRecruit ?? {};
    if (!row || !isAllowed(row, ids, list)) return { code: code.FAIL };
    if (rt >= (privilegesOf(document, world.now())('wishRecruit') ?? 0)) return { code: code.TIMES_USED_UP };
    // Priced by the changes already made today, so the first one looks up position 0.
    const price = getArrIv(getConst<readonly number[]>('RECRUIT_WISH_COST', []), rt) ?? 0;
    const short = spend(document, [[itemIds.ITEM_DIAMOND, price]]);
    if (short) return short;
    // Written only after payment. The keys of this list are what the next change may keep.
    document.wishRecruit = { list: Object.fromEntries(ids.map((id) => [id, 0])), rt: rt + 1 };
    return {};
  }),
} satisfies Routes;
