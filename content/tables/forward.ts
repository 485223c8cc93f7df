/** Where buttons lead that take the player to another feature, and what the panel of sources says of them. */
import { def } from '#framework/def';
import { STARCOINSHOP } from '#shop/store/shops';
import { CHAT_CHANNEL } from '#social/chat/records';
import { guestIds } from './ids.ts';
import { table } from './table.ts';

/** Where quests lead, and where things are found. */
export const go = {
  /** the stages for what they bring, with nothing pointed out there */
  loot: 1,
  stages: 407,
  /** the barracks, with the war */
  war: 400,
  chest: 399,
  summons: 2,
  shop: 3,
  fastLoot: 5,
  heroes: 401,
  heroLevel: 402,
  heroStar: 403,
  skills: 404,
  gems: 405,
  runes: 406,
  assists: 408,
  sign: 409,
  taxes: 410,
  captives: 411,
  visits: 412,
  tasks: 413,
  refining: 414,
  forge: 415,
  heroExchange: 416,
  world: 417,
  dungeon: 430,
  tower: 431,
  abyss: 432,
  arena: 436,
  starShop: 437,
  league: 438,
  quickBuy: 441,
  guests: 442,
  revolt: 450,
} as const;

/** Tabs of the hero panel. */
const pages = [go.heroLevel, go.heroStar, go.skills, go.gems, go.runes].map((id, i) => ({
  id,
  event: def.OPEN_HERO,
  args: [null, i + 1],
}));

/** What the level shop says of them. */
const praised: Record<number, { title: string; desc: string; icon2: string }> = {
  [go.heroStar]: { title: '升星', desc: '武将升星，战力大增', icon2: 'icon-hero' },
  [go.assists]: { title: '助战', desc: '不上阵的武将也能出力', icon2: 'icon-friends' },
  [go.gems]: { title: '宝石', desc: '镶上宝石，攻守兼备', icon2: 'icon-gem-ruby' },
  [go.runes]: { title: '符文', desc: '成套佩戴，另有奇效', icon2: 'icon-rune-fire' },
  [go.refining]: { title: '精炼', desc: '百炼精钢，神兵更利', icon2: 'icon-hammer' },
  [go.skills]: { title: '技能', desc: '招式精进，以一当百', icon2: 'icon-book' },
};

const { all: _group, ...guests } = guestIds;

/** Whatever led there closes. */
const away = { close: true };

const rows = [
  {
    id: go.loot,
    event: def.OPEN_ADVENTURE,
    icon: 'icon-battle_png',
    title: '征战',
    desc: '击退守军，领取挂机收益',
    ...away,
  },
  {
    id: 2,
    event: def.OPEN_RECRUIT,
    icon: 'icon-summon_png',
    title: '观星台',
    desc: '夜观天象，招来四方豪杰',
    functionOpen: 2,
  },
  {
    id: 3,
    event: def.OPEN_STORE,
    icon: 'icon-shop_png',
    title: '集市',
    desc: '南来北往的货，应有尽有',
    functionOpen: 6,
  },
  {
    ...{ id: go.starShop, event: def.OPEN_STORE, args: [STARCOINSHOP], icon: 'icon-shop_png', title: '星辉铺' },
    ...{ desc: '星辉币在手，好货随你挑', functionOpen: 6 },
  },
  { id: 4, event: def.OPEN_RECHARGE, icon: 'icon-diamond_png', title: '充值', desc: '充值可得元宝' },
  {
    id: 5,
    event: def.OPEN_MOPPINGUP,
    icon: 'icon-clock_png',
    title: '速战',
    desc: '立刻收取两个时辰的战利品',
    functionOpen: 25,
  },
  // where levels are gained
  { id: 6, event: def.OPEN_ADVENTURE },
  { id: go.refining, event: def.OPEN_ARMORREFINE },
  // the second page of the observatory
  { id: go.forge, event: def.OPEN_RECRUIT, args: [1] },
  { id: go.heroExchange, event: def.OPEN_RECRUIT_EXCHANGE_HERO },
  {
    id: 7,
    event: def.OPEN_TALENT,
    args: [1],
    icon: 'icon-worship_png',
    title: '献祭',
    desc: '多余的武将装备，化作星芒',
    functionOpen: 9,
    ...away,
  },
  // the finger shows what to tap there
  { id: go.stages, event: def.OPEN_ADVENTURE, args: ['btnBoss'] },
  { id: go.war, event: def.OPEN_ABATTOIR, icon: 'icon-flag_png', title: '沙场', desc: '两军对阵，以战功换军需' },
  { id: go.chest, event: def.OPEN_ADVENTURE, args: ['gpChest'] },

  { id: 308, event: def.OpenKey.upQuality },
  { id: go.heroes, event: def.OPEN_HERO },
  ...pages,
  { id: go.sign, event: 'sign', icon: 'icon-calendar_png', title: '签到', desc: '每日一礼，月末最丰' },
  { id: go.taxes, event: def.OPEN_LEVY, icon: 'icon-gold_png', title: '征税', desc: '税银日日有，偶尔翻倍' },
  {
    ...{ id: go.tower, event: def.OPEN_KILLGENERAL, icon: 'icon-tower_png', title: '千层塔' },
    ...{ desc: '层层有守将，看你能上几层', functionOpen: 13 },
  },
  {
    ...{ id: go.abyss, event: def.OPEN_ABYSS_DUNGEON, icon: 'icon-gem-amethyst_png', title: '深渊地牢' },
    ...{ desc: '一关深过一关，囚徒等人来赎', functionOpen: 42 },
  },
  { id: go.tasks, event: 'openRoutine', icon: 'icon-scroll_png', title: '每日任务', desc: '完成任务，攒活跃开宝箱' },
  { id: go.captives, event: def.OPEN_INTERIOR, args: ['capture'] },
  { id: go.visits, event: def.OPEN_INTERIOR, args: ['visit'] },
  { id: go.assists, event: def.OPEN_ASSIST },
  { id: go.quickBuy, event: def.BUY_QIUCK, icon: 'icon-diamond_png', title: '即刻购入', desc: '花元宝，马上到手' },
  {
    ...{ id: go.guests, event: def.OPEN_RECRUIT_ACTIVITY, icon: 'icon-summon_png', title: '星台盛会' },
    ...{ desc: '请来远客，必留信物', actIds: Object.values(guests) },
  },
  // the chat, where everybody hears him
  { id: go.world, event: def.OPEN_CHAT, args: [CHAT_CHANNEL.WORLD] },
  { id: def.FORWARD_OPEN_CARD, event: def.OPEN_CARDS, args: [1] },
  { id: def.FORWARD_OPEN_CARD_FOREVER, event: def.OPEN_CARDS, args: [2] },
  { id: def.FORWARD_OPEN_EXPLORE_CARD, event: def.OPEN_CARDS, args: [3] },
];

export default table(
  'forward',
  rows.map((row) => ({ ...row, ...praised[row.id] })),
);
