/** The small world of hexagons, in which developers try maps. */
import { centreOf, numberOf } from '../maps/island.ts';
import { grouped, table } from './table.ts';

/** From village to village, over the camp, the shrine, the fort and the treasure. */
const ways = {
  1: { ...centreOf(1, 2), isStart: true, link: [2] },
  2: { ...centreOf(3, 4), link: [3, 4] },
  3: { ...centreOf(3, 8), north: 1, link: [5] },
  4: { ...centreOf(5, 5), link: [6] },
  5: { ...centreOf(4, 7), south: 1, link: [6] },
  6: { ...centreOf(6, 7), siege: 1 },
};

export default [
  table('tiledMapSecretArea', { island: { ox: 1, oy: 2, barriers: ['w', 'm'].map(numberOf) } }),
  grouped('mapData', { 1: ways }),
];
