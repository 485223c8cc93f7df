/** Rewards that are claimed once: gift codes, announcements, opened features. */
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { route } from '#net/route';
import { coupons } from '#server/accounts/coupons';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { either, filled, listOf, whole } from '#server/checks';
import { isOpen } from '#server/opening';
import { type Player, stateOf } from '#server/world';

const WRONG_COUPON = 7003;

/**
 * One set of used codes for each player, kept apart from his document.
 */
const usedCoupons = stateOf('usedCoupons', (_player: Player) => new Set<string>());

/**
 * Both coupon routes share this handler and the set behind it, so a code used through one is
 * refused by the other. The trimmed code is looked up and remembered alike, so spaces around it do
 * not make a new one.
 */
const claimCoupon = answer({ id: filled }, ({ payload, player, document }) => {
  const used = usedCoupons(player);
  const id = payload.id.trim();
  const reward = coupons.get(id);
  if (!reward) return { code: WRONG_COUPON };
  if (used.has(id)) return { code: code.ALREADY_CLAIMED };
  used.add(id);
  grant(document, reward);
  return { reward };
});

export default {
  [route.claimCoupon]: claimCoupon,
  [route.claimCoupon2]: claimCoupon,

  [route.claimAnnounce]: answer({}, ({ document }) => {
    const version = getConst('announceVersion', 0);
    // Both sides fall back to 0, so nothing is paid while no version is configured. Any version
    // other than the one he last claimed pays again, since only equality is checked.
    if ((document.announce ?? 0) === version) return { code: code.ALREADY_CLAIMED };
    const reward = getConst<ItemPair[]>('announceReward', []);
    document.announce = version;
    grant(document, reward);
    return { reward };
  }),

  [route.claimUnlockReward]: answer({ id: either(whole, listOf(whole)) }, ({ payload, document }) => {
    // One id or a list is accepted. The set drops repeats, so [3, 3] pays row 3 once.
    const ids = [...new Set([payload.id].flat())];
    const rows = ids.flatMap((id) => table.get('functionOpen', id, null) ?? []);
    const claimable = rows.every((row) => row.fixedReward && isOpen(row, document));
    // Ids that are not in the table leave no row, so [3, 99] gives one row for two ids and the
    // whole request is refused. The checks come before any mark is set, so it is all or nothing.
    if (!claimable || rows.length < ids.length) return { code: code.CANT_CLAIM };
    if (rows.some(({ key }) => document.openKeysClaims[key])) return { code: code.ALREADY_CLAIMED };
    const reward = rows.flatMap((row) => row.fixedReward ?? []);
    // Claims are marked by the row's key, not by the id that was sent.
    for (const { key } of rows) document.openKeysClaims[key] = true;
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
