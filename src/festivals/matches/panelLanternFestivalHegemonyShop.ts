/** @namespace campaign */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { getItemIcon } from '#ui/rows/items';

interface Offer {
  id: number;
  times: number;
}

/** Its row is that of every exchange. */
export const OFFER = 'campaign.WidgetHoliday2ExchangeHero';

/** What lanterns are exchanged for: an exchange like that of other festivals. */
export class PanelLanternFestivalHegemonyShop extends panel('PanelLanternFestivalHegemonyShop', {
  ...{ scaleMode: ScaleMode.AUTO, tapOutsideClose: true },
}) {
  constructor(private readonly exchangeId: number) {
    super();
  }

  override onCreate(): void {
    const { exchangeId, ls, imCost, lbCost } = this;
    const { costId = 0 } = table.get('activity', exchangeId).customCfg ?? {};
    imCost.source = getItemIcon(costId, true);
    this.bind(kuser.inventory.getItemClass(costId).cntSrc, lbCost, 'text', String);
    ls.itemRenderer = OFFER;
    ls.data = this.offers();
  }

  /** What is used up lies below. */
  private offers(): Offer[] {
    const { exchangeId } = this;
    const made = kuser.remote.fetch<string>(`activity.${exchangeId}.record.claim`, {}) as Record<string, number>;
    const isGone = ({ id, times }: Offer) => Number(times <= (made[id] ?? 0));
    const offers = Object.values(table.getGroup('actExchangeHero', exchangeId) ?? {});
    return offers.sort((a, b) => isGone(a) - isGone(b) || a.id - b.id);
  }
}
