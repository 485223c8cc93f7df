/**
 * For tests of screens, which load no more than they import: the classes that a skin names (a row, a widget) come along with
 * whatever wears the skin, as in the game, where everything is loaded. tools/testSetup.ts waits for them.
 */
import { existsSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { namedClasses, namespacedFiles } from './namespaces.ts';

const THEMES = ['thm', 'more', 'later'].map((part) => `build/resource/skin/default.${part}.json`);

/** Everything in a skin that may be the name of a class or of another skin. */
function wordsIn(value: unknown): string[] {
  if (typeof value === 'string') return [value];
  return value && typeof value === 'object' ? Object.values(value).flatMap(wordsIn) : [];
}

/** The sources that a skin needs, with those of the skins inside it. */
function readNeeds(src: string): (skin: string) => Set<string> {
  const sources = new Map(
    namespacedFiles(src)
      .filter(({ file }) => !file.startsWith(`${src}/engine/`)) // whoever draws has it
      .flatMap(({ file, source }) => namedClasses(source).map(({ fullName }) => [fullName, file] as const)),
  );
  const skins = new Map(
    THEMES.filter(existsSync).flatMap((file) => Object.entries(JSON.parse(readFileSync(file, 'utf8')).skins)),
  );
  const collect = (skin: string, found: Set<string>, seen: Set<string>) => {
    if (seen.has(skin)) return found;
    seen.add(skin);
    for (const word of wordsIn(skins.get(skin))) {
      const source = sources.get(word.replace(':', '.').replace('global.', ''));
      if (source) found.add(source);
      if (skins.has(word)) collect(word, found, seen);
    }
    return found;
  };
  return (skin) => collect(skin, new Set(), new Set());
}

export function skinClasses(src: string): Plugin {
  let needs: ReturnType<typeof readNeeds> | undefined;
  return {
    name: 'skin-classes',
    enforce: 'pre',
    transform(code, id) {
      if (!id.startsWith(src) || !id.endsWith('.ts') || id.startsWith(`${src}/engine/`)) return undefined;
      needs ??= readNeeds(src);
      const files = new Set([...code.matchAll(/'([A-Z]\w+)'/g)].flatMap(([, word]) => [...(needs?.(word) ?? [])]));
      files.delete(id);
      if (!files.size) return undefined;
      const imports = [...files].map((file) => `import(${JSON.stringify(file)})`);
      return { code: `${code}\nglobalThis.skinClasses?.push(${imports.join(', ')});\n`, map: null };
    },
  };
}
