/*
 * Raises skills of one hero through the route and compares levels and gold before and after.
 * `eachNewPlayer` fills `guest`, `document` and `skills` for the tests, and the helpers read these
 * when they are called. A refusal has to leave both the skills and the gold as they were.
 */
import { expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { HeroRecord } from '#items/records';
import { route } from '#net/route';
import { countOf, grant, spend } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { Guest } from '#server/testing';

let guest: Guest;
let document: PlayerDocument;
let skills: Record<string, number>;

eachNewPlayer((player) => {
  ({ guest, document } = player);
  document.level = 10;
  // This is the hero's own object and not a copy, so the tests see the levels that the route
  // writes.
  skills = (document.inventory['1'] as HeroRecord).skills;
});

const ids = (isOpen: boolean) =>
  Object.keys(skills)
    .map(Number)
    .filter((id) => !table.get('skill', id).hide && skills[id] > 0 === isOpen);
const raise = (scids: number[], lvs: number[]) => guest.ask(route.upgradeSkillLv, { sid: '1', scids, lvs });
/**
 * The arguments are the levels that are left behind: from 1 to 4 it takes the rows 1, 2 and 3.
 */
const price = (...levels: number[]) => levels.reduce((sum, level) => sum + table.get('skillUp', level).cost[0][1], 0);
const gold = () => countOf(document, itemIds.ITEM_GOLD);

test('several skills are raised for what their levels cost', async () => {
  const [first, second] = ids(true);
  grant(document, [[itemIds.ITEM_GOLD, 1e6]]);
  const before = gold();
  expect(await raise([first, second], [3, 1])).toMatchObject({ code: 0 });
  expect([skills[first], skills[second]]).toEqual([4, 2]);
  expect(gold()).toBe(before - price(1, 2, 3, 1));
});

// The cases are functions because this table is built before there is a player, when `skills` is
// still empty.
test.each<[string, () => [number[], number[]]]>([
  ['a skill that is still locked', () => [ids(false).slice(0, 1), [1]]],
  ['a level that the player has not reached', () => [ids(true).slice(0, 1), [10]]],
  [
    'the same skill twice',
    () => [
      [ids(true)[0], ids(true)[0]],
      [1, 1],
    ],
  ],
  ['a step back', () => [ids(true).slice(0, 1), [-1]]],
  ['somebody else’s skill', () => [[1], [1]]],
])('%s is refused, and costs nothing', async (_what, ask) => {
  // With so much gold, a refusal cannot come from a lack of it.
  grant(document, [[itemIds.ITEM_GOLD, 1e6]]);
  const before = { ...skills, gold: gold() };
  expect(await raise(...ask())).not.toMatchObject({ code: 0 });
  expect({ ...skills, gold: gold() }).toEqual(before);
});

test('who cannot pay all of it gets nothing', async () => {
  const [first, second] = ids(true);
  grant(document, [[itemIds.ITEM_GOLD, price(1)]]);
  // What exceeds the price of one step is spent, so exactly one of the two steps could be paid.
  spend(document, [[itemIds.ITEM_GOLD, gold() - price(1)]]);
  expect(await raise([first, second], [1, 1])).not.toMatchObject({ code: 0 });
  expect(gold()).toBe(price(1));
  expect(skills[first]).toBe(1);
});
