/*
 * Enters the game through two publishers' editions, chosen by page parameters. The first test does
 * favours for the publisher and checks that the server records them; the second changes the
 * account, once from the settings and once on the login screen. `logIn` gets past the question of
 * identity, and `whoPlays` asks the page for the user, whose id must match the one that `playerOf`
 * finds on the server.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, LEVEL, openGame } from './game.ts';
import { closeOther, topView } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

/**
 * Takes the first player of the account, and gives undefined if it has none.
 */
const playerOf = (account: string) => [...game.server.world.account(account).players.values()][0];
const whoPlays = () => game.page.evaluate('kuser.remote.data.userId');

const CARD = 'kexSDK.PanelBindCard';

/** The login may ask who the player is; he tells that later. */
async function logIn(): Promise<void> {
  // Closes the card if it is on top, and is satisfied only when the level can be read, which means
  // that the city is there.
  await game.enter(async () => {
    if ((await game.page.evaluate(topView)) === CARD) await game.tryTap('bnClose');
    return (await game.read(LEVEL)) !== undefined;
  });
  await game.enter();
  await game.goHome();
}

test('a publisher’s web platform: his script comes late, and what the player does for him is thanked for', async () => {
  game = await openGame({ query: { sdk: 'trallaH5', user: 'midway', late: '1' } });
  await logIn();
  const { document } = playerOf('midway');
  expect(await whoPlays()).toBe(document.userId);

  /** Each has a place in the city until it is done. */
  const isOffered = (favour: string) => game.page.evaluate(`Boolean(kuser.open.${favour}.value)`);
  // One name serves as the field in `kuser.open` and as the event, and the event is sent only once
  // the favour is on offer.
  const open = async (favour: string) => {
    await expect.poll(() => isOffered(favour)).toBe(true);
    await game.page.evaluate(`kstd.dispatchEvent('${favour}')`);
  };
  // The server must know of the favour first; then its place in the city has to vanish.
  const isThankedFor = async (favour: string, isKnown: () => unknown) => {
    await expect.poll(isKnown).toBeTruthy();
    await expect.poll(() => isOffered(favour)).toBe(false);
    await game.goHome();
  };

  await open('follow');
  await game.tap('~/kexSDK.PanelFollow/btnFollow');
  await game.tap('~/kexSDK.PanelFollow/btnClaim');
  await isThankedFor('follow', () => document.follow);

  await open('share');
  await game.tap('~/kexSDK.PanelShare/btnShare');
  // A share is kept as a count for the day, not as a flag.
  await expect.poll(() => document.dailyShare?.count).toBe(1);
  await game.goHome();

  await open('sendDesktop');
  await game.tap('~/kexSDK.PanelSendDesktop/btnClaim');
  await isThankedFor('sendDesktop', () => document.sendDesktop);

  await open('questionnaire');
  await game.tap('~/kexSDK.PanelQuestionnaire/gpContent/0/gpSelect/0');
  await game.tap('~/kexSDK.PanelQuestionnaire/gpContent/1/gpSelect/0');
  await game.tap('~/kexSDK.PanelQuestionnaire/btnSummit');
  await isThankedFor('questionnaire', () => document.needsReward);
  // The late script causes this one message; the list is compared as a whole, so a second error
  // fails the test.
  expect(game.errors).toEqual([expect.stringContaining('The script of the publisher has not come')]);
}, 240_000);

test('the account is changed in the settings and on the login screen: the new one enters at the first try', async () => {
  game = await openGame({ query: { sdk: 'caddo', plat: 'android', user: 'midway' } });
  await logIn();
  // Only names the account; who plays changes with the next login.
  const choose = (account: string) => game.page.evaluate(`publisher.channel.account = '${account}'`);

  await choose('early');
  await game.page.evaluate('director.scene.push(new setting.PanelSetting())');
  await game.tap('~/setting.PanelSetting/bnLogout');
  await game.seeLogin();
  await logIn();
  expect(await whoPlays()).toBe(playerOf('early').document.userId);

  await game.page.evaluate('com.logout()');
  await game.seeLogin();
  await choose('rich');
  // this edition logs in before anybody asks, and may want to know who he is
  const changeAccount = async () =>
    (await game.page.evaluate(closeOther, ['login.SceneLogin'])) === 'login.SceneLogin' && game.tryTap('btnAccount');
  // While another view is on top the `&&` stops before the tap, and the poll goes on until a tap
  // has succeeded.
  await expect.poll(changeAccount).toBe(true);
  await logIn();
  expect(await whoPlays()).toBe(playerOf('rich').document.userId);
}, 240_000);
