/** @namespace global */
import type { Action } from '#framework/actions/action';
import { getPopUpQueue } from './popUpQueues.ts';

/** Of the pop-ups that wait, the highest comes first. */
export enum ADPRIORITY {
  ONE = 1,
  TWO = 2,
  THREE = 3,
  FOUR = 4,
  FIVE = 5,
  SIX = 6,
}

/** Has a pop-up wait until no other is on the screen. `global`: it may come in the next scene too. */
export function addAnimation(action: Action, priority = ADPRIORITY.ONE, global = false): void {
  getPopUpQueue(global).push(action, priority);
}
