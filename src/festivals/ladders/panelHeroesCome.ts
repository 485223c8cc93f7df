/** @namespace campaign */
import { director } from '#framework/director';
import { pub } from '#framework/pub';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { CampaignTab } from '#ui/tabs/campaignTab';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { laddersOf } from './choice.ts';
import type { LadderType } from './rows.ts';
import { WidgetHeroesCome } from './widgetHeroesCome.ts';

/**
 * What the page area leaves free of the panel's height, 150 in all: a panel 1280 high gives it
 * 1130.
 */
const BARS = 52 + 98;

/** The hall of the ladders, a tab for each. It opens with that of `item`, a hero or a piece of equipment. */
export class PanelHeroesCome extends panel('PanelHeroesCome', { scaleMode: ScaleMode.FULL_SCREEN, bottom: 0 }) {
  constructor(
    private readonly type: LadderType = 1,
    private readonly item?: number,
  ) {
    super({ title: type === 1 ? 'heroesCome' : 'equipsCome' });
  }

  override resize(): void {
    super.resize();
    // The width comes from the director and the height from the panel itself, so super.resize has
    // to run first.
    this.viewStack.setSize(director.width, this.height - BARS);
  }

  override onCreate(): void {
    this.tab.itemRenderer = CampaignTab;
    const manager = new TabPageManager(this.tab, this.viewStack);
    // Taken once for both the tabs and the search below, so that an index in rows is also the
    // index of its tab.
    const rows = laddersOf(this.type);
    for (const row of rows) {
      // In English the tab shows its icon without a text.
      const label = pub.language === 'en' ? '' : row.tabTx;
      manager.addTabPage({ icon: row.tab, label }, WidgetHeroesCome, false, null, [row]);
    }
    manager.validNow();
    // Without an item, or with one that has no ladder here, findIndex gives -1, and Math.max makes
    // that the first tab.
    manager.onSelectTab(
      Math.max(
        0,
        rows.findIndex(({ id }) => id === this.item),
      ),
    );
    tap(this.bnClose, () => this.close());
  }
}
