/** @namespace rank */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import type { LeaderBoard } from '#player/boards/leaderBoard';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import { type TabClass, TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { openLadders } from './rankBoardMgr.ts';
import { TabRankBestHero } from './tabRankBestHero.ts';
import { TabRankGladiator } from './tabRankGladiator.ts';
import { TabRankLevel } from './tabRankLevel.ts';
import { TabRankPower } from './tabRankPower.ts';
import { TabRankRunicRob } from './tabRankRunicRob.ts';
import { TabRankStage } from './tabRankStage.ts';
import { TabRankTitle } from './tabRankTitle.ts';

/**
 * The board is handed to the page's constructor, and its redot marks the tab.
 */
type Tab = [name: string, page: TabClass, board: LeaderBoard];

/**
 * Built anew for each panel, so that the training ladders open at that moment are included. The
 * order here is the order of the tabs, and onCreate uses an index into it both to select and to
 * scroll.
 */
const tabs = (): Tab[] => [
  [getCStr('lbLevelRank', '等级排行'), TabRankLevel, kuser.levelBoard],
  [getCStr('lbPowerRank', '战力排行'), TabRankPower, kuser.powerBoard],
  [getCStr('lbTitleRank', '爵位排行'), TabRankTitle, kuser.titleRankBoard],
  [getCStr('lbGladiatoreRank', '竞技场排行'), TabRankGladiator, kuser.gladiatorBoard],
  [getCStr('lbGladiatoreRank2', '双队竞赛'), TabRankGladiator, kuser.gladiatorBoard2],
  [getCStr('lbStageRank', '关卡排行'), TabRankStage, kuser.worldStageBoard],
  [getCStr('lbStageType2', '镜像关卡'), TabRankStage, kuser.worldStageBoard2],
  [getCStr('lbBestHero', '最强武将'), TabRankBestHero, kuser.bestHeroBoard],
  ...openLadders().map(([kind, board]): Tab => [getCStr(`lbRob${kind}ScoreRank`, '雕文试炼'), TabRankRunicRob, board]),
];

/**
 * One tab's share of the strip, and so the step of an arrow.
 */
const TAB_WIDTH = 163;
/** So near to an end nothing is left to show there. */
const NEAR = 5;

/** All boards of the realm, a tab for each. */
export class PanelRank extends panel('PanelRank', { scaleMode: ScaleMode.SCALE, bottom: 0 }) {
  /** The key of the board that shows first. */
  constructor(private readonly board?: string) {
    super();
  }

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    const shown = tabs();
    const manager = new TabPageManager(this.tabBar, this.viewStack);
    for (const [name, Page, board] of shown) {
      // The last argument lists what the page is constructed with, which is why a tab class takes
      // nothing but its board.
      manager.addTabPage({ name, redotSrc: board.redot }, Page, false, null, [board]);
    }
    manager.validNow();
    // Without a key the first tab is taken. A key that no tab has, such as that of a training
    // ladder not open now, gives -1.
    const first = this.board ? shown.findIndex(([, , { board }]) => board === this.board) : 0;
    manager.onSelectTab(first);
    // The arrows depend on the position and on the end of the strip, so they are set again when it
    // scrolls and when the tabs change its width.
    this.scTab.on('change', this.showArrows, this);
    this.tabBar.on('resize', this.showArrows, this);
    // The arena has index 3, so the strip goes to 489. For -1 it goes by the width of all tabs
    // together.
    this.scTab.scrollH = TAB_WIDTH * (first < 0 ? shown.length : first);
    tap(this.bnLeft, () => this.turn(-1));
    tap(this.bnRight, () => this.turn(1));
    tap(this.bnClose, () => this.close());
  }

  private turn(way: number): void {
    const { scTab } = this;
    // Kept between 0 and the end: at 326 with an end of 400, a step to the right would give 489
    // and stops at 400.
    scTab.scrollH = Math.max(0, Math.min(scTab.scrollH + way * TAB_WIDTH, scTab.endH));
  }

  private showArrows(): void {
    const { scrollH, endH } = this.scTab;
    // At 3 the left arrow is hidden already, being less than NEAR from the start. If nothing can
    // scroll, both numbers are 0 and both arrows are hidden.
    this.bnLeft.visible = scrollH >= NEAR;
    this.bnRight.visible = scrollH <= endH - NEAR;
  }
}

// Whoever raises OPEN_RANK may pass the key of a board; without one the panel opens at its first
// tab.
when(def.OPEN_RANK, (board?: string) => director.scene.push(new PanelRank(board)));
