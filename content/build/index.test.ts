/*
 * Runs the whole content build in the project's folder and compares the catalogues it returns with
 * the files below build/resource.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { buildContent } from './index.ts';

const read = (url: string) => JSON.parse(readFileSync(join('build/resource', url), 'utf8'));

test('everything that a catalogue names is there', { timeout: 120_000 }, async () => {
  const { catalogues, problems } = await buildContent({ log: () => undefined, keepOld: true });
  expect(problems).toEqual([]);
  expect(Object.keys(catalogues)).toEqual(expect.arrayContaining(['zh_cn', 'en', 'default', 'vn', 'korea']));
  for (const { resources, groups } of Object.values(catalogues)) {
    // Embedded entries have no file, and what follows a question mark is no part of the file's
    // name.
    const lost = Object.values(resources).filter(
      ({ url }) => !url.startsWith('data:') && !existsSync(join('build/resource', url.split('?')[0])),
    );
    expect(lost).toEqual([]);
    expect(groups.table).not.toHaveLength(0);
    for (const { type, url, members } of Object.values(resources)) {
      // The order counts, too: frames and members have to match one by one.
      if (type === 'sheet') expect(Object.keys(read(url).frames)).toEqual(members);
    }
  }
});
