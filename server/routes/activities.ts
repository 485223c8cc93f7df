/** Everything that a player does in an activity. */
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { familyOf } from '#server/activities';
import { answer, type Routes } from '#server/answer';
import { data, optional, whole } from '#server/checks';

export default {
  /** Refused while it does not run. */
  [route.claimActivity]: answer({ actId: whole, args: optional(data) }, (call) => {
    const { actId, args } = call.payload;
    const row = table.get('activity', actId, null);
    const activity = Object.hasOwn(call.document.activity, actId) ? call.document.activity[actId] : undefined;
    const family = row && familyOf(row.clientType);
    const { b = 0, e = 0 } = activity ?? {};
    const seconds = call.world.now() / 1000;
    if (!family || !activity || seconds < b || (e >= 0 && seconds >= e)) return { code: code.FAIL };
    if (!family.takes(args)) return { code: code.FAIL };
    return family.answer({ ...call, payload: { actId, args }, row, activity });
  }),
} satisfies Routes;
