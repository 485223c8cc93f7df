/** @namespace campaign */
import { PanelCampaign } from '#activity/hubs/panelCampaign';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { PanelRecruitActivityLog } from '#activity/logs/panelLog';
import { StateEnum } from '#activity/model/activityTimes';
import { shareAlong } from '#activity/offers/shareAlong';
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { showShare } from '#engine/display/showShare';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, removeEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { NAME_SIZE, WidgetItemExReward3 } from '#items/cells/namedCells';
import { costOf, RECRUIT_TYPE } from '#summon/pools';
import { poolRow } from '#summon/prices';
import { RecruitPlugin } from '#summon/recruitPlugin';
import { PanelPreview, VIEW_TYPE } from '#summon/wishes/panelPreview';
import { findAncestor } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { getDisscountLabel } from '#ui/texts/discounts';
import type { TitleRecord, View } from '#ui/view';
import { IrRecruitProgressReward } from './irRecruitProgressReward.ts';
import { PanelRecruitActivityReward } from './panelRecruitActivityReward.ts';
import { PanelRecruitActivityShop } from './panelRecruitActivityShop.ts';
import type { RecruitActivity, RecruitMgrAct } from './recruitActivity.ts';
import { milestonesOf } from './rows.ts';
import { Showcase } from './showcase.ts';
import { tellOfRewards } from './tellOfReward.ts';

/**
 * By the type of the pool. A type that is not listed leaves both pictures of the page without a
 * source.
 */
const PICTURES: Readonly<Record<number, readonly [title: string, name: string]>> = {
  [RECRUIT_TYPE.ACT_Hero]: ['HD-SJZH-TPWR_png', 'act_sjzz_title_1_png'],
  [RECRUIT_TYPE.ACT_Equip]: ['HD-SZZH-TPWR_png', 'act_sjzz_title_2_png'],
  [RECRUIT_TYPE.ACT_Runic]: ['HD-DWZH-TPWR_png', 'act_sjzz_title_3_png'],
  [RECRUIT_TYPE.Act_Gem]: ['HD-BSZH-TPWR_png', 'act_sjzz_title_4_png'],
};

/** Of the strip: how long each of its things is on the way, and how many come again so that its end looks like its beginning. */
const STRIP = { msEach: 2000, again: 12 };

/** Of the page: what lies above and below the moon's place, how high the floating things are, and where their middle is. */
const STAGE = { above: 180, below: 560, drawn: 450, middle: 25, largest: 1.25 };

/**
 * The page of one event, alone or as a tab of a hub. `onCreate` wires the buttons and bindings,
 * `initData` fills in what the pool row and the settings say, and pulls are left to the
 * `RecruitPlugin`. The timer, the showcase and the plugin are held in fields because they have to
 * be replaced or ended later.
 */
export class PanelRecruitActivity extends campaignPage('PanelRecruitActivity2') {
  private readonly act: RecruitActivity;
  private plugin?: RecruitPlugin;
  private showcase?: Showcase;
  private countdown?: number;
  private giveHeadBack?: () => void;
  constructor(activity: RecruitActivity | RecruitMgrAct) {
    super();
    // A group is asked once, here. The page then keeps that event, even when the next one of the
    // group begins while it is open.
    this.act = 'getAct' in activity ? activity.getAct() : activity;
    this.gpUI.on('resize', () => this.fitStage());
  }

  /** Whoever stands before the moon is as large as it is. What goes from edge to edge of a hub ends with the panel. */
  private fitStage(): void {
    const { width, height } = this.gpUI;
    if (this.isView) this.gpUI.clipRect = { x: 0, y: 0, width, height };
    // At a height of 1190 the room is 450, the scale 1 and `gpShow.y` 25 - 225 = -200. At 1400 the
    // room is 660, the scale stops at 1.25 and y becomes 25 - 330 / 1.25 = -239. Half the room is
    // divided by the scale because y is counted in scaled units.
    const room = height - STAGE.above - STAGE.below;
    const scale = Math.min(STAGE.largest, room / STAGE.drawn);
    Object.assign(this.gpStage, { scaleX: scale, scaleY: scale });
    this.gpShow.y = STAGE.middle - room / 2 / scale;
  }

  private get settings() {
    return this.act.cdata.customCfg ?? {};
  }

  private get row() {
    return poolRow(this.act.poolId);
  }

