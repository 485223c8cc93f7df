/**
 * What the first screen shows, found by what its sources say: the player waits for that only. Everything else is written
 * into files that follow while he chooses and logs in.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Catalogue, ResourceEntry } from '../../src/engine/resources/catalogue.ts';
import { className, type SkinNode, type Theme } from '../../src/engine/skins/format.ts';
import { namedClasses } from '../../tools/namespaces.ts';
import { everyNode } from './skins.ts';

/** The scripts that the page itself names. */
const SCRIPTS = ['boot/game.ts', 'boot/login.ts'];

export interface FirstScreen {
  skins: Set<string>;
  /** every name in its sources and skins, some of which are resources */
  names: Set<string>;
  problems: string[];
}

export function findFirstScreen({ skins }: Theme, src: string): FirstScreen {
  const names = new Set<string>();
  const classes = new Set<string>();
  for (const source of sourcesOf(src)) {
    for (const { fullName } of namedClasses(source)) classes.add(fullName);
    for (const [, , name] of source.replace(/\/\*[\s\S]*?\*\//g, '').matchAll(/(['"`])([\w.+-]+)\1/g)) names.add(name);
  }

  const shown = new Set<string>();
  const problems = new Set<string>();
  const show = (name: string) => {
    if (shown.has(name) || !Object.hasOwn(skins, name)) return;
    shown.add(name);
    for (const { tag, props = {}, when = {} } of everyNode(skins[name])) {
      for (const text of textsIn([props, when])) names.add(text);
      for (const skin of [props.skin, props.itemSkin]) if (typeof skin === 'string') show(skin);
      for (const wanted of [tag !== 'skin' && className(tag), props.itemRenderer]) {
        if (typeof wanted !== 'string' || classes.has(wanted)) continue;
        problems.add(`${name} belongs to the first screen: src/${SCRIPTS[1]} has to import ${wanted}`);
      }
    }
  };
  for (const name of [...names]) show(name);
  // with its variants for languages
  for (const name of Object.keys(skins)) if (shown.has(name.replace(/_(en|vn|korea|zh_\w\w)$/, ''))) show(name);
  return { skins: shown, names, problems: [...problems] };
}

/** The code of all sources that the first scripts import, directly or through others. */
function sourcesOf(src: string): string[] {
  const found = new Map<string, string>();
  const follow = (file: string) => {
    if (found.has(file) || !existsSync(join(src, file))) return;
    const source = readFileSync(join(src, file), 'utf8');
    found.set(file, source);
    for (const [, target] of source.matchAll(/^(?:import|export) (?!type\b)(?:[^;']*? from )?'([^']+)'/gm)) {
      if (target.startsWith('#')) follow(`${target.slice(1)}.ts`);
      else if (target.startsWith('.')) follow(join(file, '..', target));
    }
  };
  SCRIPTS.forEach(follow);
  return [...found.values()];
}

function* textsIn(data: unknown): Generator<string> {
  if (typeof data === 'string') yield data;
  else if (data && typeof data === 'object') for (const part of Object.values(data)) yield* textsIn(part);
}

/** The numbers of the texts that some skins show. */
export function textsOf(skins: SkinNode[]): Set<number> {
  const ids = new Set<number>();
  const collect = (data: unknown) => {
    if (!data || typeof data !== 'object') return;
    if ('text' in data && typeof data.text === 'number') ids.add(data.text);
    for (const part of Object.values(data)) collect(part);
  };
  collect(skins);
  return ids;
}

export interface Parts<T> {
  first: T;
  more: T;
}

export function splitTheme({ skins }: Theme, { skins: shown }: FirstScreen): Parts<Theme> {
  const part = (isFirst: boolean) => Object.entries(skins).filter(([name]) => shown.has(name) === isFirst);
  return { first: { skins: Object.fromEntries(part(true)) }, more: { skins: Object.fromEntries(part(false)) } };
}

/** Of a sheet, the first part names only those pictures that the first screen shows. */
export function splitCatalogue({ version, resources, groups }: Catalogue, { names }: FirstScreen): Parts<Catalogue> {
  const { preload, login, ...others } = groups;
  const bare = new Set([...names].map((name) => name.replace(/^\w+_json\./, '')));
  // of numbered pictures, sources have only what stands before the number
  const isShown = (name: string) => bare.has(name) || bare.has(name.replace(/\d+_png$/, ''));
  const first: Record<string, ResourceEntry> = {};
  const more: Record<string, ResourceEntry> = {};
  for (const [name, entry] of Object.entries(resources)) {
    const members = entry.members?.filter(isShown);
    const isWhole = members?.length === entry.members?.length;
    if (names.has(name) || [...preload, ...login].includes(name) || members?.length)
      first[name] = members ? { ...entry, members } : entry;
    if (!first[name] || !isWhole) more[name] = entry;
  }
  return {
    first: { version, resources: first, groups: { preload, login } },
    more: { version, resources: more, groups: others },
  };
}
