/**
 * What the player is entitled to. Each row of the table "benifit" grants its benefits on one condition: a VIP level, a
 * title, a player level or a card. Whoever applies an entitlement asks here.
 *
 * @namespace player
 */
import { getAttr } from '#framework/helpers/records';
import { above, kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { sameValue } from '#framework/values/equal';
import type { BenefitRow } from '#ui/rows/benefits';
import { combineBenefits } from './combineBenefits.ts';

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** subscription cards: until when they are active, and when the gift of a day was last taken */
    card: Record<string, { endTime: number; last?: number }>;
  }
}

/** By the kind of a condition: a level, or the list of what is active. */
export type PrivilegeState = Readonly<Record<string, number | readonly (string | number)[] | undefined>>;

export class Privilege {
  private benefits!: ReadonlyMap<string, unknown>;

  constructor(private state = getCurrPrivilegeState()) {
    this.update();
  }

  setState(state: PrivilegeState): void {
    this.state = state;
    this.update();
  }

  update(): void {
    this.benefits = combineBenefits(rows(), this.state);
  }

  /** Nothing when no condition that is met grants it. */
  get(name: string): number;
  get<T>(name: string): T | undefined;
  get(name: string): unknown {
    return this.benefits.get(name);
  }
}

interface Current {
  state: Compose<PrivilegeState>;
  source: DataSource<Privilege>;
}

let current: Current | undefined;

/** Made for the player who is logged in when the first one asks. */
function getCurrent(): Current {
  if (current) return current;
  const { remote } = kuser;
  const inputs = {
    vip: remote.source('vip', 0),
    nvip: remote.source('nvip', 0),
    title: remote.source('title'),
    level: remote.source('level'),
    card: remote.source('card'),
  };
  const state = new Compose<PrivilegeState, typeof inputs>(inputs, ({ vip, nvip, title, level }) => ({
    vip: vip ?? 0,
    nvip: nvip ?? 0,
    title,
    benifitTitle: title,
    month: above.recharge.getBuyCard(),
    'lv>=': level,
  })).forever();
  const source = new DataSource(new Privilege(state.value));
  state.addWatch((changed) => {
    source.value.setState(changed);
    kuser.setCallLater(source.dispatch, source);
  }, false);
  current = { state, source };
  return current;
}

export function getCurrPrivilege(): Privilege {
  return getCurrent().source.value;
}

/** It always holds the same object; whoever watches it reads that anew. */
export function getPrivilegeSource(): DataSource<Privilege> {
  return getCurrent().source;
}

export function getCurrPrivilegeState(): PrivilegeState {
  return { ...getCurrent().state.value };
}

/** The player leaves: the next one who asks gets those of the next player. */
export function resetPrivilege(): void {
  current?.source.removeAllWatch();
  current?.state.removeAllWatch();
  current?.state.stopWatch();
  current = undefined;
}

const rows = (): BenefitRow[] => Object.values(table.getAll('benifit') ?? {});

/** The row with just this condition. */
export function getPrivilegeTd(check: readonly unknown[]): BenefitRow | undefined {
  return rows().find(
    (row) => row.check.length === check.length && row.check.every((part, i) => sameValue(part, check[i])),
  );
}

interface Growth {
  vip: number;
  count: number;
  /** more than now */
  d: number;
}

/** The next VIP level that grants more of the benefit, -1 when none does. */
export function getNextVipCount(name: string, detail?: false): number;
export function getNextVipCount(name: string, detail: true): Growth | -1;
export function getNextVipCount(name: string, detail = false): Growth | number {
  const level = kuser.remote.fetch('vip', 0);
  const now = amountOf(getPrivilegeTd(['vip', level]), name);
  for (const row of rows()) {
    const [kind, vip] = row.check;
    const count = amountOf(row, name);
    if (kind === 'vip' && vip > level && count > now) return detail ? { vip, count, d: count - now } : vip;
  }
  return -1;
}

/** Only numbers grow. */
function amountOf(row: BenefitRow | undefined, name: string): number {
  const value = getAttr(row, name);
  return typeof value === 'number' ? value : 0;
}
