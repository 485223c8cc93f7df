/**
 * How a fight has ended: its sign, then what it has brought, or who could show how to win it. Modes push it, and go on when
 * it has closed.
 *
 * @namespace battle
 */
import type { Box } from '#engine/display/box';
import type { ItemTap } from '#engine/lists/list';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { noop } from '#framework/helpers/shared';
import { sound } from '#framework/sound';
import { type RewardPair, WidgetItemExReward2 } from '#items/cells/rewardCells';
import { Armature, LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { addInCost, type Cost } from '#ui/util/costLists';
import type { ItemCount } from '#ui/util/items';
import type { BattleRecord } from '../record/record.ts';
import type { BestPass } from '../vis/widgetBattleBestPass.ts';
import { PanelBattleStatistics, type StatisticsRecord } from './panelBattleStatistics.ts';

export enum BattleResultState {
  Fail,
  Win,
  Challenge,
  /** lost, and paid for all the same */
  FailChallenge,
}

const { Fail, Win, Challenge } = BattleResultState;

/** `settled`: the record tells who has won. */
export function getBattleResult({ win }: Pick<BattleRecord, 'win'>, settled: boolean, won: boolean): BattleResultState {
  if (settled) return win ? Win : Fail;
  return won ? Win : Challenge;
}

type Next = () => void;

/** What a mode's own panel adds to the course of things. Who is given `next` calls it when he is ready. */
export interface ResultOptions {
  /** the sign stands */
  topFinalyCb?(): unknown;
  /** before the rewards */
  cb1?(next: Next): unknown;
  /** the rewards begin to show */
  rewardCb?(): unknown;
  /** the last of them is there */
  rewardAfterCb?(next: Next): unknown;
  /** after a defeat, before the one who has won here */
  failRewardCb?(next: Next): unknown;
}

const SOUND = { won: 200195, lost: 200004 };
/** beyond the right edge */
const ASIDE = 800;
const SLIDE = 200;
const TURN = 5000;
const APART = 300;
const ICON = 120;
const NO_REWARD = 100;
const BUTTON = 500;

export class PanelBattleResult extends panel('PanelBattleResult', {
  zOrder: Z.PANEL,
  scaleMode: ScaleMode.FULL_SCREEN,
  sound: 0,
  title: 'None',
  bottom: 0,
}) {
  /** false until everything has shown */
  tapAble = false;
  /** of the one who has won here: his two teams count */
  t2 = false;
  /** what the statistics tell; without it there is no button for them */
  ibsd?: StatisticsRecord;
  private options: ResultOptions = {};

  /** each thing once */
  readonly reward: Cost[] = [];

  constructor(
    readonly result: BattleResultState,
    reward: readonly ItemCount[] | null = null,
    readonly ue?: BestPass,
  ) {
    super();
    addInCost(this.reward, reward);
  }

  override onCreate(options: ResultOptions = {}): void {
    const { result, gpWin, gpLose } = this;
    const isWon = result === Win || result === Challenge;
    this.options = options;
    for (const part of [this.wgtPass, this.imLight, this.lbNotice, this.bnBattleInfo]) part.visible = false;
    gpWin.visible = result !== Fail;
    gpLose.visible = result === Fail;
    gpLose.horizontalCenter = ASIDE;
    if (result !== Fail) this.fillRewards();
    tap(this.imBg, () => this.tapAble && this.close());
    tap(this.bnBattleInfo, () => this.ibsd && director.scene.push(new PanelBattleStatistics(this.ibsd)));
    sound.play(isWon ? SOUND.won : SOUND.lost);
    this.playSign(isWon ? 'victoy' : 'defeat', () => this.onSign(isWon));
  }

  /** A sign that does not come keeps nobody here. */
  private playSign(name: string, done: () => void): void {
    const sign = this.gpAni.addChild(new Armature(name));
    let isOver = false;
    const finish = () => {
      if (!isOver) done();
      isOver = true;
    };
    sign.onceAnimComplete(finish);
    sign.play('born', 1);
    this.setTimeout(finish, null, LOAD_TIMEOUT_SEC * 1000);
  }

  private onSign(isWon: boolean): void {
    const { options, imLight } = this;
    if (isWon) {
      imLight.visible = true;
      tween(imLight).to({ angle: 360 }, TURN).loop();
    }
    options.topFinalyCb?.();
    if (this.result === Fail) {
      this.slideIn(this.gpLose, () => ask(options.failRewardCb, () => this.playBestPassAnim()));
    } else ask(options.cb1, () => this.playRewardAnim());
  }

  private slideIn(group: Box, done: () => void = noop): void {
    tween(group).to({ horizontalCenter: 0 }, SLIDE).call(done);
  }

  // Rewards

  private fillRewards(): void {
    const { reward, lsReward, sc } = this;
    if (!reward.length) {
      this.gpWin.alpha = 0;
      return;
    }
    this.gpReward.horizontalCenter = ASIDE;
    lsReward.itemRenderer = WidgetItemExReward2;
    lsReward.data = reward;
    itemTap(lsReward, this.onTapReward, this);
    const { paddingLeft, paddingRight, gap } = lsReward;
    sc.width = paddingLeft + paddingRight + ICON * reward.length + gap * (reward.length - 1);
  }

  onTapReward({ item, itemRenderer }: ItemTap<RewardPair>): void {
    hoverItem(itemRenderer, item[0]);
  }

  playRewardAnim(): void {
    const { options, reward } = this;
    const finish = () => this.allAnimOver();
    options.rewardCb?.();
    if (!reward.length) {
      this.setTimeout(finish, null, NO_REWARD);
      return;
    }
    const icons = this.lsReward.children as WidgetItemExReward2[];
    for (const icon of icons) icon.prepareHitAnim();
    this.slideIn(this.gpReward);
    icons.forEach((icon, i) => {
      const isLast = i === icons.length - 1;
      icon.playFadeOut(i * APART, isLast ? () => ask(options.rewardAfterCb, finish) : undefined);
    });
  }

  // After a defeat

  playBestPassAnim(): void {
    const { wgtPass, ue, t2 } = this;
    if (!ue?.userId) {
      this.allAnimOver();
      return;
    }
    wgtPass.setData(ue, t2);
    wgtPass.fadeOut(() => this.allAnimOver());
  }

  // The end

  allAnimOver(): void {
    const { bnBattleInfo } = this;
    this.tapAble = true;
    this.lbNotice.visible = true;
    if (!this.ibsd) return;
    Object.assign(bnBattleInfo, { visible: true, scaleX: 0.3, scaleY: 0.3 });
    tween(bnBattleInfo).to({ scaleX: 1, scaleY: 1 }, BUTTON, 'backOut');
  }

  override onDestroy(): void {
    removeTweens(this.imLight);
  }
}

const ask = (mode: ((next: Next) => unknown) | undefined, next: Next): unknown => (mode ? mode(next) : next());
