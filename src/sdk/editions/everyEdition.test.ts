/**
 * Each edition with its publisher, the account service and the game server: it starts, logs in, reports the role, sells
 * something and logs out. `told` is what its publisher hears, letter by letter.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { steadyClock } from '#engine/clock';
import { nameClass } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { createKex, setKex } from '#framework/kex';
import { kuser, setUser } from '#framework/kuser';
import type { Edition } from '#framework/plat/editionNames';
import { BrLoginResult, BrPaymentResult } from '#framework/plat/hostCalls';
import { resetNativeListener } from '#framework/plat/native';
import { type PlatName, platform } from '#framework/platform';
import { setQuery } from '#framework/query';
import { resetLoginAgent } from '#net/loginAgent';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type GameServer, startServer } from '#server/start';
import { connect } from '#server/testing';
import { application, FakeBrelScript, page as hostPage } from '../fakeBrelHosts.ts';
import { FakeCaddo } from '../fakeCaddo.ts';
import { FakeChannel } from '../fakeChannel.ts';
import { FakeMiniHost, FakeOmgame } from '../fakeMiniHosts.ts';
import { FakeShellHost, settle } from '../fakeShellHost.ts';
import { FakeStoreShell, hasStore } from '../fakeStoreShell.ts';
import { FakeTralla } from '../fakeTralla.ts';
import { resetInitEvents } from '../initEvents.ts';
import type { KexSDK } from '../kexSDK.ts';
import '../kexSDK.ts';
import './brel.ts';
import './brelPage.ts';
import './brelWeb.ts';
import './caddo.ts';
import './caddoH5.ts';
import './korea.ts';
import './mirow.ts';
import './ombret.ts';
import './qqGame.ts';
import './tessik.ts';
import './trallaH5.ts';

/**
 * Each entry is the name of a call followed by its arguments, in the order in which they were
 * heard.
 */
type Told = readonly (readonly unknown[])[];

/** Who listens on the publisher's side; gives what it has been told. */
type Host = (channel: FakeChannel) => () => Told;

/**
 * The table at the end calls this while the module loads, but the host itself is made only when
 * its test opens it. That keeps `platName` and the fake shell from leaking between editions.
 */
const shell =
  (plat: PlatName, make = (channel: FakeChannel) => new FakeShellHost(channel)): Host =>
  (channel) => {
    platform.platName = plat;
    const host = make(channel);
    // `__id` is dropped because it belongs to the bridge and not to the message that the publisher
    // defines.
    return () => host.sent.map(([name, { __id, ...message }]) => [name, message]);
  };

/** The player always takes this kind of account. */
class Chooser {
  /**
   * It takes the place of the panel class, so the callback meant for the panel lands in `chosen`,
   * where the filled `pushView` can call it.
   */
  constructor(readonly chosen: (type: string) => void) {}
  close(): void {}
}

/** A shell with a store of its own, whose receipts alone prove that a bill is paid. */
const store = (plat: PlatName): Host =>
  shell(plat, ({ account }) => {
    // A new map for each host, so a receipt or account stored by one edition cannot turn up in the
    // next.
    const stored = new Map<string, string>();
    vi.stubGlobal('localStorage', {
      getItem: (key: string) => stored.get(key),
      setItem: (key: string, text: string) => stored.set(key, text),
      removeItem: (key: string) => stored.delete(key),
    });
    // The adapters open their chooser by name, for example `kexSDK.PanelKoreaLogin`, so
    // registering `Chooser` under those names is enough to replace the panels.
    for (const panel of ['KoreaLogin', 'KoreaLoginIOS', 'MirowaLogin']) nameClass(`kexSDK.Panel${panel}`, Chooser);
    // The choice is made as soon as the panel is pushed. That is where the second `sdkLogin` of
    // `CHOICE`, the one with type "Google", comes from.
    pushView.fill((panel) => (panel as unknown as Chooser).chosen('Google'));
    // The store shell gets a channel of its own for the same account, made without `settle`,
    // unlike the one that the test hands in. The goods are left to come by way of the receipts.
    return new FakeStoreShell(new FakeChannel(account), account as Edition);
  });

type Call = (...args: never[]) => unknown;

