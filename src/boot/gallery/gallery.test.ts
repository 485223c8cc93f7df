/*
 * Compares the folders named in calls of `testSamples` with the sample files on disk, so that no
 * sample goes untested or is tested twice.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

test('every sample is shown by one of these files', () => {
  const here = new URL('.', import.meta.url);
  const tested = readdirSync(here).flatMap(
    (file) => /testSamples\('(.+)'\)/.exec(readFileSync(new URL(file, here), 'utf8'))?.[1] ?? [],
  );
  const samples = readdirSync(new URL('../..', here), { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.samples.ts'));
  // The slash keeps `city` from claiming a folder such as `cityWar`.
  const isOnce = (file: string) => tested.filter((folder) => file.startsWith(`${folder}/`)).length === 1;
  expect(samples.filter((file) => !isOnce(file))).toEqual([]);
});
