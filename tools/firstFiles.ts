/** The files that a player waits for before he can touch anything, those before he stands in the city, and their weight. */
import { readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Manifest } from '../src/boot/page.ts';
import type { Catalogue } from '../src/engine/resources/catalogue.ts';

/** In bytes, as they come over the line. */
export const LIMIT = 300_000;

/** What a channel SDK may add. The page says which edition it is, so the adapters of all come along. */
export const SDK_LIMIT = 20_000;

/** From the login into the city, however many features there are: 12 seconds on a slow phone. */
export const WAY_LIMIT = 2_000_000;

/** What the loading screen waits for (sceneLoading.ts). */
const WAY_GROUPS = ['load', 'table', 'mainTower'];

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
    return filesOf(folder, [BACKGROUND, ...catalogue.groups.preload], catalogue.resources);
  };
  const [data, others] = LANGUAGES.map(dataOf);
  return {
    code: [...code],
    shared: [`${RESOURCES}/skin/default.thm.json`, ...data.filter((path) => others.includes(path))],
    own: [`${RESOURCES}/${LANGUAGES[0]}.res.json`, ...data.filter((path) => !others.includes(path))],
  };
}

export interface WayFiles {
  code: string[];
  /** pictures, skins, tables and texts */
  data: string[];
}

/** What comes between the login and the city, in the language that most players have. */
export function wayFiles(folder: string): WayFiles {
  const read = (path: string) => readFileSync(join(folder, path), 'utf8');
  const { code, shared, own } = firstFiles(folder);
  const isKnown = new Set([...code, ...shared, ...own]);
  const scripts = new Set<string>();
  const follow = (path: string) => {
    if (scripts.has(path)) return;
    scripts.add(path);
    for (const [, name] of read(path).matchAll(/(?:from|import)\s*"\.\/([^"]+\.js)"/g))
      follow(posix.join(path, '..', name));
  };
  for (const path of code.filter((path) => path.endsWith('.js')))
    for (const [, name] of read(path).matchAll(/import\(\s*[`"']\.\/(features-[^`"']+\.js)/g))
      follow(posix.join(path, '..', name));

  const catalogueFile = `${RESOURCES}/${LANGUAGES[0]}.res.json`;
  const theme = `${RESOURCES}/skin/default.thm.json`;
  const moreOf = (path: string) => posix.join(path, '..', JSON.parse(read(path)).more.replace(/\?.*/, ''));
  const first: Catalogue = JSON.parse(read(catalogueFile));
  const more: Catalogue = JSON.parse(read(moreOf(catalogueFile)));
  const resources = { ...first.resources, ...more.resources };
  const names = [...WAY_GROUPS.flatMap((group) => more.groups[group]), 'skin_more_json'].filter(
    (name) => resources[name],
  );
  const data = new Set([moreOf(catalogueFile), moreOf(theme), ...filesOf(folder, names, resources)]);
  const isNew = (path: string) => !isKnown.has(path);
  return { code: [...scripts].filter(isNew), data: [...data].filter(isNew) };
}

function filesOf(folder: string, names: string[], resources: Catalogue['resources']): string[] {
  return names.flatMap((name) => {
    const { type, url } = resources[name];
    if (url.startsWith('data:')) return []; // in the catalogue itself
    const path = posix.join(RESOURCES, url);
    if (type !== 'sheet') return path;
    return [path, posix.join(path, '..', JSON.parse(readFileSync(join(folder, path), 'utf8')).meta.image)];
  });
}

/** Bytes on the line. */
export function weigh(folder: string, files: string[]): number {
  const sizes = files.map((path) => {
    const content = readFileSync(join(folder, path));
    return path.endsWith('.webp') ? content.length : gzipSync(content).length;
  });
  return sizes.reduce((sum, size) => sum + size, 0);
}
