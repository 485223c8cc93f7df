/**
 * Before a layer of the tower of generals. It asks for the fight itself, and stays until that begins.
 *
 * @namespace embattle
 */
import { createByName } from '#engine/registry';
import { director } from '#framework/director';
import type { GameView } from '#framework/director/types';
import { above, kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { Tables } from '#framework/tables';
import { WidgetItemExRewardLabel } from '#items/cells/namedCells';
import { panel } from '#ui/panel';
import { getArmyBossArmy } from '#ui/rows/armies';
import { unitOf } from '#ui/rows/items';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { decode } from '../record/decode.ts';
import { Comparison } from './comparison.ts';

/** Of `WidgetItemExRewardLabel`. */
const [FIRST, EACH_TIME] = [1, 2];
/**
 * Registry names of the two fight scenes. createByName finds a scene by such a name, so this panel
 * imports neither class.
 */
const ONE_TEAM = 'killGeneral.SceneKillGeneral2';
const TWO_TEAMS = 'killGeneral.SceneKillGeneral10v10';

export class PanelEmbattleKillGeneral extends panel('PanelEmbattleKillGeneral', {}, Comparison) {
  private readonly row: Tables['killGeneral'];
  /**
   * True from a tap until a refusal. After a success it stays true, so neither another tap nor a
   * change of the floor count acts on the panel while the scene changes.
   */
  private isAsking = false;

  constructor(
    private readonly tower: 1 | 2,
    private readonly floor: number,
  ) {
    super();
    this.row = table.getFromGroup('killGeneral', tower, floor);
  }

  override onCreate(): void {
    super.onCreate();
    const floor = kuser.remote.source(`killGeneral.${this.tower}.layers`, 1);
    this.bindWithFunc(floor, (current) => this.leaveIfWon(current), false);
  }

  /** The answer to the last fight was lost with the line, and the player has won it. */
  private leaveIfWon(current: number): void {
    // For floor 5 a count of 6 closes the panel and 5 leaves it open. While a question is open the
    // count is ignored, because the reply itself leads on to the fight.
    if (current > this.floor && !this.isAsking) this.close();
  }

  protected override showEnemySide(): void {
    const { firstRewardShow = [], rewardShow = [], bossArmy } = this.row;
    // Each reward becomes id, count and mark. The mark lets one renderer tell the first victory's
    // rewards, listed first, from those of each victory.
    const first = firstRewardShow.map(([id, count]) => [id, count, FIRST] as const);
    const each = rewardShow.map(([id, count]) => [id, count, EACH_TIME] as const);
    this.lbLStage.text = str('killGeneralLayer', this.floor);
    this.lsReward.itemRenderer = WidgetItemExRewardLabel;
    this.lsReward.data = [...first, ...each];
    nameItems(this.lsReward);
    this.showArmies(bossArmy);
  }

  protected override fight(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    above.KillGeneralManager.doKillGeneralBattle(this.tower, this.floor, (reply) => {
      // A code other than zero is a refusal: the flag falls, the panel stays and the player can
      // tap again.
      this.isAsking = !reply.code; // else the next scene takes the panel away
      if (reply.code) return;
      this.enterFight(reply.battle, reply.reward);
      // The scene has been handed the reward by now, so this takes it only out of the reply, for
      // whoever reads that later.
      delete reply.reward; // shown after the fight
    });
  }

  private enterFight(battle: unknown, reward: unknown): void {
    const { tower, floor } = this;
    // The order counts, as these are spread into the scene's constructor. The scene for two teams
    // takes the boss as one more argument at the end.
    const fight = [table.get('KillGeneralType', tower).mapId, decode(battle), tower, floor, reward];
    const scene = this.t2
      ? createByName<GameView>(TWO_TEAMS, ...fight, this.boss())
      : createByName<GameView>(ONE_TEAM, ...fight);
    director.changeScene(scene, true);
  }

  /**
   * Name, icon and level come from the boss of the first army alone, while `armys` carries them
   * all. An army without a boss leaves the three undefined.
   */
  private boss() {
    const { bossArmy } = this.row;
    const boss = getArmyBossArmy(bossArmy[0]);
    const unit = boss && unitOf(boss.heroId);
    return { icon: unit?.icon, name: unit?.name, lv: boss?.level, armys: bossArmy };
  }
}
