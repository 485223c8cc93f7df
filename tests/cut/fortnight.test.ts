/*
 * Brings the player to where quests can be claimed and stages fought, then names five walks that
 * do so. begin takes the required counts from the tables, writes them as progress into a recorded
 * document and pushes the patch.
 */
import { questId } from '#content/tables/events';
import { campsId, heroQuestId, ladderIds } from '#content/tables/ids';
import { def } from '#framework/def';
import { table } from '#framework/table';
import { record } from '#server/document';
import type { Player } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

/** The last day of the race: itself, its board and its quests. */
const [RACE, DAY, BOARD, AIMS] = [29, 2907, 2917, 2927];
const ORDER = 41;
const EMBATTLE = '~/embattle.PanelEmbattleStage/btnFight';

/** He has done what is asked, and stands at the foot of the ladders. */
function begin(player: Player): void {
  const { document, patch } = record(player.document);
  for (const [activity, quest] of [
    [heroQuestId, questId(heroQuestId, 1)],
    [AIMS, questId(AIMS, 1)],
  ]) {
    // The count comes from the table, so the quest is just fulfilled whatever number stands there.
    const { count } = table.getFromGroup('activityReward', activity, quest);
    // The spread keeps the quest of the first round when the second is added, and also works where
    // questActivity is missing.
    document.questActivity = { ...document.questActivity, [quest]: [count] };
  }
  document.aquest = { ...document.aquest, [ORDER]: [table.get('aquest', ORDER).count] };
  // The whole record is replaced, so progress made on a ladder before this is gone.
  for (const id of Object.values(ladderIds)) document.activity[id].record = { stage: 1 };
  // The camps hold one stage each under the keys 1 to 4, where a ladder has a single number.
  document.activity[campsId].record = { stage: { 1: 1, 2: 1, 3: 1, 4: 1 } };
  player.connection?.push({ remote: patch() });
}

cutAtEachMessage(
  {
    'a quest for a hero': [{ event: def.OpenKey.HeroQuest }, 'gpQuest/0/btnClaim'],
    'an order of the first hours': [{ event: def.OpenKey.createRecruit, args: [ORDER] }, 'bnClaim'],
    'a quest of the race': [{ event: def.OPEN_SERVER_RANK }, 'lsTab/1', 'viewStack/1/0/ls/0/bnClaim'],
    'a stage on the way to a hero': [
      { event: def.OPEN_HEROES_COME, args: [1] },
      '~/campaign.PanelHeroesCome/viewStack/0/0/bnChallenge',
      EMBATTLE,
    ],
    'a stage of a camp': [{ event: def.OPEN_ACTIVITY, args: [campsId] }, '0/bnChallenge', EMBATTLE],
  },
  begin,
  [RACE, DAY, BOARD, AIMS, heroQuestId, campsId],
);
