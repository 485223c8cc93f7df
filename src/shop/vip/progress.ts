/** What the pages of both ladders share. */
import { exact } from '#framework/helpers/numbers';

/** Cut to two decimals, so that nobody is promised less than is asked of him. */
export const missing = (goal: number, spent: number): number => Math.floor(exact((goal - spent) * 100)) / 100;

/** The height of a ladder's page, which has nothing to scroll. */
export const PAGE = 1132;
