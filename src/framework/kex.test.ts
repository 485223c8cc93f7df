/*
 * Drives the SDK facade and the platform code around it with a fake adapter whose name and
 * features each test chooses. The facade, the config switch, the query and the settled edition are
 * shared module state, so the hook after each test puts them all back. Tests that call `startSdk`
 * go through the same `initKexSDK` as a real start.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { config } from './config.ts';
import { createKex, initKexSDK, type Kex, setKex } from './kex.ts';
import { copyToClipboard } from './plat/clipboard.ts';
import { resetEdition } from './plat/editions.ts';
import { BR_CallBack, BR_PayBack, BrLoginResult, BrPaymentResult } from './plat/hostCalls.ts';
import { isRuvo, resetRuvo } from './plat/ruvo.ts';
import { plat } from './plat.ts';
import { setQuery } from './query.ts';
import { toast } from './toasts.ts';

/** Starts the SDK of an edition. */
function startSdk(name: string, features: string[] = []) {
  const kex = {
    inst: { name },
    connectCore: vi.fn(),
    is_available: (feature: string) => features.includes(feature),
    invoke_inst: vi.fn(),
    set_clipboard: vi.fn((_text: string, done: (code: number) => void) => done(0)),
  };
  // The switch and the factory must both be set before `initKexSDK`, which returns at once without
  // the first and turns the switch off again when the second makes nothing.
  config.useSdk = true;
  createKex.fill(() => kex as Partial<Kex> as Kex);
  initKexSDK();
  return kex;
}

afterEach(() => {
  config.useSdk = false;
  config.debug = false;
  config.ruvoHost = undefined;
  createKex.fill();
  setKex(undefined);
  setQuery({});
  toast.fill();
  // Edition answers are kept after the first question, so without these two resets a test would
  // see the edition of an earlier one.
  resetEdition();
  resetRuvo();
  vi.unstubAllGlobals();
});

test('the SDK starts only in builds that use it', () => {
  const create = vi.fn();
  createKex.fill(create);
  initKexSDK();
  expect(create).not.toHaveBeenCalled();
  expect(startSdk('Brel').connectCore).toHaveBeenCalledOnce();
});

test('a page cannot switch on an SDK that the build lacks', () => {
  config.useSdk = true;
  initKexSDK();
  // With no factory filled in, `createKex` gives undefined and the start takes the switch back.
  expect(config.useSdk).toBe(false);
});

test("a portal's page reports logins and payments", () => {
  const { invoke_inst } = startSdk('BrelH5');
  BR_CallBack('a', 'u', 't');
  BR_PayBack('[{"Count":1,"Comment":"c","Goods":{"Name":"n","Tag":"g"}}]');
  BrLoginResult('failed', 'no JSON');
  BrLoginResult('success', '{"account":"a","userId":"u","token":"t"}');
  BrPaymentResult('success', '{"goodsNum":1,"comment":"c","coinUnit":"n","goodsTag":"g"}');
  const login = ['loginComplete', 'a', 'u', 't'];
  const payment = ['payComplete', 1, 'c', 'n', 'g'];
  // Five calls leave four entries: the failed login is dropped, and its text, which is no JSON,
  // does no harm. Both styles of report end in the same two operations.
  expect(invoke_inst.mock.calls).toEqual([login, payment, login, payment]);
});

test('editions are told apart by the adapter, or by the page', () => {
  expect([plat.isDiamondVersion(), isRuvo(), plat.isAudit()]).toEqual([true, false, false]);
  startSdk('ruvoIOS', ['is_aduit']);
  expect([plat.isDiamondVersion(), isRuvo()]).toEqual([true, false]); // settled for the run
  resetEdition();
  resetRuvo();
  expect([plat.isDiamondVersion(), isRuvo(), plat.isAudit()]).toEqual([false, true, true]);
  setQuery({ sdkName: 'caddo' });
  // The name in the query and the adapter's own name both count, but a mere beginning of a name
  // does not.
  expect((['caddo', 'ruvoIOS', 'ruvo'] as const).filter(plat.checkKexSDKName)).toEqual(['caddo', 'ruvoIOS']);
});

test('in a mini game only an iOS device is under review', () => {
  startSdk('qqGame', ['is_aduit']);
  const host = (system: string) => ({ loadSubpackage() {}, getSystemInfoSync: () => ({ system }) });
  vi.stubGlobal('qq', host('Android 14'));
  // The adapter offers the feature in both halves; only the system reported by the host differs.
  expect(plat.isAudit()).toBe(false);
  vi.stubGlobal('qq', host('iOS 17.1'));
  expect(plat.isAudit()).toBe(true);
});

test('the SDK copies a text, else the player does', () => {
  const [shown, asked] = [vi.fn(), vi.fn()];
  toast.fill(shown);
  vi.stubGlobal('prompt', asked);
  copyToClipboard('code 1');
  expect(asked).toHaveBeenCalledWith('请选择复制', 'code 1');
  startSdk('Brel', ['support_set_clipboard']);
  copyToClipboard('code 2');
  // Still one call, so the second text went through the SDK, whose code 0 brings up the toast.
  expect(asked).toHaveBeenCalledOnce();
  expect(shown).toHaveBeenCalledWith('sysCopiedToClipboard');
});