/** A page or an application around the game: functions that it leaves there. */
const around =
  (make: (channel: FakeChannel) => Record<string, Call>, place?: string): Host =>
  (channel) => {
    // Every function that `make` gives is wrapped, so that the call is written down before it runs
    // and keeps its place even if it answers at once.
    const told: unknown[][] = [];
    const heard = Object.entries(make(channel)).map(([name, call]) => {
      const hear = (...args: never[]) => {
        told.push([name, ...args]);
        return call(...args);
      };
      return [name, hear] as const;
    });
    // With `place` the functions become members of one global object, such as `external`;
    // otherwise each is a global of its own.
    if (place) vi.stubGlobal(place, Object.fromEntries(heard));
    else for (const [name, call] of heard) vi.stubGlobal(name, call);
    Object.assign(globalThis, { BrLoginResult, BrPaymentResult });
    return () => told;
  };

/** What the publisher's script leaves on the page, by its name. */
const script =
  (name: string, Script: new (channel: FakeChannel) => { told: Told }): Host =>
  (channel) => {
    const host = new Script(channel);
    // Appending the element stands for loading the script. The global appears first and `onload`
    // follows, so an adapter finds the SDK only after it has really asked for the script.
    const append = (element: HTMLScriptElement) => {
      vi.stubGlobal(name, host);
      element.onload?.(new Event('load'));
    };
    // `createElement` gives a plain object that merely holds what the adapter sets on it.
    // `baseURI` is read from `location` right here, so the test must stub `location` before it
    // opens the host.
    vi.stubGlobal('document', { baseURI: location.href, createElement: () => ({}), head: { append } });
    return () => host.told;
  };

/** A mini game has its host on the page, and maybe its publisher's SDK. */
const miniGame =
  (name: 'qq' | 'wx'): Host =>
  (channel) => {
    // Both globals are set for either name. The two lists are joined one after the other, so the
    // result does not show the order between calls to the host and calls to Omgame; the expected
    // lists below each need only one of them.
    const [host, omgame] = [new FakeMiniHost(channel), new FakeOmgame(channel)];
    vi.stubGlobal(name, host);
    vi.stubGlobal('Omgame', omgame);
    return () => [...host.heard, ...omgame.heard];
  };

/**
 * `uid` and `userId` are added in the test, since they are known only after the login at the game
 * server. The text 'null' as `armyName` must come out as an empty one.
 */
const ROLE = {
  ...{ serverId: 's3', serverName: '桃园', name: '常山', level: 20, vip: 1 },
  ...{ createTime: 1_700_000_000_999, balance: 60, armyName: 'null' },
};

/**
 * All editions share these settings and read what they need: `zoneId` replaces "s3" in the Korean
 * roles, and `appKey` is the "KEY" in the calls of BrelH5.
 */
const settings = { zoneId: '100001', appKey: 'KEY', script: './sdk.js', testScript: './sdk.js', sharePicture: 'p' };

/**
 * Taken while the module loads, before a test puts its own user in place, so `afterEach` can
 * restore the real one.
 */
const userBefore = kuser;
let server: GameServer;
let ticking: NodeJS.Timeout;

// One server serves all rows. They do not disturb each other because each logs in under the name
// of its edition as the account.
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

beforeEach(() => {
  // The steady clock moves only when it is advanced, so this timer drives whatever waits on it
  // while the test awaits real answers.
  ticking = setInterval(() => steadyClock.advance(), 10);
});

afterEach(() => {
  // The timer stops first; otherwise it could advance the clock again after the reset below.
  clearInterval(ticking);
  resetNativeListener();
  resetInitEvents();
  resetLoginAgent();
  steadyClock.reset();
  setKex(undefined);
  setUser(userBefore);
  setQuery({});
  platform.platName = undefined;
  config.editions = undefined;
  pushView.fill();
  vi.unstubAllGlobals();
  // `unstubAllGlobals` restores only what `stubGlobal` has set, so these two are cleared by hand.
  Object.assign(globalThis, { nativeShell: undefined, onNativeMessage: undefined });
});

// What several of them hear

const START = ['sdkInit {"kecId":"100"}', 'sdkInit {"needCheckPolicy":true,"version":"","ip":"127.0.0.1"}'];
/**
 * "USER" is what `said` writes for the player's real id, which differs from run to run.
 */
const PROFILE =
  '"balance":60,"armyName":"","ID":"USER","level":20,"zoneId":"s3","zoneName":"桃园","name":"常山","vip":1,"createTime":1700000000999';
/**
 * `power` and `rexp` are 0 because the user of this test gives the fallback for every path that is
 * asked.
 */
