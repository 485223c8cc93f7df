/**
 * The fights that an activity offers: stages of a ladder, mostly. The player compares, the server fights, he watches, and is
 * back where he came from:
 *
 *     compareWithStage(stage, str('lbStage', 3), () =>
 *       fightActivity(activity, 'battle', (record, reward) => new SceneActivityFight(record, enemy, reward, back)));
 */
import { PanelEmbattleStage } from '#battle/prelude/panelEmbattleStage';
import { decode } from '#battle/record/decode';
import { armiesOf, type BattleRecord } from '#battle/record/record';
import { director } from '#framework/director';
import type { ItemCount } from '#ui/rows/items';
import type { Activity } from '../model/activity.ts';
import type { SceneActivityFight } from './sceneActivityFight.ts';

/** What the rows of all ladders have. */
export interface StageRow {
  stage: number;
  name: string;
  army?: number;
  reward: readonly ItemCount[];
}

type SceneOf = (record: BattleRecord, reward: readonly ItemCount[]) => SceneActivityFight;

export function compareWithStage({ reward, army = 0 }: StageRow, title: string, fight: () => unknown): void {
  const panel = new PanelEmbattleStage(fight);
  director.scene.push(panel);
  panel.setStageContent(title, reward, army);
}

/** `args` is what the family sends for a fight. */
export function fightActivity(activity: Activity, args: unknown, sceneOf: SceneOf): void {
  activity.requestOnce(args, (reply) => {
    if (reply.code) return;
    const record = decode(reply.data);
    if (!armiesOf(record)[0].length) return; // nothing to see: the reward tells how it went
    const { reward = [] } = reply;
    delete reply.reward; // the result shows it: a pop-up would cover the fight
    director.changeScene(sceneOf(record, reward));
  });
}
