import type { UnitRecord } from '#battle/record/record';
import type { PropVector } from '#hero/records';

/** Somebody who goes into a fight. */
export interface Fighter extends Omit<UnitRecord, 'property'> {
  /** skill id to level: those of his unit that he has learned */
  skills: Record<number, number>;
  /** his numbers, as the property engine gives them */
  property: PropVector;
  /** what is left of him is told by it: the `cid` of a player's hero, the `seq` in an army */
  key: number;
}
