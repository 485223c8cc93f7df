/**
 * Everything that the client loads by name: what the catalogue lists, alone or in groups.
 *
 * A member of a sheet answers to its own name and to `sheet.member`. At most `threads` files are fetched at a time.
 */
import { EventEmitter, type Spritesheet, type Texture } from 'pixi.js';
import { report } from '../report.ts';
import type { Catalogue, ResourceEntry, ResourceType } from './catalogue.ts';
import { beside, getNow, whenOnline } from './get.ts';
import { loaders } from './loaders.ts';

/** A file that was asked for. */
interface LoadedFile {
  readonly key: string;
  /** all that lead to it; it goes with the last one */
  readonly names: Set<string>;
  readonly content: Promise<unknown>;
  unload(content: unknown): void;
}

interface Held {
  file: LoadedFile;
  content: unknown;
  users: number;
}

interface ResourceEvents {
  /** a resource of a group has arrived: group, loaded so far, in all, its name */
  progress: [group: string, loaded: number, total: number, name: string];
  itemError: [group: string, name: string];
  groupComplete: [group: string];
  /** some of the group could not be loaded; the rest is there */
  groupError: [group: string];
}

export class Resources extends EventEmitter<ResourceEvents> {
  threads = 4;
  /** how often a failed fetch is tried again */
  retries = 1;

  private root = '';
  private entries: Record<string, ResourceEntry> = Object.create(null);
  private groups: Record<string, string[]> = Object.create(null);
  private more: (() => Promise<void>) | undefined;
  private loadingMore: Promise<void> | undefined;
  /** the sheet that holds a member */
  private sheets: Record<string, string> = Object.create(null);
  private held = new Map<string, Held>();
  /** by address */
  private files = new Map<string, LoadedFile>();
  private loadedGroups = new Set<string>();
  private waiting: (() => void)[] = [];
  private fetching = 0;

  async loadCatalogue(url: string, root: string): Promise<void> {
    const catalogue = (await loaders.json.load(url, { type: 'json', url })) as Catalogue;
    this.useCatalogue(catalogue, root);
    const { more } = catalogue;
    this.more = more ? () => this.loadCatalogue(beside(url, more), root) : undefined;
  }

  /** Loads the catalogue of what the first one leaves out. */
  async loadMore(): Promise<void> {
    this.loadingMore ??= this.more?.();
    try {
      await this.loadingMore;
    } finally {
      this.loadingMore = undefined; // after a failure the next one tries again
    }
  }

  useCatalogue(catalogue: Catalogue, root: string): void {
    this.root = root;
    Object.assign(this.entries, catalogue.resources);
    Object.assign(this.groups, catalogue.groups);
    for (const [name, { members = [] }] of Object.entries(catalogue.resources)) {
      for (const member of members) this.sheets[member] = name;
    }
  }

  /** Whether the catalogue knows the name. */
  has(name: string): boolean {
    const [file] = this.locate(name);
    return file in this.entries;
  }

  /** What is loaded under the name; undefined while it is not. */
  get<T = unknown>(name: string): T | undefined {
    const [file, member] = this.locate(name);
    const content = this.held.get(file)?.content;
    return (member === undefined ? content : (content as Spritesheet | undefined)?.textures[member]) as T | undefined;
  }

  /** Loads it when it is not there yet. Fails when the catalogue lacks it or the file cannot be read. */
  async getAsync<T = unknown>(name: string): Promise<T> {
    const [file] = this.locate(name);
    const entry = this.entries[file];
    if (!entry) throw new Error(`The catalogue has no resource ${name}`);
    await this.load(file, entry, placeOf(entry, this.root));
    return this.get<T>(name) as T;
  }

  /**
   * A JSON file that nobody can do without any more. It comes by itself as soon as the city stands; who needs it before
   * that has the page stand still for a moment. Nothing when the catalogue lacks it, or it cannot be read.
   */
  getNow<T>(name: string): T | undefined {
    const entry = this.entries[name];
    if (!entry || this.held.has(name)) return this.get<T>(name);
    try {
      return getNow(placeOf(entry, this.root)) as T;
    } catch (failure) {
      report.error(`${failure}`);
      return undefined;
    }
  }

  /** Loads a file that the catalogue does not list. It is kept under its address. */
  async getByUrl<T = unknown>(url: string, type: ResourceType = 'image'): Promise<T> {
    return (await this.load(url, { type, url }, url)) as T;
  }

  /** The texture stays loaded until as many `letGo` have followed. */
  hold(name: string): void {
    const held = this.held.get(this.locate(name)[0]);
    if (held) held.users++;
  }

