/** The realms, as the realm list shows them: one in each state, and as many days old as docs/world.md says. */
import { OneDay } from '#framework/time/serverTime';

export interface Realm {
  sid: string;
  /** name */
  n: string;
  /** group tag; absent for the default group */
  g?: string;
  /** 1 normal, 2 busy, 3 closed, 4 opens at `activeTime`, 5 for tests */
  state: number;
  /** how strongly it is recommended */
  rec: number;
  activeTime?: number;
}

/** The day of a realm when the server starts. */
const DAYS: Record<string, number | undefined> = { 1: 325, 2: 10, 3: 3 };
const OTHERS = 30;
/** From it follows how far the people of a realm have come. */
export const daysOf = (sid: string | number): number => DAYS[sid] ?? OTHERS;

/** When it was opened. `first`: another day for the first realm. */
export const openTimeOf = (sid: string | number, started: number, first?: number): number =>
  started - ((String(sid) === '1' && first ? first : daysOf(sid)) - 1) * OneDay;

export const realms = (now: number): Realm[] => [
  { sid: '1', n: '桃园结义', state: 1, rec: 0 },
  { sid: '2', n: '虎牢关前', state: 2, rec: 0 },
  { sid: '3', n: '官渡之战', state: 1, rec: 5 },
  { sid: '4', n: '赤壁烽火', state: 3, rec: 0 },
  { sid: '5', n: '三分天下', state: 4, rec: 0, activeTime: now + OneDay },
  { sid: '101', n: '卧龙岗', g: 'S', state: 1, rec: 0 },
  { sid: '901', n: '演武场', g: 'T', state: 5, rec: 0 },
];
