/** The realm's cauldron: every draw adds to it, and a lucky one takes a share. */
import '#festivals/pot/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from '../calendar.ts';
import { activityTab } from '../doors.ts';
import { potId, stakeIds } from '../ids.ts';
import { STAR_COIN } from '../shops.ts';
import { CHAT_AND_BANNER, named } from '../social/banners.ts';
import { grouped, table, texts } from '../table.ts';
import { ticket } from './ticket.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_SOUL, ITEM_HORN, ITEM_MOPPINGUP, ITEM_SKIP_BATTLE } = itemIds;

/** What is in it, one after the other. */
const coins = [ITEM_DIAMOND, STAR_COIN];
/** By grade. The last one takes all. */
const ratio = [0.05, 0.2, 1];

/** Round the cauldron: a thing, or the grade of a share. */
const slots: [prize: ItemCount | 1 | 2 | 3, weight: number][] = [
  [[ITEM_HERO_SOUL, 4], 18],
  [1, 4.5],
  [[ITEM_SKIP_BATTLE, 3], 16],
  [[ITEM_ARMOR_STUFF, 5], 16],
  [2, 4],
  [[ITEM_HORN, 1], 12],
  [[ITEM_MOPPINGUP, 1], 6],
  [1, 4.5],
  [3, 1],
  [[ITEM_DIAMOND, 25], 18],
];

const round = Object.fromEntries(
  slots.map(([prize, weight], i) => {
    const id = i + 1;
    return [id, typeof prize === 'number' ? { id, weight, lucky: prize } : { id, weight, reward: [prize] }];
  }),
);

export default [
  table('activity', [
    {
      ...{ id: potId, clientType: 'luckyRotaryDraw', name: '聚宝鼎', runs: week(1, 5, 7) },
      customCfg: { cost: [[stakeIds.coin, 1]], coins, ratio },
    },
  ]),
  activityTab(potId, { icon: 'hub_pot', order: 2 }),
  grouped('rotaryDraw', { [potId]: Object.fromEntries(coins.map((_, i) => [i + 1, round])) }),
  ticket(stakeIds.coin, '祈福币', 'starlight', '投入聚宝鼎，全服一同添宝。'),
  table('str', [
    // name, luck, thing, count
    {
      ...{ ID: 'rotaryDrawLuckyLog', TEXT: `${named(0)}喜得{1}，{2}×{3}` },
      ...{ broadcast: CHAT_AND_BANNER, level: 5 },
    },
  ]),
  texts({
    lbRotaryLucky1: '小吉',
    lbRotaryLucky2: '中吉',
    lbRotaryLucky3: '大吉',
    lbLuckyRotaryDrawRule: `投一枚祈福币，光柱绕鼎三周，停在哪格便得哪格的礼。
每投一次，鼎中添宝，全服共享：小吉取其半成，中吉取两成，大吉尽归一人，随后换上新的一鼎。
每日送一枚祈福币，其余可用元宝购买。`,
  }),
];
