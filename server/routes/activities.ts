/** What a player does in an activity, and what its quests bring. */
import { code } from '#framework/code';
import { route } from '#net/route';
import { familyOf, runningActivity } from '#server/activities';
import { claimQuest, countQuests } from '#server/activityQuests';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { data, optional, whole } from '#server/checks';
import { countDeeds } from '#server/deeds';

countDeeds('activities', countQuests);

export default {
  /** Refused while it does not run. */
  [route.claimActivity]: answer({ actId: whole, args: optional(data) }, (call) => {
    const { actId, args } = call.payload;
    const running = runningActivity(call.document, actId, call.world.now());
    if (!running) return { code: code.ACTIVITY_END };
    const family = familyOf(running.row.clientType, args);
    return family?.answer({ ...call, payload: { actId, args }, ...running }) ?? { code: code.FAIL };
  }),

  [route.claimQuestActivity]: answer({ actId: whole, qid: whole }, ({ payload: { actId, qid }, document, world }) => {
    if (!runningActivity(document, actId, world.now())) return { code: code.ACTIVITY_END };
    const row = claimQuest(document, actId, qid);
    if (!row) return { code: code.CANT_CLAIM };
    const reward = (row.fixedReward ?? []).map(([id, count]): ItemPair => [id, count]);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
