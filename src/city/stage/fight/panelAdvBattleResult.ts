/** @namespace adventure */

import type { BattleRecord } from '#battle/record/record';
import { APART, ASIDE, ResultPanel } from '#battle/results/resultPanel';
import type { BestPass } from '#battle/vis/widgetBattleBestPass';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { sum } from '#framework/helpers/lists';
import { noop } from '#framework/helpers/shared';
import { kex } from '#framework/kex';
import { table } from '#framework/table';
import { ScaleMode } from '#ui/layers';
import { setViewStateData } from '#ui/locks';
import { panel } from '#ui/panel';
import { getTargetLocalVec2 } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { LevelBar } from '../../levelUp/levelBar.ts';
import { type Spoil, WidgetItemExReward2Act } from './widgetItemExReward2Act.ts';

/** More things than this take two lines. */
const IN_LINE = 6;
/**
 * Replaces the list's single line, and makes the group taller and moves the lower part to match.
 */
const TWO_LINES = { height: 300, bottom: 410, columns: 5, gap: 10 };
/**
 * Items whose usage in the table has this value fly; the others are only shown.
 */
const FLIES_INTO_BAG = 2;

interface Flying {
  pos: { x: number; y: number };
  data: ItemCount;
}

/** The end of a boss fight: what the player has learned and won, or who knows how to win it. */
export class PanelAdvBattleResult extends panel(
  'PanelAdvBattleResult',
  { scaleMode: ScaleMode.FULL_SCREEN, sound: 0, title: 'None', bottom: 0 },
  ResultPanel,
) {
  /** what flies into the bag when the player is back on his way */
  flyReward?: Flying[];
  /**
   * Exists only after a victory, as showGains creates it; hence the checks wherever it is used.
   */
  private levels?: LevelBar;

  constructor(
    readonly battleData: BattleRecord,
    readonly reward: readonly Spoil[] | null = null,
    readonly extraReward: readonly Spoil[] | null = null,
    readonly isLastStage = false,
    readonly ued?: BestPass,
    private readonly preLv = 1,
    private readonly preXp = 0,
  ) {
    super();
  }

  override onCreate(): void {
    const { win } = this.battleData;
    setViewStateData(this, win ? 1 : 0);
    this.gpWin.visible = win;
    this.gpLose.visible = !win;
    if (win) this.showGains();
    // The sign plays first in both cases. What follows it is either the chain of gains or the best
    // pass of someone else.
    this.playSign(win, () => (win ? this.onVictory() : this.showBestPass(this.ued)));
  }

  // Victory

  private showGains(): void {
    const { lsReward, gpReward, gains } = this;
    // Adds up all entries of one item: experience listed as 100 and again as 50 shows 150, and an
    // item that is not there shows 0.
    const countOf = (item: number) => sum(gains.map(([id, count]) => (id === item ? count : 0)));
    this.lbXpN.text = String(countOf(def.ITEM_USER_EXP));
    this.lbGoldN.text = String(countOf(def.ITEM_GOLD));
    // Experience and gold have labels of their own and would otherwise appear twice.
    const things = gains.filter(([id]) => id !== def.ITEM_USER_EXP && id !== def.ITEM_GOLD);
    lsReward.itemRenderer = WidgetItemExReward2Act;
    // Six things keep the one line; seven are laid out as five and two.
    if (things.length > IN_LINE) {
      const { height, bottom, columns, gap } = TWO_LINES;
      gpReward.height = height;
      this.gpBottom.verticalCenter = bottom;
      Object.assign(lsReward, { flow: 'tiles', columns, gap });
    }
    lsReward.data = things;
    // At the highest level there is nothing left to fill, so the bar starts empty and playExpAnim
    // passes over it.
    const xp = this.preLv >= def.MAXLV ? 0 : this.preXp;
    this.levels = new LevelBar(
      { bar: this.imp, end: this.impw, level: { label: this.lbLv, say: String } },
      this.preLv,
      xp,
    );
    this.gpExp.horizontalCenter = -ASIDE;
    this.gpXpAndGold.horizontalCenter = -ASIDE;
    this.putAside(gpReward);
    gpReward.visible = false; // its band is wider than the screen
  }

  private get gains(): Spoil[] {
    // When the SDK is in use and this check holds, the extra reward is left out; a missing reward
    // counts as empty.
    const isReviewed = config.useSdk && kex.is_available('is_aduit');
    return [...(this.reward ?? []), ...((!isReviewed && this.extraReward) || [])];
  }

  private onVictory(): void {
    this.turnLight();
    this.setTimeout(this.playExpAnim, this, 200);
  }

  private playExpAnim(): void {
    const { levels } = this;
    this.slideIn(this.gpXpAndGold);
    this.slideIn(this.gpExp);
    if (!levels || this.preLv >= def.MAXLV) {
      // The chain must go on without the bar, or the rewards and the end of the animation would
      // never come.
      this.playRewardAnim();
      return;
    }
    const to = levels.progress + levels.gain;
    // One whole unit takes 800 ms: progress 0.3 with a gain of 1.2 makes 1.5, which takes 1200 ms.
    // From 2.5 upwards the time stays at 2000 ms.
    levels.fill({ to, ms: Math.min(800 * to, 2000), wait: 300, done: () => this.playRewardAnim() });
  }

  private playRewardAnim(): void {
    const cells = this.lsReward.children as WidgetItemExReward2Act[];
    // The cells are prepared while their group is still hidden, so that none is seen in its
    // finished state first.
    for (const cell of cells) cell.prepareHitAnim();
    this.gpReward.visible = true;
    // With no cells the slide itself has to report the end; otherwise the last cell does, through
    // onShown. Either way it is reported once.
    this.slideIn(this.gpReward, cells.length ? noop : () => this.allAnimOver());
    cells.forEach((cell, i) => {
      const isLast = i === cells.length - 1;
      // Each cell starts APART later than the one before, so the last to start is the one that
      // reports.
      cell.playFadeOut(APART * i, isLast ? () => this.onShown(cells) : undefined);
    });
  }

  private onShown(cells: readonly WidgetItemExReward2Act[]): void {
    const layer = director.scene.layerFloat;
    this.flyReward = cells.flatMap((cell) => {
      const [id, count] = cell.data;
      if (table.get('item', id).usage !== FLIES_INTO_BAG) return [];
      // The place is measured now, with the cells shown, and in the coordinates of the floating
      // layer, so it still holds after this panel has closed.
      return { pos: getTargetLocalVec2(cell, layer), data: [id, count] as const };
    });
    this.allAnimOver();
  }

  override onDestroy(): void {
    super.onDestroy();
    // A bar still filling would otherwise call back and play the rewards on a destroyed panel.
    this.levels?.stop();
  }
}
