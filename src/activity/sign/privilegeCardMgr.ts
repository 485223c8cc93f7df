/**
 * The privilege fund: gifts for each day of the realm's life, half of them for who holds its card.
 *
 * @namespace campaign
 */
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { lastingWatch } from '#player/lasting';
import type { ItemCount } from '#ui/rows/items';

export interface FundDay {
  id: number;
  day: number;
  /** for everybody, and for the card */
  low: readonly ItemCount[];
  high: readonly ItemCount[];
}

interface FundRecord {
  /** of the fund that the player has reached */
  day?: number;
  /** by row: 1 the free part is taken, 2 all */
  cliam?: Readonly<Record<string, number>>;
  round?: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by type */
    fundPrivilege?: Record<string, FundRecord>;
  }
  interface Requests {
    'game.handler.fundPrivilegeCliam': { ask: { type: number; id: number }; reply: { reward?: ItemCount[] } };
  }
}

declare module '#framework/tables' {
  interface Tables {
    /** type, round: its rows */
    fundPrivilege: Record<string, FundDay>;
  }
}

const TYPE = 1;
const NOTHING = 0;
const FREE_PART = 1;

export class PrivilegeCardMgr {
  constructor() {
    this.setUp(TYPE);
  }

  private setUp(type: number): void {
    const key = `fundPrivilege${type}`;
    const start = getConst<Record<string, number>>('FUND_PRIVILEGE_START_DAY', {})[type] ?? Number.POSITIVE_INFINITY;
    kuser.open[key] = new Translate<unknown, number>(kuser.dsOpenDay, (day) => day >= start).forever();
    const dot = new DataSource(0);
    const update = () => {
      dot.value = this.countClaimable(type);
    };
    const { remote } = kuser;
    const card = getConst<Record<string, number>>('FUND_PRIVILEGE_PAY', {})[type];
    const sources = [remote.source<string>(`fundPrivilege.${type}`, {}), remote.source<string>(`card.${card}`, {})];
    for (const source of sources as AnySource[]) lastingWatch(source, update, false);
    kuser.redot[key] = dot as AnySource;
    kuser.setCallLater(update); // the cards come later
  }

  private recordOf(type: number): FundRecord {
    return kuser.remote.fetch('fundPrivilege', {})[type] ?? {};
  }

  /** The round whose rows count: the last one that has any. */
  getRound(type: number): number {
    const { round = 1 } = this.recordOf(type);
    const rounds = Object.keys(table.getGroup('fundPrivilege', type) ?? {}).map(Number);
    return Math.max(1, ...rounds.filter((known) => known <= round));
  }

  private countClaimable(type: number): number {
    const { day = 1, cliam = {} } = this.recordOf(type);
    const rows = Object.entries(table.getGroup('fundPrivilege', type)?.[this.getRound(type)] ?? {});
    const hasCard = above.card.hasCard(getConst<Record<string, number>>('FUND_PRIVILEGE_PAY', {})[type]);
    const mayClaim = (key: string) => {
      const state = cliam[key] ?? NOTHING;
      return state === NOTHING || (state === FREE_PART && hasCard);
    };
    return rows.filter(([key, row]) => row.day <= day && mayClaim(key)).length;
  }
}

declare module '#framework/kuser' {
  interface User {
    privilegeCardMgr: PrivilegeCardMgr;
  }
}
