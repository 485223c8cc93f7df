/** @namespace hdun */
import { PanelEmbattleHistoryDungeon } from '#battle/prelude/panelEmbattleHistoryDungeon';
import { showStars } from '#battle/prelude/stars';
import type { Button } from '#engine/display/button';
import { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { getArmyPower } from '#hero/properties/power';
import { WidgetItemHdun } from '#items/cells/markedCells';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { ScaleMode } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { getTargetLocalVec2, removeSelf, spanScreen } from '#ui/placing';
import { setPressBigger } from '#ui/pressBigger';
import { itemTap, tap, tapAloud } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { challenge } from './challenge.ts';
import { DFLOCK } from './locks.ts';
import { PanelHdBoard } from './panelHdBoard.ts';
import { PanelHdShop } from './panelHdShop.ts';
import { depthOf, type Island, islandsOf, type Page, pagesOf } from './river.ts';
import { battlesOf, type HistoryBattleRow, type Line, MOST_STARS, stageOf, starRecord, starsIn } from './rows.ts';
import {
  WidgetHistoryDungeon,
  WidgetHistoryDungeonBegin,
  WidgetHistoryDungeonEnd,
  WidgetHistoryMap,
  WidgetHistoryMapBegain,
  WidgetHistoryMapEnd,
} from './widgetHistoryDungeon.ts';

const MUSIC = 100014;
const BACK_BAR = -1;
const DIFFICULTIES = [1, 2, 3];
const STAR = 44;

const SCROLL = 500;
/** Each star sets off a moment after the one before it. */
const FLIGHT = { wait: 200, ms: 1000 };
const PULSE = { size: 1.2, up: 300, down: 200 };

/**
 * Which widget draws a page, by its `part`. The islands and the river beneath them are two lists,
 * so each kind of page has a widget in both.
 */
const ISLANDS = { palace: WidgetHistoryDungeonEnd, islands: WidgetHistoryDungeon, foot: WidgetHistoryDungeonBegin };
const RIVER = { palace: WidgetHistoryMapEnd, islands: WidgetHistoryMap, foot: WidgetHistoryMapBegain };

/** A line of the campaign: its battles lie on the river of stars, one above the other. */
export class PanelHistoryDungeon extends panel('PanelHistoryDungeon', {
  scaleMode: ScaleMode.FULL_SCREEN,
  bottom: BACK_BAR,
  sound: MUSIC,
  mask: false,
}) {
  /**
   * 0 stands for none yet, so the first call of selectDifficulty counts as a change and builds the
   * map.
   */
  difficulty = 0;
  /**
   * In the order of the battles, so the one that follows an island is at its index plus 1.
   */
  private islands: Island[] = [];
  /**
   * From the top of the map down, which puts the latest battles first.
   */
  private pages: Page[] = [];
  private chosen?: Island;

  /** `preStar`: he has just won this battle, which had brought so many stars before. */
  constructor(
    private readonly type: Line = 1,
    private readonly firstDifficulty = 1,
    private readonly firstBattle = -1,
    private readonly preStar = -1,
  ) {
    super({ title: `historyDungeon${type}` });
  }

  /** The river runs on below a notch. */
  override _onResize(): void {}

  override resize(): void {
    super.resize();
    const { gpUI } = this;
    spanScreen(gpUI);
    gpUI.top = director.notchSize;
    // The notch is taken off after gpUI has been spanned over the screen, and converted by the
    // scale: a notch of 60 at a scale of 2 takes 30.
    gpUI.height = (gpUI.height ?? 0) - director.notchSize / director.UIScale;
  }

  /**
   * Counted afresh from the record each time, so it includes new stars even while the number on
   * the screen is still held back.
   */
  private get starSum(): number {
    return starsIn(starRecord(this.type));
  }

  /** So many stars open a difficulty. */
  private starsFor(difficulty: number): number {
    // The list starts with difficulty 1 at index 0. A difficulty without an entry needs 0 stars
    // and is open.
    return getConst<readonly number[]>(`${DFLOCK}${this.type}`, [])[difficulty - 1] ?? 0;
  }

  override onCreate(): void {
    const { type, lsReward, lsMap, lsContent, scMap, scContent } = this;
    const { historyDungeon } = kuser;
    this.lbTips.text = str('lbHistoryAgainTips');
    // Counts first and stores the look afterwards: isWorthATry compares the stored day, so later
    // counts find no battle waiting today.
    historyDungeon.updateData();
    historyDungeon.writeLook();
    lsReward.itemRenderer = WidgetItemHdun;
    itemTap(lsReward, ({ item, itemRenderer }) => {
      hoverItem(itemRenderer, (item as { cdata: readonly [id: number] }).cdata[0]);
    });
    lsContent.rendererOf = ({ part }: Page) => ISLANDS[part];
    lsMap.rendererOf = ({ part }: Page) => RIVER[part];
    // The islands lead and the river follows, which keeps both lists in line. Only the islands'
    // scroller is listened to.
    scContent.on('change', () => {
      scMap.scrollV = scContent.scrollV;
    });
    this.wire();
    this.bind(historyDungeon[`shop${type}Up`], this.imDot, 'visible', (goods) => goods > 0);
    if (pub.language === 'en') this.imgStage.showing = false;
    // No scrolling here, because `open` chooses the island and jumps to it.
    this.selectDifficulty(this.firstDifficulty, false);
    this.showSum(this.starSum);
    this.open();
  }

  private wire(): void {
    const { type, gpDfSelect } = this;
    gpDfSelect.visible = false;
    for (const [difficulty, button] of numberedParts<Button>(this, 'bnDf', DIFFICULTIES)) {
      // This only greys the icon. The button can still be tapped, and selectDifficulty then tells
      // how many stars are needed.
      const isOpen = this.starSum >= this.starsFor(difficulty);
      button.icon = getIcon(`YZZL-ND0${difficulty}`, isOpen ? undefined : TAIL_GREY);
      tap(button, () => this.selectDifficulty(difficulty, true));
    }
    tap(this.bnChangeDf, () => {
      gpDfSelect.visible = !gpDfSelect.visible;
    });
    tap(this.bnBoard, () => director.scene.push(new PanelHdBoard(type)));
    tap(this.bnShop, () => director.scene.push(new PanelHdShop(type)));
    setPressBigger(this.gpMaxFlag, this.gpMaxFlag2);
    tapAloud(this.gpMaxFlag, () => this.goToFront());
    tap(this.btnFight, () => this.prepareFight());
  }

  private showSum(count: number): void {
    this.lbStars.text = String(count);
  }

  // The map

  private selectDifficulty(difficulty: number, scrolls: boolean): void {
    // Has three outcomes: too few stars bring a toast and leave everything as it is, the
    // difficulty already shown only closes the choice, and another one rebuilds islands and pages.
    const needed = this.starsFor(difficulty);
    const isNew = difficulty !== this.difficulty;
    if (isNew && this.starSum < needed) {
      toast('lbHistoryDungeonIsNotStar', needed);
      return;
    }
    this.gpDfSelect.visible = false;
    if (!isNew) return;
    this.difficulty = difficulty;
    this.imDf.source = `YZZL-ND0${difficulty}_png`;
    this.islands = islandsOf(battlesOf(this.type), difficulty);
    this.pages = pagesOf(this.islands, difficulty, (battle) => this.onSelectStage(battle));
    // Both lists get the same pages, so that each island has its stretch of river beneath it.
    this.lsContent.data = this.lsMap.data = this.pages;
    // Callers that pass false choose an island themselves.
    if (!scrolls) return;
    // The first battle that still lacks a star, or the last one if none does: progress of 3, 2, 0
    // leads to the second.
    const next = this.islands.find(({ progress }) => progress < MOST_STARS) ?? this.islands[this.islands.length - 1];
    this.select(next);
    this.scrollTo(next, false);
  }

  /** The place of that battle on the map, where it is chosen now. */
  onSelectStage(battle: number): number {
    const index = this.islands.findIndex(({ cdata }) => cdata.id === battle);
    // A battle that is not on this map, such as the default -1, gives 0 and changes no choice.
    if (index < 0) return 0;
    this.select(this.islands[index]);
    return index;
  }

  private select(island: Island): void {
    // Choosing the same island again neither redraws the details nor sends the event.
    if (island === this.chosen) return;
    if (this.chosen) this.chosen.isSelect = false;
    island.isSelect = true;
    this.chosen = island;
    this.showDetails(island);
    // Sent last, when `isSelect` and `chosen` already tell of the new island.
    dispatchEvent(def.events.hdunSelectChange);
  }

  /** To the middle of the screen, or as near as the ends of the map allow. */
  private scrollTo(island: Island, isSlow: boolean): void {
    const { scContent, pages, height } = this;
    // An island at depth 1819 on a height of 1280 gives 1819 - 640 = 1179. One at depth 500 would
    // give -140 and is held at 0.
    const scrollV = Math.max(0, depthOf(pages, island) - (height ?? director.height) / 2);
    // The goal is capped at the end of the map, so the tween does not aim beyond it.
    if (isSlow) tween(scContent).to({ scrollV: Math.min(scrollV, scContent.endV) }, SCROLL, 'cubicInOut');
    else scContent.scrollV = scrollV;
  }

  /** To the battle that is next. */
  private goToFront(): void {
    // The next battle may belong to another difficulty, so the map is switched before the island
    // is looked up in it.
    const { difficulty, id } = kuser.historyDungeon.getInitDungeon(this.type);
    this.selectDifficulty(difficulty, false);
    this.scrollTo(this.islands[this.onSelectStage(id)], true);
  }

  // The chosen battle

  private showDetails({ cdata, progress }: Island): void {
    const { type, gpStar } = this;
    const { embattle } = kuser;
    const { Army: armies, fixedReward } = stageOf(cdata);
    const power = type === 1 ? embattle.dsEmbattlePower : embattle.dsEmbattlePower2team;
    const isDone = progress >= MOST_STARS;
    this.lbStageNum.text = String(cdata.stageId);
    this.lbEnemyPower.text = num2str(sum(armies.map((army) => getArmyPower(army))));
    this.lbMinePower.text = str('lbHistoryDungeonMy', num2str(power.value));
    // With all stars the battle cannot be fought again from here. The tip about trying again shows
    // only with some stars, but not all.
    this.btnFight.visible = !isDone;
    this.imgPassed.visible = isDone;
    this.lbTips.visible = progress > 0 && !isDone;
    showStars(gpStar, progress, STAR);
    // Tier 0 belongs to the first star: with progress 2 the rewards of tiers 0 and 1 are marked as
    // received, while tier 2, with `gr_seal_3_png`, is still to come.
    this.lsReward.data = fixedReward.flatMap((reward, tier) =>
      reward.map((item) => ({ cdata: item, isGet: progress > tier, starUrl: `gr_seal_${tier + 1}_png` })),
    );
  }

  private prepareFight(): void {
    const { chosen, islands } = this;
    if (!chosen) return;
    const { cdata, progress } = chosen;
    // The last battle of a difficulty has none behind it and passes null.
    const next: HistoryBattleRow | null = islands[islands.indexOf(chosen) + 1]?.cdata ?? null;
    // The progress from before the fight travels through the scene and the result as `preStar`,
    // and `open` later compares it with the new one.
    const fight = () => challenge(cdata, next, progress);
    director.scene.push(new PanelEmbattleHistoryDungeon(progress, cdata, fight));
  }

  // Coming back from a victory

  private open(): void {
    const { preStar, starSum } = this;
    const index = this.onSelectStage(this.firstBattle);
    const island = this.islands[index];
    // There are no islands if the first difficulty could not be opened.
    if (!island) return;
    // onSelectStage has chosen already if it found the battle; otherwise the first island is
    // taken.
    if (!this.chosen) this.select(island);
    this.scrollTo(island, false);
    // Below 0 nobody comes from a victory, and the map simply rests there.
    if (preStar < 0) return;
    const won = island.progress - preStar;
    // The sum first shows what it was before: going from 1 star to 3, it stands 2 lower until the
    // copies land.
    if (won > 0) this.showSum(starSum - won);
    // The flight reads where the stars stand on their page, so it waits two frames. The panel may
    // have been closed by then.
    director.setFrameOut(2, () => {
      if (this.destroyed) return;
      if (won > 0) this.flyStars(island, preStar, () => this.countStars(() => this.goOn(index)));
      else if (index < this.islands.length - 1) this.goOn(index);
    });
  }

  /** The new ones leave their island for the sum of all. */
  private flyStars(island: Island, before: number, done: () => unknown): void {
    const { gpBegin, gpStars, lsContent, pages } = this;
    const page = lsContent.rendererAt(pages.findIndex(({ islands }) => islands.includes(island)));
    const enemy = page instanceof WidgetHistoryDungeon ? page.enemyOf(island) : undefined;
    // Without a drawn island there is nothing to fly, yet `done` has to run, or the sum would stay
    // too low and the map would not move on.
    if (!enemy) {
      done();
      return;
    }
    // Picks only the new stars. From 1 to 3 the slice is 0 to 2 and gives imStar3 and imStar2;
    // from 0 to 1 it is 2 to 3 and gives imStar1.
    const stars = [enemy.imStar3, enemy.imStar2, enemy.imStar1].slice(
      MOST_STARS - island.progress,
      MOST_STARS - before,
    );
    // Start and goal are both measured within gpBegin, the parent of the copies.
    const goal = getTargetLocalVec2(gpStars, gpBegin);
    stars.forEach((star, i) => {
      const { x, y } = getTargetLocalVec2(star, gpBegin);
      // Copies fly, while the stars on the island stay where they are.
      const copy = gpBegin.addChild(new Image());
      Object.assign(copy, { source: star.source, width: star.width, height: star.height, x, y });
      tween<Image>(copy)
        .wait(FLIGHT.wait * (i + 1))
        .to({ x: goal.x, y: goal.y }, FLIGHT.ms)
        .call(() => {
          removeSelf(copy);
          copy.destroy();
          // All flights last equally long and start in turn, so the last copy is also the last to
          // land, and `done` runs once. This relies on at least one new star, which `open` has
          // checked.
          if (i === stars.length - 1) done();
        });
    });
  }

  private countStars(done: () => unknown): void {
    this.showSum(this.starSum);
    tween(this.gpStars)
      .to({ scaleX: PULSE.size, scaleY: PULSE.size }, PULSE.up, 'cubicInOut')
      .to({ scaleX: 1, scaleY: 1 }, PULSE.down);
    // Runs at once, so the map moves on while the sum is still pulsing.
    done();
  }

  /** To the battle behind this one, or up to the next difficulty. */
  private goOn(index: number): void {
    const next = this.islands[index + 1];
    // Within the difficulty the map glides to the next island. At its end the next difficulty
    // opens only if there is one and the stars suffice; otherwise the map stays.
    if (next) {
      this.select(next);
      this.scrollTo(next, true);
    } else if (this.difficulty < DIFFICULTIES.length && this.starSum >= this.starsFor(this.difficulty + 1)) {
      // Passing true lets selectDifficulty choose the first unfinished battle there and jump to
      // it.
      this.selectDifficulty(this.difficulty + 1, true);
    }
  }
}
