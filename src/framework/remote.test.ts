/*
 * Pins down which watchers of a mirrored document hear of a patch, in what order, and what the
 * document holds afterwards. Most cases build a mirror with `watch`, send patches through `apply`
 * or `receive`, and compare the pairs of path and value that arrived. Where the lists are compared
 * unsorted, their order matters: what goes away tells while the patch is being written, the rest
 * once it is in. Logged text lands in `lines`, which all cases share and which is emptied before
 * each.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { appendToConsole, consoleCreated } from './log.ts';
import { parsePath } from './remote/path.ts';
import { RemoteObject } from './remote.ts';

const lines: string[] = [];

beforeEach(() => {
  lines.length = 0;
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => lines.push(text));
});

afterEach(() => {
  consoleCreated.fill();
  appendToConsole.fill();
});

/** A mirror of the document, and what the watchers of the paths hear from now on. */
function watch(document: object, ...paths: string[]) {
  const remote = new RemoteObject<unknown>();
  remote.init(document);
  const heard: [path: string, value: unknown][] = [];
  // Asking for a source makes the maps above it, so watching `card.3.endTime` in a document
  // without cards leaves `card: { 3: {} }` in the data.
  for (const path of paths) remote.source(path).addWatch((value) => heard.push([path, value]), false);
  return { remote, heard };
}

// A closing quote ends a part, an opening one does not: `ab'c.d'e` gives `abc.d` and `e`. In
// brackets `parseInt` decides, so ` 7x` is the number 7, while the quoted "0" has been stored as
// text before its bracket closes.
test.each([
  ['card.1.endTime', ['card', '1', 'endTime']],
  ['a[0].b', ['a', 0, 'b']],
  ["a['x.y'].z", ['a', 'x.y', 'z']],
  ['a["0"][ 7x][b c]', ['a', '0', 7, 'b c']],
  ["ab'c.d'e", ['abc.d', 'e']],
  ['..a.', ['a']],
  ['', []],
  ['/', []],
])('reads the path %s', (path, parts) => {
  expect(parsePath(path)).toEqual(parts);
});

test('deleted members tell at once, changed ones and all above them once after the patch', () => {
  const { remote, heard } = watch(
    { counter: { today: { a: 0, b: 5, c: 7 } } },
    ...['/', 'counter', 'counter.today', 'counter.today.a', 'counter.today.b', 'counter.today.c'],
  );
  const seen: unknown[] = [];
  remote.source('counter.today.b').addWatch(() => seen.push(remote.fetch('counter.today.a'), remote.fetch('last')));
  // Only what is seen during the patch counts, not a call made on registering.
  seen.length = 0;
  const today = { a: 1, c: 7 };
  // `b` is missing from the new `today` and is lost while the first entry is written. Its watcher
  // therefore sees `a` as 1, not yet 2, and no `last`.
  remote.apply({ 'counter.today': today, 'counter.today.a': 2, last: 3 });
  expect(heard).toEqual([
    ['counter.today.b', undefined],
    ['counter.today', today],
    ['counter.today.a', 2],
    ['counter', { today }],
    ['/', { counter: { today }, last: 3 }],
  ]);
  expect(seen).toEqual([1, undefined]);
  // The mirror keeps the very object it was given and writes later entries into it, so `today.a`
  // is 2 by now.
  expect(remote.fetch('counter.today')).toBe(today);
});

// Places above a patched path are told without a comparison, which is why `/` hears even of an
// equal number. In the last two cases the lost member comes first, because `lose` tells its
// watchers before the collected ones are dispatched.
test.each<[what: string, patch: object, heard: string[]]>([
  ['an equal number', { level: '12' }, ['/']],
  ['an equal list', { list: [1, { x: 1 }] }, ['list', '/']],
  ['a member of a list', { 'list[1].x': 2 }, ['list[1].x', 'list', '/']],
  ['a map that turns into a number', { map: 5 }, ['map.a.b', 'map', '/']],
  ['an element taken out', { 'list[1]': null }, ['list[1].x', 'list', '/']],
])('%s', (_what, patch, paths) => {
  const { remote, heard } = watch(
    { level: 12, list: [1, { x: 1 }], map: { a: { b: 1 } } },
    ...['/', 'level', 'list', 'list[0]', 'list[1].x', 'map', 'map.a.b'],
  );
  remote.apply(patch);
  expect(heard.map(([path]) => path)).toEqual(paths);
});

test('a path that comes back tells the source that was given out before', () => {
  const { remote, heard } = watch({ activity: { 702: { x: 1, y: { z: 2 } } } }, 'activity.702.x', 'activity.702.y.z');
  const source = remote.source('activity.702.x', 9);
  remote.apply({ 'activity.702': null });
  // `splice(0)` also empties the list, so the next check sees only what the second patch brings.
  expect(heard.splice(0)).toEqual([
    ['activity.702.x', undefined],
    ['activity.702.y.z', undefined],
  ]);
  expect([source.value, remote.fetch('activity.702.x', 3), remote.data]).toEqual([9, 3, { activity: {} }]);
  // The nodes outlived their values. Writing 4 at `z` finds `y` empty, and `put` makes new maps
  // upwards until it reaches `activity`, which still has one.
  remote.apply({ 'activity.702.y.z': 4 });
  expect(heard).toEqual([['activity.702.y.z', 4]]);
  expect(remote.fetch('/')).toEqual({ activity: { 702: { y: { z: 4 } } } });
  expect(remote.source('activity.702.x')).toBe(source);
});

