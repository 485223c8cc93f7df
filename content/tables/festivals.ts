/**
 * The festivals of three weeks, each with a hub of another kind. They have the same sorts of pages: signing in, quests, and
 * what is given to those who pay.
 */
import type { Offer } from '#activity/offers/offers';
import type { Guest } from '#festivals/guest/holidayHeroDisplay';
import type { PieceReward } from '#festivals/quests/piecing';
import { def } from '#framework/def';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { offers, questId, quests } from './events.ts';
import { type Asks, goal } from './goals.ts';
import { boxId, dragonBoatIds, midAutumnIds, moonCakeId, moonGiftIds, newYearIds, runeSandId } from './ids.ts';
import type { Pair } from './names.ts';
import { guanyu } from './shards.ts';
import { priceOf } from './shops.ts';
import { grouped, type TableSource, table, texts } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_HORN, ITEM_SKIP_BATTLE } = itemIds;

/**
 * Counted from 1. The formulas for quest places and the `day` of the offers rely on that.
 */
const DAYS = [1, 2, 3, 4, 5, 6, 7];

// Signing in: about an hour of loot a day, and the last one is worth the wait

const signs: ItemCount[][] = [
  [[ITEM_DIAMOND, 25]],
  [[ITEM_HERO_SOUL, 4]],
  [[boxId(1), 1]],
  [[ITEM_DIAMOND, 30]],
  [[ITEM_ARMOR_STUFF, 5]],
  [[boxId(2), 1]],
  [[ITEM_HERO_RECRUIT, 1]],
];
/** The guest's tokens lie with them. */
const tokens = [2, 2, 3, 3, 4, 4, 6];

/**
 * Gives an object with the activity as its one key, so that several can be spread into a single
 * `fixedReward` table. `more` adds to day `i + 1` what belongs to one festival alone; the shared
 * `signs` are copied into a new list and stay as they are.
 */
const signsOf = (activity: number, more: (i: number) => ItemCount[] = () => []) => ({
  [activity]: signs.map((gifts, i) => ({ day: i + 1, data: activity, fixedReward: [...gifts, ...more(i)] })),
});

// Quests

const aims: Asks[] = [
  ['fight', 10],
  ['levy', 10],
  ['heroLevel', 10],
  ['idleLoot', 3],
  ['buy', 3],
  ['tower', 3],
  ['skillLevel', 5],
  ['recruit', 2],
  ['enhance', 20],
  ['fastLoot', 1],
];

/**
 * Has to be the square of `SIDE`, and at most one more than the number of aims, or a day would
 * repeat one.
 */
const PIECES = 9;
/**
 * The rows and columns of `piecesOn` are cut by this width: place 5 lies in row 1 and column 2.
 */
const SIDE = 3;

/** Nine on each day, of which the first is a gift. */
const aimsOn = (day: number): Asks[] => [
  ['day', 1],
  ...Array.from({ length: PIECES - 1 }, (_, i) => aims[(3 * day + i) % aims.length]),
];

/**
 * All 63 aims in one list, nine after nine. `quests` numbers them by place, and `piecesOn` works
 * out the same numbers again, so the order by days must stay.
 */
const puzzleAims = DAYS.flatMap(aimsOn);

/** Together they are worth two hours of loot, and on the last day the whole picture is worth a summons. */
const lines: ItemCount[] = [
  [ITEM_HERO_SOUL, 1],
  [ITEM_ARMOR_STUFF, 1],
  [ITEM_SKIP_BATTLE, 1],
  [ITEM_DIAMOND, 5],
  [ITEM_HERO_SOUL, 1],
  [ITEM_DIAMOND, 5],
];
/**
 * One for each day, taken by `day - 1`.
 */
const wholes: ItemCount[] = [
  [ITEM_HORN, 1],
  [boxId(1), 1],
  [ITEM_DIAMOND, 20],
  [ITEM_HORN, 1],
  [boxId(2), 1],
  [ITEM_DIAMOND, 30],
  [ITEM_HERO_RECRUIT, 1],
];

