/** A wooden board that the strongest hero walks, three times round at most. */
import { QuestKind } from '#activity/goals/questKinds';
import '#festivals/dice/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days, week } from '../calendar.ts';
import { activityTab } from '../doors.ts';
import { quests } from '../events.ts';
import { type Asks, goal } from '../goals.ts';
import { boxId, drawIds } from '../ids.ts';
import { STAR_COIN } from '../shops.ts';
import { grouped, table, texts, toast } from '../table.ts';
import { ticket } from './ticket.ts';

/**
 * Lays out a board of three laps, the quests that earn dice for it, and two runs of the event that
 * share them. Laps written as plain lists become numbered squares, and the last gift of each lap
 * is also listed for preview. Each run pairs a board activity with a quest activity of its own,
 * while squares, previews, the die and the texts are stored once.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_DICE, ITEM_HERO_SOUL, ITEM_HORN, ITEM_MOPPINGUP, ITEM_SKIP_BATTLE } =
  itemIds;

/** Whoever comes here throws once more. */
const AGAIN = 'again';
/**
 * Comparing with the literal AGAIN is enough to narrow a square to a gift, so no further tag is
 * needed.
 */
type Square = ItemCount | typeof AGAIN;

/** What lies on each lap, from the first square on; at its end everybody passes. */
const laps: Square[][] = [
  [
    ...([[ITEM_DIAMOND, 15], [ITEM_HERO_SOUL, 3], [ITEM_HORN, 1], [ITEM_DIAMOND, 20], AGAIN] satisfies Square[]),
    ...([
      [ITEM_ARMOR_STUFF, 4],
      [STAR_COIN, 20],
      [boxId(2), 1],
      [ITEM_DIAMOND, 15],
    ] satisfies Square[]),
    ...([[ITEM_SKIP_BATTLE, 2], [ITEM_HERO_SOUL, 4], AGAIN, [ITEM_DIAMOND, 20]] satisfies Square[]),
    ...([
      [ITEM_HORN, 1],
      [ITEM_MOPPINGUP, 1],
      [ITEM_ARMOR_STUFF, 3],
      [ITEM_DIAMOND, 15],
    ] satisfies Square[]),
    ...([[STAR_COIN, 20], AGAIN, [ITEM_HERO_SOUL, 4], [ITEM_DIAMOND, 25]] satisfies Square[]),
    [boxId(2), 1],
  ],
  [
    ...([[ITEM_DIAMOND, 10], [ITEM_HERO_SOUL, 2], [ITEM_SKIP_BATTLE, 1], [STAR_COIN, 20], AGAIN] satisfies Square[]),
    ...([
      [ITEM_ARMOR_STUFF, 2],
      [ITEM_DIAMOND, 15],
      [ITEM_HORN, 1],
      [ITEM_DIAMOND, 10],
    ] satisfies Square[]),
    ...([[ITEM_SKIP_BATTLE, 2], [ITEM_HERO_SOUL, 2], AGAIN, [ITEM_DIAMOND, 10]] satisfies Square[]),
    ...([
      [ITEM_HORN, 1],
      [boxId(2), 1],
      [ITEM_ARMOR_STUFF, 2],
      [ITEM_DIAMOND, 10],
    ] satisfies Square[]),
    ...([[STAR_COIN, 15], AGAIN, [ITEM_HERO_SOUL, 2], [ITEM_DIAMOND, 15]] satisfies Square[]),
    [ITEM_MOPPINGUP, 2],
  ],
  [
    ...([[STAR_COIN, 10], [ITEM_HERO_SOUL, 1], [ITEM_DIAMOND, 10], [ITEM_SKIP_BATTLE, 1], AGAIN] satisfies Square[]),
    ...([
      [ITEM_ARMOR_STUFF, 2],
      [ITEM_DIAMOND, 10],
      [ITEM_HORN, 1],
      [STAR_COIN, 10],
    ] satisfies Square[]),
    ...([
      [ITEM_SKIP_BATTLE, 1],
      [ITEM_HERO_SOUL, 2],
      [ITEM_DIAMOND, 15],
      [STAR_COIN, 10],
    ] satisfies Square[]),
    ...([
      [ITEM_DIAMOND, 10],
      [boxId(2), 1],
      [ITEM_ARMOR_STUFF, 1],
      [ITEM_DIAMOND, 10],
    ] satisfies Square[]),
    ...([[STAR_COIN, 10], AGAIN, [ITEM_HERO_SOUL, 1], [ITEM_DIAMOND, 10]] satisfies Square[]),
    [boxId(3), 1],
  ],
];