  override onCreate(): void {
    super.onCreate();
    const { act, agent, settings } = this;
    const { rule } = settings;
    const open = (button: Box, make: () => View) => tap(button, () => director.scene.push(make()));
    open(this.bnLog, () => new PanelRecruitActivityLog(act));
    open(this.bnShop, () => new PanelRecruitActivityShop(act));
    open(this.bnHelp, () => new PanelRule(rule ?? ''));
    open(this.gpProb, () => new PanelPreview(VIEW_TYPE.HERO, act.poolId));
    open(this.gpChest, () => new PanelRecruitActivityReward(act, act.poolId));
    // Without a rule text in the settings there is nothing to open, so the button is hidden.
    this.bnHelp.showing = !!rule;
    const dot = new Redot();
    dot.install(this.bnShop);
    agent.bind(act.upShop, dot, 'value');
    this.lsReward.itemRenderer = WidgetItemExReward3;
    tellOfRewards(this.lsReward);
    this.fitStage();
    this.createMilestones();
    this.initData();
    // Bound to the record, so the bar follows new pulls without anyone calling `updateBox` after
    // them.
    agent.bindWithFunc(act.source('record.count', 0), () => this.updateBox());
    this.createPulls();
  }

  /**
   * The event listener and the tweens would go on calling into a page that is gone. Both `?.` are
   * for a page that ends before the showcase or the plugin was made.
   */
  onDestroy(): void {
    removeEventListener(def.RECUIT_ACTIVITY, this.onRecruit, this);
    removeTweens(this.lsReward);
    this.showcase?.close();
    this.plugin?.destroy();
  }

  // The head bar of the hub

  /** Until another tab is chosen. */
  takeHead(title: TitleRecord): void {
    const hub = findAncestor(this, PanelCampaign);
    const before = hub?.config.title;
    // Outside a hub, or in one without a title, the head stays as it is and `unSelect` has nothing
    // to undo.
    if (!hub || !before) return;
    hub.setTitle(title);
    this.giveHeadBack = () => hub.setTitle(before);
  }

  unSelect(): void {
    this.giveHeadBack?.();
    // Forgotten after use, so a second `unSelect` does not put an old title over that of another
    // tab.
    this.giveHeadBack = undefined;
  }

  // What is shown

  initData(): void {
    const { act, row, gpReward, imRebate2, lsReward } = this;
    const { discount, showRewardArr = [] } = row;
    // A running event counts down to its end, any other one to its beginning.
    if (act.state === StateEnum.ACTIVE) this.setStartTime();
    else this.setEndTime();
    [this.imTitle.source, this.imRewardName.source] = PICTURES[row.type] ?? [];
    this.gpTabName.visible = false;
    this.updateShow();
    const things = showRewardArr.map((id) => [id, 1, 0, Ground.dark, NAME_SIZE]);
    // 20 things make 32 cells, the last 12 being the first 12 again. With only 5 things all 5 are
    // repeated, which makes 10 cells.
    lsReward.data = [...things, ...things.slice(0, STRIP.again)];
    imRebate2.visible = !!discount;
    imRebate2.source = discount ? getDisscountLabel(discount) : undefined;
    gpReward.clipRect = { x: 0, y: 0, width: gpReward.width, height: gpReward.height };
    // `moveStrip` measures the places of the cells, so it waits for two deferred calls after the
    // data was set. The page may be gone by then, which is why `moveStrip` looks at `destroyed`
    // and `onStage` first.
    if (things.length) clock.callLater(() => clock.callLater(() => this.moveStrip(things.length)));
    addEventListener(def.RECUIT_ACTIVITY, this.onRecruit, this);
  }

  /** Those that pass by come again at its end, and there it begins anew. */
  private moveStrip(things: number): void {
    const { lsReward, gpReward } = this;
    if (this.destroyed || !this.onStage) return;
    gpReward.clipRect = { x: 0, y: 0, width: gpReward.width, height: gpReward.height };
    // The cell at index `things` is the copy of the first one, so the distance between the two is
    // one full round. With 20 things whose cells lie 100 apart, the strip moves by -2000 times its
    // scale in 40 seconds, and the jump back to 0 shows the same picture.
    const [first, again] = [0, things].map((place) => lsReward.rendererAt(place)?.x ?? 0);
    tween(lsReward)
      .set({ x: 0 })
      .to({ x: (first - again) * lsReward.scaleX }, things * STRIP.msEach)
      .loop();
  }

  updateShow(): void {
    const { show = [], suit } = this.settings;
    // The old showcase has to stop its movements before the new one takes over the same parts of
    // the stage.
    this.showcase?.close();
    this.showcase = new Showcase(this, this.agent, this.row.type, show, suit);
    this.showcase.open();
  }

