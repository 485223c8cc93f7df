/** Ten pulls at once cost less for some days: who recharges meanwhile gets more of them. */
import { def } from '#framework/def';
import { entry } from './doors.ts';
import { recruitDiscountActivityId } from './ids.ts';
import { grouped, texts } from './table.ts';

const extras: [yuan: number, times: number][] = [
  [98, 1],
  [328, 2],
  [648, 3],
];

const { recruitDiscount } = def.OpenKey;

/** The level at which the observatory opens. */
const LEVEL = 8;

const all = (place: 0 | 1): string => extras.map((extra) => extra[place]).join('/');
/** In one line, for the foot of the panel. */
export const extrasText = (line: (yuan: string, times: string) => string): string => line(all(0), all(1));

export default [
  grouped('recruitDiscount', {
    [recruitDiscountActivityId]: extras.map(([rexp, addTimes], i) => ({ id: i + 1, rexp, addTimes })),
  }),
  entry('topMain2', {
    ...{ id: 5, order: 3, icon: 'entry_discount', event: recruitDiscount, level: LEVEL, redOff: [4, 6] },
    ...{ open: recruitDiscount, redot: recruitDiscount, exOpen: def.OpenKey.timeLimitTotal },
  }),
  texts({
    recruitLuckValueCount: '{0}',
    lbRecruitDiscountTitle: '多充多得',
    lbRecruitDiscountProgress: '活动期间已充值 {0} 元',
    lbRecruitDiscountRecharge: extrasText((yuan, times) => `充满${yuan}元，添${times}次`),
    lbRecruitDiscountRule: `每周前三日，观星台与铸兵炉的十连只收八折。
每人有三次优惠，两处共用，先用先得。
活动期间充值，还能再添几次。
优惠用完或活动结束后，恢复原价。`,
  }),
];
