/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { goodsIn } from '#shop/store/goods';
import { LUCKY1SHOP } from '#shop/store/shops';
import { WidgetStoreItemList } from '#shop/store/widgetStoreItemList';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { ViewAgent } from '#ui/viewAgent';
import { ROULETTE_COIN } from '../records.ts';

const WIDTH = 652;

/** What coins buy. */
export class TabRouletteCoinNormal extends widget('PanelRouletteMallCoin') {
  private readonly agent = new ViewAgent(this);

  onCreate(): void {
    const { cntSrc } = kuser.inventory.getItemClass(ROULETTE_COIN);
    this.agent.bind(cntSrc, this.lbMine, 'text', (count) => num2str(count));
    this.imCostIcon.source = getIcon(table.get('item', ROULETTE_COIN).mIcon);
    addEventListener(def.events.UpdateGoods, this.showGoods, this);
    // The event tells only of later changes, so the goods already known are shown by hand once.
    this.showGoods();
  }

  /**
   * Builds all tiles anew on each change. The box is emptied first, or every update would add the
   * goods a second time.
   */
  private showGoods(): void {
    emptyBox(this.gpContent);
    for (const [index, goods] of goodsIn(LUCKY1SHOP).entries()) {
      // Goods without a row in the table are left out, but `index` still counts them, so it is the
      // place in the shop's list and not among the tiles.
      if (!table.getFromGroup(LUCKY1SHOP, goods.group, goods.id, null)) continue;
      const tile = new WidgetStoreItemList();
      tile.data = { goods: { ...goods }, index, shopName: LUCKY1SHOP };
      // One factor for both directions keeps the proportions: a tile 326 wide would be doubled.
      tile.scaleX = tile.scaleY = WIDTH / tile.width;
      this.gpContent.addChild(tile);
    }
  }
}
