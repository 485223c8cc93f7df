/*
 * Checks that loot is split or joined until there are as many piles as fallen, and that merging
 * adds up equal things.
 */
import { expect, test } from 'vitest';
import { allocateReward, newMergeReward } from './loot.ts';

const [A, B, C] = [1, 2, 3];

test.each([
  [[[A, 5]], 3, [[[A, 2]], [[A, 2]], [[A, 1]]]],
  [[[A, 1]], 2, [[[A, 1]]]],
  [
    [
      [A, 1],
      [B, 2],
      [C, 4],
    ],
    2,
    [
      [[C, 4]],
      [
        [A, 1],
        [B, 2],
      ],
    ],
  ],
] as [[number, number][], number, [number, number][][]][])('%j is shared out among %i', (rewards, fallen, piles) => {
  // One boss and the rest soldiers add up to the fallen; toEqual also holds the order, largest
  // pile first.
  expect(allocateReward(rewards, [{ deadBoss: 1, deadSoldier: fallen - 1 }])).toEqual(piles);
});

test('all that was carried is one list, each thing once', () => {
  const record = { boss: [[[A, 5]]], soldier: [[[B, 1]], [[A, 2]]] } as const;
  expect(newMergeReward(record).reward).toEqual([
    [A, 7],
    [B, 1],
  ]);
  expect(record.boss[0]).toEqual([[A, 5]]);
});
