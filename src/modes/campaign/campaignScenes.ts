/**
 * Battles of the campaign, with one team or with both. The server has fought them already; while they are seen, a star goes
 * out with those who fall.
 *
 * @namespace hdun
 */
import type { BattleUnit } from '#battle/contracts/unit';
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult } from '#battle/results/panelBattleResult';
import type { ReplayScene } from '#battle/scenes/replayScene';
import { SceneBattle10V10 } from '#battle/scenes/sceneBattle10V10';
import { SceneBattleCommon, showEnemyArmies } from '#battle/scenes/sceneBattleCommon';
import { type EnemySide, type OwnSide, shownEnemy, showOwnSide } from '#battle/scenes/stagedScene';
import type { BestPass } from '#battle/vis/widgetBattleBestPass';
import type { Parts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getLoginAgent } from '#net/loginAgent';
import { isLineLost } from '#net/lostLine';
import { network } from '#net/network';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { ItemCount } from '#ui/rows/items';
import { shortName } from '#ui/rows/players';
import { PanelHdunResult, toMap } from './panelHdunResult.ts';
import { type HistoryBattleRow, MOST_STARS, ratingOf, stageOf } from './rows.ts';

const MUSIC = 100015;

type StarParts = Pick<Parts<'SceneHdunBattle'>, 'gpStar' | 'lbTips'>;

/**
 * What the functions below need of a scene. The two scenes extend different bases, so their common
 * behaviour lives in functions that take either of them.
 */
interface RatedScene extends ReplayScene, StarParts, EnemySide {
  readonly row: HistoryBattleRow;
  readonly next: HistoryBattleRow | null;
  readonly preStar: number;
  /** of the player's own */
  deadUnitNum: number;
  /** the stars that are to be seen */
  lastStar: number;
}

/**
 * The key ends in the number of stars, so there has to be a string for every rating that ratingOf
 * can give.
 */
const tellStars = ({ lbTips, lastStar }: RatedScene): void => {
  lbTips.text = str(`lbHistoryDungeonSituation${lastStar}`);
};

/**
 * Counts the player's own dead and lowers the stars to match. With thresholds of 0, 2 and 4, the
 * first to fall takes the third star, the second changes nothing, and the third takes the next
 * star.
 */
function countFallen(scene: RatedScene, { army }: BattleUnit): void {
  if (!army?.isFriend) return;
  scene.deadUnitNum++;
  const stars = ratingOf(stageOf(scene.row).stars, scene.deadUnitNum);
  if (stars === scene.lastStar) return;
  scene.lastStar = stars;
  // Stars go out from the end of the row: with 2 left, the children 0 and 1 stay.
  scene.gpStar.children.forEach((star, i) => {
    star.visible = i < stars;
  });
  tellStars(scene);
}

/** The stars of a victory are claimed when it has been seen; a lost line asks again by itself. */
function settle(scene: RatedScene): void {
  const { row, battleData } = scene;
  // A defeat has nothing to claim, so the result is told without asking for a reward.
  if (!battleData.win) {
    scene.reportResult = true;
    kuser.historyDungeon.updateData();
    tellResult(scene);
    return;
  }
  requestOnce(route.historyDungeonClaimStarReward, { type: row.type }, (reply) => {
    if (reply.code === code.UNAUTH_STATE) getLoginAgent().alertDisconnect();
    // On a lost line `reportResult` stays false and nothing is shown yet. The scene may also have
    // been left while the request was under way.
    if (isLineLost(reply.code) || scene.destroyed) return;
    scene.reportResult = true;
    const { reward } = reply;
    delete reply.reward; // the result shows it
    // A refused claim leads back to the map without `preStar`, so no stars fly there.
    if (reply.code) toMap(row);
    else tellResult(scene, reward);
  });
}

/** Who has won here with the least is shown after a defeat. */
function tellResult(scene: RatedScene, reward?: ItemCount[]): void {
  const { battleData, row, next, preStar, lastStar } = scene;
  // The panel opens only with the reply, which carries the best pass for this stage; the scene may
  // be gone by then.
  network.request(route.queryGlobalInfo, { type: 'hist', path: row.stages[0] }, ({ result }) => {
    if (scene.destroyed) return;
    const outcome = getBattleResult(battleData, true, false);
    const panel = new PanelHdunResult(outcome, lastStar, reward, row, next, preStar, result as BestPass | undefined);
    panel.ibsd = { battleData, win: battleData.win, def: shownEnemy(scene) };
    director.scene.push(panel);
  });
}

/**
 * Merges with the class of the same name, which gives it the typed parts of the skin without
 * declaring fields that would overwrite them.
 */
export interface SceneHdunBattle extends StarParts {}

export class SceneHdunBattle extends SceneBattleCommon {
  override reportResult = false;
  deadUnitNum = 0;
  /**
   * Starts full; countFallen only takes stars away, and the result panel gets what is left.
   */
  lastStar = MOST_STARS;

  constructor(
    record: BattleRecord,
    readonly row: HistoryBattleRow,
    readonly next: HistoryBattleRow | null,
    readonly preStar: number,
  ) {
    super('SceneHdunBattle', row.mapId, record, MUSIC);
  }

  override onCreate(): void {
    super.onCreate();
    // countFallen writes the text only when the stars change, so the first one has to be set here.
    tellStars(this);
  }

  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(stageOf(this.row).Army[0]);
  }

  override onBattleUnitDead(unit: BattleUnit): void {
    countFallen(this, unit);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    settle(this);
  }
}

export interface SceneHdunBattle2team
  extends StarParts,
    OwnSide,
    EnemySide,
    Pick<Parts<'SceneHdunBattle'>, 'gpPower1' | 'gpPower2'> {}

/**
 * The same battle fought with both teams. It wears the skin of the scene for one team and shares
 * its counting and its ending.
 */
export class SceneHdunBattle2team extends SceneBattle10V10 {
  override reportResult = false;
  deadUnitNum = 0;
  lastStar = MOST_STARS;

  constructor(
    record: BattleRecord,
    readonly row: HistoryBattleRow,
    readonly next: HistoryBattleRow | null,
    readonly preStar: number,
  ) {
    super('SceneHdunBattle', row.mapId, record, MUSIC);
  }

  override onCreate(): void {
    super.onCreate();
    // Both scenes use one skin; these two groups stay hidden here.
    this.gpPower1.visible = this.gpPower2.visible = false;
    tellStars(this);
  }

  override updateAttacterDetail(): void {
    showOwnSide(this);
    this.lbName1.text = shortName(kuser.remote.data.nickName);
    this.widgetCounty1.setEmabttle(null, kuser.embattle.otherEmbattles);
  }

  override updateDefenderDetail(): void {
    // Every army of the stage is passed on, where the scene for one team shows only the first.
    showEnemyArmies(this, ...stageOf(this.row).Army);
  }

  override onBattleUnitDead(unit: BattleUnit): void {
    countFallen(this, unit);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    settle(this);
  }
}
