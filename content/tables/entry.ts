/**
 * Buttons of the main screens and tabs of the hubs. A button is there as soon as the feature's
 * flag `open` is on: each row of the table "functionOpen" brings one, and some features have one of their own.
 */
import { def } from '#framework/def';
import type { EntryRow } from '#ui/entries/entryRow';
import { activityEntry } from './doors.ts';
import { collegeActivityId } from './ids.ts';
import { grouped } from './table.ts';

const { OpenKey } = def;

/** Their order is that of the list. */
const strip = (...rows: (Omit<EntryRow, 'order'> & { order?: number })[]): EntryRow[] =>
  rows.map((row, i) => ({ order: i + 1, ...row }));

/** The dot sits on the rim of the round frame. */
const dot = (redot: string) => ({ redot, redOff: [4, 6] as const });

const college = { ...activityEntry(collegeActivityId), icon: 'hub_college' };

/** It opens later than what lies beside it. */
const exchange = { open: OpenKey.openCampaign };

const passes = [
  { id: 11, icon: 'hub_crown_card', event: 'crownWeekCard', redot: 'crownWeekCard' },
  { id: 12, icon: 'hub_silver_card', event: 'silverWeekCard', redot: 'silverWeekCard' },
  { id: 13, icon: 'hub_jade_card', event: 'diamondMonthCard', redot: 'diamondMonthCard' },
];

const heroCard = {
  ...{ id: 4, icon: 'hub_hero_card', event: 'fundPrivilege', args: [1] },
  ...{ open: 'fundPrivilege1', redot: 'fundPrivilege1' },
};

/**
 * Places of the round buttons around the city, as docs/world.md counts them: those of other features stand in the files of
 * these. Where several take turns at one, each has an id of its own.
 */
const places = (...rows: (Omit<EntryRow, 'order' | 'id'> & { place: number; id?: number })[]): EntryRow[] =>
  rows.map(({ place, ...row }) => ({ id: place, order: place, ...row }));

