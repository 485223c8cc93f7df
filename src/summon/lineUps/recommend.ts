/**
 * What the player can claim for famous line-ups (`kuser.recommend`).
 *
 * @namespace recommend
 */

import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import type { CombRow } from '#hero/rows';
import { lastingWatch } from '#player/lasting';
import { waitingIn } from './rows.ts';

declare module '#framework/kuser' {
  interface User {
    recommend: Recommend;
  }
}

/**
 * Keeps one count for each tab of the line-ups and two totals, for heroes and for equipment. A
 * change in `comb` or `combHero` recounts them all in `updateUp`, and the dot `redot.recommend`
 * follows the sum of the two totals.
 */
export class Recommend {
  readonly upCountry1 = new DataSource(0);
  readonly upCountry2 = new DataSource(0);
  readonly upCountry3 = new DataSource(0);
  readonly upCountry4 = new DataSource(0);
  readonly upStar5 = new DataSource(0);
  readonly upStar6 = new DataSource(0);
  readonly upStar7 = new DataSource(0);
  readonly upHero = new DataSource(0);
  readonly upEquip = new DataSource(0);

  constructor() {
    const { remote, redot } = kuser;
    // Newly met members can make a reward claimable, so `noteHeroes` also ends in a recount.
    lastingWatch(remote.source('combHero', {}), () => this.noteHeroes());
    lastingWatch(remote.source('comb', {}), () => this.updateUp(), false);
    redot.recommend = new Compose([this.upHero, this.upEquip], ([heroes, equipment]) => heroes + equipment).forever();
  }

  private noteHeroes(): void {
    // Keys of an object are strings, while the tables and `updateActiveTime` are given numbers.
    for (const id of Object.keys(kuser.remote.fetch('combHero', {})).map(Number)) {
      // Not every id here need be a hero: equipment, and ids that the item table lacks, are passed
      // over.
      if (table.get('item', id, null)?.class === ITEM_CLASS.Hero) kuser.heroManage.updateActiveTime(id);
    }
    this.updateUp();
  }

  updateUp(): void {
    const progress = { combHero: kuser.remote.fetch('combHero', {}), comb: kuser.remote.fetch('comb', {}) };
    const rows: CombRow[] = Object.values(table.getAll('comb') ?? {});
    // What waits is worked out once for each row, and the seven sums below then only add. If two
    // rows of faction 2 have 1 and 3 waiting, `upCountry2` becomes 4.
    const waiting = rows.map((row) => ({ row, count: waitingIn(row, progress).length }));
    const countOf = (belongs: (row: CombRow) => boolean) =>
      waiting.reduce((sum, { row, count }) => sum + (belongs(row) ? count : 0), 0);
    for (const country of [1, 2, 3, 4] as const) {
      this[`upCountry${country}`].value = countOf(({ COUNTRY }) => COUNTRY === country);
    }
    for (const stars of [5, 6, 7] as const) this[`upStar${stars}`].value = countOf(({ star }) => star === stars);
    // The totals are built from the counts just set, so they must come after both loops.
    this.upHero.value = this.upCountry1.value + this.upCountry2.value + this.upCountry3.value + this.upCountry4.value;
    this.upEquip.value = this.upStar5.value + this.upStar6.value + this.upStar7.value;
  }
}
