/**
 * How many ways to more power stand open.
 *
 * @namespace stronger
 */
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';

declare module '#framework/kuser' {
  interface User {
    strongerMgr: StrongerMgr;
  }
}

/**
 * It reads heroManage and embattle while it is built, so both must be on kuser before it is made.
 */
export class StrongerMgr {
  readonly upHero: DataSource<number>;
  readonly up: DataSource<number>;

  constructor() {
    const { tips } = kuser.heroManage;
    const ways = [tips.upLv, tips.upRank, tips.upSkill, tips.upEmbattleQuality, tips.upEquip, tips.upGem];
    const dots = [...ways, tips.upRunic, tips.upReplace].map(({ count }) => count);
    // This counts the sources that have something, not their sum: values of 3, 0 and 1 give 2.
    this.upHero = lasting(
      new Compose([...dots, kuser.embattle.upAssist], (values) => values.filter((value) => !!value).length),
    );
    // It passes on the value of upHero, and this is the source that the red dot table gets.
    this.up = lasting(new Compose({ hero: this.upHero }, ({ hero }) => hero));
    kuser.redot.stronger = this.up;
  }
}
