import { error } from '../log.ts';
import { DataSource } from '../values/dataSource.ts';

type Key = string | number;
type Container = Record<Key, unknown>;

/**
 * A place in the document. It stays when its value goes, so that whoever watches the place hears when a value comes
 * back.
 */
export class RNode {
  /** the very list or map that the document holds; undefined when there is nothing */
  value: unknown;
  src?: DataSource<unknown>;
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

const containerFor = (key: Key): unknown => (typeof key === 'number' ? [] : Object.create(null));
