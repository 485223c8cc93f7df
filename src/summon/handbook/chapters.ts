/**
 * The book of everybody and everything that can be collected, by stars.
 *
 * @namespace handbook
 */
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export const HANDBOOK_OPEN_TYPE_HERO = 1;
export const HANDBOOK_OPEN_TYPE_EQUIP = 2;
export type Kind = typeof HANDBOOK_OPEN_TYPE_HERO | typeof HANDBOOK_OPEN_TYPE_EQUIP;

/** Titles of chapters, by their stars. */
export const STAR_COLORS: Readonly<Record<number, number>> = {
  8: 0xffc5db,
  7: 0xf92608,
  6: 0xf76c18,
  5: 0xfbf208,
  4: 0xfa6cff,
  3: 0x08b4fb,
  2: 0x29f51f,
  1: 0xffffff,
};

export interface HandBookRow {
  id: number;
  /** the chapter, from the one with the most stars */
  group: number;
  /** the place in it */
  index: number;
  /** a hero's picture */
  res?: string;
  /** for the first meeting */
  reward?: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** 1 heroes, 2 equipment; item */
    handBook: HandBookRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** what the player has ever held, and whose reward he has taken */
    nh?: { had?: Record<string, unknown>; claimed?: Record<string, unknown> };
  }
  interface Requests {
    'game.handler.claimNewItemReward': { ask: { cid: number | number[] }; reply: { reward?: ItemCount[] } };
  }
}

const rowsOf = (kind: Kind): HandBookRow[] => Object.values(table.getGroup('handBook', kind) ?? {});

const BEST = 1;

/** The best heroes are kept from a young realm. */
export function chaptersOf(kind: Kind): number[] {
  const chapters = [...new Set(rowsOf(kind).map(({ group }) => group))].sort((a, b) => a - b);
  const hidesBest = kind === HANDBOOK_OPEN_TYPE_HERO && kuser.openDay < getConst('HANDBOOK_8STAR_HERO_SHOW_DAY', 7);
  return hidesBest ? chapters.filter((group) => group !== BEST) : chapters;
}

export const pagesOf = (kind: Kind, chapter: number): HandBookRow[] =>
  rowsOf(kind)
    .filter(({ group }) => group === chapter)
    .sort((a, b) => a.index - b.index);

export const isClaimable = ({ id, reward }: HandBookRow): boolean =>
  !!reward && !kuser.remote.fetch(`nh.claimed.${id}`, 0) && kuser.recruit.hasHeroHandbook(id);

export const claimable = (): number[] =>
  rowsOf(HANDBOOK_OPEN_TYPE_HERO)
    .filter(isClaimable)
    .map(({ id }) => id);
