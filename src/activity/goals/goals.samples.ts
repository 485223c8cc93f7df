/*
 * Sample pages of goals in their frame, one with an end and one without. The page gets fixed goals
 * in place of the quests of its activity, while the activity itself comes from the player, after
 * its end has been written into the remote document.
 */
import { collegeActivityId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { PanelCampainEmpty } from '../hubs/panelCampainEmpty.ts';
import type { Activity } from '../model/activity.ts';
import type { Goal } from './goal.ts';
import { goalsPage } from './goalsPage.ts';

/**
 * The diamonds grow with the id, so goal 3 gives 150.
 */
const goal = (id: number, text: string, progress: number, count: number): Goal => ({
  ...{ id, text, count, progress: new DataSource(progress), claim: noop, go: noop },
  reward: [
    [itemIds.ITEM_DIAMOND, 50 * id],
    [itemIds.ITEM_GOLD, 120_000],
  ],
});

class PanelGoals extends goalsPage('EventHeroes') {
  /**
   * Together these show the three looks of a row: -1 is claimed, 20 of 20 can be claimed, 12 of 30
   * and 34 of 40 are under way.
   */
  protected override goals(): Goal[] {
    return [
      goal(1, '招募武将10次', -1, 10),
      goal(2, '挑战守将30次', 12, 30),
      goal(3, '征收赋税20次', 20, 20),
      goal(4, '一件装备强化至40级', 34, 40),
    ];
  }
}

const open = (end: number) => {
  // The end has to be written first, because the page hands `endTime` to its timer when it is
  // created.
  kuser.remote.apply({ [`activity.${collegeActivityId}.e`]: end });
  return new PanelCampainEmpty(new PanelGoals(kuser.activityMan.getActivity(collegeActivityId) as Activity));
};

/**
 * The document counts in seconds, so the milliseconds are divided; 200,000 seconds are a little
 * over two days and seven hours.
 */
export const goals = () => open(Date.now() / 1000 + 200_000);
export const goalsWithoutEnd = () => open(-1);
