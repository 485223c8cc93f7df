/** @namespace hdun */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { GoodsEntry } from '#items/goods';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { type Line, type StarShop, starRecord, starShops, starsIn } from './rows.ts';

const BOUGHT = 200215;

/**
 * One row of the shop, either dealt to the player by the server or only announced from the table.
 */
interface StarGoods extends GoodsEntry {
  shop: StarShop;
  /** its place in the player's record; what is only shown has none */
  index?: number;
  /** the player's stars have opened it */
  isLock: boolean;
}

/** What he can buy comes first, then what his stars do not reach yet. */
function goodsFor(type: Line): StarGoods[] {
  const shop = starShops[type];
  const stars = starsIn(starRecord(type));
  // The record is keyed by place, which becomes `index`. Goods that are sold out are dropped here.
  const dealt = Object.entries(kuser.remote.fetch(`shop.${shop}.goods`, []))
    .filter(([, { count }]) => count > 0)
    .map(([index, entry]): StarGoods => {
      // True once the stars suffice: with 12 stars, goods that ask for 10 give true and goods that
      // ask for 15 give false.
      const isLock = stars >= table.getFromGroup(shop, entry.group, entry.id).stars;
      return { ...entry, shop, index: Number(index), isLock };
    });
  // Goods beyond his stars, in the order of the table and cut to the configured number, 10 by
  // default. They have no `index`, and their `count` of 1 lets the row show its lock.
  const coming = Object.entries(table.getAllGroup(shop) ?? {})
    .flatMap(([group, rows]) => Object.values(rows).map((goods) => ({ group: Number(group), goods })))
    .filter(({ goods }) => goods.stars > stars)
    .slice(0, getConst('SHOP_HISDUN_BATTLE', 10))
    .map(({ group, goods }): StarGoods => ({ shop, group, id: goods.id, isLock: false, count: 1 }));
  // Among equal counts, goods that his stars have opened stand before the others; group and id
  // settle the rest.
  return [...dealt, ...coming].sort(
    (a, b) => b.count - a.count || Number(b.isLock) - Number(a.isLock) || a.group - b.group || a.id - b.id,
  );
}

/** A boat that takes stars: they open its goods, diamonds pay for them. */
export class PanelHdShop extends panel('PanelHdShop') {
  constructor(private readonly type: Line) {
    super();
  }

  override onCreate(): void {
    const { type, lsShop } = this;
    tap(this.bnClose, () => {
      // Closing puts the dot out until updateShopUp counts again, which a change of stars, goods
      // or diamonds brings about.
      kuser.historyDungeon[`shop${type}Up`].value = 0;
      this.close();
    });
    tap(this.bnPath, this.onPath, this);
    this.lbTips.text = str('lbHdShopTips');
    this.lbStarNum.text = String(starsIn(starRecord(type)));
    lsShop.itemRenderer = WidgetHdShop;
    // Bound to the goods of the server, so a purchase renews the list through their change and not
    // through the reply to the request.
    this.bindWithFunc(kuser.remote.source(`shop.${starShops[type]}.goods`), () => {
      lsShop.data = goodsFor(type);
    });
  }

  onPath(): void {
    dispatchEvent(evtd.SHOW_ITEM_FROM, def.ITEM_DIAMOND, this);
  }
}

export class WidgetHdShop extends row<StarGoods>()('WidgetHdShop') {
  constructor() {
    super();
    // Wired once for each widget. The handlers read `data` when tapped, so they act on the goods
    // that the row shows at that time.
    tap(this.bnBuy, this.buy, this);
    tap(this.widgetItem, () => hoverItem(this.widgetItem, this.goods.fixReward[0][0]));
  }

  private get goods() {
    const { shop, group, id } = this.data;
    return table.getFromGroup(shop, group, id);
  }

  /**
   * Each part is set both ways, since a row can be given other data later.
   */
  override dataChanged(): void {
    const { count, isLock } = this.data;
    const { stars, cost, oldCost, fixReward } = this.goods;
    const [item, amount] = fixReward[0];
    const { name, quality } = table.get('item', item);
    this.imBg.visible = this.itemIndex % 2 === 0;
    // Button and lock exclude each other, and with a count of 0 neither is seen.
    this.bnBuy.visible = count > 0 && isLock;
    this.gpLock.visible = count > 0 && !isLock;
    this.lbLockNum.text = String(stars);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality);
    this.lbOld.text = String(oldCost[1]);
    this.lbNow.text = String(cost[1]);
    this.widgetItem.setData(item, amount);
  }

  private buy(): void {
    const { shop: sid, group, id } = this.data;
    // With too few diamonds no request goes out.
    if (!checkItemCost(def.ITEM_DIAMOND, this.goods.cost[1])) return;
    // A code other than 0 means failure and keeps the sound from playing.
    requestOnce(route.shopBuy, { sid, id, group }, ({ code }) => code || sound.play(BOUGHT));
  }
}
