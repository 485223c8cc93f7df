/** @namespace battle */

import type { BattleRecord } from '#battle/record/record';
import { BattleResultState, PanelBattleResult, type ResultOptions } from '#battle/results/panelBattleResult';
import type { BestPass } from '#battle/vis/widgetBattleBestPass';
import type { Group } from '#engine/display/group';
import type { Label } from '#engine/text/label';
import { str } from '#framework/strings';
import type { ItemCount } from '#ui/rows/items';

/** The end of a fight for a treasure boat: a victory also brings points. */
export class PanelTraining3Win extends PanelBattleResult {
  declare readonly gpScore: Group;
  declare readonly lbScore: Label;

  constructor(result: BattleResultState, reward: readonly ItemCount[], best?: BestPass) {
    super(result, reward, best);
    this.skin = 'PanelTraining3Win';
  }

  override onCreate(options?: ResultOptions): void {
    const { Win, Challenge } = BattleResultState;
    this.gpScore.visible = this.result === Win || this.result === Challenge;
    super.onCreate(options);
  }

  setScore(score: number): void {
    this.gpScore.visible = true;
    this.lbScore.text = str('lbGainScore', score);
  }
}

export function treasureResult(
  { win }: Pick<BattleRecord, 'win'>,
  reward: readonly ItemCount[],
  score?: number,
): PanelTraining3Win {
  const panel = new PanelTraining3Win(win ? BattleResultState.Win : BattleResultState.FailChallenge, reward);
  if (win && score) panel.byCreate(() => panel.setScore(score));
  return panel;
}
