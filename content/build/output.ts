/**
 * The folder that the client loads from. A file's name carries a hash of its content, so that it may be cached for ever;
 * what was made from the same input before is not made again.
 */
import { AsyncLocalStorage } from 'node:async_hooks';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { ResourceEntry } from '../../src/engine/resources/catalogue.ts';
import { Archive } from './archive.ts';
import { hashOf, type Made, save, UNFINISHED, type Write, writeInto } from './files.ts';
import type { Craft, Order, Work } from './painters/index.ts';
import { type Progress, Workshop } from './workshop.ts';

/** Entries of the catalogue by resource name. */
export type Entries = Record<string, ResourceEntry>;

export class Output {
  private readonly before: Record<string, Made>;
  private readonly made: Record<string, Made> = {};
  private readonly plain = new Set<string>();
  private readonly workshop: Workshop;
  private hasPainted = false;
  /** the parts of the group that is being made */
  private readonly group = new AsyncLocalStorage<Set<string>>();

  /** `salt` names the machinery: when it changes, everything is made anew. */
  constructor(
    readonly folder: string,
    private readonly index: string,
    private readonly salt: string,
    private readonly archive = new Archive(),
    onProgress?: Progress,
  ) {
    this.workshop = new Workshop(folder, onProgress);
    this.before = existsSync(index) ? JSON.parse(readFileSync(index, 'utf8')) : {};
  }

  /** Gives what `make` gave when it last ran for the same input, as long as its files are still there. */
  once<T>(input: string, make: (write: Write) => Promise<T>): Promise<T> {
    return this.remember<T>(hashOf(this.salt, input), async () => {
      const { write, files } = writeInto(this.folder);
      return { value: await make(write), files };
    });
  }

  /** The same for what painters make. An order that is long to write may name by `input` what it is written from. */
  paint<C extends Craft>(
    craft: C,
    order: Order<C> | (() => Order<C>),
    input = JSON.stringify(order),
  ): Promise<Work<C>> {
    const key = hashOf(this.salt, craft, input);
    return this.remember(key, async () => {
      const known = await this.archive.fetch(key, this.folder);
      if (known) return known;
      const made = await this.workshop.paint(craft, typeof order === 'function' ? order() : order);
      this.hasPainted = true;
      await this.archive.keep(key, made, this.folder);
      return made;
    });
  }

  private async remember<T>(key: string, make: () => Promise<Made>): Promise<T> {
    this.group.getStore()?.add(key);
    if (!this.isThere(key)) this.made[key] = await make();
    return this.made[key].value as T;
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

  /** Ends the processes that paint. */
  async close(): Promise<void> {
    await this.workshop.close();
    if (this.hasPainted) await this.archive.tidy();
  }

  /** Writes a file whose name the client knows by heart, and gives what stood there before. */
  async write(path: string, content: string): Promise<string | undefined> {
    this.plain.add(path);
    const file = join(this.folder, path);
    const before = existsSync(file) ? readFileSync(file, 'utf8') : undefined;
    if (before !== content) await save(file, content);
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
}
