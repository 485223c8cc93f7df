/**
 * The folder that the client loads from. A file's name carries a hash of its content, so that it may be cached for ever;
 * what was made from the same input before is not made again.
 */
import { AsyncLocalStorage } from 'node:async_hooks';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { mkdir, rename, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { dirname, join } from 'node:path';
import type { ResourceEntry } from '../../src/engine/resources/catalogue.ts';

/** Entries of the catalogue by resource name. */
export type Entries = Record<string, ResourceEntry>;

/** Writes a file and answers its address below the resource root. */
export type Write = (path: string, content: string | Uint8Array) => Promise<string>;

/** The ending of a file that is being written. */
export const UNFINISHED = '.part';

interface Made {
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
  return hashOf(...files.filter((file) => /\.tsx?$/.test(file)).map((file) => readFileSync(file)));
}

export class Output {
  private readonly before: Record<string, Made>;
  private readonly made: Record<string, Made> = {};
  private readonly plain = new Set<string>();
  private readonly waiting: (() => void)[] = [];
  private free = availableParallelism();
  /** the parts of the group that is being made */
  private readonly group = new AsyncLocalStorage<Set<string>>();

  /** `salt` names the machinery: when it changes, everything is made anew. */
  constructor(
    readonly folder: string,
    private readonly index: string,
    private readonly salt: string,
  ) {
    this.before = existsSync(index) ? JSON.parse(readFileSync(index, 'utf8')) : {};
  }

  /** Gives what `make` gave when it last ran for the same input, as long as its files are still there. */
  async once<T>(input: string, make: (write: Write) => Promise<T>): Promise<T> {
    const key = hashOf(this.salt, input);
    this.group.getStore()?.add(key);
    if (this.isThere(key)) return this.made[key].value as T;
    return this.inTurn(async () => {
      const files: string[] = [];
      const value = await make(async (path, content) => {
        const url = path.replace(/(\.\w+)$/, `-${hashOf(content).slice(0, 10)}$1`);
        await this.save(url, content);
        files.push(url);
        return url;
      });
      this.made[key] = { files, value };
      return value;
    });
  }

  /**
   * The same for a group of things that `make` makes, each by `once`: while the input stays as it is, nobody asks what the
   * things themselves are made from.
   */
  async allOnce<T>(input: string, make: () => Promise<T>): Promise<T> {
    const key = hashOf(this.salt, 'group', input);
    if (this.isThere(key)) return this.made[key].value as T;
    const parts = new Set<string>();
    const value = await this.group.run(parts, make);
    this.made[key] = { files: [], value, parts: [...parts] };
    return value;
  }

  /** Whether it was made before, with all its parts, and still is there; then it stays. */
  private isThere(key: string): boolean {
    const known = this.made[key] ?? this.before[key];
    if (!known?.files.every((file) => existsSync(join(this.folder, file)))) return false;
    if (!(known.parts ?? []).every((part) => this.isThere(part))) return false;
    this.made[key] = known;
    return true;
  }

  /** Pictures take much memory while they are made, so only some are under way. */
  private async inTurn<T>(work: () => Promise<T>): Promise<T> {
    if (this.free > 0) this.free--;
    else await new Promise<void>((resolve) => this.waiting.push(resolve));
    try {
      return await work();
    } finally {
      const next = this.waiting.shift();
      if (next)
        next(); // takes over the place
      else this.free++;
    }
  }

  /** Writes a file whose name the client knows by heart, and gives what stood there before. */
  async write(path: string, content: string): Promise<string | undefined> {
    this.plain.add(path);
    const file = join(this.folder, path);
    const before = existsSync(file) ? readFileSync(file, 'utf8') : undefined;
    if (before !== content) await this.save(path, content);
    return before;
  }

  /** Remembers what was made, and removes the files that nothing names any more. */
  finish(keepOld = false): void {
    mkdirSync(dirname(this.index), { recursive: true });
    writeFileSync(this.index, JSON.stringify(this.made));
    const made = [...Object.values(this.made), ...(keepOld ? Object.values(this.before) : [])];
    const wanted = new Set([...this.plain, ...made.flatMap(({ files }) => files)]);
    for (const name of readdirSync(this.folder, { recursive: true, encoding: 'utf8' })) {
      const file = join(this.folder, name);
      const known = wanted.has(name.replaceAll('\\', '/')) || name.endsWith(UNFINISHED);
      if (!known && statSync(file, { throwIfNoEntry: false })?.isFile()) rmSync(file);
    }
  }

  /** A file appears whole or not at all, since somebody may be reading. */
  private async save(path: string, content: string | Uint8Array): Promise<void> {
    const file = join(this.folder, path);
    await mkdir(dirname(file), { recursive: true });
    const unfinished = `${file}.${process.pid}${UNFINISHED}`;
    await writeFile(unfinished, content);
    await rename(unfinished, file);
  }
}
