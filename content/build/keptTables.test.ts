/*
 * Checks that tables kept in one folder are read back there, yet are refused once the whole
 * folder, cache included, has been copied and the process works from the copy.
 */
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { keepTables, keptTables } from './keptTables.ts';

const home = process.cwd();
let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'tables-'));
  mkdirSync(join(folder, 'first/content/tables'), { recursive: true });
  process.chdir(join(folder, 'first'));
});
afterEach(() => {
  process.chdir(home);
  rmSync(folder, { recursive: true });
});

test('the tables of one folder are not taken for those of its copy', () => {
  // An absolute path, still valid from the copy and with the same time, so only the working
  // directory within the kept state can tell the two folders apart.
  const source = join(process.cwd(), 'content/tables/item.ts');
  writeFileSync(source, '');
  const kept = { tables: '{}', dependencies: [source] };
  keepTables(kept);
  expect(keptTables()).toEqual(kept);
  cpSync('.', '../second', { recursive: true });
  process.chdir('../second');
  expect(keptTables()).toBeUndefined();
});
