/** The carnival under the autumn moon: a ring, a market, a lion to feed and a float full of gifts. */
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { activityEntry, activityTab, entry } from './doors.ts';
import { quests } from './events.ts';
import { type Asks, goal } from './goals.ts';
import { masqueradeIds } from './ids.ts';
import { armiesOf, armyId, byStage, type Way } from './ladders.ts';
import { grouped, table, texts } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_SOUL } = itemIds;

const { all, ring, masks, lion, float } = masqueradeIds;
const runs = week(4);

// The ring: whoever is beaten takes off his mask

const bouts: Way = {
  masters: ['ganning', 'zhurong', 'sunshangxiang', 'xuchu', 'diaochan', 'machao', 'zhangfei', 'lvbu'],
  levels: [20, 24, 28, 32, 36, 40, 45, 50],
};
const names = ['青狐', '火凤', '白鹤', '黑熊', '玉兔', '雪狼', '雷豹', '金龙'];

/** Half an hour of loot each. */
const prizeOf = (bout: number): ItemCount => (bout % 2 ? [ITEM_ARMOR_STUFF, 2] : [ITEM_HERO_SOUL, 2]);

// The lion

const greens: [Asks, ItemCount][] = [
  [
    ['fight', 30],
    [ITEM_HERO_SOUL, 2],
  ],
  [
    ['tower', 10],
    [ITEM_DIAMOND, 10],
  ],
  [
    ['recruit', 5],
    [ITEM_DIAMOND, 10],
  ],
  [
    ['levy', 60],
    [ITEM_ARMOR_STUFF, 2],
  ],
  [
    ['enhance', 100],
    [ITEM_DIAMOND, 10],
  ],
  [
    ['buy', 12],
    [ITEM_HERO_SOUL, 2],
  ],
];
export const lionAsks: readonly Asks[] = greens.map(([asks]) => asks);

const tab = (id: number, icon: string, order: number) =>
  activityTab(id, { icon: `hub_${icon}`, order }, 'CarnivalFestival');

export default [
  table('activity', [
    { id: all, clientType: 'CarnivalFestivalTotal', runs, relateActs: [ring, masks, lion, float] },
    {
      ...{ id: ring, clientType: 'CarnivalFestivalBoss', runs, customCfg: { rule: 'lbCarnivalRing' } },
      midway: { stage: 4 },
    },
    { id: lion, clientType: 'openServerTask', runs, clientRes: ['event-lion', 'carnival_lion'] },
  ]),
  entry('topMain', {
    ...{ ...activityEntry(all), event: def.OPEN_CARNIVAL_FESTIVAL, args: [] },
    ...{ icon: 'entry_masquerade', order: 2, redOff: [4, 6] },
  }),
  tab(ring, 'ring', 1),
  tab(lion, 'lion', 3),
  grouped('heroesComeStage', {
    [ring]: byStage(names.map((name, i) => ({ stage: i + 1, name, army: armyId(ring, i + 1), reward: [prizeOf(i)] }))),
  }),
  grouped('army', armiesOf(ring, bouts)),
  quests(
    lion,
    greens.map(([asks, gift]) => ({ ...goal(...asks), fixedReward: [gift] })),
  ),
  texts({
    lbCarnivalRing: `月下擂台，八位蒙面高手依次守擂，败了可再来，次数不限。
胜者得彩，再会下一位。`,
  }),
];
