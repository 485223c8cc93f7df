/** @namespace interior */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { OPEN_KEY } from '#progress/title/title';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { type TabClass, type TabPage, TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { TabChapelCallUp } from './callUp/tabChapelCallUp.ts';
import { TabChapelTitle } from './office/tabChapelTitle.ts';
import { TabChapelLook } from './visits/tabChapelLook.ts';
import { type ChapelTabData, WidgetChapelTab } from './widgetChapelTab.ts';

/** Of the panel's height: where a change of the combat power floats. */
const POWER_AT = 0.43;

/**
 * A function and not a constant, so that the names and the red dots are taken from `kuser` when a
 * panel opens and not when the module loads. The order gives the index of each tab: 0 the office,
 * 1 the captives, 2 the visits.
 */
const tabs = (): [ChapelTabData, TabClass][] => {
  const { title, interiorManger: interior } = kuser;
  return [
    [{ icon: '04', redotSrc: title.upTitle, name: str('lbTitle'), open: OPEN_KEY }, TabChapelTitle],
    [{ icon: '02', redotSrc: interior.upCapture, name: str('lbCallUp'), open: def.OpenKey.Capture }, TabChapelCallUp],
    [{ icon: '03', redotSrc: interior.upVisit, name: str('lbLookFor'), open: def.OpenKey.visit }, TabChapelLook],
  ];
};

/** A page follows the screen, which may still change its shape. */
const fill = (page: TabPage) => Object.assign(page, { left: 0, right: 0, top: 0, bottom: 0 });

/** The chapel: the player's office, captives to win over, visits in the land. */
export class PanelChapel extends panel('PanelChapel', {
  scaleMode: ScaleMode.FULL_SCREEN,
  mask: false,
  bottom: 0,
  title: 'chapel',
}) {
  /**
   * `selectIndex` counts in the order of `tabs`; without it the office opens.
   */
  constructor(private readonly selectIndex = 0) {
    super();
  }

  override resize(): void {
    super.resize();
    spanScreen(this.gpUI);
  }

  override onCreate(): void {
    this.btnBack.sound = sounds.close;
    tap(this.btnBack, () => this.close());
    this.tabBar.itemRenderer = WidgetChapelTab;
    const manager = new TabPageManager(this.tabBar, this.viewStack);
    // Just the tab whose place equals `selectIndex` is marked as the chosen one, so an index
    // outside 0 to 2 marks none.
    tabs().forEach(([data, Page], i) => {
      manager.addTabPage(data, Page, i === this.selectIndex, null, undefined, fill);
    });
    // Comes after the loop, when all three tabs are known to the manager.
    manager.validNow();
  }

  getPowerChangePos(): { y: number } {
    // Measured down from the top: a height of 1000 gives 430.
    return { y: POWER_AT * this.height };
  }
}
