/**
 * How many heroes the player's level lets into a formation.
 *
 * @namespace hero2
 */
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';

const playerLevel = () => kuser.remote.fetch('level', 1);
const reached = (levels: readonly number[], level: number) => levels.filter((needed) => needed <= level).length;

export const getUnlockedEmbattleCount = (level = playerLevel()): number =>
  reached(getConst<readonly number[]>('EMBATTLE_LOCK', []), level);

export const getUnlockedAssistCount = (): number =>
  reached(getConst<readonly number[]>('Assist_Lock_Level', []), playerLevel());

/** The level that opens a place of a team. */
export const getEmbattleUnlockLevel = (place: number): number | undefined =>
  getConst<readonly number[]>('EMBATTLE_LOCK', [])[place];
