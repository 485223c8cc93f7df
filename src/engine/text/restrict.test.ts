/*
 * Tries restrict patterns on one character at a time, both ways.
 */
import { expect, test } from 'vitest';
import { isAllowed } from './restrict.ts';

// What follows ^ is refused: a-z^q takes p but not q.
test.each([
  ['', 'a1 龙', ''],
  ['0-9', '059', 'a龙 -'],
  ['0-9Xx', '5Xx', 'y'],
  ['^ \n\t', 'a龙-^', ' \n\t'],
  ['a-z^q', 'ap', 'qA'],
  ['a\\-\\^\\\\', 'a-^\\', 'b'],
  ['一-龥', '龙', 'a'],
])('restrict "%s" lets "%s" through but not "%s"', (restrict, allowed, refused) => {
  const test = isAllowed(restrict);
  expect([...allowed].filter((char) => !test(char))).toEqual([]);
  expect([...refused].filter(test)).toEqual([]);
});
