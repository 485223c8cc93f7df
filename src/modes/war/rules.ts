/**
 * The rules of the camp war that client and server both work out: ways, distances, bonuses, scores, and how health comes
 * back. Nothing here draws, or knows who plays.
 */
import { AStar } from '#framework/geometry/aStar';
import { exact } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { OneHour, OneSecond } from '#framework/time/serverTime';
import { CAMP, type CampDict, Drawn, type MapDict, type Place, TileType, type WarTileRow } from './records.ts';

export const ROWS = 13;
export const COLUMNS = 7;
const BASE_COLUMN = 4;

export const FULL = 100;
/** Bonuses are counted in these. */
const PARTS = 10_000;

export const tileAt = ({ row, col }: Place): WarTileRow => table.getFromGroup('warTile', row, col);

/** Read once for each set of tables: whole wars are worked out with them. */
const lists = new WeakMap<object, readonly WarTileRow[]>();

/** Rows ascending, in each of them the columns. */
export function tilesOf(): readonly WarTileRow[] {
  const rows = table.getAllGroup('warTile') ?? {};
  const known = lists.get(rows) ?? Object.values(rows).flatMap((row) => Object.values(row));
  lists.set(rows, known);
  return known;
}

export const isAt = (a: Place, b: Place): boolean => a.row === b.row && a.col === b.col;
export const otherCamp = (camp: number): number => CAMP.BLUE + CAMP.RED - camp;
export const basePlace = (camp: number): Place => ({ row: camp === CAMP.BLUE ? ROWS : 1, col: BASE_COLUMN });

/** Left, right, above and below. */
export const neighboursOf = ({ row, col }: Place): Place[] => [
  { row, col: col - 1 },
  { row, col: col + 1 },
  { row: row - 1, col },
  { row: row + 1, col },
];

// Ways

export const campAt = (map: MapDict, { row, col }: Place): number | undefined => map[row]?.[col]?.camp;

/** One leads over a camp's own tiles. */
export const waysOf = (map: MapDict, camp: number): AStar =>
  new AStar(
    Array.from({ length: ROWS }, (_, row) =>
      Array.from({ length: COLUMNS }, (_, col) => Number(campAt(map, { row: row + 1, col: col + 1 }) === camp)),
    ),
  );

export const hasWay = (ways: AStar, from: Place, to: Place): boolean =>
  ways.findPath({ x: from.col - 1, y: from.row - 1 }, { x: to.col - 1, y: to.row - 1 });

const steps = (a: Place, b: Place): number => Math.abs(a.row - b.row) + Math.abs(a.col - b.col);

const isBase = (place: Place): boolean => tileAt(place).type === TileType.BASE;
const baseOf = (camp: number): WarTileRow[] =>
  tilesOf().filter(({ type, occupy }) => type === TileType.BASE && occupy === camp);

/** Who is at his base may set out from each of its tiles. */
export const distance = (camp: number, from: Place, to: Place): number =>
  isBase(from) ? Math.min(...baseOf(camp).map((tile) => steps(tile, to))) : steps(from, to);

/** A base is attacked where one stands: at the tile beside. */
export function targetOf(camp: number, from: Place, to: Place): Place {
  const { type, occupy = 0 } = tileAt(to);
  const beside = type === TileType.BASE && occupy !== camp && baseOf(occupy).find((tile) => steps(tile, from) === 1);
  return beside ? { row: beside.row, col: beside.col } : to;
}

// Times

/** Until then nobody may attack the tiles that the table protects. */
export const protectedUntil = (begin: number): number => begin + getConst('WAE_PROTECT_TIME', 24) * OneHour;

export const recoveryPeriod = (): number => getConst('WAR_HP_RECOVER_DISTANCE', 60) * OneSecond;

// Bonuses

const firstOf = (key: string): number => Object.values(getConst<Record<string, number>>(key, {}))[0] ?? 0;
export const lastStandBonus = (): number => firstOf('WAR_BEISHUI_BUFF');
export const inspirationBonus = (): number => firstOf('WAR_INSPIRE_BUFF');

/** The middle tile of a base counts for all three. */
export const countsForBonus = ({ type, clientType }: WarTileRow): boolean =>
  type !== TileType.BASE || clientType === Drawn.BASE_CENTRE;

export interface Bonuses {
  /** health that each hero regains in a period, in percent */
  recovery: number;
  /** as fractions */
  attack: number;
  defence: number;
  health: number;
  enemy: { attack: number; defence: number; health: number };
}

/** `countAll`: each inspiration adds its part, not only one of them. */
export function bonusesOf(map: MapDict, camps: CampDict, camp: number, now: number, countAll = false): Bonuses {
  const own = { recovery: 0, attack: 0, defence: 0 };
  const enemy = { attack: 0, defence: 0, health: 0 };
  let health = 0;
  const parts = (fraction = 0): number => Math.trunc(exact(fraction * PARTS));
  for (const tile of tilesOf()) {
    const holder = campAt(map, tile);
    if (!holder || !countsForBonus(tile)) continue;
    if (holder === camp) {
      own.recovery += parts(tile.recovery);
      own.attack += parts(tile.attUp);
      own.defence += parts(tile.defUp);
    } else {
      enemy.attack += tile.attUp ?? 0;
      enemy.defence += tile.defUp ?? 0;
    }
  }
  for (const [number, { revenge, inspireNum = 0, inspireTime = 0 }] of Object.entries(camps)) {
    const inspirations = now < inspireTime ? (countAll ? inspireNum : 1) : 0;
    for (const bonus of [revenge ? lastStandBonus() : 0, inspirations * inspirationBonus()]) {
      if (Number(number) === camp) {
        own.attack += parts(bonus);
        own.defence += parts(bonus);
        health += bonus;
      } else {
        enemy.attack += bonus;
        enemy.defence += bonus;
        enemy.health += bonus;
      }
    }
  }
  return {
    recovery: own.recovery / 100,
    attack: own.attack / PARTS,
    defence: own.defence / PARTS,
    health: exact(health),
    enemy: { attack: exact(enemy.attack), defence: exact(enemy.defence), health: exact(enemy.health) },
  };
}

export function scoresOf(map: MapDict, camp: number): { own: number; other: number } {
  const scores = { own: 0, other: 0 };
  for (const tile of tilesOf()) {
    const holder = campAt(map, tile);
    if (holder) scores[holder === camp ? 'own' : 'other'] += tile.score;
  }
  return scores;
}

// Health

/** Everybody who lacks some gets his part; false when nobody does. */
export function regain(heroes: Record<string, number>, recovery: number): boolean {
  let hasChanged = false;
  for (const [id, health] of Object.entries(heroes)) {
    if (health >= FULL) continue;
    heroes[id] = Math.min(FULL, exact(health + recovery));
    hasChanged = true;
  }
  return hasChanged;
}

/** Who has less may not fight. */
export const leastHealth = (): number => exact(FULL * getConst('WAR_HP_LIMIT', 0.3));
