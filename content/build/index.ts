/**
 * The content build: turns the sample world under content/ into the files that the client loads, below build/resource.
 * Only what has changed is made again.
 */
import { join, resolve } from 'node:path';
import { performance } from 'node:perf_hooks';
import type { Catalogue } from '../../src/engine/resources/catalogue.ts';
import { makeFonts } from './fonts.ts';
import { hashOf, hashOfSources, Output } from './output.ts';
import { makePictures, makeWords } from './pictures.ts';
import { compileSkins } from './skins.ts';
import { makeSounds } from './sounds.ts';
import { addStandInMoves, findUndrawn, makeStandIns } from './standIns.ts';
import { makeTables, mergeTables } from './tables.ts';
import { type Language, makeTexts, readLanguages, skinTexts } from './texts.ts';
import { loadWorld } from './world.ts';

export interface ContentOptions {
  /** the project's folder; the current one when missing */
  root?: string;
  /** tells what is missing, and how long it took */
  log?: (line: string) => void;
  /** leaves the files of the build before, which open pages may still ask for */
  keepOld?: boolean;
}

export interface ContentReport {
  /** resources that are not what they were, and paths of other files */
  changed: string[];
  /** the catalogue of each language */
  catalogues: Record<string, Catalogue>;
  /** what is wrong with skins and texts */
  problems: string[];
  /** pictures, clips and skeletons that nobody has drawn */
  undrawn: string[];
  /** texts without a translation: by language, where each one occurs */
  untranslated: Record<string, Map<string, string>>;
}

/** The modules that decide how a file comes out: when one of them changes, everything is made anew. */
const PAINTERS = ['bitmap', 'effects', 'fonts', 'pictures', 'sheet', 'sounds', 'synth'];

/** Languages of the client that are served by the texts of another one. */
const SAME_TEXTS: Record<string, string[]> = { zh_cn: ['default', 'zh_os', 'zh_tw'], en: ['vn', 'korea'] };

export async function buildContent({
  root = '.',
  log = console.log,
  keepOld,
}: ContentOptions = {}): Promise<ContentReport> {
  const started = performance.now();
  const place = (path: string) => resolve(root, path);
  const cache = place('build/cache');
  const painters = PAINTERS.map((file) => place(`content/build/${file}.ts`));
  const output = new Output(place('build/resource'), join(cache, 'content.json'), hashOfSources(...painters));

  const world = await loadWorld(place('content'), cache);
  const { idOf, texts } = skinTexts();
  const { theme, problems } = await compileSkins(
    { skins: place('content/skins'), sources: place('src'), types: place('build/types'), cache },
    idOf,
  );
  const unmade = addStandInMoves(world, place('src'));
  const [pictures, fonts, sounds] = await Promise.all([
    makePictures(world, hashOfSources(place('content/art/figures')), output),
    makeFonts(world, output),
    makeSounds(world.sounds, output),
  ]);
  const tables = mergeTables(world.tables);
  const shared = { ...pictures, ...fonts, ...sounds };
  const unknown = findUndrawn(shared, world, tables, theme, place('src'));
  Object.assign(shared, await makeStandIns(unknown, world, output));

  const changed = new Set<string>();
  const catalogues: Record<string, Catalogue> = {};
  const languages = readLanguages(world.texts);
  problems.push(...languages.flatMap(({ conflicts }) => conflicts));
  for (const language of languages) {
    const [words, data, own] = await Promise.all([
      makeWords(world, language.code, (text) => language.say(text, 'pictures'), output),
      makeTables(tables, language.say, output),
      makeTexts(language, texts, output),
    ]);
    const resources = { ...shared, ...words, ...own, ...data };
    const groups = { ...world.groups, table: Object.keys(data) };
    const catalogue = { version: hashOf(JSON.stringify(resources)), resources, groups };
    checkGroups(catalogue);
    for (const code of [language.code, ...(SAME_TEXTS[language.code] ?? [])]) {
      catalogues[code] = catalogue;
      const before = await output.write(`${code}.res.json`, JSON.stringify(catalogue));
      for (const name of differences(before ? JSON.parse(before) : undefined, catalogue)) changed.add(name);
    }
  }
  for (const [path, document] of Object.entries({ 'skin/default.thm.json': theme, ...world.documents })) {
    const text = JSON.stringify(document);
    if ((await output.write(path, text)) !== text) changed.add(path);
  }
  output.finish(keepOld);

  const untranslated = untranslatedOf(languages);
  const undrawn = [...unknown, ...unmade];
  const report = { changed: [...changed], catalogues, problems, undrawn, untranslated };
  for (const line of describe(report)) log(line);
  log(`Content built in ${Math.round(performance.now() - started)} ms`);
  return report;
}

/** Names whose entry is new or leads elsewhere now. */
const differences = (before: Catalogue | undefined, now: Catalogue): string[] =>
  Object.entries(now.resources).flatMap(([name, { url }]) => (before?.resources[name]?.url === url ? [] : name));

function checkGroups({ resources, groups }: Catalogue): void {
  for (const [group, names] of Object.entries(groups)) {
    const unknown = names.find((name) => !resources[name]);
    if (unknown) throw new Error(`The group "${group}" names ${unknown}, which does not exist`);
  }
}

const untranslatedOf = (languages: Language[]) =>
  Object.fromEntries(languages.flatMap(({ code, missing }) => (missing.size ? [[code, missing]] : [])));

/** At most a line or two. */
function list(items: string[]): string {
  const shown = items.slice(0, 12).join(', ');
  return items.length > 12 ? `${shown} and ${items.length - 12} more` : shown;
}

function describe({ problems, undrawn, untranslated }: ContentReport): string[] {
  const lines = [...problems];
  if (undrawn.length) lines.push(`Nobody has drawn ${list(undrawn)}`);
  for (const [language, missing] of Object.entries(untranslated)) {
    const texts = [...missing].map(([text, where]) => `${text} (${where})`);
    lines.push(`Not translated into ${language}: ${list(texts)}`);
  }
  return lines;
}
