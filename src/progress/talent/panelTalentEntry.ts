/** @namespace talent */
import { TabHeroBtn2 } from '#hero/screen/tabHeroBtn';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { PanelTalent } from './panelTalent.ts';
import { TabTalentAltar } from './tabTalentAltar.ts';

/** The talents of the player's whole army, and the altar that feeds them. */
export class PanelTalentEntry extends panel('PanelTalentEntry', {
  scaleMode: ScaleMode.FULL_SCREEN,
  title: 'talent',
  bottom: 0,
  excludeKey: 'PanelTalentEntry',
}) {
  /**
   * 0 opens the talents and 1 the altar; with another number neither page is asked for at the
   * start.
   */
  constructor(private readonly initTab = 0) {
    super();
  }

  override onCreate(): void {
    // The look of the buttons is set before the manager gets the bar and adds its tabs.
    this.tabBar.itemRenderer = TabHeroBtn2;
    tap(this.bnClose, () => this.close());
    const tabs = new TabPageManager(this.tabBar, this.viewStack);
    // The order of these two calls gives the tabs their numbers, which initTab and callers of
    // contentOf count on.
    tabs.addTabPage({ icon: 'TFSF-TFSJ_png' }, PanelTalent, this.initTab === 0);
    tabs.addTabPage({ icon: 'TFSF-TFJT_png' }, TabTalentAltar, this.initTab === 1);
    tabs.validNow();
  }
}
