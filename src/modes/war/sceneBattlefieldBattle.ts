/** @namespace battle */
import { armiesOf, type BattleRecord } from '#battle/record/record';
import {
  type BattleResultState,
  getBattleResult,
  PanelBattleResult,
  type ResultOptions,
} from '#battle/results/panelBattleResult';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import type { Group } from '#engine/display/group';
import type { List } from '#engine/lists/list';
import { tween } from '#engine/tween';
import { director } from '#framework/director';
import type { OtherEmbattle } from '#hero/records';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import type { ItemCount } from '#ui/rows/items';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { openMap } from './battlefieldAct.ts';

const MUSIC = 100_007;

/** Whom a fight in the war shows on the other side. */
export interface Enemy {
  name: string;
  level: number;
  icon: string;
  /**
   * Set for a player, as armyId is for a garrison.
   */
  embattleData?: OtherEmbattle;
  armyId?: number;
}

/** A fight in the war. It ends on a new map, which tells what a won tile brings. */
export class SceneBattlefieldBattle extends SceneBattleCommon {
  /**
   * Row and column are 0 when the enemy was a player. The extra items come without those of
   * joinReward, which the result shows in a list of their own.
   */
  constructor(
    private readonly actid: number,
    mapId: number,
    record: BattleRecord,
    private readonly enemy: Enemy,
    private readonly extra: readonly ItemCount[],
    private readonly joinReward: readonly ItemCount[],
    private readonly row: number,
    private readonly col: number,
    boss: boolean,
  ) {
    super('SceneAdvBattle', mapId, record, MUSIC, boss);
  }

  /**
   * Name, level and picture come from the enemy that the panel before the fight put together; only
   * the units are read from the record, where index 1 is the other side.
   */
  override updateDefenderDetail(): void {
    const { icon, name, level } = this.enemy;
    this.imgHead2.source = icon;
    this.lbName2.text = name;
    this.lbLv2.text = `${level}`;
    this.widgetCounty2.setUnitDatas(armiesOf(this.battleData)[1]);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, enemy, actid } = this;
    const { win } = battleData;
    const panel = new PanelBattlefieldResult(getBattleResult(battleData, true, false), this.extra, this.joinReward);
    panel.ibsd = { battleData, win, def: { icon: enemy.icon, name: enemy.name, lv: enemy.level } };
    // Only a won fight passes its tile on. After a defeat the map opens with 0 and 0, just as
    // after a fight with a player.
    panel.byClose(() => openMap(actid, win ? this.row : 0, win ? this.col : 0));
    director.scene.push(panel);
  }
}

/**
 * Where the group waits beside the screen, how long it slides, and the delay from one icon to the
 * next: the third starts 600 after the first.
 */
const [ASIDE, SLIDE, APART] = [-800, 200, 300];

/** @namespace battlefield */
export class PanelBattlefieldResult extends PanelBattleResult {
  /**
   * With "declare" no field is created, so a part assigned while the base constructor runs is not
   * reset to undefined.
   */
  declare readonly gpRewardJoin: Group;
  declare readonly lsRewardJoin: List;

  constructor(
    result: BattleResultState,
    extra: readonly ItemCount[],
    private readonly joinReward: readonly ItemCount[],
  ) {
    super(result, extra);
    this.skin = 'PanelBattlefieldResult';
  }

  override onCreate(options: ResultOptions = {}): void {
    const { lsRewardJoin, joinReward } = this;
    // The group is moved away and its list filled before super.onCreate, which receives the
    // callback that slides it in.
    this.putAside(this.gpRewardJoin, ASIDE);
    lsRewardJoin.itemRenderer = WidgetItemExReward2;
    lsRewardJoin.data = joinReward;
    tellOfItems(lsRewardJoin);
    const join = (next: () => void) => this.showJoined(next);
    // The same step is given for victory and defeat, as taking part is rewarded in both. It stands
    // behind the spread and so wins over callbacks in the options.
    super.onCreate({ ...options, rewardAfterCb: join, failRewardCb: join });
  }

  /** What he gets for taking part slides in below. */
  private showJoined(next: () => void): void {
    const icons = this.joinReward.map((_, i) => this.lsRewardJoin.rendererAt(i) as WidgetItemExReward2);
    // next has to be called here too, or whatever waits for it would never go on.
    if (!icons.length) {
      next();
      return;
    }
    for (const icon of icons) icon.prepareHitAnim();
    const appear = () => {
      // Only the last icon carries next, so it runs once, after the whole row.
      for (const [i, icon] of icons.entries()) icon.playFadeOut(i * APART, i === icons.length - 1 ? next : undefined);
    };
    tween(this.gpRewardJoin).to({ horizontalCenter: 0, alpha: 1 }, SLIDE).call(appear);
  }
}
