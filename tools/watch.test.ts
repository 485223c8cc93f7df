/*
 * Checks watchFolders on real files in a temporary folder, made afresh for each test: every step
 * changes something on disk, then waits until the callback has heard that very path.
 */
import { mkdirSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { watchFolders } from './watch.ts';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'watch-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

test('a file is followed however often another takes its place, in folders that come later too', async () => {
  const heard = vi.fn();
  const isHeard = async (file: string, change: () => void) => {
    // Forgets earlier calls, or the same path from the step before would pass at once.
    heard.mockClear();
    change();
    await vi.waitFor(() => expect(heard).toHaveBeenCalledWith(file));
  };
  const file = join(folder, 'deep', 'levy.ts');
  mkdirSync(join(folder, 'deep'));
  writeFileSync(file, '1');
  watchFolders([folder], heard);
  const replace = () => {
    writeFileSync(join(folder, 'other'), '2');
    renameSync(join(folder, 'other'), file);
  };
  await isHeard(file, replace);
  // The second time matters: a watcher on the file itself would be lost after the first.
  await isHeard(file, replace);
  await isHeard(file, () => writeFileSync(file, '3'));

  const late = join(folder, 'new', 'farm.ts');
  // The file may be there before its folder is watched; then it is told when the new folder is
  // read.
  await isHeard(late, () => {
    mkdirSync(join(folder, 'new'));
    writeFileSync(late, '1');
  });
  await isHeard(late, () => writeFileSync(late, '2'));
});