const REACHED = '"levelTime":TIME,"armyId":"0","power":0,"rexp":0';
const BUYER =
  '"armyName":"","zoneId":"s3","game_area":"桃园","name":"常山","userId":"USER","level":20,"vip":1,"moneny":60,"guid":"0"';
/**
 * "BILL" takes the place of the bill number that the server has given out. The amount is 6, the
 * price, and not the 60 that is bought.
 */
const ORDER = '"cpOrderNo":"BILL","subject":"商品 1","count":1,"amount":6';

/**
 * The event goes out twice, as `event` and as `type`, and both must agree.
 */
const upload = (event: string, role = PROFILE) =>
  `sdkUpload {"roleData":{${role}},"event":"${event}","type":"${event}"}`;
const pay = (buyer: string, order: string) => `sdkPay {"roleData":{${buyer}},"payData":{${order}}}`;

/**
 * The whole course of an edition without a store: login, the upload on entering, the upload of
 * `onRoleUpgrade`, the payment, the upload on leaving, and the logout. `role` and `buyer` can be
 * replaced because caddoIOS sends more in both.
 */
const early = (order: string, role = PROFILE, buyer = BUYER) => [
  ...['sdkLogin {}', upload('sdkLogin', role), upload('sdkEventLevel', role)],
  ...[pay(buyer, order), upload('sdkExit', role), 'sdkLogout {}'],
];
const tessik = [...START, ...early(`${ORDER},"pid":1,"pidName":"商品 1","rate":10`)];
const caddoOrder = `${ORDER},"goodsId":1,"pid":1,"pidName":"商品 1"`;
/**
 * Plain arguments instead of an object: the test writes each one as JSON and joins them with
 * spaces, so texts are quoted and the level 20 is not.
 */
const caddoRole = '"Tamberloft" "s3" "桃园" "USER" "常山" 20';
/**
 * The creation time is sent in whole seconds, 1700000000 for 1700000000999.
 */
const trallaRole = (event: string) =>
  `RoleUpInfo {"role_gold":60,"role_id":"USER","report_role_type":"${event}","server_id":"s3","server_name":"桃园","role_name":"常山","role_level":20,"role_ctime":1700000000,"vip_level":1,"role_power":0,"role_charge":0}`;

/**
 * The second message of `START` is used again without its name: the part after "sdkInit " becomes
 * the value of `public` inside `args`.
 */
const STORE_START = [START[0], `sdkInitArgs {"args":{"public":${START[1].slice('sdkInit '.length)}},"share":null}`];
/**
 * The first login names no type; the second follows once the player has chosen an account in the
 * panel.
 */
const CHOICE = ['sdkLogin {"type":""}', 'sdkLogin {"type":"Google"}'];
const mark = (event: string) => `sdkMarkEvent {"adjust":"${event}"}`;
const [OPENED, LOGGED_IN] = [mark('af_app_opened'), mark('af_login')];
const brelRole = upload('sdkLogin', `${PROFILE},"levelTime":TIME`);
/**
 * The order is fixed: the preparation, the purchase, then the finishing message, which the caller
 * passes in because it differs between Android and iOS. `productDesc` is the product's name with
 * the amount behind it, "商品 1 60".
 */
const storeSale = (finished: string) => [
  'sdkPayPre {}',
  pay(PROFILE, '"orderId":"BILL","money":6,"productName":"商品 1","productId":1,"productDesc":"商品 1 60"'),
  finished,
];
const FINISHED = 'sdkPayComplete {"productId":1}';
/**
 * On iOS the purchase is finished with its receipt and the role, whereas the Android message names
 * only the product.
 */
const FINISHED_IOS = `sdkPayComplete {"transaction_id":"BILL","receipt":"paid: BILL","orderId":"BILL","roleData":{${PROFILE}},"money":6}`;

/**
 * `replace` changes the first match only, which is enough because "s3" occurs once, as the zone.
 */
const koreaProfile = PROFILE.replace('s3', '100001');
/**
 * `check` is the message that asks for open receipts after the login. koreaIOS asks again before
 * each sale, so it passes the same message in `beforeSale` too.
 */
