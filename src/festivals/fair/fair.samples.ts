/*
 * Builds the fair's panel at a chosen tab from a made-up state, without a server. `fair` starts
 * the hub and its members, puts task progress and wine into the local data, and then creates the
 * panel, so its pages find their records in place. One more sample changes a record while the
 * panel is on show.
 */
import { runOffer } from '#activity/offers/offerSample';
import { fairIds, fairTasksId, wineId } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { NewYearAct } from './newYearAct.ts';
import { PanelNewYear } from './panelNewYear.ts';

const { hub, sign, gifts, tasks, haggle, recharge } = fairIds;
const TODAY = 3;

/** The third day: one paper is down, some tasks are done, two prices have fallen. */
function fair(tab: number): PanelNewYear {
  const act = runOffer<NewYearAct>(hub, {});
  runOffer(sign, { day: TODAY, claim: { 1: 1 } });
  runOffer(gifts, { day: TODAY, claim: { 1: 0, 2: 1, 3: 1 } });
  runOffer(tasks, { day: TODAY });
  runOffer(fairTasksId(TODAY), {});
  runOffer(haggle, { bh: { 1: { c: 2, bc: 1 }, 2: { c: 4 }, 4: { c: 1, bc: 1 } } } as object);
  runOffer(recharge, { count: 56.5, claim: { 1: 0, 2: 1 } });
  const quests = Object.values(table.getGroup('activityReward', fairTasksId(TODAY)) ?? {});
  // In table order: two tasks at their goal, one at 1, one claimed (-1) and one untouched.
  const progress = quests.map(({ id, count }, i) => [id, [[count, count, 1, -1, 0][i]]]);
  kuser.remote.apply({ questActivity: Object.fromEntries(progress), 'inventory.990401': { cid: wineId, cnt: 7 } });
  return new PanelNewYear(act, tab);
}

export const fairSign = () => fair(0);
export const fairTasks = () => fair(1);
export const fairHaggle = () => fair(2);
export const fairRecharge = () => fair(3);

/** He gives way once more. */
export function filmHaggle(): PanelNewYear {
  const panel = fair(2);
  const changes = { [`activity.${haggle}.record.bh.1`]: { c: 3, bc: 1 } };
  // The wait runs from the entry on stage, so good 1 is first seen at two steps and then falls to
  // the third.
  panel.once('enterStage', () => panel.setTimeout(() => kuser.remote.apply(changes), null, 900));
  return panel;
}

for (const sample of [fairSign, fairTasks, fairHaggle, fairRecharge]) Object.assign(sample, { seenAfter: 1500 });
