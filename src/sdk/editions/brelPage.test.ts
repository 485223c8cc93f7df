import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Edition } from '#framework/plat/editionNames';
import { BR_CallBack, BrLoginResult, BrPaymentResult } from '#framework/plat/hostCalls';
import * as scripts from './publisherScript.ts';
import './brelPage.ts';
import './brelWeb.ts';
import { FakeEdition } from './fakeEdition.ts';

let edition: FakeEdition;
const page = { title: '' };

const open = (name: Edition, level = 20) => {
  edition = new FakeEdition(name, 'web', { title: 'Stars', appKey: 'KEY' }, { level });
  return edition.adapter;
};

beforeEach(() => vi.stubGlobal('document', page));

afterEach(() => {
  edition.end();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const ORDER = { orderid: 'bill', pid: 'd' };
const ACCOUNT = '{"account":"a","userId":"u","token":"t"}';

test('a page around the game logs in and sells', async () => {
  const adapter = open('BrelH5');
  expect(page.title).toBe('Stars');
  const [login, store, entered, paid] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  vi.stubGlobal('openBrLogin', login);
  vi.stubGlobal('openBrStore', store);
  adapter.login(entered);
  BrLoginResult('failed', ACCOUNT);
  BrLoginResult('success', ACCOUNT);
  BR_CallBack('b', 'u', 't'); // nobody waits any more
  expect(login.mock.calls).toEqual([['KEY', '{}']]);
  expect(entered.mock.calls).toEqual([[0, { account: 'a', id: 'u', token: 't', appKey: 'KEY' }]]);

  await adapter.pay(ORDER, {}, paid);
  expect(store.mock.calls).toEqual([['KEY', '{"comment":"bill","goodsKey":"d","callback":""}']]);
  for (let i = 0; i < 2; i++) BrPaymentResult('success', '{}');
  expect(paid.mock.calls).toEqual([[{ code: 0 }], [{ code: 0 }]]);
});

test.each([
  ['at the level of the store', { level: 30 }, 30, '1'],
  ['above it', { level: 30 }, 31, '0'],
  ['above the usual one, when nobody tells it', undefined, 21, '0'],
  ['above none', {}, 99, '1'],
])('an application around the game sells to players %s', async (_, file, level, onlyStore) => {
  const notify = vi.fn();
  vi.stubGlobal('external', { notify });
  const adapter = open('BrelH5UWP', level);
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(file), { status: file ? 200 : 404 }));
  const entered = vi.fn();
  adapter.login(entered);
  BrLoginResult('success', ACCOUNT);
  expect(entered.mock.calls).toEqual([[0, { account: 'a', id: 'u', token: 't' }]]);
  await adapter.pay(ORDER, {}, () => {});
  expect(notify.mock.calls).toEqual([
    ['login'],
    [`{"Comment":"bill","DigitalGoodsKey":"d","OnlyMS":"${onlyStore}","CallbackId":""}`],
  ]);
});

test.each<Edition>(['BrelH5', 'BrelH5UWP'])('%s outside its host says so', async (name) => {
  const adapter = open(name);
  const heard = vi.fn();
  adapter.login(heard);
  await adapter.pay(ORDER, {}, heard);
  expect(heard.mock.calls).toEqual([[-1], [{ code: -1 }]]);
});

test('a script brings the account and takes the money; it may come with a later try', async () => {
  const sdk = { init: vi.fn(), login: vi.fn(), pay: vi.fn(), logout: vi.fn() };
  const load = vi.spyOn(scripts, 'loadPublisher').mockResolvedValueOnce(undefined).mockResolvedValue(sdk);
  const adapter = open('BrelWeb');
  const started = vi.fn();
  sdk.init.mockImplementation((_settings, done) => done('ready'));
  for (let i = 0; i < 3; i++) await adapter.init({}, null, started);
  expect([started.mock.calls.map(([code]) => code), load.mock.calls.length]).toEqual([[-1, 0, 0], 2]);
  const [settings] = sdk.init.mock.calls[0];
  expect(Object.values(settings).filter((value) => typeof value === 'string' && value.length > 20)).toEqual([]);

  const entered = vi.fn();
  adapter.login(entered);
  const [, answer] = sdk.login.mock.calls[0];
  answer('{"errCode":0,"data":{"account":"a"}}');
  answer('{"errCode":5}');
  answer('no JSON');
  expect(entered.mock.calls).toEqual([[0, { account: 'a' }], [5], [-1]]);

  adapter.pay({ productName: 'n', productId: 'd', extra: 'bill', rechargeAmount: 6 });
  const [order] = sdk.pay.mock.calls[0];
  expect(JSON.stringify(order).replace(/"gameVersion":"[\d.]+"/, '"gameVersion":""')).toBe(
    '{"productName":"n","productId":"d","roleId":5,"extra":"bill","rechargeAmount":6,"playerInfo":{"gameServerId":"s3","userLevel":20,"vipLevel":0,"roleName":"常山","roleId":5},"gameVersion":""}',
  );
});
