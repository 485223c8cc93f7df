/** The wishes of the day, and what hero souls are traded for. */
import type { WishRow } from '#summon/wishes/rows';
import { always } from '../calendar.ts';
import { cast, heroNamed, originals } from '../cast.ts';
import { wishActivityId } from '../ids.ts';
import { box, grouped, table, texts, toast } from '../table.ts';

/** Who can be wished for, day after day. */
const days: { best: string; great: string }[] = [
  {
    best: 'zhaoyun diaochan zhouyu simayi',
    great: 'machao zhangfei huangzhong xiahoudun zhangliao dianwei guojia zhenji sunce luxun',
  },
  {
    best: 'guanyu zhugeliang sunquan lvbu',
    great: 'pangtong machao sunshangxiang lvmeng luxun dongzhuo zhangjiao huatuo zuoci guojia',
  },
  {
    best: 'caocao liubei zhouyu diaochan',
    great: 'sunce ganning dianwei zhangliao huangzhong zhangfei zhenji huatuo menghuo zhurong',
  },
];

const GREAT = 6;
const named = (names: string, quality: number) =>
  names
    .split(' ')
    .map((name) => heroNamed(name))
    .filter((id) => originals.some((hero) => hero.id === id && hero.quality === quality));

const wishes = days.map(
  ({ best, great }, i): WishRow => ({
    ...{ id: i + 1, num7: 1, num6: 2 },
    ...{ pool7: named(best, GREAT + 1), pool6: named(great, GREAT) },
  }),
);

/** In pulls, each of which brings one soul: a hero of one's choice takes longer than any of his stars. */
const prices: Record<number, number> = { 5: 12, 6: 40, 7: 150, 8: 1200 };
const DIVINE = 8;

export default [
  table('activity', [{ id: wishActivityId, clientType: 'recruitWish', runs: always }]),
  grouped('recruitWish', { [wishActivityId]: wishes }),
  table(
    'recruitExchange',
    cast
      .filter(({ form, quality }) => prices[quality] && (!form || (form === 1 && quality === DIVINE)))
      .map(({ id, quality }) => ({ id, cost: [[159, prices[quality]]] })),
  ),
  table('const', {
    /** diamonds for each change of the wishes on a day */
    RECRUIT_WISH_COST: { value: [20, 50, 100, 200] },
    /** the day of a realm from which on the best are traded */
    EXCHANGE_8STAR_HERO_SHOW_DAY: { value: 7 },
  }),
  table('msg', [
    box(1315, '至尊{0}级起，每日可多改几次。', { LBYES: '去充值', LBNO: '取消' }),
    toast(28106, '心愿已许下'),
    toast(32220, '请先选满三位武将'),
    toast(32221, '最多许愿三位武将'),
    toast(32222, '七星武将只能选一位'),
    toast(32223, '六星武将最多选{0}位'),
    toast(32224, '新的一天，候选武将已更换'),
  ]),
  texts({
    lbRecruitWishRule: `每日有一批武将候选，可从中选三位许愿。

召唤到同星级的武将时，心愿未了的武将会先来相投；必得七星之时也是如此。

候选武将每日零点更换，已许下的心愿不会因此失效。`,
    lbRecruitWishRefreshTime: '候选武将 {0} 后更换',
    bt4TreasureTimes: '今日剩余 {0}/{1}',
  }),
];
