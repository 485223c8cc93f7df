/**
 * How the war has ended.
 *
 * @namespace battlefield
 */
import { tween } from '#engine/tween';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { showRewards } from '#ui/common/showRewards';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';
import { showScores } from './panelBattlefieldInfo.ts';
import { CAMP, EndReason } from './records.ts';

/**
 * A key without a value gives an empty list, so no rewards are shown.
 */
const rewardOf = (key: string): readonly ItemCount[] => getConst<readonly ItemCount[]>(key, []);

/**
 * Both panels are made with the same arguments in this order, so showEndPanel can pick either. A
 * winCamp of 0 is a draw.
 */
type Outcome = [own: number, enemy: number, winCamp: number, reason: number, ownCamp: number];

export class PanelBattlefieldFail extends panel('PanelBattlefieldFail') {
  private readonly outcome: Outcome;

  constructor(...outcome: Outcome) {
    super();
    this.outcome = outcome;
  }

  override onCreate(): void {
    sound.play(sounds.lost);
    const [own, enemy, winCamp, reason, ownCamp] = this.outcome;
    // The last argument says whether the own score is that of the blue side.
    showScores(this, own, enemy, ownCamp === CAMP.BLUE);
    showRewards(this.lsReward, rewardOf('WAR_UNION_LOSE_REWARD'));
    // The text names the loser and the outcome names the winner, so the two are crossed: a blue
    // victory shows the line for red.
    this.lbLose.text = str(winCamp === CAMP.BLUE ? 'lbBfLoseRed' : 'lbBfLoseBlue');
    // Each reason other than a fallen base reads as a defeat by score.
    this.lbReason.text = str(reason === EndReason.BASE_FELL ? 'lbBfOurBaseHp0' : 'lbBfOurScoreLowerThanEnemy');
  }
}

/**
 * Milliseconds that the opening takes.
 */
const GROWS = 1000;

/** For a victory, and for a draw. */
export class PanelBattlefieldFinish extends panel('PanelBattlefieldFinish') {
  private readonly outcome: Outcome;

  constructor(...outcome: Outcome) {
    super();
    this.outcome = outcome;
  }

  override onCreate(): void {
    sound.play(sounds.won);
    const [own, enemy, winCamp, reason, ownCamp] = this.outcome;
    showScores(this, own, enemy, ownCamp === CAMP.BLUE);
    // Neither camp as the winner means a draw. The label names the winning camp, which here is the
    // player's own.
    this.lbWin.text = str(winCamp === CAMP.BLUE ? 'lbBfWinBlue' : winCamp === CAMP.RED ? 'lbBfWinRed' : 'lbBfDraw');
    // A draw has no reason to give, so the whole group is hidden and the text set below stays
    // unseen.
    this.gpReason.visible = !!winCamp;
    this.lbReason.text = str(reason === EndReason.BASE_FELL ? 'lbBfEnemyBaseHp0' : 'lbBfOurScoreHigherThanEnemy');
    this.lbReward.text = str(winCamp ? 'lbBfRewardWin' : 'lbBfRewardDraw');
    // It must follow the same test as the label above, or the heading and the rewards would
    // disagree.
    showRewards(this.lsReward, rewardOf(winCamp ? 'WAR_UNION_WIN_REWARD' : 'WAR_UNION_DRAW_REWARD'));
  }

  /** In place of the usual way: a victory comes with a bounce. */
  override playAnimOpen(): void {
    // Read before the scale is set to 0, so that the panel grows to the size it had and not to a
    // fixed 1. The override replaces the usual opening, so it has to call onOpenFinish itself at
    // the end.
    const { scaleX, scaleY } = this;
    tween<View>(this)
      .set({ scaleX: 0, scaleY: 0 })
      .to({ scaleX, scaleY }, GROWS, 'elasticOut')
      .call(() => this.onOpenFinish());
  }
}
