/*
 * Runs the SDK facade from start to payment against a fake shell and a fake account service. The
 * helpers at the top share `shell`, `service` and `kex`, which are made anew for each test:
 * `create` builds the facade, `init` and `login` play the shell's replies, and `start` joins the
 * first two. Replies come only when a test sends them, and time moves only through `pass`. Most
 * checks compare what the service was asked with what a callback was given.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { steadyClock } from '#engine/clock';
import { config } from '#framework/config';
import { createKex, setKex } from '#framework/kex';
import { FakeShell } from '#framework/plat/fakeShell';
import { resetNativeListener } from '#framework/plat/native';
import { platform } from '#framework/platform';
import { setQuery } from '#framework/query';
import { OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { toastRaw } from '#framework/toasts';
import './editions/shellEditions.ts';
import { FakeService } from './fakeService.ts';
import { resetInitEvents } from './initEvents.ts';
import type { KexSDK } from './kexSDK.ts';
import './kexSDK.ts';

let shell: FakeShell;
let service: FakeService;
let kex: KexSDK;
/**
 * Stands behind the stubbed `localStorage`, so a test can plant a stored login or look through all
 * that was written.
 */
const stored = new Map<string, string>();

/**
 * Moves the faked clock, lets the engine's clock follow, then gives pending promises three turns
 * of the event loop. `pass(0)` therefore only waits for answers.
 */
async function pass(ms: number): Promise<void> {
  vi.advanceTimersByTime(ms);
  steadyClock.advance();
  for (let i = 0; i < 3; i++) await new Promise((resolve) => setImmediate(resolve)); // the service answers
}

/** The facade of an edition, on its way to `init`. */
function create(edition = 'ferroSdk'): void {
  setQuery({ sdk: edition, app_id: '101', kec_id: '100' });
  kex = createKex() as unknown as KexSDK;
  setKex(kex);
  kex.connectCore();
}

async function init(): Promise<unknown> {
  const done = vi.fn();
  kex.init('101', null, done);
  await pass(0);
  shell.reply('sdkInit', { code: 0 });
  await pass(1);
  // Gives the first argument of the first call, or undefined when nobody has called back yet.
  return done.mock.calls[0]?.[0];
}

/** The code that the login ends with. */
async function login(token: object = { account: 'a' }): Promise<unknown[]> {
  const done = vi.fn();
  kex.login(done);
  // The facade gets a turn to ask the shell before the reply is sent.
  await pass(0);
  shell.reply('sdkLogin', { code: 0, token });
  await pass(1);
  // Gives all arguments of the first call, such as [0, 'first', 7, true], so the session can be
  // checked too.
  return done.mock.calls[0];
}

async function start(): Promise<void> {
  create();
  shell.reply('sdkInit', { code: 0, game_code: 'yh' });
  await init();
}

beforeEach(() => {
  // Only these two are faked. `setImmediate` stays real, and `pass` would hang without it.
  vi.useFakeTimers({ toFake: ['performance', 'Date'] });
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    // A missing key gives null above, as in a real browser, and not undefined.
    removeItem: (key: string) => stored.delete(key),
  });
  config.editions = { ferroSdk: { host: 'account.test', reportHost: 'report.test:99' } };
  platform.platName = 'android';
  shell = new FakeShell();
  service = new FakeService();
});

