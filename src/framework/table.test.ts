/*
 * Feeds small made-up files to the config tables and checks what comes out: unpacked and frozen
 * rows, binding in slices, derived values, and look-ups with their errors and defaults. `files`
 * plays the store of loaded resources; what a table takes is deleted from it, so an empty `files`
 * proves the release. The test of constants and texts goes through the shared `table`, which is
 * therefore cleared after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { loadedFiles } from './loadedFiles.ts';
import { getConst, getCStr, getSkinCStr } from './lookups.ts';
import { unpack } from './table/unpack.ts';
import { Table, table } from './table.ts';

let files: Record<string, object> = {};

beforeEach(() => {
  // These functions read `files` when they are called, so a test may replace it at any time.
  loadedFiles.fill(() => ({
    groupItems: () => Object.keys(files),
    get: (name) => files[name],
    getNow: (name) => files[name],
    release: (name) => delete files[name],
  }));
});

afterEach(() => {
  loadedFiles.fill();
  table.clear();
  clock.reset();
});

/** Binds the files in as many frames as it takes; the answer is what the callbacks heard. */
function load(tables: Table, content: Record<string, object>): unknown[] {
  files = content;
  const heard: unknown[] = [];
  tables.initAsync(
    () => heard.push('complete'),
    (done, total) => heard.push([done, total]),
  );
  for (let frame = 0; frame < 10; frame++) clock.advance();
  return heard;
}

test('unpacks what stands for entries of the dictionary', () => {
  // '^' reads as entry 0, while an entry that is 0, an index beyond the end and '^0.5' leave the
  // text as it stands. Entries may point to others: entry 2 becomes ['单队伍', '^3', 'level'].
  const packed = {
    __: ['level', '单队伍', ['^1', '^3', '^0'], 0, '', '^4'],
    1: { '^0': 1, name: '^1', pairs: '^2', self: '^', zero: '^3', none: '^4', far: '^9', half: '^0.5', deep: [['^1']] },
    2: { pairs: '^2', last: '^5' },
  };
  const rows = unpack(packed) as Record<string, Record<string, unknown>>;
  expect(rows).toEqual({
    1: {
      ...{ level: 1, name: '单队伍', pairs: ['单队伍', '^3', 'level'], self: 'level' },
      ...{ zero: '^3', none: '^4', far: '^9', half: '^0.5', deep: [['单队伍']] },
    },
    2: { pairs: ['单队伍', '^3', 'level'], last: '^4' },
  });
  expect(rows[1].pairs).toBe(rows[2].pairs);
  expect(unpack({ 1: { a: '^0' } })).toEqual({ 1: { a: '^0' } });
  // `JSON.parse` makes `__proto__` a key of its own; copied by plain assignment it would become
  // the prototype of the row, and x would show through.
  expect(unpack(JSON.parse('{"1":{"__proto__":{"x":1}}}'))[1]).not.toHaveProperty('x');
});

test('rows come in ascending order and cannot be changed', () => {
  const tables = new Table();
  // JavaScript lists integer keys first and in ascending order, so 9 and 10 come before 'b'
  // however they were written.
  load(tables, { shop_json: { b: { id: 3 }, 10: { id: 2 }, 9: { id: 1, cost: [[1, 5]] } } });
  const rows = tables.getAll<{ id: number; cost: number[][] }>('shop') ?? {};
  expect(Object.values(rows).map(({ id }) => id)).toEqual([1, 2, 3]);
  expect(() => rows[9].cost[0].push(1)).toThrow();
  tables.bind('own', { 1: { list: [{}] } });
  expect(() => Object.assign(tables.getFrom<object>('own', undefined, 1, 'list', 0), { a: 1 })).toThrow();
});

test('binds five tables a frame', () => {
  const bundle = (count: number) => ({
    'mdata-1_json': Object.fromEntries(Array.from({ length: count }, (_, i) => [`t${i}`, { 1: { id: i } }])),
  });
  const tables = new Table();
  // The third slice would end at 15, beyond 12, and completes without a progress report. With 10
  // tables the second ends at exactly 10 and is reported, so an empty third one completes.
  expect(load(tables, bundle(12))).toEqual([[5, 12], [10, 12], 'complete']);
  expect(tables.get('t11', 1)).toEqual({ id: 11 });
  expect(files).toEqual({});
  expect(load(new Table(), bundle(10))).toEqual([[5, 10], [10, 10], 'complete']);
});

