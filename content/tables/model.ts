/** Figures by number. */
import { table } from './table.ts';

/** A lantern that swings beside a hint. */
export default table('model', [{ id: 9, atlas: 'idle-1' }]);
