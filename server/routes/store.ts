/** The shops: some deal goods to each player, the others have the same for everybody. */
import { code } from '#framework/code';
import { randomPickCnt } from '#framework/helpers/random';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { isStarShop, type StarShop } from '#modes/campaign/rows';
import { route } from '#net/route';
import { answerAdvert } from '#server/adverts';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { oneOf, optional, text, whole } from '#server/checks';
import { did } from '#server/deeds';
import { ownGuild } from '#server/guilds/guilds';
import { dealLevelGoods } from '#server/levelShop';
import { isOpen } from '#server/opening';
import { privilegesOf } from '#server/privileges';
import { entryOf, waitsForQuest } from '#server/questGoods';
import { todayOf, whenSeen } from '#server/today';
import { dayOf, wallClock } from '#server/wallClock';
import { LEVELSHOP, type LevelGoodsRow } from '#shop/level/tiers';
import { goodsOfDay, nextRefresh, refreshPrice, shopRow } from '#shop/store/rules';
import {
  ARMYSHOP,
  BATTLEFIELDSHOP,
  type DealtRow,
  type DealtShop,
  dealtShops,
  type GoodsEntry,
  isDealt,
  type MultiBuyShop,
  NEWACERSHOP,
  STARCOINSHOP,
} from '#shop/store/shops';
import type { ItemCount } from '#ui/rows/items';

/** One of them is free. */
const DAILY = 12;
/** Levels at which the daily goods grow. */
const SEASONS = [30, 60];
/** Nobody needs more at once. */
const MOST = 10_000;

/**
 * A reply with no `code` counts as success: the buyers below test `!bought.code` before they lower
 * a stock or mark a good as bought.
 */
type Answer = { code?: number; reward?: ItemPair[] } & Record<string, unknown>;

// Dealing

const isFree = ({ cost }: DealtRow): boolean => cost[1] === 0;
/**
 * An entry holds only group and id of its good, so price and reward are read from the table at
 * each purchase. With no such row it gives null, which `buyDealt` answers with FAIL.
 */
const rowOf = (shop: DealtShop | typeof LEVELSHOP, { group, id }: GoodsEntry): DealtRow | LevelGoodsRow | null =>
  table.getFromGroup(shop, group, id, null);

/** `gift`: the free good that the player has already, taken or not. */
function dealt(shop: DealtShop, document: PlayerDocument, gift?: GoodsEntry): GoodsEntry[] {
  const { level } = document;
  // The group grows with the level for this one shop: level 29 gives 1, level 30 gives 2, level 60
  // gives 3. The other dealt shops use group 1 at any level.
  const group = shop === NEWACERSHOP ? 1 + SEASONS.filter((from) => level >= from).length : 1;
  const rows = Object.values(table.getGroup(shop, group) ?? {});
  if (shop !== NEWACERSHOP) return rows.filter((row) => !waitsForQuest(row, document)).map(entryOf);
  const others = randomPickCnt(
    rows.filter((row) => !isFree(row)),
    DAILY - 1,
  );
  // A free good is drawn even when `gift` is given, but is then dropped for the gift, so a paid
  // refresh doesn't bring a second free one.
  const [free] = randomPickCnt(rows.filter(isFree), 1);
  // The free good takes index 0, and up to eleven priced ones follow by id. Purchases name goods
  // by this index, so the order must not change between dealing and buying.
  return [gift ?? entryOf(free), ...others.sort((a, b) => a.id - b.id).map(entryOf)];
}

whenSeen('levelShop', dealLevelGoods);
whenSeen('shops', (document, now) => {
  document.shop ??= {};
  for (const shop of dealtShops) {
    const { refreshTime } = shopRow(shop) ?? {};
    // A shop without a refresh time is not dealt here. A missing `nextTime` counts as 0, so the
    // first visit deals at once; later visits leave the goods alone until the time has come.
    if (!refreshTime || (document.shop[shop]?.nextTime ?? 0) > now) continue;
    const wall = wallClock(now);
    // `nextRefresh` answers in wall clock time, while `nextTime` is compared with `now`. Taking
    // `wall` off leaves a mere span: a refresh 3,600,000 after `wall` is stored as `now` +
    // 3,600,000. No gift is passed, so the free good is new as well.
    document.shop[shop] = { goods: dealt(shop, document), nextTime: now + nextRefresh(refreshTime, wall) - wall };
  }
});

// Buying

const isCount = (count: number): boolean => count >= 1 && count <= MOST;
/**
 * Builds new pairs and leaves the table's own alone: [[5, 3]] taken 4 times gives [[5, 12]].
 */
const times = (things: readonly ItemCount[], count: number): ItemPair[] =>
  things.map(([item, amount]) => [item, amount * count]);

