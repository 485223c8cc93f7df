import { error } from '../log.ts';
import { DataSource } from '../values/dataSource.ts';
import { isAbsent } from '../values/equal.ts';

type Key = string | number;
export type Container = Record<Key, unknown>;

/**
 * A place in the document. It stays when its value goes, so that whoever watches the place hears when a value comes
 * back.
 */
export class RNode {
  /** the very list or map that the document holds; undefined when there is nothing */
  value: unknown;
  src?: DataSource<unknown>;
  /** The server has sent it; what only the client has put here is none of the server's business. */
  isSent = false;
  children: Record<Key, RNode> = Object.create(null);

  constructor(
    readonly parent?: RNode,
    readonly key: Key = '',
  ) {}

  get source(): DataSource<unknown> {
    this.src ??= new DataSource(this.value);
    return this.src;
  }

  /** The place below; a new one needs a list or map to be in. */
  child(key: Key): RNode {
    const child = this.children[key];
    if (child) return child;
    if (this.value === undefined) this.write(containerFor(key));
    this.children[key] = new RNode(this, key);
    return this.children[key];
  }

  /** Whether the server's value is here already. */
  holds(value: unknown): boolean {
    if (isAbsent(value)) return !this.isSent;
    if (!isContainer(value) || !isContainer(this.value)) return this.value === value;
    const { children } = this;
    const keys = Object.keys(value);
    return (
      sizeOf(value) === sizeOf(this.value) &&
      keys.every((key) => children[key]?.holds(value[key])) &&
      Object.keys(children).every((key) => !children[key].isSent || Object.hasOwn(value, key))
    );
  }

  /** Tells nobody yet. */
  write(value: unknown): void {
    this.value = value;
    this.parent?.put(this.key, value);
    this.src?.setValue(value);
  }

  /** Takes the value and all below it away; their watchers hear at once. */
  erase(): void {
    this.lose();
    // a watcher may have brought it back
    if (this.value === undefined && isContainer(this.parent?.value)) delete this.parent.value[this.key];
  }

  lose(): void {
    if (this.value === undefined) return;
    this.value = undefined;
    this.isSent = false;
    for (const child of Object.values(this.children)) child.lose();
    if (!this.src) return;
    try {
      this.src.value = undefined;
    } catch (failure) {
      error(failure); // the rest of the patch must still arrive
    }
  }

  /** A number or text has no members: what the server sends below one is not written into it. */
  private put(key: Key, value: unknown): void {
    if (this.value === undefined) this.write(containerFor(key));
    if (isContainer(this.value) && this.value[key] !== value) this.value[key] = value;
  }
}

export const isContainer = (value: unknown): value is Container => typeof value === 'object' && value !== null;

export const isMap = (value: unknown): value is Container => isContainer(value) && !Array.isArray(value);

/** Lists are as long as they are; a map has no length of its own. */
const sizeOf = (value: Container): number => (Array.isArray(value) ? value.length : -1);

const containerFor = (key: Key): unknown => (typeof key === 'number' ? [] : Object.create(null));
