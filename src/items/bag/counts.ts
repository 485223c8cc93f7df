/** @namespace com */
import type { ITEM_CLASS } from '#framework/def/items';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { sum } from '#framework/helpers/lists';
import { getAttr } from '#framework/helpers/records';
import { above, kuser } from '#framework/kuser';
import { error } from '#framework/log';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { attempt } from '#net/attempt';
import { lasting, lastingWatch } from '#player/lasting';
import type { ItemRow } from '#ui/rows/items';
import type { AnyRecord, BagRecord, Held } from '../records.ts';
import { KeyedWatches } from './keyedWatches.ts';
import { complete, inOrder } from './order.ts';

type Bag = PlayerDocument['inventory'];

/** How many of an item the player has. */
export interface ItemClassEntry {
  readonly cid: number;
  readonly cdata: ItemRow | null;
  /** its records in the bag, oldest first */
  readonly sidList: string[];
  /** how many these hold */
  held: number;
  /** how many more lie in activities */
  actSrc: DataSource<number>;
  /** how many more the server counts beside the bag */
  readonly countSrc: DataSource<number>;
  /** all of them */
  readonly cntSrc: DataSource<number>;
}

/** What the player has, counted. */
export class Inventory {
  /** by item, which keeps them in ascending order */
  private readonly entries: Record<number, ItemClassEntry> = Object.create(null);
  private readonly tagWatches = new KeyedWatches<string>();
  private readonly classWatches = new KeyedWatches<ITEM_CLASS>();
  /** all that lies in the bag, oldest first */
  protected records: readonly Held[] = [];
  /** sids of things that the tables do not know, and that have been reported */
  private readonly unknown = new Set<string>();

  /** Follows the document until the session ends. */
  init(): void {
    const { remote } = kuser;
    lastingWatch(remote.source('inventory', {}), (_bag, isFirst) => this.update(isFirst));
    lastingWatch(remote.source('counter.inveTimes', {}), (counts, isFirst) => {
      for (const [cid, count] of Object.entries(counts ?? {})) this.getItemClass(Number(cid)).countSrc.value = count;
      this.update(isFirst);
    });
  }

  /** The caller says what kind of thing it is, if he knows: `getItem<EquipRecord>(sid)`. */
  getItem<R extends BagRecord = AnyRecord>(sid: string | number): Held<R> | undefined {
    const record = getAttr<R>(kuser.remote.data.inventory, sid);
    // it may have come with the patch whose news are being told, and the bag has its turn yet to come
    return record && complete(String(sid), record);
  }

  getItemClass(cid: number): ItemClassEntry {
    this.entries[cid] ??= {
      ...{ cid, cdata: table.get('item', cid, null), sidList: [], held: 0 },
      ...{ actSrc: new DataSource(0), countSrc: new DataSource(0), cntSrc: new DataSource(0) },
    };
    return this.entries[cid];
  }

  countItem(cid: number): number {
    return this.entries[cid]?.cntSrc.value ?? 0;
  }

  /** The oldest of them. */
  getAnyItem<R extends BagRecord = AnyRecord>(cid: number): Held<R> | null {
    const sid = this.entries[cid]?.sidList[0];
    return (sid && this.getItem<R>(sid)) || null;
  }

  /** Calls when the count of any item with this tag has changed, and the lists are up to date. */
  addTagWatch<T>(tag: string, fn: (this: T) => unknown, thisObj?: T): void {
    this.tagWatches.add(tag, fn, thisObj);
  }

  removeTagWatch<T>(tag: string, fn: (this: T) => unknown, thisObj?: T): boolean {
    return this.tagWatches.remove(tag, fn, thisObj);
  }

  addClassWatch<T>(itemClass: ITEM_CLASS, fn: (this: T) => unknown, thisObj?: T): void {
    this.classWatches.add(itemClass, fn, thisObj);
  }

  removeClassWatch<T>(itemClass: ITEM_CLASS, fn: (this: T) => unknown, thisObj?: T): boolean {
    return this.classWatches.remove(itemClass, fn, thisObj);
  }

  /** From now on what lies in the open activities of this type counts too. */
  registerActCnt(clientType: string, cid: number): void {
    const entry = this.getItemClass(cid);
    const activities = above.activityMan.activityTypeDict[clientType] ?? [];
    const counts = activities.map((activity) => ({
      open: activity.open,
      count: activity.source(`record.inveTimes.${cid}`, 0),
    }));
    const inActivities = lasting(new Compose(counts, (all) => sum(all.map(({ open, count }) => (open ? count : 0)))));
    entry.actSrc = inActivities;
    lastingWatch(inActivities, () => {
      entry.cntSrc.value = totalOf(entry);
    });
  }

  /** After every change, before the watches of tags and classes. */
  onChange(_inventory: Bag): void {}

  private update(isFirst = false): void {
    const inventory = kuser.remote.fetch('inventory', {});
    this.records = inOrder(inventory);
    this.assign();
    const { gains, tags, classes } = this.recount();
    if (!isFirst) attempt(() => dispatchEvent(evtd.ACQUIRE_ITEM, gains));
    this.onChange(inventory);
    this.tagWatches.call(tags);
    this.classWatches.call(classes);
  }

  private assign(): void {
    for (const entry of Object.values(this.entries)) {
      entry.sidList.length = 0;
      entry.held = 0;
    }
    for (const record of this.records) {
      if (!record.cdata) this.report(record);
      else {
        const entry = this.getItemClass(record.cid);
        entry.sidList.push(record.sid);
        entry.held += record.cnt ?? 0;
      }
    }
  }

  private report(record: Held): void {
    if (this.unknown.has(record.sid)) return;
    this.unknown.add(record.sid);
    error('背包道具不存在', record);
  }

  /** Whoever follows a count hears now. */
  private recount() {
    const gains: Record<number, number> = {};
    const tags = new Set<string>();
    const classes = new Set<ITEM_CLASS>();
    for (const entry of Object.values(this.entries)) {
      const { cid, cdata, cntSrc } = entry;
      const [before, total] = [cntSrc.value, totalOf(entry)];
      if (total === before) continue;
      if (total > before) gains[cid] = total - before;
      attempt(() => {
        cntSrc.value = total;
      });
      if (!cdata) continue;
      for (const tag of [cdata.tags ?? []].flat()) tags.add(tag);
      classes.add(cdata.class);
    }
    return { gains, tags, classes };
  }
}

const totalOf = ({ actSrc, countSrc, held }: ItemClassEntry): number => actSrc.value + countSrc.value + held;
