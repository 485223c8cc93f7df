/*
 * Runs `decode` on hand-written short forms, then on the output of `encode`, and last on records
 * that are broken wholly or in part. `unit` and `wire` build a small record that passes `faultOf`,
 * so that each test changes only what it is about. `decode` works in place, so the tests look at
 * the record they passed in as well as at the answer.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { config } from '#framework/config';
import { decode } from './decode.ts';
import { encode } from './encode.ts';
import type { BattleEvent, BattleRecord, UnitRecord } from './record.ts';

const unit = (sid: number, fields: Partial<UnitRecord> = {}): UnitRecord => ({
  sid,
  hid: 630_012,
  pos: 0,
  hp: 100,
  hpMax: 100,
  ...fields,
});

/**
 * `fields` is spread last and can replace any part. Both units stand at position 0, which is
 * allowed because places are compared within one army.
 */
const wire = (entries: unknown[], fields: object = {}) => ({
  init: { armies: [[unit(1)], [unit(2)]] },
  rounds: [[4, entries]],
  dict: [] as number[],
  win: true,
  ...fields,
});

const eventsOf = (record: BattleRecord) => record.rounds?.flatMap(({ evts }) => evts);

afterEach(() => {
  config.debug = false;
  vi.restoreAllMocks();
});

test('entries of several events, and those with places left out', () => {
  const entries = [
    [1, 5, 9, 6, null],
    [98, 7, 3, 12, 14],
    [99, 4, 20],
    [10, 4, 20],
    [4, 2, 8],
  ];
  const record = wire(entries);
  expect(decode(record)).toBe(record);
  const events = [
    { evt: 1, src: 5, tar: 9 },
    { evt: 1, src: 6, tar: null },
    { evt: 3, src: 7, id: 3, tar: 12 },
    { evt: 6, id: 3, tar: 12 },
    { evt: 3, src: 7, id: 3, tar: 14 },
    { evt: 6, id: 3, tar: 14 },
    { evt: 10, tar: 4, val: 20, skill: false },
    { evt: 10, tar: 4, val: 20, skill: true },
    { evt: 4, src: 2, tar: 8 },
  ];
  expect(record.rounds).toEqual([{ id: 4, evts: events }]);
  // The second call has to stop at the mark, since the rounds are no longer in the short form.
  expect(decode(record).rounds).toEqual([{ id: 4, evts: events }]);
});

test('the dictionary stands for skills and effects, and for nothing else', () => {
  // Only one value of each entry is looked up: the `id` 1 becomes 602 and the `effect` 0 becomes
  // 501, while the same numbers as `src`, `tar`, `typ` or `val` stay.
  const entries = [
    [2, 0, 1],
    [8, 0, 1, 0, 1, 1],
  ];
  expect(eventsOf(decode(wire(entries, { dict: [501, 602] })))).toEqual([
    { evt: 2, src: 0, id: 602 },
    { evt: 8, tar: 0, typ: 1, effect: 501, src: 1, val: 1 },
  ]);
});

