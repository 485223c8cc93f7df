/**
 * The days on the bar, and what waits there.
 *
 * @namespace campaign
 */
import { type Offer, offersOf } from '#activity/offers/offers';
import { Image } from '#engine/display/image';
import { row, widget } from '#engine/skins/skinned';
import { clamp } from '#framework/helpers/numbers';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tapAloud } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { ViewAgent } from '#ui/viewAgent';
import type { Posts } from './records.ts';

/** Where the first day stands, how far it is to the next one, and from where on the bar is filled. */
const [FIRST, STEP, BEGIN] = [95, 140, 42];
const TOP = { tick: 88, reward: 6, day: 131 };
const [ENDS, RIM, IN_VIEW] = [130, 16, 400];
/**
 * The delay given to the timer before the bar scrolls to the place reached.
 */
const SCROLLS = 100;

/** Those of some things are drawn larger. */
const isLarge = (id: number): boolean => (id >= 20001 && id <= 20016) || (id >= 22001 && id <= 22007);

interface Milestone {
  /**
   * False when the cell is built; updateProgress sets it from the posts, with `day` as the key.
   */
  claimed: boolean;
  day: number;
  reward: ItemCount;
}

export class WgtSeriesReward extends row<Milestone>()('WgtSeriesReward') {
  override dataChanged(): void {
    const { claimed, reward } = this.data;
    const [id, count] = reward;
    this.imClaimed.visible = claimed;
    this.imIcon.source = getItemIcon(id);
    this.imIcon.scaleX = this.imIcon.scaleY = isLarge(id) ? 0.85 : 0.95;
    // A single piece shows no number; from two on the count is shortened by num2str.
    this.lbCnt.text = count > 1 ? num2str(count) : '';
  }
}

export class WgtSeriesDay extends row<number>()('WgtSeriesDay') {
  override dataChanged(): void {
    this.lb.text = str('lbSeriesDay2', this.data);
  }
}

export class WidgetSeriesProgress extends widget('WidgetSeriesProgress') {
  private readonly agent = new ViewAgent(this);
  private milestones: Offer[] = [];
  private rewards: WgtSeriesReward[] = [];
  private isSeen = false;

  setActivityId(activity: number): void {
    // A second call would add every cell again on top of the first ones, so the built rewards
    // serve as the sign that the work is done.
    if (this.rewards.length) return; // the page is seen again
    // The filter gives a new array, so sorting it leaves what offersOf returned in its own order.
    // widthFor relies on the days rising.
    this.milestones = offersOf(activity)
      .filter(({ show }) => show)
      .sort((a, b) => (a.day ?? 0) - (b.day ?? 0));
    for (const [i, { day = 0, rewards = [] }] of this.milestones.entries()) {
      const x = FIRST + STEP * i;
      const tick = Object.assign(new Image(), { source: 'SWZS-JDT02_png', anchorX: 4, x, y: TOP.tick });
      // At index 0 the ticks lie beneath the cells and labels, which are added on top.
      this.gp.addChildAt(tick, 0);
      const cell = this.gp.addChild(new WgtSeriesReward());
      cell.data = { claimed: false, day, reward: rewards[0] };
      // The anchor is half the width, so the cell's middle stands at x, right over its tick.
      Object.assign(cell, { anchorX: cell.width / 2, x, y: TOP.reward });
      tapAloud(cell, () => setHover(cell, new HoverItem(rewards[0][0])));
      this.rewards.push(cell);
      const label = this.gp.addChild(new WgtSeriesDay());
      label.data = day;
      Object.assign(label, { anchorX: label.width / 2, x, y: TOP.day });
    }
    // Grows by one STEP for each milestone: with three it is 95 + 420 - 130 = 385.
    this.gpProgress.width = FIRST + STEP * this.milestones.length - ENDS;
    this.fill(0);
  }

  private fill(width: number): void {
    const { height } = this.gpProgress;
    this.imProgress.clipRect = { x: 0, y: 0, width, height };
  }

  /** To the last one that is reached, and the part of the way to the next one. */
  private widthFor(reached: number): number {
    const days = this.milestones.map(({ day = 0 }) => day);
    const [first = 1] = days;
    // The stretch before the first day is BEGIN wide, whatever number that day has: 2 of 4 days
    // fill 21.
    if (reached <= first) return (reached / first) * BEGIN;
    if (reached > (days.at(-1) ?? 0)) return this.gp.width - RIM;
    // Days 1, 3, 7 with 5 reached: next is 2, from 3 to 7 is half done, so 42 + 140 * (1 + 0.5) =
    // 252. The day before next is always below `reached`, so the divisor can't be zero, even if a
    // day occurs twice.
    const next = days.findIndex((day) => day >= reached);
    const [from, to] = [days[next - 1], days[next]];
    return BEGIN + STEP * (next - 1 + (reached - from) / (to - from));
  }

  updateProgress(reached: number, posts: Posts): void {
    const width = this.widthFor(reached);
    this.fill(width);
    for (const cell of this.rewards) {
      const claimed = !!posts[cell.data.day]?.isClaim;
      // A new object goes in only where the mark has changed; the other cells keep their data.
      if (claimed !== cell.data.claimed) cell.data = { ...cell.data, claimed };
    }
    // Only the first update scrolls; later ones leave the bar where the player has moved it.
    if (this.isSeen) return;
    this.isSeen = true;
    const { gp, sc } = this;
    const scroll = () => {
      // Keeps the end of the filled part 400 from the left edge: a width of 602 scrolls by 202,
      // one of 252 stays at 0. The outer bound stops at the end of the content, and is 0 if
      // everything fits.
      sc.scrollH = clamp(width - IN_VIEW, 0, Math.max(0, gp.width - sc.width));
    };
    this.agent.setTimeout(scroll, null, SCROLLS);
  }
}
