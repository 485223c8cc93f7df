/*
 * Checks the rules for moving heroes without a screen, on teams written out by hand. The table
 * covers moves that are allowed and compares both teams whole; the last test covers refusals,
 * which must leave the teams untouched. Each test logs in first, because the level decides how
 * many heroes a team may have.
 */
import { afterEach, expect, test } from 'vitest';
import { logIn, logOut } from '#player/fakeLogin';
import { LineUp, type Team } from './lineUp.ts';

afterEach(logOut);

/** Heroes by place; each is listed in the slot of his number. */
const team = (index: number, positions: Team['positions']): Team => ({
  index,
  positions,
  slots: Object.fromEntries(Object.keys(positions).map((id) => [id.slice(1), id])),
});

const LAST_MAN = 32343;
const FULL = 32342;

// Places count through both teams: in the fourth row, 9 is place 4 of the second team. There `a2`
// gets slot 0, the first free one, as `b3` holds slot 3.
test.each([
  ['an empty place of the team', 0, 4, { a0: 4, a1: 1, a2: 2 }, { b3: 0 }, { 0: 'a0', 1: 'a1', 2: 'a2' }, { 3: 'b3' }],
  ['a comrade', 0, 1, { a0: 1, a1: 0, a2: 2 }, { b3: 0 }, { 0: 'a0', 1: 'a1', 2: 'a2' }, { 3: 'b3' }],
  ['somebody of the other team', 1, 5, { a0: 0, b3: 1, a2: 2 }, { a1: 0 }, { 0: 'a0', 1: 'b3', 2: 'a2' }, { 3: 'a1' }],
  ['the other team', 2, 9, { a0: 0, a1: 1 }, { b3: 0, a2: 4 }, { 0: 'a0', 1: 'a1' }, { 0: 'a2', 3: 'b3' }],
  ['his own place', 2, 2, { a0: 0, a1: 1, a2: 2 }, { b3: 0 }, { 0: 'a0', 1: 'a1', 2: 'a2' }, { 3: 'b3' }],
])('a hero goes to %s', (_, from, to, first, second, firstSlots, secondSlots) => {
  logIn({ remote: { level: 99 } });
  const lineUp = new LineUp([team(0, { a0: 0, a1: 1, a2: 2 }), team(1, { b3: 0 })]);
  expect(lineUp.move(from, to)).toBeUndefined();
  expect(lineUp.teams).toEqual([
    { index: 0, positions: first, slots: firstSlots },
    { index: 1, positions: second, slots: secondSlots },
  ]);
});

test('the team that fights keeps a hero, and no team gets more than the level allows', () => {
  logIn({ remote: { level: 1 } }); // three for each
  const one = () => team(0, { a0: 0 });
  const three = () => team(1, { b0: 0, b1: 1, b2: 2 });
  const refused = (teams: Team[], fighting: number, from: number, to: number) => {
    const before = structuredClone(teams);
    const answer = new LineUp(teams, fighting).move(from, to);
    expect(teams, 'a refused move changes nothing').toEqual(before);
    return answer;
  };
  expect(refused([one(), team(1, {})], 0, 0, 5)).toBe(LAST_MAN);
  expect(refused([one(), three()], 1, 0, 9)).toBe(FULL);
  // The same lone hero may leave here, because the second team is the one that fights. His old
  // team ends with neither places nor slots.
  const last = new LineUp([one(), team(1, { b1: 1 })], 1);
  expect(last.move(0, 5)).toBeUndefined();
  expect(last.teams[0]).toEqual({ index: 0, positions: {}, slots: {} });
});
