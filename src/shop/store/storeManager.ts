/**
 * The shops (`kuser.storeManager`): which there are, what news they have, what new goods cost.
 *
 * @namespace store
 */
import { clock } from '#engine/clock';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { lasting, lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import type { ItemCount } from '#ui/rows/items';
import { isUnlocked, lockOf, mayEnter } from './access.ts';
import { PanelStore } from './panelStore.ts';
import { goodsOfDay, refreshPrice } from './rules.ts';
import { type GoodsEntry, isDealt, type LoopRow, NEWACERSHOP, type ShopRow } from './shops.ts';

declare module '#framework/kuser' {
  interface User {
    storeManager: StoreManager;
  }
}

/** Shops of the market. */
const IN_MARKET = 1;
/** For a token new groceries cost no more than that. */
const GROCERIES = 'normalShop';

/**
 * Lower than the 0 that lockType gives when it finds no type, so that open shops come before all
 * locked ones.
 */
const OPEN = -1;
/** By what kind of progress it opens. */
const lockType = ({ lock }: ShopRow): number => (lock && table.get('functionOpen', lock, null)?.type) || 0;

/** What one purchase costs; nothing for goods that are in no table. */
const priceOf = (shop: string, { group, id }: GoodsEntry): ItemCount | undefined =>
  isDealt(shop) ? table.getFromGroup(shop, group, id, null)?.cost : undefined;

/**
 * Watches on the player's document feed the counts and prices here, and panels and red dots read
 * them from the sources. The inventory must be in kuser before this is constructed.
 */
export class StoreManager {
  readonly shopConfigObj: Record<string, ShopRow> = {};
  /**
   * storeSort reorders this array in place, so an index into it holds only until the next sort;
   * keep a shop's name instead.
   */
  readonly shopConfigArr: ShopRow[] = Object.values(table.getAll('shopConfig') ?? {});
  /** 1: something waits for the player that a quest has put on sale */
  readonly shopCanBuy: Record<string, DataSource<number>> = {};
  /** today's free goods */
  readonly upDailyFree = new DataSource(0);
  /**
   * Gifts whose level is reached and that are not bought yet. They do not light the dot of upMain.
   */
  readonly upLvGift = new DataSource(0);
  /**
   * Passes the count on unchanged. It reads upDailyFree while the fields are set up, so it has to
   * stand below that one.
   */
  readonly upNewacer = lasting(new Translate(this.upDailyFree, (count) => count));
  readonly upMain: DataSource<number>;
  /** by shop, what new goods cost now */
  readonly dsRefreshCost = new DataSource<Record<string, number>>({});
  private readonly updateTimers = new Map<string, number>();

  constructor() {
    for (const row of this.shopConfigArr) this.shopConfigObj[row.shop] = row;
    this.storeSort();
    addEventListener(def.OPEN_STORE, this.open, this);
    // Each call puts a source into shopCanBuy, so this loop must come before upMain is composed
    // from that record.
    for (const row of this.shopConfigArr) if (row.type === IN_MARKET) this.follow(row);
    lastingWatch(kuser.remote.source('levelShop2Ids', {}), () => this.countGifts(), false);
    lastingWatch(kuser.remote.source('level', 1), () => this.countGifts());
    // Goods from a quest win over the count of free ones: with three free goods and one shop at 1
    // the value is 1, and without such a shop it is 3.
    this.upMain = lasting(
      new Compose({ shops: this.shopCanBuy, free: this.upNewacer }, ({ shops, free }) =>
        Object.values(shops).some(Boolean) ? 1 : free,
      ),
    );
    kuser.redot.store = this.upMain;
  }

  destroy(): void {
    // A timer left running would still ask the server for news after the manager is gone.
    for (const timer of this.updateTimers.values()) clock.clearTimer(timer);
    this.updateTimers.clear();
  }

  private follow(row: ShopRow): void {
    const { shop } = row;
    const { remote } = kuser;
    // Only this shop has its next deal awaited and its free goods counted; prices and quest goods
    // are followed for every shop of the market.
    if (shop === NEWACERSHOP)
      lastingWatch(remote.source(`shop.${shop}.nextTime`, 0), (time) => this.waitFor(shop, time));
    lastingWatch(remote.source(`counter.today.shop.${shop}.totalRefreshTimes`, 0), (total) => this.price(row, total));
    this.shopCanBuy[shop] = this.hasTasked(row);
    if (shop === NEWACERSHOP) lastingWatch(remote.source(`shop.${shop}.goods`, []), (goods) => this.countFree(goods));
  }

  // Shops

  /** Those that are open come first: call it again when that may have changed. */
  storeSort(): void {
    // Only a locked shop of the market gets a rank above OPEN. The type of shop is compared first,
    // then this rank, and the table's order settles what is equal.
    const rank = (row: ShopRow) => (row.type === IN_MARKET && !isUnlocked(row) ? lockType(row) : OPEN);
    this.shopConfigArr.sort((a, b) => a.type - b.type || rank(a) - rank(b) || a.order - b.order);
  }

  /** What everybody finds there today. */
  getShopItems(name: string): LoopRow[] {
    // The day is read at each call. With a loopDay of 7, day 8 gives (7 % 7) + 1 = 1, the goods of
    // the first day again.
    return goodsOfDay(name, kuser.openDay);
  }

  getShopIndex(name: string): number {
    // Gives -1 for a name that is in no row.
    return this.shopConfigArr.findIndex(({ shop }) => shop === name);
  }

  getShopTypeIndex(base: number, type: number): number {
    return base + this.shopConfigArr.findIndex((row) => row.type === type);
  }

  private open(name?: string, typeTab?: number): void {
    if (!checkIsOpen(def.OpenKey.Shop, true)) return;
    // Without a name, or with one that has no row, the second check is skipped and the panel gets
    // the name as it is.
    const row = name && this.shopConfigObj[name];
    if (row && !mayEnter(row, true)) return;
    director.scene.push(new PanelStore(name, typeTab));
  }

  // New goods

  /** The server deals them, and tells when it is asked. */
  private waitFor(shop: string, time: number): void {
    // A new time replaces the old one, so that a shop has one timer at most.
    clock.clearTimer(this.updateTimers.get(shop));
    const update = () => {
      this.updateTimers.delete(shop);
      kuser.syncServer();
    };
    // Wakes a second after the deal is due, so that the server has the new goods when it is asked:
    // due in 6000 ms, the delay is 7000.
    this.updateTimers.set(shop, clock.setTimeout(update, null, time - (getServerTime() - OneSecond)));
  }

  private price(row: ShopRow, total: number): void {
    const hasToken = row.shop === GROCERIES && kuser.inventory.countItem(itemIds.ITEM_GROCERIES) > 0;
    // A shop without a refreshCost has no price and counts as 0.
    this.dsRefreshCost.value[row.shop] = hasToken ? 1 : (refreshPrice(row, total)?.[1] ?? 0);
    // The record is changed in place, which sets no new value on the source; without this call its
    // watchers would not hear of the price.
    this.dsRefreshCost.dispatch();
  }

  // Red dots

  private hasTasked(row: ShopRow): DataSource<number> {
    const { shop, shopItem } = row;
    const key = lockOf(row);
    // The callback below does not use held, but it has to be among the sources: a change in the
    // shop's first currency must have the goods checked again, as they may have become payable.
    const sources = {
      isOpen: (key && kuser.open[key]) || new DataSource<unknown>(true),
      goods: kuser.remote.source(`shop.${shop}.goods`, []),
      held: kuser.inventory.getItemClass(shopItem[0]).cntSrc,
    };
    // Goods count when some are left, a quest belongs to them and the player can pay for one. In a
    // shop that is not dealt the row is null, so nothing there ever waits.
    const isWaiting = (entry: GoodsEntry) => {
      const goods = isDealt(shop) ? table.getFromGroup(shop, entry.group, entry.id, null) : null;
      return entry.count > 0 && !!goods?.taskID && kuser.inventory.countItem(goods.cost[0]) >= goods.cost[1];
    };
    // a shop that the server takes away has no goods at all
    return lasting(new Compose(sources, ({ isOpen, goods }) => (isOpen && goods?.some(isWaiting) ? 1 : 0)));
  }

  private countFree(goods: readonly GoodsEntry[]): void {
    // Counts entries, not purchases: a free one with a count of 3 adds 1. Goods without a row have
    // no price and are left out, since undefined is not 0.
    this.upDailyFree.value = goods.filter((entry) => entry.count >= 1 && priceOf(NEWACERSHOP, entry)?.[1] === 0).length;
  }

  private countGifts(): void {
    // Both values are fetched here because the watch on the level and the watch on the purchases
    // each lead to this count. At level 25, with gifts for 10, 20 and 30 and the first one bought,
    // it is 1.
    const level = kuser.remote.fetch('level', 1);
    const bought = kuser.remote.fetch('levelShop2Ids', {});
    const gifts = Object.values(table.getAll('levelShop2') ?? {});
    this.upLvGift.value = gifts.filter((gift) => gift.level <= level && !bought[gift.id]).length;
  }
}
