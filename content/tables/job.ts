/** The classes of heroes: their soldiers, and where they like to stand: 0 and 1 are the front row. */
import { soldierIds } from './ids.ts';
import { table } from './table.ts';

const FRONT = [0, 1, 3, 2, 4];
const BACK = [3, 2, 4, 1, 0];
const FLANKS = [2, 4, 0, 1, 3];

/** Warrior, assassin, priest, ranger, mage, tank. */
const PLACES = [FRONT, FLANKS, BACK, FLANKS, BACK, FRONT];

export default table(
  'job',
  PLACES.map((posLimit, i) => ({ id: i + 1, posLimit, pid: [soldierIds[i]] })),
);
