/** The gate with three doors, and the butcher's shop beside it. */
import { reelsId, stakeIds } from '#content/tables/ids';
import { reelPrizes } from '#content/tables/luck/reels';
import type { ReelLine, ReelsRecord } from '#festivals/reels/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { answerActivity, SOLD_OUT } from '#server/activities';
import { announceSoon } from '#server/announcements';
import { countOf, grant, type Holder, type ItemPair, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { fields, flag, oneOf, optional, whole } from '#server/checks';
import type { Chance } from '#server/fight/chance';
import { drawOne } from '#server/luck';
import { peopleWin, tellWin, winsOf } from '#server/winners';

const FAMILY = 'tiger';
/** How often the prize is multiplied where the log tells of it, and where everybody hears. */
const TOLD = 10;
const GREAT = 20;

eachMorningOf(FAMILY, ({ document }) => grant(document, [[stakeIds.cup, 1]]));

/**
 * `prize` is already multiplied by the line's `double`.
 */
interface Pull {
  line: ReelLine;
  prize: ItemPair;
}

/**
 * Chance is asked first for the line, by weight, and then for the prize, where each is equally
 * likely whatever the line. A prize of 5 on a line with `double` 10 becomes 50. Without a line to
 * draw there is no pull.
 */
function pull(activity: number, chance: Chance): Pull | undefined {
  const line = drawOne(chance, Object.values(table.getGroup('actSlotLoot', activity) ?? {}), ({ weight }) => weight);
  if (!line) return undefined;
  const [id, count] = reelPrizes[Math.floor(chance() * reelPrizes.length)];
  return { line, prize: [id, count * line.double] };
}

/** What is missing is bought in the same breath, if the player wishes it. */
function priceOfPulls(document: Holder, item: number, count: number, isAutoBuy: boolean): ItemPair[] {
  // With 10 asked and 4 held, 6 are missing; at a cost of 30 each the price becomes 4 of the item
  // and 180 of what it costs.
  const missing = isAutoBuy ? Math.max(0, count - countOf(document, item)) : 0;
  const [cost] = table.get('item', item).cost ?? [];
  // If nothing is missing, nothing may be bought or the item has no cost, the full number is
  // asked, and `spend` decides whether the player has it.
  if (!missing || !cost) return [[item, count]];
  return [
    [item, count - missing],
    [cost[0], cost[1] * missing],
  ];
}

answerActivity(
  FAMILY,
  fields({ type: oneOf('drop'), times: oneOf(1, 10), isAutoBuy: optional(flag) }),
  ({ row, document, world, payload }) => {
    const { times, isAutoBuy = false } = payload.args;
    const { dropConsumeItem = 0, dropConsumeCount = 1 } = row.customCfg ?? {};
    // The lines are drawn before the payment, so that a table without lines costs the player
    // nothing. Pulls that came to nothing drop out when the list is flattened.
    const pulls = Array.from({ length: times }, () => pull(row.id, world.chance) ?? []).flat();
    if (!pulls.length) return { code: code.FAIL };
    const short = spend(document, priceOfPulls(document, dropConsumeItem, dropConsumeCount * times, isAutoBuy));
    if (short) return short;
    const { nickName, zoneId } = document;
    // Wins are told only after the payment went through. A `double` of 10 goes to the log alone,
    // one of 20 to the log and to everybody.
    for (const { line, prize } of pulls) {
      const [cid, cnt] = prize;
      if (line.double >= TOLD) tellWin(world, document, FAMILY, { idx: line.id, cid, cnt });
      if (line.double >= GREAT)
        announceSoon(world, zoneId, ['actSlotLootBroadcost', row.id, line.id, nickName, { cid, cnt }]);
    }
    const reward = pulls.map(({ prize }) => prize);
    // The points, one for each pull, are granted along with the prizes but are not part of the
    // reply's `reward`.
    grant(document, [...reward, [itemIds.ITEM_LINE_REWARD_SCORE, times]]);
    return { id: pulls.map(({ line }) => line.id), reward };
  },
);

answerActivity(
  FAMILY,
  fields({ type: oneOf('history') }),
  ({ document, world }) => ({ history: winsOf(world, document.zoneId, FAMILY) }),
  'history',
);

answerActivity(
  FAMILY,
  fields({ type: oneOf('shop'), shopId: whole, count: whole }),
  ({ row, activity, document, payload }) => {
    const { shopId, count } = payload.args;
    const good = table.getFromGroup('slotShopActivity', row.id, shopId, null);
    if (!good || count < 1) return { code: code.FAIL };
    const { shops = {} }: ReelsRecord = activity.record ?? {};
    // The record holds what is left and not what was bought; a good never bought before starts
    // from the table's `times`. With 2 in stock, buying 2 stores 0, and the next purchase is
    // refused.
    const left = Object.hasOwn(shops, shopId) ? shops[shopId].count : good.times;
    if (count > left) return { code: SOLD_OUT };
    // Price and reward are both listed for one piece and are multiplied by the same count.
    const all = (items: typeof good.price) => items.map(([id, each]): ItemPair => [id, each * count]);
    const short = spend(document, all(good.price));
    if (short) return short;
    // The stock goes down only after the payment, so a refused purchase uses none of it.
    activity.record = { ...activity.record, shops: { ...shops, [shopId]: { count: left - count } } };
    const reward = all(good.reward);
    grant(document, reward);
    return { reward };
  },
  'shop',
);

// Up to twenty pulls are tried until one is great enough for the log. If none is, nobody wins this
// time, so people never show up there with a small prize.
peopleWin(FAMILY, (chance) => {
  for (let i = 0; i < 20; i++) {
    const { line, prize } = pull(reelsId, chance) ?? {};
    if (line && prize && line.double >= TOLD) return { idx: line.id, cid: prize[0], cnt: prize[1] };
  }
  return undefined;
});
