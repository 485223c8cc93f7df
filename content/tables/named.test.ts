/*
 * Searches the sources under `src` for literal text keys and message numbers and compares them
 * with the loaded tables. The paths are relative, so the test must run from the directory that
 * holds `src`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { loadTables } from '#server/tables';

const SOURCES = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
  /^(?!.*(fake|samples|test)).*\.ts$/i.test(file),
);
const TEXT = /(?:\b(?:str|str_t|getCStr|toast)\((?:[\w.]+, )?|\btextKey: .*= )'(\w+)'/g;
const MESSAGE = /^(?!.*function).*\bshowMessage\((code\.)?(\w+)/gm;

const numberOf = (source: string, isCode: boolean, name: string) =>
  isCode ? code[name as keyof typeof code] : source.match(`const ${name} = (\\d+);`)?.[1];

test('every text and message that a source names has a row', async () => {
  const { str = {}, msg = {} } = await loadTables();
  const texts = new Set(Object.values(str).map((row) => (row as { ID: string }).ID));
  const missing = SOURCES.flatMap((file) => {
    // Drops the lines that begin with a star, so that examples in block comments do not count as
    // uses.
    const source = readFileSync(`src/${file}`, 'utf8').replace(/^\s*\*.*$/gm, '');
    const named = [...source.matchAll(TEXT)].map(([, key]) => key).filter((key) => !texts.has(key));
    const shown = [...source.matchAll(MESSAGE)].map(([, isCode, name]) => numberOf(source, !!isCode, name) ?? name);
    // A name that resolves to no number stays a name, and the digits test passes over it.
    const silent = shown.filter((id) => /^\d+$/.test(`${id}`) && !Object.hasOwn(msg, id));
    return [...named, ...silent].map((name) => `${name} of ${file}`);
  });
  expect(missing).toEqual([]);
});
