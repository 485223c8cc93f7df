/** Whatever runs for some days: signs, meals, quests, chests, the gifts and free draws of the day. */
import { isAllOrNothing } from '#activity/goals/questKinds';
import { table } from '#framework/table';
import { route } from '#net/route';
import type { Diligent } from './diligent.ts';

/** What he taps there, by the client type; again for as long as it works. */
const taps: Record<string, unknown[]> = {
  oneYearSign: [undefined],
  ActFoodWing: [undefined],
  onlineReward: [undefined],
  carnival_half2: [undefined],
  carnival_sign: [1],
  carnival_progress: [1, 2, 3, 4, 5].map((id) => ({ act: 'claim', id })),
};

/** So do those that cost nothing today. */
const draws: Record<string, { args: unknown; isFree(record: Record<string, unknown>, me: Diligent): boolean }> = {
  park: { args: undefined, isFree: ({ freeTimes }) => !!freeTimes },
  yellowsScret: {
    args: { type: 'secretReward', costType: 'secretDiamond' },
    // The count serves as the index of the next price: with prices [0, 20] a count of 0 is free
    // and 1 is not. An absent count means 0, and an index past the end gives undefined, which is
    // not free either.
    isFree: ({ secretDiamondCount = 0 }) =>
      (table.get('const', 'secretDiamondCost').value as number[])[Number(secretDiamondCount)] === 0,
  },
  recruit: { args: { type: 'recruit', count: 1, isUseItem: 0 }, isFree: () => true },
};

/**
 * Two events alike in client type and name get the same label, since actId is not part of it.
 */
const sourceOf = (actId: number): string => {
  const { clientType, name } = table.get('activity', actId);
  return `event ${clientType} ${name ?? ''}`;
};

export async function visitEvents(me: Diligent): Promise<void> {
  const { document } = me;
  for (const id of Object.keys(document.activity)) {
    const actId = Number(id);
    const row = table.get('activity', id, null);
    // The record may hold an event that the table does not know; sourceOf looks it up without a
    // fallback, so it has to be skipped before that.
    if (!row) continue;
    await me.doing(sourceOf(actId), async () => {
      // The request itself is the condition: the same claim is repeated until the answer is falsy,
      // then the next args have their turn.
      for (const args of taps[row.clientType] ?? []) while (await me.ask(route.claimActivity, { actId, args }));
      const draw = draws[row.clientType];
      const record = () => (document.activity[id]?.record ?? {}) as Record<string, unknown>;
      // The record is fetched anew before each draw, as the last one may have used up what was
      // free. For recruit isFree is constantly true, so there a refusal ends the loop.
      while (draw?.isFree(record(), me) && (await me.ask(route.claimActivity, { actId, args: draw.args })));
      for (const quest of Object.values(table.getGroup('activityReward', id) ?? {})) {
        // A quest without a record gets -1, which stays below even a goal of 0.
        const [progress] = document.questActivity?.[quest.id] ?? [-1];
        // All-or-nothing quests are done at progress 1 whatever their count says: with a count of
        // 5 one is claimed at 1, an ordinary one at 5.
        if (progress >= (isAllOrNothing(quest) ? 1 : quest.count))
          await me.ask(route.claimQuestActivity, { actId, qid: quest.id });
      }
    });
  }
}