/**
 * The last step of each purchase here. It pays first, and if `spend` reports a shortage that is
 * the reply and nothing is granted. It knows nothing of stock, opening or limits: callers check
 * these before, and count the purchase after a reply without a code.
 */
function trade(document: PlayerDocument, cost: ItemCount, things: readonly ItemCount[], count: number): Answer {
  const short = spend(document, times([cost], count));
  if (short) return short;
  const reward = times(things, count);
  grant(document, reward);
  did(document, 'buy', count);
  return { reward };
}

/**
 * A shop is closed only by a `functionOpen` row whose terms the player doesn't meet. No shop row,
 * no lock or no row for the lock all count as open.
 */
function isShopOpen(shop: string, document: PlayerDocument): boolean {
  const { lock } = shopRow(shop) ?? {};
  const row = lock ? table.get('functionOpen', lock, null) : null;
  return !row || isOpen(row, document);
}

/**
 * `index` is the place in the player's own list of goods, not an id from the table.
 */
interface Wish {
  sid: string;
  index: number;
  count: number;
  /** it costs nothing else */
  byAdvert?: boolean;
}

function buyDealt(document: PlayerDocument, { sid: shop, index, count, byAdvert }: Wish, now: number): Answer {
  const entry = document.shop?.[shop]?.goods?.[index];
  // `shop` comes from the request, so it must be one of the dealt shops or the level shop before
  // it serves as a table name.
  const goods = (isDealt(shop) || shop === LEVELSHOP) && entry ? rowOf(shop, entry) : null;
  if (!entry || !goods || !isCount(count) || !isShopOpen(shop, document)) return { code: code.FAIL };
  if (entry.count < count) return { code: code.SOLD_OUT };
  // An entry without `time` doesn't run out; one with it is over from that very moment on.
  if (entry.time !== undefined && entry.time <= now) return { code: code.ACTIVITY_END };
  if (byAdvert && !goods.adv) return { code: code.FAIL };
  // An advert turns the price into 0 of the same item, so the purchase still goes through `trade`
  // and counts as a deed. Only the first reward of the row is handed out.
  const bought = trade(document, byAdvert ? [goods.cost[0], 0] : goods.cost, [goods.fixReward[0]], count);
  // `entry` is the object in the document itself, so this lowers the stock there. After a failed
  // payment it stays as it was.
  if (!bought.code) entry.count -= count;
  return bought;
}

/** Of what the player's stars have opened. */
function buyForStars(document: PlayerDocument, shop: StarShop, group: number, id: number): Answer {
  // Looked up by group and id instead of index. The row alone is not enough: the good must also
  // lie in the player's own list.
  const entry = document.shop?.[shop]?.goods?.find((one) => one.group === group && one.id === id);
  const goods = table.getFromGroup(shop, group, id, null);
  if (!entry || !goods) return { code: code.FAIL };
  if (!entry.count) return { code: code.SOLD_OUT };
  // One at a time, whatever count was asked for, and with all rewards of the row, where `buyDealt`
  // gives the first.
  const bought = trade(document, goods.cost, goods.fixReward, 1);
  if (!bought.code) entry.count--;
  return bought;
}

answerAdvert('shop', ({ args: { sid, index }, document, world }) => {
  if (typeof sid !== 'string' || !whole(index)) return { code: code.FAIL };
  return buyDealt(document, { sid, index, count: 1, byAdvert: true }, world.now());
});

/** What everybody finds on sale today. */
function buyListed(document: PlayerDocument, shop: MultiBuyShop, id: number, count: number, now: number): Answer {
  // The list depends on the day counted from the player's `openTime`. An id that is not in it
  // today ends as ACTIVITY_END below.
  const row = goodsOfDay(shop, dayOf(document.openTime, now)).find((goods) => goods.id === id);
  // This holds the stock itself, not a yes or no. It is falsy in the other shop and for a row
  // without stock, and then nothing is limited or counted.
  const isLimited = shop === BATTLEFIELDSHOP && row?.stock;
  const bought = document.shopWar?.[id] ?? 0;
  if (!isCount(count) || !isShopOpen(shop, document)) return { code: code.FAIL };
  if (!row) return { code: code.ACTIVITY_END };
  // With a stock of 5 and 3 bought, 2 more pass and 3 more are refused as a whole.
  if (isLimited && bought + count > isLimited) return { code: code.SOLD_OUT };
  const answer = trade(document, row.cost, [row.fixReward[0]], count);
  if (!answer.code && isLimited) document.shopWar = { ...document.shopWar, [id]: bought + count };
  return answer;
}

const SOULS = 'recruitExchange';
const purchase = { id: whole, count: whole };

