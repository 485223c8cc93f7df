/**
 * The mirror of the player's document, which the server keeps. Replies and pushes bring patches to it, screens watch its
 * places.
 *
 * @namespace kval
 */

import { getAttrEx } from './helpers/records.ts';
import { empty } from './helpers/shared.ts';
import { error } from './log.ts';
import type { At, Fallback, NoFallback, PlayerDocument } from './protocol.ts';
import { type Container, isContainer, isMap, RNode } from './remote/node.ts';
import { parsePath } from './remote/path.ts';
import type { AnySource, DataSource } from './values/dataSource.ts';
import { isAbsent } from './values/equal.ts';

export class RemoteObject<Document = PlayerDocument> {
  root = new RNode();

  /** The plain document. Readers may add members of their own to its records. */
  get data(): Document {
    return (this.root.value ?? empty) as Document;
  }

  /** Starts afresh; sources that were given out before follow the document no more. */
  init(document?: unknown): void {
    this.root = new RNode();
    this.syncNode(this.root, isContainer(document) ? document : {}, { isSent: true, changed: new Set() });
  }

  /**
   * Writes each value of the patch at its path. What goes away tells its watchers at once; every other place that
   * changed, and every place above one, tells them once when the whole patch is in.
   */
  apply(patch: object): void {
    this.write(patch, false);
  }

  /**
   * The same for a patch from the server. Under `/` it sends the whole document, when the client may have missed changes:
   * then only what differs is written and tells its watchers, and what the client has added by itself stays.
   */
  receive(patch: object): void {
    this.write(patch, true);
  }

  private write(patch: object, isSent: boolean): void {
    const changed = new Set<AnySource>();
    for (const [path, value] of Object.entries(patch)) {
      const node = this.accessNode(path);
      if (isSent && node === this.root && isContainer(value)) {
        this.renewNode(node, value, changed);
        continue;
      }
      this.syncNode(node, value, { isSent, changed });
      for (let above = node.parent; above; above = above.parent) {
        above.isSent ||= isSent;
        if (above.src) changed.add(above.src);
      }
    }
    for (const source of changed) {
      try {
        source.dispatch();
      } catch (failure) {
        error(failure); // a watcher patched what it is being told of; the other places still tell theirs
      }
    }
  }

  /** The live value of a path. All who ask for the path share it, and the last given default. */
  source<P extends string>(path: P, fallback: Fallback<Document, P>): DataSource<At<Document, P>>;
  source<P extends string = '/'>(path?: P, ...none: NoFallback<Document, P>): DataSource<At<Document, P> | undefined>;
  source(path = '/', fallback?: unknown): AnySource {
    const { source } = this.accessNode(path);
    if (fallback !== undefined) source.setDefault(fallback);
    return source;
  }

  /** The plain value of a path at this moment, or `fallback`. */
  fetch<P extends string>(path: P, fallback: Fallback<Document, P>): At<Document, P>;
  fetch<P extends string = '/'>(path?: P, ...none: NoFallback<Document, P>): At<Document, P> | undefined;
  fetch(path = '/', fallback?: unknown): unknown {
    return getAttrEx(this.data, ...parsePath(path)) ?? fallback;
  }

  private accessNode(path: string): RNode {
    return parsePath(path).reduce((node: RNode, key) => node.child(key), this.root);
  }

  private syncNode(node: RNode, value: unknown, pass: Pass): void {
    if (isAbsent(value)) {
      node.erase();
      return;
    }
    const members = isContainer(value) ? bare(value) : empty;
    node.write(value);
    node.isSent ||= pass.isSent;
    if (node.src?.dirty) pass.changed.add(node.src);
    for (const key of Object.keys(members)) this.syncNode(node.child(key), members[key], pass);
    for (const key of Object.keys(node.children)) if (!Object.hasOwn(members, key)) node.children[key].lose();
  }

  /** Writes what differs from the server's value; true when anything did. Maps stay the same objects. */
  private renewNode(node: RNode, value: unknown, changed: Set<AnySource>): boolean {
    if (!isMap(value) || !isMap(node.value)) {
      if (node.holds(value)) return false;
      this.syncNode(node, value, { isSent: true, changed });
      return true;
    }
    const members = bare(value);
    node.isSent = true;
    const keys = new Set([...Object.keys(members), ...Object.keys(node.children)]);
    const differing = [...keys].filter((key) => this.renewNode(node.child(key), members[key], changed));
    if (differing.length && node.src) changed.add(node.src);
    return differing.length > 0;
  }
}

/** One patch on its way through the document. */
interface Pass {
  /** it comes from the server */
  isSent: boolean;
  changed: Set<AnySource>;
}

/** The server chooses the names of members: none of them may reach a prototype. */
function bare(value: Container): Container {
  if (Object.getPrototypeOf(value) === Object.prototype) Reflect.setPrototypeOf(value, null);
  return value;
}