/**
 * The event that marks a square for another throw.
 */
const SPECIAL = 4;
/**
 * A square holds either an event or a gift, not both. On the first lap, square 5 becomes id 5, pos
 * 5 with the event, while square 1 carries its 15 diamonds as fixedReward. Positions count from 1
 * and start anew on each lap.
 */
const squares = laps.map((lap) =>
  lap.map((square, i) => ({
    ...{ id: i + 1, pos: i + 1 },
    ...(square === AGAIN ? { event: SPECIAL } : { fixedReward: [square] }),
  })),
);
/**
 * The cast hides two cases from the compiler: an empty lap, and one that ends in AGAIN. So each
 * lap must close with a gift, as all three do now.
 */
const ends = laps.map((lap) => lap.at(-1) as ItemCount);

/** A die each, and two for whoever recharges. */
export const diceAsks: Asks[] = [
  ['fight', 20],
  ['tower', 10],
  ['recruit', 5],
  ['levy', 30],
  ['heroLevel', 40],
  ['enhance', 60],
];
/**
 * The type stands after the spread so that it replaces whatever type goal may have given. Six
 * quests bring one die each and recharging brings two, eight dice in all for whoever completes the
 * list.
 */
const diceQuests = [
  ...diceAsks.map((asks) => ({ ...goal(...asks), fixedReward: [[ITEM_DICE, 1] as const] })),
  { ...goal('recharge', 1), type: QuestKind.RECHARGE, fixedReward: [[ITEM_DICE, 2] as const] },
];

/**
 * Matched by index with drawIds.dice and drawIds.diceQuests. Another id there needs another run
 * here, or its activities get undefined.
 */
const runs = [days(11, 14), week(2)];

/**
 * Laps are keyed from 1 in the park table, and the previews use the same numbers.
 */
export default [
  ...drawIds.dice.flatMap((id, i) => {
    // This id links the two activities: the board refers to it as data and as customCfg.quest, the
    // quest activity bears it as its own id, and the quest list is filed under it. Both activities
    // take the same run, so that the quests last as long as the board.
    const questsId = drawIds.diceQuests[i];
    return [
      table('activity', [
        {
          ...{
            id,
            data: questsId,
            clientType: 'park',
            name: '飞骰夺宝',
            runs: runs[i],
            customCfg: { quest: questsId },
          },
          ...{ clientRes: ['dice_title_png'], midway: { pos: 8, lap: 2, freeTimes: 1 } },
        },
        { id: questsId, data: questsId, clientType: 'parkQuest', runs: runs[i] },
      ]),
      quests(questsId, diceQuests),
      activityTab(id, { icon: 'hub_dice', order: 1 }),
    ];
  }),
  grouped('park', Object.fromEntries(squares.map((rows, i) => [i + 1, rows]))),
  table(
    'porkPreViewAward',
    ends.map((end, i) => ({ id: i + 1, lap: i + 1, fixedReward: [end] })),
  ),
  ticket(ITEM_DICE, '檀木骰', 'dice', '掷出几点，就走几步。'),
  table('const', { LOGIN_DICE_COUNT: { value: 1 } }),
  texts({
    lbLapCount: '第{0}层',
    lbTaskDesc: '每日登录送{0}次，完成以下事项再得檀木骰',
    lbDiceRule: `掷出几点，最强的武将就走几步，停在哪格，便得哪格的礼。
停在回旋格上，可免费再掷一次。
每层终点必停，另有层奖。共三层，一层更比一层好。
每日登录送一次，完成任务可得檀木骰。`,
  }),
  table('msg', [toast(21400, '武将还在路上'), toast(21401, '三层已走完')]),
];
