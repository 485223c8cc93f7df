/*
 * Covers two small favours: the daily share with its pause and limit, and the questionnaire that
 * is rewarded once. Each test gets a visit of its own and a clock that stands still unless the
 * test moves it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { type Visit, visitAs } from '#server/testing';
import { VERSION } from '#social/channel/questions';

const TEN = Date.UTC(2027, 0, 5, 2);
let now: number;
let visit: Visit;

beforeEach(async () => {
  // Set back before the visit begins, as the first test leaves the clock more than a day ahead.
  now = TEN;
  visit = await visitAs('midway', { now: () => now });
});
afterEach(() => visit.end());

test('three shares a day bring something, an hour apart', async () => {
  const share = async (pause: number) => {
    now += pause;
    return (await visit.guest.ask(route.dailyShare, {})).code;
  };
  // The refused try doesn't start the hour again: one millisecond later the full hour since the
  // first share is over.
  expect([await share(0), await share(OneHour - 1), await share(1)]).toEqual([0, code.SHARE_TIME_LIMIT, 0]);
  // The last one waited long enough and fails only because three were already made.
  expect([await share(OneHour), await share(OneHour)]).toEqual([0, code.SHARE_REWARD_LIMIT]);
  now += OneDay;
  await visit.guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
  expect([await share(0), visit.document.dailyShare?.count]).toEqual([0, 1]);
});

test('answers are thanked for once, when they can be right and none is missing', async () => {
  const good = { 1: [2], 2: [0, 3, 11], 3: [], 4: '', 5: '13800000000' };
  // Each of these spoils a single answer of the good set, so a refusal can have only that cause.
  const wrong = [
    { ...good, 1: [] }, // it has to be there
    { ...good, 1: [0, 1] },
    { ...good, 2: [0, 1, 2, 3] },
    { ...good, 2: [1, 1] },
    { ...good, 2: [12] },
    { ...good, 4: '长'.repeat(61) },
    { ...good, 5: [1] },
  ];
  const give = async (ask: object, version = VERSION) =>
    (await visit.guest.ask(route.studyNeeds, { ask, version })).code === 0;
  // The answers are passed as the message, so a failure shows which set got through.
  for (const ask of wrong) expect(await give(ask), JSON.stringify(ask)).toBe(false);
  // The refused attempts before, including the one with another version, don't use up the single
  // reward.
  expect([await give(good, 2), await give(good), await give(good)]).toEqual([false, true, false]);
});
