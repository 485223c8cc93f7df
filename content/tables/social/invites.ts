/** What the player gets for players whom he has brought into the game: so many (`count`), of such a level (`value`). */
import { itemIds } from '#framework/def/items';
import { table, texts } from '../table.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_RECRUIT } = itemIds;

export default [
  table('inviteQuest', [
    { count: 1, value: [10], fixedReward: [[ITEM_GOLD, 100_000]] },
    {
      count: 3,
      value: [20],
      fixedReward: [
        [ITEM_DIAMOND, 100],
        [ITEM_HERO_RECRUIT, 1],
      ],
    },
    { count: 5, value: [30], fixedReward: [[ITEM_DIAMOND, 200]] },
  ]),
  texts({ inviteNode0: '邀{0}位主公升到{1}级' }),
];
