/** The numbers of the world as one: what docs/world.md plans for a newcomer's first week, somebody has to live through. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { lettersOf } from '#server/letters';
import { Diligent } from './diligent.ts';
import { sumOf } from './ledger.ts';
import { playWeek, type Session } from './week.ts';

let me: Diligent;
let sessions: Session[];

// The week is played once, and the tests below read the same player and sessions, so none of them
// may change him. The limit is 15 minutes.
beforeAll(async () => {
  me = await Diligent.arrive();
  sessions = await playWeek(me);
}, 900_000);
afterAll(() => me.leave());

test('he rises as fast as planned: neither stuck nor rich', () => {
  const planned: [day: number, least: number, most: number][] = [
    [1, 22, 26],
    [2, 26, 31],
    [3, 29, 32],
    [4, 31, 33],
    [5, 32, 35],
    [6, 33, 36],
    [7, 34, 37],
  ];
  // The level at the end of the day's last session counts; a day without a session gives 0 and
  // falls below its range. Both ends of a range are allowed.
  const levels = planned.map(([day]) => sessions.findLast((session) => session.day === day)?.level ?? 0);
  expect(planned.filter(([, least, most], i) => levels[i] < least || levels[i] > most).map(([day]) => day)).toEqual([]);
  expect(me.faults).toEqual([]);
});

test('in the first two hours something new comes every few minutes, and one building at a time', () => {
  const news = me.diary.filter(({ minutes }) => minutes <= 120).map(({ minutes }) => minutes);
  // The closing 120 measures the silence after the last entry too: entries at 5 and 20 minutes
  // give gaps of 5, 15 and 100.
  const gaps = [...news, 120].map((minutes, i) => minutes - (news[i - 1] ?? 0));
  expect(Math.max(...gaps)).toBeLessThan(25);
  expect(me.diary.filter(({ buildings }) => buildings > 1)).toEqual([]);
});

test('whoever is stuck before a fortress has other things to do, and each session finds something ready', () => {
  for (const { day, minutes, won, gave } of sessions) {
    const others = gave.filter((source) => !['stages', 'loot', 'growth', 'summons'].includes(source));
    // At least six other sources after a victory on the stages, at least eight without one.
    expect(others.length, `day ${day}, ${minutes} min`).toBeGreaterThan(won.stages ? 5 : 7);
  }
  expect(lettersOf(me.player).size).toBeLessThan(25);
});

test('what comes every day keeps to its budget, once the first gifts are behind him', () => {
  const modes = ['arena', 'guild', 'lanterns', 'league', 'maze', 'tower', 'training ladders', 'world boss', 'abyss'];
  const events = me.ledger.sources().filter((source) => source.startsWith('event '));
  // Gold and heroExp are each summed over days 4 to 7 and the given sources; the larger sum is
  // divided by the four days: 16 and 8 give 4.
  const daily = (sources: string[]) => {
    const { gold, heroExp } = sumOf([4, 5, 6, 7].flatMap((day) => sources.map((source) => me.ledger.of(day, source))));
    return Math.max(gold, heroExp) / 4;
  };
  expect(daily(modes)).toBeLessThan(5);
  expect(daily(events)).toBeLessThan(2);
  expect(daily(['loot', 'fast loot', 'taxes', 'exchanges', 'tasks'])).toBeLessThan(45);
});
