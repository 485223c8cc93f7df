/** What the clocks on the walls of the realms read. */
import { OneMinute } from '#framework/time/serverTime';

/** Minutes from the world's wall clock to UTC: the players' day begins at midnight in China. */
export const TIME_ZONE = -480;

/** As a time in UTC. */
export const wallClock = (time: number): number => time - TIME_ZONE * OneMinute;
