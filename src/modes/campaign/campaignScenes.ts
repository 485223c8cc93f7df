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
import { headOfArmy, SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import type { EnemySide, OwnSide } from '#battle/scenes/stagedScene';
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
import { getAvatarSource } from '#ui/pictures/playerImages';
import type { ItemCount } from '#ui/rows/items';
import { shortName } from '#ui/rows/players';
import { PanelHdunResult, toMap } from './panelHdunResult.ts';
import { type HistoryBattleRow, MOST_STARS, ratingOf, stageOf } from './rows.ts';

const MUSIC = 100015;
const KEY = 'commonSkip';

type StarParts = Pick<Parts<'SceneHdunBattle'>, 'gpStar' | 'lbTips'>;

interface RatedScene extends ReplayScene, StarParts, EnemySide {
  readonly row: HistoryBattleRow;
  readonly next: HistoryBattleRow | null;
  readonly preStar: number;
  /** of the player's own */
  deadUnitNum: number;
  /** the stars that are to be seen */
  lastStar: number;
}

const tellStars = ({ lbTips, lastStar }: RatedScene): void => {
  lbTips.text = str(`lbHistoryDungeonSituation${lastStar}`);
};

function countFallen(scene: RatedScene, { army }: BattleUnit): void {
  if (!army?.isFriend) return;
  scene.deadUnitNum++;
  const stars = ratingOf(stageOf(scene.row).stars, scene.deadUnitNum);
  if (stars === scene.lastStar) return;
  scene.lastStar = stars;
  scene.gpStar.children.forEach((star, i) => {
    star.visible = i < stars;
  });
  tellStars(scene);
}

function showEnemy({ row, imgHead2, lbName2, lbLv2 }: RatedScene): void {
  const head = headOfArmy(stageOf(row).Army[0]);
  if (!head) return;
  imgHead2.source = head.icon;
  lbName2.text = head.name;
  lbLv2.text = String(head.level);
}

/** The stars of a victory are claimed when it has been seen; a lost line asks again by itself. */
function settle(scene: RatedScene): void {
  const { row, battleData } = scene;
  if (!battleData.win) {
    scene.reportResult = true;
    kuser.historyDungeon.updateData();
    tellResult(scene);
    return;
  }
  requestOnce(route.historyDungeonClaimStarReward, { type: row.type }, (reply) => {
    if (reply.code === code.UNAUTH_STATE) getLoginAgent().alertDisconnect();
    if (isLineLost(reply.code) || scene.destroyed) return;
    scene.reportResult = true;
    const { reward } = reply;
    delete reply.reward; // the result shows it
    if (reply.code) toMap(row);
    else tellResult(scene, reward);
  });
}

/** Who has won here with the least is shown after a defeat. */
function tellResult(scene: RatedScene, reward?: ItemCount[]): void {
  const { battleData, row, next, preStar, lastStar, imgHead2, lbName2, lbLv2 } = scene;
  network.request(route.queryGlobalInfo, { type: 'hist', path: row.stages[0] }, ({ result }) => {
    if (scene.destroyed) return;
    const outcome = getBattleResult(battleData, true, false);
    const panel = new PanelHdunResult(outcome, lastStar, reward, row, next, preStar, result as BestPass | undefined);
    const def = { icon: imgHead2.source as string, name: lbName2.text, lv: Number(lbLv2.text) };
    panel.ibsd = { battleData, win: battleData.win, def };
    director.scene.push(panel);
  });
}

export interface SceneHdunBattle extends StarParts {}

export class SceneHdunBattle extends SceneBattleCommon {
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

  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override onCreate(): void {
    super.onCreate();
    tellStars(this);
  }

  override updateDefenderDetail(): void {
    showEnemy(this);
    this.widgetCounty2.setArmy(stageOf(this.row).Army[0]);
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

  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override onCreate(): void {
    super.onCreate();
    this.gpPower1.visible = this.gpPower2.visible = false;
    tellStars(this);
  }

  override updateAttacterDetail(): void {
    const { nickName, level } = kuser.remote.data;
    this.imgHead1.source = getAvatarSource(kuser.remote.data);
    this.lbName1.text = shortName(nickName);
    this.lbLv1.text = String(level);
    this.widgetCounty1.setEmabttle(null, kuser.embattle.otherEmbattles);
  }

  override updateDefenderDetail(): void {
    showEnemy(this);
    this.widgetCounty2.setArmy(...stageOf(this.row).Army);
  }

  override onBattleUnitDead(unit: BattleUnit): void {
    countFallen(this, unit);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    settle(this);
  }
}
