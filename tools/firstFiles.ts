/** The files that a player waits for before he can touch anything, and their weight. */
import { readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Manifest } from '../src/boot/page.ts';
import type { Catalogue } from '../src/engine/resources/catalogue.ts';

/** In bytes, as they come over the line. */
export const LIMIT = 300_000;

const BACKGROUND = 'login_bg2_jpg';
const RESOURCES = 'resource';
const LANGUAGES = ['zh_cn', 'en'];

export interface FirstFiles {
  code: string[];
  /** pictures and skins, the same for everybody */
  shared: string[];
  /** what each language has of its own: the catalogue and texts */
  own: string[];
}

/** Lists the files in the folder of a built page. */
export function firstFiles(folder: string): FirstFiles {
  const read = (path: string) => readFileSync(join(folder, path), 'utf8');
  const { initial, game, soon = [] }: Manifest = JSON.parse(read('manifest.json'));
  const named = [...read('index.html').matchAll(/(?:src|href)="\.?\/?([^"]+\.js)"/g)].map(([, path]) => path);
  const code = new Set([
    'index.html',
    'manifest.json',
    ...named,
    ...initial,
    ...game,
    ...soon.filter((path) => path.endsWith('.js')),
  ]);

  const dataOf = (language: string): string[] => {
    const catalogue: Catalogue = JSON.parse(read(`${RESOURCES}/${language}.res.json`));
    return [BACKGROUND, ...catalogue.groups.preload].flatMap((name) => {
      const { type, url } = catalogue.resources[name];
      if (url.startsWith('data:')) return []; // in the catalogue itself
      const path = posix.join(RESOURCES, url);
      return type === 'sheet' ? [path, posix.join(path, '..', JSON.parse(read(path)).meta.image)] : path;
    });
  };
  const [data, others] = LANGUAGES.map(dataOf);
  return {
    code: [...code],
    shared: [`${RESOURCES}/skin/default.thm.json`, ...data.filter((path) => others.includes(path))],
    own: [`${RESOURCES}/${LANGUAGES[0]}.res.json`, ...data.filter((path) => !others.includes(path))],
  };
}

/** Bytes on the line. */
export function weigh(folder: string, files: string[]): number {
  const sizes = files.map((path) => {
    const content = readFileSync(join(folder, path));
    return path.endsWith('.webp') ? content.length : gzipSync(content).length;
  });
  return sizes.reduce((sum, size) => sum + size, 0);
}
