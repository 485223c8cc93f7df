/** The orders that lead a new lord through his first hours, one after the other. They are rows of "aquest". */
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';

declare module '#progress/routine/questRoutine' {
  interface ChestRow {
    /** what an order asks for */
    desc?: string;
  }
}

export const recruitTasks = (): readonly number[] => getConst('recruitTasks', [41, 42, 43, 44, 45, 46]);

/** Negative once its reward is claimed. */
export const progressOf = (id: number): number => kuser.remote.fetch<string>(`aquest.${id}.0`, 0) as number;
