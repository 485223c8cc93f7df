/**
 * For some days ten pulls at once cost less. The observatory takes the price from its record; here the player hears why.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import { exact } from '#framework/helpers/numbers';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import type { DiscountRecord } from '#summon/pools';
import { getDiscount } from '#ui/texts/discounts';

export class RecruitDiscount extends NoopActivity {
  constructor(id: number) {
    super(id);
    const sources = { open: this.open, record: this.dsRecord };
    const dot = new Compose<number, typeof sources>(sources, ({ open, record }) =>
      Number(!!open && leftOf(record as DiscountRecord) > 0),
    );
    this.setUp(lasting(dot) as AnySource);
  }

  get dsRecord(): DataSource<DiscountRecord> {
    return this.source<DiscountRecord>('record', {});
  }
}

/** So many pulls are still cheaper. */
export const leftOf = ({ freeTimes = 0, extraTimes = 0 }: DiscountRecord): number => freeTimes + extraTimes;

/** 0.8 is told as 8 tenths in Chinese and elsewhere as 80; English tells what is off. */
export function discountText({ discount = 1 }: DiscountRecord): string {
  if (pub.language === 'en') return getDiscount(discount);
  const inTenths = pub.language === pub.Language.zh_cn || pub.language === pub.Language.zh_os;
  return str('lbNewYearAgio1', Math.round(exact(discount * (inTenths ? 10 : 100))));
}

/** Some never end. */
export const isOver = ({ endTime }: RecruitDiscount): boolean => endTime > 0 && endTime <= getServerTime();

export function timeLeftText(activity: RecruitDiscount): string {
  const { endTime } = activity;
  if (isOver(activity)) return str('lbActivityEnd');
  return endTime > 0 ? str('actLeftTime', duration2hhmmss(endTime - getServerTime())) : '';
}
