/** What the panels of all ladders tell: the player's place, his fights, the season, and the road of boxes. */
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { spanScreen } from '#ui/placing';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { duration2ActShow } from '#ui/texts/remainingTime';
import { View } from '#ui/view';
import { type LadderKind, rowOf } from './ladders.ts';
import { PanelTraningBuyCount } from './panelTraningBuyCount.ts';
import type { Opponent } from './raid.ts';

/**
 * The parts that the code below touches. The skin of each ladder panel has to have them under
 * these names.
 */
type Shared =
  | 'gpAll'
  | 'lbScore'
  | 'lbMyRank'
  | 'blPower'
  | 'lbTips'
  | 'lbTime'
  | 'lbTimes'
  | 'btnAdd'
  | 'btnRank'
  | 'btnRankReward'
  | 'bnRefresh'
  | 'widgetProgress';

/**
 * Merges with the class of the same name, which gives it the types of the skin's parts without
 * declaring fields that would overwrite them.
 */
export interface LadderPanel extends Pick<Parts<'PanelTraining'>, Shared> {}

export class LadderPanel extends View {
  /**
   * declare creates no field, so a value supplied by a subclass is not reset to undefined. Both
   * must be set before open runs, as every source and row is looked up by them.
   */
  declare readonly season: number;
  declare readonly type: LadderKind;

  /** Who may be fought. */
  protected showOpponents(_opponents: readonly Opponent[]): void {}

  override resize(): void {
    super.resize();
    // The part may not exist yet when the first resize comes.
    if (this.gpAll) spanScreen(this.gpAll);
  }

  /**
   * To be called by the subclass once the skin's parts are there. It fills what is known at once
   * and binds the rest to its sources, so that later changes redraw only their own part.
   */
  protected open(rules: Box): void {
    const { type, season } = this;
    const { dsCounters, upMaxs } = kuser.training;
    const { remote, embattle } = kuser;
    // Place and score stay empty until the board has answered in askForPlace.
    this.lbMyRank.text = this.lbScore.text = '';
    this.blPower.text = str('lbPower', num2str(embattle.dsEmbattlePower.value));
    tap(this.btnAdd, () => director.scene.push(new PanelTraningBuyCount(season, type)));
    tap(this.bnRefresh, this.onRefresh, this);
    tap(this.btnRank, this.onTapRank, this);
    tap(this.btnRankReward, this.onTapRankReward, this);
    tap(rules, () => director.scene.push(new PanelRule(rowOf(season, type).helpStrId)));
    // The binding reacts when the season's end itself changes; the interval counts down in
    // between.
    this.bindWithFunc(remote.source(`training.${type}.endTime`, 0), () => this.onTimer());
    this.setInterval(this.onTimer, this, OneSecond);
    this.bindWithFunc(remote.source(`training.${type}.winNum`, 0), (wins) => {
      this.lbTips.text = str('lbTrainingWin', wins);
      this.askForPlace(); // whoever has won without watching has never left
    });
    // The label shows both the fights left and their limit, so a change of either has to redraw
    // it.
    for (const source of [upMaxs[type], dsCounters[type]]) this.bindWithFunc(source, () => this.updateCounter());
    this.bindWithFunc(remote.source(`training.${type}.enemyDict`, {}), () => this.updateEnemy());
    this.widgetProgress.setType(season, type);
  }

  onTapRank(): void {
    kuser.training.openRank(this.type);
  }

  onTapRankReward(): void {
    kuser.training.openRankReward(this.type);
  }

  onRefresh(): void {
    // The reply is not used here: new rivals show up when enemyDict changes, through the binding
    // made in open.
    requestOnce(route.trainingRefresh, { type: this.type });
  }

  updateCounter(): void {
    const { dsCounters, upMaxs } = kuser.training;
    this.lbTimes.text = str('bt4TreasureTimes', dsCounters[this.type].value, upMaxs[this.type].value);
  }

  updateEnemy(): void {
    const { season, type } = this;
    // Only the user ids are handed on. Score and defeat stay in the record, to be looked up by
    // whoever shows the opponent.
    const opponents = Object.keys(kuser.remote.fetch(`training.${type}.enemyDict`, {}));
    this.showOpponents(opponents.map((uid) => ({ uid, season, type })));
  }

  onTimer(): void {
    const rest = kuser.remote.fetch(`training.${this.type}.endTime`, 0) - getServerTime();
    // Held at 0, since the end may have passed or not be known yet: a missing endTime counts as 0
    // and would give a large negative rest.
    this.lbTime.text = str('lbActivityShowTime', duration2ActShow(Math.max(0, rest)));
  }

  private askForPlace(): void {
    const board = kuser.training.leadBoards[this.type];
    board.request(0, () => {
      // The panel may have been closed while the board was on its way.
      if (this.destroyed) return;
      // Who has no entry gets the text for no rank and a score of 0.
      const [own] = board.myLadders;
      this.lbMyRank.text = own ? str('lbGlobalRank', own.pos) : str('lbNoRankRecord');
      this.lbScore.text = str('lbNumOneScore', own?.val ?? 0);
    });
  }
}
