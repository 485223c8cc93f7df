/** Editions whose shell sells through the device's store, and has the player choose his account. */
import { afterEach, expect, test } from 'vitest';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { fewFrames, isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const DIAMONDS = 2;
const PACK = ['btnRechagre', 'viewStack/0/0/viewStack/0/0/lsRecharge/3'];
const CHOOSER = 'kexSDK.PanelKoreaLogin';

/**
 * Takes the account's first player and throws if there is none. The tests keep this object and
 * count in it again later, so it has to be the one the server goes on writing to.
 */
const documentOf = (account: string) => [...game.server.world.account(account).players.values()][0].document;

const purchases = () => game.page.evaluate('publisher.store.purchases.length');

async function buy(): Promise<void> {
  for (const step of PACK) await game.tap(step);
}

test('who has no account yet chooses one, and nothing takes the choice away from him', async () => {
  game = await openGame({ query: { sdk: 'koreaAnd', plat: 'android', user: 'midway' } });
  const document = documentOf('midway');
  await game.see(CHOOSER);
  await game.page.evaluate("publisher.tell('onKeyBack', {})");
  // Four frames give a closing view time to go, so the second look would notice a chooser that had
  // obeyed the back key.
  await game.page.evaluate(fewFrames);
  await game.see(CHOOSER);
  await game.tap('gpGuest');
  await game.enter();
  expect(await game.page.evaluate('kuser.remote.data.userId')).toBe(document.userId);

  const before = countOf(document, DIAMONDS);
  await buy();
  await expect.poll(() => countOf(document, DIAMONDS)).toBeGreaterThan(before);
  expect(game.errors).toEqual([]);
}, 180_000);

test('what was paid before the page was closed comes after the next login', async () => {
  game = await openGame({ query: { sdk: 'Brel', plat: 'android', user: 'midway' } });
  const document = documentOf('midway');
  await game.enter();
  const receipts = /\/sdk\/pay\/./;
  // No receipt gets through from here on, so the purchase stays in the store's list: one is
  // waiting there while the diamonds are unchanged.
  await game.page.route(receipts, (route) => route.abort());
  const before = countOf(document, DIAMONDS);
  await buy();
  await expect.poll(purchases).toBe(1);
  expect(countOf(document, DIAMONDS)).toBe(before);

  // The way has to be free before the reload, or the receipt would fail again after the login.
  // Then the list goes from 1 to 0 and the diamonds rise.
  await game.page.unroute(receipts);
  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await expect.poll(() => countOf(document, DIAMONDS)).toBeGreaterThan(before);
  await expect.poll(purchases).toBe(0);
}, 180_000);