test('derives what is needed all the time', () => {
  const tables = new Table();
  const text = (ID: string, SKIN: string, WIDGET = 'lb') => ({ ID, SKIN, WIDGET, TEXT: '' });
  load(tables, {
    str_json: { a: text('a', 'Panel'), b: text('b', 'Panel'), c: text('c', ''), d: text('d', 'Panel', 'bt') },
    xp_json: { 1: { level: 1 }, 2: { level: 2 }, 3: { level: 3 }, 4: { level: 4 } },
    skillUp_json: { 1: { id: 1, needLevel: 1 }, 2: { id: 2, needLevel: 1 }, 3: { id: 3, needLevel: 4 } },
    heroStar_json: {
      5: { 0: { id: 0 }, 1: { id: 1, star: 1 }, 2: { id: 2, star: 1, rank: 3 }, 3: { id: 3, star: 2, rank: 1 } },
    },
    const_json: { MAKE_EGG_IDLIST: { value: [7, 8] } },
    AuraSkill_json: { 1: { id: 1, level: 2 }, 2: { id: 2, level: 1 }, 3: { id: 3, level: 2 } },
  });
  // Rows a and b name the same part and the later one wins; c has no skin and is left out.
  expect(tables.getAll('uistr')).toEqual({ Panel: { lb: 'b', bt: 'd' } });
  expect([tables.playerMaxLevel, tables.maxSkillLevel]).toEqual([4, 3]);
  // The skill rises only when the row of its present level allows it: at player level 3 row 3
  // still needs 4, so it stays at 3, and at player level 4 it becomes 4.
  expect(tables.maxSkillLevels).toEqual({ 1: 2, 2: 3, 3: 3, 4: 4 });
  expect([tables.maxHeroRanks, tables.maxHeroStars]).toEqual([{ 5: { 0: 0, 1: 3, 2: 1 } }, { 5: 3 }]);
  expect([tables.EGG_IDS, tables.NO_CHANGE_HERO]).toEqual([{ 7: 1, 8: 1 }, {}]);
  expect(tables.get('AuraSkill2', 2)).toEqual([
    { id: 1, level: 2 },
    { id: 3, level: 2 },
  ]);
});

test('a table with a file of its own is taken when it is first asked for', () => {
  const tables = new Table();
  load(tables, { 'mdata-1_json': { item: { 1: { id: 1 } } } });
  files = { 'table-army_json': { __: ['id'], 7: { 1: { '^0': 3 } } } };
  expect(tables.get('item', 1)).toEqual({ id: 1 });
  // Looking into another table has not touched the file; the first question about army takes and
  // unpacks it.
  expect(Object.keys(files)).toEqual(['table-army_json']);
  expect(tables.getGroup('army', 7)).toEqual({ 1: { id: 3 } });
  expect(files).toEqual({});
  expect(tables.getAny('army', 7)).toEqual({ id: 3 });
});

test('a look-up that finds nothing says where, or gives the default', () => {
  const tables = new Table();
  tables.bind('item', { 1: { id: 1 } });
  tables.bind('maze', { 1: { 2: { 3: 'x' }, 4: {} }, 7: null, 8: { 1: null } });
  // A null given as the default is an answer; with undefined in its place `getFrom` throws, as
  // below.
  expect(tables.get('item', 999, null)).toBeNull();
  expect(tables.getFrom('maze', null, 1, 5, 6)).toBeNull();
  expect(tables.getFrom('maze', undefined, 1, 2, 3)).toBe('x');
  expect(tables.getFromGroup('maze', 1, 9, 'none')).toBe('none');
  expect([1, 7, 8].map((group) => tables.getAny('maze', group))).toEqual([{ 3: 'x' }, null, null]);
  expect(tables.getGroup('nonesuch', 1, 2)).toBeUndefined();
  // `toString` is inherited by plain objects and must not pass for a row.
  expect(() => tables.get('item', 'toString')).toThrow('table.get 数据不存在[item][toString]');
  expect(() => tables.getFromGroup('maze', 2, 1)).toThrow('table.getFromGroup 数据组不存在[maze][2]');
  expect(() => tables.getFromGroup('maze', 1, 1)).toThrow('table.getFromGroup 数据不存在[maze][1][1]');
  expect(() => tables.getFrom('maze', undefined, 1, 2, 4)).toThrow('table.get 数据不存在[maze],ks:1,2,4');
  expect(() => tables.getAny('item', 2)).toThrow('table.getAny 数据不存在[item][2]');
});

test('constants and texts have defaults for missing rows only', () => {
  expect([getConst('RATE', 5), getCStr('hello', 'x'), getSkinCStr(1002)]).toEqual([5, 'x', '']);
  table.bind('const', { RATE: { value: 0 } });
  table.bind('str', { hello: { TEXT: '你好{0}' } });
  files = { skin_json: { 1002: '确定' } };
  // The stored 0 counts as a value and keeps the default 5 out; the skin text is found although
  // the first look-up came up empty.
  expect([getConst('RATE', 5), getCStr('hello', 'x'), getSkinCStr(1002)]).toEqual([0, '你好{0}', '确定']);
});