afterEach(() => {
  shell.remove();
  resetNativeListener();
  // Signals stay raised in a map of their module. Without this, whoever waits for the SDK in the
  // next test would be answered at once.
  resetInitEvents();
  steadyClock.reset();
  stored.clear();
  setKex(undefined);
  setQuery({});
  toastRaw.fill();
  platform.platName = undefined;
  config.editions = undefined;
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('an edition starts in its shell, and whoever waits for it goes on then', async () => {
  create();
  const waits = vi.fn();
  kex.init('101', null, waits);
  shell.reply('sdkInit', { code: 1 });
  // A start that the shell refused must not reach the service, even after some seconds; only the
  // later reply with code 0 lets it go on.
  await pass(4 * OneSecond);
  expect(service.heard('init/')).toEqual([]);
  shell.reply('sdkInit', { code: 0, game_code: 'yh', buildVersion: '' });
  await pass(0);
  const body = { app_id: '101', kec_id: '100', client: 'Android', wechat: false, href: null, game_code: 'yh' };
  expect(service.heard('init/')).toEqual([body]);
  expect(service.heard('/trap')).toMatchObject([{ step: 1, channel: 'ferroSdk' }]);
});

test('an edition without an adapter answers at once', async () => {
  create('censor');
  // 201 is the code for all three requests here: start, login and payment. No shell has to reply
  // for it.
  expect(await init()).toBe(201);
  expect(await login()).toEqual([201]);
  const paid = vi.fn();
  kex.pay('1', { amount: 1, pay: 6 }, paid);
  await pass(1);
  expect(paid).toHaveBeenCalledWith({ code: 201 });
});

test('a login brings a session, which is kept alive until the logout', async () => {
  await start();
  service.answers['login/'] = { code: 0, session: 'first', age: null, cinfo: 7, white: true };
  expect(await login({ account: 'a', extra: 1 })).toEqual([0, 'first', 7, true]);
  // An age of null is read as 1000, while the -1 of the second login is kept as it is.
  expect(kex.userAge).toBe(1000);
  service.answers['login/'] = { code: 0, session: 'second', age: -1 };
  expect(await login()).toEqual([0, 'second', undefined, undefined]);
  expect(kex.userAge).toBe(-1);
  await pass(10 * OneMinute);
  // The session of the latest login is the one kept alive, not 'first'.
  expect(service.heard('refresh/')).toMatchObject([{ session: 'second' }]);

  kex.logout(() => {});
  await pass(20 * OneMinute);
  // Still the one refresh from before: twenty minutes after the logout have added none.
  expect(service.heard('refresh/')).toHaveLength(1);
  await login({ account: 'b' });
  expect(service.heard('login/').at(-1)?.token).toEqual({ account: 'b' });
  expect([...stored.values()].join()).not.toMatch(/second|account/); // nobody could use it again
});

test('a stored login is used again within the hour, by an edition that can', async () => {
  // Builds a stored login that is `age` milliseconds old by the faked clock.
  const before = (age: number) => JSON.stringify({ time: Date.now() - age, session: 'old', token: { account: 'a' } });
  stored.set('kex_login_registry:100', before(59 * OneMinute));
  await start();
  const mayResume = vi.fn((_token: object, answer: (may: boolean) => unknown) => answer(true));
  // The adapter of this edition is given the method by which it may agree to the use of an old
  // login.
  Object.assign(kex.inst as object, { check_resume_login: mayResume });
  const done = vi.fn();
  kex.login(done);
  await pass(0);
  // The old session comes without any reply from the shell, and the service is not asked for a new
  // one.
  expect(done).toHaveBeenCalledWith(0, 'old');
  expect(service.heard('login/')).toEqual([]);

  // The limit itself is too late: 59 minutes are still accepted, but exactly one hour leads to a
  // new login with the service's own session.
  stored.set('kex_login_registry:100', before(OneHour));
  expect(await login()).toEqual([0, 'session', undefined, undefined]);
});

// Each row has its own source for the code: 5 comes from the shell, 242 from the service's answer,
// and 401 stands for a request that threw.
test.each([
  ['the shell refuses', () => shell.reply('sdkLogin', { code: 5 }), 5],
  ['the service refuses', () => shell.reply('sdkLogin', { code: 0 }), 242],
  ['the service is away', () => shell.reply('sdkLogin', { code: 0 }), 401],
])('a login fails when %s: its caller hears why, once', async (_, answer, failure) => {
  await start();
  service.answers['login/'] = { code: 242 };
  // The fake service throws before it looks up an answer, so the 242 set above does not matter in
  // this case.
  service.isAway = failure === 401;
  const done = vi.fn();
  kex.login(done);
  answer();
  await pass(0);
  await pass(1);
  // Comparing the whole list of calls also catches a second answer, for which the extra `pass`
  // leaves time.
  expect(done.mock.calls).toEqual([[failure]]);
});

test('a bill is paid through an order of the service, and only by who has logged in', async () => {
  await start();
  const result = vi.fn();
  kex.pay('77', { amount: 60, pay: 6 }, result);
  await pass(1);
  // Before a login a payment ends with 202.
  expect(result).toHaveBeenCalledWith({ code: 202 });
  await login();
  kex.onLogin({ uid: 'z', userId: '5', serverId: 's12a3', name: '常山' });
  service.answers['pay/'] = { code: 0, goodsId: 'g', subject: 's', count: 1, amount: 6, cpOrderNo: 'c' };
  kex.pay('77', { amount: 60, pay: 6 }, result);
  await pass(0);
  // The digits of 's12a3' are joined to the number 123.
  expect(service.heard('pay/')).toMatchObject([{ billno: '77', session: 'session', game_serverIdNum: 123 }]);
  const [{ payData }] = shell.heard('sdkPay') as { payData: object }[];
  // Entries are compared because their order counts: the service named `goodsId` first, but the
  // shell has to get it last. An ordinary comparison of objects would not notice.
  expect(Object.entries(payData)).toEqual(
    Object.entries({ cpOrderNo: 'c', subject: 's', count: 1, amount: 6, goodsId: 'g' }),
  );
  shell.reply('sdkPay', { code: 101 });
  expect(result).toHaveBeenLastCalledWith(expect.objectContaining({ code: 101 }));
});

test('changes of a role in quick succession make two reports', async () => {
  await start();
  await login();
  kex.onUpdate('sdkEventLevel', { uid: 'z', level: 2 });
  // The report of level 2 has gone out at once. These two fall into the pause after it and become
  // one report with the latest value, so level 3 is never sent.
  for (const level of [3, 4]) kex.onUpdate('sdkEventLevel', { level });
  await pass(0);
  const levels = () => service.heard('fish/update/').map(({ level }) => level);
  expect(levels()).toEqual([2]);
  await pass(2 * OneSecond);
  await pass(4 * OneSecond);
  expect(levels()).toEqual([2, 4]);
  kex.preEnter({});
  kex.onRegister({ uid: 'z', userId: '5', serverId: 'unknown' });
  kex.onLogin({ uid: 'z' });
  await pass(5 * OneMinute);
  // Entering without any data makes no report. The periodic one still knows `userId` 5 from the
  // registration, although the login after it named only `uid`.
  expect([service.heard('fish/preEnter/'), service.heard('fish/refresh/')]).toMatchObject([[], [{ userId: '5' }]]);
  // A server id without digits gives 0.
  expect(service.heard('fish/register/')).toMatchObject([{ serverIdNum: 0, sex: 'unknown' }]);
});

test('an identity is proven by a number that can exist', async () => {
  const said: string[] = [];
  toastRaw.fill((text) => said.push(text));
  await start();
  await login();
  service.answers.update_idcard = { code: 0, age: 31 };
  const done = vi.fn();
  expect(kex.sendIDCard('11010519491231002X', '', done)).toBe(false);
  // By the rules of `isIdNumber`, the first has a wrong check character: 17 digits leave 1, and 1
  // * 2 + 1 is 3, where X gives 12, which leaves the required 1 modulo 11. The second names region
  // 99, which is not listed, and the third a 30th of February.
  for (const wrong of ['110105194912310021', '990105194912310028', '110105194902300020', '']) {
    expect(kex.sendIDCard(wrong, '张三', done)).toBe(false);
  }
  // A small x is accepted as well. True means only that the request is on its way; the outcome
  // comes later through `done`.
  expect(kex.sendIDCard('11010519491231002x', '张三', done)).toBe(true);
  await pass(0);
  service.answers.update_idcard = { code: 240 };
  kex.sendIDCard('11010519491231002X', '张三', done);
  await pass(0);
  // The refused second attempt gives -1 and leaves the age of 31 from the first. The rejected
  // numbers above never called `done`.
  expect([kex.userAge, done.mock.calls]).toEqual([31, [[0], [-1]]]);
  expect(said.slice(-2)).toEqual(['实名认证成功', '实名认证失败,请输入正确的身份信息']);
});

test('no credential and no identity is written anywhere', async () => {
  const lines: unknown[] = [];
  // All four ways to the console are caught, with all their arguments, so objects are searched as
  // well as texts.
  for (const write of ['log', 'info', 'warn', 'error'] as const) {
    vi.spyOn(console, write).mockImplementation((...args) => void lines.push(args));
  }
  config.debug = true;
  try {
    await start();
    service.answers['login/'] = { code: 0, session: 'MARK-session' };
    // The marks are put where secrets travel: in the session, in the token and in the name. The
    // search at the end needs only one pattern for them.
    await login({ secret: 'MARK-token' });
    kex.onLogin({ uid: 'z' });
    kex.sendIDCard('11010519491231002X', 'MARK-name', () => {});
    // A refused refresh takes the path of failures, where an answer might be logged as a whole.
    service.answers['refresh/'] = { code: 242, session: 'MARK-session' };
    await pass(10 * OneMinute);
    kex.pay('1', { amount: 1, pay: 6 }, () => {});
    await pass(0);
    // Without this the test would also pass if nothing had been logged at all.
    expect(lines.length).toBeGreaterThan(3);
    // 1949 is the year of birth inside the number of the card, so a partly hidden number would be
    // found too. Storage is searched together with the lines.
    expect(JSON.stringify([lines, [...stored]])).not.toMatch(/MARK|1949/);
  } finally {
    // `afterEach` does not reset this flag, so it is done here even when an expectation fails.
    config.debug = false;
    vi.restoreAllMocks();
  }
});
