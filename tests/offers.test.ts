import { afterEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { OneDay } from '#framework/time/serverTime';
import { countOf } from '#server/bag';
import { atNoon } from './atNoon.ts';
import { type Game, openGame } from './game.ts';
import { closeOther, isOpen, topView } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const CITY = 'main.SceneMainTower';
const FIRST = 'campaign.PanelFirstRecharge';
/** One of the two that follow it. */
const NEXT = 'campaign.PanelDailyRecharge';

/** Closes what was won and whatever else comes up, until the view is on top. */
async function closeUpTo(view: string): Promise<void> {
  await expect.poll(() => game.page.evaluate(closeOther, [view, CITY])).toBe(view);
}

/** Greetings may still come over it. */
const tapOnFirst = async (path: string) => {
  const reach = async () => (await game.page.evaluate(closeOther, [FIRST, CITY])) === FIRST && game.tryTap(path);
  await expect.poll(reach).toBe(true);
};

/** A hero whom he never had steps out of what was won, and over it. */
const seeReward = () =>
  expect.poll(() => game.page.evaluate(topView)).toMatch(/^(inventory\.PanelAlertReward|hero\.PanelNewHero)$/);

test('who has never paid is greeted, buys the cheapest pack, and claims a gift today and tomorrow', async () => {
  let later = 0;
  game = await openGame({
    isGreeted: true,
    query: { user: 'early' },
    server: { now: () => atNoon() + later },
  });
  const [{ document }] = game.server.world.account('early').players.values();
  const record = () => document.activity[1].record;
  await game.enter();
  await closeUpTo(FIRST);
  expect(await game.read(`~/${FIRST}/blCost/text`)).toBe('6元');
  await tapOnFirst('gpRecharge');
  await game.see('inventory.PanelAlertReward');
  await closeUpTo(FIRST);
  await tapOnFirst('btnClaim');
  await seeReward();
  await closeUpTo(FIRST);
  await expect.poll(() => game.read(`~/${FIRST}/btnClaim/text`)).toBe('已领取');
  expect(record()).toMatchObject({ day: 1, count: 6, claim: { 1: 1 } });
  expect(countOf(document, heroNamed('zhouyu'))).toBe(1);

  await closeUpTo(NEXT);
  await expect.poll(() => game.read(`~/${NEXT}/lbProgress/text`)).toBe('6/30');

  // midnight passes before his eyes
  later = OneDay;
  await game.page.evaluate('kuser.syncServer()');
  await expect.poll(() => game.read(`~/${NEXT}/lbProgress/text`)).toBe('0/30');

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  // he is greeted again, whenever that may come
  const open = async () => {
    const top = await game.page.evaluate(closeOther, [CITY, FIRST]);
    if (top === CITY) await game.tryTap('gpTop0/__dic/ord1');
    return top;
  };
  await expect.poll(open).toBe(FIRST);
  await tapOnFirst('btnClaim');
  await seeReward();
  await closeUpTo(FIRST);
  await expect.poll(() => game.read(`~/${FIRST}/btnClaim/text`)).toBe('已领取');
  expect(record()).toMatchObject({ day: 2, count: 6, claim: { 1: 1, 2: 1 } });
  expect(game.errors).toEqual([]);
}, 180_000);
