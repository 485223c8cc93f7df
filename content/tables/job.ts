/** The classes of heroes, and where they like to stand: 0 and 1 are the front row. */
import { table } from './table.ts';

const FRONT = { posLimit: [0, 1, 3, 2, 4] };
const BACK = { posLimit: [3, 2, 4, 1, 0] };
const FLANKS = { posLimit: [2, 4, 0, 1, 3] };

/** Warrior, assassin, priest, ranger, mage, tank. */
export default table('job', { 1: FRONT, 2: FLANKS, 3: BACK, 4: FLANKS, 5: BACK, 6: FRONT });
