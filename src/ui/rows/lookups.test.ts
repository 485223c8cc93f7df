/*
 * Checks the small lookups over table rows, records, other players and stored values, mostly at
 * their edges: missing rows, gaps in the ids, zeros and broken text. The tests lay down the rows
 * they need with changeRow or replaceTable and compare whole results. Event listeners and the
 * current user are shared by the module, so afterEach puts both back.
 */
import { afterEach, expect, test } from 'vitest';
import { addEventListener, clearEventListener } from '#framework/events';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser, setUser, type User } from '#framework/kuser';
import { RemoteObject } from '#framework/remote';
import { writeDevice } from '#framework/storage';
import { getLocalStorage, setLocalStorage } from '../device/deviceStore.ts';
import { modifyLanguageKey } from '../texts/tableReferences.ts';
import { getArmyBossArmy, getArmyBossByPower } from './armies.ts';
import { getBenifit, getOpenNVip, getOpenVip, getValueChangeVips } from './benefits.ts';
import { getFirstNoNullPro, isEmptyObj, isEmptyObj2 } from './emptiness.ts';
import { getTableDate } from './findRow.ts';
import { doForward } from './forward.ts';
import { genHeroByCid } from './heroes.ts';
import { getPower, isSameZone } from './players.ts';

/**
 * Read once at load, since setUser changes what the import `kuser` stands for.
 */
const userBefore = kuser;

afterEach(() => {
  clearEventListener();
  setUser(userBefore);
});

test('a link opens its screen with its own arguments around those of the caller', () => {
  const opened: unknown[][] = [];
  addEventListener('openShop', (...args: unknown[]) => opened.push(args));
  changeRow('forward', 1, { event: 'openShop', args: ['a'], offset: 'o' });
  changeRow('forward', 2, { event: 'openShop' });
  doForward(1, 'x');
  doForward({ from: 2 });
  // The offset is passed even when the row has none, so the second link still hands over one
  // argument, undefined.
  expect(opened).toEqual([['a', 'x', 'o'], [undefined]]);
  expect(() => doForward(-1)).toThrow();
});

// Item 90 has a source, so the name comes from item 630015 and not from its own row. An id without
// a row gives the empty text.
test('a hero has the name of his item until somebody can show him', () => {
  changeRow('item', 90, { name: '赵子龙', source: 630_015 });
  expect([genHeroByCid(90).getFullName(), genHeroByCid(-1).getFullName()]).toEqual(['赵云', '']);
});

test('references in what the server sends become texts', () => {
  // Only the level is set; the name expected below was in the row already.
  changeRow('item', 1, { level: 0 });
  const record = {
    a: '@#item_1_name',
    b: [{ c: '@#item_1_level' }, null],
    d: '@#nosuch_1',
    e: '@#item_0_name',
    f: '#@',
  };
  // The record is changed in place and handed back. A found 0 replaces its reference too, while an
  // unknown table or a missing row leaves the text as it was.
  expect(modifyLanguageKey(record)).toBe(record);
  expect(record).toEqual({ a: '金币', b: [{ c: 0 }, null], d: '@#nosuch_1', e: '@#item_0_name', f: '#@' });
});

test('a player cannot write a reference that turns into a record', () => {
  // A reference has to go down to a field; one that names just a table or a row stays text.
  expect(modifyLanguageKey(['@#item', '@#item_1'])).toEqual(['@#item', '@#item_1']);
});

test('the levels of a privilege', () => {
  replaceTable('benifit', {
    1: { check: ['vip', 0], buy: 0 },
    2: { check: ['vip', 1], buy: 0 },
    3: { check: ['vip', 2], buy: 1, skip: true },
    4: { check: ['vip', 3], buy: 1, skip: true },
    5: { check: ['nvip', 4], buy: 7, skip: true },
    // behind a gap
    9: { check: ['vip', 1], skip: true },
  });
  // The lowest level counts, wherever its row stands: skip is set for VIP 2 and 3, but also for
  // VIP 1 in row 9.
  expect([getOpenVip('skip'), getOpenVip('x'), getOpenNVip('skip'), getOpenNVip('x')]).toEqual([1, 0, 4, undefined]);
  expect(getValueChangeVips('buy')).toEqual([
    [0, 0],
    [2, 1],
  ]);
  // getValueChangeVips counts ids up from 1 and stops at the missing 6, so it does not see row 9
  // and starts at VIP 2. Rows 1 and 2 have no such field, which is no change from the initial
  // undefined.
  expect(getValueChangeVips('skip')).toEqual([[2, true]]);
  expect([getBenifit('nvip', 4)?.buy, getBenifit('vip', 4)]).toEqual([7, undefined]);
});

