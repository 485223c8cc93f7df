/** What comes again after so many days, counted from the realm's first midnight. */
import { midnightBefore } from './wallClock.ts';

/** The round that runs at this time: `passed` have been before it. */
export function roundAt(openTime: number, length: number, now: number): { passed: number; begin: number; end: number } {
  const first = midnightBefore(openTime);
  const passed = Math.max(0, Math.floor((now - first) / length));
  const begin = first + passed * length;
  return { passed, begin, end: begin + length };
}
