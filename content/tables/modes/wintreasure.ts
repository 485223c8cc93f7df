/** Fights for treasures: what lies in the shrines, what further fights cost, and what panels say. */
import { code } from '#framework/code';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { REFRESH_ID } from '#modes/treasure/records';
import { box, table, texts } from '../table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_EXP, ITEM_HERO_RECRUIT } = itemIds;

/**
 * Shrines open at 2, 6 and 9 victories, all within the ten fights of `BT4TREASURE_DAILY_TIMES`, so
 * somebody who loses once can still open the last. A higher `count` would ask for bought fights.
 * The help text repeats the ten fights, and the 240 minutes as four hours. The ticket it names
 * gets its row in `trainingLadders.ts`, where ladder 3 also has the same five prices as
 * `BT4TREASURE_COUNT_COST`; the two lists are written separately, so a change of one leaves the
 * other as it was.
 */
export default [
  table('questTreasure', [
    {
      ...{ id: 2, count: 2 },
      fixedReward: [
        [ITEM_HERO_RECRUIT, 1],
        [ITEM_GOLD, 20_000],
      ],
    },
    {
      ...{ id: 4, count: 6 },
      fixedReward: [
        [ITEM_ARMOR_STUFF, 4],
        [ITEM_GOLD, 40_000],
        [ITEM_HERO_EXP, 4000],
      ],
    },
    {
      ...{ id: 6, count: 9 },
      fixedReward: [
        [ITEM_DIAMOND, 20],
        [ITEM_HERO_RECRUIT, 1],
        [ITEM_HERO_EXP, 6000],
        [ITEM_GOLD, 60_000],
      ],
    },
  ]),
  table('item', [
    {
      ...{ id: REFRESH_ID, name: '寻洞签', class: ITEM_CLASS.Hide, quality: 4 },
      ...{ icon: 'icon-refresh_png', mIcon: 'icon-refresh_png', desc: '夺宝时用它换一批对手，随时间恢复。' },
    },
  ]),
  table('const', {
    BT4TREASURE_DAILY_TIMES: { value: 10 },
    // minutes
    BT4TREASURE_CD_ADV: { value: 240 },
    BT4TREASURE_COUNT_ADV: { value: 2 },
    BT4TREASURE_MAX_ADV: { value: 3 },
    BT4TREASURE_COUNT_COST: { value: [12, 14, 17, 20, 24] },
  }),
  texts({
    lbBt4TreasureHelp: `六位对手各守一洞。每日可战十场，持夺宝令者可再战。
胜场点亮长桥，桥上的宝龛逐一开启，点按即可收下其中之物。
换对手每四小时添一次，至多存两次。`,
    lbWintreasureBuyNot: '今日已买完，提升至尊等级可多买',
    lbWintreasureCdTime: '{0} 后再添一次',
    lbWintreasureAlert: '还有宝龛没有领取。\n换对手之前，一并收下？',
    toastWinTreasureAdvMax: '今日广告已看完，明日再来',
  }),
  table('msg', [
    box(code.WINTREASURE_COUNT_VIP, '今日可买的次数也已用完。\n提升至尊等级，每日可多买几次。', {
      ...{ LBYES: '去充值', LBNO: '看看礼包', LBCLOSE: 1 },
    }),
  ]),
];
