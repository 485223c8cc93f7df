/**
 * The map of a difficulty: the river falls from its palace, and battles are its islands, four a page. The first one lies at
 * the foot, so the list of pages begins with the last ones.
 */
import { type HistoryBattleRow, starsOf } from './rows.ts';

export interface Island {
  cdata: HistoryBattleRow;
  /** stars */
  progress: number;
  lock: boolean;
  isSelect: boolean;
}

/** Without islands the palace at the top, or the foot of the river. */
export interface Page {
  part: 'palace' | 'islands' | 'foot';
  difficulty: number;
  islands: Island[];
  choose(battle: number): unknown;
}

const A_PAGE = 4;
const HEIGHTS = { palace: 587, islands: 1342, foot: 324 };
/** Half of an island's height. */
const MIDDLE = 132;

type Place = readonly [x: number, y: number];
const BENDS: readonly Place[] = [
  [439, 1100],
  [221, 856],
  [512, 498],
  [249, 189],
];
const STRAITS: readonly Place[] = [
  [450, 1119],
  [238, 686],
  [482, 458],
  [307, 139],
];
/** Where the islands of a page lie, the first one lowest. */
export const placesAt = (difficulty: number): readonly Place[] => (difficulty === 2 ? STRAITS : BENDS);

/** The first battle that is not won yet can be fought: all behind it are closed. */
export function islandsOf(battles: readonly HistoryBattleRow[], difficulty: number): Island[] {
  const islands = battles
    .filter((battle) => battle.difficulty === difficulty)
    .map((cdata): Island => ({ cdata, progress: starsOf(cdata), lock: false, isSelect: false }));
  const next = islands.findIndex(({ progress }) => !progress);
  if (next >= 0) for (const island of islands.slice(next + 1)) island.lock = true;
  return islands;
}

/** As far as one page beyond the last victory: what lies further up is not to be seen yet. */
export function pagesOf(islands: Island[], difficulty: number, choose: Page['choose']): Page[] {
  const page = (part: Page['part'], some: Island[] = []): Page => ({ part, difficulty, islands: some, choose });
  const pages = [page('palace')];
  for (let end = islands.length; end > 0; end -= A_PAGE) {
    pages.push(page('islands', islands.slice(Math.max(0, end - A_PAGE), end)));
  }
  if (islands.length % A_PAGE === 0) pages.push(page('foot'));
  const unwon = islands.findIndex(({ progress }) => !progress);
  const last = islands.at(unwon < 0 ? -1 : Math.max(0, unwon - 1));
  const here = pages.findIndex((one) => last && one.islands.includes(last));
  return pages.slice(Math.max(0, here - 1));
}

/** How far the middle of an island lies below the upper end of the map. */
export function depthOf(pages: readonly Page[], island: Island): number {
  const index = pages.findIndex(({ islands }) => islands.includes(island));
  if (index < 0) return 0;
  const { islands, difficulty } = pages[index];
  const above = pages.slice(0, index).reduce((sum, { part }) => sum + HEIGHTS[part], 0);
  return above + placesAt(difficulty)[islands.indexOf(island)][1] + MIDDLE;
}
