/**
 * Names for what the sources export.
 *
 * A source file whose first comment holds `@namespace kui` puts its exports into the namespace `kui`:
 * - every exported class is registered under its full name (`kui.View`), whatever a minifier calls it;
 * - debug builds carry the namespace on the page's global object, for the developers' console (`virtual:console`).
 * `@namespace global` exports plain names. An export whose own comment holds `@namespace` lies there, whatever the rest
 * of its file does.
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

/** By name, the namespaces of exports that have one of their own. */
export function ownNamespaces(source: string): Record<string, string> {
  const told = /\/\*\*((?:(?!\*\/)[\s\S])*)\*\/\s*export (?:abstract )?(?:class|function|const|let|enum) (\w+)/g;
  return Object.fromEntries(
    [...source.matchAll(told)].flatMap(([, comment, name]) => {
      const namespace = /@namespace\s+([\w.]+)/.exec(comment)?.[1];
      return namespace ? [[name, namespace]] : [];
    }),
  );
}

export interface NamedClass {
  namespace: string;
  name: string;
  fullName: string;
}

/** The classes that a source exports into namespaces. */
export function namedClasses(source: string): NamedClass[] {
  const own = ownNamespaces(source);
  const usual = namespaceOf(source);
  return [...source.matchAll(/^export (?:abstract )?class (\w+)/gm)].flatMap(([, name]) => {
    const namespace = own[name] ?? usual;
    return namespace ? [{ namespace, name, fullName: fullName(namespace, name) }] : [];
  });
}

interface NamespacedFile {
  file: string;
  source: string;
  /** of whatever has none of its own */
  namespace?: string;
}

/** Every source file that has names in a namespace, in a stable order. */
export function namespacedFiles(root: string): NamespacedFile[] {
  return readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .sort()
    .flatMap((name) => {
      const file = join(root, name);
      const source = readFileSync(file, 'utf8');
      const namespace = namespaceOf(source);
      return namespace || Object.keys(ownNamespaces(source)).length ? [{ file, namespace, source }] : [];
    });
}

/** `kui` and `View` give `kui.View`; a class of the global namespace keeps its plain name. */
const fullName = (namespace: string, name: string): string => (namespace === 'global' ? name : `${namespace}.${name}`);

function consoleModule(root: string): string {
  const files = namespacedFiles(root);
  const imports = files.map(({ file }, i) => `import * as m${i} from ${JSON.stringify(file)};`);
  const rows = files.map(
    ({ namespace = null, source }, i) =>
      `  [${JSON.stringify(namespace)}, m${i}, ${JSON.stringify(ownNamespaces(source))}],`,
  );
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
      const classes = namedClasses(code);
      if (!classes.length) return undefined;
      const calls = classes.map(({ name, fullName }) => `nameClass$(${JSON.stringify(fullName)}, ${name});`);
      // appended behind the code, so that line numbers stay true without a source map
      return {
        code: `${code}\nimport { nameClass as nameClass$ } from '#engine/registry';\n${calls.join('\n')}\n`,
        map: null,
      };
    },
  };
}
