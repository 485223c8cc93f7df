/** What all fights have in common. */
import { table } from '../table.ts';

const FULL_RAGE = 1000;
const CLASSES = [1, 2, 3, 4, 5, 6];

export default table('const', {
  /** by class, from 1 */
  MAX_RAGE: { value: [0, ...CLASSES.map(() => FULL_RAGE)] },
  /** how much of the troops has to be left for each soldier that a hero leads */
  PAWN_COUNT: { value: [0.2, 0.4, 0.6, 0.8] },
  /** by the rows of an army */
  CAMERA_SCALE1: { value: 1 },
  CAMERA_SCALE2: { value: 1 },
  CAMERA_SCALE3: { value: 1 },
});
