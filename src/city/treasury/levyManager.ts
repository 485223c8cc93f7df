/** @namespace levy */
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { getCurrPrivilege } from '#player/privilege';
import type { ItemCount } from '#ui/util/items';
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
    const { collector, inventory, redot, remote } = kuser;
    const privilege = getCurrPrivilege(); // follows the level too, and hears of it first
    const level = remote.source('level', 1);
    const readMax = () => {
      this.max = privilege.get('levy') ?? this.max;
    };
    collector.addRemoveWatch(level, level.addWatch(readMax));
    const { cntSrc } = inventory.getItemClass(taxes.attempt);
    const readCount = (count: number) => {
      this.up.value = Number(count >= WORTH_A_VISIT);
    };
    collector.addRemoveWatch(cntSrc, cntSrc.addWatch(readCount));
    redot.levy = this.up;
  }

  destroy(): void {}
}
