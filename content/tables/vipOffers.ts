/** What honoured guests are offered: the heroes of their levels, and a cabinet of boxes. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { activityTab } from './doors.ts';
import { offers } from './events.ts';
import { guestGiftId, guestRewardId, guests } from './honours.ts';
import { boxId, cabinetBoxId, packageIds } from './ids.ts';
import { table, texts } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;

/** Five diamonds for a yuan. */
const SUM = 328;

const boxes: [name: string, quality: number, desc: string, rewards: ItemCount[]][] = [
  [
    '青铜匣',
    4,
    '内藏将魂。',
    [
      [ITEM_HERO_SOUL, 160],
      [ITEM_HERO_RECRUIT, 3],
    ],
  ],
  [
    '青木匣',
    5,
    '内藏神兵令。',
    [
      [ITEM_EQUIP_RECRUIT, 8],
      [ITEM_ARMOR_STUFF, 64],
    ],
  ],
  ['紫檀匣', 6, '内藏招贤令。', [[ITEM_HERO_RECRUIT, 8]]],
  [
    '赤金匣',
    7,
    '内藏宝箱。',
    [
      [boxId(5), 2],
      [boxId(3), 3],
    ],
  ],
];

const levels = Object.entries(guests).map(([level, name]) => ({ level: Number(level), hero: heroNamed(name) }));

export default [
  table('item', [
    ...boxes.map(([name, quality, desc], i) => ({
      ...{ id: cabinetBoxId(i + 1), name, desc, quality, class: 2, icon: `icon-chest-${i + 1}_png` },
    })),
    ...levels.map(({ level }) => ({
      ...{ id: guestGiftId(level), name: '名将来投', desc: '一位名将慕名而来。', quality: 6, class: 2 },
      ...{ icon: 'icon-hero_png', args: [guestRewardId(level)] },
    })),
  ]),
  table(
    'reward',
    levels.map(({ level, hero }) => ({ id: guestRewardId(level), type: 1, award: [[hero, 1]] })),
  ),
  table('activity', [
    {
      ...{ id: packageIds.cabinet, clientType: 'vipRecharge', name: '多宝阁', runs: week(2), data: packageIds.cabinet },
      midway: { count: 128 },
    },
  ]),
  offers(
    packageIds.cabinet,
    boxes.map(([, , , rewards], i) => ({ id: cabinetBoxId(i + 1), charge: SUM, rewards })),
  ),
  activityTab(packageIds.cabinet, {
    ...{ icon: 'hub_cabinet', order: 8, open: `vipRecharge-${packageIds.cabinet}` },
  }),
  table('const', {
    VIP_RECHARGE_SHOW_LEVEL: { value: 6 },
    ...Object.fromEntries(
      boxes.map((_, i) => [
        `ITEM_ICON_${cabinetBoxId(i + 1)}`,
        { value: [`icon-chest-${i + 1}_png`, 'halo-gold_png'] },
      ]),
    ),
  }),
  texts({
    vipGiftText: '至尊每进三级，必有名将来投',
    vipGiftLevel: '至尊{0}起可购',
    lbVipRechargeHelp: '至尊六级以上可见，每人限取一匣',
    vipRechargePropaganda: '充值达标，四匣任取其一\n已充值{0}元',
  }),
];
