/**
 * Which page shows an entry of a hub: by the row's event, or by the client type of the activity that it opens. A feature
 * provides its page by exporting a class with the name that stands here.
 *
 * @namespace campaign
 */
import { classByName } from '#engine/registry';
import { when } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { loginSteps } from '#framework/loginSteps';
import { checkKexSDKName } from '#framework/plat/editions';
import type { TabClass, TabPage } from '#ui/tabs/tabPageManager';
import type { HubTabData, TabDescriptor } from '../model/tabs.ts';

/**
 * What an entry needs to become a tab: the registered name of its page class and, for some, an
 * operation to call on it.
 */
interface PageRow {
  page: string;
  /**
   * Passed on unchanged in the descriptor; it tells apart two entries that share a page, such as
   * the two exchanges with 1 and 2.
   */
  fixData?: unknown;
  /** an operation of the page, called each time it is selected */
  call?: string;
  /**
   * Makes the argument for `call` at the moment of selection, from the data of the tab. Without it
   * the operation is called with undefined.
   */
  with?: (data: HubTabData) => unknown;
}

/**
 * The first argument of the row is the id of its activity. It is looked up anew at each selection,
 * so the page gets the activity as it is then.
 */
const activityOf = ({ args }: HubTabData): unknown => kuser.activityMan.getActivity(Number(args?.[0]));
/**
 * Shared by several keys, as is the next one.
 */
const nestedHub: PageRow = { page: 'campaign.ViewStackCoceral' };
const recharges: PageRow = { page: 'campaign.TotalRecharge' };

/**
 * The keys are what `findPage` asks for: the client type of the activity when the row opens one,
 * and otherwise the event of the row. A class that changes its name has to change it here too,
 * because the names are plain strings that no type check compares with the classes.
 */
const PAGES: Readonly<Record<string, PageRow>> = {
  openSign: { page: 'campaign.PanelSign' },
  charge: recharges,
  hfcharge: recharges,
  DoubelSevenCharge: recharges,
  chargeSingle: { page: 'campaign.TabTotalRechargeSingle' },
  seriesCharge: { page: 'campaign.Series' },
  magicStore: { page: 'campaign.MagicStore' },
  openVipGift: { page: 'campaign.VipGift', call: 'onVipGift' },
  openHeroGift: { page: 'campaign.HeroGift', call: 'onHeroGift' },
  openGrowFund: { page: 'campaign.WidgetGrowFund' },
  openCard: { page: 'campaign.WidgetCompCard' },
  openCardForever: { page: 'campaign.WidgetCompCardForever' },
  openCard3: { page: 'campaign.WidgetCompCard3' },
  openCardCombine: { page: 'campaign.WidgetCompCardCombine' },
  openCardForever3: { page: 'campaign.WidgetCompCardForever3' },
  openExploreCard: { page: 'campaign.WidgetCompExploreCard2' },
  oneRecharge: { page: 'campaign.PanelOneRecharge' },
  oneExchange1: { page: 'exchange.WidgetExchange', fixData: 1 },
  oneExchange2: { page: 'exchange.WidgetExchange', fixData: 2 },
  luckyRoulette2: { page: 'campaign.PanelGemTurntable' },
  moneyPray: { page: 'campaign.PanelMoneyPray' },
  FoodWings: { page: 'campaign.FoodWing' },
  yellowsScret: { page: 'campaign.PanelSixMark' },
  gemRoulette: { page: 'campaign.PanelGemTurn' },
  levelShop: { page: 'levelShop.LevelShop' },
  park: { page: 'campaign.PanelFlyDice' },
  vipRecharge: { page: 'campaign.VipRechargeCom' },
  sevenDaySign: { page: 'campaign.PanelSevenDaySign', call: 'initActivity', with: activityOf },
  onlineReward: { page: 'campaign.PanelOnlineReward' },
  fundRebate1: { page: 'campaign.WidgetStageFund_2new' },
  fundRebate2: { page: 'campaign.WidgetLvFund_2new' },
  wgtNvip: { page: 'vip.WidgetVipGroup', call: 'setType', with: () => 1 },
  wgtVip: { page: 'vip.WidgetSVip' },
  hegemonyPrivilege: { page: 'hegemonyArea.PanelBuyHegemonyPrivilege' },
  stageFund: { page: 'campaign.WidgetStageFund' },
  growFundNew: { page: 'campaign.WidgetGrowFundNew' },
  crownWeekCard: { page: 'campaign.WidgetCrownWeekCard' },
  silverWeekCard: { page: 'campaign.WidgetSilverWeekCard' },
  diamondMonthCard: { page: 'campaign.WidgetDiamondMonthCard' },
  rebateRecharge: { page: 'campaign.WidgetRebate35Recharge' },
  fundPrivilege: { page: 'campaign.PanelPrivilegeCard2' },
  fundPrivilegeCombine: { page: 'campaign.WidgetFundRebateCombine' },
  dailyTrading: nestedHub,
  rebate35: nestedHub,
  timeGift: nestedHub,
  dailySpeciaPackage: { page: 'campaign.TabDailySpecailPackage' },
  weeklySpeciaPackage: { page: 'campaign.TabWeekSpecailPackage' },
  heroPackage: { page: 'campaign.TabHeroPackage' },
  timeLimit: { page: 'campaign.TabTimeLimit' },
  themeGiftCoceral: { page: 'campaign.PanelThemeGift', call: 'setAct', with: () => above.themeGift?.getActCoceral() },
  themeGiftGrow: { page: 'campaign.PanelThemeGift', call: 'setAct', with: activityOf },
};

const EDITION = 'caddo';
/**
 * Spread after the common rows, so these win: in that edition `fundPrivilegeCombine` leads to
 * `WidgetFundRebateCombine2`, and every other key stays as it is.
 */
const OF_EDITION: Readonly<Record<string, PageRow>> = {
  fundPrivilegeCombine: { page: 'campaign.WidgetFundRebateCombine2' },
};

/**
 * Starts empty and is filled at login; the hubs read it by key. A key may be there with undefined,
 * so whoever reads it has to expect that there is no page.
 */
export const CAMPAIGN_DICT: Record<string, TabDescriptor | undefined> = {};

/**
 * Writes each key of the table again whenever it runs, and leaves keys that others have added.
 */
export function initCamaignDict(): void {
  const rows = checkKexSDKName(EDITION) ? { ...PAGES, ...OF_EDITION } : PAGES;
  for (const [key, { page, fixData, call, with: argument }] of Object.entries(rows)) {
    // Classes are looked up by name now and not when this module loads, so the features need not
    // be imported here; one that registers later is found only by the next run.
    const viewClass = classByName(page) as TabClass | undefined;
    // Selecting `wgtNvip` calls `setType(1)` on its page, and `sevenDaySign` calls `initActivity`
    // with the activity of its row. A row without `call` does nothing. The name is not checked
    // against the page, so a page without that operation would throw here.
    const onSelect = (view: TabPage, data: HubTabData) =>
      call && (view as unknown as Record<string, (value?: unknown) => unknown>)[call](argument?.(data));
    // A page whose class is not registered leaves undefined under its key, and no descriptor with
    // a missing class.
    CAMPAIGN_DICT[key] = viewClass && { viewClass, onSelect, fixData };
  }
}

// Runs at the beginning of each login, so the pages are known before a hub asks for them.
when(loginSteps.BEGIN, initCamaignDict);
