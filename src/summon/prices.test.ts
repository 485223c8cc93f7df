/*
 * Checks that a pull button announces just what the server then takes. All cases share one server
 * and one connection, but each logs in a new player with a chosen stock, first on the server and
 * then, from a copy of the document, in the game. RecruitPlugin writes icon and text and is
 * tapped; its request is passed on to the server, and the changes that come back are applied to
 * the game's document. In the end both bags must equal the stock less the price.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { recruitDiscountActivityId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { modelManagers } from '#hero/fakeHeroes';
import { network } from '#net/network';
import type { Answer } from '#net/reply';
import { route } from '#net/route';
import { logIn, logOut } from '#player/fakeLogin';
import { addRecord, countOf, newThing } from '#server/bag';
import { type GameServer, startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';
import { getItemIcon } from '#ui/rows/items';
import type { ViewAgent } from '#ui/viewAgent';
import { Recommend } from './lineUps/recommend.ts';
import type { DiscountRecord, RecruitRow } from './pools.ts';
import { findDiscount } from './prices.ts';
import { RecruitManager } from './recruitManager.ts';
import { type RecruitParts, RecruitPlugin } from './recruitPlugin.ts';

const DIAMOND = itemIds.ITEM_DIAMOND;
const SIMPLE = itemIds.ITEM_RECRUIT_COST;
const GREAT = itemIds.ITEM_HERO_RECRUIT;
const FORGE = itemIds.ITEM_EQUIP_RECRUIT;
const SECOND = 1104;
/**
 * Taken from the new player before a case and counted after it. A means of payment that is not in
 * here could be spent without any case failing.
 */
const ALL = [DIAMOND, SIMPLE, GREAT, FORGE, SECOND];

let server: GameServer;
let guest: Guest;
/**
 * Gives each case a login of its own, "buyer 0", "buyer 1" and so on, so that no purchase carries
 * over into the next.
 */
let accounts = 0;

beforeAll(async () => {
  server = await startServer();
  guest = await connect(server);
});
afterEach(() => {
  logOut();
  vi.restoreAllMocks();
});
afterAll(async () => {
  guest.client.disconnect();
  await server.close();
});

/** A player who holds only these of all that pays for pulls, on the server and in the game. */
async function enter({ held, pool, free = 0, discount }: Case): Promise<PlayerDocument> {
  const { init } = await guest.ask(route.login, { id: `buyer ${accounts++}`, zone: '1' });
  const { userId } = (init as { remote: PlayerDocument }).remote;
  // The document the server itself works with, not a copy: what is changed below holds there
  // without any request.
  const document = server.world.players.get(userId)?.document as PlayerDocument;
  // Whatever a new player starts with of these would add to `held` and spoil both the choice of
  // payment and the final count.
  for (const [sid, { cid }] of Object.entries(document.inventory))
    if (ALL.includes(cid)) delete document.inventory[sid];
  for (const [id, count] of Object.entries(held)) addRecord(document, newThing(Number(id), count));
  document.recruit = { ...document.recruit, [pool]: { freeCount: free } };
  // Without a discount the record is empty, and discountFactor makes 1 of that, the full price.
  document.activity[recruitDiscountActivityId] = { b: 1, e: -1, record: { ...discount } };
  const managers = {
    ...modelManagers,
    'campaign.ActivityMan': ActivityMan,
    'recommend.Recommend': Recommend,
    'recruit.RecruitManager': RecruitManager,
  };
  // The game gets a copy. With one object for both, a purchase on the server would show in the
  // game by itself, and comparing the two bags would prove nothing.
  logIn({ remote: structuredClone(document), managers });
  return document;
}