  // How long it lasts

  setStartTime(): void {
    // When `showTime` is reached, `setEndTime` takes over. If `beginTime` lies in the past by
    // then, as it does after a run, the label says that it is over.
    this.countDown(this.act.showTime, 'lbRecruitActivityTime', () => this.setEndTime());
  }

  setEndTime(): void {
    this.countDown(this.act.beginTime, 'lbRecruitActivityNextTime', () => this.setStartTime());
  }

  /** By its own seconds, from what is left now. */
  private countDown(moment: number, key: string, then: () => void): void {
    const { agent, lbTime } = this;
    // Both countdowns write to the same label, so the one before is stopped first.
    agent.clearInterval(this.countdown);
    let rest = moment - getServerTime();
    // Written as a negation so that a missing moment, which makes `rest` NaN, also counts as over.
    if (!(rest > 0)) {
      lbTime.text = str('lbRecruitActivityOver');
      return;
    }
    const tick = () => {
      rest -= OneSecond;
      if (rest > 0) lbTime.text = str(key, duration2hhmmss(rest));
      else {
        agent.clearInterval(this.countdown);
        then();
      }
    };
    // The timer is stored before the first `tick`, because that tick may already end the countdown
    // and must then clear this timer and not the one before. Ticking at once also spares the label
    // a second with its old text.
    this.countdown = agent.setInterval(tick, this, OneSecond);
    tick();
  }

  // Gifts for many pulls

  private createMilestones(): void {
    const { act, lsProgressReward, imgProgress } = this;
    const rows = milestonesOf(act.id);
    this.gpMilestones.visible = rows.length > 0;
    if (!rows.length) return;
    // The gifts stand at equal distances, whatever their counts are: a bar of 600 with 5 gifts
    // gives a gap of 119.
    lsProgressReward.gap = Math.floor(imgProgress.width / rows.length) - 1;
    lsProgressReward.itemRenderer = IrRecruitProgressReward;
    // The empty cell in front takes the beginning of the bar, so the first gift stands one step
    // further on, as `updateBox` reckons with `first: step`.
    lsProgressReward.data = [null, ...rows];
    itemTap(lsProgressReward, this.onTapChest, this);
  }

  onTapChest(): void {
    director.scene.push(new PanelRecruitActivityReward(this.act, this.act.poolId));
  }

  updateBox(): void {
    const { act, imgProgress, lbProgress } = this;
    const { count = 0 } = act.record;
    const marks = milestonesOf(act.id).map((row) => row.count);
    const { width } = imgProgress;
    // With 4 marks on a bar of 600 each step is 150. Without marks this is a division by zero, so
    // the bar is drawn only if there are some.
    const step = width / marks.length;
    lbProgress.text = str('lbProgress', count);
    if (marks.length) showShare(imgProgress, shareAlong(count, marks, { width, first: step, step }));
  }

  // Pulls

  private createPulls(): void {
    const { act, agent, row } = this;
    // The plugin knows its widgets by names of its own; here those of this page are assigned to
    // them.
    const parts = {
      ...{ lbCost1: this.lbCount1, lbCost10: this.lbCount2, lbFree: this.lbCdTime, activity: act },
      ...{ imgIcon1: this.imIcon1, imgIcon10: this.imIcon2, bnCall1: this.bnBuy1, bnCall10: this.bnBuy2 },
    };
    this.plugin = new RecruitPlugin(parts, act.poolId, agent, '活动招募');
    this.plugin.create();
    // The item that pays for a single pull gives both the icon and the number the player owns,
    // which is bound to the inventory and so falls with each payment.
    const [order] = costOf(row, 1);
    this.imItem.source = getItemIcon(order);
    agent.bind(kuser.inventory.getItemClass(order).cntSrc, this.lbItemHas, 'text', (count) => num2str(count));
    this.widgetAuto.visible = !!row.replaceItemId;
    if (row.replaceItemId) this.widgetAuto.setType(act.poolId);
    this.nameTag.visible = false;
    agent.bindWithFunc(kuser.remote.source(`recruit.${act.poolId}.freeCount`, 0), (free) => {
      // Free pulls show no dot while the event is not open.
      this.imBuyDot.visible = free > 0 && !!act.open.value;
    });
  }

  /** Who has seen the result asks for more. */
  onRecruit(type: number, count: number, isTen: boolean): void {
    // The event is heard by any page that listens, so a page answers only for its own type of
    // pool.
    if (type === this.row.type) this.plugin?.doRecruit(count, isTen);
  }
}
