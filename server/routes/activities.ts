/** What a player does in an activity, and what its quests bring. */
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { familyOf, runningActivity } from '#server/activities';
import { claimQuest, countQuests } from '#server/activityQuests';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { data, optional, whole } from '#server/checks';
import { countDeeds } from '#server/deeds';
import { showLater } from '#server/telling';

countDeeds('activities', countQuests);

export default {
  /** Refused while it does not run. */
  [route.claimActivity]: answer({ actId: whole, args: optional(data) }, (call) => {
    const { actId, args } = call.payload;
    const row = table.get('activity', actId, null);
    const family = row && familyOf(row.clientType, args);
    // A family marked `isAlways` is answered even while its activity does not run. It then gets
    // the player's record, or an empty one that is not put into the document here.
    const idle = row && family?.isAlways ? { row, activity: call.document.activity[actId] ?? {} } : undefined;
    const running = runningActivity(call.document, actId, call.world.now()) ?? idle;
    // Asked before the family, so an activity that is over says so; FAIL is left for one that runs
    // but has no family to answer it.
    if (!running) return { code: code.ACTIVITY_END };
    if (!family) return { code: code.FAIL };
    // `running` is spread last, so its row and activity win over fields of the same name in the
    // call.
    return showLater(call, family.answer({ ...call, payload: { actId, args }, ...running }));
  }),

  [route.claimQuestActivity]: answer({ actId: whole, qid: whole }, (call) => {
    const { payload, document, world } = call;
    const { actId, qid } = payload;
    // Quests have no exception for `isAlways`: the activity must be running.
    if (!runningActivity(document, actId, world.now())) return { code: code.ACTIVITY_END };
    const row = claimQuest(document, actId, qid);
    if (!row) return { code: code.CANT_CLAIM };
    // A quest without a fixed reward still succeeds, with an empty list.
    const reward = (row.fixedReward ?? []).map(([id, count]): ItemPair => [id, count]);
    grant(document, reward);
    return showLater(call, { reward });
  }),
} satisfies Routes;
