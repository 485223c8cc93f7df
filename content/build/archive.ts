/**
 * What the painters have made, for all work trees and clones of the same person: each thing is painted once, and a clone or
 * a colleague's change costs a copy. It may be deleted at any time.
 */
import { readdir, readFile, rm, stat, utimes } from 'node:fs/promises';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { copy, type Made, save } from './files.ts';

const DAY = 24 * 60 * 60 * 1000;

export class Archive {
  constructor(
    private readonly place = join(process.env.XDG_CACHE_HOME ?? join(homedir(), '.cache'), 'yanhai-star-chart'),
  ) {}

  /** Brings into a folder what was made by that key, if it is here. */
  async fetch(key: string, folder: string): Promise<Made | undefined> {
    try {
      const index = this.indexOf(key);
      const made: Made = JSON.parse(await readFile(index, 'utf8'));
      const now = new Date();
      for (const file of made.files) {
        await copy(join(this.place, file), join(folder, file));
        await utimes(join(this.place, file), now, now);
      }
      await utimes(index, now, now);
      return made;
    } catch {
      return undefined;
    }
  }

  /** Nobody may be able to write here; then it is painted again the next time. */
  async keep(key: string, made: Made, folder: string): Promise<void> {
    try {
      for (const file of made.files) await copy(join(folder, file), join(this.place, file));
      await save(this.indexOf(key), JSON.stringify(made));
    } catch {}
  }

  /** Throws away what nobody has fetched for two weeks. */
  async tidy(): Promise<void> {
    const oldest = Date.now() - 14 * DAY;
    for (const name of await readdir(this.place, { recursive: true }).catch(() => [])) {
      const file = join(this.place, name);
      const found = await stat(file).catch(() => undefined);
      if (found?.isFile() && found.mtimeMs < oldest) await rm(file, { force: true });
    }
  }

  private indexOf(key: string): string {
    return join(this.place, 'index', `${key}.json`);
  }
}
