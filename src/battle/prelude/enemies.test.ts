/*
 * Checks which place `placeArmy` gives each row of an army, and the level and star it ends up
 * with. `stand` writes the rows into the table as army 1, places them and shortens each enemy to a
 * text such as `3! 50/9`: key, boss mark, level, star.
 */
import { expect, test } from 'vitest';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { type BossSettings, placeArmy } from './enemies.ts';

const [GUANYU, ZHANGFEI] = [630_012, 630_013];

/** The unit at each position as its key in the army, with its level and star. */
function stand(army: Record<number, object>, settings?: BossSettings): Record<string, string> {
  // The row is spread last, so a case can override the hero.
  const keyed = Object.entries(army).map(([key, row]) => [key, { heroId: GUANYU, seq: Number(key), ...row }]);
  replaceTable('army', { 1: Object.fromEntries(keyed) });
  // Frozen, so that writing to the mode's settings would throw.
  const placed = Object.entries(placeArmy(1, settings && Object.freeze(settings)));
  const tell = ({ enmey, level, star, isBoss }: (typeof placed)[0][1]) =>
    `${enmey.seq}${isBoss ? '!' : ''} ${level}/${star}`;
  return Object.fromEntries(placed.map(([place, enemy]) => [place, tell(enemy)]));
}

test('units take the places of their class, unless the army says where they stand', () => {
  changeRow('job', 1, { posLimit: [1, 0] });
  for (const id of [GUANYU, ZHANGFEI]) changeRow('unit', id, { job: 1 });
  expect(stand({ 1: {}, 2: {}, 3: {} })).toEqual({ 1: '1 1/0', 0: '2 1/0' });
  // Unit 2 claims place 1, which costs unit 1 its place altogether; unit 3 gets place 0.
  expect(stand({ 1: {}, 2: { pos: 1, heroId: ZHANGFEI }, 3: {} })).toEqual({ 1: '2 1/0', 0: '3 1/0' });
});

const army = { 1: { pos: 0, level: 7, star: 2 }, 2: { pos: 1, level: 8 }, 3: { pos: 2, isBoss: true } };

// `bossSeq` adds a boss to those the army marks. Without `creepLevel` the others take the boss's
// level too, but keep their own stars.
test.each([
  [undefined, ['1 7/2', '2 8/0', '3! 1/0']],
  [{ bossSeq: 2 }, ['1 7/2', '2! 8/0', '3! 1/0']],
  [{ bossSeq: 3, bossLevel: 50, bossStar: 9 }, ['1 50/2', '2 50/0', '3! 50/9']],
  [{ bossSeq: 3, bossLevel: 50, creepLevel: 40, creepStar: 1 }, ['1 40/1', '2 40/1', '3! 50/0']],
])('a mode that sets %o', (settings, expected) => {
  expect(Object.values(stand(army, settings))).toEqual(expected);
});
