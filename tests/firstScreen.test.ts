/*
 * Compares the files that the build lists for the first screen with those that a phone page loads.
 */
import { expect, test } from 'vitest';
import { firstFiles } from '../tools/firstFiles.ts';
import { openOnPhone } from '../tools/firstScreen.ts';
import { PAGE } from './build.ts';

test('the build counts everything that a player waits for before the first touch', async () => {
  const { code, shared, own } = firstFiles(PAGE);
  const { files } = await openOnPhone(PAGE);
  // Sorting makes load order irrelevant; a path listed twice would still differ.
  expect(files.map(({ path }) => path).sort()).toEqual([...code, ...shared, ...own].sort());
});
