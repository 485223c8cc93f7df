/*
 * Tests the payment checks and the helpers for lists of pairs, with a player who owns just what
 * held says. Messages, prompts and the event that leads to an item's sources all write into shown,
 * so a test can compare what the player meets and in which order. Both records are made anew
 * before each test, and the ports, listeners, query and user are put back after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import { addEventListener, clearEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { changeRow } from '#framework/fakeTables';
import { kuser, setUser, type User } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { alert, showMessage } from '../messages/prompts.ts';
import type { View } from '../view.ts';
import { awardToItem, fliterAward, queryReward } from './awards.ts';
import { checkItemCost, judgeMaterialEnough } from './checkCost.ts';
import { addInCost, type Cost, mergeCost, minusInCost } from './costLists.ts';

/** from the shop and from summoning; for ingots; the lord's experience */
const [ORDER, HORN, EXPERIENCE] = [129, 8, 10];

const userBefore = kuser;
const view = {} as View;
let held: Record<number, number>;
/** what the player is shown, in order */
let shown: unknown[];

beforeEach(() => {
  held = { 2: 50, [ORDER]: 5 };
  shown = [];
  setUser({ inventory: { countItem: (id) => held[id] ?? 0 } } as Partial<User> as User);
  showMessage.fill((id, name) => shown.push([id, name]));
  alert.fill((yes, no, id) => shown.push([id, yes, no]));
  addEventListener(evtd.SHOW_ITEM_FROM, (...args: unknown[]) => shown.push(args));
});

afterEach(() => {
  showMessage.fill();
  alert.fill();
  clearEventListener();
  setQuery({});
  setUser(userBefore);
});

test('who holds enough hears nothing', () => {
  // A pair brings its own count, so the 100 after [ORDER, 5] is ignored and the 5 held are enough.
  // In the last call the hint is off, which keeps even the message away.
  expect([checkItemCost(ORDER, 5), checkItemCost([ORDER, 5], 100), checkItemCost([ORDER, 6], 1, view, false)]).toEqual([
    true,
    true,
    false,
  ]);
  expect(
    judgeMaterialEnough(
      [
        [2, 50],
        [ORDER, 5],
      ],
      true,
    ),
  ).toBe(true);
  expect(shown).toEqual([]);
});

// With 5 held and 7 needed, 7 - 5 = 2 are missing, unless the caller names another count. A view
// in place of the count leaves no number to compare, so the check fails although 5 are held.
test.each<[why: string, check: () => unknown, place: unknown[]]>([
  ['what is missing', () => checkItemCost([ORDER, 7], undefined, view), [ORDER, view, 2, undefined]],
  ['the count that the caller names', () => checkItemCost(ORDER, 7, view, true, 30), [ORDER, view, 30, undefined]],
  ['the sources alone', () => checkItemCost(ORDER, view), [ORDER, view, undefined, undefined]],
])('who lacks an item comes to where it can be got, with %s', (_why, check, place) => {
  expect(check()).toBe(false);
  expect(shown).toEqual([[1350, '神兵令'], place]);
});

test('no source is opened when the caller wants none, and nothing at all for an item that does not exist', () => {
  // In the first call noSource stops after the message. In the second the item has no row, so
  // there is not even a name to put into a message.
  expect([checkItemCost(ORDER, 9, view, true, 9, undefined, true), checkItemCost(-1, 1)]).toEqual([false, false]);
  expect(shown).toEqual([[1350, '神兵令']]);
});

test('while there is no panel to buy in, what the shop sells leads to where it can be got', () => {
  // The panel for quick buying is not registered here, so offerQuickBuy declines and the event
  // goes out with 1 - 0 = 1 missing.
  expect(checkItemCost(HORN, 1)).toBe(false);
  expect(shown).toEqual([
    [1350, '传令号角'],
    [HORN, undefined, 1, undefined],
  ]);
});

