/*
 * Tests the player's model from the login to the logout, with a faked clock and a network that
 * records requests and answers none. Each test that needs a player calls logIn with a document,
 * settings or manager classes of its own, and then reads the global kuser. Time moves only through
 * frame, which advances the faked Date and runs the two timers of the program by hand. Requests
 * gather in asked, in the order they were made. The cleanup logs out whoever is still logged in,
 * so that no session reaches into the next test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { countLive, describeLive, watchLive } from '#engine/live';
import { classByName } from '#engine/registry';
import { isAnswered } from '#framework/answered';
import { config } from '#framework/config';
import { addEventListener, when } from '#framework/events';
import { EventCost, evtd } from '#framework/evtd';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { setKex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { getServerEndOfDay } from '#framework/time/serverDay';
import { localTimeZone, setServerTime } from '#framework/time/serverTime';
import { timer } from '#framework/time/timer';
import { network } from '#net/network';
import { route } from '#net/route';
import { logIn, logOut } from '../fakeLogin.ts';
import { weekNumber } from './days.ts';
import { EDITION_OFFERS, waitsFlag } from './editionOffers.ts';

/**
 * Minutes with the sign of Date.getTimezoneOffset: eight hours ahead of UTC is -8 * 60.
 */
const UTC_8 = -480;
/**
 * Months count from 0, so this is 8 May 2024, a Wednesday, at 04:00 UTC, which is 12:00 eight
 * hours further east.
 */
const NOON = Date.UTC(2024, 4, 8, 4); // in the server's zone

/** What was asked of the server, in order. */
let asked: [route: string, payload: { value?: unknown } | undefined][];

beforeEach(() => {
  // Only Date and performance are faked. Timers of the program itself run when frame calls them.
  vi.useFakeTimers({ toFake: ['performance', 'Date'], now: NOON });
  setServerTime(NOON, UTC_8);
  timer.onUpdate();
  asked = [];
  vi.spyOn(network, 'request').mockImplementation(
    (name, payload) => void asked.push([name, payload as { value?: unknown }]),
  );
});

// The logout comes first, while the network is still mocked and the time still faked; after the
// restoring it would run against the real ones.
afterEach(() => {
  if (kuser.isLoggedIn) logOut();
  clock.reset();
  vi.restoreAllMocks();
  vi.useRealTimers();
  setServerTime(Date.now(), localTimeZone);
});

/** One frame after so much time. */
function frame(ms: number): void {
  vi.advanceTimersByTime(ms + 1); // sums of fractions fall short of what they should be
  timer.onUpdate();
  clock.advance();
}

const syncs = () => asked.filter(([name]) => name === route.sync).length;

test('managers are made in their order, begun at once where they want it, and there when the login is told', () => {
  const made: unknown[] = [];
  const manager = (name: string) =>
    class {
      /**
       * Notes the name, the arguments and whether the level board is already a property of kuser,
       * which shows at what point of the building each manager is made.
       */
      constructor(...args: unknown[]) {
        made.push([name, ...args, 'levelBoard' in kuser]);
      }
      lazyInit = () => made.push('lazyInit');
      onCreate = () => made.push('onCreate');
    };
  addEventListener(evtd.LOGIN, () => made.push('login'));
  const names = ['com.LeaderBoard', 'campaign.ActivityMan', 'guide.UnlockManager', 'inventory.Inventory'];
  logIn({ managers: Object.fromEntries(names.map((name) => [name, manager(name)])) });
  // The order is that of the model, not of the list above: the leader board is named first there
  // and made third.
  expect(made.slice(0, 3)).toEqual([
    ['guide.UnlockManager', false],
    ['inventory.Inventory', false],
    ['com.LeaderBoard', 'level', false],
  ]);
  // By the last board, levelBoard has been set on kuser. onCreate follows the login event because
  // User calls it on the unlock manager from #begin.
  expect(made.slice(-3)).toEqual([['com.LeaderBoard', 'killGeneral_2', true], 'login', 'onCreate']);
  expect(asked).toEqual([[route.loginAck, {}]]);
});

