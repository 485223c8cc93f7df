/** @namespace campaign */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { getItemIcon } from '#ui/rows/items';
import { exchangesOf } from '../exchange/offers.ts';
import { WidgetHoliday2ExchangeHero } from '../exchange/widgetHoliday2ExchangeHero.ts';

/** What lanterns are exchanged for: an exchange like that of other festivals. */
export class PanelLanternFestivalHegemonyShop extends panel('PanelLanternFestivalHegemonyShop', {
  ...{ scaleMode: ScaleMode.AUTO, tapOutsideClose: true },
}) {
  /**
   * Takes the id of the exchange's own activity, not that of the matches.
   */
  constructor(private readonly exchangeId: number) {
    super();
  }

  override onCreate(): void {
    const { exchangeId, ls, imCost, lbCost } = this;
    // The currency comes from the table row of the exchange, so the icon and the count below speak
    // of the same item.
    const { costId = 0 } = table.get('activity', exchangeId).customCfg ?? {};
    imCost.source = getItemIcon(costId, true);
    // Bound, not just read: the count follows the bag while the shop is open and falls with an
    // exchange.
    this.bind(kuser.inventory.getItemClass(costId).cntSrc, lbCost, 'text', String);
    ls.itemRenderer = WidgetHoliday2ExchangeHero;
    ls.data = exchangesOf(exchangeId);
  }
}