/** Requests reach the server; who has come is not shown. */
function answered(): Promise<number> {
  return new Promise((resolve) => {
    // The changes are applied before the answer is handed on, so the plugin's callback already
    // finds the new stock. If a tap sends no request, the promise stays open and the case runs
    // into the time limit.
    vi.spyOn(network, 'request').mockImplementation(async (to, payload, answer) => {
      const { code, remote } = await guest.ask(to, payload);
      kuser.remote.apply(remote as object);
      (answer as Answer)({ code: code as number });
      resolve(code as number);
    });
  });
}

/**
 * Plain objects with the few properties that are set and read here, in place of real labels, icons
 * and buttons.
 */
const parts = () => {
  const part = () => ({ text: '', source: '', enabled: true });
  const names = ['lbFree', 'lbCost1', 'lbCost10', 'imgIcon1', 'imgIcon10', 'bnCall1', 'bnCall10'];
  return Object.fromEntries(names.map((name) => [name, part()])) as unknown as RecruitParts;
};

/**
 * What is left out means no free pull, a single one, no discount and the pool's row as the tables
 * have it.
 */
interface Case {
  pool: number;
  held: Record<number, number>;
  free?: number;
  ten?: boolean;
  /** what makes ten cheaper */
  discount?: DiscountRecord;
  /** that is over while the player looks at the buttons */
  ended?: boolean;
  /** of the pool, where the world has none like it */
  row?: Partial<RecruitRow>;
  /** the button's icon and text */
  shown: [item: number, text: string];
  /** nothing, or so many of the item that is shown */
  gone: number;
}

const rich = { [DIAMOND]: 9000 };
/**
 * Enough diamonds beside the orders, so a case would notice if they were taken although the orders
 * suffice.
 */
const both = { ...rich, [SIMPLE]: 12 };
const replaced = { replaceItemId: DIAMOND, replaceScale: 100 };
const daily = { dailyFree: 1 };
/**
 * The key is there on purpose, with undefined as its value, to be laid over what the row has.
 */
const onlyOrders = { replaceItemId: undefined };

