/**
 * Each edition with its publisher, the account service and the game server: it starts, logs in, reports the role, sells
 * something and logs out. `told` is what its publisher hears, letter by letter.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { steadyClock } from '#engine/clock';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { createKex, setKex } from '#framework/kex';
import { kuser, setUser } from '#framework/kuser';
import type { Edition } from '#framework/plat/editionNames';
import { resetNativeListener } from '#framework/plat/native';
import { type PlatName, platform } from '#framework/platform';
import { setQuery } from '#framework/query';
import { resetLoginAgent } from '#net/loginAgent';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type GameServer, startServer } from '#server/start';
import { connect } from '#server/testing';
import { FakeCaddo } from '../fakeCaddo.ts';
import { FakeChannel } from '../fakeChannel.ts';
import { FakeShellHost, settle } from '../fakeShellHost.ts';
import { FakeTralla } from '../fakeTralla.ts';
import { resetInitEvents } from '../initEvents.ts';
import type { KexSDK } from '../kexSDK.ts';
import '../kexSDK.ts';
import './caddo.ts';
import './caddoH5.ts';
import './tessik.ts';
import './trallaH5.ts';

type Told = readonly (readonly unknown[])[];

/** Who listens on the publisher's side; gives what it has been told. */
type Host = (channel: FakeChannel) => () => Told;

const shell =
  (plat: PlatName): Host =>
  (channel) => {
    platform.platName = plat;
    const host = new FakeShellHost(channel);
    return () => host.sent.map(([name, { __id, ...message }]) => [name, message]);
  };

/** What the publisher's script leaves on the page, by its name. */
const script =
  (name: string, Script: new (channel: FakeChannel) => { told: Told }): Host =>
  (channel) => {
    const host = new Script(channel);
    const append = (element: HTMLScriptElement) => {
      vi.stubGlobal(name, host);
      element.onload?.(new Event('load'));
    };
    vi.stubGlobal('document', { baseURI: location.href, createElement: () => ({}), head: { append } });
    return () => host.told;
  };

const ROLE = {
  ...{ serverId: 's3', serverName: '桃园', name: '常山', level: 20, vip: 1 },
  ...{ createTime: 1_700_000_000_999, balance: 60, armyName: 'null' },
};

const settings = { script: './sdk.js', testScript: './sdk.js', sharePicture: 'p' };

const userBefore = kuser;
let server: GameServer;
let ticking: NodeJS.Timeout;

beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

beforeEach(() => {
  ticking = setInterval(() => steadyClock.advance(), 10);
});

afterEach(() => {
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
  vi.unstubAllGlobals();
  Object.assign(globalThis, { nativeShell: undefined, onNativeMessage: undefined });
});

// What several of them hear

const START = ['sdkInit {"kecId":"100"}', 'sdkInit {"needCheckPolicy":true,"version":"","ip":"127.0.0.1"}'];
const PROFILE =
  '"balance":60,"armyName":"","ID":"USER","level":20,"zoneId":"s3","zoneName":"桃园","name":"常山","vip":1,"createTime":1700000000999';
const REACHED = '"levelTime":TIME,"armyId":"0","power":0,"rexp":0';
const BUYER =
  '"armyName":"","zoneId":"s3","game_area":"桃园","name":"常山","userId":"USER","level":20,"vip":1,"moneny":60,"guid":"0"';
const ORDER = '"cpOrderNo":"BILL","subject":"商品 1","count":1,"amount":6';

const upload = (event: string, role = PROFILE) =>
  `sdkUpload {"roleData":{${role}},"event":"${event}","type":"${event}"}`;
const pay = (buyer: string, order: string) => `sdkPay {"roleData":{${buyer}},"payData":{${order}}}`;

const early = (order: string, role = PROFILE, buyer = BUYER) => [
  ...['sdkLogin {}', upload('sdkLogin', role), upload('sdkEventLevel', role)],
  ...[pay(buyer, order), upload('sdkExit', role), 'sdkLogout {}'],
];
const tessik = [...START, ...early(`${ORDER},"pid":1,"pidName":"商品 1","rate":10`)];
const caddoOrder = `${ORDER},"goodsId":1,"pid":1,"pidName":"商品 1"`;
const caddoRole = '"Tamberloft" "s3" "桃园" "USER" "常山" 20';
const trallaRole = (event: string) =>
  `RoleUpInfo {"role_gold":60,"role_id":"USER","report_role_type":"${event}","server_id":"s3","server_name":"桃园","role_name":"常山","role_level":20,"role_ctime":1700000000,"vip_level":1,"role_power":0,"role_charge":0}`;

const EDITIONS: [Edition, Host, told: string[]][] = [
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
];

test.each(EDITIONS)('%s', async (edition, open, told) => {
  vi.stubGlobal('location', new URL(`http://${server.host}:${server.port}/`));
  config.editions = { [edition]: settings };
  setQuery({ sdk: edition, kec_id: '100' });
  setUser({ remote: { fetch: (_path: string, fallback: unknown) => fallback } } as typeof kuser);
  const hear = open(new FakeChannel(edition, settle));

  const kex = createKex() as unknown as KexSDK;
  setKex(kex as never);
  kex.connectCore();
  expect(await new Promise((done) => kex.init('101', null, done))).toBe(0);
  kex.invoke_inst('pre_login');
  const [failure, token] = await new Promise<unknown[]>((done) => kex.login((...answer) => done(answer)));
  expect(failure).toBe(0);

  const guest = await connect(server);
  await guest.ask(route.login, { token, zone: '1' });
  const [player] = server.world.account(edition).players.values();
  const diamonds = () => countOf(player.document, def.ITEM_DIAMOND);
  const { userId } = player.document;
  kex.onLogin({ ...ROLE, uid: edition, userId });
  kex.invoke_inst('onRoleUpgrade');
  const before = diamonds();
  const { billNo } = await guest.ask(route.pay, { id: 1, channel: 'local', chargeType: 'undefined' });
  kex.pay(String(billNo), { amount: 60, pay: 6 }, () => {});
  await expect.poll(diamonds).toBeGreaterThan(before);
  await new Promise((done) => kex.logout(done));
  guest.client.disconnect();

  /** What is another one each time has a name. */
  const said = (message: unknown) =>
    JSON.stringify(message)
      .replaceAll(String(billNo), 'BILL')
      .replaceAll(userId, 'USER')
      .replace(/("levelTime":|"cp_pay_time":)\d+/, '$1TIME')
      .replace(',"initConfig":{"gameId":"yanhai"}', '');
  expect(hear().map(([name, ...message]) => [name, ...message.map(said)].join(' '))).toEqual(told);
});
