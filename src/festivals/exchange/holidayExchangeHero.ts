/**
 * Spare heroes leave for the feast, a rare one comes back. Everybody reads who has exchanged whom.
 *
 * @namespace campaign
 */
import { HolidayAct } from '#activity/model/groups';
import { classByName, createByName } from '#engine/registry';
import { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { str_t } from '#framework/strings';
import { network } from '#net/network';
import { route } from '#net/route';
import type { Announcement } from '#social/banners/records';
import { resolveReferences } from '#social/chat/specialMessages';
import { emptyBox } from '#ui/emptyBox';
import type { TabClass } from '#ui/tabs/tabPageManager';
import type { View } from '#ui/view';
import { festivalPage } from '../hubs/festivalPage.ts';
import { exchangesOf } from './offers.ts';
import { WidgetHoliday2ExchangeHero } from './widgetHoliday2ExchangeHero.ts';

const TOLD = 'holidayExchangeHero';
const HISTORY = 'actExchHero';
/** The one that sells for lanterns has a shop of its own. */
const [LANTERNS, LANTERN_SHOP] = [7002, 'campaign.PanelLanternFestivalHegemonyShop'];

type Entry = readonly [key: string, ...values: unknown[]];

export class HolidayExchangeHero extends HolidayAct {
  /** the oldest first; nobody has asked for them yet when there are none */
  logs: Entry[] | null = null;

  constructor(id: number) {
    super(id);
    addEventListener('onBroadCastEvt', this.updateLog, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    removeEventListener('onBroadCastEvt', this.updateLog, this);
  }

  override getTabClass2(): TabClass {
    return TabHoliday2ExchangeHero;
  }

  override onOpenPanel(): void {
    if (this.id === LANTERNS && classByName(LANTERN_SHOP))
      director.scene.push(createByName<View>(LANTERN_SHOP, this.id));
  }

  updateLog(entry: Announcement): void {
    if (!this.logs || typeof entry === 'string' || entry[0] !== TOLD) return;
    this.logs.push(entry);
    dispatchEvent(def.events.ExchangeHero, false);
  }
}

const PAPER = 0xf8eacb;
const LINE = { bold: true, size: 24, width: 331, wrap: true, textColor: PAPER };

export class TabHoliday2ExchangeHero extends festivalPage('TabHoliday2ExchangeHero') {
  declare protected readonly activity: HolidayExchangeHero;
  /** how many lines of the log are there */
  private told = 0;

  override onCreate(): void {
    super.onCreate();
    this.lsItem.itemRenderer = WidgetHoliday2ExchangeHero;
    this.lsItem.data = exchangesOf(this.activity.id); // from now on each stays where it is
    addEventListener(def.events.ExchangeHero, this.updateLog, this);
    emptyBox(this.gpLog);
    this.told = 0;
    if (this.activity.logs) this.updateLog();
    else this.requestLog();
  }

  requestLog(): void {
    const { activity } = this;
    activity.logs = [];
    network.request(route.getHistoryNotice, { type: HISTORY }, ({ code, historyNotice = [] }) => {
      const entries = code ? [] : Object.values(historyNotice).map(({ msg }) => [msg].flat() as unknown as Entry);
      activity.logs = entries.map((entry) => {
        const told = [...entry] as [string, ...unknown[]];
        resolveReferences(told);
        return told;
      });
      if (this.destroyed) return;
      emptyBox(this.gpLog);
      this.told = 0;
      this.updateLog();
    });
  }

  /** The newest on top. Until somebody has exchanged, there is nothing to read. */
  updateLog(): void {
    for (const entry of (this.activity.logs ?? []).slice(this.told)) this.createLog(...entry);
    this.told = this.activity.logs?.length ?? 0;
    this.gpTold.visible = this.told > 0;
  }

  createLog(key: string, ...values: unknown[]): void {
    const label = Object.assign(new Label(), LINE);
    str_t(label, key, ...values);
    this.gpLog.addChildAt(label, 0);
  }
}
