/** @namespace store */
import { Collection } from '#engine/lists/collection';
import type { ItemTap } from '#engine/lists/list';
import { removeTweens, tween } from '#engine/tween';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { clamp } from '#framework/helpers/numbers';
import { noop } from '#framework/helpers/shared';
import { above, kuser } from '#framework/kuser';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond, toWallClock } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getCurrPrivilege, getNextVipCount } from '#player/privilege';
import { getIcon } from '#ui/icons';
import { ScaleMode, Z } from '#ui/layers';
import { alert, showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { calcScrollV } from '#ui/scrolling';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { isUnlocked, mayEnter } from './access.ts';
import { PanelShopRefresh } from './buying/panelShopRefresh.ts';
import { type Gift, levelGifts, themeGifts } from './gifts.ts';
import { areSame, type Good, goodsOf } from './goods.ts';
import { IrStoreItemList, SLIDE_MS } from './irStoreItem.ts';
import { nextRefresh } from './rules.ts';
import { ABYSSDUNGEONSHOP, BATTLEFIELDSHOP, NEWACERSHOP, type ShopRow } from './shops.ts';
import { TypeTab, WidgetStoreName, WidgetStoreTab } from './storeTabs.ts';
import { WidgetStoreLvVipItem } from './widgetStoreLvVipItem.ts';

/** A higher VIP level would bring more refreshes. */
const VIP_REFRESHES = 405;
const NO_THEME = 21850;
const IN_MARKET = 1;
/**
 * Goods on one shelf; `fill` cuts the list into pieces of this length.
 */
const ON_SHELF = 4;
/** A tab of the shops and what lies between two of them; a row of gifts. */
const [TAB, GAP] = [117, 4];
const ROW = 173;
/**
 * Used twice: as the wait before the gifts scroll, and as the length of that scroll.
 */
const SETTLE_MS = 100;
/** from one shelf to the next */
const SHELF_MS = 60;
/** until the bar knows how wide it is */
const TWO_FRAMES = 33;

type Shelf = readonly Good[];

/** The market: shops, and the gifts of the first one. */
export class PanelStore extends panel('PanelStoreNar', {
  zOrder: Z.FRONT,
  scaleMode: ScaleMode.FULL_SCREEN,
  excludeKey: 'PanelStore',
  title: 'store',
  sound: sounds.cityMusic,
  bottom: 0,
}) {
  private shops: ShopRow[] = [];
  /**
   * Index into `shops`. It is -1 until a shop has let the player in, and `row` has nothing to give
   * before that.
   */
  private chosen = -1;
  private typeTab = TypeTab.daily;
  private currency = 0;
  /**
   * Rows now in the list. An update in place swaps its items; otherwise a new collection is made.
   */
  private rows = new Collection<Shelf | Gift>();
  /**
   * Written by `updateRefreshTimes` and read when the refresh button is tapped.
   */
  private noRefreshLeft = false;

  /** `firstType`: what the daily shop shows at first. */
  constructor(
    private readonly firstShop: string = NEWACERSHOP,
    private firstType?: number,
  ) {
    super();
  }

  private get row(): ShopRow {
    return this.shops[this.chosen];
  }

  /**
   * The order matters: the tabs are built before one is chosen, and `follow` comes last because
   * its callbacks read the chosen row.
   */
  override onCreate(): void {
    this.initShopTab();
    itemTap(this.tbShop, ({ itemIndex }: ItemTap) => this.onSelect(itemIndex, true));
    this.lsType.itemRenderer = WidgetStoreTab;
    itemTap(this.lsType, ({ itemIndex }: ItemTap) => itemIndex !== this.typeTab && this.changeType(itemIndex));
    tap(this.bnRefresh, this.onRefresh, this);
    this.btnBack.sound = sounds.close;
    tap(this.btnBack, () => this.close());
    tap(this.gpCost, () => hoverItem(this.gpCost, this.currency));
    const first = this.shops.findIndex(({ shop }) => shop === this.firstShop);
    // An unknown shop gives -1 and becomes the first tab. If the wanted shop refuses the player,
    // `chosen` is still -1 and the next line tries the first one.
    this.onSelect(Math.max(0, first), false);
    if (this.chosen < 0) this.onSelect(0, false); // it is closed to him
    this.setTimeout(this.scrollTabs, this, TWO_FRAMES);
    this.setInterval(this.refreshTimeDisplay, this, OneSecond);
    this.follow();
  }

  override onDestroy(): void {
    this.emit('manualClose');
  }

  /** All shops that are open, and the next one that will be. */
  initShopTab(): void {
    const { storeManager } = kuser;
    storeManager.storeSort();
    // `filter` makes a new array, so sorting it leaves the manager's own list in its order.
    const shops = storeManager.shopConfigArr.filter(({ type }) => type === IN_MARKET).sort((a, b) => a.order - b.order);
    const next = shops.find((row) => !isUnlocked(row));
    // With four shops in order and the second and fourth locked, the tabs are first, third,
    // second: only the nearest locked shop is shown, at the end.
    this.shops = [...shops.filter((row) => isUnlocked(row)), ...(next ? [next] : [])];
    this.tbShop.itemRenderer = WidgetStoreName;
    this.tbShop.data = this.shops;
  }

  private follow(): void {
    const { remote, storeManager } = kuser;
    const showTimes = () => this.updateRefreshTimes();
    for (const shop of [NEWACERSHOP, ABYSSDUNGEONSHOP]) {
      this.bindWithFunc(remote.source(`counter.today.shop.${shop}.refreshTimes`, 0), showTimes, false);
      this.bindWithFunc(remote.source(`counter.shop.${shop}.storeRefreshTimes`, 0), showTimes, false);
      this.bindWithFunc(remote.source(`shop.${shop}.goods`, []), () => this.redraw(shop), false);
    }
    this.bindWithFunc(remote.source('shopWar', {}), () => this.redraw(BATTLEFIELDSHOP), false);
    this.bindWithFunc(remote.source('levelShop2Ids', {}), () => this.redraw(NEWACERSHOP, TypeTab.level), false);
    this.bindWithFunc(remote.source('vip', 0), () => {
      this.updateRefreshTimes();
      this.updateGoods(false, true);
    });
    this.bind(storeManager.dsRefreshCost, this.lbCostRefresh, 'text', () => this.refreshCost);
  }

  /** Less is left there, or something else has come. */
  private redraw(shop: string, typeTab = TypeTab.daily): void {
    // Changes in a shop or tab that is not in view are dropped, since its goods are read afresh
    // when it is chosen.
    if (this.row.shop !== shop || this.typeTab !== typeTab) return;
    // `areSame` looks at group and id, not at what is left, so a purchase is redrawn in place
    // while newly dealt goods slide in. The cast holds because only the daily tab has shelves.
    const isOther = typeTab === TypeTab.daily && !areSame(goodsOf(shop), (this.rows.items as Shelf[]).flat());
    if (isOther) this.exchangeGoods();
    else this.updateGoods(false, true);
  }

  // Shops

  /** `hint`: he has tapped on it, and hears why he may not enter. */
  onSelect(position: number, hint: boolean): void {
    if (position === this.chosen) return;
    const row = this.shops[position];
    if (!mayEnter(row, hint)) {
      // The bar goes back to the shop that is still open, and nothing else has been changed yet.
      this.tbShop.selectedIndex = this.chosen;
      return;
    }
    // Set before the calls below, which read the shop through `row`.
    this.chosen = position;
    this.currentState = row.skinState ?? '';
    this.showCurrency(row);
    const { firstType = TypeTab.daily } = this;
    // The wish of the opener counts for the first shop entered; later choices begin with the daily
    // goods.
    this.firstType = undefined;
    this.lsType.data = row.shop === NEWACERSHOP ? this.types : [];
    if (row.shop === NEWACERSHOP) this.changeType(firstType in TypeTab ? firstType : TypeTab.daily);
    else {
      // Shops without type tabs need this reset, or `fill` would go on giving the gifts of the tab
      // seen before.
      this.typeTab = TypeTab.daily;
      this.updateGoods(true, false);
    }
    this.refreshTimeDisplay();
    this.updateRefreshTimes();
  }

  private get types(): TypeTab[] {
    return [TypeTab.daily, TypeTab.level, ...(above.themeGift?.openShop.value ? [TypeTab.theme] : [])];
  }

  private showCurrency({ shopItem: [item], refreshCost }: ShopRow): void {
    this.currency = item;
    this.imCost.source = getIcon(table.get('item', item).mIcon);
    // Without this the label would also follow the currency of the shop just left.
    this.unbind(this.lbCost);
    this.bind(kuser.inventory.getItemClass(item).cntSrc, this.lbCost, 'text', (held) => num2str(held));
    if (refreshCost) this.imRefreshIcon.source = getIcon(table.get('item', refreshCost[0]).mIcon);
    // The binding in `follow` reacts to new costs, not to another shop, so the text is written
    // here as well.
    this.lbCostRefresh.text = this.refreshCost;
  }

  private get refreshCost(): string {
    return num2str(kuser.storeManager.dsRefreshCost.value[this.row.shop] ?? 0);
  }

  /** The chosen shop comes to the middle of the bar. */
  private scrollTabs(): void {
    const { chosen, scTab } = this;
    // For the fourth tab (`chosen` 3) in a bar 400 wide: 351 + 8 - 200 = 159. The clamp keeps the
    // result within the scrollable range, and the first tab needs no scrolling.
    if (chosen > 0) scTab.scrollH = clamp(chosen * TAB + (chosen - 1) * GAP - scTab.width / 2, 0, scTab.endH);
  }

  changeType(typeTab: number): void {
    this.typeTab = typeTab;
    this.currentState = typeTab === TypeTab.daily ? 'diamond' : 'vipLv';
    this.updateGoods(true, false);
  }

  // Goods

  /** `reset`: from the top. `inPlace`: the same shelves with what lies on them now. */
  updateGoods(reset: boolean, inPlace: boolean): void {
    const { slItem, lsItem, typeTab } = this;
    if (reset) {
      // A scroll still under way would carry the list off again after it has been set to the top.
      removeTweens(slItem);
      slItem.stop();
      slItem.scrollV = 0;
    }
    const rows = this.fill();
    if (!rows) {
      // `fill` gives nothing only when the theme's activity is over. Going back to daily keeps a
      // later update from repeating the message before the panel closes.
      this.typeTab = TypeTab.daily; // he is told once
      showMessage(NO_THEME);
      this.setTimeout(this.close, this, 0); // it may still be opening
      return;
    }
    this.tbShop.selectedIndex = this.chosen;
    this.lsType.selectedIndex = typeTab;
    if (inPlace) this.rows.items = rows;
    else {
      // Shelves may be halfway through a slide; they are put back before the list gets its new
      // rows.
      for (const shelf of this.shelves) shelf.rest();
      this.rows = new Collection(rows);
      lsItem.itemRenderer = typeTab === TypeTab.daily ? IrStoreItemList : WidgetStoreLvVipItem;
      lsItem.data = this.rows;
    }
    if (reset) this.setTimeout(this.scrollToTarget, this, SETTLE_MS);
  }

  /** Shelf by shelf, the old ones leave to the left and the new ones come from the right. */
  private exchangeGoods(): void {
    const { shelves } = this;
    for (const [i, shelf] of shelves.entries()) shelf.slide(0, -1, i * SHELF_MS);
    const come = () => {
      this.updateGoods(false, true);
      for (const [i, shelf] of this.shelves.entries()) shelf.slide(1, 0, i * SHELF_MS);
    };
    // Three shelves start at 0, 60 and 120 ms, and the last has gone at 300. The timer fires at 3
    // * 60 + 180 = 360, and only then are the new goods read and put on the shelves.
    this.setTimeout(come, null, shelves.length * SHELF_MS + SLIDE_MS);
  }

  private get shelves(): IrStoreItemList[] {
    // The gift tabs use another kind of row, so there this is empty and the loops over it do
    // nothing.
    return this.lsItem.rows.filter((row) => row instanceof IrStoreItemList);
  }

  private fill(): (Shelf | Gift)[] | undefined {
    if (this.typeTab === TypeTab.level) return levelGifts();
    if (this.typeTab === TypeTab.theme) return themeGifts();
    const goods = goodsOf(this.row.shop);
    // Ten goods make three shelves of 4, 4 and 2. No goods make an empty list, which is not the
    // undefined that closes the panel.
    return Array.from({ length: Math.ceil(goods.length / ON_SHELF) }, (_, i) =>
      goods.slice(i * ON_SHELF, (i + 1) * ON_SHELF),
    );
  }

  /** The last gift that the player's level reaches. */
  private scrollToTarget(): void {
    const { slItem, rows } = this;
    // Checked here and not by the caller, because the player may have changed the tab during the
    // wait.
    if (this.typeTab !== TypeTab.level) return;
    // With gifts for levels 10, 20 and 30 and a player at 25, `idx` is 1.
    const idx = (rows.items as Gift[]).findLastIndex(({ v, nv }) => v <= nv);
    const scrollV = calcScrollV({ idx, ph: ROW, tn: rows.length, sh: slItem.height }, 2);
    tween(slItem).to({ scrollV }, SETTLE_MS);
  }

  // New goods

  refreshTimeDisplay(): void {
    const { refreshTime } = this.row;
    const now = toWallClock(getServerTime());
    // Both times are on the wall clock, so their difference is the time still to wait. A shop
    // without refresh times shows nothing.
    this.lbRefreshTime.text = refreshTime?.length
      ? str('lbAutoRefreshTime', duration2hhmmss(nextRefresh(refreshTime, now) - now))
      : '';
  }

  updateRefreshTimes(): void {
    const { shop } = this.row;
    const { remote } = kuser;
    const allowed = getCurrPrivilege().get(`${shop}RefreshCount`) ?? 0;
    const stored = remote.fetch(`counter.shop.${shop}.storeRefreshTimes`, 0);
    // With 3 allowed today, 2 stored and 4 used, 1 is left. Stored ones can lift the number above
    // what the day allows.
    const left = allowed + stored - remote.fetch(`counter.today.shop.${shop}.refreshTimes`, 0);
    this.bnRefresh.text = str('lbRefreshTimes', left, allowed);
    this.noRefreshLeft = left < 1;
  }

  onRefresh(): void {
    const { row } = this;
    if (this.noRefreshLeft) {
      const vip = getNextVipCount(`${row.shop}RefreshCount`);
      // A negative answer means that no VIP level can be offered, so the player only hears that
      // all are used; otherwise he may go on to recharge.
      if (vip < 0) showMessage(code.REFRESH_TIME_ALL_USED);
      else alert(() => dispatchEvent(def.OPEN_RECHARGE), noop, VIP_REFRESHES, vip);
      return;
    }
    // Asking is the default when the player has no setting. With it switched off the request goes
    // out at once, and the binding on the shop's goods shows the result.
    if (kuser.getData('shopPromptSwitch', true)) {
      director.scene.push(Object.assign(new PanelShopRefresh(row), { initiator: this }));
    } else requestOnce(route.refreshShop, { sid: row.shop });
  }
}
