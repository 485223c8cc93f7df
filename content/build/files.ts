/** How the build writes files: whole or not at all, and under names that carry a hash of what they hold. */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { copyFile, mkdir, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

/** Writes a file and answers its address below the resource root. */
export type Write = (path: string, content: string | Uint8Array) => Promise<string>;

/** The ending of a file that is being written. */
export const UNFINISHED = '.part';

export interface Made {
  files: string[];
  value: unknown;
  /** what was made along with it */
  parts?: string[];
}

export const hashOf = (...parts: (string | Uint8Array)[]): string => {
  const hash = createHash('sha256');
  for (const part of parts) hash.update(part).update('\0');
  return hash.digest('hex').slice(0, 16);
};

/** One hash for all files below some folders or files. */
export function hashOfSources(...places: string[]): string {
  const files = places.flatMap((place) =>
    statSync(place).isDirectory()
      ? readdirSync(place, { recursive: true, encoding: 'utf8' })
          .sort()
          .map((name) => join(place, name))
      : place,
  );
  return hashOf(...files.filter((file) => /(?<!\.test)\.tsx?$/.test(file)).map((file) => readFileSync(file)));
}

/** Writes files into a folder, and remembers which. */
export function writeInto(folder: string): { write: Write; files: string[] } {
  const files: string[] = [];
  const write: Write = async (path, content) => {
    const url = path.replace(/(\.\w+)$/, `-${hashOf(content).slice(0, 10)}$1`);
    await save(join(folder, url), content);
    files.push(url);
    return url;
  };
  return { write, files };
}

let writes = 0;

/** Somebody may be reading, so a file appears as a whole. Two may write the same one: both languages have some in common. */
async function appear(file: string, write: (unfinished: string) => Promise<void>): Promise<void> {
  await mkdir(dirname(file), { recursive: true });
  const unfinished = `${file}.${process.pid}-${++writes}${UNFINISHED}`;
  await write(unfinished);
  await rename(unfinished, file);
}

export const save = (file: string, content: string | Uint8Array): Promise<void> =>
  appear(file, (unfinished) => writeFile(unfinished, content));

export const copy = (from: string, to: string): Promise<void> => appear(to, (unfinished) => copyFile(from, unfinished));
