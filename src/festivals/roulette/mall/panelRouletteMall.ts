/** @namespace campaign */

import { def } from '#framework/def';
import { getCStr } from '#framework/lookups';
import { panel } from '#ui/panel';
import { ComTab } from '#ui/tabs/comTab';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { ROULETTE_MALL } from '../records.ts';
import type { RouletteManage } from '../rouletteManage.ts';
import { TabRouletteCoinNormal } from './tabRouletteCoinNormal.ts';
import { TabRouletteScore } from './tabRouletteScore.ts';

/** Where points and coins of the drum go. */
export class PanelRouletteMall extends panel('PanelRouletteMall', { excludeKey: def.EXCLUDE_PANEL }) {
  /**
   * The tab has a default but stands before a required parameter, so a caller who wants the
   * default must pass `undefined`.
   */
  constructor(
    private readonly tab: ROULETTE_MALL = ROULETTE_MALL.SCORE,
    private readonly manager: RouletteManage,
  ) {
    super();
  }

  override onCreate(): void {
    const { manager, tab, tabBar, viewStack } = this;
    tabBar.itemRenderer = ComTab;
    const tabs = new TabPageManager(tabBar, viewStack);
    const score = { name: getCStr('lbScoreAward', ''), redotSrc: manager.dsMallScore };
    // The third argument says whether the panel opens on this tab. The manager goes last and
    // reaches the constructor of the page. Only this tab is given a source for a red dot.
    tabs.addTabPage(score, TabRouletteScore, tab === ROULETTE_MALL.SCORE, null, manager);
    const coins = { name: getCStr('lbExchangeShop', '') };
    tabs.addTabPage(coins, TabRouletteCoinNormal, tab === ROULETTE_MALL.NORMAL, null, manager);
    // Comes after both tabs are added, so that the choice is made among all of them.
    tabs.validNow();
  }
}
