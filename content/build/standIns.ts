/**
 * Pictures that tables, skins or code call for and nobody has drawn: each gets a plate with its name, so that no screen is
 * empty, and the build lists them.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Theme } from '../../src/engine/skins/format.ts';
import type { TableSource } from '../tables/table.ts';
import type { Entries, Output } from './output.ts';
import type { World } from './world.ts';

/** What skeletons usually play. */
const ANIMATIONS = ['idle', 'born', 'newAnimation'];

const PICTURE = /^[\w.+-]+_(png|jpg)$/;

/** Every text in some data, with the name of the field that holds it. */
function* textsIn(data: unknown, field = ''): Generator<[field: string, text: string]> {
  if (typeof data === 'string') yield [field, data];
  else if (Array.isArray(data)) for (const item of data) yield* textsIn(item, field);
  else if (data && typeof data === 'object')
    for (const [name, part] of Object.entries(data)) yield* textsIn(part, name);
}

/** Icons of tables may be written without the ending, which the client then adds. */
function fromTables(tables: TableSource[]): string[] {
  return tables.flatMap(({ content }) =>
    [...textsIn(content)].flatMap(([field, text]) => {
      if (PICTURE.test(text)) return text;
      return /icon$/i.test(field) && /^[\w-]+$/.test(text) ? `${text}_png` : [];
    }),
  );
}

const fromSkins = (theme: Theme) => [...textsIn(theme)].flatMap(([, text]) => (PICTURE.test(text) ? text : []));

/** All sources without their comments. */
export function readCode(sources: string): string {
  return readdirSync(sources, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .map((file) => readFileSync(join(sources, file), 'utf8').replace(/\/\*[\s\S]*?\*\//g, ''))
    .join('\n');
}

/** Whole names only: what the code puts together from pieces cannot be seen. */
const fromCode = (code: string) => [...code.matchAll(/(['"`])([\w.+-]+_(?:png|jpg))\1/g)].map(([, , name]) => name);

/** A clip or a skeleton that the code starts by its name. Clips of other atlases have no stand-in. */
export type Move = [kind: 'Armature' | 'MClip', name: string];

export const movesIn = (code: string): Move[] =>
  [...new Set([...code.matchAll(/new ((?:Armature|MClip)\(\s*'[\w-]+)'(?!, ')/g)].map(([, move]) => move))]
    .sort()
    .map((move) => move.split(/\(\s*'/) as Move);

/** Gives those moves that nobody has made a ring of light, or a ribbon with the name. Answers their names. */
export function addStandInMoves({ clips, skeletons, rigSheets, everyone }: World, moves: Move[]): string[] {
  const others = [everyone.map(({ id }) => id), Object.values(rigSheets).flatMap(({ rigs }) => Object.keys(rigs))];
  const made = new Set(others.flat());
  const added: string[] = [];
  for (const [kind, name] of moves) {
    if (kind === 'MClip' ? clips[name] : skeletons[name] || made.has(name)) continue;
    if (kind === 'MClip') clips[name] = 'buttonShine';
    else skeletons[name] = { picture: { text: name, look: 'hide', size: 24 }, motion: 'bob', animations: ANIMATIONS };
    added.push(name);
  }
  return added;
}

/** The names that nothing answers to: neither an entry nor words. */
export function findUndrawn(
  entries: Entries,
  names: string[],
  tables: TableSource[],
  theme: Theme,
  code: string,
): string[] {
  const members = Object.entries(entries).flatMap(([name, { members = [] }]) => [name, ...members]);
  const known = new Set([...members, ...names]);
  const wanted = new Set([...fromTables(tables), ...fromSkins(theme), ...fromCode(code)]);
  // shorter ones are endings that the code adds to a name
  const isWhole = (name: string) => /^[^_-].*[^_]_(png|jpg)$/.test(name) && !/^.?_/.test(name);
  return [...wanted]
    .filter((name) => !known.has(name.replace(/^\w+_json\./, '')) && !known.has(name) && isWhole(name))
    .sort();
}

/** The plates, in sheets of their own. */
export function makeStandIns(names: string[], { drawStandIn }: World, output: Output): Promise<Entries> {
  const members = names.map((name) => ({ names: [name], svg: drawStandIn(name) }));
  return output.paint('sheet', { name: 'stand-ins', members, scale: 1 });
}
