/** The packets of both VIP ladders, and the gifts of the paid one. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, spend } from '#server/bag';
import { whole } from '#server/checks';
import { countDeeds } from '#server/deeds';

/** One rises by playing. */
countDeeds('nvip', (document, deed) => {
  // Other deeds leave the points as they are, so only a stage deed can raise the level.
  if (deed !== 'stage') return;
  const { stat, stage } = document;
  // Counts the stages passed: at stage 41 this gives 40, or 41 once that one is passed too.
  stat.nrexp = stage.stageId - 1 + Number(stage.isPassLast);
  // One deed can climb several levels. Past the last row the price becomes infinite, which ends
  // the loop.
  while (stat.nrexp >= (table.get('nvip', document.nvip + 1, null)?.rexp ?? Number.POSITIVE_INFINITY)) document.nvip++;
});

const claim = (ladder: 'vip' | 'nvip') =>
  answer({ id: whole }, ({ payload: { id }, document }) => {
    const reward = table.get(ladder, id, null)?.freeReward;
    document[`${ladder}FreePackets`] ??= {};
    const taken = document[`${ladder}FreePackets`] as Record<string, number>;
    // A packet needs a row with a reward, a level already reached and no earlier claim.
    if (!reward || id > document[ladder] || taken[id]) return { code: code.CANT_CLAIM };
    taken[id] = 1;
    grant(document, reward);
    return { reward: [...reward] };
  });

export default {
  [route.vipClaimFreeGift]: claim('vip'),
  [route.nvipClaimFreeGift]: claim('nvip'),

  [route.vipBuySuperGift]: answer({ id: whole }, ({ payload: { id }, document }) => {
    const row = table.get('vip', id, null);
    const gifts = document.vipPackage?.superGift;
    if (!row || !gifts?.[id]) return { code: code.CANT_CLAIM };
    // The gift is marked 0 only after spend has succeeded, so whoever is short can still buy it
    // later.
    const short = spend(document, [[itemIds.ITEM_DIAMOND, row.superPrice[1]]]);
    if (short) return short;
    gifts[id] = 0;
    grant(document, row.superGift);
    return { reward: [...row.superGift] };
  }),
} satisfies Routes;
