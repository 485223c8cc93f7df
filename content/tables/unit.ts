/** Who fights. */
import { cast } from './cast.ts';
import { table } from './table.ts';

export default table('unit', cast);
