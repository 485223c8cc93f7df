/** @namespace campaign */
import { progressOfQuest, questRowsOf } from '#activity/goals/goal';
import type { Activity } from '#activity/model/activity';
import { type Offer, offersOf } from '#activity/offers/offers';
import type { ActivityQuest } from '#activity/records';
import { row, skinned, widget } from '#engine/skins/skinned';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { doPay } from '#player/purchase/doPay';
import { QuestState, taskState } from '#player/quests/questState';
import { getPayCdataByIds, getPayCurrencyByRids } from '#ui/costs/prices';
import { getIcon } from '#ui/icons';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { doForward } from '#ui/rows/forward';
import { TabItem } from '#ui/tabs/tabItem';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';

/** Where hammers come from: quests, and packages for money. */
export class PanelSmashEgg2From extends panel('PanelSmashEgg2From', { scaleMode: ScaleMode.SCALE }) {
  constructor(private readonly activity: Activity) {
    super();
  }

  /**
   * Builds a tab for each of the two activities that the settings of the eggs name.
   */
  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    this.tabBar.itemRenderer = TabSmashEgg2;
    const tabs = new TabPageManager(this.tabBar, this.viewStack);
    // The order in the settings counts: the quests come first, the packages second.
    const [quests, packages] = this.activity.cdata.relateActs ?? [];
    const ways = [
      [quests, 'ZJD-HDHQ', TabSmashEgg2Quest],
      [packages, 'ZJD-CZGM', TabSmashEgg2Reward],
    ] as const;
    for (const [id, icon, Page] of ways) {
      // A way whose activity isn't found gets no tab, so the packages may end up as the first one.
      const activity = kuser.activityMan.getActivity(id);
      if (activity) tabs.addTabPage({ dot: activity.up, icon }, Page, false, null, [activity]);
    }
    tabs.validNow();
    tabs.onSelect(0);
  }
}

/**
 * What a tab shows: its icon, and the source that its dot follows.
 */
interface Way {
  dot: AnySource;
  icon: string;
}

/** @namespace global */
export class TabSmashEgg2 extends skinned(TabItem<Way>, 'TabSmashEgg2') {
  protected override show({ icon }: Way): void {
    this.imgIcon.source = getIcon(icon);
  }

  protected override follow({ dot }: Way): void {
    this.showWhile(this.imgDot, dot);
  }
}

/** @namespace global */
export class TabSmashEgg2Quest extends widget('TabSmashEgg2Quest') {
  constructor(private readonly activity: Activity) {
    super();
    this.lsQuest.itemRenderer = IrSmashEgg2Quest;
  }

  /**
   * The rows are read anew each time the page is chosen. An activity that names no data of its own
   * uses its id to find them.
   */
  onSelect(): void {
    const { id, data = id } = this.activity.cdata;
    this.lsQuest.data = questRowsOf(data);
  }
}

/** @namespace global */
export class IrSmashEgg2Quest extends row<ActivityQuest>()('IrSmashEgg2Quest') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    // Both taps read the row's data when they happen, because one row can be given another quest
    // later. A quest that leads nowhere ignores the tap.
    tap(this.btnGo, () => this.data.forward && doForward(this.data.forward));
    tap(this.btnClaim, () => requestEachOnce(route.claimQuestActivity, { actId: this.data.actId, qid: this.data.id }));
  }

  override dataChanged(): void {
    const { agent, data } = this;
    this.lbDesc.text = data.name ?? '';
    this.lsReward.data = data.fixedReward ?? [];
    // The binding to the earlier quest has to go first, or its progress would still be written
    // into this row.
    agent.clearBind();
    agent.present(() => agent.bindWithFunc(progressOfQuest(data.id), (value) => this.showProgress(value)));
  }

  /**
   * At most one of the three marks is seen: the way to the task while it is open, the claim when
   * it is done, the seal once claimed. An open quest without a forward shows none of them, just
   * its numbers.
   */
  private showProgress(progress: number): void {
    const { count = 0, forward } = this.data;
    const state = taskState(progress, count);
    const isOpen = state === QuestState.NOACHIEVE;
    this.imClaimed.visible = state === QuestState.CLAIMED;
    this.btnGo.visible = isOpen && !!forward;
    this.btnClaim.visible = state === QuestState.ACHIEVED;
    this.lbProgress.text = isOpen ? str('lbLuckDrawExchangerNum', progress, count) : str('lbComplete');
  }
}

/**
 * How often a package was bought, 0 if the record has no entry. With { 1: 3, 3: 1 } package 1
 * gives 3, package 3 gives 1 and package 2 gives 0.
 */
const purchasesOf = ({ id, data }: Offer): DataSource<number> =>
  kuser.remote.source<string>(`activity.${data}.record.recharge.${id}`, 0) as DataSource<number>;

/** @namespace global */
export class TabSmashEgg2Reward extends widget('TabSmashEgg2Reward') {
  private readonly agent = new ViewAgent(this);

  constructor(private readonly activity: Activity) {
    super();
    // Least bought first, then by id: with those numbers, packages 1, 2 and 3 stand as 2, 3, 1.
    // The order is set when the page is built, so a purchase doesn't move a row under the player's
    // finger.
    const packages = offersOf(activity.id).sort((a, b) => purchasesOf(a).value - purchasesOf(b).value || a.id - b.id);
    this.lsReward.itemRenderer = IrSmashEgg2Reward;
    this.lsReward.data = packages;
  }

  onCreate(): void {
    const format = (rest: number) => duration2hhmmss(rest, 1);
    this.agent.registerActTimer(this.activity.endTime, this.lbTime, 'lbOutTime', noop, format);
  }
}

/** @namespace global */
export class IrSmashEgg2Reward extends row<Offer>()('IrSmashEgg2Reward') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnRecharge, () => this.buy());
  }

  /**
   * Fills the row for its package and follows the purchases, so that the button gives way to the
   * seal as soon as the last one is counted.
   */
  override dataChanged(): void {
    const { agent, data } = this;
    // A package that names no limit can be bought once.
    const { desc = '', rewards = [], chargeId = [], times = 1 } = data;
    this.lbTitle.text = desc;
    this.lsReward.data = rewards;
    this.bnRecharge.text = getPayCurrencyByRids(chargeId);
    agent.clearBind();
    agent.present(() =>
      agent.bindWithFunc(purchasesOf(data), (bought) => {
        // With a limit of 3 the button stays at 2 purchases and the seal takes its place at 3;
        // exactly one of the two is visible.
        this.bnRecharge.visible = bought < times;
        this.imClaimed.visible = bought >= times;
      }),
    );
  }

  /**
   * Nothing happens when no payment is found for the package's charge ids. The package's own id
   * goes along as subId, and its activity's number as the charge type.
   */
  private buy(): void {
    const { id, data, chargeId = [] } = this.data;
    const pay = getPayCdataByIds(chargeId);
    if (pay) doPay({ payId: pay.id, subId: id, entry: `smallEgg2_${data}_${id}`, chargeType: `${data}` });
  }
}
