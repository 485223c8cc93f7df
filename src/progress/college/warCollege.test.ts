/*
 * Fakes an entry table and two dot sources, logs a player in, and checks that the college's
 * combined dot follows its sources.
 */
import { afterEach, expect, test } from 'vitest';
import { replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { logIn, logOut } from '#player/fakeLogin';
import { WarCollegeManager } from './warCollegeManager.ts';

afterEach(() => logOut());

test('the college has one dot for all its entries, and does without those that nobody brings', () => {
  const [first, second] = [new DataSource<unknown>(0), new DataSource<unknown>(3)];
  // Entry 3 names a dot that kuser.redot does not hold and entry 4 names none.
  replaceTable('entry', {
    warCollege: { 1: { redot: 'first' }, 2: { redot: 'second' }, 3: { redot: 'nobody' }, 4: {} },
  });
  class College extends WarCollegeManager {
    constructor() {
      super();
      // The sources must exist before the login, when followDots looks them up.
      Object.assign(kuser.redot, { first, second });
    }
  }
  logIn({ managers: { 'warCollege.WarCollegeManager': College } });
  const dot = kuser.redot.upWarCollege as DataSource<number>;
  const seen = [dot.value];
  second.value = false;
  seen.push(dot.value);
  first.value = true;
  seen.push(dot.value);
  expect(seen).toEqual([1, 0, 1]);
});
