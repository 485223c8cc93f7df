/**
 * What the first screen and the city show, found by what their sources say: the player waits for that only. Everything else
 * is written into files that follow while he chooses and logs in, and while he looks at the city.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Catalogue, ResourceEntry } from '../../src/engine/resources/catalogue.ts';
import { className, LATER_SKINS, type SkinNode, type Theme } from '../../src/engine/skins/format.ts';
import { namedClasses, namespacedFiles } from '../../tools/namespaces.ts';
import { everyNode } from './skins.ts';

/** The scripts that the page itself names. */
const SCRIPTS = ['boot/game.ts', 'boot/login.ts'];

/** Where the city begins, and what comes there by itself: a newcomer's name, what people say and the realm announces. */
const CITY = [
  'city/openMainTower.ts',
  'player/naming/panelGuidedecree.ts',
  'social/banners/scrollSceneNotice.ts',
  'social/chat/danmaku.ts',
];

export interface FirstScreen {
  skins: Set<string>;
  /** every name in its sources and skins, some of which are resources */
  names: Set<string>;
  problems: string[];
}

export function findFirstScreen({ skins }: Theme, src: string): FirstScreen {
  const names = new Set<string>();
  const classes = new Set<string>();
  for (const source of sourcesOf(src, SCRIPTS)) {
    for (const { fullName } of namedClasses(source)) classes.add(fullName);
    for (const name of namesIn(source)) names.add(name);
  }

  names.delete(LATER_SKINS); // the engine asks for it by itself, but not yet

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
  for (const name of variantsOf(shown, skins)) show(name);
  return { skins: shown, names, problems: [...problems] };
}

/** The skins of the city: those that its sources name, and those of the classes that stand in these. */
export function findCitySkins({ skins }: Theme, src: string): Set<string> {
  const files = new Map(
    namespacedFiles(src).flatMap(({ file, source }) =>
      namedClasses(source).map(({ fullName }) => [fullName, relative(src, file)]),
    ),
  );
  const shown = new Set<string>();
  const known = new Set<string>();
  const scripts = new Set(CITY);
  // a script that joins the set in this loop has its turn in it, too
  for (const script of scripts) {
    const waiting = sourcesOf(src, [script], known).flatMap(namesIn);
    for (let name = waiting.pop(); name !== undefined; name = waiting.pop()) {
      if (shown.has(name) || !Object.hasOwn(skins, name)) continue;
      shown.add(name);
      for (const { tag, props = {} } of everyNode(skins[name])) {
        for (const skin of [props.skin, props.itemSkin]) if (typeof skin === 'string') waiting.push(skin);
        for (const wanted of [tag !== 'skin' && className(tag), props.itemRenderer]) {
          const file = typeof wanted === 'string' && files.get(wanted);
          if (file) scripts.add(file);
        }
      }
    }
  }
  for (const name of variantsOf(shown, skins)) shown.add(name);
  return shown;
}

/** Those that some languages have of their own. */
const variantsOf = (shown: ReadonlySet<string>, skins: Theme['skins']): string[] =>
  Object.keys(skins).filter((name) => !shown.has(name) && shown.has(name.replace(/_(en|vn|korea|zh_\w\w)$/, '')));

/** Every text of a source that may name something. */
const namesIn = (source: string): string[] =>
  [...source.replace(/\/\*[\s\S]*?\*\//g, '').matchAll(/(['"`])([\w.+-]+)\1/g)].map(([, , name]) => name);

/** The code of all sources that some scripts import, directly or through others, but for those that are `known` already. */
function sourcesOf(src: string, scripts: string[], known = new Set<string>()): string[] {
  const found: string[] = [];
  const follow = (file: string) => {
    if (known.has(file) || !existsSync(join(src, file))) return;
    known.add(file);
    const source = readFileSync(join(src, file), 'utf8');
    found.push(source);
    for (const [, target] of source.matchAll(/^(?:import|export) (?!type\b)(?:[^;']*? from )?'([^']+)'/gm)) {
      if (target.startsWith('#')) follow(`${target.slice(1)}.ts`);
      else if (target.startsWith('.')) follow(join(file, '..', target));
    }
  };
  scripts.forEach(follow);
  return found;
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

/** `later` holds what neither the first screen nor the city shows. */
export function splitTheme(
  { skins }: Theme,
  first: ReadonlySet<string>,
  city: ReadonlySet<string>,
): Parts<Theme> & { later: Theme } {
  const part = (isPart: (name: string) => boolean): Theme => ({
    skins: Object.fromEntries(Object.entries(skins).filter(([name]) => isPart(name))),
  });
  return {
    first: part((name) => first.has(name)),
    more: part((name) => !first.has(name) && city.has(name)),
    later: part((name) => !first.has(name) && !city.has(name)),
  };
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
