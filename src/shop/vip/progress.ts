/** How far it is to the next level of a ladder. */
import { exact } from '#framework/helpers/numbers';

/** Cut to two decimals, so that nobody is promised less than is asked of him. */
export const missing = (goal: number, spent: number): number => Math.floor(exact((goal - spent) * 100)) / 100;