test('who lacks diamonds may recharge, unless payment is hidden', () => {
  expect(checkItemCost([2, 100])).toBe(false);
  expect(shown).toEqual([
    [1350, '元宝'],
    [1360, expect.any(Function), expect.any(Function)],
  ]);
  const opened: string[] = [];
  for (const name of [def.OPEN_RECHARGE, def.OPEN_VIP]) addEventListener(name, () => opened.push(name));
  // The entry holds the message id and then both answers; slice(1) leaves the answers, yes before
  // no.
  for (const answer of (shown[1] as (() => void)[]).slice(1)) answer();
  expect(opened).toEqual([def.OPEN_RECHARGE, def.OPEN_VIP]);

  shown = [];
  // With this query IsIOSPay holds, and the message comes without the prompt.
  setQuery({ vii: '1' });
  checkItemCost([2, 100]);
  expect(shown).toEqual([[1350, '元宝']]);
});

test('of several lacking materials the first one counts', () => {
  const costs: Cost[] = [
    [2, 1],
    [ORDER, 9],
    [EXPERIENCE, 1],
  ];
  const done = () => {};
  // One diamond is covered by the 50 held, so ORDER with 5 of 9 is the first to fail; EXPERIENCE
  // is lacking too but goes unmentioned. Without showTip the first call shows nothing.
  expect([judgeMaterialEnough(costs), judgeMaterialEnough(costs, true, view)]).toEqual([ORDER, ORDER]);
  // Source mode passes on the whole price of 9 and not the 4 that are missing.
  expect(judgeMaterialEnough(costs, true, view, true, done)).toBe(ORDER);
  expect(shown).toEqual([
    [1350, '神兵令'],
    [ORDER, view, undefined, undefined],
    [1350, '神兵令'],
    [ORDER, view, 9, done],
  ]);
});

test('lists of costs are added up and taken away in place', () => {
  const list: Cost[] = [[1, 5]];
  const more: Cost[] = [
    [2, 1],
    [1, 2],
  ];
  addInCost(list, more);
  // Only [2, 3] counts here and raises 1 to 4; a zero, a count that is text, an empty pair and
  // undefined add nothing.
  for (const cost of [[2, 3], [3, 0], [3, '3'], [], undefined]) addInCost(list, cost as Cost);
  expect(list).toEqual([
    [1, 7],
    [2, 4],
  ]);
  // The list got pairs of its own, so raising its count for item 2 has left the source alone.
  expect(more).toEqual([
    [2, 1],
    [1, 2],
  ]);
  const all: Cost[] = [];
  // Nested lists are flattened at any depth: 1 + 4 = 5 for item 2.
  addInCost(all, [more, [[2, 4]]]);
  expect(all).toEqual([
    [2, 5],
    [1, 2],
  ]);

  // 7 - 7 = 0 removes the entry, but 4 - 5 = -1 stays, since only an exact zero does. Item 9 is
  // not in the list and is skipped, as is the id that is text below.
  minusInCost(list, [
    [1, 7],
    [2, 5],
    [9, 1],
  ]);
  minusInCost(list, ['2', 1] as unknown as Cost);
  expect(list).toEqual([[2, -1]]);

  const doubled: Cost[] = [
    [3, 1],
    [1, 1],
    [3, 2],
    [1, 1],
  ];
  // The first entry of an item keeps its place and takes in the later ones, so 3 stays ahead of 1.
  mergeCost(doubled);
  expect(doubled).toEqual([
    [3, 3],
    [1, 2],
  ]);
});

test('awards for a list of items', () => {
  // The changed row makes fliterAward drop the item, while awardToItem still keeps it. Item -1 has
  // no row and is left out by both.
  changeRow('item', EXPERIENCE, { func: 'NExp' });
  const awards: Cost[] = [
    [ORDER, 1],
    [EXPERIENCE, 5],
    [-1, 1],
    [ORDER, 2],
  ];
  expect(awardToItem(awards, 2).map(({ cid, cnt, colorTier }) => [cid, cnt, colorTier])).toEqual([
    [ORDER, 1, 2],
    [EXPERIENCE, 5, 2],
    [ORDER, 2, 2],
  ]);
  // The key is missing altogether when no tier is given, not merely undefined.
  expect('colorTier' in awardToItem(awards)[0]).toBe(false);
  expect(fliterAward(awards)).toEqual([
    [ORDER, 1],
    [ORDER, 2],
  ]);
  expect([queryReward(awards, ORDER), queryReward(awards, 1), queryReward(undefined, ORDER)]).toEqual([3, 0, 0]);
});
