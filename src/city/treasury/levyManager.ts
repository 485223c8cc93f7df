/** @namespace levy */
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { getCurrPrivilege } from '#player/privilege';
import type { ItemCount } from '#ui/rows/items';
import { taxes } from './taxes.ts';

declare module '#framework/kuser' {
  interface User {
    levy: LevyManager;
  }
}

declare module '#framework/protocol' {
  interface Adverts {
    /** a bonus is offered until then */
    levy?: { ts: number };
  }
  interface Requests {
    /** `rrat`: how many times as much it was, first of all */
    'game.handler.levy': { ask: { count: number }; reply: { reward?: ItemCount[]; rrat?: number[] } };
    'game.handler.levyBuyCount': { ask: object; reply: { reward?: ItemCount[] } };
  }
}

/** So many collections wait for the red dot. */
const WORTH_A_VISIT = 5;

/** How often the player may collect taxes. */
export class LevyManager {
  /** what a new day fills up to */
  max = 1;
  readonly up = new DataSource(0);

  constructor() {
    const { inventory, redot, remote } = kuser;
    const privilege = getCurrPrivilege(); // follows the level too, and hears of it first
    lastingWatch(remote.source('level', 1), () => {
      this.max = privilege.get('levy') ?? this.max;
    });
    lastingWatch(inventory.getItemClass(taxes.attempt).cntSrc, (count) => {
      this.up.value = Number(count >= WORTH_A_VISIT);
    });
    redot.levy = this.up;
  }

  destroy(): void {}
}
