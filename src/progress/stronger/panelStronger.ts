/**
 * The guide to more power: what each hero could do, where things come from, line-ups that work, and answers.
 *
 * @namespace stronger
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { panel } from '#ui/panel';
import { BtnTabIr, type BtnTabIrData } from '#ui/tabs/btnTabIr';
import { type TabPage, TabPageManager } from '#ui/tabs/tabPageManager';
import { itemTap } from '#ui/tap';
import { WgtStrongerQuestion, WgtStrongerRecommend, WgtStrongerResource } from './blocks.ts';
import { WgtStrongerEmbattle } from './wgtStrongerEmbattle.ts';

/**
 * The order counts: the index of a page picks its text, from lbStrongerTab1 for index 0, and the
 * tab data that goes with it.
 */
const pages = [WgtStrongerEmbattle, WgtStrongerResource, WgtStrongerRecommend, WgtStrongerQuestion];

/** The first page is made before the window has its size. */
const fill = (page: TabPage) => Object.assign(page, { left: 0, right: 0, top: 0, bottom: 0 });

export class PanelStronger extends panel('PanelStronger') {
  private tabs?: TabPageManager;

  override onCreate(): void {
    // Only the first tab starts selected, and only it carries a dot, which follows the count in
    // upHero.
    const data = pages.map(
      (_, i): BtnTabIrData => ({
        ...{ skin: 'BtnTab2', text: getCStr(`lbStrongerTab${i + 1}`), select: !i },
        ...(i ? {} : { dotSrc: kuser.strongerMgr.upHero }),
      }),
    );
    this.tabBar.itemRenderer = BtnTabIr;
    const tabs = new TabPageManager(this.tabBar, this.viewStack);
    this.tabs = tabs;
    pages.forEach((Page, i) => {
      tabs.addTabPage(data[i], Page, !i, null, undefined, fill);
    });
    tabs.validNow();
    itemTap(this.tabBar, ({ itemIndex }) => {
      // The flags are changed in place, in the objects that the tabs were given. The loop after
      // this one makes the buttons read them again; without it they would keep their old look.
      data.forEach((tab, i) => {
        tab.select = i === itemIndex;
      });
      for (const button of this.tabBar.children as BtnTabIr[]) button.dataChanged();
    });
  }

  override onDestroy(): void {
    // The manager is made in onCreate, so there is none yet if the panel goes before that.
    this.tabs?.destroy();
  }
}

// Importing this module is enough to register the opening; each event pushes a fresh panel.
when(def.OPEN_STRONGER, () => director.scene.push(new PanelStronger()));
