/**
 * What panels of several heroes share: the places of a team above, the pages of the one who is chosen, and their tabs
 * below. The first page is the general one, which is also there when the team is empty.
 *
 * @namespace hero2
 */
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import type { ItemTap } from '#engine/lists/list';
import { classByName } from '#engine/registry';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { sounds } from '#framework/sound/sounds';
import { ScaleMode, Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { getUnitConfig } from '#ui/rows/items';
import { type TabClass, TabPageManager } from '#ui/tabs/tabPageManager';
import { itemTap, tap } from '#ui/tap';
import { HeroEmbattleIcon } from '../icons/slotIcons.ts';
import { canAwaken } from '../model/hero.ts';
import { HeroHost, type PanelHeroType } from './heroHost.ts';
import { type HeroTabData, TabHeroBtn } from './tabHeroBtn.ts';

export interface HeroPage extends HeroTabData {
  /** its class: a page that nobody has registered has no tab */
  page: string;
}

/** what the title bar takes without a notch */
const HEAD = 96;
const LAND_MS = 200;
const GENERAL = 0;
const AWAKENING = 'hero2.TabHeroAwaken';

const LOOK = {
  zOrder: Z.FRONT,
  scaleMode: ScaleMode.FULL_SCREEN,
  bottom: 0,
  title: 'hero',
  excludeKey: [def.EXCLUDE_PANEL, 'PanelHero'],
};

export abstract class HeroPanel extends panel('PanelHero', LOOK, HeroHost) {
  protected _selectHeroIndex = 0;
  protected tabs?: TabPageManager;

  /** In the order of their tabs. */
  protected abstract readonly pages: readonly HeroPage[];

  /** A place was tapped. */
  protected abstract onTapHero(place: number): void;

  override onCreate(): void {
    this.imBg.on('load', this.uncoverLand, this);
    this.tabBars.itemRenderer = TabHeroBtn;
    this.lsHero.itemRenderer = HeroEmbattleIcon;
    itemTap(this.lsHero, ({ itemIndex }: ItemTap) => this.onTapHero(itemIndex));
    this.btnBack.sound = sounds.close;
    tap(this.btnBack, () => this.close());
  }

  override _onResize(): void {
    this.gpUI.top = director.notchSize;
    this.view.top = HEAD + director.notchSize;
  }

  protected addTabs(type: PanelHeroType, first = GENERAL): void {
    const tabs = new TabPageManager(this.tabBars, this.view);
    this.tabs = tabs;
    this.pages.forEach(({ page, ...data }, tab) => {
      const Page = classByName(page) as TabClass | undefined;
      tabs.addTabPage(data, Page as TabClass, false, () => this.mayOpen(tab), [type]);
      if (!Page) tabs.hideTabView(tab);
    });
    tabs.validNow();
    tabs.onSelectTab(first);
    if (tabs.selectedIndex < 0) tabs.onSelectTab(GENERAL);
  }

  private mayOpen(tab: number): boolean {
    const { heroData } = this;
    if (tab === GENERAL) return true;
    if (this.pages[tab].page !== AWAKENING) return !!heroData;
    const may = !!heroData && canAwaken(heroData.cid);
    if (!may) toast('toastRedHeroAwaken');
    return may;
  }

  /** The hero of a place; when nobody stands there any more, the general page of the first one there is. */
  protected onSelectHero(place: number): void {
    const { _heroList, tabs } = this;
    const chosen = _heroList[place]?.hero
      ? place
      : Math.max(
          0,
          _heroList.findIndex(({ hero }) => hero),
        );
    this._selectHeroIndex = chosen;
    this.lsHero.selectedIndex = chosen;
    const { heroData } = this;
    if (heroData) this.showLand(`T-YXZL-BJing0${getUnitConfig(heroData.cid, 'country')}_png`);
    if (!heroData || chosen !== place) tabs?.onSelectTab(GENERAL);
    for (const button of this.tabBars.children as ItemRenderer[]) button.dataChanged();
    this.showPage();
  }

  /** The land before stays over the new one until that has its picture. */
  private showLand(land: string): void {
    const { imBg, imBgBefore } = this;
    if (land === imBg.source) return;
    if (this.tabs && imBg.texture) {
      removeTweens(imBgBefore);
      Object.assign(imBgBefore, { source: imBg.source, visible: true, alpha: 1 });
    }
    imBg.source = land;
  }

  private uncoverLand(): void {
    const { imBgBefore } = this;
    tween(imBgBefore).to({ alpha: 0 }, LAND_MS).set({ visible: false, source: undefined });
  }

  private showPage(): void {
    const { tabs, heroData } = this;
    const page = tabs?.getSelectView();
    if (!tabs || !page) return;
    const { index = GENERAL } = tabs.getSelectedCfg() ?? {};
    if (this.pages[index].page === AWAKENING && heroData && !canAwaken(heroData.cid)) {
      toast('toastRedHeroAwaken2');
      tabs.onSelectTab(GENERAL);
      this.scTabs.scrollH = 0;
    } else page.onSelect?.();
  }

  override onDestroy(): void {
    removeTweens(this.imBgBefore);
    this.tabs?.destroy();
  }
}