const korea = (check: string, beforeSale: string[] = []) => [
  ...[START[0], ...CHOICE, upload('sdkLogin', `${koreaProfile},${REACHED}`)],
  ...[check, 'sdkCafe {}', mark('create_nickname'), ...beforeSale],
  pay(
    `${koreaProfile},"rexp":0`,
    '"orderId":"BILL","money":6,"productName":"商品 1","productId":1,"productDesc":"商品 1 60","amount":60,"pay":6',
  ),
  'sdkLogout {}',
];

/**
 * Written as JSON twice: the page receives a text that is itself JSON, and `said` then quotes and
 * escapes that text once more.
 */
const text = (message: object) => JSON.stringify(JSON.stringify(message));

/** Who has logged in there stays so. */
const WITHOUT_LOGOUT: readonly Edition[] = ['BrelH5', 'BrelH5UWP'];

/**
 * These fields are the same in the role report and in the payment, where they stand at different
 * places.
 */
const omgameRole =
  '"role_id":"USER","role_name":"常山","role_level":20,"server_id":"s3","server_name":"桃园","role_vip":1';

/**
 * Each row is a complete transcript: a missing, extra or reordered call fails the test, as does a
 * changed order of keys. The hosts are only prepared here and opened inside the test.
 */
const EDITIONS: [Edition, Host, told: string[]][] = [
  ['Brel', store('android'), [...STORE_START, 'sdkLogin {}', brelRole, ...storeSale(FINISHED), 'sdkLogout {}']],
  ['mirow', store('android'), [OPENED, ...STORE_START, ...CHOICE, LOGGED_IN, ...storeSale(FINISHED), 'sdkLogout {}']],
  [
    'mirowIOS',
    store('ios'),
    [OPENED, ...STORE_START, 'sdkLogin {}', LOGGED_IN, ...storeSale(FINISHED_IOS), 'sdkLogout {}'],
  ],
  ['koreaAnd', store('android'), korea('sdkCheckPay {}')],
  ['koreaAndTest', store('android'), korea('sdkCheckPay {}')],
  ['koreaIOS', store('ios'), korea('sdkPayCheck {}', ['sdkPayCheck {}'])],
  [
    'BrelH5',
    around(hostPage),
    ['openBrLogin "KEY" "{}"', `openBrStore "KEY" ${text({ comment: 'BILL', goodsKey: 1, callback: '' })}`],
  ],
  [
    'BrelH5UWP',
    around((channel) => application(channel).external, 'external'),
    ['notify "login"', `notify ${text({ Comment: 'BILL', DigitalGoodsKey: 1, OnlyMS: '1', CallbackId: '' })}`],
  ],
  [
    'BrelWeb',
    script('GameSdkCoreEn', FakeBrelScript),
    [
      `init {"GameSdkSandBox":true,"GameSdkGameId":"","GameSdkChannel":"","GameSdkGameVersion":"${config.version}","GameSdkGamePackageName":"","GameSdkPublicKey":"","GameSdkPrivateKey":"","GameSdkFacebookAppId":"","GameSdkGoogleClientId":"","GameSdkGoogleClientKey":"","GamesdkPaypalClientId":"","GameSdkPaypalSecret":""}`,
      'login "login"',
      `pay {"productName":"商品 1","productId":1,"roleId":"USER","extra":"BILL","rechargeAmount":6,"playerInfo":{"gameServerId":"s3","userLevel":20,"vipLevel":1,"roleName":"常山","roleId":"USER"},"gameVersion":"${config.version}"}`,
      'logout',
    ],
  ],
  ['tessikAnd', shell('android'), tessik],
  ['tessikIOS', shell('ios'), tessik],
  ['caddo', shell('android'), [...START, 'productInfo {}', ...early(caddoOrder)]],
  ['caddoIOS', shell('ios'), [...START, ...early(caddoOrder, `${PROFILE},${REACHED}`, `${BUYER},"cid":"sample"`)]],
  [
    'caddoH5',
    script('CaddoGameSDK', FakeCaddo),
    [
      ...['init {"gameId":"yanhai"}', 'login'],
      ...['reportRoleEnter', 'reportServerEnter', 'reportRoleLevelUp'].map((report) => `${report} ${caddoRole}`),
      'FloatingBall "caddoH5" "桃园" "s3" "常山" "USER"',
      `payInApp 6 "USD" ${caddoRole} 1 "商品 1" "商品 1" 1 "商品 1" "BILL" "web"`,
      `reportRoleQuit ${caddoRole}`,
    ],
  ],
  [
    'trallaH5',
    script('TrallaH5Sdk', FakeTralla),
    [
      ...['Init', 'Login', trallaRole('enterGame'), trallaRole('roleUpgrade')],
      'Pay {"cp_order_id":"BILL","order_name":"商品 1","money":6,"product_id":1,"server_id":"s3","server_name":"桃园","role_ctime":1700000000,"role_id":"USER","role_level":20,"role_name":"常山","cp_pay_sign":"sample","cp_pay_time":TIME,"ext":"100"}',
      'SwitchAccount',
    ],
  ],
  ['qqGame', miniGame('qq'), ['login {}', 'requestMidasPayment {"prepayId":1,"starCurrency":6,"setEnv":0}']],
  [
    'ombret',
    miniGame('wx'),
    [
      ...['entergame', 'roleupgrade'].map(
        (type) => `omReportRoleInfo {${omgameRole},"role_power":0,"report_type":"${type}"}`,
      ),
      `omPay {"product_name":"商品 1","order_id":"BILL","product_price":6,"extends_param2":"100",${omgameRole}}`,
    ],
  ],
];

