/*
 * Runs the merchant's manager against a faked clock, with a login at noon that gives him ten
 * minutes. Time moves only when a test advances the clock and then calls timer.onUpdate. Both
 * tests log out themselves, so the cleanup restores just the watch and the clocks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { describeLive, watchLive } from '#engine/live';
import { kuser } from '#framework/kuser';
import { localTimeZone, OneMinute, setServerTime } from '#framework/time/serverTime';
import { timer } from '#framework/time/timer';
import { logIn, logOut } from '#player/fakeLogin';
import { SecretMerchantManager } from './secretMerchantManager.ts';

const NOON = Date.UTC(2027, 4, 3, 12);
const until = (minutes: number) => ({ hideShop: { lifeTs: NOON + minutes * OneMinute } });

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  setServerTime(NOON, 0);
  timer.onUpdate();
  watchLive(true);
  logIn({ remote: until(10), managers: { 'battle.SecretMerchantManager': SecretMerchantManager } });
});
afterEach(() => {
  watchLive(false);
  vi.useRealTimers();
  setServerTime(Date.now(), localTimeZone);
});

test('he leaves by himself when his time is up, which the server may put off', () => {
  const isThereAfter = (minutes: number) => {
    vi.advanceTimersByTime(minutes * OneMinute);
    timer.onUpdate();
    return kuser.open.secretMerchant?.value;
  };
  expect(isThereAfter(9)).toBe(true);
  kuser.remote.receive(until(20));
  // The minutes add up: 9 and 10 make 19, past the first end at 10 but before the new one at 20,
  // so the old timeout must be gone. Another 1.01 makes 20.01, just too late.
  expect([isThereAfter(10), isThereAfter(1.01)]).toEqual([true, false]);
  logOut();
});

test('nobody waits for him after the logout', () => {
  logOut();
  expect(describeLive().filter((left) => left.includes('secretMerchantManager'))).toEqual([]);
});
