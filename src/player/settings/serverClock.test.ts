/*
 * Checks the server clock's text for one fixed instant under several zones. Language and server
 * time are shared by the whole program, so both are put back after each case.
 */
import { afterEach, expect, test } from 'vitest';
import { pub } from '#framework/pub';
import { localTimeZone, setServerTime } from '#framework/time/serverTime';
import { serverClock } from './serverClock.ts';

const languageBefore = pub.language;

afterEach(() => {
  pub.language = languageBefore;
  setServerTime(Date.now(), localTimeZone);
});

// Zones are minutes west of UTC. The instant is 01:05 UTC, so 240 gives 21:05 of the day before
// and -330 gives 06:35.
test.each([
  [-480, '09:05:00 (UTC+8)'],
  [240, '21:05:00 (UTC-4)'],
  [-330, '06:35:00 (UTC+5:30)'],
])('a player abroad reads the zone of the server: %i', (zone, expected) => {
  pub.language = 'en';
  setServerTime(Date.parse('2020-12-21T09:05:00+08:00'), zone);
  expect(serverClock()).toContain(expected);
});
