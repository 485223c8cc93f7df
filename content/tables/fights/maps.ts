/** Where fights take place, by scenery. Ten against ten need more room, and the same scenery is 100 further. */
import { table } from '../table.ts';

const sceneries = ['00', '01', '02', '03', '04', '05', '06', '07', '08', '09', '10'];

export default table('map', [
  ...sceneries.map((scenery, i) => ({ id: i + 1, resPath: `ZD-MAP${scenery}_jpg` })),
  ...sceneries.map((scenery, i) => ({
    ...{ id: i + 101, resPath: `ZD-MAP${scenery}_jpg` },
    ...{ battleWidth: 1142, battleHeight: 1190, offsetY: 50 },
  })),
]);