test('who stands for an army', () => {
  changeRow('job', 1, { posLimit: [0, 1] });
  changeRow('job', 2, { posLimit: [2, 0] });
  const [front, back] = [
    { heroId: 630_001, power: 9 },
    { heroId: 630_004, power: 5 },
  ];
  const boss = { heroId: 630_004, isBoss: true };
  replaceTable('army', { 1: { 1: front, 2: back }, 2: { 1: front, 2: boss }, 3: { 1: { heroId: 630_001, power: 0 } } });
  // Position 2 ranks before 0 and 1, so `back` stands for army 1 although `front` is listed first
  // and holds position 0. Army 4 has no rows.
  expect([1, 2, 4].map(getArmyBossArmy)).toEqual([back, boss, undefined]);
  // A boss wins without any power of its own. In army 3 nobody is chosen, because a power of 0
  // does not exceed the starting 0.
  expect([1, 2, 3].map(getArmyBossByPower)).toEqual([front, boss, undefined]);
});

test('rows by one of their fields', () => {
  replaceTable('plain', { 1: { key: 'a' }, 2: { key: 'b', n: 1 }, 3: { key: 'b', n: 2 } });
  replaceTable('deep', { x: { 1: { key: 'a' } }, y: { 1: { key: 'b', n: 3 } } });
  expect(getTableDate('plain', 'key', 'b')).toEqual({ key: 'b', n: 1 });
  expect(getTableDate('deep', 'key', 'b', true)).toEqual({ key: 'b', n: 3 });
  // Without `grouped` the groups themselves are taken for rows, and they have no field `key`. A
  // table that does not exist gives undefined as well.
  expect([getTableDate('deep', 'key', 'b'), getTableDate('none', 'key', 'b')]).toEqual([undefined, undefined]);
});

test('other players are measured by what the server tells of them', () => {
  const remote = new RemoteObject();
  remote.init({ userId: 'me', zoneId: 3, mergeId: 1, mainPowerClient: 70 });
  setUser({ remote } as Partial<User> as User);
  const other = { userId: 'you', zoneId: 1, mainPower: 8, power10: 9 };
  // For the player himself mainPowerClient counts, not the mainPower that was passed in.
  expect([getPower({ userId: 'me', mainPower: 1 }), getPower({ userId: 'me' }, true)]).toEqual([70, 0]);
  expect([getPower(other), getPower(other, true), getPower({})]).toEqual([8, 9, 0]);
  // The zone is held against mergeId 1, not against the player's own zoneId 3.
  expect([isSameZone(other), isSameZone({ zoneId: 3 })]).toEqual([true, false]);
});

test('what the device keeps may be broken', () => {
  setLocalStorage('k', { a: [1] });
  expect(getLocalStorage('k', null)).toEqual({ a: [1] });
  // Text that does not parse gives the default instead of throwing.
  for (const text of ['', '{"a":', 'undefined']) {
    writeDevice('k', text);
    expect(getLocalStorage('k', 'default')).toBe('default');
  }
});

test('records without anything in them', () => {
  // A zero is a key but no value that counts, so the two checks differ on { a: 0 }.
  expect([isEmptyObj({}), isEmptyObj(undefined), isEmptyObj({ a: 0 }), isEmptyObj2({ a: 0 })]).toEqual([
    true,
    true,
    false,
    true,
  ]);
  expect([getFirstNoNullPro({ a: 0, b: 2 }), getFirstNoNullPro({})]).toEqual([
    { val: 2, key: 'b' },
    { val: 0, key: 'phyAtk' },
  ]);
});
