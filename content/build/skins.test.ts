/*
 * Compiles small skins and compares the problems reported with those expected. Each test gets a
 * fresh folder, kept in a shared variable and removed afterwards, while classes are looked up in
 * the real `src`.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { compileSkins } from './skins.ts';

let folder: string;
beforeEach(() => {
  mkdirSync('build', { recursive: true });
  folder = mkdtempSync('build/skins-'); // inside the project, where `#skin` is known
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * `Row` is there so that a case can name a skin that exists. Declarations and bundle land in the
 * same folder and vanish with it.
 */
const compile = (inside: string) => {
  writeFileSync(join(folder, 'a.tsx'), `export const Row = <skin />; export const Panel = <skin>${inside}</skin>;`);
  const places = { skins: folder, sources: 'src', types: join(folder, 'types'), cache: join(folder, 'cache') };
  return compileSkins(places, () => 1);
};

// Only problems found within one skin begin with the file; names are checked after all files are
// joined.
test.each([
  ['<list itemSkin="Row" itemRenderer="ui.ItemRenderer" /><button skin="Row" />', []],
  ['<button skin="Rwo" />', ['Panel: there is no skin named Rwo']],
  ['<list itemRenderer="ui.IrNobody" />', [expect.stringContaining('no source exports a class ui.IrNobody')]],
  ['<image id="a" /><image id="a" />', ['a.tsx: Panel: two elements have the id a']],
  ['<scroller horizontal vertical={false} />', []],
  ['<scroller id="sc" vertical={false} />', [expect.stringContaining('sc scrolls neither way')]],
])('%s', async (inside, problems) => {
  expect((await compile(inside)).problems).toEqual(problems);
});