test('one manager that fails keeps nobody out of the game', () => {
  // The first constructor throws, so kuser gets no "levy"; the manager after it is still made and
  // the login is completed.
  const managers = {
    'levy.LevyManager': class {
      constructor() {
        throw new Error('a damaged document');
      }
    },
    'ktrain.Training': class {},
  };
  vi.spyOn(console, 'error').mockImplementation(() => {});
  logIn({ managers });
  expect([kuser.isLoggedIn, 'levy' in kuser, 'training' in kuser]).toEqual([true, false, true]);
});

test('the minutes of a session', () => {
  const ticks = vi.fn();
  logIn({ userData: { onlineMinus: 97 } });
  addEventListener(EventCost.updateTickMinus, ticks);
  // The first tick comes by callTwiceLater, so it needs two frames. It tells the event but counts
  // no minute.
  frame(1);
  frame(1);
  expect(ticks).toHaveBeenCalledOnce();
  const minutes = Array.from({ length: 11 }, () => {
    frame(60_000);
    return syncs();
  });
  // The tick of the login is step 0 and syncs nothing. The minutes are steps 1 to 11, and steps 1,
  // 4, 7 and 10 leave a remainder of 1 when divided by 3, so each of them adds a sync.
  expect(minutes).toEqual([1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 4]);
  // Counting goes on from the stored 97 through 98 and 99; the nine minutes after that are not
  // stored.
  expect(kuser.userData.onlineMinus).toBe(99);
});

test("the server's day changes a few seconds late, and whoever hears of it sees the new one", () => {
  const day = 86_400_000;
  logIn({ remote: { openTime: NOON - 3 * day }, createTime: NOON - day });
  const days = () => [kuser.dsCreateDay.value, kuser.openDay, kuser.dsOpenDay.value, kuser.openWeek];
  const heard: unknown[] = [];
  addEventListener(evtd.SERVER_NEXT_DAY, () => heard.push(days(), syncs()));
  // Created one day ago means day 2, opened three days ago means day 4. The realm opened on Sunday
  // 5 May, so Wednesday is already in its second week.
  expect(days()).toEqual([2, 4, 4, 2]);
  // This ends 4991 ms after the server's midnight, just short of the smallest delay of five
  // seconds.
  frame(getServerEndOfDay() - NOON + 4990);
  expect(heard).toEqual([]);
  frame(15_000);
  expect(heard).toEqual([[3, 5, 5, 2], 1]);
  frame(day);
  // Each change of day adds two entries, the days and the number of syncs, so two changes make
  // four.
  expect(heard).toHaveLength(4);
});

// Weeks begin on Monday. For a realm opened on Monday the 6th, day 7 is a Sunday in week 1 and day
// 8 starts week 2; for one opened on Sunday the 5th, day 2 starts week 2. Days before the opening
// give week 1.
test.each([
  ['a Monday', 6, [1, 7, 8, 15], [1, 1, 2, 3]],
  ['a Sunday', 5, [1, 2, 8, 9], [1, 2, 2, 3]],
  ['a day to come', 9, [0, -3], [1, 1]],
])('the weeks of a realm that opens on %s', (_, date, days, weeks) => {
  const begin = Date.UTC(2024, 4, date, 4);
  expect(days.map((day) => weekNumber(begin, day))).toEqual(weeks);
});

test('settings are sent when they change, objects always', () => {
  logIn({ userData: { kept: null } });
  // Drops the requests of the login, so that only the settings are compared.
  asked = [];
  const list = [1];
  for (const value of [5, 5, '5', list, list]) kuser.setData('key', value);
  kuser.setOpenAnimData('a');
  kuser.setOpenAnimData('b', 2);
  // The second 5 is not sent, while '5' is, since the comparison is strict. The same list goes out
  // twice. The second animation is merged with the first.
  expect(asked.map(([, payload]) => payload?.value)).toEqual([5, '5', list, list, { a: true }, { a: true, b: 2 }]);
  expect(kuser.getOpenAnimData('c')).toBe(false);
  // A stored null counts as a value and wins over the fallback; only a missing key gets it.
  expect([kuser.getData('kept', 1), kuser.getData('none', 1), kuser.getData('none')]).toEqual([null, 1, undefined]);
});

