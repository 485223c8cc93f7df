/** What each thing that somebody does has brought him on a day, in hours of loot at his level. */
import { HOUR_IN_DIAMONDS, hourly, lordExp } from '#content/tables/curves';
import { priceOf } from '#content/tables/shops';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';

export interface Gain {
  gold: number;
  heroExp: number;
  lordExp: number;
  /** all else, at what shops take for it */
  things: number;
}

export const KINDS = ['gold', 'heroExp', 'lordExp', 'things'] as const satisfies (keyof Gain)[];

export const sumOf = (gains: readonly Gain[]): Gain => {
  const sum: Gain = { gold: 0, heroExp: 0, lordExp: 0, things: 0 };
  for (const gain of gains) for (const kind of KINDS) sum[kind] += gain[kind];
  return sum;
};

export const worthOf = (gain: Gain): number => KINDS.reduce((sum, kind) => sum + gain[kind], 0);

/** What shops do not sell, by its quality, in diamonds. */
const PIECES = [0, 0, 0, 2, 8, 30, 120, 500];

/** Coins of a mode are worth one diamond each. */
function diamondsFor(id: number): number {
  try {
    return priceOf([id, 1]);
  } catch {
    const { class: kind, quality } = table.get('item', id, null) ?? {};
    return kind === ITEM_CLASS.Currency
      ? 1
      : kind === ITEM_CLASS.HeroPiece
        ? 25
        : kind === ITEM_CLASS.ITEM
          ? 0
          : (PIECES[quality ?? 0] ?? 0);
  }
}

type Counts = Map<number, number>;

/** All that he has; what the lord has learnt is no thing, and counted from his first level on. */
export function countAll({ inventory, level, xp }: PlayerDocument): Counts {
  const counts: Counts = new Map();
  for (const { cid, cnt } of Object.values(inventory)) counts.set(cid, (counts.get(cid) ?? 0) + cnt);
  let learnt = xp;
  for (let below = 1; below < level; below++) learnt += lordExp(below);
  return counts.set(itemIds.ITEM_USER_EXP, learnt);
}

/** What has been added; what was spent meanwhile does not count. */
export function gained(before: Counts, after: Counts, level: number): Gain {
  const { gold, heroExp, lordExp: own } = hourly(level);
  const gain = sumOf([]);
  for (const [id, count] of after) {
    const more = count - (before.get(id) ?? 0);
    if (more <= 0 || id === itemIds.ITEM_PERSTIGE) continue; // his fame comes back by itself
    if (id === itemIds.ITEM_GOLD) gain.gold += more / gold;
    else if (id === itemIds.ITEM_HERO_EXP) gain.heroExp += more / heroExp;
    else if (id === itemIds.ITEM_USER_EXP) gain.lordExp += more / own;
    else gain.things += (more * diamondsFor(id)) / HOUR_IN_DIAMONDS;
  }
  return gain;
}

export class Ledger {
  /** by day, from 1, and source */
  private readonly days: Map<string, Gain>[] = [];

  add(day: number, source: string, gain: Gain): void {
    this.days[day] ??= new Map();
    this.days[day].set(source, sumOf([this.of(day, source), gain]));
  }

  of(day: number, source: string): Gain {
    return this.days[day]?.get(source) ?? sumOf([]);
  }

  sources(): string[] {
    return [...new Set(this.days.flatMap((day) => [...(day?.keys() ?? [])]))];
  }
}
