/*
 * Buys with diamonds in several places of the game and checks that the server's bag changes by
 * what the page promised. The entries of `deals` are only data: the taps that lead to an offer,
 * and the paths of its price, goods and button. One test body walks the way, reads the promise,
 * taps and compares. The tests share one player, so the diamonds granted in `beforeAll` have to
 * last for them all, and each test starts from home.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { countOf, grant } from '#server/bag';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';

const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;

interface Deal {
  /** from the city to where it stands */
  way: string[];
  /** below which the others are found */
  at: string;
  /** the diamonds that the button names */
  price: string;
  /** a list of what is promised, or the label with the gold */
  things?: string;
  gold?: string;
  buy: string;
}

const GIFTS = 'viewStack/2/0';
const WELFARE = 'gpTop1/__dic/ord4';
/** Pages of it: one that is closed counts, too. */
const [EXCHANGE, PLANS] = ['viewStack/5/0', 'viewStack/4/0'];
const MISSED = 'gpTopLeft/__dic/ord2';
const STAGES = '~/main.WidgetMainBottom/tabbars/2';
const OFFER = '~/mysterious.PanelMysterious';

const deals: Record<string, Deal> = {
  'the gift of a VIP level': {
    way: ['btnVip', 'tabBar/2', `${GIFTS}/bnUp`],
    at: GIFTS,
    price: 'SuperPrice/lbCost/text',
    things: 'lsSuper',
    buy: 'bnSuperBuy',
  },
  'a tier of the growth plan': {
    way: [WELFARE, 'tabBar/3'],
    at: PLANS,
    price: 'lbCost/text',
    buy: 'bnBuy',
  },
  'gold for diamonds': {
    way: [WELFARE, 'tabBar/4'],
    at: EXCHANGE,
    price: 'bnBuy1/lbTx/text',
    gold: 'lbGet/text',
    buy: 'bnBuy1',
  },
  'a short sale': {
    way: [STAGES, 'gpTop1/__dic/ord3', `${OFFER}/bnFail`],
    at: OFFER,
    price: 'lbNew/text',
    things: 'lsReward',
    buy: 'bnBuy',
  },
  'one thing that was missed': {
    way: [MISSED],
    at: 'lsItem/1',
    price: 'lbCost/text',
    things: 'lsClaim',
    buy: 'btnClaim',
  },
};

let game: Game;
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;

beforeAll(async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  // he can pay for everything, and the free exchanges of today are gone
  const player = game.server.world.players.get('100001') as Player;
  game.server.world.change(player, (document) => {
    grant(document, [[ITEM_DIAMOND, 5000]]);
    document.counter.today.exchange = { 1: { exchangeCount: 5 } };
  });
  // This reaches the server, which runs in the process of the test; the page has a `Math` of its
  // own.
  vi.spyOn(Math, 'random').mockReturnValue(0.5); // and luck brings no more than is promised
});
beforeEach(async () => {
  await game.goHome();
});
afterAll(async () => {
  vi.restoreAllMocks();
  await game.close();
});

/**
 * Reduces the entries to plain pairs of id and count, since only data that can be serialised comes
 * back from the page.
 */
const listed = (path: string) =>
  game.page.evaluate(`director.findTargetByPath('${path}'.split('/')).data.map(([id, count]) => [id, count])`);

test.each(Object.entries(deals))(
  '%s: what the button says leaves the bag, and what it shows comes',
  async (_, deal) => {
    const { way, at, price, things, gold, buy } = deal;
    for (const step of way) await game.tap(step);
    // Waits for a digit, because an empty label would be read as a price of 0.
    await expect.poll(() => game.read(`${at}/${price}`)).toMatch(/\d/);
    const cost = Number(await game.read(`${at}/${price}`));
    const promised = things ? ((await listed(`${at}/${things}`)) as [number, number][]) : [];
    if (gold) promised.push([ITEM_GOLD, Number(await game.read(`${at}/${gold}`))]);
    // Diamonds come first, then the promised ids in their order, so `before[i]` belongs to
    // `promised[i]`. If [[7, 2]] is promised and the bag gives [500, 3], `before` is [3] and the
    // goods must end at [5]. This needs ids that differ from each other and from the diamond.
    const bag = () => [ITEM_DIAMOND, ...promised.map(([id]) => id)].map((id) => countOf(kept(), id));
    const [diamonds, ...before] = bag();
    expect(cost).toBeGreaterThan(0);

    await game.tap(`${at}/${buy}`);
    // The purchase takes its time to reach the server, so this is polled; the goods must have come
    // by the moment the diamonds are gone.
    await expect.poll(() => countOf(kept(), ITEM_DIAMOND)).toBe(diamonds - cost);
    expect(bag().slice(1)).toEqual(promised.map(([, count], i) => before[i] + count));
    if (things) await game.see('inventory.PanelAlertReward');
  },
  120_000,
);
