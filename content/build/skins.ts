/**
 * Turns the skins in content/skins into the theme that the client loads, and writes the declarations by which the
 * compiler checks skins and views against each other.
 */
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';
import type { PartTween } from '../../src/engine/display/tweenGroup.ts';
import type { SkinNode, SkinValue, Theme } from '../../src/engine/skins/format.ts';
import { namedClasses, namespacedFiles } from '../../tools/namespaces.ts';

export interface SkinPlaces {
  /** holds the .tsx files */
  skins: string;
  /** the sources, whose registered classes are the tags */
  sources: string;
  /** for the declarations */
  types: string;
  /** for the bundled skins */
  cache: string;
}

export interface CompiledSkins {
  theme: Theme;
  /** one line each: what is wrong in which skin */
  problems: string[];
}

/** `textId` numbers the texts that the player reads, so that each language can have its own. */
export async function compileSkins(places: SkinPlaces, textId: (text: string) => number): Promise<CompiledSkins> {
  const theme: Theme = { skins: {} };
  const problems: string[] = [];
  const classes = writeTags(places);
  for (const [file, skins] of Object.entries(await runSkins(places))) {
    for (const [name, skin] of Object.entries(skins)) {
      if (typeof skin !== 'object') continue; // a tag for other skins
      if (theme.skins[name]) problems.push(`${file}: there are two skins named ${name}`);
      problems.push(...check(skin).map((problem) => `${file}: ${name}: ${problem}`));
      theme.skins[name] = numberTexts(skin, textId);
    }
  }
  for (const [name, skin] of Object.entries(theme.skins)) {
    problems.push(...checkNames(skin, theme, classes).map((problem) => `${name}: ${problem}`));
  }
  writeParts(places, theme);
  return { theme, problems };
}

/** Runs all skin files at once and gives their exports by file. */
async function runSkins({ skins, cache }: SkinPlaces): Promise<Record<string, Record<string, SkinNode>>> {
  const files = readdirSync(skins, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.tsx'))
    .sort();
  const lines = files.map((file) => `export * as ${JSON.stringify(file)} from ${JSON.stringify(`./${file}`)};`);
  const outfile = join(cache, 'skins.mjs');
  await build({
    stdin: { contents: lines.join('\n'), resolveDir: skins, loader: 'ts' },
    outfile,
    bundle: true,
    format: 'esm',
    platform: 'node',
    jsx: 'automatic',
    jsxImportSource: '#skin',
    sourcemap: 'inline', // errors name the file and line that somebody wrote
    logLevel: 'silent',
  });
  return { ...(await import(`${pathToFileURL(outfile)}?${Date.now()}`)) };
}

export function* everyNode(node: SkinNode): Generator<SkinNode> {
  yield node;
  for (const child of node.children ?? []) yield* everyNode(child);
}

function check(skin: SkinNode): string[] {
  if (skin?.tag !== 'skin') return ['the root is not <skin>'];
  const nodes = [...everyNode(skin)];
  const ids = nodes.flatMap((node) => node.id ?? []);
  const moved = nodes.flatMap(({ tag, props }) => (tag === 'tweenGroup' ? ((props?.tweens ?? []) as PartTween[]) : []));
  return [
    ...ids.filter((id, i) => ids.indexOf(id) !== i).map((id) => `two elements have the id ${id}`),
    ...moved
      .filter(({ part }) => !ids.includes(part))
      .map(({ part }) => `a tween moves ${part}, but nothing has that id`),
    ...nodes
      .filter(({ tag, props = {} }) => tag === 'scroller' && props.vertical === false && !props.horizontal)
      .map(({ id = 'a scroller' }) => `${id} scrolls neither way: it wants horizontal, too`),
  ];
}

/** The skins and rows that its elements name, which the compiler takes for any text. */
function checkNames(skin: SkinNode, { skins }: Theme, classes: Set<string>): string[] {
  return [...everyNode(skin)].flatMap(({ props = {} }) => {
    const { itemRenderer } = props;
    const missing = [props.skin, props.itemSkin].filter((name) => typeof name === 'string' && !skins[name]);
    const lines = missing.map((name) => `there is no skin named ${name}`);
    if (typeof itemRenderer === 'string' && !classes.has(itemRenderer)) {
      lines.push(`no source exports a class ${itemRenderer} (docs/architecture.md, "Names")`);
    }
    return lines;
  });
}

/** Every Chinese text of an attribute becomes the number of an interface text. */
function numberTexts(node: SkinNode, textId: (text: string) => number): SkinNode {
  const number = (value: SkinValue): SkinValue =>
    typeof value === 'string' && /\p{Script=Han}/u.test(value) ? { text: textId(value) } : value;
  const all = (props: Record<string, SkinValue> = {}) =>
    Object.fromEntries(Object.entries(props).map(([name, value]) => [name, number(value)]));
  return {
    ...node,
    ...(node.props && { props: all(node.props) }),
    ...(node.when && {
      when: Object.fromEntries(Object.entries(node.when).map(([state, props]) => [state, all(props)])),
    }),
    ...(node.children && { children: node.children.map((child) => numberTexts(child, textId)) }),
  };
}

// Declarations

const HEAD = '// Written by the content build.\n';

function write(file: string, text: string): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, text);
}

/** `ui.Image` is written `image`, `kui.WidgetStars` `kui:WidgetStars`. */
function tagOf(namespace: string, name: string): string {
  return namespace === 'ui' ? name[0].toLowerCase() + name.slice(1) : `${namespace}:${name}`;
}

/** Gives the full names of the classes. */
function writeTags({ sources, types }: SkinPlaces): Set<string> {
  const classes = new Set<string>();
  const rows = namespacedFiles(sources).flatMap(({ file, source }) =>
    namedClasses(source).map(({ namespace, name, fullName }) => {
      classes.add(fullName);
      const path = relative(types, file).replaceAll('\\', '/');
      return `    ${JSON.stringify(tagOf(namespace, name))}: import('${path}').${name}; // ${fullName}`;
    }),
  );
  write(
    join(types, 'tags.d.ts'),
    `${HEAD}import '#engine/skins/parts';\ndeclare module '#engine/skins/parts' {\n  interface Tags {\n${rows.join('\n')}\n  }\n}\n`,
  );
  return classes;
}

function writeParts({ types }: SkinPlaces, theme: Theme): void {
  const skins = Object.entries(theme.skins).map(([name, skin]) => {
    const parts = [...everyNode(skin)].flatMap((node) =>
      node.id ? `      ${node.id}: ${typeOf(node, theme)};\n` : [],
    );
    return `    ${name}: {\n${parts.join('')}    };\n`;
  });
  write(
    join(types, 'skins.d.ts'),
    `${HEAD}import type { Tags } from '#engine/skins/parts';\ndeclare module '#engine/skins/parts' {\n  interface Skins {\n${skins.join('')}  }\n}\n`,
  );
}

/** A part that is drawn by a skin of its own has that skin's parts as well. */
function typeOf(node: SkinNode, theme: Theme): string {
  const type = `Tags[${JSON.stringify(node.tag)}]`;
  const skin = node.props?.skin;
  return typeof skin === 'string' && theme.skins[skin] ? `${type} & Skins[${JSON.stringify(skin)}]` : type;
}
