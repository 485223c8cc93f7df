/*
 * Checks the pay channel, the texts of prices, advert videos and the recharge offer against fake
 * tables. The tests reach the code through state shared by all modules: language, build, query,
 * device bridge, user and the prompts' handlers. A test changes that state in place and
 * `afterEach` puts it back, so no test depends on the one before.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { useBuild } from '#framework/build';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { addEventListener, clearEventListener } from '#framework/events';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { type Kex, setKex } from '#framework/kex';
import { kuser, setUser, type User } from '#framework/kuser';
import { pub } from '#framework/pub';
import { setQuery } from '#framework/query';
import { RemoteObject } from '#framework/remote';
import { DataSource } from '#framework/values/dataSource';
import { checkIsAdv, tryWatchAdvVideo } from '../device/adverts.ts';
import { getPayChannel } from '../device/channels.ts';
import { alert, showMessage } from '../messages/prompts.ts';
import { getPayCdataByIds, getPayCurrency, getPayCurrencyByRids, PayCurrencyDict, type PayRow } from './prices.ts';
import { rechargePop } from './rechargePop.ts';

/**
 * The config is copied, so the saved values stay as they were even if the object itself is changed
 * later.
 */
const before = { user: kuser, config: { ...config } };
const row = (id: number, pay: number): PayRow => ({ id, type: 1, pay, currency: '元', zid: `p${id}` });

beforeEach(() => {
  // China has no row 1 and sells product 2 for 28 instead of 30, so a price shows which group was
  // read.
  replaceTable('pay', { default: { 1: row(1, 6), 2: row(2, 30) }, china: { 2: row(2, 28) } });
});

afterEach(() => {
  // The dictionary outlives a test, and a leftover `p2` would win over the price in the row.
  delete PayCurrencyDict.p2;
  pub.language = 'default';
  useBuild(before.config);
  setQuery({});
  setKex(undefined);
  setUser(before.user);
  clearEventListener();
  alert.fill();
  showMessage.fill();
});

test.each([
  ['', 'default'],
  ['ombret', 'china'],
  ['wide', 'china'],
  ['lost', 'default'],
  ['china', 'china'],
])('players of the channel %j pay as %s', (gchn, channel) => {
  // `wide` leads to a group that exists; `lost` leads to one that the pay table lacks, and falls
  // back to the default.
  changeRow('const', 'GCHN_RECHARGE', { value: { wide: 'china', lost: 'nosuch' } });
  setQuery({ gchn });
  expect(getPayChannel()).toBe(channel);
});

test('a price is read as the store writes it, or else as the language does', () => {
  // Ids are tried in the order given: 9 has no row, so 2 wins although 1 is sold too.
  expect(getPayCdataByIds([9, 2, 1])?.pay).toBe(30);
  // In floating point 170 * 0.7 comes out slightly below 119; the text must not show that.
  expect([getPayCurrencyByRids(2), getPayCurrencyByRids([9, 1]), getPayCurrency(row(1, 6), 170 * 0.7)]).toEqual([
    '30元',
    '6元',
    '119元',
  ]);
  expect(() => getPayCurrencyByRids([9])).toThrow();
  pub.language = 'en';
  expect(getPayCurrencyByRids(2)).toBe('元30');
  PayCurrencyDict.p2 = 'US$4.99';
  expect(getPayCurrencyByRids(2)).toBe('US$4.99');
});

test('an advert is watched or not; only builds for developers go without', () => {
  const codes: number[] = [];
  const watch = () => tryWatchAdvVideo(2, ({ code }) => codes.push(code));
  setQuery({ adv: '1' });
  watch();
  expect([checkIsAdv(), codes]).toEqual([false, [-1]]);

  useBuild({ debug: true });
  watch();
  expect([checkIsAdv(), codes.pop()]).toEqual([true, 0]);

  useBuild({ debug: false, useSdk: true });
  const played: unknown[] = [];
  setKex({
    is_available: (feature) => feature === 'support_adv',
    invoke_inst: (...call) => played.push(call),
  } as Partial<Kex> as Kex);
  watch();
  expect([checkIsAdv(), played]).toEqual([true, [['watchAdvVideo', 2, expect.any(Function)]]]);
});

test('who has not reached the highest VIP level is offered more', () => {
  const shown: unknown[] = [];
  const remote = new RemoteObject();
  setUser({ remote, vip: { vipList: new DataSource([{ vip: 0 }, { vip: 9 }]) } } as Partial<User> as User);
  // Both answers are called while the arguments of `push` are worked out, so their events are
  // recorded before the id 1.
  alert.fill((yes, no, id) => shown.push(id, yes?.(), no?.()));
  showMessage.fill((id) => shown.push(id));
  for (const name of [def.OPEN_RECHARGE, def.OPEN_REBATE35]) {
    addEventListener(name, (...args: unknown[]) => shown.push([name, ...args]));
  }
  // The last entry of the list sets the top level, 9: a player at 8 gets the offer, one at 9 only
  // message 2.
  remote.init({ vip: 8 });
  rechargePop(1, 2);
  remote.init({ vip: 9 });
  rechargePop(1, 2);
  expect(shown.filter(Boolean)).toEqual([[def.OPEN_RECHARGE], [def.OPEN_REBATE35, 6, 1], 1, 2]);
});
