/** What the hosts of mini games are asked, field by field. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { steadyClock } from '#engine/clock';
import { resources } from '#engine/resources/resources';
import { config } from '#framework/config';
import { setKex } from '#framework/kex';
import { kuser, setUser } from '#framework/kuser';
import { query, setQuery } from '#framework/query';
import type { Message } from '../adapter.ts';
import { FakeChannel } from '../fakeChannel.ts';
import { FakeMiniHost, FakeOmgame } from '../fakeMiniHosts.ts';
import { KexSDK } from '../kexSDK.ts';
import { getSDKPlatFormInstance, lazyRegister } from '../registry.ts';
import './ombret.ts';
import './qqGame.ts';

/**
 * The role as the SDK holds it. The tests below expect these values again under the publisher's
 * names, such as serverId as server_id.
 */
const ROLE = { userId: 5, name: '常山', level: 20, serverId: 's3', serverName: '桃园', vip: 2 };
const SHARED = { title: '星图', imageUrl: 'a.png', query: 'a=1' };

/**
 * Kept so that afterEach can put back the user that was there before the tests set theirs.
 */
const userBefore = kuser;
let channel: FakeChannel;
let host: FakeMiniHost;

/**
 * Builds an edition the way the game does: the query names it, the SDK is made and set, and the
 * registry gives the adapter. The role is a copy, so that a test which changes it leaves ROLE
 * alone. The result is null where the edition finds no host, though the type does not say so.
 */
function make(sdk: 'qqGame' | 'ombret'): Required<Message> {
  setQuery({ sdk, kec_id: '100' });
  const kex = new KexSDK();
  setKex(kex as never);
  kex.game_user_info = { ...ROLE };
  return getSDKPlatFormInstance(sdk) as Message;
}

/**
 * Waits for a later turn of the event loop, by which time the promise callbacks already queued,
 * and those that they queue in turn, have run.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

/** What it was asked under a name, without the functions that hear the answer. */
const asked = (name: string) =>
  host.heard.flatMap(([heard, ask]) => (heard === name ? [JSON.parse(JSON.stringify(ask))] : []));

/** What `done` hears when the adapter is asked for something. */
async function answerTo(ask: (done: (...answer: unknown[]) => void) => unknown): Promise<unknown[][]> {
  // The result lists the arguments of each call, so [[0]] is one call with the code 0, and an
  // empty list means that done was never called.
  const done = vi.fn();
  ask(done);
  await settled();
  return done.mock.calls;
}

// Both host names lead to the same fake, so each edition finds its host and host.heard collects
// the requests of either. The settings have to be there before an adapter is built, since its
// constructor may read them.
beforeEach(() => {
  vi.stubGlobal('innerWidth', 400);
  vi.stubGlobal('innerHeight', 780);
  vi.stubGlobal('document', { body: { append() {} }, createElement: () => ({ style: {}, remove() {} }) });
  channel = new FakeChannel('midway');
  host = new FakeMiniHost(channel);
  for (const name of ['qq', 'wx']) vi.stubGlobal(name, host);
  config.editions = {
    qqGame: { host: 'h', reportHost: 'r', shareList: 'http://s/share/share.json' },
    ombret: { host: 'h' },
  };
  lazyRegister();
  // Only mainPower has a value of its own here. Other paths give back the fallback that was asked
  // with.
  setUser({
    remote: { fetch: (path: string, other: unknown) => (path === 'mainPower' ? 900 : other) },
  } as typeof kuser);
});