/** Rows, columns, and the whole picture. */
function piecesOn(day: number): Record<string, PieceReward> {
  // From a place on the day's board, 0 to 8, to the id of its quest. Place 0 on day 2 is quest 9 ×
  // 1 + 0 + 1 = 10 of the activity. The last one is 63, which stays below the hundred ids that
  // `questId` leaves to an activity.
  const piece = (place: number) => questId(dragonBoatIds.puzzle, PIECES * (day - 1) + place + 1);
  // Places run row by row from the upper left: 0, 1, 2, then 3, 4, 5, then 6, 7, 8.
  const all = Array.from({ length: PIECES }, (_, i) => i);
  // Serves for rows and columns alike, and has to list as many as `SIDE` says.
  const sides = [0, 1, 2];
  // The order decides the rewards: three rows, three columns, and the whole picture last.
  const groups = [
    ...sides.map((row) => all.filter((i) => Math.floor(i / SIDE) === row)),
    ...sides.map((column) => all.filter((i) => i % SIDE === column)),
    all,
  ];
  // The first six groups find their reward in `lines`. The seventh finds nothing there and falls
  // back to the day's entry in `wholes`; a seventh entry in `lines` would take the place of that
  // prize.
  const rows = groups.map((places, i) => ({
    ...{ id: i + 1, data: dragonBoatIds.puzzle, questId: places.map(piece) },
    reward: [lines[i] ?? wholes[day - 1]],
  }));
  // Keyed by ids 1 to 7, which repeat on each day; the export keeps the days apart by a key above
  // them.
  return Object.fromEntries(rows.map((row) => [row.id, row]));
}

/** The hare barters for them. */
const CAKES = 3;

/**
 * What is asked, and the gift that comes besides the cakes. At `CAKES` for each, the six tasks
 * bring 18 cakes a day.
 */
const tasks: [Asks, ItemCount][] = [
  [
    ['day', 1],
    [ITEM_DIAMOND, 5],
  ],
  [
    ['idleLoot', 3],
    [ITEM_HERO_SOUL, 1],
  ],
  [
    ['fight', 10],
    [ITEM_ARMOR_STUFF, 1],
  ],
  [
    ['levy', 10],
    [ITEM_DIAMOND, 5],
  ],
  [
    ['heroLevel', 10],
    [ITEM_SKIP_BATTLE, 1],
  ],
  [
    ['buy', 3],
    [ITEM_DIAMOND, 10],
  ],
];

/**
 * Everything that the puzzle and the moon's tasks can ask. Some asks stand in both lists and so
 * appear twice here; the puzzle's own `day` is covered by that of `tasks`.
 */
export const festivalAsks: Asks[] = [...aims, ...tasks.map(([asks]) => asks)];

// What is given to those who pay: five diamonds' worth for a yuan, half of it in things

const YUAN = [6, 30, 98, 198, 328];
/**
 * Diamonds' worth for each yuan: 30 yuan make a gift worth about 150.
 */
const GIFT = 5;

/**
 * Three blocks, each as long as `YUAN`: sums of a day, sums of the whole festival, single packs.
 * Others reach in by offset, 0, `YUAN.length` and `2 * YUAN.length`, so the blocks must keep their
 * order.
 */
export const festivalSums: Pair[] = [
  ...YUAN.map((yuan): Pair => [`今日累充${yuan}元`, `¥${yuan} today`]),
  ...YUAN.map((yuan): Pair => [`累计充值${yuan}元`, `¥${yuan} in all`]),
  ...YUAN.map((yuan): Pair => [`单笔充值${yuan}元`, `A pack for ¥${yuan}`]),
];

/**
 * Matched with `YUAN` by place: the tier decides which thing is given, and `giftFor` how many.
 */
const things = [ITEM_HERO_SOUL, ITEM_ARMOR_STUFF, runeSandId(1), ITEM_HERO_RECRUIT, ITEM_HERO_RECRUIT];

