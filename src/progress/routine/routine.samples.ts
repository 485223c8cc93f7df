/*
 * Sets up the routine panel and a chest window with fixed data, so that their looks can be seen
 * without a server. Each sample first applies the same day's records, since the views read them
 * from kuser, and then returns the view.
 */
import { kuser } from '#framework/kuser';
import { PanelBox } from './boxes.ts';
import { PanelRoutine } from './panelRoutine.ts';

const today = () => {
  const inventory = { 'inventory.tasks': { cid: 4, cnt: 65 } };
  const questRoutine = { 1: [2], 2: [1], 3: [-1], 4: [5], 5: [0], 10: [0] };
  const questAchieve1 = { 1004: [40], 2003: [42], 3005: [18], 4004: [8], 5003: [12] };
  kuser.remote.apply({ questRoutine, questAchieve1, aquest: { 1: [-1], 2: [50], 3: [65], 4: [65] }, ...inventory });
};

export const dailyTasks = () => {
  today();
  return new PanelRoutine();
};

/** A task is claimed, then an achievement; the day's points reach the next star. */
export const tasksClaimed = () => {
  today();
  const panel = new PanelRoutine();
  const claim = () => kuser.remote.apply({ 'questRoutine.1': [-1], 'inventory.tasks.cnt': 85 });
  const achieve = () => {
    panel.tbType.emit('itemTap', { itemIndex: 1 });
    kuser.remote.apply({ 'questAchieve1.1004': [-1] });
  };
  panel.byCreate(() => {
    // The timers start only once the panel has been created. The claim lifts the points from 65 to
    // 85.
    panel.setTimeout(claim, null, 2500);
    panel.setTimeout(achieve, null, 3300);
  });
  return panel;
};
// This lies 300 ms after the claim and 500 ms before the switch to achievements, so the bar's run
// of 400 ms is still going.
tasksClaimed.seenAfter = 2800;

export const achievements = () => {
  today();
  const panel = new PanelRoutine();
  panel.byCreate(() => panel.tbType.emit('itemTap', { itemIndex: 1 }));
  return panel;
};

export const dailyChest = () => new PanelBox(3, 65, [['2', 50]]);
