/**
 * The content build in a process of its own, which tells its parent what it says, and what has changed (buildAside.ts). By
 * hand, `npx tsx tools/content.ts` shows what is wrong with the content, and writes the types of skins and tags.
 */
import { buildContent } from '../content/build/index.ts';

/** What comes over the line: text to show, and at the end the changed names. */
export type Message = { line: string } | { changed: string[] };

const tell = (message: Message) => {
  if (process.send) process.send(message);
  else if ('line' in message) console.log(message.line);
};

const { changed } = await buildContent({
  keepOld: process.argv.includes('--keep-old'),
  log: (line) => tell({ line }),
});
tell({ changed });
if (process.connected) process.disconnect();