/**
 * Turns a sum into some of the tier's thing and diamonds for the rest. With 24 yuan and a thing
 * worth 27, the half is 60, which buys 2 things for 54; 120 - 54 = 66 is left and becomes 65
 * diamonds.
 */
function giftFor(yuan: number, i: number): ItemCount[] {
  // Half of the worth is meant for things; the whole is `2 * half` further down.
  const [half, thing] = [(yuan * GIFT) / 2, things[i]];
  // At least one, even where a single thing costs more than the half.
  const count = Math.max(1, Math.floor(half / priceOf([thing, 1])));
  // Diamonds make up what the things leave of the whole worth, rounded to fives. The lower bound
  // of 5 also catches the case that one thing alone uses up the whole worth or more.
  return [
    [thing, count],
    [ITEM_DIAMOND, Math.max(5, Math.round((2 * half - priceOf([thing, count])) / 5) * 5)],
  ];
}

/** The next tier pays for what it takes beyond the one before. */
const giftOfSum = (i: number): ItemCount[] => giftFor(YUAN[i] - (YUAN[i - 1] ?? 0), i);

/**
 * Five tiers on each of seven days make 35 offers with ids that run through: day 3 begins at 2 × 5
 * + 1 = 11. A day's tiers are cumulative, so each gives the gift for its step alone: 6, 24, 68,
 * 100 and 130 yuan. `more` adds to a tier, the same on every day.
 */
const sumsOfDays = (activity: number, more: (i: number) => ItemCount[] = () => []): TableSource =>
  offers(
    activity,
    DAYS.flatMap((day) =>
      YUAN.map((charge, i) => ({
        ...{ day, charge, data: activity },
        desc: festivalSums[i][0],
        rewards: [...giftOfSum(i), ...more(i)],
      })),
    ),
  );

/**
 * Counts over the whole festival, so there is one row for each sum and no `day`. The gifts are
 * again those of the steps between sums.
 */
const whole = YUAN.map((charge, i) => ({
  ...{ charge, m: charge, data: moonGiftIds.total, rewards: giftOfSum(i) },
  desc: festivalSums[YUAN.length + i][0],
}));

/** Rows of "pay": what the recharge page sells. */
const PACKS = [1, 2, 4, 6, 7];
/**
 * For each pack on each day; the puzzle of sums has no such number, as a sum is reached once.
 */
const TIMES = 3;

/**
 * Every purchase stands by itself here, so the gift is reckoned from the full price and not from
 * the step beyond the smaller pack. `PACKS`, `YUAN` and the third block of `festivalSums` are read
 * by the same place.
 */
const packs = DAYS.flatMap((day) =>
  YUAN.map(
    (yuan, i): Omit<Offer, 'id'> => ({
      ...{ day, data: moonGiftIds.single, chargeId: [PACKS[i]], times: TIMES, rewards: giftFor(yuan, i) },
      desc: festivalSums[2 * YUAN.length + i][0],
    }),
  ),
);

// Where they stand

const NEW_YEAR = week(1);
const DRAGON_BOAT = week(3);
/**
 * Shared by the moon's own pages and by the hub of gifts beside it.
 */
const MID_AUTUMN = week(4);

/**
 * The ids of a festival's pages without its hub, which would otherwise list itself. A new id in
 * the record joins the hub by itself, so it needs a row in "activity", too.
 */
const membersOf = ({ hub: _hub, ...members }: Record<string, number> & { hub: number }) => Object.values(members);

/**
 * The first entry is a title picture. The guest's page leaves it out with `slice(1)` and puts a
 * picture of its own in that place, so the order of the others matters.
 */
const guest: Guest = ['title_newYear_png', guanyu.id, ['guanyu', 'guanyu-risen']];
/** Beyond the ladders'. */
const TO_GUEST = 490;

/**
 * The claims of `recharge` are written as offsets: 2 × 5 + 1 and + 2 are the ids 11 and 12, the
 * two lowest sums of day 3, which a count of 30 just reaches.
 */
