/** Heroes for whoever has recharged enough: with all who are bound to him, or one out of a few. */
import { week } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { activityTab } from './doors.ts';
import { bonds } from './growth/bonds.ts';
import { choiceIds, orderIds } from './ids.ts';
import { box, table, texts } from './table.ts';

/** Five diamonds for a yuan. */
const SUM = 400;

/** Who stands at the ends of his threads, left and right. */
const bound: [hero: string, left: string[], right: string[]][] = [
  ['guanyu', ['liubei', 'zhangfei', 'zhaoyun'], ['machao', 'huangzhong', 'zhugeliang']],
  ['zhouyu', ['sunce', 'xiaoqiao', 'huanggai'], ['sunquan', 'lusu', 'luxun']],
  ['diaochan', ['lvbu', 'dongzhuo', 'yuanshao'], ['zhenji', 'xiaoqiao', 'sunshangxiang']],
  ['simayi', ['caocao', 'guojia', 'xunyu'], ['zhangliao', 'xiahoudun', 'xiahouyuan']],
];

/** His bonds, by their names in both languages. */
export const threads = bound.map(([hero]) => {
  // Bonds are searched by the same short names that `bound` uses, and keep the order of their own
  // table. A hero without any would get an empty list after the colon.
  const names = bonds.filter(({ heroes }) => heroes.includes(hero)).map(({ name }) => name);
  // Turns pairs into two lists: `[a, A]` and `[b, B]` become `[a, b]` and `[A, B]`, since each
  // language joins its names with a comma of its own.
  const [chinese, english] = [0, 1].map((language) => names.map((name) => name[language]));
  return [
    `羁绊：${chinese.join('、')}\n与结义之人同在，更加勇猛`,
    `Bonds: ${english.join(', ')}\nStronger beside his friends`,
  ] as const;
});

/** The sum counts on from one to the next. */
const orders: { sum: number; heroes: string[]; all?: boolean }[] = [
  { sum: 240, heroes: ['machao', 'dianwei', 'sunce', 'zhangjiao'] },
  { sum: 640, heroes: ['zhaoyun', 'caocao', 'liubei'] },
  { sum: 880, heroes: ['menghuo', 'zhurong'], all: true },
];

/**
 * The position in `bound` is the slot that ties `hids`, the constants for left and right, and the
 * description together; a new order there moves all of them at once. The gifts to choose from are
 * matched by position too, so `orderIds` needs an id for each entry of `orders`, and the pictures
 * of titles count from 1. Of the three sums only 240 is within 328, so only the first gift has a
 * claim at midway, while those of 640 and 880 get an empty one.
 */
export default [
  table('activity', [
    {
      ...{ id: choiceIds.bonds, clientType: 'fetterHero', name: '红线牵将', runs: week(3), midway: { count: 268 } },
      customCfg: { recharge: SUM, hids: bound.map(([hero]) => heroNamed(hero)) },
    },
    {
      ...{ id: choiceIds.orders, clientType: 'selectHeroGiftMgr', name: '点将令', runs: week(4) },
      relateActs: orderIds,
    },
    ...orders.map(({ sum, heroes, all }, i) => ({
      ...{ id: orderIds[i], clientType: 'selectHeroGift', name: '点将令', runs: week(4) },
      ...{ midway: { count: 328, claim: sum <= 328 ? { 1: 1 } : {} } },
      customCfg: { recharge: sum, hids: heroes.map((hero) => heroNamed(hero)), all },
      clientRes: [`choose_title_${i + 1}`, ...heroes.map((hero) => `page-${hero}`)],
    })),
  ]),
  activityTab(choiceIds.orders, { icon: 'hub_orders', order: 8 }),
  table(
    'const',
    Object.fromEntries(
      bound.flatMap(([, left, right], slot) => [
        [`FETTER_HERO_HIDS${slot}_LEFT`, { value: left.map((hero) => heroNamed(hero)) }],
        [`FETTER_HERO_HIDS${slot}_RIGHT`, { value: right.map((hero) => heroNamed(hero)) }],
      ]),
    ),
  ),
  texts({
    ...Object.fromEntries(threads.map(([text], slot) => [`lbFetterHeroDesc${slot}`, text])),
    lbConditionOkSelectHero: '令箭在手，请主公点将',
    lbCommonRecharge: '去充值',
    lbVipAddExpTips2: '每次充值都会增长至尊经验',
  }),
  table('msg', [box(22300, '只能迎一位武将，选定之后不可更换。就迎这一位入营吗？', { LBNO: '' })]),
];
