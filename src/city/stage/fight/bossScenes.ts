/**
 * Fights with the bosses of stages: with one team on the first line, with both on the second.
 *
 * @namespace adventure
 */

import type { BattleRecord } from '#battle/record/record';
import { SceneBattle10V10 } from '#battle/scenes/sceneBattle10V10';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { type EnemySide, type OwnSide, showOwnSide } from '#battle/scenes/stagedScene';
import type { Box } from '#engine/display/box';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { plat } from '#framework/plat';
import type { Edition } from '#framework/plat/editionNames';
import { table } from '#framework/table';
import type { StageRow } from '#player/records/stages';
import { getArmyBossArmy } from '#ui/rows/armies';
import { getItemIcon } from '#ui/rows/items';
import { shortName } from '#ui/rows/players';
import { reportFight } from './bossReport.ts';

const SKIN = 'SceneAdvBattle';
const MUSIC = 100003;
/**
 * Names the setting for the speed of the fight in both scenes, and for skipping where that is
 * allowed.
 */
const KEY = 'adventureSkip';
/** Only their players may skip such a fight. */
const SKIPPING: readonly Edition[] = ['ruvo', 'ruvoIOS'];

/**
 * Other editions get undefined and so no key to skip with, while the speed key is the same for
 * everyone.
 */
const skipKey = (): string | undefined => (SKIPPING.some(plat.checkKexSDKName) ? KEY : undefined);

interface Enemy {
  icon: string;
  name: string;
  lv: number;
}

/** Who holds the place leads the enemies. */
function showEnemy(scene: EnemySide, { Army }: StageRow): Enemy {
  // Only the first army decides whose face, name and level are shown; the rest appear in
  // widgetCounty2 alone.
  const boss = getArmyBossArmy(Army[0]);
  // The icon falls back from the hero's item to his unit and then to an empty text. Without a boss
  // the name is empty too and the level is 1.
  const enemy = {
    icon: boss ? getItemIcon(boss.heroId) || table.get('unit', boss.heroId).icon || '' : '',
    name: boss ? table.get('unit', boss.heroId).name : '',
    lv: boss?.level ?? 1,
  };
  scene.imgHead2.source = enemy.icon;
  scene.lbName2.text = enemy.name;
  scene.lbLv2.text = String(enemy.lv);
  scene.widgetCounty2.setArmy(...Army);
  // The scene keeps this, because the result panel names the enemy from it after the fight.
  return enemy;
}

/** Newcomers see no skip button at all. */
const hidesSkip = (): boolean => kuser.remote.fetch('stage.stageId', 1) <= getConst('STAGE_SHOW_SKIP', 10);

const tellChannel = (event: string, { id }: StageRow): void => {
  // Without the SDK no channel is told anything.
  if (config.useSdk) kex.invoke_inst(event, id);
};

/**
 * The first line's fight: one team against the stage's army, with the channel told of its
 * beginning and end.
 */
export class SceneAdvBattle extends SceneBattleCommon {
  /**
   * Stays false until bossReport.ts takes over the outcome: after a successful claim, or at once
   * after a defeat.
   */
  override reportResult = false;
  enemy!: Enemy;

  constructor(
    mapId: number,
    record: BattleRecord,
    readonly isLastStage: boolean,
    readonly td: StageRow,
  ) {
    super(SKIN, mapId, record, MUSIC);
  }

  override onCreate(): void {
    super.onCreate();
    // With the default limit a player at stage 10 sees no button and one at 11 does. It is hidden
    // after the base class has done its own setup, which could otherwise show it again.
    if (hidesSkip()) this.widgetSkip.visible = false;
    tellChannel('on_battleBegin', this.td);
  }

  override updateDefenderDetail(): void {
    this.enemy = showEnemy(this, this.td);
  }

  /**
   * This and the next are fields, not methods: they are assigned after the base constructor has
   * returned, so a call from inside that constructor would not reach them.
   */
  override getSkipKey = skipKey;
  override getTimeScaleKey = (): string => KEY;

  override onBattleEnd(): void {
    super.onBattleEnd();
    tellChannel('on_battleEnd', this.td);
    // Comes last, since it starts the claim or the result and with them the way out of this scene.
    reportFight(this);
  }
}

/**
 * Merges with the class of the same name below and tells the compiler which parts the skin brings;
 * it creates nothing at runtime.
 */
export interface SceneAdvBattle10v10 extends OwnSide, EnemySide {
  gpPower1: Box;
  gpPower2: Box;
}

/**
 * Repeats much of the fight above because it has another base class. Unlike that one it tells the
 * channel nothing.
 */
export class SceneAdvBattle10v10 extends SceneBattle10V10 {
  override reportResult = false;
  enemy!: Enemy;

  constructor(
    mapId: number,
    record: BattleRecord,
    readonly isLastStage: boolean,
    readonly td: StageRow,
  ) {
    super(SKIN, mapId, record, MUSIC);
  }

  override onCreate(): void {
    // Both groups are hidden before the base class sets the scene up.
    for (const group of [this.gpPower1, this.gpPower2]) group.visible = false;
    super.onCreate();
    if (hidesSkip()) this.widgetSkip.visible = false;
  }

  override updateAttacterDetail(): void {
    const { embattle, remote } = kuser;
    showOwnSide(this);
    this.lbName1.text = shortName(remote.data.nickName);
    // The player's second team is added only if the stage has a second army to meet it.
    if (this.td.Army.length > 1) this.widgetCounty1.setEmabttle(embattle.otherEmbattle, embattle.otherEmbattles);
  }

  override updateDefenderDetail(): void {
    this.enemy = showEnemy(this, this.td);
  }

  override getSkipKey = skipKey;
  override getTimeScaleKey = (): string => KEY;

  override onBattleEnd(): void {
    super.onBattleEnd();
    reportFight(this);
  }
}
