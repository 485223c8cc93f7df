/** @namespace campaign */
import { type Offer, offersOf } from '#activity/offers/offers';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { openLackHeroDetail2 } from '#hero/details/openHeroDetail';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { doPay } from '#player/purchase/doPay';
import { getPayCurrency, type PayRow } from '#ui/costs/prices';
import { getPayChannel } from '#ui/device/channels';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import {
  ACTVITY_ID1,
  ACTVITY_ID2,
  ACTVITY_ID3,
  findDay,
  followRecord,
  isClaimed,
  isPaid,
  isWaiting,
  standingIn,
} from './ladders.ts';

/**
 * The part of the manager that the panel uses. It reads the dots and writes the time of the last
 * opening.
 */
interface Dots {
  readonly upTab1: DataSource<number>;
  readonly upTab2: DataSource<number>;
  readonly upTab3: DataSource<number>;
  readonly lastOpenFirstRechargeTime: DataSource<number>;
}

/**
 * A dot can follow a source, follow a shared key, or start from a fixed value.
 */
interface Tab {
  name: string;
  redotSrc?: AnySource;
  /** key of a dot that everybody knows */
  redot?: string;
  /**
   * Holds until a bound source says otherwise.
   */
  redotValue?: boolean;
}

/**
 * The activity comes along because the same mark means taken in one activity and waiting in
 * another.
 */
interface Day {
  cdata: Offer;
  actId: number;
  isSelect: boolean;
}

/** Packs that everybody is offered first have this place. */
const REGULAR = 1;

/**
 * Sorted by price, the first regular pack of the player's pay channel wins. Where there is none
 * the result is undefined: the price stays empty and buying does nothing.
 */
const cheapestPack = (): PayRow | undefined =>
  Object.values(table.getGroup('pay', getPayChannel()) ?? {})
    .filter(({ order }) => order === REGULAR)
    .sort((a, b) => a.pay - b.pay)[0];

/** Whoever comes over to us. */
const findHero = (): number | undefined =>
  offersOf(ACTVITY_ID1)
    .flatMap(({ rewards = [] }) => rewards.map(([id]) => id))
    .find((id) => [ITEM_CLASS.Hero, ITEM_CLASS.StarHero].includes(table.get('item', id).class));

/**
 * Every tap on a tab and every change of a record ends in `showDays`, which works out the whole
 * view from the records again. So no step has to know what was shown before.
 */