  letGo(name: string): void {
    const held = this.held.get(this.locate(name)[0]);
    if (held?.users) held.users--;
  }

  /** Frees what was loaded under the name, unless something on the stage still shows it. */
  release(name: string): boolean {
    const [file] = this.locate(name);
    const held = this.held.get(file);
    if (!held || held.users) return false;
    this.held.delete(file);
    for (const group of this.loadedGroups) if (this.groups[group]?.includes(file)) this.loadedGroups.delete(group);
    const { key, names, unload } = held.file;
    names.delete(file);
    if (!names.size) {
      this.files.delete(key);
      unload(held.content);
    }
    return true;
  }

  // Groups

  groupItems(group: string): readonly string[] {
    return this.groups[group] ?? [];
  }

  /** Makes a group at run time, or replaces one. Names that the catalogue lacks are left out. */
  createGroup(group: string, names: readonly string[]): void {
    this.groups[group] = [...new Set(names.map((name) => this.locate(name)[0]))].filter((name) => name in this.entries);
    this.loadedGroups.delete(group);
  }

  isGroupLoaded(group: string): boolean {
    return this.loadedGroups.has(group);
  }

  /** Loads a group in its order. What fails counts as done and is told by events; the answer is whether all came. */
  async loadGroup(group: string): Promise<boolean> {
    const names = this.groupItems(group);
    let done = 0;
    let complete = true;
    const loadOne = async (name: string) => {
      try {
        await this.getAsync(name);
      } catch {
        complete = false;
        this.emit('itemError', group, name);
      }
      this.emit('progress', group, ++done, names.length, name);
    };
    await Promise.all(names.map(loadOne));
    if (complete) this.loadedGroups.add(group);
    this.emit(complete ? 'groupComplete' : 'groupError', group);
    return complete;
  }

  /** Forgets everything, for tests. */
  clear(): void {
    for (const [name, held] of this.held) {
      held.users = 0;
      this.release(name);
    }
    this.entries = Object.create(null);
    this.groups = Object.create(null);
    this.sheets = Object.create(null);
    this.loadedGroups.clear();
    this.more = undefined;
    this.removeAllListeners();
  }

  /** The resource that holds a name, and the member of its sheet. */
  private locate(name: string): [file: string, member?: string] {
    if (name in this.entries) return [name];
    if (name in this.sheets) return [this.sheets[name], name];
    const dot = name.indexOf('.');
    const sheet = name.slice(0, dot);
    return dot > 0 && this.entries[sheet]?.members?.includes(name.slice(dot + 1))
      ? [sheet, name.slice(dot + 1)]
      : [name];
  }

  private async load(name: string, entry: ResourceEntry, url: string): Promise<unknown> {
    const held = this.held.get(name);
    if (held) return held.content;
    const file = this.fileOf(entry, url);
    file.names.add(name);
    try {
      const content = await file.content;
      if (!this.held.has(name)) this.held.set(name, { file, content, users: 0 });
      return content;
    } catch (error) {
      this.files.delete(file.key);
      throw error;
    }
  }

  /** Entries with the same address share what is made of the file, unless they stretch it differently. */
  private fileOf(entry: ResourceEntry, url: string): LoadedFile {
    const { type, scale9grid = '' } = entry;
    const key = `${type} ${scale9grid} ${url}`;
    let file = this.files.get(key);
    if (!file) {
      const unload = (content: unknown) => loaders[type].unload?.(url, content);
      file = { key, names: new Set(), content: this.fetch(entry, url), unload };
      this.files.set(key, file);
    }
    return file;
  }

  private async fetch(entry: ResourceEntry, url: string): Promise<unknown> {
    if (this.fetching < this.threads) this.fetching++;
    else await new Promise<void>((resolve) => this.waiting.push(resolve));
    try {
      for (let tries = 0; ; tries++) {
        try {
          return await loaders[entry.type].load(url, entry);
        } catch (error) {
          if (tries >= this.retries) throw error;
          // in a tunnel the next try would fail at once, and the picture stay away; any answer proves that there is a line
          if (error instanceof TypeError) await whenOnline();
        }
      }
    } finally {
      const next = this.waiting.shift();
      if (next)
        next(); // takes over the place
      else this.fetching--;
    }
  }
}

/** Small files lie in the catalogue itself, as data addresses. */
const placeOf = ({ url }: ResourceEntry, root: string): string => (url.startsWith('data:') ? url : root + url);

/** The game's resources. */
export const resources = new Resources();

/** A texture that is loaded; undefined while it is not, or when the name is something else. */
export function loadedTexture(name: string): Texture | undefined {
  const content = resources.get<Texture>(name);
  return content && 'source' in content ? content : undefined;
}
