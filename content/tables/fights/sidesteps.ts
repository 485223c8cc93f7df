/** How somebody gets out of another one's way: past a third one, or not quite as far as him. */
import { sidestepId } from '../ids.ts';
import { table } from '../table.ts';

const SPEED = 420;
/** from the one by whom he finds his way */
const DISTANCES = [-320, -280, -240, -200, -160, -120, -80, 80, 120, 160, 200, 240];

export const sidesteps = DISTANCES.map((_, i) => sidestepId(i));

export default table(
  'effect',
  DISTANCES.map((distance, i) => ({
    id: sidestepId(i),
    func: 'charge',
    sound: 0,
    args: ['linear', 0, SPEED, distance, [], []],
  })),
);