// Prices are the pool's own times the share: 2000 * 0.8 is 1600. 1500 * 0.58 comes out a trace
// below 870 in floating point, so cutting off the fraction would show 869. A text such as "12/10"
// is the stock and the price, while "10" alone is what will be spent.
test.each<[string, Case]>([
  [
    'a free pull',
    { pool: 3, held: { ...rich, [GREAT]: 5, [SECOND]: 5 }, free: 1, shown: [DIAMOND, '免费1次'], gone: 0 },
  ],
  ['orders of the second pool, ten at most', { pool: 3, held: { [SECOND]: 25 }, shown: [SECOND, '10'], gone: 10 }],
  ['a few of them, before its own', { pool: 3, held: { [SECOND]: 3, [GREAT]: 8 }, shown: [SECOND, '3'], gone: 3 }],
  ['its own orders', { pool: 3, held: { ...rich, [GREAT]: 4 }, shown: [GREAT, '4'], gone: 4 }],
  ['its own orders, ten at most', { pool: 3, held: { ...rich, [GREAT]: 14 }, shown: [GREAT, '10'], gone: 10 }],
  ['diamonds for one', { pool: 3, held: rich, shown: [DIAMOND, '200'], gone: 200 }],
  ['diamonds for ten', { pool: 3, held: { ...rich, [GREAT]: 14 }, ten: true, shown: [DIAMOND, '2000'], gone: 2000 }],
  ['orders of the forge', { pool: 10, held: { ...rich, [FORGE]: 2 }, shown: [FORGE, '2'], gone: 2 }],
  ['diamonds for ten pieces', { pool: 10, held: rich, ten: true, shown: [DIAMOND, '1500'], gone: 1500 }],
  [
    'ten of three that are cheaper',
    { pool: 3, held: rich, ten: true, discount: { discount: 0.8, freeTimes: 3 }, shown: [DIAMOND, '1600'], gone: 1600 },
  ],
  [
    'ten for a share that no fraction meets',
    {
      pool: 10,
      held: rich,
      ten: true,
      discount: { discount: 0.58, extraTimes: 1 },
      shown: [DIAMOND, '870'],
      gone: 870,
    },
  ],
  [
    'ten when no cheaper ones are left',
    { pool: 3, held: rich, ten: true, discount: { discount: 0.8, freeTimes: 0 }, shown: [DIAMOND, '2000'], gone: 2000 },
  ],
  [
    'ten, when the days on which they are cheaper have just ended',
    {
      pool: 3,
      held: rich,
      ten: true,
      discount: { discount: 0.8, freeTimes: 3 },
      ended: true,
      shown: [DIAMOND, '2000'],
      gone: 2000,
    },
  ],
  ['one order of those held', { pool: 1, held: { [SIMPLE]: 12 }, row: onlyOrders, shown: [SIMPLE, '12/1'], gone: 1 }],
  [
    'ten orders of those held',
    { pool: 1, held: { [SIMPLE]: 12 }, row: onlyOrders, ten: true, shown: [SIMPLE, '12/10'], gone: 10 },
  ],
  [
    'a free pull with simple orders',
    { pool: 1, held: { [SIMPLE]: 12 }, free: 1, row: { ...onlyOrders, ...daily }, shown: [SIMPLE, '免费1次'], gone: 0 },
  ],
  ['one order that can be replaced', { pool: 1, held: both, row: replaced, shown: [SIMPLE, '1'], gone: 1 }],
  [
    'ten orders that can be replaced',
    { pool: 1, held: both, row: replaced, ten: true, shown: [SIMPLE, '10'], gone: 10 },
  ],
  [
    'a free pull, though orders can be replaced',
    { pool: 1, held: both, free: 1, row: { ...replaced, ...daily }, shown: [SIMPLE, '免费1次'], gone: 0 },
  ],
])('the button shows what it takes: %s', async (_name, one) => {
  const { pool, held, ten, row, shown, gone } = one;
  if (row) changeRow('recruit', pool, row);
  const document = await enter(one);
  const widgets = parts();
  const discount = { activity: findDiscount(pool), comps: { visible: false } };
  // Only pool 3 has a second pool, 4, whose orders pay for it as well.
  const plugin = new RecruitPlugin({ ...widgets, discount }, pool, {} as ViewAgent, '', pool === 3 ? 4 : undefined);
  // The plugin already holds the activity that was found while it ran. Now it ends on both sides,
  // in the server's document and in the game's, and the full 2000 must be shown and taken.
  if (one.ended) {
    changeRow('activity', recruitDiscountActivityId, { runs: undefined }); // or they would begin anew today
    document.activity[recruitDiscountActivityId].e = 2;
    kuser.remote.apply({ [`activity.${recruitDiscountActivityId}.e`]: 2 });
    // Makes sure that the activity is really over, or the case would test nothing.
    expect(discount.activity?.open.value).toBeFalsy();
  }
  plugin.updateCost();
  const [icon, label] = ten ? [widgets.imgIcon10, widgets.lbCost10] : [widgets.imgIcon1, widgets.lbCost1];
  expect([icon.source, label.text]).toEqual([getItemIcon(shown[0], true), shown[1]]);
  // Before the tap, as the request has to meet the replaced network.request.
  const answer = answered();
  if (ten) plugin.onTapCall10();
  else plugin.onTapCall1();
  expect(await answer).toBe(0);
  // Only the item on the button may get less: of 25 orders of the second pool 15 are left, and
  // everything else stays as held.
  const left = { ...held, [shown[0]]: held[shown[0]] - gone };
  const bag = (count: (id: number) => number) => ALL.map((id) => [id, count(id)]);
  // First what the server has, then what the game believes. Items that were not held must count 0
  // on both sides.
  expect(bag((id) => countOf(document, id))).toEqual(bag((id) => left[id] ?? 0));
  expect(bag((id) => kuser.inventory.countItem(id))).toEqual(bag((id) => left[id] ?? 0));
});
