/** How much of everything the player's document holds, for as long as no feature keeps the bag. */
import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';

type Bag = Readonly<Record<string, { cid: number; cnt: number } | undefined>>;

/**
 * Several entries may carry the same `cid`, so their counts are added up: 5 and 3 of one item give
 * 8. An item that is not held gives 0.
 */
const countIn = (bag: Bag, id: number): number =>
  Object.values(bag).reduce((sum, item) => (item?.cid === id ? sum + item.cnt : sum), 0);

export class HeldItems {
  private readonly counts = new Map<number, DataSource<number>>();

  /**
   * Counts afresh at each call, for those who need the number only once.
   */
  countItem(id: number): number {
    return countIn(kuser.remote.fetch('inventory', {}), id);
  }

  /**
   * The first call for an id builds a source that follows the inventory and hands its stopping to
   * the collector of `kuser`. Later calls return that same source in a new wrapper, so no second
   * watch is added.
   */
  getItemClass(id: number): { cntSrc: DataSource<number> } {
    let cntSrc = this.counts.get(id);
    if (!cntSrc) {
      const count = new Translate(kuser.remote.source('inventory', {}), (bag) => countIn(bag, id)).forever();
      kuser.collector.addStopWatch(count);
      cntSrc = count;
      this.counts.set(id, cntSrc);
    }
    return { cntSrc };
  }
}
