/**
 * The second week of a realm: seven days, each with signing in, quests and a small store.
 *
 * @namespace halfMonth
 */
import { targetOf } from '#activity/goals/questKinds';
import { NoopActivity } from '#activity/model/activity';
import { type ActivityQuest, ActivityState } from '#activity/records';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { OneSecond } from '#framework/time/serverTime';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import type { Answer } from '#net/reply';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lastingWatch } from '#player/lasting';
import type { ItemCount } from '#ui/rows/items';

declare module '#framework/tables' {
  interface Tables {
    /** by the activity of the day */
    halfmonth: { id: number; name: readonly string[] };
  }
}

declare module '#activity/records' {
  interface ActivityQuest {
    /** the tab on which it stands, from 1 */
    tage?: number;
  }
}

export const HALF_MONTH = 60;
/**
 * The days run on from here without a gap, 61 to 67; the panel finds today's row by adding a row's
 * index to this.
 */
export const FIRST_DAY = 61;

export interface DayItem {
  /** the activity of the day */
  id: number;
  isOpen: boolean;
  isSelect: boolean;
  /**
   * In milliseconds, unlike the seconds of the record.
   */
  endTime: number;
}

export interface QuestItem {
  /** the activity of its day */
  sid: number;
  qid: number;
  isOpen: boolean;
  /**
   * 0 while the server has no entry for the quest.
   */
  progress: number;
  award: readonly ItemCount[];
}

export const questOf = ({ sid, qid }: QuestItem): ActivityQuest => table.getFromGroup('activityReward', sid, qid);

const days = () => Object.values(table.getAll('halfmonth') ?? {});
const dots = () => new DataSource(0);

/**
 * Turns two server records into what the panel shows. A change of the activities leads to
 * findToday, which calls findQuests when today has changed; a change of the quests leads to
 * findQuests directly. That one sets the dots of tabs, days and the whole, then the quest list.
 */
export class HalfMonth extends NoopActivity {
  readonly upEight = dots();
  readonly upNine = dots();
  readonly upTen = dots();
  readonly upEleven = dots();
  readonly upTwelve = dots();
  readonly upthirteen = dots();
  readonly upFourteen = dots();
  /**
   * In the order of the days in the table, since findQuests fills it by index and a row of the
   * panel picks its dot by its own index.
   */
  readonly upDaysArr = [
    ...[this.upEight, this.upNine, this.upTen, this.upEleven],
    ...[this.upTwelve, this.upthirteen, this.upFourteen],
  ];
  tabItemDay: DayItem[] = [];
  readonly questList = new DataSource<QuestItem[]>([]);
  /** by day, one for each of its tabs */
  readonly upDayType: Record<number, DataSource<number>[] | undefined> = {};
  /** today's activity, 0 while none is open */
  dayCount = 0;
  private readonly waiting = dots();

  constructor(id: number) {
    super(id);
    // Made once, before the watches that fill them. Later only their values change, so tabs can
    // stay bound to the same sources.
    for (const { id, name } of days()) this.upDayType[id] = name.map(dots);
    this.setUp(this.waiting as AnySource);
    lastingWatch(kuser.remote.source('activity', {}), () => this.findToday());
    lastingWatch(kuser.remote.source('questActivity', {}), () => this.findQuests());
  }

  private findToday(): void {
    const records = kuser.remote.fetch('activity', {});
    const before = this.dayCount;
    // A day without a record is left out, so the list can be shorter than the table. It is built
    // anew each time, with today selected and not what the player chose.
    this.tabItemDay = days().flatMap(({ id }) => {
      const { state, e = 0 } = records[id] ?? {};
      return id in records ? { id, isOpen: state === ActivityState.OPEN, isSelect: false, endTime: e * OneSecond } : [];
    });
    // Today is found by counting: three open days give index 2, the third. This holds as long as
    // open days come first without gaps. With none open the index is -1, there is no today, and
    // dayCount becomes 0.
    const today = this.tabItemDay[this.tabItemDay.filter(({ isOpen }) => isOpen).length - 1];
    if (today) today.isSelect = true;
    this.dayCount = today?.id ?? 0;
    if (this.dayCount !== before) this.findQuests(); // what opens with the day
  }

  private findQuests(): void {
    const records = kuser.remote.fetch('questActivity', {});
    const rows = days().flatMap(({ id }) => Object.values(table.getGroup('activityReward', id) ?? {}));
    const flags = Object.fromEntries(days().map(({ id, name }) => [id, name.map(() => 0)]));
    const items = rows
      .sort((a, b) => a.id - b.id)
      .map((row): QuestItem => {
        const progress = records[row.id]?.[0] ?? 0;
        // A tab gets 1 however many of its quests wait. Tabs count from 1 in the table and from 0
        // here, and a row without one goes to the first. Whether the day is open plays no part.
        if (progress >= targetOf(row)) flags[row.actId][(row.tage ?? 1) - 1] = 1;
        return {
          ...{ sid: row.actId, qid: row.id, isOpen: row.actId <= this.dayCount, progress },
          award: row.fixedReward ?? [],
        };
      });
    for (const [i, { id }] of days().entries()) {
      for (const [tab, source] of (this.upDayType[id] ?? []).entries()) source.value = flags[id][tab];
      if (this.upDaysArr[i]) this.upDaysArr[i].value = sum(flags[id]);
    }
    // Must follow the loop, as it adds up the values just set there: 2 tabs on one day and 1 on
    // another make 3.
    this.waiting.value = sum(this.upDaysArr.map(({ value }) => value));
    // Set last, so that a panel drawing on this change finds the dots up to date.
    this.questList.value = items;
  }

  doClaimReward(day: number, quest: number, done: Answer): void {
    requestEachOnce(route.claimQuestActivity, { actId: day, qid: quest }, done);
  }
}
