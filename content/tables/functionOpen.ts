/**
 * When features open as the player gets on, in the order in which they are announced. A building or a button of the table
 * "entry" names its row here by its id or key.
 */
import { itemIds } from '#framework/def/items';
import { OpenKey } from '#framework/def/openKeys';
import type { FunctionOpenRow } from '#ui/rows/findRow';
import { boxId } from './ids.ts';
import { table } from './table.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_EXP, ITEM_HERO_RECRUIT } = itemIds;
const CITY = 'main.SceneMainTower';
const BY_LEVEL = 1;

type Row = Omit<FunctionOpenRow, 'type' | 'count' | 'order'> & { level: number };

/** A building of the city lights up when its feature opens. */
const building = (id: number) => ({ show: 1, views: [CITY], widget: `gpBuilding${id}`, building: 1 });

const growth = (id: number, key: string, level: number, title: string): Row => ({
  ...{ id, key, level, title },
  ...{ icon: 'icon-stronger_png', desc: '' },
});

const rows: Row[] = [
  {
    id: 10,
    key: 'post',
    level: 5,
    title: '驿站',
    icon: 'icon-mail_png',
    desc: '快马传书，礼物随信而来',
    detail: '四方来信都在驿站等你。信里有礼，别忘了取。',
    fixedReward: [
      [ITEM_GOLD, 5000],
      [ITEM_DIAMOND, 20],
      [boxId(1), 2],
    ],
    ...building(10),
    event: 'openMail',
  },
  {
    id: 2,
    key: OpenKey.Summon,
    level: 8,
    title: '观星台',
    icon: 'icon-summon_png',
    desc: '夜观天象，招来四方豪杰',
    detail: '将星闪耀之夜，焚香问天，便有武将循光而来。',
    fixedReward: [[ITEM_HERO_RECRUIT, 2]],
    ...building(2),
  },
  {
    id: 6,
    key: OpenKey.Shop,
    level: 10,
    title: '集市',
    icon: 'icon-shop_png',
    desc: '南来北往的货，应有尽有',
    detail: '商队每日带来新货，好东西先到先得。',
    fixedReward: [[ITEM_GOLD, 8000]],
    ...building(6),
  },
  {
    id: 5,
    key: OpenKey.Gladiator,
    level: 12,
    title: '演武场',
    icon: 'icon-battle_png',
    desc: '与各路主公切磋武艺',
    detail: '布好阵，向排在前面的主公挑战，赢下他的名次。',
    fixedReward: [[ITEM_DIAMOND, 50]],
    ...building(5),
  },
  {
    id: 4,
    key: 'friend',
    level: 13,
    title: '酒肆',
    icon: 'icon-potion_png',
    desc: '三杯酒下肚，四海皆兄弟',
    detail: '各路主公常在这里歇脚，一壶好酒，便是一段交情。',
    fixedReward: [[ITEM_HERO_EXP, 2000]],
    ...building(4),
  },
  {
    id: 12,
    key: OpenKey.Levy,
    level: 14,
    title: '金库',
    icon: 'icon-gold_png',
    desc: '征收赋税，充实府库',
    detail: '百姓安居，赋税自来。别忘了常来看看。',
    fixedReward: [[ITEM_GOLD, 10_000]],
    ...building(12),
  },
  {
    id: 1,
    key: 'rank',
    level: 16,
    title: '帅府',
    icon: 'icon-ranking_png',
    desc: '天下英雄，谁居榜首',
    detail: '各路主公的名次都挂在帅府。榜首受众人一拜，拜者也有赏。',
    fixedReward: [[ITEM_GOLD, 10_000]],
    ...building(1),
  },
  {
    id: 7,
    key: OpenKey.Legion,
    level: 17,
    title: '军团',
    icon: 'icon-guild_png',
    desc: '与志同道合的主公结盟',
    detail: '加入一个军团，一起捐献、一起攻打强敌。',
    fixedReward: [[ITEM_DIAMOND, 50]],
    ...building(7),
  },
  {
    id: 13,
    key: OpenKey.KillGeneral,
    level: 18,
    title: '千层塔',
    icon: 'icon-tower_png',
    desc: '层层有守将，看你能上几层',
    ...building(13),
  },
  {
    id: 3,
    key: OpenKey.armorCompound,
    level: 20,
    title: '铁匠铺',
    icon: 'icon-hammer_png',
    desc: '打造趁手的兵器与铠甲',
    ...building(3),
  },
  {
    id: 11,
    key: 'abattoir',
    level: 21,
    title: '校场',
    icon: 'icon-flag_png',
    desc: '点将出征，与天下群雄争锋',
    detail: '战鼓已响，各路主公都在校场点兵。先随全境讨伐首领，练成了再与群雄争锋。',
    fixedReward: [[ITEM_DIAMOND, 50]],
    ...building(11),
  },
  {
    id: 15,
    key: OpenKey.Interior,
    level: 22,
    title: '太庙',
    icon: 'icon-worship_png',
    desc: '完成功业，晋升官职',
    ...building(15),
  },
  {
    id: 8,
    key: 'maze',
    level: 23,
    title: '迷阵',
    icon: 'icon-key_png',
    desc: '步步机关，处处宝藏',
    ...building(8),
  },
  {
    id: 14,
    key: 'WarCollege',
    level: 31,
    title: '书院',
    icon: 'icon-book_png',
    desc: '研习兵法，战无不胜',
    ...building(14),
  },
  {
    id: 9,
    key: OpenKey.talent,
    level: 33,
    title: '祭坛',
    icon: 'icon-rune-heaven_png',
    desc: '参悟星象，点亮天赋',
    ...building(9),
  },
  {
    id: 16,
    key: OpenKey.World,
    level: 45,
    title: '码头',
    icon: 'icon-map_png',
    desc: '扬帆出海，走遍十三州',
    ...building(16),
  },

  // tabs of the bottom bar
  { id: 21, key: 'hero', level: 1, title: '武将', icon: 'icon-hero_png', desc: '' },
  { id: 22, key: 'adventure', level: 1, title: '征战', icon: 'icon-battle_png', desc: '' },
  { id: 25, key: 'sweep', level: 6, title: '速战', icon: 'icon-clock_png', desc: '' },
  { id: 23, key: 'embattle', level: 1, title: '阵容', icon: 'icon-formation_png', desc: '' },
  { id: 24, key: 'inventory', level: 1, title: '行囊', icon: 'icon-bag_png', desc: '' },

  // hubs
  { id: 28, key: OpenKey.Dailytask, level: 4, title: '任务', icon: 'icon-scroll_png', desc: '' },
  { id: 27, key: 'welfare', level: 3, title: '福利', icon: 'icon-gift_png', desc: '' },
  { id: 29, key: OpenKey.openCampaign, level: 6, title: '活动', icon: 'icon-gift_png', desc: '' },
  { id: 43, key: 'nymphWish', level: 7, title: '宝库', icon: 'icon-chest-4_png', desc: '' },
  { id: 30, key: 'coceral', level: 3, title: '商会', icon: 'icon-shop_png', desc: '' },

  // play modes, and the hub that leads to them
  // the hub opens with the arena, whose class it shows; the button of the first class comes at 15
  { id: 60, key: OpenKey.PlayWay, level: 12, title: '历练', icon: 'icon-battle_png', desc: '' },
  growth(61, OpenKey.Dungeon, 15, '每日副本'),
  growth(62, OpenKey.HistoryDungeon, 19, '征战史'),
  growth(64, 'hegemony', 25, '群雄争锋'),
  growth(63, OpenKey.Revolt, 21, '讨伐首领'),
  growth(67, OpenKey.Rob, 27, '夺玉'),
  growth(70, 'trail', 29, '夺宝'),
  growth(68, 'tournamentGem', 32, '宝石锦标'),
  growth(69, 'tournamentRune', 38, '玉佩锦标'),
  growth(66, OpenKey.Gladiator2, 45, '双阵演武'),
  growth(71, OpenKey.Rob2, 47, '夺符'),

  // pages of the chapel
  { id: 151, key: OpenKey.Capture, level: 24, title: '招降', icon: 'icon-honour_png', desc: '' },
  { id: 152, key: OpenKey.visit, level: 40, title: '寻访', icon: 'icon-map_png', desc: '' },

  // the formation gets its second team
  { id: 26, key: 'doubleTeam', level: 45, title: '双队出战', icon: 'icon-formation_png', desc: '' },

  // ways to grow, which the screens of heroes and things ask for
  growth(31, OpenKey.HeroStar, 8, '升星'),
  growth(32, OpenKey.Assist, 20, '助战'),
  growth(33, OpenKey.ArmorRefine, 24, '精炼'),
  growth(34, OpenKey.upQuality, 26, '升品'),
  growth(35, OpenKey.Gem, 30, '宝石'),
  growth(36, OpenKey.Runic, 35, '符文'),
  growth(37, OpenKey.RunicGrow, 36, '符文养成'),
  growth(38, OpenKey.HeroAwaken, 40, '觉醒'),
  growth(39, OpenKey.ArmorBreach, 55, '突破'),
  growth(40, OpenKey.NewRecycle, 18, '分解'),
  growth(49, 'stronger', 4, '变强之道'),

  // play modes, and their shops in the market
  growth(41, 'battlefield', 40, '沙场与战功铺'),
  growth(42, 'abyssDungeon', 28, '深渊铺'),
];

export default table(
  'functionOpen',
  rows.map(({ level, ...row }, i) => ({ ...row, order: i + 1, type: BY_LEVEL, count: level })),
);