const newYear = [
  {
    ...{ id: newYearIds.hub, clientType: 'oneYearGroup', name: '新春大吉', runs: NEW_YEAR },
    ...{ clientRes: ['title_newYear_png'], relateActs: membersOf(newYearIds) },
  },
  {
    ...{ id: newYearIds.hero, clientType: 'holidayHeroDisplay', name: '节庆神将', runs: NEW_YEAR },
    clientRes: ['hub_feast_guest', ...guest.slice(1)] as never, // the only one that has more than pictures there
    customCfg: { tips: 'lbFeastGuest', forward: [newYearIds.hub, newYearIds.sign] as const },
  },
  {
    ...{ id: newYearIds.sign, clientType: 'oneYearSign', name: '节日签到', desc: '一日一灯，灯下有礼', runs: NEW_YEAR },
    ...{ clientRes: ['hub_feast_sign', '51_dlhlt', 'event-table-newYear'], midway: { claim: { 1: 1, 2: 1 } } },
  },
  {
    ...{ id: newYearIds.recharge, clientType: 'oneYearRecharge', name: '每日累充', runs: NEW_YEAR },
    ...{ desc: '摇一摇，落下的都归主公', clientRes: ['hub_feast_tree', '51_mrlcz', 'event-moneyTree'] },
    midway: { count: 30, claim: { [2 * YUAN.length + 1]: 0, [2 * YUAN.length + 2]: 1 } },
  },
];

/**
 * The hub names its members twice, in `customCfg` and in `relateActs`; both come from the same
 * record and so agree.
 */
const dragonBoat = [
  {
    ...{ id: dragonBoatIds.hub, clientType: 'oneYear', name: '端午竞渡', runs: DRAGON_BOAT },
    ...{
      clientRes: ['festival_dragonBoat'],
      customCfg: membersOf(dragonBoatIds),
      relateActs: membersOf(dragonBoatIds),
    },
  },
  {
    ...{ id: dragonBoatIds.puzzle, clientType: 'oneYearTask', name: '群贤夜游', runs: DRAGON_BOAT },
    ...{ desc: '完成目标，拼出群贤夜游图', clientRes: ['icon-lantern', '51_pintu'] },
  },
  {
    ...{
      id: dragonBoatIds.sign,
      clientType: 'oneYearSign',
      name: '端午签到',
      desc: '一日一灯，灯下有礼',
      runs: DRAGON_BOAT,
    },
    ...{ clientRes: ['icon-calendar', '51_dlhlt', 'event-table-dragonBoat_png'], midway: { claim: { 1: 1 } } },
  },
  {
    ...{ id: dragonBoatIds.recharge, clientType: 'oneYearRecharge', name: '每日红包', runs: DRAGON_BOAT },
    ...{ desc: '擂鼓添彩，日日有红包', clientRes: ['icon-red-packet', '51_mrlcz'] },
  },
];

/**
 * Three more members of this hub, the shops, have their rows in festivalShops.ts. They are listed
 * here through `midAutumnIds`.
 */
const midAutumn = [
  {
    ...{ id: midAutumnIds.hub, clientType: 'oneYear2', name: '中秋月圆', runs: MID_AUTUMN },
    clientRes: ['feast_midAutumn_png', 'feast-midAutumn_jpg'],
    ...{ customCfg: membersOf(midAutumnIds), relateActs: membersOf(midAutumnIds) },
  },
  {
    ...{ id: midAutumnIds.tasks, clientType: 'oneYearDailyTask', name: '月下任务', runs: MID_AUTUMN },
    desc: '一日之事，月下一叙',
  },
  {
    ...{ id: midAutumnIds.sign, clientType: 'oneYearAccSign', name: '累计签到', runs: MID_AUTUMN },
    ...{ desc: '月圆之前，日日有饼', midway: { accDay: 3, claim: { 1: 1 } } },
  },
];

