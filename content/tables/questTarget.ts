/** The quests that lead through the game. */
import { table } from './table.ts';

export default table('questTarget', [{ id: 1, count: 1 }]);
