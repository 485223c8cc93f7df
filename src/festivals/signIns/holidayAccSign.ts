/**
 * Who comes often is given more: each number of days has a reward, which waits until it is claimed.
 *
 * @namespace campaign
 */
import { type DayReward, dayRewardsOf } from '#activity/dayRewards';
import { HolidayAct } from '#activity/model/groups';
import { str } from '#framework/strings';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { Redot } from '#ui/plugins/redot';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { withNote } from '#ui/texts/withNote';
import { festivalPage } from '../hubs/festivalPage.ts';
import { giftRow, giftsOf } from '../hubs/giftRow.ts';

export interface AccSignRecord {
  /** on how many he has come */
  accDay?: number;
  /** by their number */
  claim?: Record<string, number>;
}

export class HolidayAccSign extends HolidayAct {
  constructor(id: number) {
    super(id);
    // Without `claim` nothing waits. Otherwise it is 1 until there is an entry under accDay
    // itself: with accDay 3, { 1: 1 } gives 1 and { 3: 1 } gives 0.
    const waits = new Translate(this.dsRecord, ({ accDay = 0, claim }) => Number(!!claim && !claim[accDay]));
    this.setUp(waits.forever() as AnySource);
  }

  get dsRecord(): DataSource<AccSignRecord> {
    return this.source<AccSignRecord>('record', { claim: {} });
  }

  override getTabClass2(): TabClass {
    return TabHoliday2AccSign;
  }
}

/** What the last day has reached, then what waits, and what is claimed. */
function inOrder(days: readonly DayReward[], { accDay, claim = {} }: AccSignRecord): DayReward[] {
  // With accDay 3 and day 1 claimed, the days 1, 3, 5, 7 come out as 3, 5, 7, 1. Equal ranks go by
  // day.
  const rankOf = ({ day }: DayReward) => (day === accDay ? 0 : claim[day] ? 2 : 1);
  // Sorts a copy, as the list handed in is readonly.
  return [...days].sort((a, b) => rankOf(a) - rankOf(b) || a.day - b.day);
}

export class TabHoliday2AccSign extends festivalPage('TabHoliday2AccSign') {
  /**
   * Only narrows the type. Without `declare` this could become a field of its own and hide the
   * value set by the base class.
   */
  declare protected readonly activity: HolidayAccSign;

  override updateView(): void {
    const { id, dsRecord } = this.activity;
    this.lsItem.itemRenderer = WidgetHoliday2AccSign;
    // The order is worked out here, from the record as it stands at this moment.
    this.lsItem.data = giftsOf(id, inOrder(dayRewardsOf(id), dsRecord.value));
  }
}

/** @namespace global */
export class WidgetHoliday2AccSign extends giftRow<DayReward>()('WidgetHoliday2AccSign') {
  private readonly dot = new Redot(3, 3);

  constructor() {
    super();
    this.dot.install(this.btnClaim);
  }

  protected override get rewards() {
    return this.gift.fixedReward;
  }

  /**
   * Gives the number of the day, the same key under which follow looks into `claim`.
   */
  protected override get claimed() {
    return this.gift.day;
  }

  /**
   * A claimed day is 'done' before its number is compared at all. With accDay 3 and nothing
   * claimed, day 3 is 'claim' and day 5 is 'going', noted as (3/5).
   */
  protected override follow({ accDay = 0, claim = {} }: AccSignRecord): void {
    const { day } = this.gift;
    const isReached = day <= accDay;
    this.lbDesc.text = withNote(str('lbHolidayAccSignDay', day), `(${accDay}/${day})`);
    this.currentState = claim[day] ? 'done' : isReached ? 'claim' : 'going';
    this.btnClaim.enabled = this.dot.show = isReached;
  }
}