export class PanelFirstRecharge extends panel('PanelFirstRecharge', {
  excludeKey: def.EXCLUDE_PANEL,
  tapOutsideClose: true,
  bottom: 0, // it is so high that the bar would lie over its main button
}) {
  /**
   * Undefined when no reward of the first activity is a hero; the button for a closer look then
   * does nothing.
   */
  private readonly heroId = findHero();
  private readonly pack = cheapestPack();
  /**
   * The day that a claim asks for. It follows the marked day, and keeps its last value when no day
   * is marked.
   */
  private selectId = 0;

  constructor(protected readonly manager: Dots) {
    super();
  }

  /** The activity behind each tab, with its name and dot. */
  protected tabs(): [activity: number, tab: Tab][] {
    const { upTab1, upTab2 } = this.manager;
    return [
      [ACTVITY_ID1, { name: str('lbFirstRechargeName1'), redotSrc: upTab1 as AnySource }],
      [ACTVITY_ID2, { name: str('lbFirstRechargeName2'), redotSrc: upTab2 as AnySource }],
    ];
  }

  override onCreate(): void {
    this.countOpening();
    tap(this.btnClose, () => this.close());
    tap(this.btnLook, () => this.showHero());
    tap(this.gpRecharge, () => this.pay());
    tap(this.btnGo, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.btnClaim, () => this.claim());
    this.blCost.text = this.pack ? getPayCurrency(this.pack) : '';
    const tabs = this.tabs();
    this.lsTab.itemRenderer = IrFirstRechargeRadio;
    this.lsDay.itemRenderer = IrFirstRechargeItem;
    this.lsTab.data = tabs.map(([, tab]) => tab);
    // `activity` reads this index, so it has to be set before the first `showDays`.
    this.lsTab.selectedIndex = 0;
    itemTap(this.lsTab, () => this.showDays());
    // All the tabs' records are followed, not just the chosen one's: the day is counted in the
    // record of activity 1 and decides in the other tabs, too, what has been reached.
    for (const [activity] of tabs) this.bindWithFunc(followRecord(activity), () => this.showDays(), false);
    // The progress shows the sum of activity 2, whichever tab is open.
    this.bindWithFunc(followRecord(ACTVITY_ID2), ({ count = 0 }) => {
      this.lbProgress.text = str('lbHadAccRecharge', count);
    });
    this.showDays();
  }

  /** The city greets with it once a day, until it was opened. */
  private countOpening(): void {
    const now = getServerTime();
    // The source puts out the manager's dot at once; the stored value below does the same for the
    // next session, when the manager starts from it.
    this.manager.lastOpenFirstRechargeTime.value = now;
    kuser.setData('popFirstRechargeTime', now);
    kuser.setData('popFirstRechargeCount', kuser.getData('popFirstRechargeCount', 0) + 1);
  }

  /**
   * Goes by position, so the list shown and `tabs()` must keep the same order.
   */
  private get activity(): number {
    return this.tabs()[this.lsTab.selectedIndex][0];
  }

  private showDays(): void {
    const { activity } = this;
    const standing = standingIn(activity);
    const days = offersOf(activity);
    const selected = findDay(standing);
    // `findDay` takes the first day that waits, else today's. On day 3 with day 2 untaken, day 2
    // is marked and claimed first.
    if (selected) this.selectId = selected.id;
    // Compared by identity: the offer that `findDay` returns must be the very object in this list.
    this.lsDay.data = days.map((cdata): Day => ({ cdata, actId: activity, isSelect: cdata === selected }));
    // The first day speaks for the whole tab, so each activity shown needs at least one offer.
    // With a charge of 6, a count of 5.99 has not paid and 6 has.
    const hasPaid = isPaid(standing, days[0]);
    this.btnClaim.visible = hasPaid;
    // Exactly one of the three buttons is visible. Before payment, activity 1 sells a pack
    // directly, while the others lead to the recharge, as they ask for a sum.
    this.gpRecharge.visible = !hasPaid && activity === ACTVITY_ID1;
    this.btnGo.visible = !hasPaid && activity !== ACTVITY_ID1;
    const waits = !!selected && isWaiting(standing, selected);
    // Once paid, the button stays when nothing waits, but disabled and with the label for claimed.
    this.btnClaim.enabled = waits;
    this.btnClaim.text = getCStr(waits ? 'lbClaimNow' : 'lbClaimed', '');
  }

  private claim(): void {
    const { activity: actId, selectId } = this;
    // Activity 1 expects an object with the day, the others the bare id of the offer.
    requestOnce(route.claimActivity, { actId, args: actId === ACTVITY_ID1 ? { day: selectId } : selectId });
  }

  /**
   * In English the general recharge opens; in other languages the cheapest pack is bought right
   * away.
   */
  protected pay(): void {
    if (pub.language === pub.Language.en) dispatchEvent(def.OPEN_RECHARGE);
    else this.buyPack();
  }

  protected buyPack(): void {
    if (this.pack) doPay({ payId: this.pack.id, entry: `firstRecharge_${this.pack.pay}` });
  }

  /**
   * An item can stand for a hero under another id, its `source`. Without one the item's own id is
   * used, and without a star it counts as 0.
   */
  private showHero(): void {
    const { heroId } = this;
    if (!heroId) return;
    const item = table.get('item', heroId);
    openLackHeroDetail2(item.source || heroId, item.star ?? 0, item);
  }
}

/** Three tabs need their room. */
export class PanelFirstRecharge3 extends PanelFirstRecharge {
  /**
   * The third activity goes between the two others: index 1 is activity 3 and index 2 activity 2.
   * Each number travels with its tab, so the rest of the panel needs no change.
   */
  protected override tabs(): [activity: number, tab: Tab][] {
    const [first, last] = super.tabs();
    const redotSrc = this.manager.upTab3 as AnySource;
    return [first, [ACTVITY_ID3, { name: str('lbFirstRechargeName3'), redotSrc }], last];
  }

  override onCreate(): void {
    super.onCreate();
    Object.assign(this.lsTab, { left: 50, gap: 10, scaleX: 0.85, scaleY: 0.85 });
  }

  /**
   * Leaves out the detour for English and buys the pack in every language.
   */
  protected override pay(): void {
    this.buyPack();
  }
}

const LONG_LANGUAGE_SIZE = 18;

export class IrFirstRechargeRadio extends row<Tab>()('IrFirstRechargeRadio') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { agent, imgDot } = this;
    const { name, redotSrc, redot, redotValue = false } = this.data;
    this.lbName.text = name;
    if (pub.isLongLauage) this.lbName.size = LONG_LANGUAGE_SIZE;
    // Must come before the binding, or it would overwrite what the sources say.
    imgDot.visible = redotValue;
    agent.present(() => {
      // A row can get new data; without this the dot would go on following the tab it showed
      // before.
      agent.clearBind();
      for (const source of [redotSrc, redot && kuser.redot[redot]]) {
        if (source) agent.bind(source, imgDot, 'visible', Boolean);
      }
    });
  }
}

/** The panel shows all days anew whenever something has changed. */
export class IrFirstRechargeItem extends row<Day>()('IrFirstRechargeItem') {
  override dataChanged(): void {
    const { cdata, actId, isSelect } = this.data;
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = cdata.rewards ?? [];
    this.imgSelect.visible = isSelect;
    // A day counts as over when it was paid for, has come and is taken. Until then the tip names
    // its day.
    const isOver = isClaimed(standingIn(actId), cdata);
    this.imgClaim.visible = isOver;
    this.lbTips.visible = !isOver;
    this.lbTips.text = isOver ? '' : str('lbSeriesDay2', cdata.id);
  }
}
