/**
 * The content build: turns the sample world under content/ into the files that the client loads, below build/resource.
 * Only what has changed is made again.
 */
import { join, resolve } from 'node:path';
import type { Catalogue } from '../../src/engine/resources/catalogue.ts';
import { hashOf, hashOfSources, Output } from './output.ts';
import { compileSkins } from './skins.ts';
import { makeSounds } from './sounds.ts';
import { findUndrawn, movesIn, readCode } from './standIns.ts';
import { Studio } from './studio.ts';
import { makeTables, mergeTables } from './tables.ts';
import { type Language, makeTexts, readLanguages, skinTexts } from './texts.ts';
import { loadData } from './world.ts';

export interface ContentOptions {
  /** the project's folder; the current one when missing */
  root?: string;
  /** tells what is missing */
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
  const place = (path: string) => resolve(root, path);
  const cache = place('build/cache');
  const painters = PAINTERS.map((file) => place(`content/build/${file}.ts`));
  const output = new Output(place('build/resource'), join(cache, 'content.json'), hashOfSources(...painters));

  const code = readCode(place('src'));
  const studio = new Studio(place('content'), cache, movesIn(code), output);
  const { idOf, texts } = skinTexts();
  const [drawn, data, { theme, problems }] = await Promise.all([
    studio.makeShared(),
    loadData(place('content'), cache),
    compileSkins({ skins: place('content/skins'), sources: place('src'), types: place('build/types'), cache }, idOf),
  ]);
  const tables = mergeTables(data.tables);
  const shared = { ...drawn.entries, ...(await makeSounds(data.sounds, output)) };
  const unknown = findUndrawn(shared, drawn.names, tables, theme, code);
  Object.assign(shared, await studio.makeStandIns(unknown));

  const changed = new Set<string>();
  const catalogues: Record<string, Catalogue> = {};
  const languages = readLanguages(data.texts);
  problems.push(...languages.flatMap(({ conflicts }) => conflicts));
  const ownOf = (language: Language) =>
    Promise.all([
      studio.makeWords(language, drawn.texts),
      makeTexts(language, texts, output),
      makeTables(tables, language.say, output),
    ]);
  for (const [i, [words, own, tables]] of (await Promise.all(languages.map(ownOf))).entries()) {
    const resources = { ...shared, ...words, ...own, ...tables };
    const groups = { ...drawn.groups, table: Object.keys(tables) };
    const catalogue = { version: hashOf(JSON.stringify(resources)), resources, groups };
    checkGroups(catalogue);
    const { code } = languages[i];
    for (const name of [code, ...(SAME_TEXTS[code] ?? [])]) {
      catalogues[name] = catalogue;
      const before = await output.write(`${name}.res.json`, JSON.stringify(catalogue));
      for (const resource of differences(before ? JSON.parse(before) : undefined, catalogue)) changed.add(resource);
    }
  }
  for (const [path, document] of Object.entries({ 'skin/default.thm.json': theme, ...data.documents })) {
    const text = JSON.stringify(document);
    if ((await output.write(path, text)) !== text) changed.add(path);
  }
  output.finish(keepOld);

  const untranslated = untranslatedOf(languages);
  const undrawn = [...unknown, ...drawn.unmade];
  const report = { changed: [...changed], catalogues, problems, undrawn, untranslated };
  for (const line of describe(report)) log(line);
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
