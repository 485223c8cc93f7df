/*
 * Compares the power shown in the city with the one on the player's card, before and after a hero
 * gains a level, and once more after a new login.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const powerInCity = () => game.page.evaluate<number>('kuser.embattle.dsEmbattlePower.value');

/** What a player's card says of somebody. */
const powerOnCard = (userId: string) =>
  game.page.evaluate<number>(
    `com.dbUserBasic.clear(), new Promise((done) => com.dbUserBasic.request(['${userId}'], 0, () => done(com.dbUserBasic.get('${userId}').mainPower)))`,
  );

test('everybody reads one power of a player, and it grows with his heroes for good', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const before = await powerInCity();
  expect(before).toBeGreaterThan(0);
  expect(await powerOnCard('100001')).toBe(before);
  // The promise is settled by the callback of doUpLevel, so the page has its answer before the
  // power is read.
  await game.page.evaluate(`new Promise((done) => {
    const { embattle, heroManage } = kuser;
    heroManage.heroes[embattle.embattleHeroSids.at(-1)].doUpLevel(1, done);
  })`);
  await expect.poll(powerInCity).toBeGreaterThan(before);
  const after = await powerInCity();
  // The card's store is cleared before each request, so the number from before cannot pass for the
  // new one.
  expect(await powerOnCard('100001')).toBe(after);
  await game.page.evaluate('com.logout()');
  await game.enter();
  await expect.poll(powerInCity).toBe(after);
});
