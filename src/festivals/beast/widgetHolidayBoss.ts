/*
 * Shows one beast with its life, its ranking and the buttons that lead to its gifts and its fight.
 * Values that the activity offers as sources are bound in onCreate and follow by themselves,
 * whereas life and ranking are drawn by updateBoss and updateRank whenever these are called. The
 * state of the beast is not kept here but read afresh from the activity's `bossData`; the tab
 * changes it there first and then calls updateBoss or playHurt. A fight goes from the request
 * through the decoded record to a battle scene, and one flag keeps a second request from starting
 * meanwhile.
 */
import { decode } from '#battle/record/decode';
import { endBlows, showBlow } from '#battle/vis/blowWords';
import { showBossLife } from '#battle/vis/bossLife';
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { requestPlaces } from '#player/boards/places';
import { Armature } from '#ui/animation/armature';
import { emptyBox } from '#ui/emptyBox';
import { Redot } from '#ui/plugins/redot';
import { getArmyBossArmy } from '#ui/rows/armies';
import { type ItemCount, unitOf } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { HolidayBossManager } from './holidayBossManager.ts';
import { PanelHolidayBossKill } from './panelHolidayBossKill.ts';
import { IrHolidayBossRank, PanelHolidayBossRank } from './panelHolidayBossRank.ts';
import { PanelHolidayBossReward } from './panelHolidayBossReward.ts';
import type { BossRow } from './records.ts';
import { SceneHolidayBossBattle } from './sceneHolidayBossBattle.ts';

const FIELD = 51;
/** of the figure */
const SIZE = 1.4;

/**
 * One of the beasts: its life, who has wounded it most, and the way to the fight.
 *
 * @namespace global
 */
export class WidgetHolidayBoss extends widget('WidgetHolidayBoss') {
  protected readonly agent = new ViewAgent(this);
  private readonly dots: readonly Redot[];
  /**
   * Set from the tap until the answer, so that two quick taps don't start two fights.
   */
  private isAsking = false;

  constructor(
    private readonly activity: HolidayBossManager,
    readonly row: BossRow,
  ) {
    super();
    this.lsData.itemRenderer = IrHolidayBossRank;
    // The order of the buttons matters: onCreate takes the dots apart in the same order, as kills,
    // damage and fights.
    this.dots = [this.bnKillReward, this.btnHarm, this.bnBattle].map((button) => {
      const dot = new Redot(10, 10);
      dot.install(button);
      return dot;
    });
    tap(this.bnHelp, () => director.scene.push(new PanelRule('ruleHolidayBoss')));
    tap(this.btnHarm, () => director.scene.push(new PanelHolidayBossReward(activity)));
    tap(this.bnKillReward, () => director.scene.push(new PanelHolidayBossKill(activity)));
    tap(this.btnRank, () => {
      const ranking = new PanelHolidayBossRank(activity);
      // The ranking may have moved while the panel was open, so the short list here is asked for
      // again, unless the page has gone too.
      ranking.byDestroy(() => !this.destroyed && this.updateRank());
      director.scene.push(ranking);
    });
    tap(this.bnBattle, () => this.fight(false));
    tap(this.bnBattleCount, () => this.fight(true));
  }

  onCreate(): void {
    const { activity, agent, row } = this;
    const { dsFight, dsKill, upClaim, upDamage } = activity;
    // Read once, so only the number of fights left follows its source.
    const fights = activity.getTotalFightTimes();
    agent.bind(dsFight, this.lbBattleCount, 'text', (left) => str('revoltBattleCount', left, fights));
    agent.bind(dsKill, this.lbKillExp, 'text', (count) => `${count}/${activity.totalBossNum}`);
    const [ofKills, ofDamage, ofFights] = this.dots;
    agent.bind(upClaim, ofKills, 'show');
    agent.bind(upDamage, ofDamage, 'show');
    // The same source feeds the label and the dot, so the dot follows the fights that are left.
    agent.bind(dsFight, ofFights, 'show');
    // The 0 stands in as long as the record has no damage.
    const damage = activity.source('record.damage', 0);
    agent.bind(damage, this.lbMyVal, 'text', (sum) => str('lbGlobalPower1', num2str(sum)));
    // Shows the time that is left, and once it has run out, that the activity is over.
    agent.registerActTimer(activity.endTime, this.lbTime, null, undefined, (rest) =>
      rest > 0 ? str('activityOpenRankTime', duration2hhmmss(rest, 1)) : str('lbActivityEnd'),
    );
    this.lbName.text = unitOf(getArmyBossArmy(row.armyId)?.heroId ?? 0).name;
    const figure = this.gpHero.addChild(new Armature(row.display));
    figure.scaleX = figure.scaleY = SIZE;
    figure.playId(0, 0);
    this.updateRank();
    this.updateBoss();
  }

  onDestroy(): void {
    endBlows(this.gpHurt);
    emptyBox(this.gpHero);
  }

  private updateRank(): void {
    const { activity } = this;
    // The answer may come after the page has closed, and its labels must not be touched then.
    requestPlaces(activity.borad, (places, mine) => {
      if (this.destroyed) return;
      this.lbMyRank.text = str('lbGlobalRank', mine?.pos ?? getCStr('revoltRankNot'));
      this.lsData.data = places;
    });
  }

  /** Its life, and whether it can be fought. */
  updateBoss(): void {
    const { activity, row, gpButton, imKill, lbNeed } = this;
    const { hp, hpMax, level } = this.boss;
    // The beast before is the one whose id is lower by one, so the ids must follow each other
    // without gaps. For id 3 it is 2; the first has none before it and is open from the start.
    const isNext = activity.bossData?.bosses[row.id - 1] === undefined || !activity.isBossAlive(row.id - 1);
    this.lbLevel.text = str('revoltLevel', level);
    showBossLife(this, hp, hpMax);
    lbNeed.visible = !isNext;
    lbNeed.text = str('lbHolidayBossNeed', row.id - 1);
    imKill.visible = isNext && hp <= 0;
    gpButton.visible = isNext && hp > 0;
  }

  /**
   * While there is no state, zeros at level 1 stand in, so that its users need no check of their
   * own.
   */
  private get boss() {
    return this.activity.bossData?.bosses[this.row.id] ?? { hp: 0, hpMax: 0, level: 1 };
  }

  // The fight

  private fight(isAuto: boolean): void {
    if (this.isAsking) return;
    this.isAsking = true;
    const { activity, row } = this;
    // Taken before the request, so the battle shows the full life and level as they were at the
    // tap.
    const { hpMax, level } = this.boss;
    const isAsked = activity.requestOnce({ act: 'fight', isAuto }, (reply) => {
      this.isAsking = false;
      if (reply.code || !this.onStage) return; // who has left sees his reward as all others are shown
      // Must be read before the line below removes it from the reply.
      const reward: readonly ItemCount[] = reply.reward ?? [];
      delete reply.reward; // the result shows it
      const damage = Number(reply.damage);
      // Decoded only when the scene will really be shown.
      const record = decode(reply.data);
      director.changeScene(
        new SceneHolidayBossBattle(FIELD, record, damage, hpMax, reward, activity, row.armyId, level),
      );
    });
    if (!isAsked) this.isAsking = false; // a page that has closed meanwhile still waits
  }

  /** What somebody else has done to it flies up. */
  playHurt(name: string, damage: number): void {
    showBlow(this.gpHurt, name, damage);
    this.updateBoss();
  }
}
