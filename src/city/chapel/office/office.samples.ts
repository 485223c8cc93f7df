/*
 * Puts the player into a chosen office and then builds the view that shows it. The records in
 * `kuser` are written first, because the views take what they show from there.
 */
import { kuser } from '#framework/kuser';
import { PanelMRankReward } from '#progress/title/panelMRankReward';
import { currentTitle, titleRow } from '#progress/title/title';
import { PanelChapel } from '../panelChapel.ts';
import { WidgetTitleQuestComplete } from './widgetTitleQuestComplete.ts';

/** Some of the deeds are done. */
function holding(title: number, done: number): void {
  const quests = titleRow(title)?.quest ?? [];
  // The first `done` deeds get -1, which stands for claimed, and the others a progress of 1.
  const records = Object.fromEntries(quests.map((id, i) => [id, i < done ? [-1] : [1]]));
  // The reward of the office before counts as claimed (7 for office 8), so the page has nothing to
  // ask for when it opens.
  kuser.remote.receive({ title, questTitle: records, titleData: { [title - 1]: { isClaim: true } } });
}

function chapel(title: number, done: number): PanelChapel {
  holding(title, done);
  return new PanelChapel();
}

export const officeBegun = () => chapel(1, 1);
export const officeReady = () => chapel(8, 4);
export const officeHighest = () => chapel(15, 0);

/** His reward and the next one's; the highest office has no next one. */
export const officeReward = () => {
  holding(8, 4);
  return new PanelMRankReward();
};
export const officeRewardTaken = () => {
  holding(15, 0);
  kuser.remote.receive({ titleData: { 15: { isClaim: true } } });
  return new PanelMRankReward();
};

export const officeDeedDone = () => {
  holding(8, 4);
  // Place 2 counts from 1 and index 1 from 0, so both mean the second deed.
  return new WidgetTitleQuestComplete(currentTitle(), 2, titleRow(currentTitle())?.quest?.[1] ?? 0);
};
officeDeedDone.seenAfter = 800;
