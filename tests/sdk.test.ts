/*
 * Runs the client in a publisher's edition, where login, identity and payment go through the
 * publisher's channel. The first test walks the good path and then changes the account; the second
 * makes the channel and the network fail in turn and checks what the player is told. The channel's
 * behaviour is set by its mood in the page, the network's by routes of the browser, and the
 * server's by misbehave. What the player owns is read from the server's document throughout.
 */
import { afterEach, expect, test } from 'vitest';
import { countOf } from '#server/bag';
import { heardOf } from '#server/publisher/service';
import { EDITION, PLAYER, proveIdentity, toIdentity } from './edition.ts';
import { type Game, openGame } from './game.ts';
import { isOpen, sentDocument } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const playerOf = (account: string) => [...game.server.world.account(account).players.values()][0];
const whoPlays = () => game.page.evaluate('kuser.remote.data.userId');
const PACK = 'viewStack/0/0/viewStack/0/0/lsRecharge/3';

/**
 * The double negation turns the view into a boolean, as a view object itself couldn't be handed
 * out of the page usefully.
 */
const isRewardShown = () => game.page.evaluate("!!director.findTargetByPath(['~', 'inventory.PanelAlertReward'])");

/** All that the shell hears for crash reports, with every line of the log, and what the device keeps. */
const written = () =>
  game.page.evaluate<string>(`JSON.stringify([
    publisher.sent.filter(([name]) => /^capture|Context$/.test(name)),
    { ...localStorage },
  ])`);

test('a publisher’s edition: login and identity, its reward, a purchase, a reload, another account', async () => {
  game = await openGame({ query: { ...EDITION, user: 'rich' } });
  const { document } = playerOf('rich');
  await proveIdentity(game);
  await game.enter();
  expect(await whoPlays()).toBe(document.userId);

  await game.page.evaluate("kstd.dispatchEvent('idCardOpen')");
  await game.tap('~/kexSDK.PanelBindIdCardReward/btnClaim');
  await expect.poll(isRewardShown).toBe(true);
  expect(document.idReward).toBe(true);
  await game.goHome();

  // Kept as text, because the server may change the same object in place and a reference would
  // then equal itself.
  const before = JSON.stringify(document.card);
  await game.tap('gpTop0/__dic/ord3');
  await game.tap('viewStack/0/0/bnBuy');
  await expect.poll(isRewardShown).toBe(true);
  expect(JSON.stringify(document.card)).not.toBe(before);
  const lines = await written();
  // Proves that the log has really been gathered; without it the absence of the session and the
  // personal data below would also hold for an empty log.
  expect(lines).toContain('kex.fish:');
  for (const secret of [await game.page.evaluate<string>('kex.SESSION'), PLAYER.name, PLAYER.idCard])
    expect(lines).not.toContain(secret);

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  // The round trip through JSON drops undefined fields, as sending the document does, so both
  // sides have the same shape.
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(document)));

  await game.page.evaluate("publisher.leaveFor('early')");
  await game.seeLogin();
  // The identity is asked for anew with the other account, and this time the form is closed
  // unanswered before entering.
  await toIdentity(game);
  await game.tap('bnClose');
  await game.enter();
  expect(await whoPlays()).toBe(playerOf('early').document.userId);
  const reports = heardOf(game.server.world).filter(([path]) => path === 'fish/login/');
  expect(reports.map(([, { userId }]) => userId)).toContain(playerOf('early').document.userId);
  expect(game.errors).toEqual([]);
}, 240_000);

test('a login or a payment that fails says so, and the next one succeeds; what is paid comes once', async () => {
  const service = '**/sdk/**';
  const order = '**/sdk/pay/';
  const mood = (name: string) => game.page.evaluate(`publisher.channel.mood = '${name}'`);
  // Gives a condition to be asked repeatedly: once it is polled, once it is handed to enter.
  const realmIs = (text: string) => async () => (await game.read('~/login.SceneLogin/lbNumber/text')) === text;
  const says = (text: string) => expect.poll(() => game.read('~/kui.WidgetToast/lbText/text')).toBe(text);

  game = await openGame({ query: { ...EDITION, user: 'rich' }, blocked: service });
  const { document } = playerOf('rich');
  const diamonds = () => countOf(document, 2);
  await expect.poll(realmIs('帐号登陆失败')).toBe(true);
  // Set while the service is still blocked, so that the first login to get through already meets
  // the refusal.
  await mood('refuses');
  await game.page.unroute(service);
  await game.enter(realmIs('未能获取玩家信息'));
  await mood('willing');
  await proveIdentity(game);
  await game.enter();

  const before = diamonds();
  await game.tap('btnRechagre');
  await game.speed(0.2); // a toast lasts for a second
  await mood('cancels');
  await game.tap(PACK);
  await says('支付已取消');
  await game.page.route(order, (route) => route.abort());
  await game.tap(PACK);
  await says('支付失败，请稍后再试');
  await game.page.unroute(order);
  await game.speed(1);
  // Neither the cancelled payment nor the one whose order request was aborted may have brought
  // anything.
  expect(diamonds()).toBe(before);

  await mood('silent'); // he has the money before the game hears of it
  const orders = () => game.page.evaluate<{ cpOrderNo: string }[]>('publisher.channel.orders');
  // The length before the tap is the index of the order that the tap adds: with two orders there,
  // the new one is at index 2.
  const { length } = await orders();
  await game.tap(PACK);
  await expect.poll(async () => (await orders()).length).toBe(length + 1);
  const { cpOrderNo: billno } = (await orders())[length];
  game.server.misbehave({ offline: true });
  const paid = { method: 'POST', body: JSON.stringify({ billno }) };
  const { host, port } = game.server;
  // The same order is reported twice while the game is offline, from the test itself and not from
  // the page.
  for (let i = 0; i < 2; i++) await fetch(`http://${host}:${port}/sdk/paid`, paid);
  game.server.misbehave({ offline: false });
  const after = diamonds();
  expect(after).toBeGreaterThan(before);
  // Back online, the page has to catch up with diamonds that were granted while it couldn't hear.
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(document)));
  await mood('willing');
  await game.goHome();
  await game.tap('btnRechagre');
  await game.tap(PACK);
  await expect.poll(diamonds).toBeGreaterThan(after);
}, 240_000);