export default {
  [route.purchaseStarCoin]: answer(purchase, ({ payload: { id, count }, document, world }) =>
    buyListed(document, STARCOINSHOP, id, count, world.now()),
  ),
  [route.purchaseWarScore]: answer(purchase, ({ payload: { id, count }, document, world }) =>
    buyListed(document, BATTLEFIELDSHOP, id, count, world.now()),
  ),
  [route.purchaseCorps]: answer(purchase, ({ payload: { id, count }, document, world }) => {
    const guild = ownGuild(world, document);
    const row = table.get(ARMYSHOP, id, null);
    // Without a guild nothing is sold, and the guild's level, not the player's, must reach that of
    // the row.
    if (!guild || !row || guild.level < row.level || !isCount(count) || !isShopOpen(ARMYSHOP, document))
      return { code: code.FAIL };
    return trade(document, row.cost, [row.fixReward[0]], count);
  }),

  /** Once in a life. */
  [route.purchaseLevel]: answer({ id: whole }, ({ payload: { id }, document }) => {
    const gift = table.get('levelShop2', id, null);
    if (!gift || document.level < gift.level || document.levelShop2Ids?.[id]) return { code: code.FAIL };
    const answer = trade(document, gift.cost, gift.fixReward, 1);
    // Marked only once it is paid for, so a player who was short may try again.
    if (!answer.code) document.levelShop2Ids = { ...document.levelShop2Ids, [id]: 1 };
    return answer;
  }),

  /** A thing for its own price, or a hero for souls. */
  [route.itemBuy]: answer({ cid: whole, count: whole, table: optional(oneOf(SOULS)) }, ({ payload, document }) => {
    const { cid, count, table: prices } = payload;
    // Only the first price of the row is asked. A thing without one can't be bought and ends as
    // FAIL.
    const [cost] = (prices ? table.get(prices, cid, null) : table.get('item', cid, null))?.cost ?? [];
    return cost && isCount(count) ? trade(document, cost, [[cid, 1]], count) : { code: code.FAIL };
  }),

  /** The same, as long as it is not more at once than anybody may buy. */
  [route.purchase]: answer(purchase, ({ payload: { id, count }, document }) => {
    const [cost] = table.get('item', id, null)?.cost ?? [];
    const isAllowed = cost && isCount(count) && count <= getConst('MAX_BUY', 1);
    return isAllowed ? trade(document, cost, [[id, 1]], count) : { code: code.FAIL };
  }),

  [route.shopBuy]: answer(
    { sid: text, index: optional(whole), count: optional(whole), group: optional(whole), id: optional(whole) },
    ({ payload: { sid, index = -1, count = 1, group = 0, id = 0 }, document, world }) =>
      isStarShop(sid) ? buyForStars(document, sid, group, id) : buyDealt(document, { sid, index, count }, world.now()),
  ),

  /** The day's allowance goes first, then what is held beyond it. */
  [route.refreshShop]: answer({ sid: text }, ({ payload: { sid }, player, document, world }) => {
    const row = shopRow(sid);
    // The price of the first refresh also tells whether the shop can be refreshed at all.
    const price = row && refreshPrice(row, 0);
    if (!isDealt(sid) || !price || !isShopOpen(sid, document)) return { code: code.FAIL };
    // Called for what it does to the document, so it has to come before `counter.today` is read.
    todayOf(player, document, world.now());
    const { counter, shop = {} } = document;
    const { totalRefreshTimes = 0, refreshTimes = 0 } = counter.today.shop?.[sid] ?? {};
    const stored = counter.shop?.[sid]?.storeRefreshTimes ?? 0;
    const isAllowed = refreshTimes < (privilegesOf(document, world.now())(`${sid}RefreshCount`) ?? 0);
    if (!isAllowed && !stored) return { code: code.REFRESH_TIME_ALL_USED };
    // The price follows all refreshes of the day, from either source, and falls back to the first
    // price where the row names none for that number.
    const short = spend(document, [refreshPrice(row, totalRefreshTimes) ?? price]);
    if (short) return short;
    // Stored refreshes are touched only when the allowance is used up, and only after payment.
    // With an allowance of 2 and 5 stored, the third refresh leaves 4 stored, `totalRefreshTimes`
    // 3 and `refreshTimes` 2.
    if (!isAllowed) counter.shop = { ...counter.shop, [sid]: { storeRefreshTimes: stored - 1 } };
    const used = { totalRefreshTimes: totalRefreshTimes + 1, refreshTimes: refreshTimes + Number(isAllowed) };
    Object.assign(counter.today, { shop: { ...counter.today.shop, [sid]: used } });
    // The free entry is carried over with the count it has left, so one already taken stays taken.
    const gift = shop[sid].goods?.find((entry) => rowOf(sid, entry)?.cost[1] === 0);
    // Only the goods change; `nextTime` stays, so the regular refresh comes when it would have
    // come anyway.
    shop[sid].goods = dealt(sid, document, gift);
    did(document, 'refreshShop');
    return {};
  }),
} satisfies Routes;
