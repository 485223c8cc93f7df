/*
 * Checks what a player holds against costs, the arithmetic on lists of costs, and the lists of
 * awards. Messages, questions and the event that opens an item's sources all write to one list,
 * `shown`, so a test can compare what the player meets and in which order. The inventory is a
 * plain record of counts, and the table has just four items; whatever is filled or bound is
 * emptied again after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import { addEventListener, clearEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser, setUser, type User } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { table } from '#framework/table';
import type { View } from '../view.ts';
import { awardToItem, fliterAward, queryReward } from './awards.ts';
import { checkItemCost, judgeMaterialEnough } from './checkCost.ts';
import { addInCost, type Cost, mergeCost, minusInCost } from './costLists.ts';
import { alert, showMessage } from './prompts.ts';

const userBefore = kuser;
/**
 * Only its identity matters: it has to arrive unchanged in the event.
 */
const view = {} as View;
let held: Record<number, number>;
/** what the player is shown, in order */
let shown: unknown[];

beforeEach(() => {
  held = { 2: 50, 8: 5 };
  shown = [];
  // `held` is read at each call, and an item that is not in it counts as 0.
  setUser({ inventory: { countItem: (id) => held[id] ?? 0 } } as Partial<User> as User);
  showMessage.fill((id, name) => shown.push([id, name]));
  alert.fill((yes, no, id) => shown.push([id, yes, no]));
  addEventListener(evtd.SHOW_ITEM_FROM, (...args: unknown[]) => shown.push(args));
  table.bind('item', {
    2: { name: '元宝' },
    8: { name: '虎符', from: [3] },
    9: { name: '兵书', func: 'NExp' },
    10: { name: '木牛', cost: [[2, 20]] },
  });
});

afterEach(() => {
  showMessage.fill();
  alert.fill();
  clearEventListener();
  table.clear();
  setQuery({});
  setUser(userBefore);
});

test('who holds enough hears nothing', () => {
  // The player holds exactly 5 of item 8, which is enough. In a pair the pair's own count is used,
  // so the 100 beside it changes nothing. The last check fails, but its false keeps it silent.
  expect([checkItemCost(8, 5), checkItemCost([8, 5], 100), checkItemCost([8, 6], 1, view, false)]).toEqual([
    true,
    true,
    false,
  ]);
  expect(
    judgeMaterialEnough(
      [
        [2, 50],
        [8, 5],
      ],
      true,
    ),
  ).toBe(true);
  expect(shown).toEqual([]);
});

// With 5 held and 7 needed the event tells 2, unless the caller names a count such as 30. A view
// in place of the count asks for the sources without any number.
test.each<[why: string, check: () => unknown, place: unknown[]]>([
  ['what is missing', () => checkItemCost([8, 7], undefined, view), [8, view, 2, undefined]],
  ['the count that the caller names', () => checkItemCost(8, 7, view, true, 30), [8, view, 30, undefined]],
  ['the sources alone', () => checkItemCost(8, view), [8, view, undefined, undefined]],
])('who lacks an item comes to where it can be got, with %s', (_why, check, place) => {
  expect(check()).toBe(false);
  expect(shown).toEqual([[1350, '虎符'], place]);
});

test('no source is opened when the caller wants none, and nothing at all for an item that does not exist', () => {
  // The last argument suppresses the event but not the message; item 77 has no row and gives
  // neither.
  expect([checkItemCost(8, 9, view, true, 9, undefined, true), checkItemCost(77, 1)]).toEqual([false, false]);
  expect(shown).toEqual([[1350, '虎符']]);
});

test('what the shop sells is only named while there is no panel to buy it in', () => {
  expect(checkItemCost(10, 1)).toBe(false);
  expect(shown).toEqual([[1350, '木牛']]);
});

