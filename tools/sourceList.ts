/** Modules that list sources are written anew when one comes or goes: they watch a file that names them all. */
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { watchFolders } from './watch.ts';

const LIST = resolve('build/cache/sources.txt');

export function watchSourceList(context: { addWatchFile(file: string): void }): void {
  if (existsSync(LIST)) context.addWatchFile(LIST);
}

function writeList(src: string): void {
  const list = readdirSync(src, { recursive: true, encoding: 'utf8' }).sort().join('\n');
  if (existsSync(LIST) && readFileSync(LIST, 'utf8') === list) return;
  mkdirSync(dirname(LIST), { recursive: true });
  writeFileSync(LIST, list);
}

/** Keeps the list while the dev server runs. */
export function followSources(src: string): void {
  writeList(src);
  watchFolders([src], () => writeList(src));
}
