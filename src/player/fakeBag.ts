/** For tests: counts what lies in the player's document, for floors that do not know the bag itself. */
import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';

type Records = Readonly<Record<string, { cid: number; cnt: number }>>;

const countIn = (records: Records, id: number): number =>
  Object.values(records).reduce((sum, { cid, cnt }) => (cid === id ? sum + cnt : sum), 0);

export class FakeBag {
  private readonly counts = new Map<number, DataSource<number>>();

  countItem(id: number): number {
    return this.getItemClass(id).cntSrc.value;
  }

  /** Nothing lies in activities. */
  registerActCnt(): void {}

  getItemClass(id: number): { cntSrc: DataSource<number> } {
    const held = this.counts.get(id);
    if (held) return { cntSrc: held };
    const cntSrc = new Translate(kuser.remote.source('inventory', {}), (records) => countIn(records, id)).forever();
    kuser.collector.addStopWatch(cntSrc);
    this.counts.set(id, cntSrc);
    return { cntSrc };
  }
}