test.each(EDITIONS)('%s', async (edition, open, told) => {
  // The page seems to come from the test server, whose address is known only after `beforeAll`.
  // This comes first because the hosts read `location` when they are opened.
  vi.stubGlobal('location', new URL(`http://${server.host}:${server.port}/`));
  config.editions = { [edition]: settings };
  // `sdk` selects the edition, and the '100' of `kec_id` comes back as `kecId` in `sdkInit` and as
  // the extra field of some payments.
  setQuery({ sdk: edition, kec_id: '100' });
  setUser({ remote: { fetch: (_path: string, fallback: unknown) => fallback } } as typeof kuser);
  // The publisher's side must stand before the SDK is created, since the transcript starts with
  // the very first call.
  const hear = open(new FakeChannel(edition, settle));

  const kex = createKex() as unknown as KexSDK;
  setKex(kex as never);
  kex.connectCore();
  expect(await new Promise((done) => kex.init('101', null, done))).toBe(0);
  kex.invoke_inst('pre_login');
  // All arguments of the callback are gathered, so that a failure shows its code and a success its
  // token as well.
  const [failure, token] = await new Promise<unknown[]>((done) => kex.login((...answer) => done(answer)));
  expect(failure).toBe(0);

  const guest = await connect(server);
  // The token of the adapter is used for a real login at the game server, which proves that the
  // two fit together.
  await guest.ask(route.login, { token, zone: '1' });
  const [player] = server.world.account(edition).players.values();
  const diamonds = () => countOf(player.document, def.ITEM_DIAMOND);
  const { userId } = player.document;
  // The adapter gets the id that the server has given, so the uploads name the same player whose
  // diamonds are counted below.
  kex.onLogin({ ...ROLE, uid: edition, userId });
  kex.invoke_inst('onRoleUpgrade');
  const before = diamonds();
  // The server opens the bill first; its number then links the publisher's payment to the goods.
  const { billNo } = await guest.ask(route.pay, { id: 1, channel: 'local', chargeType: 'undefined' });
  const heard = hear().length;
  // The promise is not awaited here: for editions without a store nothing requires the answer, and
  // the two polls below watch the publisher and the player's diamonds instead.
  const paying = new Promise((done) => kex.pay(String(billNo), { amount: 60, pay: 6 }, done));
  await expect.poll(() => hear().length).toBeGreaterThan(heard); // the goods may come before
  await expect.poll(diamonds).toBeGreaterThan(before);
  if (hasStore(edition)) await paying; // the shell finishes the purchase when the goods are there
  const leaving = new Promise((done) => kex.logout(done));
  // For the editions in `WITHOUT_LOGOUT` the callback is not waited for, as the test would hang if
  // it never came.
  if (!WITHOUT_LOGOUT.includes(edition)) await leaving;
  guest.client.disconnect();

  /** What is another one each time has a name. */
  const said = (message: unknown) =>
    JSON.stringify(message)
      .replaceAll(String(billNo), 'BILL')
      .replaceAll(userId, 'USER')
      .replace(/("levelTime":|"cp_pay_time":)\d+/, '$1TIME')
      .replace(',"initConfig":{"gameId":"yanhai"}', '');
  // The name stands bare when a call had no arguments, as in "logout", while a shell message
  // without content shows as "{}".
  expect(hear().map(([name, ...message]) => [name, ...message.map(said)].join(' '))).toEqual(told);
});
