/**
 * What the pages of a fund share, whatever they wear: the grade that can be had, what is in store, and what flies there.
 */
import type { Box } from '#engine/display/box';
import { Component } from '#engine/display/component';
import { Image } from '#engine/display/image';
import { showShare } from '#engine/display/showShare';
import type { Parts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { clamp } from '#framework/helpers/numbers';
import { randomInt } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { doPay } from '#player/purchase/doPay';
import { FlyTo } from '#ui/animation/flyTo';
import { getPayCdataByIds } from '#ui/costs/prices';
import { align, spanPage } from '#ui/placing';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { Fund, GradeState, SubState } from './fundRebate.ts';
import { type Grade, gradesOf } from './grades.ts';
import type { RebateRow } from './records.ts';

const SCROLL_AFTER = 100;
const [YELLOW, RED] = [0xf9ec00, 0xf41d1d];
const COUNTING = 800;
const DIAMONDS_IN_FLIGHT = 'icon_cost_gold_big_png';
/**
 * `fewest` and `most` bound the number of icons in one flight, and `delay` is the upper bound of
 * the random wait added to each icon's shrinking.
 */
const FLIGHT = { speed: 600, size: 64, fewest: 5, most: 10, delay: 500 };
/** Those that wait come first, then those ahead. */
const URGENCY = [SubState.waiting, SubState.ahead, SubState.claimed];

export interface Look {
  /** of the first grade, and of the others */
  banners: readonly [first: string, others: string];
  /** the key of its rules */
  rule: string;
}

const UNTIL = { [Fund.stages]: 'lbStageUp2n', [Fund.levels]: 'lbLevelUp2n' };

type Shared =
  | ('gp' | 'sc' | 'ls' | 'imBanner2' | 'bnHelp' | 'bnBuy' | 'bnClaim')
  | ('imDiamond' | 'imDiamond0' | 'blDiamondNum' | 'blCondition' | 'lbNum' | 'impw' | 'impb');

/**
 * Merged with the class below, this gives it typed access to the skin's parts without declaring
 * fields for them. Both skins the constructor accepts must therefore have these parts.
 */
export interface RebatePage extends Pick<Parts<'WidgetFundRebate'>, Shared> {}

/**
 * A subclass supplies the skin, the list and scrollTo. The base picks the grade in updateBns,
 * draws what is stored in updateProgress, and gets word of claimed milestones through store().
 */
export abstract class RebatePage extends Component {
  protected readonly agent = new ViewAgent(this);
  protected readonly grades: Grade[];
  /**
   * Icons that have not landed yet. Each takes itself out on landing, so onDestroy finds just
   * those still under way.
   */
  private readonly flying = new Map<Image, FlyTo>();
  /** the number that is shown while it runs up */
  private readonly counter = { value: 0 };
  /**
   * The grade on show, set by updateGrade. It stays on the last grade once all of them are done.
   */
  private grade?: Grade;

  constructor(
    skin: 'WidgetFundRebate' | 'WidgetRebate35_2',
    readonly type: Fund,
    private readonly look: Look,
  ) {
    super(skin);
    this.grades = gradesOf(type);
    // Must come after `grades` is assigned, since storeId reads the first row of the first grade.
    this.imDiamond.source = this.imDiamond0.source = getItemIcon(this.storeId, true);
    tap(this.bnHelp, () => director.scene.push(new PanelRule(look.rule)));
    tap(this.bnBuy, this.buy, this);
    tap(this.bnClaim, this.claim, this);
  }

  onCreate(): void {
    spanPage(this.gp);
    this.agent.setTimeout(this.scroll, this, SCROLL_AFTER);
    this.update();
  }

  /**
   * Flights and counting tweens are ended by hand, because their callbacks would otherwise reach
   * into a page that is gone.
   */
  onDestroy(): void {
    for (const [icon, flight] of this.flying) {
      flight.finish();
      icon.destroy();
    }
    this.flying.clear();
    this.stopCounting();
  }

  private get storeId(): number {
    return this.grades[0].rows[0].storeId;
  }

  /** What the milestones of a grade put in store. */
  private sum({ rows }: Grade, isCounted: (row: RebateRow) => boolean = () => true): number {
    const { storeId } = this;
    // A row that does not hold the stored item adds 0. If the stored id is 5, a `high` of [[5,
    // 100], [9, 2]] adds 100.
    const storedBy = ({ high }: RebateRow) => high.find(([id]) => id === storeId)?.[1] ?? 0;
    return rows.filter(isCounted).reduce((sum, row) => sum + storedBy(row), 0);
  }

  /**
   * The index runs across the rows of all grades laid end to end: when the first grade has three
   * rows, the first row of the second has index 3. With nothing to look for it stays at 0.
   */
  private scroll(): void {
    const rows = this.grades.flatMap(({ rows }) => rows);
    const states = rows.map(({ id }) => kuser.fundRebate.subStates[this.type][id]);
    const first = URGENCY.find((state) => states.includes(state));
    this.scrollTo(first ? states.indexOf(first) : 0, rows.length);
  }

  /** Shows this one of so many milestones. */
  protected abstract scrollTo(index: number, count: number): void;

  /**
   * The order matters: updateBns sets the grade that updateProgress measures, and without a grade
   * the latter returns at once.
   */
  private update(): void {
    this.updateBns();
    this.updateProgress();
  }

  private updateBns(): void {
    const { agent, type } = this;
    const { gradeStates } = kuser.fundRebate;
    agent.clearBind();
    // The first grade that is not done is current, so with grade 1 done and grade 2 for sale it is
    // grade 2. When all are done, the last grade remains on show without the diamond and without
    // buttons.
    const current = this.grades.find(({ grade }) => gradeStates[type][grade].value !== GradeState.done);
    this.updateGrade(current ?? this.grades[this.grades.length - 1]);
    this.imDiamond.visible = !!current;
    const source = current && gradeStates[type][current.grade];
    const state = source?.value;
    const isOpen = state === GradeState.forSale || state === GradeState.waiting;
    this.bnBuy.visible = state === GradeState.forSale;
    this.bnClaim.visible = state === GradeState.waiting;
    this.showOffer(isOpen ? current : undefined);
    // The callback comes back here through update() and binds anew, so running it during the
    // binding would recurse; hence the false. Only a grade for sale or waiting is watched.
    if (source && isOpen) agent.bindWithFunc(source, () => this.update(), false);
  }

  /** A grade that can be bought or claimed, or none. */
  protected showOffer(_grade: Grade | undefined): void {}

  /**
   * Banner, sum and condition depend on the grade alone, so nothing is redone while it stays the
   * same.
   */
  private updateGrade(grade: Grade): void {
    if (grade === this.grade) return;
    this.grade = grade;
    this.imBanner2.source = this.look.banners[grade.grade === 1 ? 0 : 1];
    this.blDiamondNum.text = `${this.sum(grade)}`;
    // The largest cnt is taken, so the result does not depend on the order of the rows.
    this.blCondition.text = this.conditionOf(Math.max(...grade.rows.map(({ cnt }) => cnt)));
  }

  /** What its last milestone asks for. */
  protected conditionOf(most: number): string {
    return str(UNTIL[this.type], most);
  }

  // What is in store

  private updateProgress(isAnimated = false): void {
    const { grade, grades, type, impw, impb, counter } = this;
    if (!grade) return;
    // A count still running would go on writing its own values over those set below.
    this.stopCounting();
    const { subStates, gradeStates } = kuser.fundRebate;
    const isClaimed = ({ id }: { id: number }) => subStates[type][id] === SubState.claimed;
    // Claimed milestones of later grades count as well, so the sum can exceed the total. With 100
    // claimed here, 50 claimed in the next grade and a total of 100, the label reads 150/100 in
    // red.
    const stored = grades.slice(grades.indexOf(grade)).reduce((sum, one) => sum + this.sum(one, isClaimed), 0);
    const total = this.sum(grade);
    // A grade that stores nothing has a total of 0; the check avoids dividing by it. The clamp
    // keeps the bar within its width when more is stored than the total.
    const share = total ? clamp(stored / total, 0, 1) : 0;
    const { width, height } = impb;
    showShare(impw, share);
    // Created once and then kept, because the tweens run on this very object and stopCounting
    // finds them by it.
    impb.clipRect ??= { x: 0, y: 0, width: 0, height };
    if (isAnimated) {
      // The bar starts from its present width. The buttons are looked at again only when it has
      // arrived.
      tween(impb.clipRect)
        .to({ width: width * share }, COUNTING)
        .call(() => this.updateBns());
      tween(counter)
        .to({ value: stored }, COUNTING)
        .onChange(() => this.showCount(total));
      return;
    }
    impb.clipRect.width = width * share;
    counter.value = stored;
    this.showCount(total);
    // A grade on show is done only when all are, since updateBns prefers any that is not. The
    // words then replace the count just written.
    if (gradeStates[type][grade.grade].value !== GradeState.done) return;
    this.lbNum.text = getCStr('lbAllClaimed', '');
    this.lbNum.textColor = YELLOW;
  }

  private showCount(total: number): void {
    // While the tween runs, the value passes through fractions: 47.6 is shown as 47.
    const stored = Math.floor(this.counter.value);
    this.lbNum.text = `${stored}/${total}`;
    this.lbNum.textColor = stored > total ? RED : YELLOW;
  }

  private stopCounting(): void {
    removeTweens(this.counter);
    // The clip rectangle does not exist until updateProgress has run for the first time.
    if (this.impb.clipRect) removeTweens(this.impb.clipRect);
  }

  /** A milestone was claimed: what it has put in store flies into the counter. */
  protected store(from?: Box): void {
    // The call may come after the page has left the stage, and then there is nothing to draw.
    if (!this.onStage) return;
    // Without a place to start from, the page is brought up to date at once. With one, the count
    // waits for the first icon to land.
    if (!from) this.update();
    const count = from ? randomInt(FLIGHT.fewest, FLIGHT.most) : 0;
    for (let i = 0; i < count; i++) this.flyDiamond(from as Box, randomInt(0, FLIGHT.delay), i === 0);
  }

  private flyDiamond(from: Box, delay: number, isFirst: boolean): void {
    const { gp, lbNum, storeId } = this;
    const icon = gp.addChild(new Image());
    const source = storeId === def.ITEM_DIAMOND ? DIAMONDS_IN_FLIGHT : getItemIcon(storeId);
    Object.assign(icon, { source, width: FLIGHT.size, height: FLIGHT.size });
    align(icon, from);
    // A random spot within the label, turned into the coordinates of `gp`, the icon's parent, so
    // that the icons do not all land on one point.
    const { x, y } = gp.toLocal({ x: Math.random() * lbNum.width, y: Math.random() * lbNum.height }, lbNum);
    const flight = FlyTo.flyToPos(icon, x, y, FLIGHT.speed);
    this.flying.set(icon, flight);
    // With a flight time of 0.8, half is 400: the icon waits 400 plus its delay, then shrinks and
    // fades for another 400.
    const half = 500 * flight.time;
    tween(icon)
      .wait(half + delay)
      .to({ scaleX: 0.2, scaleY: 0.2, alpha: 0.4 }, half)
      .call(() => {
        this.flying.delete(icon);
        icon.destroy();
        // One icon alone starts the count, since each further call would stop and restart it. It
        // is the first one created, which need not be the first to land.
        if (isFirst) this.updateProgress(true);
      });
  }

  // Taking it out

  /** Whether he may have it; if not, he is told. */
  protected isEntitled(_grade: Grade): boolean {
    return true;
  }

  private buy(): void {
    const { grade, type } = this;
    if (!grade || !this.isEntitled(grade)) return;
    const pay = getPayCdataByIds(grade.rids);
    // Type 1 and grade 2 give the name 1_2, hence the charge type fundRebate_1_2 and the entry
    // fundRebate1_2, which has no underscore before the type.
    const name = `${type}_${grade.grade}`;
    if (pay) doPay({ payId: pay.id, chargeType: `fundRebate_${name}`, entry: `fundRebate${name}` });
  }

  private claim(): void {
    const { grade, type } = this;
    if (!grade || !this.isEntitled(grade)) return;
    requestOnce(route.fundRebateClaimGrade, { type, grade: grade.grade }, ({ code }) => {
      // A code other than 0 leaves the page as it was. The reply may also arrive after the page
      // has left the stage.
      if (!code && this.onStage) this.update();
    });
  }
}
