/**
 * Sign-ins: a reward for each day, which is taken on that day or never. The server says which day it is.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { HolidayAct } from '#activity/model/groups';
import type { HubTabData, TabDescriptor } from '#activity/model/tabs';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerBeginOfDay } from '#framework/time/serverDay';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { PanelSevenDaySign } from './panelSevenDaySign.ts';
import { PanelSevenDaySign2 } from './panelSevenDaySign2.ts';
import type { SignRecord } from './records.ts';
import { TabHolidaySign, TabHolidaySignNew } from './tabHolidaySign.ts';

/** Until then every client has heard of the new day. */
const CHANGE_OF_DAY = OneMinute;

export class HolidaySignManager extends HolidayAct {
  constructor(id: number) {
    super(id);
    const sources = { open: this.open, record: this.dsRecord };
    const waits = new Compose<number, typeof sources>(sources, ({ open, record: { day = 1, claim } }) =>
      open && claim && !claim[day] ? 1 : 0,
    );
    this.setUp(waits.forever() as AnySource);
  }

  get dsRecord(): DataSource<SignRecord> {
    return this.source<SignRecord>('record', { day: 1, claim: {} });
  }

  get today(): number {
    return this.dsRecord.value.day ?? 1;
  }

  hasSign(day: number): boolean {
    return !!this.dsRecord.value.claim?.[day];
  }

  /** Today's reward: there is no way to any other. As a day begins, its number comes first, and what was seen may be gone. */
  sign(): void {
    const seen = this.today;
    const claim = () => seen === this.today && this.requestOnce(undefined);
    if (getServerTime() - getServerBeginOfDay() < CHANGE_OF_DAY) kuser.syncServer(claim);
    else claim();
  }

  override getTabClass(): TabClass {
    return TabHolidaySign;
  }

  override getTabClass3(): TabClass {
    return TabHolidaySignNew;
  }

  override getTabCreateClass(): TabDescriptor {
    const onSelect = (page: object, { args }: HubTabData) =>
      (page as PanelSevenDaySign).initActivity(kuser.activityMan.getActivity(Number(args?.[0])) as HolidaySignManager);
    return { viewClass: PanelSevenDaySign, onSelect };
  }

  override onOpenPanel(): void {
    const page = new PanelSevenDaySign();
    page.initActivity(this);
    director.scene.push(new PanelCampainEmpty(page));
  }
}

/** With something on sale for each day. */
export class HolidaySign2Manager extends HolidaySignManager {
  override onOpenPanel(): void {
    director.scene.push(new PanelSevenDaySign2(this));
  }
}
