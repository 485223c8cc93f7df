/**
 * Before a fight against armies of the tables: stages, dungeons, events.
 *
 *     const panel = new PanelEmbattleStage(() => this.askForFight(), false);
 *     director.scene.push(panel);
 *     panel.setStageContent(name, stage.bossReward, stage.Army);
 *
 * @namespace embattle
 */
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { fliterAward } from '#ui/costs/awards';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { Comparison } from './comparison.ts';

export class PanelEmbattleStage extends panel('PanelEmbattleStage', {}, Comparison) {
  constructor(
    private readonly startFight: () => unknown,
    twoTeams = false,
  ) {
    super(twoTeams ? { bottom: 0 } : {}); // two rows a side need the place of the bottom bar
    this.t2 = twoTeams;
  }

  /** Right after the push: the panel is created on the next frame. Of a list, each army is fought by a team of its own. */
  setStageContent(title: string, reward: readonly ItemCount[], army: number | readonly number[]): void {
    const { lsReward } = this;
    this.lbLStage.text = title;
    lsReward.itemRenderer = WidgetItemExReward2;
    lsReward.data = fliterAward(reward);
    nameItems(lsReward);
    if (typeof army !== 'number') this.t2 = army.length > 1;
    this.showArmies([army].flat());
  }

  protected override fight(): void {
    this.startFight();
    this.close();
  }
}
