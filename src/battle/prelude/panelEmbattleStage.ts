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
import { panel } from '#ui/panel';
import { itemTap } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { fliterAward } from '#ui/util/awards';
import type { ItemCount } from '#ui/util/items';
import { Comparison } from './comparison.ts';

export class PanelEmbattleStage extends panel('PanelEmbattleStage', {}, Comparison) {
  constructor(
    private readonly startFight: () => unknown,
    twoTeams = false,
  ) {
    super();
    this.t2 = twoTeams;
  }

  /** Right after the push: the panel is created on the next frame. Two armies are fought with two teams. */
  setStageContent(title: string, reward: readonly ItemCount[], army: number | readonly number[]): void {
    const { lsReward } = this;
    this.lbLStage.text = title;
    lsReward.itemRenderer = WidgetItemExReward2;
    lsReward.data = fliterAward(reward);
    itemTap<unknown, ItemCount>(lsReward, ({ item, itemRenderer }) => setHover(itemRenderer, new HoverItem(item[0])));
    this.showArmies([army].flat());
  }

  override onCreate(): void {
    if (this.t2) this.wgtChangeTeam.showing = false;
    super.onCreate();
  }

  protected override fight(): void {
    this.startFight();
    this.close();
  }
}
