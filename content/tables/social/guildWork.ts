/** What the members of a guild do together: donations and red packets, the lucky bag, the hunt, the vote on a leader. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { lineUp } from '../fights/lineUp.ts';
import { fieldId } from '../fights/maps.ts';
import { troops } from '../fights/troops.ts';
import { guildArmyId, packetRewardId } from '../ids.ts';
import { grouped, type TableSource, table, texts, toast } from '../table.ts';

const { ITEM_CORPSCONTRI, ITEM_DIAMOND, ITEM_GOLD } = itemIds;

// Donations

const [COINS, SMALL, LARGE] = [1, 2, 3];
const HOUR = 3600;

const donations = table('corpsDonate', {
  [COINS]: { name: '铜钱一囊', coin: 8000, exp: 100, grade: 10, contribution: 15 },
  [SMALL]: {
    ...{ name: '小红包', gold: 20, exp: 150, grade: 15, contribution: 30 },
    ...{ packet: 5, continuedTime: 10 * HOUR, reward: packetRewardId(SMALL) },
  },
  [LARGE]: {
    ...{ name: '大红包', gold: 80, vip: 4, exp: 250, grade: 25, contribution: 50 },
    ...{ packet: 10, continuedTime: 16 * HOUR, reward: packetRewardId(LARGE) },
  },
});

/** One of these for each who is quick. */
const shares = (...diamonds: number[]) => diamonds.map((count): ItemCount[] => [[ITEM_DIAMOND, count]]);
const packets = table('reward', [
  { id: packetRewardId(SMALL), type: 2, award: shares(1, 1, 1, 2, 2, 3, 6) },
  { id: packetRewardId(LARGE), type: 2, award: shares(1, 2, 2, 3, 3, 4, 5, 12) },
]);

const LEVELS = 20;
/** Four members open the first box, a dozen the last one. */
const MARKS = [40, 80, 120, 150];

/** What the guild pays in a day, all of it together, is worth an hour and a half of loot. */
function boxesAt(level: number) {
  const rewards: ItemCount[][] = [
    [[ITEM_GOLD, 800 + 100 * level]],
    [[ITEM_CORPSCONTRI, 2]],
    [[ITEM_GOLD, 1000 + 150 * level]],
    [
      [ITEM_DIAMOND, 2 + Math.floor(level / 10)],
      [ITEM_CORPSCONTRI, 2],
    ],
  ];
  return MARKS.map((grade, i) => ({ grade, fixedReward: rewards[i] }));
}

const boxes = grouped(
  'corpsDonateReward',
  Object.fromEntries(Array.from({ length: LEVELS }, (_, i) => [i + 1, boxesAt(i + 1)])),
);

// The hunt

/** They strike as hard as whoever comes can bear, so their levels only tell which one comes later. */
const beasts = [
  { figure: 'woodenox', level: 20, field: 'plain' },
  { figure: 'warelephant', level: 40, field: 'forest' },
  { figure: 'whitetiger', level: 60, field: 'snow' },
  { figure: 'qilin', level: 80, field: 'underworld' },
] as const;

const armyOf = ({ figure, level }: (typeof beasts)[number]) =>
  lineUp([{ heroId: troops.find((one) => one.figure.id === figure)?.id ?? 0, level, star: 0, isBoss: 1 }]);

const bosses = [
  grouped('army', Object.fromEntries(beasts.map((beast, i) => [guildArmyId(i + 1), armyOf(beast)]))),
  table(
    'corpsDungeon',
    beasts.map(({ field }, i) => ({
      Army: guildArmyId(i + 1),
      map: fieldId(field),
      fixReward: [
        [ITEM_DIAMOND, 3],
        [ITEM_CORPSCONTRI, 3 + i],
      ] as ItemCount[],
    })),
  ),
];

