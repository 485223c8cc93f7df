/**
 * The floors of the client, from the bottom up (docs/architecture.md). A source may import from its own folder and from
 * floors below it. Folders of one floor do not know each other.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

export const FLOORS = [
  ['engine'],
  ['framework'],
  ['ui'],
  ['net'],
  ['player'],
  ['items'],
  ['hero'],
  ['battle'],
  ['cinematic'],
  ['activity'],
  ['progress', 'shop', 'social', 'modes', 'sdk', 'summon', 'compound'],
  ['festivals'],
  ['city'],
  ['boot'],
];

/** Tests, and what only they and developers load, also reach the server and the sample world. */
const FOR_TESTS = /\.(test|samples|bench)\.ts$|(^|\/)((fake|bench)\w*|testStage)\.ts$|^ui\/developer\/gallery\//;

export const isForTests = (file: string): boolean => FOR_TESTS.test(file);

/** A module that is completed from elsewhere counts like one that is imported. */
const IMPORT = /(?:\bfrom|\bimport|^declare module)\s*\(?\s*'([^']+)'/gm;

const heightOf = (folder: string): number => FLOORS.findIndex((floor) => floor.includes(folder));

const ownFolder = (file: string): string => file.split('/')[0];

/** Whether a source may use what the other one declares. Both are paths below `src`. */
export function isBelow(other: string, file: string): boolean {
  return ownFolder(other) === ownFolder(file) || heightOf(ownFolder(other)) < heightOf(ownFolder(file));
}

/** The folder of `src` that an import leads to, or the one beside `src`. Packages have none. */
function folderOf(target: string, file: string): string | undefined {
  if (target.startsWith('#')) return target.slice(1).split('/')[0];
  if (!target.startsWith('.')) return undefined;
  return join(file, '..', target).split('/')[0];
}

/** What is wrong with the imports of a source; `file` is its path below `src`. */
export function floorFaults(file: string, source: string): string[] {
  const own = ownFolder(file);
  if (file.includes('/') && heightOf(own) < 0) return [`${file}: ${own} has no floor: name it in tools/floors.ts`];
  return [...source.matchAll(IMPORT)].flatMap(([, target]) => {
    const folder = folderOf(target, file);
    if (!folder || folder === own) return [];
    const height = heightOf(folder);
    if (height < 0) return isForTests(file) ? [] : [`${file}: the client does not know ${target}`];
    if (height < heightOf(own)) return [];
    return [`${file}: ${folder} is not below ${own}: use an event, a registry or a port`];
  });
}

export function allFloorFaults(src: string): string[] {
  return readdirSync(src, { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.ts'))
    .flatMap((file) => floorFaults(file, readFileSync(join(src, file), 'utf8')));
}
