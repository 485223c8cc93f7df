import { afterEach, expect, test, vi } from 'vitest';
import { def } from '#framework/def';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { logIn, logOut } from '#player/fakeLogin';
import { enterFirst } from './welcome.ts';

/** What was shown, in order. */
let shown: unknown[];

/** A player at a level, who has these activities. */
function arrive(
  level: number,
  activities: Record<number, object> = {},
  userData = {},
  answered = [def.openFirstRecharge, def.OPEN_SERVER_RANK],
): void {
  logIn({ remote: { level }, userData });
  shown = [];
  const firstRecharge = { hasRechagre: new DataSource(false), showNext: () => false };
  Object.assign(kuser, { firstRecharge });
  // An event without a listener here counts as having no screen, so the list of answered events
  // decides which welcomes can appear at all.
  for (const event of answered) addEventListener(event, () => shown.push(event));
  const base = { open: new DataSource(true), state: 2, checkTodayNoOpen: () => true };
  const found = Object.entries(activities).map(([id, own]) => {
    // The length after the push is above 0, so this returns true, as a display that succeeded
    // does.
    const show = () => shown.push(id) > 0;
    // The own fields come last and override the defaults, which describe an open, running activity
    // not yet seen today.
    return [id, { ...base, openPanel: show, invokeDisplay: show, ...own }] as const;
  });
  Object.assign(kuser.activityMan, { getActivity: (id: number) => Object.fromEntries(found)[id] });
}

const hasPaid = () => {
  kuser.firstRecharge.hasRechagre.value = true;
};

afterEach(() => {
  logOut();
  vi.restoreAllMocks();
});

test('the first recharge is offered from level 20 on, once a day', () => {
  // 19 is just below the default minimum level of 20, so enterFirst gives up before it looks at
  // any offer.
  arrive(19);
  expect([enterFirst(), shown]).toEqual([false, []]);
  logOut();
  arrive(20);
  expect([enterFirst(), shown]).toEqual([true, [def.openFirstRecharge]]);
  logOut();
  const offered = (time: number) => ({ popFirstRechargeTime: time, popFirstRechargeCount: 1 });
  arrive(20, {}, offered(getServerTime()));
  expect([enterFirst(), shown]).toEqual([false, []]);
  logOut();
  // The count is still 1 but belongs to yesterday, so it does not hold the offer back.
  arrive(20, {}, offered(getServerTime() - OneDay));
  expect(enterFirst()).toBe(true);
});

test('who has paid sees what follows the first recharge once, then the ranking of the realm', () => {
  arrive(30, { 29: {} });
  hasPaid();
  // True for one call, then the original is back, which returns false and lets the next call reach
  // the ranking. The mock pushes nothing, hence the empty list at first.
  vi.spyOn(kuser.firstRecharge, 'showNext').mockReturnValueOnce(true);
  expect([enterFirst(), shown]).toEqual([true, []]);
  expect([enterFirst(), shown]).toEqual([true, [def.OPEN_SERVER_RANK]]);
  // Once this mark is set, enterFirst stops at its first line, although the ranking would still be
  // due.
  kuser.hasShowAct = true;
  expect(enterFirst()).toBe(false);
});

test('what nobody shows keeps no other welcome back, and is not counted as seen', () => {
  const checkTodayNoOpen = vi.fn(() => true);
  // Nobody answers either event, so the unpaid first recharge is passed over, and the ranking is
  // dropped before its daily check is asked.
  arrive(30, { 29: { checkTodayNoOpen } }, {}, []);
  const carnival = { invokeDisplay: () => shown.push('carnival') > 0 };
  Object.assign(kuser.activityMan, { activityTypeDict: { carnival: [carnival] } });
  expect([enterFirst(), shown, checkTodayNoOpen.mock.calls]).toEqual([true, ['carnival'], []]);
});
