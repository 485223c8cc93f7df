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

/** Models that fights, guilds and the server need: they know no screens of their own floor either. */
const MODELS = /^hero\/(properties|model|own|lists|formation|nextForms|costs|equipment|growth|figures)\//;

const heightOf = (folder: string): number => FLOORS.findIndex((floor) => floor.includes(folder));

const ownFolder = (file: string): string => file.split('/')[0];

/** Whether a source may use what the other one declares. Both are paths below `src`. */
export function isBelow(other: string, file: string): boolean {
  return ownFolder(other) === ownFolder(file) || heightOf(ownFolder(other)) < heightOf(ownFolder(file));
}

/** Where the imports of a source lead: paths below `src`, or beside it. Packages have none. */
export function importsOf(file: string, source: string): string[] {
  return [...source.matchAll(IMPORT)].flatMap(([, target]) => {
    if (target.startsWith('#')) return target.slice(1);
    return target.startsWith('.') ? join(file, '..', target) : [];
  });
}

/** What is wrong with the imports of a source; `file` is its path below `src`. */
export function floorFaults(file: string, source: string): string[] {
  const own = ownFolder(file);
  if (file.includes('/') && heightOf(own) < 0) return [`${file}: ${own} has no floor: name it in tools/floors.ts`];
  const isModel = MODELS.test(file) && !isForTests(file);
  return importsOf(file, source).flatMap((target) => {
    const folder = ownFolder(target);
    if (folder === own)
      return isModel && target.split('/').length > 2 && !MODELS.test(target)
        ? [`${file}: ${target} belongs to a screen, and models know none`]
        : [];
    const height = heightOf(folder);
    if (height < 0) return isForTests(file) ? [] : [`${file}: the client does not know ${target}`];
    if (height < heightOf(own)) return [];
    return [`${file}: ${folder} is not below ${own}: use an event, a registry or a port`];
  });
}

/** All sources below `src`, by their path. */
export function readSources(src: string): Record<string, string> {
  const files = readdirSync(src, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'));
  return Object.fromEntries(files.map((file) => [file.replaceAll('\\', '/'), readFileSync(join(src, file), 'utf8')]));
}
