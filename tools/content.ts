/** The content build in a process of its own (see buildAside.ts), to which it tells what it says, and what has changed. */
import { buildContent } from '../content/build/index.ts';

/** What comes over the line: text to show, and at the end the changed names. */
export type Message = { line: string } | { changed: string[] };

const tell = (message: Message) => process.send?.(message);

const { changed } = await buildContent({
  keepOld: process.argv.includes('--keep-old'),
  log: (line) => tell({ line }),
});
tell({ changed });
process.disconnect();
