/*
 * Follows doPay from the tap to the outcome, with the server, the payment channel and the messages
 * replaced. Everything that the player or the channel would notice goes into one list, seen, so
 * the tests check the order as well as the content. Requests collect in sent and stay open until a
 * test calls their answer. The channel fake then replies at once with result, and the age and the
 * vouchers held are plain variables that a test sets first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '#framework/config';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { replaceTable } from '#framework/fakeTables';
import { type Kex, setKex } from '#framework/kex';
import { kuser, setUser, type User } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { setQuery } from '#framework/query';
import { RemoteObject } from '#framework/remote';
import { sound } from '#framework/sound';
import { getServerDate } from '#framework/time/serverDay';
import { toast, toastRaw } from '#framework/toasts';
import { network } from '#net/network';
import type { Reply } from '#net/reply';
import { route } from '#net/route';
import { alert, showMessage } from '#ui/messages/prompts';
import { doPay } from './doPay.ts';
import { showNotice } from './minors.ts';
import type { PayOrder } from './order.ts';

/**
 * The tests write into the config object itself, so a copy of its values is kept. The user is
 * replaced as a whole, and a reference to him is enough.
 */
const before = { user: kuser, config: { ...config } };
const order: PayOrder = { payId: 1, entry: 'recharge_60' };

let remote: RemoteObject;
let held: Record<number, number>;
/** what the player and the channel see, in order */
let seen: unknown[];
let sent: { route: string; payload: Record<string, unknown>; answer: (reply: Partial<Reply>) => void }[];
/** what the channel answers to a bill */
let result: { code?: number; msg?: string };
/**
 * At 1000 the fake channel says that it has no identity check; any other number turns the check
 * on.
 */
let age: number;

const outcome = (paid: unknown) => seen.push(['done', paid]);

beforeEach(() => {
  remote = new RemoteObject();
  remote.init({});
  held = {};
  seen = [];
  sent = [];
  result = { code: 0 };
  age = 1000;
  setUser({ remote, inventory: { countItem: (id) => held[id] ?? 0 } } as Partial<User> as User);
  vi.spyOn(sound, 'play').mockImplementation((id) => void seen.push(`sound ${id}`));
  vi.spyOn(network, 'request').mockImplementation((route, payload = {}, callback) => {
    // Nothing is answered here, so a test can act while a bill is still pending.
    sent.push({ route, payload: payload as Record<string, unknown>, answer: callback as never });
  });
  setKex({
    serverGroup: '*',
    // A getter, so a test can change age after the channel has been installed.
    get userAge() {
      return age;
    },
    is_available_IDCard: () => age !== 1000,
    invoke_inst: (...call) => seen.push(call),
    // Calls back at once, so the outcome is already in seen when the answer to the bill returns.
    pay(billNo, price, done) {
      seen.push([billNo, price]);
      done(result);
    },
  } as Partial<Kex> as Kex);
  Object.assign(config, { useSdk: true, realPay: true });
  // Puts the confirm callback last in the entry, so a test can take it out and press yes.
  alert.fill((yes, _no, ...message) => seen.push([...message, yes]));
  showMessage.fill((id) => seen.push(id));
  showNotice.fill((text) => seen.push(text));
  for (const port of [toast, toastRaw]) port.fill((text: string) => seen.push(text));
  // Products 1 and 2 can be bought with 5 vouchers, and only product 2 has an amount. Product 3 is
  // the cheap one for the age limits.
  replaceTable('pay', {
    default: {
      1: { id: 1, pay: 60, coinAmount: 5 },
      2: { id: 2, pay: 50, amount: 3, coinAmount: 5 },
      3: { id: 3, pay: 6 },
    },
  });
});

afterEach(() => {
  // Logout is announced while the fakes are still in place, so its listeners cannot reach the real
  // ports.
  dispatchEvent(evtd.LOGOUT);
  for (const port of [alert, showMessage, showNotice, toast, toastRaw]) port.fill();
  vi.restoreAllMocks();
  Object.assign(config, before.config);
  setUser(before.user);
  setKex(undefined);
  setQuery({});
});

test('the server opens a bill, the channel takes the money', () => {
  // No vouchers are held and 5 are needed, so the order goes to the channel without a question.
  // The entries of extra end up beside the other fields of the payload.
  doPay({ ...order, payId: 2, chargeType: 'balancePlan', extra: { gift: 4 } }, outcome);
  expect(sent).toMatchObject([
    {
      route: route.pay,
      payload: { id: 2, entry: 'recharge_60', channel: 'default', chargeType: 'balancePlan', gift: 4 },
    },
  ]);
  sent[0].answer({ code: 0, billNo: 'b7' });
  expect(seen).toEqual(['sound 200196', ['b7', { amount: 3, pay: 50 }], ['on_pay_success', 2], ['done', true]]);
});

