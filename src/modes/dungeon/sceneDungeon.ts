/** @namespace dungeon */
import type { BattleUnit } from '#battle/contracts/unit';
import type { BattleRecord } from '#battle/record/record';
import { Battle } from '#battle/replay/battle';
import { BattleResultState, PanelBattleResult } from '#battle/results/panelBattleResult';
import type { StatisticsRecord } from '#battle/results/panelBattleStatistics';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { shownEnemy } from '#battle/scenes/stagedScene';
import { toCity } from '#battle/view/toCity';
import { dropLootByTarget, setLootFly } from '#battle/vis/loot';
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { Collection } from '#engine/lists/collection';
import type { List } from '#engine/lists/list';
import { createByName } from '#engine/registry';
import { tween } from '#engine/tween';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { WidgetItemExReward2SS } from '#items/cells/rewardCells';
import { getLoginAgent } from '#net/loginAgent';
import { isLineLost } from '#net/lostLine';
import type { Cost } from '#ui/costs/costLists';
import type { View } from '#ui/view';
import type { LootRecord, newMergeReward, Pile } from './loot.ts';
import { PanelDungeonResult2 } from './panelDungeonResult2.ts';
import { TrayNotes } from './trayNotes.ts';

const MUSIC = 100013;
const MARCH = 100004;
/** The tray comes up from below the edge. */
const TRAY = { bottom: 141, wait: 200, ms: 500 };
/** Width and height of a thing's place in the tray. */
const PLACE = 120;
/** from one thing of a pile to the next */
const NEXT_MS = 50;
/** The eye rests for a moment before the result. */
const REST_MS = 200;

/** What the fallen carry, and all of it as one list. */
export interface Loot {
  rewardDict: ReturnType<typeof newMergeReward<LootRecord>>;
  /** these two are handed out, the first pile first */
  bossReward: Pile[];
  soldierReward: Pile[];
}

/** Whoever falls lets go what he carries, and it flies into a tray. When the last of it is there, the fight is settled. */
export class SceneDungeon extends SceneBattleCommon {
  declare readonly gpFrom: Group;
  declare readonly gpFly: Group;
  declare readonly lsReward: List;

  override reportResult = false;
  /** the tray: so much of each thing has landed */
  showRewards: Cost[] = [];
  readonly rewardArr = new Collection<Cost>([]);
  private readonly notes = new TrayNotes(this);

  constructor(
    mapId: number,
    record: BattleRecord,
    readonly loot: Loot,
    readonly id: number,
    readonly degree: number,
  ) {
    super('SceneDungeon', mapId, record, MUSIC);
  }

  private get dailyData() {
    return table.getFromGroup('dailyDungeon', this.id, this.degree);
  }

  override onCreate(): void {
    super.onCreate();
    this.lsReward.itemRenderer = WidgetItemExReward2SS;
    this.lsReward.data = this.rewardArr;
    tween(this.gpFrom).wait(TRAY.wait).to({ bottom: TRAY.bottom }, TRAY.ms);
    sound.play(MARCH);
    setLootFly(this.gpFly);
  }

  override onDestroy(): void {
    sound.stop(MARCH);
    super.onDestroy();
  }

  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(table.get('armyDungeon', this.dailyData.enemyConfig[0]).Army);
  }

  override startCountup(): void {
    super.startCountup(this.dailyData.passTime);
  }

  // Loot

  override onBattleBegin(): void {
    const { battle, loot } = this;
    if (!(battle instanceof Battle)) {
      error('dungeon: the fight begins without a battle');
      return;
    }
    this.showRewards = [];
    this.rewardArr.items = [];
    for (const sid of battle.getUnitDeadList()) {
      const unit = battle.getUnit(sid);
      const pile = (unit?.bossType && loot.bossReward.shift()) || loot.soldierReward.shift();
      if (unit && pile) unit.onDead = () => this.drop(unit, pile);
    }
  }

  private drop({ hero }: BattleUnit, pile: Pile): void {
    for (const [i, thing] of pile.entries()) {
      const place = this.placeOf(thing[0]);
      this.setTimeout(dropLootByTarget, null, i * NEXT_MS, hero, thing, place);
    }
  }

  /** Each thing has its own, from the left. */
  private placeOf(item: number): Box {
    const { showRewards, gpFly } = this;
    let index = showRewards.findIndex(([id]) => id === item);
    if (index < 0) {
      index = showRewards.length;
      showRewards.push([item, 0]);
      this.rewardArr.items = showRewards;
    }
    return (
      (gpFly.children[index] as Box) ?? gpFly.addChild(Object.assign(new Group(), { width: PLACE, height: PLACE }))
    );
  }

  override onLootFly(icon: Box, item: number, count: number): boolean {
    const index = this.showRewards.findIndex(([id]) => id === item);
    if (index >= 0) {
      this.showRewards[index][1] += count;
      this.rewardArr.items = this.showRewards;
      this.notes.rise(index, count, icon);
    }
    if (!this.lootCount && this.isBattleEnd) this.onShowResult();
    return false;
  }

  // The end

  override onBattleEnd(): void {
    super.onBattleEnd();
    this.setTimeout(() => this.lootCount || this.onShowResult(), null, REST_MS);
  }

  /** The server settles the fight once, however often it is asked. */
  private onShowResult(): void {
    if (this.reportResult) return;
    kuser.dailyDungeon.onDungeonReward(this.id, this.degree, (reply) => {
      if (reply.code === code.UNAUTH_STATE) getLoginAgent().alertDisconnect();
      if (isLineLost(reply.code)) return;
      this.reportResult = true;
      delete reply.reward; // the result shows it
      if (reply.code) this.goBack();
      else this.showResult();
    });
  }

  private showResult(): void {
    const { battleData } = this;
    const { win } = battleData;
    const { reward } = this.loot.rewardDict;
    const panel = win ? new PanelBattleResult(BattleResultState.Win, reward) : new PanelDungeonResult2(reward);
    panel.ibsd = { battleData, win, def: shownEnemy(this) } satisfies StatisticsRecord;
    panel.byClose(() => this.goBack());
    director.scene.push(panel);
  }

  /** To the grades from which the player came. */
  private goBack(): void {
    const { id } = this;
    toCity(() => {
      // they lie below this scene in the order of the imports
      const kinds = createByName<View>('dungeon.PanelDungeon');
      kinds.byCreate(() => director.scene.push(createByName<View>('dungeon.PanelDifficulty', id)));
      director.scene.push(kinds);
    });
  }
}
