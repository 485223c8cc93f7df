/** @namespace levelShop */
import { Collection } from '#engine/lists/collection';
import { widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { FlowList } from '#ui/animation/flowList';
import { checkIsAdv } from '#ui/device/adverts';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { Closed, checkShop, goodsOfTier, LEVELSHOP, LEVELSHOP_ERROR, rowOf, type Tier, tiersFor } from './tiers.ts';
import { WidgetLevelShopGoods } from './widgetLevelShopGoods.ts';
import { type LevelTier, WidgetLevelShopTab } from './widgetLevelShopTab.ts';

/** Where the player gains levels. */
const TO_LEVELS = 6;
const aside = { oy: 0, prop: { scaleX: 0.75, scaleY: 0.75 } };
const slots = [
  { viewPos: -1, ox: -188, ...aside },
  { viewPos: 0, ox: 0, oy: 0, prop: { scaleX: 1, scaleY: 1 } },
  { viewPos: 1, ox: 188, ...aside },
];

/** The tiers as a ring of cards, and below them what the middle one sells. */
export class LevelShop extends widget('LevelShop') {
  private readonly agent = new ViewAgent(this);
  private readonly flow = new FlowList(slots);
  private readonly tabs = new Collection<LevelTier>();
  private tiers: Tier[] = [];
  /** the last tier that the player had reached when he came */
  private initial?: number;
  private countdown?: number;
  private frames = 0;

  constructor() {
    super();
    this.flow.itemRenderer = WidgetLevelShopTab;
    Object.assign(this.flow, { left: 0, right: 0, top: 0, bottom: 0 });
    this.gpWidget.addChild(this.flow);
    this.lsClaim.itemRenderer = WidgetLevelShopGoods;
    this.flow.on('change', () => this.redraw());
    tap(this.bnLeft, () => this.turn(-1));
    tap(this.bnRight, () => this.turn(1));
    tap(this.bnGolevel, () => doForward(TO_LEVELS));
  }

  onCreate(): void {
    const { remote } = kuser;
    // A new level can add tiers, so the list is built again; new goods, below, only need a redraw
    // of the tiers that are there.
    this.agent.bindWithFunc(remote.source('level', 1), () => this.updateTiers());
    this.agent.bindWithFunc(remote.source(`shop.${LEVELSHOP}`), () => this.redraw(), false);
  }

  /** The carousel goes to its first tier when it stands. */
  onUpdate(): void {
    // The choice waits for the second update and is made once. Made on later updates too, it would
    // pull the player back from every card he turns to.
    if (this.frames > 1) return;
    this.frames++;
    if (this.frames > 1 && this.initial !== undefined) this.flow.selectedIndex = this.initial;
  }

  private turn(step: number): void {
    const { length } = this.tiers;
    // Adding the length keeps the remainder from going negative: from card 0 of 3, a step of -1
    // gives (0 - 1 + 3) % 3 = 2, the last card. Without tiers the remainder would be NaN, hence
    // the check.
    if (length) this.flow.selectedIndex = (this.flow.selectedIndex + step + length) % length;
  }

  private updateTiers(): void {
    const level = kuser.remote.fetch('level', 1);
    this.tiers = tiersFor(level);
    // Set once, so a level gained while the shop is open does not change the starting card. At
    // level 25 with tiers 10, 20 and 30 it is index 1; below the first tier it stays undefined.
    if (this.initial === undefined) {
      const last = this.tiers.findLastIndex((tier) => tier.level <= level);
      if (last >= 0) this.initial = last;
    }
    this.redraw();
  }

  /**
   * The mask follows the selected index and the error follows level and clock, so cards are made
   * anew in each redraw. The first row exists, as tiersFor makes a tier only from a row.
   */
  private tabOf({ level, cdatas }: Tier, index: number): LevelTier {
    const closed = checkShop(level);
    const errorStr = closed && LEVELSHOP_ERROR[closed];
    return { fid: cdatas[0].forward, level, errorStr, isMask: index !== this.flow.selectedIndex };
  }

  private redraw(): void {
    const { flow, tabs, tiers } = this;
    tabs.items = tiers.map((tier, i) => this.tabOf(tier, i));
    if (flow.dataProvider !== tabs) flow.dataProvider = tabs;
    // Without a tier at the selected index, both the goods and the error stay hidden.
    const tier = tiers[flow.selectedIndex];
    const closed = tier && checkShop(tier.level);
    this.gpShop.visible = !!tier && !closed;
    this.gpError.visible = !!closed;
    // Stopped before sell may start another: otherwise the ticks of the former tier would go on
    // writing its time into the label.
    this.agent.clearInterval(this.countdown);
    if (closed) {
      this.bnGolevel.visible = closed === Closed.tooLow;
      this.lbError.text = str(`lbLevelShopError${closed}`);
    } else if (tier) this.sell(tier);
  }

  private sell({ level }: Tier): void {
    // Goods for an advert are left out where checkIsAdv is false. Their index was set in
    // goodsOfTier, before this filter, so it still means the place in the whole list.
    const goods = goodsOfTier(level).filter((entry) => checkIsAdv() || !rowOf(entry)?.adv);
    this.lsClaim.data = goods;
    // All goods shown share the clock of the first one; with none, the end counts as 0 and the
    // label stays empty.
    const countDown = () => {
      const rest = (goods[0]?.time ?? 0) - getServerTime();
      this.lbTime.text = rest > 0 ? duration2dhms(rest) : '';
    };
    this.countdown = this.agent.setInterval(countDown, null, OneSecond);
    countDown();
  }
}
