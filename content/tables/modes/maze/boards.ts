/**
 * The boards of the maze, as they lie before anybody turns a stone. A cell is what lies there and its bridges: `g┐` is a
 * guard whose slab has bridges down and left.
 */
import { Cell, type CellRow, type Doors } from '#modes/maze/rows';

const KINDS: Record<string, Pick<CellRow, 'type' | 'boxLv' | 'args'>> = {
  _: { type: Cell.HOLE },
  '@': { type: Cell.GATE },
  '>': { type: Cell.STAIRS },
  '.': { type: Cell.PLAIN },
  g: { type: Cell.GUARD },
  c: { type: Cell.CAPTAIN },
  M: { type: Cell.MASTER },
  '?': { type: Cell.EVENT },
  i: { type: Cell.ITEMS },
  b: { type: Cell.BOX, boxLv: 2 },
  // these wait until two and three guards are beaten: rows of "questMaze"
  p: { type: Cell.BOX, boxLv: 3, args: [1] },
  q: { type: Cell.BOX, boxLv: 3, args: [2] },
  B: { type: Cell.MASTER_BOX, boxLv: 5 },
  s: { type: Cell.SECRET_BOX },
  x: { type: Cell.SECRET_EXIT },
};

/** Up, right, down, left. */
const BRIDGES: Record<string, Doors> = {
  ...{ _: [0, 0, 0, 0], '╵': [1, 0, 0, 0], '╶': [0, 1, 0, 0], '╷': [0, 0, 1, 0], '╴': [0, 0, 0, 1] },
  ...{
    '│': [1, 0, 1, 0],
    '─': [0, 1, 0, 1],
    '└': [1, 1, 0, 0],
    '┌': [0, 1, 1, 0],
    '┐': [0, 0, 1, 1],
    '┘': [1, 0, 0, 1],
  },
  ...{ '├': [1, 1, 1, 0], '┬': [0, 1, 1, 1], '┤': [1, 0, 1, 1], '┴': [1, 1, 0, 1], '┼': [1, 1, 1, 1] },
};

/** The master's four cells, from the upper left one on. */
const quarterAt = (isLower: boolean, isRight: boolean): number => (isLower ? (isRight ? 2 : 3) : isRight ? 1 : 0);

function boardOf(mazeId: number, drawn: string): Record<number, Record<number, CellRow>> {
  const rows = drawn
    .trim()
    .split('\n')
    .map((line) => line.trim().split(/\s+/));
  const cellOf = (drawnCell: string, r: number, c: number): CellRow => {
    const [kind, bridges] = drawnCell;
    const cell = { mazeId, row: r + 1, col: c + 1, ...KINDS[kind], door: BRIDGES[bridges] };
    if (kind !== 'M') return cell;
    return { ...cell, bossPos: quarterAt(rows[r - 1]?.[c]?.[0] === 'M', rows[r]?.[c - 1]?.[0] === 'M') };
  };
  return Object.fromEntries(
    rows.map((row, r) => [r + 1, Object.fromEntries(row.map((cell, c) => [c + 1, cellOf(cell, r, c)]))]),
  );
}

/** Layers with stairs, from 1, and those of a master, from 101. */
const drawn: Record<number, string> = {
  // the first of all: one turn, and he is on his way
  101: `
    @┼ __ b╴
    i┬ ?─ i┐
    g┐ M┼ M┼
    B╵ M┼ M┼`,
  102: `
    b╵ @┼ i╴
    g┐ .┬ ?┐
    i│ M┼ M┼
    c└ M┼ M┼
    p╴ B╵ B╴`,
  103: `
    @┼ i─ g┐ b╷
    c┌ ?┬ .─ i┘
    i│ M┼ M┼ g│
    ?└ M┼ M┼ c┌
    b╴ B╵ B╴ q╵`,
  104: `
    @┼ b╴
    g┐ i┬
    ?│ c┘
    M┼ M┼
    M┼ M┼
    B╴ B╵`,
  105: `
    __ B╴ B╵ __
    b╷ M┼ M┼ q╴
    c┐ M┼ M┼ g┘
    i│ ?┬ c─ i┌
    g┴ .│ g┐ ?│
    b╵ i─ @┼ b╶`,
  11: `
    @┼ i╴
    g┐ ?┬
    i│ c│
    b╵ >┼`,
  12: `
    b╴ g┐ i╵
    @┼ ?┬ c│
    i┐ .─ g└
    p╵ i┘ >┼`,
  13: `
    >┼ g┐ i┐ b╷
    c│ ?┬ q╴ g┘
    i┌ .┤ c│ ?─
    b╶ g┐ i┴ g┐
    b╵ i─ @┼ i╴`,
};

/** Nothing can be turned there. */
const SECRET = `
    s╶ .┬ s╴
    s╶ .┼ s╴
    s╶ .┼ s╴
    __ x╵ __`;

type Board = ReturnType<typeof boardOf>;

export const boards: Record<number, Board> = Object.fromEntries(
  Object.entries(drawn).map(([id, picture]) => [id, boardOf(Number(id), picture)]),
);

/** `fill` says what the boxes ask and hold, from the first one on. */
export function secretBoard(id: number, fill: (box: number) => Partial<CellRow>): Board {
  const board = boardOf(id, SECRET);
  const boxes = Object.values(board).flatMap((row) =>
    Object.values(row).filter(({ type }) => type === Cell.SECRET_BOX),
  );
  for (const [i, box] of boxes.entries()) Object.assign(box, fill(i));
  return board;
}
