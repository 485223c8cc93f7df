import { DataSource } from '#framework/values/dataSource';

/** For tests below the shops: nothing was ever bought. */
export class FakeRecharge {
  readonly cardList = new DataSource([]);
  readonly rexp = new DataSource(0);
  getBuyCard(): readonly number[] {
    return [];
  }
}