// Undoes what the tests share through modules and globals. Restoring the mocks does not bring back
// stubbed globals, so these have a call of their own.
afterEach(() => {
  steadyClock.reset();
  setKex(undefined);
  setUser(userBefore);
  setQuery({});
  config.editions = undefined;
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

// One row for each way to decide: by model name, by none of the signs (780 is below 800 and 780 /
// 400 is 1.95), by height alone, and by shape alone (610 / 300 is about 2.03).
test.each([
  ['phone vivo X21A', 300, 500, '1'],
  ['', 400, 780, ''],
  ['', 360, 800, '1'],
  ['', 300, 610, '1'],
])('a screen of %s, %i x %i, has a notch: "%s"', (model, windowWidth, windowHeight, hasNotch) => {
  // Has to be replaced before make, because the adapter's constructor asks for it once and keeps
  // the answer.
  host.getSystemInfoSync = () => ({ model, windowWidth, windowHeight });
  make('qqGame');
  expect(query.isIphoneX).toBe(hasNotch);
});

test('outside its host there is no adapter', () => {
  // This object can log in but lacks the two functions that isGameHost looks for. The second
  // edition still has a full wx host and is turned away for want of Omgame.
  vi.stubGlobal('qq', { login() {} });
  vi.stubGlobal('Omgame', undefined);
  expect([make('qqGame'), make('ombret')]).toEqual([null, null]);
});

test('what players of the first one share, mark and keep', async () => {
  const load = vi.spyOn(resources, 'getByUrl').mockResolvedValue({ 1: SHARED });
  const adapter = make('qqGame');
  expect([adapter.HOST, adapter.HOST2]).toEqual(['h:8010', 'r:8006']);
  expect(await answerTo((done) => adapter.init({}, null, done))).toEqual([[0, { code: 0 }]]);
  // The setting says http, but the list is asked for over https, as secureAddress rewrites it.
  expect(load).toHaveBeenCalledWith('https://s/share/share.json', 'json');
  expect(asked('showShareMenu')).toEqual([{ withShareTicket: true }]);
  // With null as the extra text the shared query is just the entry's own with its joining sign,
  // hence "a=1&" below.
  expect(await answerTo((done) => adapter.share(2, null, done))).toEqual([[0]]);
  adapter.share(1, 'from=2', () => {});
  const text = { title: '星图', imageUrl: 'a.png' };
  expect(asked('shareAppMessage')).toEqual([
    { ...text, query: 'a=1&', shareAppType: 'qq' },
    { ...text, query: 'a=1&from=2', shareAppType: 'qq' },
  ]);

  // The permission is not granted yet, so the adapter asks for it first and marks the game once it
  // is given.
  expect(await answerTo((done) => adapter.follow(done))).toEqual([[0]]);
  expect(asked('authorize')).toEqual([{ scope: 'scope.recentColorSign' }]);
  adapter.on_stage_change(57);
  expect(asked('setUserCloudStorage')).toEqual([{ KVDataList: [{ key: 'levelRank', value: '57' }] }]);
  adapter.pay({ pid: 'd', amt: 60 });
  expect(asked('requestMidasPayment')).toEqual([{ prepayId: 'd', starCurrency: 60, setEnv: 0 }]);

  // From here the host refuses. A refused permission leaves follow without an answer, while
  // send_to_desktop tells of its failure with 1.
  channel.mood = 'refuses';
  expect(await answerTo((done) => adapter.follow(done))).toEqual([]);
  expect(await answerTo((done) => adapter.send_to_desktop(done))).toEqual([[1]]);
});

test('a share list that does not come keeps nobody from the game', async () => {
  vi.spyOn(resources, 'getByUrl').mockRejectedValue(new Error('no line'));
  const adapter = make('qqGame');
  expect(await answerTo((done) => adapter.init({}, null, done))).toEqual([[0, { code: 0 }]]);
  expect(await answerTo((done) => adapter.share(2, null, done))).toEqual([]);
  // Without a list there is no text, so the share menu is not even asked for, and the later share
  // does not reach the host either.
  expect(host.heard).toEqual([]);
});

test.each(['qqGame', 'ombret'] as const)(
  '%s logs in, says so when that fails, copies and logs out',
  async (edition) => {
    // Needed by the second edition only, which logs in through this object and not through its
    // host. It shares the channel, so one mood steers both.
    vi.stubGlobal('Omgame', new FakeOmgame(channel));
    const adapter = make(edition);
    const logIn = () => answerTo((done) => adapter.login(done));
    expect(await logIn()).toEqual([[0, { token: 'midway' }]]);
    expect(await answerTo((done) => adapter.set_clipboard('YANHAI', done))).toEqual([[0]]);
    channel.mood = 'cancels';
    // The first edition answers with FAIL and the second with LOGIN_CANCEL, and both are -1.
    expect(await logIn()).toEqual([[-1]]);
    expect(await answerTo((done) => adapter.set_clipboard('YANHAI', done))).toEqual([[-1]]);
    // Logging out is asked for at once but not awaited yet, so that the clock can move on before
    // the answer is read.
    const left = answerTo((done) => adapter.logout(done));
    steadyClock.advance();
    expect(await left).toEqual([[0]]);
    expect(asked('setClipboardData')[0]).toEqual({ data: 'YANHAI' });
  },
);

test('the publisher of the second one hears of roles and orders', async () => {
  const omgame = new FakeOmgame(channel);
  vi.stubGlobal('Omgame', omgame);
  const adapter = make('ombret');
  // There is no reportHost among this edition's settings, and its second address is made from host
  // as well, with another port.
  expect([adapter.HOST, adapter.HOST2]).toEqual(['h:8010', 'h:8006']);
  adapter.onRegister();
  adapter.onLogin();
  adapter.onRoleUpgrade();
  const role =
    '"role_id":5,"role_name":"常山","role_level":20,"server_id":"s3","server_name":"桃园","role_vip":2,"role_power":900';
  // Compared as JSON text, so the order of the fields counts too: the role first, then its power,
  // then the kind of report.
  expect(omgame.heard.map(([, message]) => JSON.stringify(message))).toEqual(
    ['createrole', 'entergame', 'roleupgrade'].map((type) => `{${role},"report_type":"${type}"}`),
  );
  adapter.pay({ pname: 'p', extra: 'e', money: 8 });
  const order = { product_name: 'p', order_id: 'e', product_price: 8, extends_param2: '100', role_id: 5 };
  expect(channel.orders).toEqual([expect.objectContaining(order)]);
  // These exist in the first edition only. The features of this one do not name them either.
  expect([adapter.follow, adapter.send_to_desktop]).toEqual([undefined, undefined]);
});
