/**
 * The content build in a process of its own, which tells its parent what it says, and what has changed (buildAside.ts). By
 * hand, `npx tsx tools/content.ts` shows what is wrong with the content, and writes the types of skins and tags.
 */
import { LastBuild } from '../content/build/lastBuild.ts';

/** What comes over the line: text to show, and at the end the changed names. */
export type Message = { line: string } | { changed: string[] };

const tell = (message: Message) => {
  if (process.send) process.send(message);
  else if ('line' in message) console.log(message.line);
};

async function build(keepOld: boolean): Promise<string[]> {
  const started = performance.now();
  const last = new LastBuild('.', keepOld);
  const known = last.repeat();
  if (known) {
    for (const line of [...known, 'The content is as it was']) tell({ line });
    return [];
  }
  last.forget();
  // what draws and compiles takes long to load
  const { buildContent } = await import('../content/build/index.ts');
  const lines: string[] = [];
  let told = started;
  const { changed } = await buildContent({
    keepOld,
    onProgress: (finished, ordered) => {
      if (performance.now() < told + 5000) return;
      told = performance.now();
      tell({ line: `Pictures and sounds: ${finished} of ${ordered}` });
    },
    log: (line) => {
      lines.push(line);
      tell({ line });
    },
  });
  last.remember(lines);
  tell({ line: `Content built in ${Math.round(performance.now() - started)} ms` });
  return changed;
}

tell({ changed: await build(process.argv.includes('--keep-old')) });
if (process.connected) process.disconnect();
