/** Tabs of the market: its shops, and what the first of them offers. */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';
import { getIcon } from '#ui/icons';
import { ViewAgent } from '#ui/viewAgent';
import { isUnlocked } from './access.ts';
import { NEWACERSHOP, type ShopRow } from './shops.ts';

/**
 * A bound count turns into the dot's visibility: 0 hides it, 1 or more shows it.
 */
const isLit = (count: number) => count > 0;

/** @namespace global */
export class WidgetStoreName extends row<ShopRow>()('WidgetStoreName') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { shop, icon } = this.data;
    const isOpen = isUnlocked(this.data);
    this.imIcon.source = getIcon(icon);
    this.imIcon.alpha = isOpen ? 1 : 0.5;
    this.img_lock.visible = !isOpen;
    // Only one shop binds its dot below, so it is hidden first; otherwise a row given another shop
    // could keep showing the dot of the one before.
    this.imDot.visible = false;
    this.agent.present(() => {
      this.agent.clearBind();
      if (shop === NEWACERSHOP) this.agent.bind(kuser.storeManager.upNewacer, this.imDot, 'visible', isLit);
    });
  }
}

export enum TypeTab {
  daily,
  level,
  theme,
}

/**
 * Indexed by TypeTab, whose values count from 0: daily 0, level 1, theme 2. The order of both has
 * to change together.
 */
const PICTURES = ['TPWR-RcSHOP_png', 'TPWR-LvSHOP_png', 'TPWR-ZhuTSHOP_png'];

/** @namespace global */
export class WidgetStoreTab extends row<TypeTab>()('WidgetStoreTab') {
  private readonly agent = new ViewAgent(this);

  private get news(): DataSource<number> | undefined {
    const { upDailyFree, upLvGift } = kuser.storeManager;
    // Two sources stand for tabs 0 and 1; theme reads index 2, which is undefined, so dataChanged
    // binds nothing and the dot stays hidden.
    return [upDailyFree, upLvGift][this.data];
  }

  override dataChanged(): void {
    this.imIcon.source = PICTURES[this.data];
    this.imDot.visible = false;
    this.agent.present(() => {
      this.agent.clearBind();
      if (this.news) this.agent.bind(this.news, this.imDot, 'visible', isLit);
    });
  }
}
