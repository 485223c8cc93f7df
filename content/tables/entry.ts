/**
 * Buttons of the main screens and tabs of the hubs. A button is there as soon as the feature's
 * flag `open` is on: each row of the table "functionOpen" brings one, and some features have one of their own.
 */
import { def } from '#framework/def';
import type { EntryRow } from '#ui/entries/entryRow';
import { collegeActivityId } from './ids.ts';
import { grouped, table } from './table.ts';

const { OpenKey } = def;

/** Their order is that of the list. */
const strip = (...rows: Omit<EntryRow, 'order'>[]): EntryRow[] => rows.map((row, i) => ({ order: i + 1, ...row }));

/** The dot sits on the rim of the round frame. */
const dot = (redot: string) => ({ redot, redOff: [4, 6] as const });

const shop = { id: 1, icon: 'entry_shop', open: OpenKey.Shop, event: def.OPEN_STORE, ...dot('store') };

const college = {
  ...{ icon: 'hub_college', event: def.OPEN_ACTIVITY, args: [collegeActivityId] },
  ...{ open: `activity-${collegeActivityId}`, redot: `activity-${collegeActivityId}` },
};

const groups = {
  // what costs money: these strips are empty where a store forbids it
  topMain0: strip(
    { id: 1, icon: 'entry_recharge', open: 'activity-1', event: def.openFirstRecharge, ...dot('firstRecharge') },
    { id: 2, icon: 'entry_card', open: 'cards', event: def.OPEN_CARDS, ...dot('cards') },
    {
      ...{ id: 3, icon: 'entry_privilege', open: 'privilege', level: 10, event: def.OPEN_PRIVILEGE },
      ...dot('upPrivilege'),
    },
  ),
  topMain: strip(
    { id: 1, icon: 'entry_activity', open: OpenKey.openCampaign, event: 'openCampaign', ...dot('campaign') },
    { id: 2, icon: 'entry_welfare', open: 'welfare', event: 'openWelfare', ...dot('welfare') },
    { id: 3, icon: 'entry_offers', open: 'coceral', event: def.OPEN_COCERAL, ...dot('coceral') },
    { id: 4, icon: 'entry_vault', open: 'nymphWish', event: def.OPEN_NYMPH_WISH, ...dot('nymphWish') },
    {
      id: 77,
      icon: 'entry_maze',
      open: 'mazeSecret',
      event: def.OPEN_MAZE_SECRET,
      btnEff: { type: 'timer3', src: 'mazeSecret' },
    },
  ),
  topMain2: strip(
    shop,
    {
      id: 2,
      icon: 'entry_summon',
      open: OpenKey.Summon,
      event: def.OPEN_RECRUIT,
      ...dot('recruit'),
    },
    {
      id: 3,
      icon: 'entry_modes',
      open: OpenKey.PlayWay,
      event: def.OPEN_PLAYWAY,
      args: [1],
      ...dot('playWay1'),
    },
    { id: 4, icon: 'entry_recall', open: 'retrieveResource', event: def.OPEN_RETRIEVE_RESOURCE },
  ),
  myserious: strip({ id: 1, icon: 'entry_merchant', open: 'secretMerchant', event: def.OPEN_SECRET_MERCHANT }),

  topMainLeft: strip(
    { id: 1, icon: 'entry_sign', open: 'sign', event: 'sign', ...dot('sign') },
    { id: 2, icon: 'entry_task', open: OpenKey.Dailytask, event: 'openRoutine', ...dot('routine') },
    { id: 4, icon: 'entry_rank', open: 'rank', event: def.OPEN_RANK },
  ),
  bottomExtend: strip(
    { id: 1, icon: 'entry_mail', open: 'mail', event: 'openMail', ...dot('mail') },
    { id: 2, icon: 'entry_friend', open: 'friend', event: def.OPEN_FRIEND, ...dot('friend') },
    { id: 3, icon: 'entry_chat', open: 'chat', event: def.OPEN_CHAT, ...dot('chat') },
    { id: 4, icon: 'entry_setting', event: 'openSetting', ...dot('setting') },
  ),
  bottomRight: strip(
    {
      id: 1,
      icon: 'entry_bag',
      open: 'inventory',
      event: 'openInventory',
      ...dot('inventory'),
      hover: 'inventory',
      hoverOff: [-60, -80],
    },
    { id: 2, icon: 'entry_hero', open: 'hero', event: def.OPEN_HERO, ...dot('hero') },
    {
      id: 3,
      icon: 'entry_compound',
      event: def.OPEN_COMPOUND,
      ...dot('compound'),
      hover: 'compound',
      hoverOff: [-138, -64], // beside the button above it
    },
  ),

  battleTop: strip({ id: 1, icon: 'entry_award', event: OpenKey.OpenAdvReward }),
  battleTop2: strip(
    shop,
    {
      id: 2,
      icon: 'entry_strong',
      open: 'stronger',
      event: def.OPEN_STRONGER,
      ...dot('stronger'),
    },
    {
      id: 3,
      icon: 'entry_mystery',
      open: OpenKey.Mysterious,
      event: def.OPEN_MYSTERIOUS,
      ...dot(OpenKey.Mysterious),
    },
  ),
  // the maps of both lines
  battleTop3: strip(
    { id: 1, icon: 'entry_map', open: OpenKey.World, event: def.OPEN_WORLDMAP },
    { id: 2, icon: 'entry_double', open: 'doubleTeam', event: def.OPEN_WORLDMAP, args: [2] },
  ),

  // hubs: their events name the pages
  coceral: strip(
    { id: 1, icon: 'offers_recharge', event: 'dailyTrading', redot: 'dailyTrading' },
    { id: 4, icon: 'offers_time', event: 'timeGift', open: 'timeGift' },
    { id: 5, icon: 'offers_fund', event: 'rebate35', redot: 'rebate35' },
  ),
  dailyTrading: strip(
    { id: 1, icon: 'hub_recharge', event: 'rebateRecharge', redot: 'rebateRecharge' },
    { id: 2, icon: 'hub_level_shop', event: 'levelShop', open: OpenKey.LevelShop, redot: 'levelShop' },
    { id: 3, icon: 'hub_daily', event: 'dailySpeciaPackage', open: 'dailySpecailPackage' },
  ),
  activityTab: strip(
    { id: 1, icon: 'hub_gold', event: 'oneExchange1', redot: 'exchange1' },
    { id: 2, icon: 'hub_hero_exp', event: 'oneExchange2', redot: 'exchange2' },
    { id: 3, ...college },
  ),
  vip: strip(
    { id: 1, icon: 'hub_free_vip', event: 'wgtNvip', redot: 'NvipPrivilege' },
    { id: 2, icon: 'hub_paid_vip', event: 'wgtVip', redot: 'VipPrivilege' },
    // the gifts that the levels of the paid ladder sell
    { id: 3, icon: 'hub_vip_gift', event: 'rebateRecharge', args: [1], redot: 'vipGift' },
  ),
  rebate35: strip(
    { id: 1, icon: 'hub_stage_fund', event: 'stageFund', open: 'stageFund', redot: 'stageFund' },
    { id: 2, icon: 'hub_level_fund', event: 'growFundNew', open: 'growFundNew', redot: 'growFundNew' },
    { id: 6, icon: 'hub_recharge', event: 'rebateRecharge' },
    { id: 11, icon: 'hub_crown_card', event: 'crownWeekCard', redot: 'crownWeekCard' },
    { id: 12, icon: 'hub_silver_card', event: 'silverWeekCard', redot: 'silverWeekCard' },
    { id: 13, icon: 'hub_jade_card', event: 'diamondMonthCard', redot: 'diamondMonthCard' },
  ),
  nymphWish: strip(
    { id: 1, icon: 'hub_stage_vault', event: 'fundRebate1', redot: 'fundRebate1' },
    { id: 2, icon: 'hub_level_vault', event: 'fundRebate2', redot: 'fundRebate2' },
  ),
  cards: strip(
    { id: 1, icon: 'hub_month_card', event: 'openCard3', redot: 'monthCard3' },
    { id: 2, icon: 'hub_lifetime_card', event: 'openCardForever3', redot: 'monthCardForever3' },
    { id: 3, icon: 'hub_explorer_card', event: 'openExploreCard', open: 'sweep', redot: 'exploreCard' },
  ),
  privilege: strip(
    {
      ...{ id: 1, icon: 'hub_hero_card', event: 'fundPrivilege', args: [1] },
      ...{ open: 'fundPrivilege1', redot: 'fundPrivilege1' },
    },
    { id: 2, icon: 'hub_mode_cards', event: 'fundPrivilegeCombine' },
  ),
  welfareTab: strip(
    { id: 1, icon: 'hub_sign', event: 'openSign', open: 'sign', redot: 'sign' },
    { id: 2, icon: 'hub_growth', event: 'openGrowFund', redot: 'growFund' },
    { id: 3, icon: 'icon-potion', event: 'FoodWings' },
  ),
  // where heroes and their lord learn; what is locked stays in sight
  warCollege: strip(
    { id: 1, icon: 'hub_hero_exp', event: 'oneExchange2', redot: 'exchange2' },
    { id: 2, ...college },
    { id: 3, icon: 'hub_level_shop', event: 'levelShop', open: OpenKey.LevelShop, redot: 'levelShop' },
  ),
};

const named = Object.entries(groups).map(([group, rows]) => [group, rows.map((row) => ({ ...row, group }))]);

/** Flags that no manager brings. Whoever builds one of these features gives it the level at which it opens. */
const coming = {
  setting: '设置',
  mail: '邮件',
  friend: '好友',
  chat: '传音',
  rank: '排行',
  timeGift: '限时好礼',
};
const rule = { type: 1, count: 9999, icon: 'icon-lock_png', desc: '' };

export default [
  grouped('entry', Object.fromEntries(named)),
  table(
    'functionOpen',
    Object.entries(coming).map(([key, title], i) => ({ id: 101 + i, key, title, ...rule })),
  ),
];
