import { countObject, getAttr, getAttrEx, mapFromDict } from '../helpers/records.ts';
import type { Tables } from '../tables.ts';
import { takeLaterTable } from './files.ts';
import { freezeObject } from './freeze.ts';
import { unpack } from './unpack.ts';

export type Key = string | number;

/** Rows by id, in ascending order where the ids are whole numbers. */
export type Rows<R = unknown> = Readonly<Record<Key, R>>;

/**
 * A look-up that fails when it finds nothing, unless it is given a default. It knows the rows that `Tables` declares;
 * those of other tables are named by the caller: `table.get<DiceRow>('dice', 3)`.
 */
interface Find<Keys extends Key[]> {
  <N extends keyof Tables>(name: N, ...args: [...Keys, fallback: null]): Tables[N] | null;
  <N extends keyof Tables, D = never>(name: N, ...args: [...Keys, fallback?: D]): Tables[N] | D;
  <T = unknown>(name: string, ...args: [...Keys, fallback: null]): T | null;
  <T = unknown>(name: string, ...args: [...Keys, fallback?: T]): T;
}

/** The tables by name. */
export class TableStore {
  private tables = new Map<string, object>();

  /** Makes the table read-only and puts it in place of any other of the name. */
  bind(name: string, data: object): void {
    this.tables.set(name, freezeObject(data));
  }

  has(name: string): boolean {
    return this.tables.has(name);
  }

  /** One that comes when the city stands joins the others when it is first asked for. */
  private find(name: string): object | undefined {
    const packed = this.tables.has(name) ? undefined : takeLaterTable(name);
    if (packed) this.bind(name, unpack(packed));
    return this.tables.get(name);
  }

  readonly get: Find<[id: Key]> = (name: string, id: Key, fallback?: unknown) => {
    const row = getAttr(this.find(name), id);
    return row === undefined ? orFail(fallback, `table.get 数据不存在[${name}][${id}]`) : (row as never);
  };

  /** A row of a table whose rows stand in groups. */
  readonly getFromGroup: Find<[group: Key, id: Key]> = (name: string, group: Key, id: Key, fallback?: unknown) => {
    const rows = getAttr(this.find(name), group);
    if (rows === undefined) return orFail(fallback, `table.getFromGroup 数据组不存在[${name}][${group}]`);
    const row = getAttr(rows, id);
    return row === undefined
      ? orFail(fallback, `table.getFromGroup 数据不存在[${name}][${group}][${id}]`)
      : (row as never);
  };

  /** The first row of a group. */
  readonly getAny: Find<[group: Key]> = (name: string, group: Key, fallback?: unknown) => {
    const rows = getAttr<object>(this.find(name), group);
    if (rows === undefined) return orFail(fallback, `table.getAny 数据不存在[${name}][${group}]`);
    return (typeof rows === 'object' && rows && countObject(rows) ? Object.values(rows)[0] : rows) as never;
  };

  /** What the keys lead to, level by level. */
  getFrom<T = unknown>(name: string, fallback: null, ...keys: Key[]): T | null;
  getFrom<T = unknown>(name: string, fallback: T | undefined, ...keys: Key[]): T;
  getFrom(name: string, fallback: unknown, ...keys: Key[]): unknown {
    const found = this.getGroup(name, ...keys);
    return found === undefined ? orFail(fallback, `table.get 数据不存在[${name}],ks:${keys.join()}`) : found;
  }

  /** The same, but nothing when there is nothing: as a rule the rows of a group. */
  getGroup<N extends keyof Tables>(name: N, group: Key): Rows<Tables[N]> | undefined;
  getGroup<T = unknown>(name: string, ...keys: Key[]): T | undefined;
  getGroup(name: string, ...keys: Key[]): unknown {
    return getAttrEx(this.find(name), ...keys);
  }

  /** The whole table, or nothing while it is not there. */
  getAll<N extends keyof Tables>(name: N): Rows<Tables[N]> | undefined;
  getAll<T = unknown>(name: string): Rows<T> | undefined;
  getAll(name: string): unknown {
    return this.find(name);
  }

  readonly getAllT = this.getAll;

  /** The same for a table whose rows stand in groups. */
  getAllGroup<N extends keyof Tables>(name: N): Rows<Rows<Tables[N]>> | undefined;
  getAllGroup<T = unknown>(name: string): Rows<Rows<T>> | undefined;
  getAllGroup(name: string): unknown {
    return this.find(name);
  }

  /** Binds `target`: for each value of `field`, the list of the rows of `source` that have it. */
  mapTable(source: string, field: string, target: string): void {
    const rows = this.getAll<Record<string, Key>>(source) ?? {};
    const lists = mapFromDict(rows, (_id, row) => row[field]);
    this.bind(target, lists);
  }

  /** Does something with other tables in place of its own, which stand there again when it is done. */
  among<T>(tables: Readonly<Record<string, object>>, act: () => T): T {
    const own = this.tables;
    this.tables = new Map(Object.entries(tables));
    try {
      return act();
    } finally {
      this.tables = own;
    }
  }

  /** Forgets all tables, for tests. */
  clear(): void {
    this.tables.clear();
  }
}

function orFail(fallback: unknown, message: string): never {
  if (fallback === undefined) throw new Error(message);
  return fallback as never;
}
