/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { DESIGN_WIDTH, director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { layInMiddle } from '../hubs/festivalPage.ts';
import type { HolidayBossManager } from './holidayBossManager.ts';
import { type Blow, bossesOf } from './records.ts';
import { WidgetHolidayBoss } from './widgetHolidayBoss.ts';

const HEIGHT = 1132;
const SLIDE = 500;
/** than the stage, so that no edge shows */
const WIDER = 1.02;

/** A page for each beast, side by side. */
export class TabHolidayBoss extends widget('TabHolidayBoss') {
  protected readonly agent = new ViewAgent(this);
  /**
   * In the order of bossesOf, so an index here is also the number of the page. Empty until the
   * first answer, which showBosses takes as the sign to build them.
   */
  readonly pages: WidgetHolidayBoss[] = [];
  /**
   * -1 until the first answer has chosen a page.
   */
  private current = -1;
  private isSliding = false;
  private isLoading = false;

  constructor(private readonly activity: HolidayBossManager) {
    super();
    // Hidden until select knows which neighbours there are.
    this.btnPre.visible = this.btnNext.visible = false;
    tap(this.btnPre, () => this.slide(this.current - 1));
    tap(this.btnNext, () => this.slide(this.current + 1));
  }

  onCreate(): void {
    layInMiddle(this, HEIGHT);
    // Dividing by the tab's own scale cancels it: at 0.8 the picture gets 1.275, and both together
    // give 1.02. It therefore has to follow layInMiddle.
    this.imStreet.scaleX = this.imStreet.scaleY = WIDER / this.scaleX;
    this.setLoading(true);
    this.query();
    const { activity } = this;
    activity.joinChannel(
      this,
      (blow) => this.onBlow(blow),
      () => this.query(),
    );
  }

  /**
   * Whoever leaves early would otherwise keep the loading display, and a running slide would still
   * call select on a tab that is gone.
   */
  onDestroy(): void {
    this.setLoading(false);
    this.stopSlide();
  }

  /**
   * Passes on changes only. Both the end of a query and onDestroy switch it off, and the second of
   * them must not do so again.
   */
  private setLoading(isLoading: boolean): void {
    if (isLoading !== this.isLoading) director.showLoad(isLoading);
    this.isLoading = isLoading;
  }

  private query(): void {
    this.activity.queryBoss(
      () => !this.destroyed && this.showBosses(),
      () => this.setLoading(false),
    );
  }

  /** Later answers only say how they are. */
  private showBosses(): void {
    const { activity, pages, gpContent } = this;
    if (pages.length) {
      for (const page of pages) page.updateBoss();
      return;
    }
    const bosses = bossesOf(activity);
    for (const boss of bosses) {
      const page = gpContent.addChild(new WidgetHolidayBoss(activity, boss));
      // `pages.length` is read before the push, so the pages lie at 0, one width, two widths and
      // so on.
      Object.assign(page, { x: DESIGN_WIDTH * pages.length, top: 0, bottom: 0 });
      pages.push(page);
    }
    // Opens at the first beast that still stands, or at the last one if all have fallen.
    const alive = bosses.findIndex(({ id }) => activity.isBossAlive(id));
    this.select(alive < 0 ? bosses.length - 1 : alive);
  }

  // Turning the pages

  slide(to: number): void {
    // Taps during a slide do nothing, nor does a step past either end.
    if (this.isSliding || !this.pages[to]) return;
    this.isSliding = true;
    // select hides all pages but one, so they must be shown again or the neighbour would slide in
    // unseen.
    for (const page of this.pages) page.visible = true;
    tween(this.gpContent)
      .to({ x: -DESIGN_WIDTH * to }, SLIDE, 'cubicInOut')
      .call(() => this.select(to));
  }

  private stopSlide(): void {
    removeTweens(this.gpContent);
    this.isSliding = false;
  }

  /**
   * Sets the final state at once, whether a slide has just ended or not. Since it stops a running
   * slide first, it may also be called in the middle of one.
   */
  private select(to: number): void {
    this.stopSlide();
    this.current = to;
    this.gpContent.x = -DESIGN_WIDTH * to;
    this.pages.forEach((page, i) => {
      page.visible = i === to;
    });
    this.btnPre.visible = to > 0;
    this.btnNext.visible = to < this.pages.length - 1;
  }

  // What others do

  onBlow({ id, hp, userId, nickName }: Blow): void {
    // `current` is taken here, before select changes it.
    const { activity, pages, current } = this;
    const boss = activity.bossData?.bosses[id];
    const page = pages.find(({ row }) => row.id === id);
    // One's own blows are left out, and so are those for a beast that has no state or no page.
    if (!boss || !page || userId === kuser.remote.data.userId) return;
    // The blow tells only what is left, so the damage must be worked out before the old value is
    // overwritten: from 1000 to 940 makes 60.
    const damage = boss.hp - hp;
    boss.hp = hp;
    if (hp <= 0) {
      activity.updateRedot();
      for (const other of pages) other.updateBoss(); // the next one can be fought now
      // Goes one page on from the one that is open, but not past the last.
      this.select(Math.min(current + 1, activity.totalBossNum - 1));
    }
    page.playHurt(nickName, damage);
  }
}
