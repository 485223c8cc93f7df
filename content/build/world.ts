/**
 * Loads the sample world: everything under content/ that is data. It is bundled and imported anew for each build, so that a
 * running dev server sees changes. The pictures are a world of their own, since most builds need none.
 */
import { randomUUID } from 'node:crypto';
import { existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';
import type { drawingNames, findDrawing } from '../art/drawings.ts';
import type { effects } from '../art/effects/effects.ts';
import type { everyone, risenHeroes } from '../art/figures/heroes.ts';
import type { skeleton } from '../art/figures/skeleton.ts';
import type { drawStandIn } from '../art/standIn.ts';
import type { drawLetters, drawWords } from '../art/words.ts';
import type { fonts } from '../pictures/fonts.ts';
import type { groups, images, sheets } from '../pictures/index.ts';
import type { Names, SkeletonPlan } from '../pictures/plan.ts';
import type { rigSheets } from '../pictures/rigs.ts';
import type { Sound } from '../sounds/sound.ts';
import type { TableSource } from '../tables/table.ts';

/** The English of a Chinese text, or the interface texts of the time before the tables are there. */
export type Texts = Record<string, string | string[] | Record<string, string>>;

/** What pictures are made from. */
export interface World {
  findDrawing: typeof findDrawing;
  drawingNames: typeof drawingNames;
  drawWords: typeof drawWords;
  drawLetters: typeof drawLetters;
  drawStandIn: typeof drawStandIn;
  effects: typeof effects;
  everyone: typeof everyone;
  risenHeroes: typeof risenHeroes;
  skeleton: typeof skeleton;
  sheets: typeof sheets;
  images: typeof images;
  groups: typeof groups;
  names: Names;
  /** the same by the files of pictures/names */
  namesByFile: Record<string, Names>;
  fonts: typeof fonts;
  clips: Record<string, keyof typeof effects>;
  skeletons: Record<string, SkeletonPlan>;
  rigSheets: typeof rigSheets;
}

/** Everything else. */
export interface Data {
  tables: TableSource[];
  sounds: Record<string, Sound>;
  /** by language, then by file */
  texts: Record<string, Record<string, Texts>>;
  /** JSON files that the client fetches by their path below the resource root */
  documents: Record<string, unknown>;
  /** scripts by name: XML */
  cinematics: Record<string, string>;
  /** tile maps by name */
  maps: Record<string, unknown>;
}

/** Modules whose exports are used as they are. */
const ART = [
  'art/drawings',
  'art/words',
  'art/standIn',
  'art/effects/effects',
  'art/figures/heroes',
  'art/figures/skeleton',
  'pictures/index',
  'pictures/effects',
  'pictures/fonts',
  'pictures/rigs',
];

/** The folders from which the pictures come. */
export const ART_FOLDERS = ['art', 'pictures'];

export async function loadWorld(content: string, cache: string): Promise<World> {
  const { files, ...world } = await load(content, cache, ART, ['pictures/names']);
  const namesByFile = Object.fromEntries(inFolder<Names>(files, 'pictures/names'));
  return { ...(world as unknown as World), names: Object.assign({}, ...Object.values(namesByFile)), namesByFile };
}

export async function loadData(content: string, cache: string): Promise<Data> {
  const { files } = await load(content, cache, [], ['tables', 'sounds', 'texts', 'documents', 'cinematics', 'maps']);
  const texts: Data['texts'] = {};
  for (const [path, dictionary] of inFolder<Texts>(files, 'texts')) {
    const [language, ...file] = path.split('/');
    texts[language] ??= {};
    texts[language][file.join('/')] = dictionary;
  }
  const merged = <T>(folder: string): Record<string, T> =>
    Object.assign({}, ...inFolder<Record<string, T>>(files, folder).map(([, records]) => records));
  return {
    tables: inFolder<TableSource | TableSource[]>(files, 'tables').flatMap(([, table]) => table),
    sounds: merged('sounds'),
    texts,
    documents: merged('documents'),
    cinematics: merged('cinematics'),
    maps: merged('maps'),
  };
}

/** The exports of some modules, and by their paths in `files` the default exports of all modules in some folders. */
async function load(content: string, cache: string, modules: string[], folders: string[]) {
  const collected = folders.flatMap((folder) => filesOf(join(content, folder)).map((file) => `${folder}/${file}`));
  const lines = [
    ...modules.map((file) => `export * from './${file}.ts';`),
    ...collected.map((file, i) => `import * as file${i} from './${file}';`),
    `export const files = {${collected.map((file, i) => `${JSON.stringify(file)}: file${i}.default`)}};`,
  ];
  // a name of its own, since others may build at the same time
  const outfile = join(cache, `world-${randomUUID()}.mjs`);
  await build({
    stdin: { contents: lines.join('\n'), resolveDir: content, loader: 'ts' },
    outfile,
    bundle: true,
    format: 'esm',
    platform: 'node',
    sourcemap: 'inline', // errors name the file and line that somebody wrote
    logLevel: 'silent',
  });
  const loaded: { files: Record<string, unknown> } & Record<string, unknown> = await import(
    pathToFileURL(outfile).href
  ).finally(() => rmSync(outfile));
  return loaded;
}

/** What the modules of a folder hold, by their paths in it. */
const inFolder = <T>(files: Record<string, unknown>, folder: string): [path: string, content: T][] =>
  Object.entries(files)
    .filter(([file, value]) => file.startsWith(`${folder}/`) && value)
    .map(([file, value]) => [file.slice(folder.length + 1).replace(/\.ts$/, ''), value as T]);

function filesOf(folder: string): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .map((file) => file.replaceAll('\\', '/'))
    .sort();
}
