/**
 * The content build: turns the sample world under content/ into the files that the client loads, below build/resource.
 * Only what has changed is made again.
 */
import { basename, join, resolve } from 'node:path';
import type { Catalogue } from '../../src/engine/resources/catalogue.ts';
import { LATER_SKINS } from '../../src/engine/skins/format.ts';
import type { Sound } from '../sounds/sound.ts';
import { embedSmall } from './embed.ts';
import { hashOf, hashOfSources } from './files.ts';
import { findCitySkins, findFirstScreen, splitCatalogue, splitTheme, textsOf } from './firstScreen.ts';
import { type Entries, Output } from './output.ts';
import { makeScripts } from './scripts.ts';
import { compileSkins } from './skins.ts';
import { findUndrawn, movesIn, readCode } from './standIns.ts';
import { Studio } from './studio.ts';
import { makeTables, mergeTables } from './tables.ts';
import { type Language, makeTexts, readLanguages, skinTexts } from './texts.ts';
import type { Progress } from './workshop.ts';
import { loadData } from './world.ts';

export interface ContentOptions {
  /** the project's folder; the current one when missing */
  root?: string;
  /** tells what is missing */
  log?: (line: string) => void;
  /** hears how many pictures and sounds are finished, and how many there will be */
  onProgress?: Progress;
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

/** Languages of the client that are served by the texts of another one. */
const SAME_TEXTS: Record<string, string[]> = { zh_cn: ['default', 'zh_os', 'zh_tw'], en: ['vn', 'korea'] };

export async function buildContent({
  root = '.',
  log = console.log,
  onProgress,
  keepOld,
}: ContentOptions = {}): Promise<ContentReport> {
  const cache = resolve(root, 'build/cache');
  // when somebody changes how things are painted, everything is made anew
  const machinery = hashOfSources(resolve(root, 'content/build/painters'));
  const output = new Output(
    resolve(root, 'build/resource'),
    join(cache, 'content.json'),
    machinery,
    undefined,
    onProgress,
  );
  try {
    const report = await makeEverything(root, cache, output);
    output.finish(keepOld);
    for (const line of describe(report)) log(line);
    return report;
  } finally {
    await output.close();
  }
}

async function makeEverything(root: string, cache: string, output: Output): Promise<ContentReport> {
  const place = (path: string) => resolve(root, path);
  const code = readCode(place('src'));
  const studio = new Studio(place('content'), cache, movesIn(code), output);
  const { idOf, texts } = skinTexts();
  const [plans, data, { theme, problems }] = await Promise.all([
    studio.readPlans(),
    loadData(place('content'), cache),
    compileSkins({ skins: place('content/skins'), sources: place('src'), types: place('build/types'), cache }, idOf),
  ]);
  const first = findFirstScreen(theme, place('src'));
  problems.push(...first.problems);
  const skins = splitTheme(theme, first.skins, findCitySkins(theme, place('src')));
  const firstTexts = textsOf(Object.values(skins.first.skins));
  const tables = mergeTables(data.tables);
  const languages = readLanguages(data.texts);
  problems.push(...languages.flatMap(({ conflicts }) => conflicts));

  const makeShared = async () => {
    const entries = await Promise.all([
      studio.makePictures(),
      makeSounds(data.sounds, output),
      makeMaps(data.maps, output),
    ]);
    const shared: Entries = Object.assign({}, ...entries);
    const unknown = findUndrawn(shared, plans.names, tables, theme, code);
    const whole = { ...shared, ...(await studio.makeStandIns(unknown)) };
    return { shared: await embedSmall(whole, output.folder), unknown };
  };
  const makeOwn = (language: Language) =>
    Promise.all([
      studio.makeWords(language, plans.texts),
      makeTexts(language, texts, firstTexts, output),
      makeTables(tables, language.say, output),
      makeScripts(data.cinematics, language, output),
    ]);
  const [{ shared, unknown }, own] = await Promise.all([makeShared(), Promise.all(languages.map(makeOwn))]);

  const changed = new Set<string>();
  /** Writes a file that has always the same name, and gives its address for those who name it. */
  const writePart = async <T>(
    path: string,
    content: T,
    changes: (before: T | undefined, now: T) => string[] = () => [path],
  ) => {
    const text = JSON.stringify(content);
    const before = await output.write(path, text);
    if (before !== text) for (const name of changes(before && JSON.parse(before), content)) changed.add(name);
    return `${basename(path)}?v=${hashOf(text)}`;
  };
  const later = `skin/${await writePart('skin/default.later.json', skins.later)}`;
  const catalogues: Record<string, Catalogue> = {};
  for (const [i, [words, texts, tables, scripts]] of own.entries()) {
    const skins: Entries = { [LATER_SKINS]: { type: 'json', url: later } };
    const resources = { ...shared, ...skins, ...words, ...texts, ...tables.bundles, ...tables.later, ...scripts };
    const afterwards = [LATER_SKINS, ...Object.keys(tables.later), ...plans.groups.afterwards];
    const groups = { ...plans.groups, table: Object.keys(tables.bundles), afterwards };
    const catalogue = { version: hashOf(JSON.stringify(resources)), resources, groups };
    checkGroups(catalogue);
    const parts = splitCatalogue(catalogue, first);
    const { code } = languages[i];
    for (const name of [code, ...(SAME_TEXTS[code] ?? [])]) {
      catalogues[name] = catalogue;
      const more = await writePart(`${name}.more.json`, parts.more, differences);
      await writePart(`${name}.res.json`, { ...parts.first, more }, differences);
    }
  }
  const more = await writePart('skin/default.more.json', skins.more);
  await writePart('skin/default.thm.json', { ...skins.first, more });
  for (const [path, document] of Object.entries(data.documents)) await writePart(path, document);
  const undrawn = [...unknown, ...plans.unmade];
  return { changed: [...changed], catalogues, problems, undrawn, untranslated: untranslatedOf(languages) };
}

/** The sound `click` is the resource `click_mp3`. */
async function makeSounds(sounds: Record<string, Sound>, output: Output): Promise<Entries> {
  const entries = Object.entries(sounds).map(async ([name, sound]) => [
    `${name}_mp3`,
    { type: 'sound', url: await output.paint('sound', { name, sound }) },
  ]);
  return Object.fromEntries(await Promise.all(entries));
}

/** The tile map `island` is the resource `island_json`. */
async function makeMaps(maps: Record<string, unknown>, output: Output): Promise<Entries> {
  const entries = Object.entries(maps).map(async ([name, map]) => {
    const json = JSON.stringify(map);
    const url = await output.once(`map ${name} ${json}`, (write) => write(`map/${name}.json`, json));
    return [`${name}_json`, { type: 'json', url }] as const;
  });
  return Object.fromEntries(await Promise.all(entries));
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
