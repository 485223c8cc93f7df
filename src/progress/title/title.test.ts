/*
 * Checks how many things an office calls for, and which bonuses it lifts. `hold` logs in with a
 * prepared title, deeds and claim record, from which `Title` works out its counts. The logout
 * after each test lets the next one start with its own login.
 */
import { afterEach, expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { logIn, logOut } from '#player/fakeLogin';
import { getTitleProperty, getTitleProperty2, Title, titleRow } from './title.ts';

afterEach(() => {
  logOut();
  clock.reset();
});

const questsOf = (title: number) => titleRow(title)?.quest ?? [];

function hold(title: number, open: number, isClaim = true): Title {
  // The last `open` deeds get progress 1 and those before them -1, which means done. With three
  // deeds and `open` 1 that is -1, -1, 1.
  const questTitle = Object.fromEntries(questsOf(title).map((id, i, all) => [id, [i < all.length - open ? -1 : 1]]));
  return logIn({
    remote: { title, questTitle, titleData: { [title]: { isClaim } } },
    managers: { 'title.Title': Title },
  }).title;
}

test.each([
  ['deeds are open', 5, 1, true, 0],
  ['all are done', 5, 0, true, 1],
  ['the first offices do not call for their salary', 5, 1, false, 0],
  ['later ones do', 6, 1, false, 1],
  ['both', 6, 0, false, 2],
  ['the highest office has its salary only', 15, 0, false, 1],
])('%s', (_, title, open, isClaim, count) => {
  // With the limit at 6, an unclaimed salary adds 1 for title 6 but nothing for title 5.
  changeRow('const', 'TITLE_REDOT_NEED', { value: 6 });
  expect(hold(title, open, isClaim).upTitle.value).toBe(count);
  expect(kuser.redot.title?.value).toBe(count);
});

test('what an office lifts has all keys, or none', () => {
  hold(1, 0);
  expect(getTitleProperty(3)).toMatchObject({ phyAtk: expect.any(Number), hpMax: 0 });
  expect([getTitleProperty(99), getTitleProperty2(99)]).toEqual([{}, {}]);
});
