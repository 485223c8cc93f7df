/*
 * Runs a server under a clock that the tests set by hand, and checks the people who fill a realm
 * and the work that is put off until it is due. Each test gets its server from `visitAs`; those
 * that pass `now` as a function can move time by assigning the variable. Requests by the guest
 * give the server occasion to catch up with that time.
 */
import { afterEach, expect, test } from 'vitest';
import { teamPower } from '#content/tables/curves';
import { OneDay, OneHour, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { powersOf } from '../rating.ts';
import { formationRecord, isOnline } from '../records.ts';
import { type Visit, visitAs } from '../testing.ts';
import { isResting, later, often } from './clock.ts';
import { isHere, peopleNear, townOf } from './people.ts';

/**
 * Months count from 0, so this is 5 May, 04:00 UTC, which is 12:00 at UTC+8.
 */
const noon = Date.UTC(2026, 4, 5, 4);
let now = noon;
let visit: Visit | undefined;
// The server and the clock are shared by the whole file, so a test that moved `now` must not pass
// it on to the next.
afterEach(async () => {
  await visit?.end();
  visit = undefined;
  now = noon;
});

test('whoever is looked up has heroes that suit his level, and what he has stays', async () => {
  visit = await visitAs('midway', { now: () => now });
  const { world } = visit.server;
  // Power may differ from the usual by less than 35 percent. Somebody who isn't found has power 0,
  // a deviation of 1, and so fails.
  const rated = [12, 28, 42, 60, 95].map((level) => {
    const player = world.players.get(peopleNear(1, { level }, 300)[0]);
    const power = player ? powersOf(formationRecord(player)).mainPower : 0;
    return [player?.document.level, Math.abs(power / teamPower(level) - 1) < 0.35];
  });
  expect(rated).toEqual([12, 28, 42, 60, 95].map((level) => [level, true]));
  const [{ id }] = townOf(1);
  // A copy, since a change made in place would otherwise alter both sides of the comparison.
  const before = structuredClone(world.players.get(id)?.document);
  world.change(world.players.get(id) as never, (document) => document.level++);
  expect(world.players.get(id)?.document).toEqual(before);
  for (const nobody of ['', '1100000', '1100012', '1199999', '-1', 'x'])
    expect(world.players.get(nobody)).toBeUndefined();
});

test('hundreds live near a level or a power, each with a name of his own', async () => {
  visit = await visitAs('midway');
  const near = peopleNear(1, { power: teamPower(42) }, 300);
  const players = near.map((id) => visit?.server.world.players.get(id)?.document);
  expect(new Set(players.map((document) => document?.nickName)).size).toBe(300);
  // This also catches an id without a player: his level counts as 0, which is 42 away.
  expect(players.every((document) => Math.abs((document?.level ?? 0) - 42) <= 1)).toBe(true);
  const levels = [1, 3].map((zone) => townOf(zone).map(({ level }) => level));
  expect(levels.map((all) => [all.length, Math.min(...all), Math.max(...all)])).toEqual([
    [51, 8, 95],
    [51, 8, 29],
  ]);
});

test('at any hour somebody is there, and nobody always', async () => {
  const hours = Array.from({ length: 24 }, (_, hour) => noon + hour * OneHour);
  const present = hours.map((hour) => townOf(1).filter((person) => isHere(person, hour)).length);
  // At least four at the emptiest hour.
  expect(Math.min(...present)).toBeGreaterThan(3);
  expect(townOf(1).filter((person) => hours.every((hour) => isHere(person, hour)))).toEqual([]);
  visit = await visitAs('midway', { now: () => now });
  const seen = townOf(1).map(({ id }) => isOnline(visit?.server.world.players.get(id) as never, now));
  expect(seen.filter(Boolean)).toHaveLength(present[0]);
});

test('what was due is done in its order, dated as if it had been seen, and of an absence the last day only', async () => {
  const told: [string, number][] = [];
  // The time comes from the world and not from `now`, to show under which date the work was done.
  const tell = (name: string) => told.push([name, visit ? visit.server.world.now() : 0]);
  visit = await visitAs('midway', { now: () => now, isLively: true });
  const { world } = visit.server;
  often('a test', 12 * OneHour, () => tell('often'));
  await visit.guest.ask(route.queryEntry);
  // Whatever the first request set off doesn't count.
  told.length = 0;
  // Put in before the earlier one, so that order by due time differs from order of registration.
  later(world, 2 * OneMinute, () => tell('second'));
  later(world, OneMinute, () => {
    tell('first');
    // Counted from the minute at which its parent was due, it falls at 1.5 minutes, ahead of
    // `second`.
    later(world, OneMinute / 2, () => tell('soon after'));
  });
  now += 10 * OneMinute;
  await visit.guest.ask(route.queryEntry);
  expect(told).toEqual([
    ['first', noon + OneMinute],
    ['soon after', noon + 1.5 * OneMinute],
    ['second', noon + 2 * OneMinute],
  ]);
  told.length = 0;
  now = noon + 5 * OneDay + OneHour;
  await visit.guest.ask(route.queryEntry);
  // Twelve hours lie between the two; the one before them would be 29 hours old, more than a day,
  // and is left out.
  expect(told.map(([, time]) => (now - time) / OneHour)).toEqual([17, 5]);
});

test('with nobody connected the server holds no timer', async () => {
  visit = await visitAs('midway', { isLively: true });
  const { world } = visit.server;
  often('a test', OneHour, () => {});
  await visit.guest.ask(route.queryEntry);
  expect(isResting(world)).toBe(false);
  visit.guest.client.disconnect();
  // Polled, because the server may notice the disconnection only a moment later.
  await expect.poll(() => isResting(world)).toBe(true);
  later(world, OneMinute, () => {});
  expect(isResting(world)).toBe(true);
});
