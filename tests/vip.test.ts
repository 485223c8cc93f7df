/*
 * Claims and buys in the VIP, card and recharge views, and checks each time that page and server
 * hold the same document. All tests share the game opened in `beforeAll`, so each one finds the
 * player as the last has left him, and numbers are compared with those read just before. `goHome`
 * brings the page back to where the next taps can begin.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { isOpen, sentDocument } from './inPage.ts';

const CARDS = 'gpTop0/__dic/ord3';
const [MONTH, LIFETIME] = ['viewStack/0/0', 'viewStack/1/0'];

let game: Game;
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;
const closeReward = async () => {
  await game.see('inventory.PanelAlertReward');
  // Closes the view by its name, not as the top one, so it also works while another view lies over
  // it.
  await game.page.evaluate("director.scene.findLastViewByName('inventory.PanelAlertReward').close()");
};
/**
 * The server's document is copied once, when the poll begins, and only the page is read again. A
 * change on the server after that would keep the two from matching.
 */
const isSent = () => expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));

beforeAll(async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
});
afterAll(() => game.close());

test('a packet of the VIP ladder is claimed, and the next one slides in', async () => {
  await game.tap('btnVip');
  await game.see('vip.PanelVip2');
  // The path names a slot, not a packet, so the picture of the badge tells whether another packet
  // has taken the place.
  const badge = await game.read('viewStack/0/0/gp/0/imVipn/source');
  await game.tap('viewStack/0/0/gp/0/bnClaim');
  await closeReward();
  await expect.poll(() => game.read('viewStack/0/0/gp/0/imVipn/source')).not.toBe(badge);
  await isSent();
  await game.goHome();
}, 120_000);

test('the gift of a month card comes once a day; a new card lifts the VIP level, and all of it lasts', async () => {
  await game.tap(CARDS);
  await game.see('campaign.PanelCards');
  await game.tap(`${MONTH}/bnClaim`);
  await closeReward();
  await expect.poll(() => game.read(`${MONTH}/imClaim/visible`)).toBe(true);

  const { vip } = kept();
  await game.tap('tabBar/1');
  await game.tap(`${LIFETIME}/bnBuy`);
  await expect.poll(() => kept().vip).toBe(vip + 1);
  await closeReward();
  await game.see('vip.PanelActiveVip');
  await game.goHome();
  await isSent();

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await game.tap(CARDS);
  await game.see('campaign.PanelCards');
  expect(await game.read(`${MONTH}/imClaim/visible`)).toBe(true);
  await game.tap('tabBar/1');
  await game.tap(`${LIFETIME}/bnClaim`);
  await closeReward();
  await expect.poll(() => game.read(`${LIFETIME}/imClaim/visible`)).toBe(true);
  await isSent();
  expect(game.errors).toEqual([]);
}, 120_000);

// Each row gives a step to run before the purchase and one to run after it, so one body serves
// both moments of losing the line.
test.each([
  ['before the push', () => game.server.misbehave({ loseRest: route.pay }), async () => {}],
  ['after the push', () => {}, async () => game.server.misbehave({ drop: true })],
])(
  'who loses the line %s comes back to what he has bought, once',
  async (_, before, after) => {
    const diamonds = () => countOf(kept(), itemIds.ITEM_DIAMOND);
    const [held, { rexp }] = [diamonds(), { ...kept().stat }];
    await game.goHome();
    await game.tap('btnRechagre');
    before();
    await game.tap('viewStack/0/0/viewStack/0/0/lsRecharge/2');
    await expect.poll(() => kept().stat.rexp).toBeGreaterThan(rexp);
    const bought = diamonds();
    await after();
    await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
    // Say he held 100 and the purchase made it 160: a second booking after the reconnect would
    // give 220 and fail against `bought`, while `bought > held` shows that something was booked at
    // all.
    expect([diamonds(), bought > held]).toEqual([bought, true]);
  },
  120_000,
);
