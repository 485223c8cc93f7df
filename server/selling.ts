/**
 * Whatever is sold for money (docs/selling.md). An order opens a bill, and settling it delivers the goods, once:
 *
 *     sellRows(1, { deliver: ({ row, document }) => … });                  all rows of "pay" of a type
 *     sellNamed('balancePlan', { payIds: …, refuse: …, deliver: … });      goods that the order names itself
 *     sellActivity('smashEgg', { payIds: …, deliver: … });                 those of an activity (activities.ts)
 *     eachSale('firstGift', ({ row, document }) => …);                     who counts what is paid
 */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { PayRow } from '#ui/costs/prices';
import type { ItemCount } from '#ui/rows/items';
import { boast } from './announcements.ts';
import { countOf, grant, type ItemPair, spend } from './bag.ts';
import { did } from './deeds.ts';
import { record } from './document.ts';
import { wallClock } from './wallClock.ts';
import { type Player, stateOf, type World } from './world.ts';

/** The client's word for goods that the row of "pay" tells. */
const NO_NAME = 'undefined';

export interface Order {
  /** of the goods; for those of an activity its id */
  name?: string;
  /** what is paid */
  row: PayRow;
  /** words after the name of the goods: "fundRebate_1_2" has "1" and "2" */
  words: string[];
  subId?: string | number;
}

export interface Sale extends Order {
  document: PlayerDocument;
  now: number;
  world: World;
}

export interface Goods {
  /** why this player may not buy them now: the code of the reply */
  refuse?(sale: Sale): number | undefined;
  /** Changes the document, and says what comes into the bag. */
  deliver(sale: Sale): readonly ItemCount[];
}

export interface NamedGoods extends Goods {
  /** rows of "pay" that buy what is ordered; none when there is no such thing */
  payIds(order: Order): readonly number[];
}

const byType = new Map<number, Goods>();
const byName = new Map<string, NamedGoods>();
const byFamily = new Map<string, NamedGoods>();
const counters = new Map<string, (sale: Sale) => void>();

export const sellRows = (type: number, goods: Goods): unknown => byType.set(type, goods);
export const sellNamed = (name: string, goods: NamedGoods): unknown => byName.set(name, goods);
/** All activities of a client type, each named by its id: `sellActivity` looks after their days. */
export const sellFamily = (clientType: string, goods: NamedGoods): unknown => byFamily.set(clientType, goods);
export const eachSale = (name: string, count: (sale: Sale) => void): unknown => counters.set(name, count);

// Bills

interface Bill {
  player: Player;
  order: Order;
  goods: Goods;
  /** he pays with them, and with no money */
  vouchers: ItemPair[];
}

const billsOf = stateOf('bills', (_world: World) => ({ open: new Map<string, Bill>(), last: 0 }));
/** Those who have been paid for while they were away. */
const awayOf = stateOf('paidAway', (_player: Player) => ({ isPaid: false }));

interface Wish {
  id: number;
  channel: string;
  /** the name of the goods, and more words about them */
  chargeType: string;
  subId?: string | number;
}

function findGoods({ id, channel, chargeType, subId }: Wish): Pick<Bill, 'order' | 'goods'> | undefined {
  const row = table.getFromGroup('pay', table.getGroup('pay', channel) ? channel : 'default', id, null);
  if (!row) return undefined;
  const [name, ...words] = chargeType === NO_NAME ? [] : chargeType.split('_');
  const order = { name, row, words, subId };
  if (name === undefined) {
    const goods = byType.get(row.type);
    return goods && { order, goods };
  }
  const goods = byName.get(name) ?? byFamily.get(table.get('activity', name, null)?.clientType ?? '');
  return goods?.payIds(order).includes(id) ? { order, goods } : undefined;
}

/** The bill's number, or the code of a refusal. Who holds enough vouchers has agreed to pay with them. */
export function openBill(
  world: World,
  player: Player,
  wish: Wish,
): { code: number } | { billNo: string; vouchers: boolean } {
  const found = findGoods(wish);
  if (!found) return { code: code.SDK_PAY_FAILED };
  const { order, goods } = found;
  const refusal = goods.refuse?.({ ...order, document: player.document, now: world.now(), world });
  if (refusal) return { code: refusal };
  const bills = billsOf(world);
  const billNo = `${player.document.userId}-${++bills.last}`;
  const { coinAmount = 0 } = order.row;
  const paysWithVouchers = coinAmount > 0 && countOf(player.document, itemIds.ITEM_REPLACE_DOLLAR) >= coinAmount;
  const vouchers: ItemPair[] = paysWithVouchers ? [[itemIds.ITEM_REPLACE_DOLLAR, coinAmount]] : [];
  bills.open.set(billNo, { player, order, goods, vouchers });
  return { billNo, vouchers: paysWithVouchers };
}

/** Whose it is, and what for, as long as nobody has paid. */
export const openBillOf = (world: World, billNo: string): Pick<Bill, 'player' | 'order'> | undefined =>
  billsOf(world).open.get(billNo);

/** The bill is paid: the goods are delivered, and the player hears of it, or finds them when he is back. */
export function settle(world: World, billNo: string): void {
  const { open } = billsOf(world);
  const bill = open.get(billNo);
  if (!bill) return;
  open.delete(billNo);
  const { player, order, goods, vouchers } = bill;
  const { document, patch } = record(player.document);
  if (spend(document, vouchers)) return;
  const sale = { ...order, document, now: world.now(), world };
  const rechargeReward = goods.deliver(sale);
  grant(document, rechargeReward);
  const { vip } = document;
  book(sale);
  if (document.vip > vip) boast(world, document, 'BroadVip', document.vip);
  if (player.connection?.isOpen) player.connection.push({ remote: patch(), rechargeReward });
  else awayOf(player).isPaid = true;
}

/** What every purchase does, whatever was bought. */
function book(sale: Sale): void {
  const { document, row, now } = sale;
  const { stat } = document;
  stat.rexp = exact(stat.rexp + row.pay);
  const month = new Date(wallClock(now)).getUTCMonth() + 1;
  const before = stat.payM?.m === month ? stat.payM.sum : 0;
  stat.payM = { m: month, sum: exact(before + row.pay) };
  document.firstPay ??= {};
  document.firstPay[row.id] = 1;
  while (stat.rexp >= (table.get('vip', document.vip + 1, null)?.rexp ?? Number.POSITIVE_INFINITY)) {
    document.vip++;
    document.vipPackage ??= { superGift: {} };
    document.vipPackage.superGift[document.vip] = 1;
  }
  did(document, 'recharge');
  for (const count of counters.values()) count(sale);
}

/** He is back: whether something was paid for him meanwhile. */
export function tellPaidAway(player: Player): void {
  const away = awayOf(player);
  if (away.isPaid) player.connection?.push({ onOfflinePay: 1 });
  away.isPaid = false;
}
