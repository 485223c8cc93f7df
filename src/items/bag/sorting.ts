/**
 * The orders in which things are shown.
 *
 * @namespace inventory
 */
import { above } from '#framework/kuser';
import { table } from '#framework/table';
import type { ItemRow } from '#ui/rows/items';
import { checkIsWear } from '#ui/rows/wearing';
import type { BagRecord } from '../records.ts';

/** The smaller comes first. */
type Rank = (record: BagRecord, row: Partial<ItemRow>) => number;
type Missing = null | undefined;

/**
 * Stands in for a missing place, so that such items follow those that have one. Two of them differ
 * by 0, which leaves the decision to the next rank.
 */
const LAST = Number.MAX_SAFE_INTEGER;

/**
 * Ends in an empty object for an unknown cid, so the ranks can take fields out of it and fall back
 * on their defaults.
 */
const rowOf = ({ cid, cdata }: BagRecord): Partial<ItemRow> => cdata ?? table.get('item', cid, null) ?? {};

/** By the first rank in which they differ; empty places come last. */
const by =
  (...ranks: Rank[]) =>
  (a: BagRecord | Missing, b: BagRecord | Missing): number => {
    // With `a` missing and `b` present this is 1 - 0 = 1, which puts `a` behind; two missing ones
    // are equal.
    if (!a || !b) return Number(!a) - Number(!b);
    const [rowA, rowB] = [rowOf(a), rowOf(b)];
    for (const rank of ranks) {
      const difference = rank(a, rowA) - rank(b, rowB);
      // Zero and NaN both fall through to the next rank.
      if (difference) return difference;
    }
    return 0;
  };

const WITH_BUTTONS = 2;

/**
 * Ranks sort upwards, so a value that should come first when it is large is negated. A
 * `sortQuality` replaces the quality even when it is 0.
 */
const better: Rank = (_record, { sortQuality, quality = 0 }) => -(sortQuality ?? quality);
const worn: Rank = (record) => -Number(checkIsWear(record));
const unworn: Rank = (record) => Number(checkIsWear(record));
const higherLevel: Rank = ({ level = 0 }) => -level;
const higherItemLevel: Rank = (_record, { level = 0 }) => -level;
const newerItem: Rank = ({ cid }) => -cid;

/**
 * `||` rather than `??`: a place of 0 counts as none and goes to the end too.
 */
export const sortItem = by(
  (_record, { order }) => order || LAST,
  (_record, { usage }) => -Number(usage === WITH_BUTTONS),
  (_record, row) => -(row.class ?? 0),
  higherItemLevel,
  (_record, { quality = 0 }) => -quality,
  newerItem,
  ({ cnt = 0 }) => -cnt,
);

/**
 * Without a formation nobody is engaged, and this rank leaves all heroes equal.
 */
const engaged: Rank = ({ sid = '' }) => -Number(above.embattle?.engagedHeroSids.includes(sid) ?? false);

/**
 * The sid is compared as a number, so that 6 precedes 10.
 */
const sortHeroRecord = by(
  engaged,
  better,
  (_record, { rare = 0 }) => -rare,
  ({ star = 0 }) => -star,
  higherLevel,
  newerItem,
  ({ sid }) => Number(sid),
);

type HeroLike = BagRecord | { readonly data: BagRecord } | Missing;

const recordOf = (hero: HeroLike) => (hero && 'data' in hero ? hero.data : hero);

/** Of heroes, or of their records: who fights or assists comes first. */
export const sortHero = (a: HeroLike, b: HeroLike): number => sortHeroRecord(recordOf(a), recordOf(b));

/**
 * Shared by both rune orders, which therefore differ just in where the worn ones go.
 */
const runicRanks: Rank[] = [better, ({ order = 0 }) => -order, higherLevel, newerItem];

export const sortRunic = by(worn, ...runicRanks);
export const sortRunic_2 = by(unworn, ...runicRanks);

export const sortArmor = by(
  worn,
  better,
  ({ breachLv = 0 }) => -breachLv,
  ({ refineLevel = 0 }) => -refineLevel,
  ({ enhanceLevel = 0 }) => -enhanceLevel,
  newerItem,
);

export const sortGem = by(worn, higherItemLevel, newerItem);
