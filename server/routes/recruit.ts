/** Heroes and equipment are called: what a pull costs, and who comes. */

import { StateEnum, stateAt } from '#activity/model/activityTimes';
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { answerAdvert } from '#server/adverts';
import { answer, type Routes } from '#server/answer';
import { spend } from '#server/bag';
import { whole } from '#server/checks';
import { did } from '#server/deeds';
import { callAll, callAndBoast, priceOf } from '#server/summoning';
import { eachMorning, todayOf } from '#server/today';
import { later } from '#server/town/clock';
import type { Player, World } from '#server/world';
import { DISCOUNT, type DiscountRecord, discountFactor, payment, RECRUIT_TYPE, tenLimits } from '#summon/pools';

const { EQUIP1, EQUIP2, HERO1, HERO2 } = RECRUIT_TYPE;
/**
 * The request's pool id is checked against this list before its row is looked up.
 */
const POOLS: readonly number[] = [HERO1, HERO2, EQUIP1, EQUIP2];
/**
 * This is the most that one call may bring, and also the one number to which discounts and daily
 * limits apply.
 */
const TEN = 10;
/** from one advert to the next */
const ADVERT_REST = 600_000;

/** Of the last activity that makes this pool cheaper now. */
function discountOf(document: PlayerDocument, pool: number, now: number): DiscountRecord {
  // `recruitId` may be a single id or a list of them; wrapping and flattening treats both alike,
  // and a row without it matches no pool.
  const rows = Object.values(table.getAll('activity') ?? {}).filter(
    ({ clientType, customCfg }) => clientType === DISCOUNT && [customCfg?.recruitId].flat().includes(pool),
  );
  const last = rows.findLast(({ id }) => stateAt(document.activity[id], now).state !== StateEnum.DISABLE);
  // The stored record itself is returned and not a copy, so that counting a discount later changes
  // the document.
  return (last && document.activity[last.id].record) ?? {};
}

/**
 * `freeTimes` are used before `extraTimes`: from 1 and 1 it goes to 0 and 1, then to 0 and 0. Call
 * it only when a discount was really given, since with both at 0 `extraTimes` would fall below
 * zero.
 */
function countDiscounted(record: DiscountRecord): void {
  const { freeTimes = 0, extraTimes = 0, times = 0 } = record;
  Object.assign(record, freeTimes ? { freeTimes: freeTimes - 1 } : { extraTimes: extraTimes - 1 }, {
    times: times + 1,
  });
}

/** The next one comes in a day, also while the player does nothing. */
function takeFreePull(world: World, player: Player, document: PlayerDocument, id: number): boolean {
  const pool = document.recruit?.[id];
  // False tells the caller that this pull has to be paid.
  if (!pool?.freeCount) return false;
  pool.freeCount--;
  document.timer[`recruit_recovery_${id}`] = world.now() + OneDay;
  // The job works on the document it is handed when it runs, not on the one from the call. It sets
  // the count to 1 instead of adding, so free pulls do not pile up.
  later(world, OneDay, () =>
    world.change(player, ({ recruit }) => {
      if (recruit?.[id]) recruit[id].freeCount = 1;
    }),
  );
  return true;
}

// Only the count starts anew; `ts` stays, so a rest begun before the morning still has to be
// waited out.
eachMorning('recruit', (document) => {
  for (const advert of Object.values(document.adv?.recruit ?? {})) advert.cnt = 0;
});

answerAdvert('recruit', ({ args, document, player, world }) => {
  const { id } = args;
  if (id !== HERO1 && id !== EQUIP1) return { code: code.FAIL };
  // The result is not used here. The call stands before the count is read so that the new day has
  // begun for this player.
  todayOf(player, document, world.now());
  document.adv ??= {};
  document.adv.recruit ??= {};
  const { ts, cnt } = document.adv.recruit[id] ?? { ts: 0, cnt: 0 };
  if (cnt >= getConst('RECRUIT_MAX_ADV', 1)) return { code: code.TIMES_USED_UP };
  // An advert at time t sets `ts` to t + 600000, and the next one passes from exactly that moment
  // on.
  if (ts > world.now()) return { code: code.CANT_CLAIM };
  document.adv.recruit[id] = { ts: world.now() + ADVERT_REST, cnt: cnt + 1 };
  return callAll(world, document, id, getConst('RECRUIT_COUNT_ADV', 1));
});

export default {
  [route.recruit]: answer(
    { id: whole, num: whole, isUseItem: whole },
    ({ payload: { id, num, isUseItem }, document, player, world }) => {
      // Payment with the second order is accepted for one pool only.
      if (!POOLS.includes(id) || num < 1 || num > TEN || (isUseItem === payment.second && id !== HERO2))
        return { code: code.FAIL };
      const row = table.get('recruit', id);
      const today = todayOf(player, document, world.now());
      const limit = num === TEN ? tenLimits[id] : undefined;
      if (limit && (today[limit.counter] ?? 0) >= getConst(limit.most, 0)) return { code: code.RECRUIT_MAX };
      // `takeFreePull` changes the document, so it stands last in the condition: it runs only for
      // a single pull in a pool that has a daily free one. If it succeeds, the whole payment is
      // skipped.
      if (num > 1 || !row.dailyFree || !takeFreePull(world, player, document, id)) {
        const discount = num === TEN && isUseItem === payment.replaced ? discountOf(document, id, world.now()) : {};
        const factor = discountFactor(discount);
        const short = spend(document, priceOf(document, row, num, isUseItem, factor));
        if (short) return short;
        // The discount is counted after the payment, so a player who could not pay keeps it.
        if (factor !== 1) countDiscounted(discount);
      }
      // The day's counter also rises only now, once the call is paid and certain. It counts tens,
      // not single pulls.
      if (limit) today[limit.counter] = (today[limit.counter] ?? 0) + 1;
      did(document, 'recruit', num);
      return callAndBoast(world, document, id, num);
    },
  ),
} satisfies Routes;