test('asking for a source makes room for it, asking for a value does not', () => {
  const { remote } = watch({ zero: 0, text: '', gone: null });
  expect([remote.fetch('x.y', 1), remote.fetch('zero', 1), remote.fetch('text', 'a'), remote.fetch('gone')]).toEqual([
    ...[1, 0, '', undefined],
  ]);
  // `gone` was null in the document: `erase` deletes such a member, so it is absent rather than
  // null.
  expect(remote.data).toEqual({ zero: 0, text: '' });
  expect(remote.source('x.y.z', 0).value).toBe(0);
  // One source serves all who ask for the path, so the default 1 replaces the earlier 0 for every
  // holder.
  expect(remote.source('x.y.z', 1)).toBe(remote.source('x.y.z'));
  expect(remote.source('x.y.z').value).toBe(1);
  // The numeric key 1 makes `list` an array, and the key `a` makes a map at its place 1; place 0
  // stays a hole.
  remote.source('list[1].a');
  expect(remote.data).toEqual({ zero: 0, text: '', x: { y: {} }, list: [undefined, {}] });
});

// Nodes do come into being below `level`, but `put` writes only into lists and maps, so the 3
// stays. The records have no prototype, which makes `__proto__` and `constructor` ordinary member
// names.
test('nothing is written below a number, and no name reaches a prototype', () => {
  const { remote } = watch({ level: 3 });
  remote.source('level.x.y', 0);
  remote.apply({ 'level.x': 1, ...JSON.parse('{"__proto__.polluted":1,"constructor.name":"x"}') });
  expect(remote.fetch('level')).toBe(3);
  expect(remote.fetch('toString', 'none')).toBe('none');
  expect(remote.fetch('constructor.name')).toBe('x');
  expect({}).not.toHaveProperty('polluted');
});

test('a failing watcher keeps no part of a patch out', () => {
  const { remote, heard } = watch({ a: 1, b: 1 }, 'b');
  remote.source('a').addWatch(() => {
    throw new Error('broken view');
  }, false);
  // Taking `a` away calls the broken watcher in the middle of the patch; `lose` catches and logs
  // the failure, and `b` is still written.
  remote.apply({ a: null, b: 2 });
  expect(heard).toEqual([['b', 2]]);
  expect(lines).toEqual(['[ERROR]Error: broken view']);
});

test('a watcher may patch the document, but is not told of it while it is being told', () => {
  const { remote, heard } = watch({ team: { a: 1 } }, 'team.power', '/');
  remote.source('team').addWatch(() => remote.apply({ 'team.power': 7 }), false);
  remote.apply({ 'team.a': 2 });
  // The inner patch tells `team.power`, fails at `team`, which is being told already, and goes on
  // to `/`. The outer patch then tells `/` a second time.
  expect(heard.map(([path]) => path)).toEqual(['team.power', '/', '/']);
  expect(lines).toEqual(['[ERROR]Error: val.DataSource: Dispatch循环触发！']);
});

/** After a lost connection. */
const renewals: [what: string, edit: (document: ReturnType<typeof midway>) => unknown, heard: string[]][] = [
  ['nothing', () => {}, []],
  ['a value', (d) => d.bag[1].cnt++, ['bag.1.cnt', 'bag.1', 'bag', '/']],
  ['a value that only looks the same', (d) => Object.assign(d, { isNew: 0 }), ['/']],
  ['a deleted record', (d) => Reflect.deleteProperty(d.bag, 1), ['bag.1.cnt', 'bag.1', 'bag', '/']],
  ['a deleted member', (d) => Reflect.deleteProperty(d, 'corps'), ['corps.id', '/']],
  ['a new record', (d) => Object.assign(d.bag, { 3: { cnt: 1 } }), ['bag', '/']],
  ['a shorter list', (d) => d.list.pop(), ['list', '/']],
  ['a value in a list', (d) => Object.assign(d.list[0], { x: 5 }), ['list', 'list[0].x', '/']],
];

/**
 * The null in `gems.a` is deleted on arrival, yet the list keeps its length of 2. `holds` takes a
 * null for a place the server has not sent, so the same document coming again counts as unchanged.
 */
const midway = () => ({
  isNew: false,
  bag: { 1: { cnt: 1 }, 2: { cnt: 2, gems: { a: [1, null] } } },
  list: [{ x: 1 }, { x: 2 }],
  corps: { id: 7 },
  empty: {},
});

/**
 * A copy through JSON shares no object with the original, and turns holes in lists back into null.
 */
const plain = (document: object) => JSON.parse(JSON.stringify(document));

test.each(renewals)('the whole document comes again, with %s changed', (_what, edit, paths) => {
  const { remote, heard } = watch(
    midway(),
    ...['/', 'isNew', 'bag', 'bag.1', 'bag.1.cnt', 'bag.2', 'bag.2.gems.a', 'list', 'list[0].x', 'corps.id'],
    ...['empty', 'power', 'card', 'card.3.endTime', 'empty.seen'],
  );
  remote.apply({ power: 900 }); // what the client has added by itself stays
  heard.length = 0;
  const document = midway();
  edit(document);
  remote.receive({ '/': plain(document) });
  // Sorted, since these cases ask who is told and not in what order.
  expect(heard.map(([path]) => path).sort()).toEqual(paths.sort());
  // `card` came only from watching and was never sent, so the renewal leaves it, like `power`.
  expect(plain(remote.data as object)).toEqual({ ...document, power: 900, card: { 3: {} } });
});

test('what the server has put into a record of the client goes with it', () => {
  const { remote } = watch({}, 'card.3.endTime');
  // Marks `card` and `card.3` as sent too, although watching had made them. Without that mark the
  // empty document would leave them behind.
  remote.receive({ 'card.3.endTime': 5 });
  remote.receive({ '/': {} });
  expect(remote.data).toEqual({});
});