test('who lacks diamonds may recharge, unless payment is hidden', () => {
  expect(checkItemCost([2, 100])).toBe(false);
  expect(shown).toEqual([
    [1350, '元宝'],
    [1360, expect.any(Function), expect.any(Function)],
  ]);
  const opened: string[] = [];
  for (const name of [def.OPEN_RECHARGE, def.OPEN_VIP]) addEventListener(name, () => opened.push(name));
  // The entry is [id, yes, no], so the answers run in that order: yes leads to the recharge, no to
  // the VIP panel.
  for (const answer of (shown[1] as (() => void)[]).slice(1)) answer();
  expect(opened).toEqual([def.OPEN_RECHARGE, def.OPEN_VIP]);

  shown = [];
  // With this query the message stays and the question is left out.
  setQuery({ vii: '1' });
  checkItemCost([2, 100]);
  expect(shown).toEqual([[1350, '元宝']]);
});

test('of several lacking materials the first one counts', () => {
  const costs: Cost[] = [
    [2, 1],
    [8, 9],
    [9, 1],
  ];
  const done = () => {};
  // Of item 2 there are 50, so 8 is the first that lacks; 9 lacks too but is not reported. Without
  // the flag nothing is shown.
  expect([judgeMaterialEnough(costs), judgeMaterialEnough(costs, true, view)]).toEqual([8, 8]);
  // The count passed on is the whole 9 of the cost, not the 4 that are missing.
  expect(judgeMaterialEnough(costs, true, view, true, done)).toBe(8);
  expect(shown).toEqual([
    [1350, '虎符'],
    [8, view, undefined, undefined],
    [1350, '虎符'],
    [8, view, 9, done],
  ]);
});

test('lists of costs are added up and taken away in place', () => {
  const list: Cost[] = [[1, 5]];
  const more: Cost[] = [
    [2, 1],
    [1, 2],
  ];
  addInCost(list, more);
  // Only the first of these counts, and raises item 2 from 1 to 4. A count of 0, a count that is a
  // string, an empty cost and none at all are passed over.
  for (const cost of [[2, 3], [3, 0], [3, '3'], [], undefined]) addInCost(list, cost as Cost);
  expect(list).toEqual([
    [1, 7],
    [2, 4],
  ]);
  // The entry for item 2 was new to `list` and has grown there since; the source keeps its 1, so
  // the pair must have been copied.
  expect(more).toEqual([
    [2, 1],
    [1, 2],
  ]);
  const all: Cost[] = [];
  // Lists may be nested: 1 and 4 of item 2 make 5.
  addInCost(all, [more, [[2, 4]]]);
  expect(all).toEqual([
    [2, 5],
    [1, 2],
  ]);

  // Item 1 comes to 0 and is dropped, item 2 goes to 4 - 5 = -1 and stays, and item 9, which is
  // not in the list, is not added.
  minusInCost(list, [
    [1, 7],
    [2, 5],
    [9, 1],
  ]);
  // An id given as a string takes nothing away; otherwise -2 would be left.
  minusInCost(list, ['2', 1] as unknown as Cost);
  expect(list).toEqual([[2, -1]]);

  const doubled: Cost[] = [
    [3, 1],
    [1, 1],
    [3, 2],
    [1, 1],
  ];
  // Equal ids are joined at the place of the first one, here in the same array.
  mergeCost(doubled);
  expect(doubled).toEqual([
    [3, 3],
    [1, 2],
  ]);
});

test('awards for a list of items', () => {
  const awards: Cost[] = [
    [8, 1],
    [9, 5],
    [77, 1],
    [8, 2],
  ];
  // Item 77 has no row and is left out; equal ids stay apart.
  expect(awardToItem(awards, 2).map(({ cid, cnt, colorTier }) => [cid, cnt, colorTier])).toEqual([
    [8, 1, 2],
    [9, 5, 2],
    [8, 2, 2],
  ]);
  expect('colorTier' in awardToItem(awards)[0]).toBe(false);
  // Item 9, the one with a `func`, is dropped as well.
  expect(fliterAward(awards)).toEqual([
    [8, 1],
    [8, 2],
  ]);
  expect([queryReward(awards, 8), queryReward(awards, 1), queryReward(undefined, 8)]).toEqual([3, 0, 0]);
});
