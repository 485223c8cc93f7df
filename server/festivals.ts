/**
 * The days of a festival, which all its activities count in `record.day`:
 *
 *     eachFestivalDay('oneYearTask', () => ({ claim: {} }));      what begins anew with each
 *
 * Goods of `sellBundles`, daily quests and `followDays` do so by themselves.
 */
import { eachMorningOf } from './calendar.ts';

export const eachFestivalDay = (clientType: string, anew: (record: object) => object = () => ({})): unknown =>
  eachMorningOf(
    clientType,
    ({ activity, day }) => {
      const record = activity.record ?? {};
      activity.record = { ...record, ...anew(record), day };
    },
    'festival',
  );
