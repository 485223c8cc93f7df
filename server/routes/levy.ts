/** Taxes: so many collections a day, now and then a double one, and more for diamonds. */
import { priceOf, taxes } from '#city/treasury/taxes';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import { route } from '#net/route';
import { answerAdvert } from '#server/adverts';
import { answer, type Routes } from '#server/answer';
import { countOf, grant, type ItemPair, spend } from '#server/bag';
import { whole } from '#server/checks';
import { did } from '#server/deeds';
import { privilegesOf } from '#server/privileges';
import { eachMorning, todayOf } from '#server/today';
import { type Player, stateOf } from '#server/world';
import { getAward } from '#ui/common/rewards';

const LUCK = { chance: 0.12, ratio: 2 };
/** After some collections an advert brings the same once more. */
const ADVERT = { chance: 0.2, lasts: 600_000 };

/**
 * What the advert would repeat is kept with the player and not in the document, which holds just
 * the time until which the offer stands.
 */
const offered = stateOf('taxes', (_player: Player): { reward: ItemPair[] } => ({ reward: [] }));

/**
 * An award of 100 with times at 80, forty collections doubled, becomes 8000. Where the level has
 * no award the list is empty.
 */
const paid = (id: number, level: number, times = 1): ItemPair[] =>
  (getAward(id, level) ?? []).map(([item, count]) => [item, count * times]);

eachMorning('levy', (document, now) => {
  // The tries are filled up to the daily number, not added to it. With 25 a day and 10 left, 15
  // are granted; with 30 left the difference is negative and nothing is taken away.
  const missing = (privilegesOf(document, now)('levy') ?? 0) - countOf(document, taxes.attempt);
  if (missing > 0) grant(document, [[taxes.attempt, missing]]);
});

answerAdvert('levy', ({ document, player, world }) => {
  const { levy } = document.adv ?? {};
  // The offer ends at ts. Setting it to 0 below uses it up, since 0 is always in the past.
  if (!levy || levy.ts <= world.now()) return { code: code.ACTIVITY_END };
  const { reward } = offered(player);
  levy.ts = 0;
  grant(document, reward);
  return { reward };
});

export default {
  [route.levy]: answer({ count: whole }, ({ payload: { count }, document, player, world }) => {
    const now = world.now();
    const mayCollectAll = privilegesOf(document, now)<boolean>('levyOneClick');
    // Counts below one are refused first, as they would turn the payment around; more than one
    // needs the privilege.
    if (count < 1 || (count > 1 && !mayCollectAll)) return { code: code.FAIL };
    const short = spend(document, [[taxes.attempt, count]]);
    if (short) return short;
    // One draw decides for the whole request, so forty collections at once are either all doubled
    // or none.
    const ratio = Math.random() < LUCK.chance ? LUCK.ratio : 1;
    const reward = paid(taxes.collected, document.level, count * ratio);
    grant(document, reward);
    did(document, 'levy', count);
    if (Math.random() < ADVERT.chance) {
      document.adv ??= {};
      // The offer stands for ten minutes, and a new one replaces the one before.
      document.adv.levy = { ts: now + ADVERT.lasts };
      // The reward is stored with its doubling, so the advert repeats what was really paid.
      offered(player).reward = reward;
    }
    return { reward, rrat: [ratio] };
  }),

  [route.levyBuyCount]: answer({}, ({ document, player, world }) => {
    const now = world.now();
    const today = todayOf(player, document, now);
    const { levy = 0 } = today;
    if (levy >= (privilegesOf(document, now)('levyBuyTimes') ?? 0)) return { code: code.LEVY_USED_UP };
    // The price depends on how many were bought today already, so it is read before the count goes
    // up.
    const short = spend(document, [[itemIds.ITEM_DIAMOND, priceOf(getConst<number[]>('LEVY_BUY_COST', []), levy)]]);
    if (short) return short;
    // The purchase is counted once the diamonds are paid; a player who is short keeps his
    // remaining purchases.
    today.levy = levy + 1;
    const reward = paid(taxes.bought, document.level);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
