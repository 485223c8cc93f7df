/** What each shell is told, letter by letter: its keys come in the order that the publishers sign. */
import { afterEach, expect, test, vi } from 'vitest';
import type { Edition } from '#framework/plat/editionNames';
import { setQuery } from '#framework/query';
import { getLoginAgent } from '#net/loginAgent';
import type { Message } from '../adapter.ts';
import { getSDKPlatFormInstance, lazyRegister } from '../registry.ts';
import { FakeEdition } from './fakeEdition.ts';
import './ruvo.ts';
import './shellEditions.ts';
import './tralla.ts';

/**
 * One reply carries the fields of every order format in this table at once, and each adapter picks
 * its own. The single letters show which field was read: Tralla's `orderId` comes out as "e" from
 * `extra`, Ruvo's as "i" from `id`, and yuenan's as "o" from `orderId`.
 */
const REPLY = {
  ...{ cpOrderNo: 'c', subject: 's', count: 1, amount: 6, goodsId: 'g' },
  ...{ guid: 'u', id: 'i', cost: 7, itemName: 'n', game_area: 'a', gamesign: 'x' },
  ...{ extra: 'e', money: 8, pname: 'p', pid: 'd', pdes: 't', orderId: 'o', itemId: 'm' },
};

/**
 * Kept outside the tests so that `afterEach` can take the edition down even when an expectation
 * has failed halfway.
 */
let fake: FakeEdition | undefined;

/**
 * `reportHost` brings a port of its own, and the rows below expect it unchanged as "r:1", while
 * the plain "h" gets one added. The two document values come back as `power` 900 and `rexp` 30 in
 * the uploads.
 */
function make(edition: Edition): FakeEdition {
  fake = new FakeEdition(edition, 'android', { reportHost: 'r:1' }, { mainPower: 900, 'stat.rexp': 30 });
  return fake;
}