/**
 * The hub of gifts also lists `packs`, whose row and offers are in festivalShops.ts.
 */
const moonGifts = [
  {
    ...{ id: moonGiftIds.hub, clientType: 'indult', name: '月下恩赐', runs: MID_AUTUMN },
    clientRes: ['feast_moonGifts_png', 'feast-midAutumn_jpg'],
    ...{ customCfg: membersOf(moonGiftIds), relateActs: membersOf(moonGiftIds) },
  },
  {
    ...{ id: moonGiftIds.daily, clientType: 'oneYearRecharge', name: '每日累充', runs: MID_AUTUMN },
    desc: '今日有心，今日有礼',
  },
  {
    ...{ id: moonGiftIds.single, clientType: 'oneYearOneRecharge', name: '单笔充值', runs: MID_AUTUMN },
    ...{ desc: '每充一笔，为兔儿爷添彩', data: moonGiftIds.single },
  },
  {
    ...{ id: moonGiftIds.total, clientType: 'holidayTotalRecharge', name: '累计充值', runs: MID_AUTUMN },
    desc: '聚宝盆中，越聚越多',
  },
];

/**
 * Puts the shared lists under each festival's ids. The new year adds the guest's tokens: 24 over
 * the seven signs, and 4, 6 and 8 for the three upper sums of each day. Mid-autumn adds 6 cakes to
 * each sign. The puzzle's quests have no reward of their own, because the gifts come from the rows
 * in "piecing".
 */
export default [
  table('activity', [...newYear, ...dragonBoat, ...midAutumn, ...moonGifts]),
  grouped('fixedReward', {
    ...signsOf(newYearIds.sign, (i) => [[guanyu.shard, tokens[i]]]),
    ...signsOf(dragonBoatIds.sign),
    ...signsOf(midAutumnIds.sign, () => [[moonCakeId, 2 * CAKES]]),
  }),
  quests(
    dragonBoatIds.puzzle,
    puzzleAims.map((asks) => ({ ...goal(...asks), daily: true })),
  ),
  grouped('piecing', { [dragonBoatIds.puzzle]: Object.fromEntries(DAYS.map((day) => [day, piecesOn(day)])) }),
  quests(
    midAutumnIds.tasks,
    tasks.map(([asks, gift]) => ({ ...goal(...asks), daily: true, fixedReward: [gift, [moonCakeId, CAKES]] })),
  ),
  sumsOfDays(newYearIds.recharge, (i) => (i < 2 ? [] : [[guanyu.shard, 2 * i]])),
  sumsOfDays(dragonBoatIds.recharge),
  sumsOfDays(moonGiftIds.daily),
  offers(moonGiftIds.total, whole),
  offers(moonGiftIds.single, packs),
  table('item', [
    {
      ...{
        id: guanyu.shard,
        name: '关羽信物',
        desc: '集齐八十枚，便可请他出山。',
        class: ITEM_CLASS.HeroPiece,
        quality: 7,
      },
      ...{ icon: 'head-guanyu_png', mIcon: 'head-guanyu_png', from: [TO_GUEST] },
    },
  ]),
  table('forward', [
    {
      ...{ id: TO_GUEST, event: def.OPEN_ACTIVITY, args: [newYearIds.hub], icon: 'head-guanyu_png' },
      ...{ title: '新春大吉', desc: '新春签到，关公的信物日日相赠' },
    },
  ]),
  texts({
    lbFeastGuest: '春节招福，关公显圣',
    lbHolidayAccSignDay: '累计签到{0}天',
    lbHolidayOneRechagreTips: '每档每日可领三次',
    lbHolidayDailyRechagreRule: '每日充值达到所列数额，便可领取那一档的礼物。数额每夜归零；未领的礼物随信送到。',
    lbPuzzleRule:
      '每日有九件事，做成一件，揭开一块拼图。\n拼成一行、一列、一整幅，各得一份礼物：点礼物即可领取。\n子时换上新的一幅，未领的礼物不留。',
  }),
];
