/**
 * How a fight has ended: its sign, then what it has brought, or who could show how to win it. Modes push it, and go on when
 * it has closed.
 *
 * @namespace battle
 */
import { noop } from '#framework/helpers/shared';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { addInCost, type Cost } from '#ui/costs/costLists';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { BattleRecord } from '../record/record.ts';
import type { BestPass } from '../vis/widgetBattleBestPass.ts';
import { APART, ResultPanel } from './resultPanel.ts';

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

/** as wide as a cell */
const ICON = 128;
const NO_REWARD = 100;

export class PanelBattleResult extends panel(
  'PanelBattleResult',
  { scaleMode: ScaleMode.FULL_SCREEN, sound: 0, title: 'None', bottom: 0 },
  ResultPanel,
) {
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
    gpWin.visible = result !== Fail;
    gpLose.visible = result === Fail;
    this.putAside(gpLose);
    if (result !== Fail) this.fillRewards();
    this.playSign(isWon, () => this.onSign(isWon));
  }

  private onSign(isWon: boolean): void {
    const { options } = this;
    if (isWon) this.turnLight();
    options.topFinalyCb?.();
    if (this.result === Fail) {
      this.slideIn(this.gpLose, () => ask(options.failRewardCb, () => this.showBestPass(this.ue)));
    } else ask(options.cb1, () => this.playRewardAnim());
  }

  // Rewards

  private fillRewards(): void {
    const { reward, lsReward, sc } = this;
    if (!reward.length) {
      this.gpWin.alpha = 0;
      return;
    }
    this.putAside(this.gpReward);
    lsReward.itemRenderer = WidgetItemExReward2;
    lsReward.data = reward;
    tellOfItems(lsReward);
    const { paddingLeft, paddingRight, gap } = lsReward;
    sc.width = paddingLeft + paddingRight + ICON * reward.length + gap * (reward.length - 1);
  }

  playRewardAnim(): void {
    const { options, reward } = this;
    const finish = () => this.allAnimOver();
    options.rewardCb?.();
    if (!reward.length) {
      this.setTimeout(finish, null, NO_REWARD);
      return;
    }
    const onLast = () => ask(options.rewardAfterCb, finish);
    // none yet where the sign was over within its first frame, on a slow device: they come with their band
    const icons = this.lsReward.children as WidgetItemExReward2[];
    for (const icon of icons) icon.prepareHitAnim();
    this.slideIn(this.gpReward, icons.length ? noop : onLast);
    icons.forEach((icon, i) => {
      const isLast = i === icons.length - 1;
      icon.playFadeOut(i * APART, isLast ? onLast : undefined);
    });
  }
}

const ask = (mode: ((next: Next) => unknown) | undefined, next: Next): unknown => (mode ? mode(next) : next());