afterEach(() => {
  fake?.end();
  fake = undefined;
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * The role of `FakeEdition` as an upload writes it: its `armyName` 'null' has become an empty
 * text, and `levelTime` reads "now" because `told` replaces its digits.
 */
const UPLOAD =
  '{"balance":60,"armyName":"","ID":5,"level":20,"zoneId":"s3","zoneName":"桃园","name":"常山","vip":0,"createTime":1700000000999,"levelTime":"now","armyId":"0","power":900,"rexp":30}';
const UPLOAD_RUVO = UPLOAD.replace('"armyId":"0"', '"armyId":null').replace(',"rexp":30', '');
/**
 * Here the numbers are texts, apart from `balance` and `ID`, and times are in whole seconds:
 * 1700000000999 becomes "1700000000". `levelTime` keeps its value, the server time of the fake
 * edition, since `told` replaces only digits that directly follow the colon, not a quoted text.
 */
const UPLOAD_TEXTS =
  '{"balance":60,"armyName":"","ID":5,"level":"20","zoneId":"s3","zoneName":"桃园","name":"常山","vip":"0","createTime":"1700000000","levelTime":"1800000000","armyId":"0","power":"900","rexp":"30"}';

/**
 * The key `moneny` is what goes over the wire, so its spelling is part of the expectation.
 * `game_area` is the role's server name, not the "a" of the reply.
 */
const PAY_A =
  '{"roleData":{"armyName":"","zoneId":"s3","game_area":"桃园","name":"常山","userId":5,"level":20,"vip":0,"moneny":60,"guid":"0"},"payData":{"cpOrderNo":"c","subject":"s","count":1,"amount":6,"goodsId":"g"}}';
const PAY_RUVO =
  '{"roleData":{"level":20,"userId":5,"name":"常山","zoneName":"桃园"},"payData":{"ID":"u","orderId":"i","money":7,"productName":"n","game_area":"a","sign":"x"}}';
/**
 * `amount` 60 and `pay` 9 come from the price given to `pay`; the reply's own `amount` is 6 and
 * does not appear.
 */
const PAY_TRALLA =
  '{"roleData":{"balance":60,"armyName":"","ID":5,"level":20,"zoneId":"s3","zoneName":"桃园","name":"常山","vip":0,"createTime":1700000000999,"rexp":30},"payData":{"orderId":"e","money":8,"productName":"p","productId":"d","productDesc":"t","amount":60,"pay":9}}';
const PAY_TEXTS =
  '{"roleData":{"balance":"60","armyName":"","ID":5,"level":"20","zoneId":"s3","zoneName":"桃园","name":"常山","vip":"0","createTime":"1700000000","rexp":"30"},"payData":{"orderId":"e","money":8,"productName":"p","productId":"d","productDesc":"t","amount":60,"pay":9}}';
const PAY_YUENAN =
  '{"roleData":{"armyName":"","zoneId":"s3","name":"常山","userId":5},"payData":{"orderId":"o","cpOrderNo":"c","goodsId":"g","itemId":"m","subject":"s"}}';

/**
 * In the order of the calls in the test, `onRegister` before `onLogin`; the editions with `EXITS`
 * also upload the role at logout.
 */
const EVENTS = ['sdkRegister', 'sdkLogin'];
const EXITS = [...EVENTS, 'sdkExit'];

// `hosts` shows which of the two ports was taken: 8010 is the one for http, while both Ruvo
// editions use 8007, the one for https. `starts` counts the `sdkInit` messages. The second column
// differs from the first for trallaIOS, whose adapter calls itself "tralla".
test.each<[Edition, name: string, hosts: string, starts: number, upload: string, events: string[], pay: string]>([
  ['ferroSdk', 'ferroSdk', 'h:8010 r:1', 1, UPLOAD, EVENTS, PAY_A],
  ['ferroSdkIOS', 'ferroSdkIOS', 'h:8010 r:1', 1, UPLOAD, EVENTS, PAY_A],
  ['dorvan', 'dorvan', 'h:8010 r:1', 1, UPLOAD, EXITS, PAY_A],
  ['dorvanIOS', 'dorvanIOS', 'h:8010 r:1', 1, UPLOAD, EXITS, PAY_A],
  ['ruvo', 'ruvo', 'h:8007 r:1', 0, UPLOAD_RUVO, EVENTS, PAY_RUVO],
  ['ruvoIOS', 'ruvoIOS', 'h:8007 r:1', 0, UPLOAD_RUVO, EVENTS, PAY_RUVO],
  ['tralla', 'tralla', 'h:8010 r:1', 0, UPLOAD, EVENTS, PAY_TRALLA],
  ['trallaIOS', 'tralla', 'h:8010 r:1', 0, UPLOAD_TEXTS, EVENTS, PAY_TEXTS],
  ['yuenan', 'yuenan', 'h:8010 r:1', 1, UPLOAD, EXITS, PAY_YUENAN],
  ['yuenanIOS', 'yuenanIOS', 'h:8010 r:1', 1, UPLOAD, EXITS, PAY_YUENAN],
])('the shell of %s', async (edition, name, hosts, starts, upload, events, pay) => {
  const { adapter, shell, told } = make(edition);
  expect([adapter.name, `${adapter.HOST} ${adapter.HOST2}`]).toEqual([name, hosts]);
  adapter.init?.({ public: { a: 1 } }, null, () => {});
  // With `starts` 0 the array is empty, so the row demands that the shell hears no `sdkInit` at
  // all.
  expect(told('sdkInit')).toEqual(Array(starts).fill('sdkInit {"a":1}'));

  adapter.onRegister();
  adapter.onLogin();
  adapter.logout(() => {});
  expect(told('sdkUpload')).toEqual(
    events.map((event) => `sdkUpload {"roleData":${upload},"event":"${event}","type":"${event}"}`),
  );
  const paid = vi.fn();
  adapter.pay(REPLY, { amount: 60, pay: 9 }, paid);
  expect(told('sdkPay')).toEqual([`sdkPay ${pay}`]);
  // A refused payment must reach the caller with both its code and its text.
  shell.reply('sdkPay', { code: -2, msg: '余额不足' });
  expect(paid).toHaveBeenCalledWith(expect.objectContaining({ code: -2, msg: '余额不足' }));

  const done = vi.fn();
  adapter.login(done);
  shell.reply('sdkLogin', { code: 6 });
  // A failed login answers with the code alone, without a second argument.
  expect(done.mock.calls).toEqual([[6]]);
});

test.each([
  ['1.2', {}, ['queryChannel/'], { account: 'a' }, 'test'],
  ['1.3', { game_code: 'yh' }, ['sdkRealName', 'queryChannel/'], { account: 'a', game_code: 'yh', b: 1, s: 2 }, 'yh'],
])('Tralla %s with %j asks for the channel before the login', async (version, extra, asked, token, gameCode) => {
  const { adapter, shell, service, told, settled } = make('tralla');
  setQuery({ sdk: 'tralla', version });
  const done = vi.fn();
  adapter.login(done);
  shell.reply('sdkLogin', { code: 0, token: { account: 'a', ...extra } });
  // Only the names are kept, and they are put before the service's paths by this list itself. An
  // empty list means that this version has not asked for the real name, so there is nothing to
  // reply to.
  const proofs = told('sdkRealName').map(() => 'sdkRealName');
  if (proofs.length) shell.reply('sdkRealName', { b: 1, s: 2 });
  service.isAway = version === '1.2'; // the login goes on all the same
  await settled();
  expect([...proofs, ...service.asked.map(([path]) => path)]).toEqual(asked);
  expect(service.asked[0][1].game_code).toBe((extra as Message).game_code);
  expect(done.mock.calls).toEqual([[0, token]]);
  expect(adapter.get_game_code()).toBe(gameCode);
});

test('who logs out in the shell leaves the game, unless that has failed', () => {
  // The agent is replaced by an empty function, so the test counts the calls without anything
  // really leaving the game.
  const leaves = vi.spyOn(getLoginAgent(), 'logoutSdk').mockImplementation(() => {});
  const { shell } = make('ferroSdk');
  shell.tell('sdkLogout', { code: 1 });
  expect(leaves).not.toHaveBeenCalled();
  shell.tell('sdkLogout', { code: 0 });
  expect(leaves).toHaveBeenCalledOnce();
});

test('names without an adapter, and classes that have not come', () => {
  // These names are valid editions for the type, yet even after registration each must give null
  // instead of throwing.
  lazyRegister();
  const names: Edition[] = ['censor', 'pashet', 'varidi', 'BrelWebVn', 'trallaTest', 'trallaH5Test'];
  expect(names.map(getSDKPlatFormInstance)).toEqual(names.map(() => null));
});