const groups = {
  // what costs money: this strip is empty where a store forbids it
  topMain0: places(
    { place: 1, icon: 'entry_recharge', open: 'activity-1', event: def.openFirstRecharge, ...dot('firstRecharge') },
    {
      ...{ place: 3, icon: 'entry_card', open: 'cards', level: 20, event: def.OPEN_CARDS, ...dot('cards') },
      ...{ name: '特权卡', desc: '一卡在手，天天有礼' },
    },
    { place: 4, icon: 'entry_offers', open: 'coceral', event: def.OPEN_COCERAL, ...dot('coceral') },
  ),
  myserious: places({ place: 1, icon: 'entry_merchant', open: 'secretMerchant', event: def.OPEN_SECRET_MERCHANT }),
  topMain: places(
    { place: 3, icon: 'entry_activity', open: OpenKey.openCampaign, event: 'openCampaign', ...dot('campaign') },
    { place: 4, icon: 'entry_welfare', open: 'welfare', event: 'openWelfare', ...dot('welfare') },
  ),
  // what passes within hours
  topMain2: places({
    ...{ place: 1, icon: 'entry_maze', open: 'mazeSecret', event: def.OPEN_MAZE_SECRET },
    btnEff: { type: 'timer3', src: 'mazeSecret' },
  }),
  topMainLeft: places(
    { place: 1, icon: 'entry_task', open: OpenKey.Dailytask, event: 'openRoutine', ...dot('routine') },
    { place: 2, icon: 'entry_recall', open: 'retrieveResource', event: def.OPEN_RETRIEVE_RESOURCE },
  ),
  bottomExtend: places({ place: 1, icon: 'entry_setting', event: 'openSetting', ...dot('setting') }),
  bottomRight: places(
    {
      ...{ place: 1, icon: 'entry_modes', open: OpenKey.PlayWay, level: 15 },
      ...{ event: def.OPEN_PLAYWAY, args: [1], ...dot('playWay1') },
    },
    {
      ...{ place: 2, icon: 'entry_compound', level: 20, event: def.OPEN_COMPOUND, ...dot('compound') },
      hover: 'compound',
      hoverOff: [-138, -64], // beside the button above it
    },
  ),

  battleTop: strip({ id: 1, icon: 'entry_award', event: OpenKey.OpenAdvReward }),
  battleTop2: strip(
    { id: 1, icon: 'entry_shop', open: OpenKey.Shop, event: def.OPEN_STORE, ...dot('store') },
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
    { id: 4, icon: 'offers_time', event: 'timeGift', open: 'timeGift', redot: 'timeGift' },
    { id: 5, icon: 'offers_fund', event: 'rebate35', redot: 'rebate35' },
  ),
  dailyTrading: strip(
    { id: 1, icon: 'hub_recharge', event: 'rebateRecharge', redot: 'rebateRecharge' },
    { id: 2, icon: 'hub_level_shop', event: 'levelShop', open: OpenKey.LevelShop, redot: 'levelShop' },
  ),
  timeGift: strip({ id: 1, icon: 'hub_time_limit', event: 'timeLimit', redot: 'timeLimitTotal' }),
  vip: strip(
    { id: 1, icon: 'hub_free_vip', event: 'wgtNvip', redot: 'NvipPrivilege' },
    { id: 2, icon: 'hub_paid_vip', event: 'wgtVip', redot: 'VipPrivilege' },
    // the gifts that the levels of the paid ladder sell
    { id: 3, icon: 'hub_vip_gift', event: 'rebateRecharge', args: [1], redot: 'vipGift' },
    // all of these gifts below one another, and the heroes who come with some
    { id: 4, icon: 'hub_level_gifts', event: 'openVipGift' },
    { id: 5, icon: 'hub_visits', event: 'openHeroGift' },
  ),
  rebate35: strip(
    { id: 1, icon: 'hub_stage_fund', event: 'stageFund', open: 'stageFund', redot: 'stageFund' },
    { id: 2, icon: 'hub_level_fund', event: 'growFundNew', open: 'growFundNew', redot: 'growFundNew' },
    { id: 6, icon: 'hub_recharge', event: 'rebateRecharge' },
    ...passes,
    { id: 21, icon: 'hub_stage_vault', event: 'fundRebate1', open: 'nymphWish', redot: 'fundRebate1' },
    { id: 22, icon: 'hub_level_vault', event: 'fundRebate2', open: 'nymphWish', redot: 'fundRebate2' },
  ),
  rebate: strip(...passes),
  nymphWish: strip(
    { id: 1, icon: 'hub_stage_vault', event: 'fundRebate1', redot: 'fundRebate1' },
    { id: 2, icon: 'hub_level_vault', event: 'fundRebate2', redot: 'fundRebate2' },
  ),
  cards: strip(
    { id: 1, icon: 'hub_month_card', event: 'openCard3', redot: 'monthCard3' },
    { id: 2, icon: 'hub_lifetime_card', event: 'openCardForever3', redot: 'monthCardForever3' },
    { id: 3, icon: 'hub_explorer_card', event: 'openExploreCard', open: 'sweep', redot: 'exploreCard' },
    heroCard,
  ),
  privilege: strip({ ...heroCard, id: 1 }, { id: 2, icon: 'hub_mode_cards', event: 'fundPrivilegeCombine' }),
  welfareTab: strip(
    { id: 1, icon: 'hub_sign', event: 'openSign', open: 'sign', redot: 'sign' },
    // what comes every day lies before it
    { id: 2, order: 5, icon: 'hub_growth', event: 'openGrowFund', redot: 'growFund' },
    { ...exchange, id: 3, order: 6, icon: 'hub_gold', event: 'oneExchange1', redot: 'exchange1' },
    { ...exchange, id: 4, order: 7, icon: 'hub_hero_exp', event: 'oneExchange2', redot: 'exchange2' },
  ),
  // where heroes and their lord learn; what is locked stays in sight
  warCollege: strip(
    { id: 1, icon: 'hub_hero_exp', event: 'oneExchange2', redot: 'exchange2' },
    { ...college, id: 2 },
    { id: 3, icon: 'hub_level_shop', event: 'levelShop', open: OpenKey.LevelShop, redot: 'levelShop' },
  ),
};

const named = Object.entries(groups).map(([group, rows]) => [group, rows.map((row) => ({ ...row, group }))]);

export default grouped('entry', Object.fromEntries(named));
