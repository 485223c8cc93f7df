/** Fights. Every mode has its own from here. */
import type { WireRecord } from '#battle/record/wire';
import type { Fighter } from './fighter.ts';

export interface FightOptions {
  /** the same seed gives the same fight */
  seed: number;
  /** seconds, after which the defenders have held out */
  timeLimit: number;
}

export interface Fight {
  /** goes into the reply as it is */
  battle: WireRecord;
  win: boolean;
  /** health, by `sid`: mazes and towers go on with it */
  left: Record<number, number>;
}

/** Still to be written. */
export function simulate(_attack: Fighter[], _defend: Fighter[], _options: FightOptions): Fight {
  throw new Error('The server cannot fight yet');
}
