/**
 * The hub where spare heroes become something better.
 *
 * @namespace compound
 */
import { kuser } from '#framework/kuser';
import { sounds } from '#framework/sound/sounds';
import { TabHeroBtn2 } from '#hero/screen/tabHeroBtn';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { TabType } from './kinds.ts';
import { TabHeroUpQuality } from './nextForms/tabHeroUpQuality.ts';
import { TabHeroCompound } from './tabHeroCompound.ts';
import { TabHeroDecompose } from './tabHeroDecompose.ts';
import { TabHeroReborn } from './tabHeroReborn.ts';

/** The last page, where heroes are taken apart, has no name. */
export enum CompoundTab {
  /**
   * The values are tab positions, so their order has to match the addTabPage calls below. upStar
   * is 1 and selects the second page added; the unnamed last page is reached with 4.
   */
  compoundHero,
  upStar,
  reborn,
  compoundEgg,
}

const KEY = 'upQuality';

export class PanelCompound2 extends panel('PanelCompound2', {
  scaleMode: ScaleMode.FULL_SCREEN,
  title: 'compound',
  bottom: 0,
  excludeKey: 'PanelCompound2',
}) {
  private readonly upArgs: unknown[];

  /** `args` are for the page of the next forms, when it is the first one. */
  constructor(
    private readonly initTab = CompoundTab.compoundHero,
    ...args: unknown[]
  ) {
    super();
    // Arguments given together with any other first tab are dropped, so the page of the next forms
    // then starts with an empty list.
    this.upArgs = initTab === CompoundTab.upStar ? args : [];
  }

  /**
   * Adds the five pages in the order of CompoundTab and selects one only after that, since the
   * index has to find its page. TabHeroCompound is added twice, and the TabType passed with it
   * tells heroes from eggs.
   */
  override onCreate(): void {
    const { upHeros, upEggs } = kuser.compound;
    this.tabBars.itemRenderer = TabHeroBtn2;
    this.btnBack.sound = sounds.close;
    tap(this.btnBack, () => this.close());
    const tabs = new TabPageManager(this.tabBars, this.view);
    tabs.addTabPage({ icon: 'YXHC-Hcheng_png', redotSrc: upHeros }, TabHeroCompound, false, null, TabType.Hero);
    // The same key names the red dot and the lock of this tab.
    const nextForms = { icon: 'YXHC-SXing_png', redotSrc: kuser.redot[KEY], open: KEY };
    tabs.addTabPage(nextForms, TabHeroUpQuality, false, null, this.upArgs, (page) =>
      (page as TabHeroUpQuality).updateView(),
    );
    tabs.addTabPage({ icon: 'YXHC-CShen_png' }, TabHeroReborn);
    tabs.addTabPage({ icon: 'YXHC-DDHcheng_png', redotSrc: upEggs }, TabHeroCompound, false, null, TabType.Egg);
    tabs.addTabPage({ icon: 'YXHC-FengJ_png', open: 'newRecycle' }, TabHeroDecompose);
    tabs.showTabs(() => true);
    tabs.onSelectTab(this.initTab);
  }
}