// An outcome of false means that the purchase failed; undefined is for an answer without a code,
// which tells neither. The text of the channel itself is shown only for the answer that has one.
test.each<[answer: typeof result, said: unknown[], paid: boolean | undefined]>([
  [{ code: 101 }, [16], false],
  [{ code: -2, msg: '余额不足' }, ['余额不足'], false],
  [{ code: -1 }, [], false],
  [{ code: 202 }, [17], false],
  [{}, [], undefined],
])('the channel answers %j', (answer, said, paid) => {
  result = answer;
  doPay(order, outcome);
  sent[0].answer({ code: 0, billNo: 'b7' });
  // The first two entries, the sound and the bill, are the same in each case and are cut off.
  expect(seen.slice(2)).toEqual([['on_pay_fail'], ...said, ['done', paid]]);
});

test('the server may settle an order without the channel, or refuse it', () => {
  // Code -1 counts as settled and reports true without a call to the channel. With 4012 the
  // outcome is never called, so only the sound remains.
  for (const code of [-1, 4012]) {
    doPay(order, outcome);
    sent.pop()?.answer({ code });
  }
  expect(seen).toEqual(['sound 200196', ['done', true], 'sound 200196']);
});

// Here payOnServer takes the code literally: 0 is true and -1 is false, unlike the -1 in the test
// above.
test('without a live channel the reply is final', () => {
  config.realPay = false;
  for (const code of [0, -1]) {
    doPay(order, outcome);
    sent.pop()?.answer({ code });
  }
  expect(seen).toEqual(['sound 200196', ['done', true], 'sound 200196', ['done', false]]);
});

test('a double tap opens one bill', () => {
  doPay(order, outcome);
  doPay(order, outcome);
  expect(sent).toHaveLength(1);
  sent[0].answer({ code: 0, billNo: 'b7' });
  // The first bill has been answered and paid by now, so the same order can be placed again.
  doPay(order, outcome);
  expect(sent).toHaveLength(2);
});

test('nothing is sold while payment is hidden, or what does not exist', () => {
  // An unknown product plays the sound and then stops, without an outcome. With payment hidden it
  // is the other way round: a notice and false, but no sound.
  doPay({ payId: 9 }, outcome);
  expect(seen).toEqual(['sound 200196']);
  setQuery({ vii: '1' });
  doPay(order, outcome);
  expect(seen.slice(1)).toEqual([
    [1, expect.stringContaining('充值功能'), null],
    ['done', false],
  ]);
  expect(sent).toEqual([]);
});

test('vouchers can pay when there are enough', () => {
  // Three vouchers of the five needed bring a toast, and the order goes on to the channel.
  held = { 137: 3 };
  doPay(order, outcome);
  expect(seen).toEqual(['sound 200196', 'toastNoReplaceDollar']);
  expect(sent).toHaveLength(1);
  // The refusal ends the first order, so that it does not stand in the way of the second.
  sent.pop()?.answer({ code: 4012 });

  // Five vouchers are just enough. The player is asked with 1502, and no request leaves before he
  // confirms.
  held = { 137: 5 };
  doPay(order, outcome);
  expect(seen.at(-1)).toEqual([1502, expect.any(Function)]);
  expect(sent).toEqual([]);
  (seen.at(-1) as [number, () => void])[1]();
  expect(sent).toHaveLength(1);
});

// The pairs sit on both sides of a limit. At 10, product 2 passes after 150 and fails after 151.
// Product 1 is refused at 16 even with nothing spent, passes at 17, and fails there after 350.
// From 19 on, 5000 is no obstacle.
test.each<[age: number, payId: number, paid: number, refusal: string | undefined]>([
  [-1, 3, 0, 'lbCensorPayNoAge'],
  [7, 3, 0, 'lbCensorPayAge8'],
  [10, 2, 150, undefined],
  [10, 2, 151, 'lbCensorPayAge16sum'],
  [16, 1, 0, 'lbCensorPayAge16once'],
  [17, 1, 0, undefined],
  [17, 1, 350, 'lbCensorPayAge18sum'],
  [19, 1, 5000, undefined],
  [1000, 1, 5000, undefined],
])('at %d, product %d after %d this month: %s', (years, payId, sum, key) => {
  const refusal = key && getCStr(key);
  age = years;
  // getMonth counts from 0, hence the 1. Further down, (month % 12) + 1 gives a different month
  // that is still valid: 5 becomes 6 and 12 becomes 1.
  const month = getServerDate().getMonth() + 1;
  remote.init({ stat: { payM: { m: month, sum } } });
  doPay({ payId }, outcome);
  // Entry 0 is the sound, so entry 1 is the refusal, or undefined when the order goes through.
  expect([seen[1], sent.length]).toEqual([refusal, refusal ? 0 : 1]);

  // what was paid in another month does not count
  remote.init({ stat: { payM: { m: (month % 12) + 1, sum } } });
  seen = [];
  doPay({ payId }, outcome);
  // Only a refusal for the monthly sum disappears in another month; one for the age or for a
  // single price stays.
  expect(seen[1]).toBe(key?.endsWith('sum') ? undefined : refusal);
});