test('what is encoded comes back the same, ids that look like places included', () => {
  const hit = (effect: number, val: number): BattleEvent => ({ evt: 8, tar: 2, typ: 1, effect, src: 1, val });
  // 501 occurs five times and 602 three times, so they take places 0 and 1. The ids 0, 1 and 3
  // occur once but would be read as places, so they follow: the dictionary is `[501, 602, 0, 1,
  // 3]`. The 3 gets in only because 0 and 1 have made the list four long.
  const events: BattleEvent[] = [
    { evt: 1, src: 1, tar: 2 },
    { evt: 1, src: 2, tar: null },
    { evt: 2, src: 1, id: 0 },
    { evt: 2, src: 1, id: 1 },
    { evt: 2, src: 1, id: 3 },
    { evt: 3, src: 1, id: 501, tar: 2 },
    { evt: 6, id: 501, tar: 2 },
    { evt: 3, src: 1, id: 501, tar: 3 },
    { evt: 3, src: 1, id: 501, tar: 4 },
    { evt: 6, id: 501, tar: 3 },
    { evt: 7, id: 602, tar: 2 },
    hit(602, 0),
    hit(602, 12),
    { evt: 9, tar: 2, val: 3 },
    { evt: 10, tar: 2, val: 5, skill: true },
    { evt: 10, tar: 2, val: 5, skill: false },
    { evt: 4, src: 1, tar: 2, flag: 1 },
    { evt: 5, win: true, type: 0 },
  ];
  const record = { init: { armies: [[unit(1)], [unit(2)]] }, rounds: [{ id: 3, evts: events }], win: true };
  // The trip through JSON also parts the sent form from `record`, whose `init` `encode` hands on
  // as it is.
  const sent = JSON.parse(JSON.stringify(encode(record as BattleRecord)));
  // The first effect has one target and its buff follows, so both share code 98. The next one has
  // two targets, so its buff needs an entry of its own.
  expect(sent.rounds[0][1].slice(4, 8)).toEqual([
    [98, 1, 0, 2],
    [3, 1, 0, 3, 4],
    [6, 0, 3],
    [7, 1, 2],
  ]);
  expect(eventsOf(decode(sent))).toEqual(events);
});

test('a broken record keeps nothing but who has won, and is told of once', () => {
  config.debug = true;
  const told = vi.spyOn(console, 'error').mockImplementation(() => {});
  const round = [4, [[2, 1, 1]]];
  // Each has one fault for `faultOf`, such as code 11, which the short form does not take, or tick
  // 36001, one past the last.
  const broken: unknown[] = [
    { win: true },
    wire([[2, 1, 1], 7]),
    wire([[77, 1]]),
    wire([[11, 1, 5]]),
    wire([[8, 1, 1, 1, 1, 'much']]),
    wire([], { rounds: [round, [0.5, []]] }),
    wire([], { rounds: [round, [36_001, []]] }),
    wire([], { rounds: {} }),
    wire([], { init: { armies: [[unit(1)], [unit(1)]] } }),
    wire([], { init: { armies: [[unit(1, { hp: 'all' as never })], []] } }),
    wire([], { init: null }),
    wire([], { dict: 5 }),
    wire([], { reps: 5 }),
    { reps: [], init: { armies: [7, []] }, win: true },
  ];
  for (const [i, record] of broken.entries()) {
    expect(decode(record), `record ${i}`).toBe(record);
    expect(record, `record ${i}`).toEqual({ init: {}, rounds: [], win: true, decode: true });
  }
  for (const nothing of [undefined, null, 'text', []]) expect(decode(nothing).rounds).toEqual([]);
  // One message for each broken record, and four for the values that are no records at all.
  expect(told).toHaveBeenCalledTimes(broken.length + 4);
});

test('of several fights each is decoded for itself, broken ones too', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const early = decode(wire([[2, 1, 1]]));
  // `early` is decoded already and must pass untouched between raw ones; `{ win: false }` has no
  // rounds and ends up without events.
  const record = { reps: [early, wire([[2, 1, 2]]), { win: false }], win: true };
  const { reps = [], decode: mark } = decode(record);
  expect(mark).toBe(true);
  expect(reps.map(eventsOf)).toEqual([[{ evt: 2, src: 1, id: 1 }], [{ evt: 2, src: 1, id: 2 }], []]);
});

test('who is unknown or has no place of his own is left out, and so are broken statistics', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Unit 3 is unknown and goes first, which leaves position 0 to unit 1. Unit 4 wants the same
  // position and is dropped; unit 5 stands alone at 1.
  const attackers = [unit(3, { hid: 8 }), unit(1), unit(4), unit(5, { pos: 1 })];
  // `att` should hold totals by `sid` and `me` a list, so both extras are deleted while the fight
  // stays.
  const extras = { btInfo: { att: 5 }, teamInfo: { me: 1 } };
  const record = decode(wire([], { init: { armies: [attackers, [unit(2)]] }, ...extras }));
  expect(record.init.armies?.map((army) => army.map(({ sid }) => sid))).toEqual([[1, 5], [2]]);
  expect([record.btInfo, record.teamInfo]).toEqual([undefined, undefined]);
});
