/*
 * Drives LocalDB with a fetch that only notes its keys and its `done`, so that each test chooses
 * when and in which order answers come. Time stands still until `pass` moves it, and `heard` keeps
 * the order in which callbacks ran.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import type { Key } from './batch.ts';
import { LocalDB } from './localDB.ts';

/** What was fetched, and how to answer it. */
let fetches: { keys: Key[]; done: (records: unknown) => void }[];
let players: LocalDB<{ name: string }>;
/** who was called back */
let heard: string[];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance', 'Date'] });
  fetches = [];
  heard = [];
  players = new LocalDB((keys, done) => fetches.push({ keys, done }), 'userId');
});

afterEach(() => {
  clock.reset();
  vi.useRealTimers();
});

/**
 * The faked time moves first, so that the one advance of the clock finds the timers that have come
 * due.
 */
function pass(ms: number): void {
  vi.advanceTimersByTime(ms);
  clock.advance();
}

/**
 * An age of -1 takes any record, however old.
 */
const ask = (name: string, keys: Key[], maxAge = -1) => players.request(keys, maxAge, () => heard.push(name));

const fetched = () => fetches.map(({ keys }) => keys);

/** Answers a fetch with a record for each key. */
const answer = (at: number) => fetches[at].done(fetches[at].keys.map((key) => ({ name: `player ${key}` })));

test('what is asked in one moment is fetched together, and once', () => {
  for (const key of ['a', 'b', 'a', 'c']) ask(key, [key]);
  pass(99);
  expect(fetched()).toEqual([]);
  pass(2);
  expect(fetched()).toEqual([['a', 'b', 'c']]);
  answer(0);
  expect(heard).toEqual(['a', 'b', 'a', 'c']);
  expect(players.get('b')).toMatchObject({ name: 'player b', userId: 'b' });
  ask('known', ['a', 'b']);
  ask('nobody', []);
  expect(heard.slice(4)).toEqual(['known', 'nobody']);
});

// At 10 ms the batch is older than its last caller, so it is sent without waiting for the 100 ms.
// "known" has its record already, but joins the batch that holds "c" and hears only with it.
test('a later call takes the waiting keys along at once, even when it has none of its own', () => {
  ask('a', ['a']);
  pass(10);
  ask('b', ['b']);
  expect(fetched()).toEqual([['a', 'b']]);
  answer(0);
  ask('c', ['c']);
  pass(10);
  ask('known', ['a']);
  expect(fetched()).toEqual([['a', 'b'], ['c']]);
  expect(heard).toEqual(['a', 'b']);
  answer(1);
  expect(heard).toEqual(['a', 'b', 'c', 'known']);
});

// The second batch carries only "b" and waits for itself and for the first. Answered first, it
// calls nobody until "a" has come too.
test.each([
  ['in their order', [0, 1], ['first']],
  ['the other way round', [1, 0], []],
])('who waits for keys of two fetches hears after both: %s', (_, [one, other], early) => {
  ask('first', ['a']);
  pass(101);
  ask('both', ['a', 'b']);
  pass(101);
  expect(fetched()).toEqual([['a'], ['b']]);
  answer(one);
  expect(heard).toEqual(early);
  answer(other);
  expect(heard).toEqual(['first', 'both']);
});

test('records grow old', () => {
  ask('a', ['a']);
  pass(101);
  answer(0);
  // The record is 59 s old here and 61 s after the next pass, on either side of the limit of 60.
  pass(59_000);
  expect(players.check('a', 60)).toBe(true);
  pass(2000);
  expect([players.check('a', 60), players.check('a', 0)]).toEqual([false, true]);
  players.clear();
  expect(players.check('a', 0)).toBe(false);
});

test.each([
  ['fails', () => fetches[0].done(undefined)],
  ['has the wrong length', () => fetches[0].done([])],
  ['never comes', () => pass(25_000)],
  ['is lost with the session', () => players.letGo()],
])('an answer that %s leaves no record, and the keys can be asked for again', (_, happen) => {
  players.setDefault({ name: 'loading' });
  ask('a', ['a']);
  pass(101);
  happen();
  expect(heard).toEqual(['a']);
  expect([players.get('a').name, players.get('a', false)]).toEqual(['loading', undefined]);
  ask('again', ['a']);
  pass(101);
  expect(fetched()).toEqual([['a'], ['a']]);
  // The first batch is settled, so its answer must neither store a record nor release the second
  // request for the same key.
  answer(0);
  expect(heard).toEqual(['a']); // too late
  answer(1);
  expect(heard).toEqual(['a', 'again']);
});
