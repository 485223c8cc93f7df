/**
 * The carnival of a realm's first week: seven days that open one after the other, each with a gift, quests and a ranking.
 *
 * @namespace sevenCarnival
 */
import type { Activity } from '#activity/model/activity';
import { ActivityGroup } from '#activity/model/groups';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { AnySource } from '#framework/values/dataSource';
import { PanelSevenCarnival2 } from './panelSevenCarnival2.ts';
import type { CarnivalDay } from './records.ts';

export interface DayEntry {
  /** the day's activity */
  intId: number;
  /** from 1 */
  slot: number;
  redotSrc?: AnySource | undefined;
  args: { isToday: boolean };
  openValue: unknown;
  icon: string;
  select: boolean;
}

const activityOf = ({ id }: CarnivalDay): Activity | undefined => kuser.activityMan.getActivity(id);

export class SevenCarniavl extends ActivityGroup {
  /** Behind its days, whose dots it counts. */
  override readonly lazyIndex = 100;

  constructor(id: number) {
    super(id);
    addEventListener('openSevenCarnival', () => this.openPanel());
  }

  get days(): CarnivalDay[] {
    return Object.values(table.getGroup('sevenCarnival', this.id) ?? {});
  }

  getTabDay(): DayEntry[] {
    const { days } = this;
    const today = days.findLast((day) => activityOf(day)?.open.value);
    return days.map((day, i) => {
      const activity = activityOf(day);
      const isToday = day === today;
      return {
        intId: day.id,
        slot: i + 1,
        redotSrc: activity?.up,
        args: { isToday },
        openValue: activity?.open.value,
        icon: table.get('item', day.itemId).icon,
        select: isToday,
      };
    });
  }

  /** The place of the last day that is open; -1 before the first. */
  getToday(): number {
    const closed = this.days.findIndex((day) => !activityOf(day)?.open.value);
    return (closed < 0 ? this.days.length : closed) - 1;
  }

  getChestActId(): number | undefined {
    return this.cdata.relateActs?.at(-1);
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelSevenCarnival2(this));
  }

  /** Once a day, when the player comes home. */
  override invokeDisplay(): boolean {
    if (!this.open.value || !this.checkTodayNoOpen()) return false;
    this.openPanel();
    return true;
  }
}
