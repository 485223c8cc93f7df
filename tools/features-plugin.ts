/**
 * `virtual:features` loads every source of the client, since classes, event handlers and ports register themselves when
 * their file is loaded. Where tests have the dev server send each file by itself, it tells of those that fail and goes on.
 */
import { readdirSync } from 'node:fs';
import type { Plugin } from 'vite';
import { watchSourceList } from './sourceList.ts';

const FEATURES = 'virtual:features';
const ID = `\0${FEATURES}`;
const SDK = '/sdk';

/** What starts the client, what only developers open, what only tests need. */
const LEFT_OUT =
  /^boot\/|^ui\/developer\/gallery\/|\.(test|samples|bench|d)\.ts$|(^|\/)((fake|bench)\w*|testStage)\.ts$/;

export function features(src: string): Plugin {
  /** each file by itself */
  let isLoose = false;
  const list = (folder: string) =>
    readdirSync(src, { recursive: true, encoding: 'utf8' })
      .map((file) => file.replaceAll('\\', '/'))
      .filter((file) => file.endsWith('.ts') && !LEFT_OUT.test(file) && file.startsWith(folder))
      .sort()
      .map((file) => JSON.stringify(`${src}/${file}`));

  return {
    name: 'features',
    configResolved: ({ command, experimental }) => {
      isLoose = command === 'serve' && !experimental.bundledDev;
    },
    resolveId: (id) => ([FEATURES, FEATURES + SDK].includes(id) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(ID)) return undefined;
      watchSourceList(this);
      const files = list(id === ID + SDK ? 'sdk/' : '');
      if (!isLoose) return files.map((file) => `import ${file};`).join('\n');
      const loading = files.map((file) => `import(${file})`);
      return `for (const { reason } of await Promise.allSettled([\n${loading.join(',\n')}\n])) reason && console.error(reason);`;
    },
  };
}
