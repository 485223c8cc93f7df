/** @namespace store */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { ShopRow } from '../shops.ts';

/** Asks before new goods are paid for; answers whether they have come. */
export class PanelShopRefresh extends panel('PanelShopRefresh', { zOrder: Z.FRONT, scaleMode: 0 }) {
  constructor(private readonly row: ShopRow) {
    super();
  }

  override onCreate(): void {
    const { shop, refreshCost } = this.row;
    if (refreshCost) this.imCost.source = getIcon(table.get('item', refreshCost[0]).mIcon);
    // Bound, not just read: a cost that changes while the question is open appears in the label. A
    // shop without an entry shows 0.
    this.bind(kuser.storeManager.dsRefreshCost, this.lbCost, 'text', (costs) =>
      str('lbShopRefreshCost', costs[shop] ?? 0),
    );
    // Read once, when the panel is created; the number of refreshes used does not follow later
    // changes.
    const used = kuser.remote.fetch(`counter.today.shop.${shop}.refreshTimes`, 0);
    this.lbRefresh.text = str('lbShopRefreshTimes', used);
    tap(this.bnOk, this.refresh, this);
    tap(this.bnCancel, this.close, this);
  }

  private refresh(): void {
    requestOnce(route.refreshShop, { sid: this.row.shop }, ({ code }) => {
      // The return value is set before closing and only on success. The panel closes after a
      // failure too, so this value alone tells the opener that new goods have come.
      if (!code) this.setRetVal(true);
      this.close();
    });
  }
}
