/**
 * Names for what the sources export.
 *
 * A source file whose first comment holds `@namespace kui` puts its exports into the namespace `kui`:
 * - every exported class is registered under its full name (`kui.View`), whatever a minifier calls it;
 * - debug builds carry the namespace on the page's global object, for the developers' console (`virtual:console`).
 * `@namespace global` exports plain names.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import { watchSourceList } from './sourceList.ts';

const CONSOLE = 'virtual:console';
const ID = `\0${CONSOLE}`;

export function namespaceOf(source: string): string | undefined {
  return /^\s*\/\*\*(?:(?!\*\/)[\s\S])*?@namespace\s+([\w.]+)/.exec(source)?.[1];
}

export function exportedClasses(source: string): string[] {
  return [...source.matchAll(/^export (?:abstract )?class (\w+)/gm)].map((match) => match[1]);
}

/** Every source file with a namespace, in a stable order. */
export function namespacedFiles(root: string): { file: string; namespace: string; source: string }[] {
  return readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .sort()
    .flatMap((name) => {
      const file = join(root, name);
      const source = readFileSync(file, 'utf8');
      const namespace = namespaceOf(source);
      return namespace ? [{ file, namespace, source }] : [];
    });
}

/** `kui` and `View` give `kui.View`; a class of the global namespace keeps its plain name. */
export const fullName = (namespace: string, name: string): string =>
  namespace === 'global' ? name : `${namespace}.${name}`;

function consoleModule(root: string): string {
  const files = namespacedFiles(root);
  const imports = files.map(({ file }, i) => `import * as m${i} from ${JSON.stringify(file)};`);
  const rows = files.map(({ namespace }, i) => `  [${JSON.stringify(namespace)}, m${i}],`);
  return `${imports.join('\n')}\nexport default [\n${rows.join('\n')}\n];\n`;
}

export function namespaces(root: string): Plugin {
  return {
    name: 'namespaces',
    enforce: 'pre',
    resolveId: (id) => (id === CONSOLE ? ID : undefined),
    load(id) {
      if (id !== ID) return undefined;
      watchSourceList(this);
      return consoleModule(root);
    },
    transform(code, id) {
      if (!id.startsWith(root) || !id.endsWith('.ts')) return undefined;
      const namespace = namespaceOf(code);
      const classes = namespace ? exportedClasses(code) : [];
      if (!namespace || !classes.length) return undefined;
      const calls = classes.map((name) => `nameClass$(${JSON.stringify(fullName(namespace, name))}, ${name});`);
      // appended behind the code, so that line numbers stay true without a source map
      return {
        code: `${code}\nimport { nameClass as nameClass$ } from '#engine/registry';\n${calls.join('\n')}\n`,
        map: null,
      };
    },
  };
}
