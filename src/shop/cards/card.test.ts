/*
 * Logs a fake player in with Card as a manager and checks its answers, its dots and its forwarding
 * against records given as remote data. The server clock is put to a fixed noon before each test
 * and moves on when a test advances the faked performance clock. Dots follow the records that
 * remote receives, while the end of a card is noticed through a timeout that timer.onUpdate has to
 * run.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { def } from '#framework/def';
import { addEventListener, dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { localTimeZone, OneDay, OneHour, setServerTime } from '#framework/time/serverTime';
import { timer } from '#framework/time/timer';
import { logIn, logOut } from '#player/fakeLogin';
import { Card } from './card.ts';

const NOON = Date.UTC(2027, 4, 3, 12);
const enter = (remote: object = {}) => logIn({ remote, managers: { 'campaign.Card': Card } });

beforeEach(() => {
  // Just performance is faked: advancing it moves the server clock, while Date.now stays real for
  // the reset in afterEach.
  vi.useFakeTimers({ toFake: ['performance'] });
  setServerTime(NOON, 0);
  timer.onUpdate();
});
afterEach(() => {
  logOut();
  vi.useRealTimers();
  setServerTime(Date.now(), localTimeZone);
});

// The answers fit a period of seven days for card 12. With 10.5 days left the surplus rounds up to
// 11, and 3.5 days of the running period are gone, so today is its day 4.
test.each([
  ['never bought', {}, [false, false, 0, true, undefined]],
  ['that ends now', { endTime: NOON }, [false, true, 0, true, 1]],
  ['that has run out', { endTime: NOON - 1 }, [false, true, 0, true, undefined]],
  ['bought today', { endTime: NOON + 7 * OneDay, last: NOON - OneHour }, [true, true, 7, false, 1]],
  ['of a server whose clock is ahead', { endTime: NOON + 7 * OneDay + 900 }, [true, true, 7, true, 1]],
  ['in its last moments', { endTime: NOON + 900 }, [true, true, 1, true, 7]],
  ['renewed early', { endTime: NOON + 10.5 * OneDay }, [true, true, 11, true, 4]],
  ['claimed last night', { endTime: NOON + OneDay, last: NOON - 12 * OneHour - 1 }, [true, true, 1, true, 7]],
])('a card %s', (_, record, answers) => {
  const { card } = enter({ card: { 12: record } });
  expect([
    card.hasCard(12),
    card.hasCardEver(12),
    card.getSurplusDays(12),
    card.couldClaimTodayReward(12),
    card.getMonthCardDay(12),
  ]).toEqual(answers);
});

test('the dot of an offer is lit until it is looked at, then for each gift that waits', () => {
  const { card, redot, remote } = enter();
  const dots = () => [redot.monthCard3?.value, redot.monthCardCombine?.value];
  expect(dots()).toEqual([1, 2]);
  card.setCardRead(14);
  card.setCardRead(7); // has no such mark
  expect(dots()).toEqual([0, 1]);
  remote.receive({ card: { 14: { endTime: NOON + OneDay } } });
  expect(dots()).toEqual([1, 2]);
  remote.receive({ 'card.14.last': NOON });
  expect(dots()).toEqual([0, 1]);

  // The second login brings no card, so the dot is that of an offer again; 0 shows that the mark
  // was kept in local data.
  logOut();
  enter();
  expect(kuser.redot.monthCard3?.value).toBe(0);
  logOut();
  vi.advanceTimersByTime(OneDay);
  enter();
  expect(kuser.redot.monthCard3?.value).toBe(1);
});

test('the explore card calls for all that waits, until it runs out', () => {
  const { redot, remote } = enter({
    card: { 7: { endTime: NOON + OneDay } },
    counter: { today: {}, cardRwardNum: { 7: 2 } },
    questExplore: { 1: [10], 2: [3], 3: [-1] },
  });
  // Two gifts from the counter and quest 1, which has reached its count. Quest 2 falls short, and
  // -1 stands for a quest already claimed.
  expect(redot.exploreCard?.value).toBe(3);
  // The renewal has to move the timeout too: the first frame passes the old end and keeps 3, the
  // second passes the new one and gives 0.
  remote.receive({ 'card.7.endTime': NOON + 2 * OneDay });
  const frameAfter = (time: number) => {
    vi.advanceTimersByTime(time);
    timer.onUpdate();
    return redot.exploreCard?.value;
  };
  expect([frameAfter(OneDay + 1), frameAfter(OneDay)]).toEqual([3, 0]);
});

test('who needs a card is sent to its offer', () => {
  enter();
  const opened: unknown[] = [];
  addEventListener(def.OPEN_CARDS, (...args: unknown[]) => opened.push(args));
  // Card 16 has no entry among the offers, so the event is dropped.
  dispatchEvent(def.OPEN_BUY_CARD, 16);
  expect(opened).toEqual([]);
  dispatchEvent(def.OPEN_BUY_CARD, 7);
  expect(opened).toEqual([[3, undefined]]);
});