const words = {
  // donations
  lbCorpsDonateExplain:
    '军团捐献\n\n每人每天可捐一次，为军团添经验，为自己积贡献。\n\n众人所捐汇成一条，到了刻度，人人可开对应的宝箱。\n\n捐红包的人，还会给团友留下一个红包，先到先得。',
  lbCorpsDonateExp: '经验 +{0}',
  lbCorpsDonateProgress: '进度 +{0}',
  lbCorpsDonateCoin: '贡献 +{0}',
  lbCorpsDonateSmallRedBag: '{0}位团友可抢',
  lbCorpsDonateBigRedBag: '{0}位团友可抢',
  lbCorpsDonateProgressTotal: '今日进度 {0}',
  lbCorpsDonatePeoNum: '今日捐献 {0}人',
  lbCorpsDonateHasntTime: '今天已经捐过了，明天再来',
  lbCorpsDonateTimeLimit: '今天捐献的人已满',
  lbFoundCorpsVipNotEnough: '贵宾等级不足',
  lbCorpsDonateCrit: '好运！收获翻倍',
  lbCorpsDonateRewardNeedProgress: '进度达到{0}可开',

  // red packets
  lbCorpsRedPacketClaimNum: '已抢 {0}',
  lbCorpsRedPacketAuthor2: '{0}的小红包',
  lbCorpsRedPacketAuthor3: '{0}的大红包',
  lbCorpsRedPacketRandomTx0: '多谢老板！',
  lbCorpsRedPacketRandomTx1: '手快有，手慢无',
  lbCorpsRedPacketRandomTx2: '今晚加菜！',
  lbCorpsRedPacketRandomTx3: '沾沾喜气',
  lbCorpsRedPacketRandomTx4: '下次我来发',
  lbCorpsRedPacketRecordTxPre: '{0}发了{1}',
  lbCorpsRedPacketRecordTx: '抢到{0}',
  lbCorpsRedPacketRecordDontGet: '没抢到',
  lbCorpsRedPacketRecordNoTime: '今日次数已用完',

  // the lucky bag
  lbCorpsLuckybagQuizExplain:
    '灯谜福袋\n\n袋中藏着一个数。每人每天猜一次，猜错了，范围就缩小一点。\n\n猜中者得双份，其他团友也人人有份。福袋一开，下一个更大的就来了。',
  lbCorpsLuckybagRewardNumLimit: '大于{0}，小于{1}',
  lbCorpsLuckybagIndex: '第{0}个福袋',
  lbCorpsLuckybagRewardIndex: '第{0}个福袋之礼',
  lbCorpsLuckybagQuiz1time: '今天已经猜过了',
  lbCorpsLuckybagQuizSuccess: '猜中了！',
  lbCorpsLuckybagQuizFailTx: '谜底大于{0}，小于{1}',
  lbCorpsLuckybagQuizScroll: '上下拨动数字',
  lbCorpsLuckybagQuizDetailIndex: '福袋{0}',
  lbCorpsLuckybagQuizDetailSuccess: '猜中',

  // the vote
  lbImpeachRule:
    '弹劾团长\n\n团长离开满两天，团员便可发起弹劾。\n\n投票进行半天。赞成的人达到活跃团员的三成，拟接任者便成为新团长。\n\n入团满两天的团员才能投票。',
  lbImpeachActiveNum: '活跃团员 {0}人',
  lbImpeachVoteTimeLimit: '投票剩余 {0}',
  lbAgree: '赞成',
  lbOppose: '反对',

  // the hunt
  lbCorpsDungeonRule:
    '军团围猎\n\n猛兽的血量由全团一起消磨，每人每天可出战两次。势弱的人有全团助威，打得更狠。\n\n击破之后，人人可领击破之礼，下一头也会现身。\n\n每周一，猛兽卷土重来。',
  lbCorpsDungeonLock: '先击破前一头',
  lbCorpsDungeonNo123empty: '虚位以待',
};

const sources: TableSource[] = [
  donations,
  packets,
  boxes,
  ...bosses,
  table('corpsLog', {
    11: { text: '{0} 捐了一囊铜钱' },
    12: { text: '{0} 捐献，给大家留了小红包' },
    13: { text: '{0} 捐献，给大家留了大红包' },
    14: { text: '{0} 猜中了第{1}个福袋，谜底是{2}' },
    15: { text: '{0} 给了第{1}头猛兽致命一击' },
    16: { text: '{0} 发起弹劾，请大家表态' },
    17: { text: '赞成的人不够，团长留任' },
  }),
  texts(words),
  table('msg', [
    toast(4342, '先击破前一头猛兽'),
    toast(4343, '这头猛兽已被击破'),
    toast(22_010, '手慢了，红包已被抢完，或今日次数已用完'),
    toast(32_201, '这个福袋猜的人已满'),
  ]),
  table('const', {
    /** of the members for whom the guild has room */
    CORPS_DONATE_MAX_COUNT: { value: 1 },
    /** the third entry: small packets in a day */
    CORPS_PACKET_MAX_GET: { value: [0, 0, 3] },
    /** by bag; the last entry is for all others */
    CORPS_PACKET_RANGE: {
      value: [
        [1, 30],
        [1, 60],
        [1, 99],
      ],
    },
    CORPS_PACKET_PLUS: { value: [1, 1.5, 2] },
    /** for whoever has found the number */
    CORPS_PACKET_WIN: { value: 2 },
    /** guesses for each place in the guild */
    CORPS_BAG_MAX_COUNT: { value: 1 },
    /** hours */
    CORP_NEW_DELATE_LIMIT_TIME: { value: 48 },
    CORPS_AGREE_SCALE: { value: 0.3 },
    CORPS_DUNGEON_COUNT: { value: 2 },
  }),
];

export default sources;