test('calls for later run together at the end of the frame, one that fails too', () => {
  logIn();
  const seen: string[] = [];
  const see = (name: string) => seen.push(name);
  kuser.setCallLater(see, null, 'a');
  // Queues another call and then throws. The new call has to wait for the next frame, and the call
  // behind this one still has to run.
  kuser.setCallLater(() => {
    kuser.setCallLater(see, null, 'next frame');
    throw new Error('in a feature');
  });
  kuser.setCallLater(see, null, 'a');
  expect(seen).toEqual([]);
  frame(1);
  // Both are there: equal calls are not merged, and the error between them stopped nothing.
  expect(seen).toEqual(['a', 'a']);
  frame(1);
  expect(seen).toEqual(['a', 'a', 'next frame']);
});

test('the building that opens next', () => {
  replaceTable('entry', { Tower: { 1: { id: 1, functionOpen: 10 }, 2: { id: 2, functionOpen: 11 }, 3: { id: 3 } } });
  changeRow('functionOpen', 10, { type: 1, count: 30 });
  changeRow('functionOpen', 11, { type: 1, count: 20 });
  logIn({ remote: { level: 5 } });
  // At level 5 the building for level 20 is nearest, so 2. At 20 that one is open already and 1
  // follows at 30. At 30 nothing is left. Building 3 has no rule and never counts.
  const seen = [5, 20, 30].map((level) => {
    kuser.remote.apply({ level });
    return kuser.nearOpen.value;
  });
  expect(seen).toEqual([2, 1, -1]);
});

test('a VIP level is told at the login and when it changes', () => {
  const heard = vi.fn();
  when(evtd.VIP_UPDATE, heard);
  logIn();
  expect(heard).toHaveBeenCalledTimes(1);
  kuser.remote.apply({ vip: 3 });
  expect(heard).toHaveBeenCalledTimes(2);
});

test.each([
  ['share', 'kexSDK.PanelShare'],
  ['follow', 'kexSDK.PanelFollow'],
  ['color_sign', 'kexSDK.PanelFollow2'],
  ['sendDesktop', 'kexSDK.PanelSendDesktop'],
])('"%s" has an answer where its panel exists', (event, panel) => {
  logIn();
  // Compared with the registry instead of a fixed answer, so the test holds with and without the
  // panels registered.
  expect(isAnswered(event)).toBe(classByName(panel) !== undefined);
});

test('what an edition offers takes turns: first what can be done with, then day by day what stays', () => {
  const offered = ['support_fb_share', 'support_assess', 'support_chat_group'];
  const isThere = (feature: string) => offered.includes(feature);
  setKex({ is_available: isThere, is_available_IDCard: () => false, invoke_inst() {} } as never);
  // The SDK is on only for the login, because the offers are asked for then. What follows works on
  // the sources made there.
  config.useSdk = true;
  const shown = () =>
    EDITION_OFFERS.filter((offer) => kuser.open[offer]?.value && !kuser.open[waitsFlag(offer)]?.value);
  logIn({ remote: { level: 30 } });
  config.useSdk = false;
  setKex(null as never);
  // assess is open at level 30 with sendDesktop unset, and the lasting offers wait behind it.
  expect(shown()).toEqual(['assess']);
  kuser.remote.apply({ sendDesktop: true });
  const days = [1, 2, 3].map((day) => {
    kuser.dsCreateDay.value = day;
    return shown();
  });
  // With assess gone, fbShare and chatGroup take turns in that order: day 1 gives 1 % 2 = 1, the
  // second; day 2 gives 0, the first.
  expect(days).toEqual([['chatGroup'], ['fbShare'], ['chatGroup']]);
});

test('a session leaves nothing behind', () => {
  const ended: string[] = [];
  const manager = (name: string) =>
    class {
      destroy = () => ended.push(name);
    };
  watchLive(true);
  const names = ['store.StoreManager', 'campaign.ActivityMan'];
  logIn({ managers: Object.fromEntries(names.map((name) => [name, manager(name)])) });
  kuser.setCallLater(() => ended.push('later'));
  expect(countLive()).not.toEqual({});
  logOut();
  // Two frames give the queued call and the delayed first tick their chance to run; "later" must
  // not turn up in ended.
  frame(1);
  frame(1);
  // The managers end in an order of the model's own, not in that of the list above.
  expect(ended).toEqual(['campaign.ActivityMan', 'store.StoreManager']);
  expect(describeLive()).toEqual([]);
  expect(kuser.isLoggedIn).toBe(false);
  watchLive(false);
});
