/** His week: whole evenings at first, then twice a day. What he does in a session, and what he turns to when he is stuck. */
import { OneMinute } from '#framework/time/serverTime';
import type { Diligent } from './diligent.ts';
import { claimDuties } from './duties.ts';
import { visitEvents } from './events.ts';
import { growHeroes } from './heroes.ts';
import { walkMaze } from './maze.ts';
import { fightInArena, fightInLeague, raid } from './rivals.ts';
import { challenge, fastLoot, takeLoot } from './stages.ts';
import { huntBeasts, workInGuild } from './together.ts';
import { callHeroes, visitTown } from './town.ts';
import { climbLadders, climbTower, goDown, lightLanterns, sailRiver, sweepTower } from './trials.ts';

/** He has time for this each day, wherever he stands. */
const daily = [
  ...[fastLoot, visitTown, sweepTower, lightLanterns, fightInArena, raid, workInGuild, huntBeasts, walkMaze],
  fightInLeague,
];

/** He goes on with these as long as he wins. */
const roads = {
  stages: challenge,
  tower: climbTower,
  river: sailRiver,
  'hero ladders': climbLadders,
  abyss: goDown,
};
/** So often in a row, before he looks after his heroes. */
const ROW = 3;
/** And so often he looks whether anything has become easier, before he goes. */
const PATIENCE = 2;
const BREAK = 5 * OneMinute;

export interface Session {
  day: number;
  /** that he has played in all, as it ends */
  minutes: number;
  level: number;
  /** victories on each of the roads */
  won: Partial<Record<keyof typeof roads, number>>;
  /** what had something for him */
  gave: string[];
}

async function gather(me: Diligent): Promise<void> {
  await takeLoot(me);
  await claimDuties(me);
  await visitEvents(me);
  await callHeroes(me);
  await me.doing('growth', () => growHeroes(me));
}

/** Until his time is up, or nothing is left to win. */
export async function play(me: Diligent, minutes: number): Promise<Session> {
  const end = me.minutes + minutes;
  const isOver = () => me.minutes >= end;
  const won: Session['won'] = {};
  me.gave.clear();
  for (let level = 0, waited = 0; !isOver() && waited < PATIENCE; ) {
    await gather(me);
    if (me.document.level !== level) {
      level = me.document.level;
      for (const habit of daily) if (!isOver()) await habit(me);
      await gather(me);
    }
    waited++;
    for (const [name, road] of Object.entries(roads) as [keyof typeof roads, typeof challenge][]) {
      const before = won[name] ?? 0;
      for (let i = 0; i < ROW && !isOver() && (await road(me)); i++) won[name] = (won[name] ?? 0) + 1;
      if ((won[name] ?? 0) === before) continue;
      waited = 0;
      break;
    }
    if (waited) me.wait(BREAK);
  }
  await gather(me);
  me.write(isOver() ? 'has no more time' : 'has won all that he can');
  return { day: me.day, minutes: Math.round(me.minutes), level: me.document.level, won, gave: [...me.gave] };
}

/** A long first evening, then each day at noon and in the evening. */
export async function playWeek(me: Diligent, days = 7): Promise<Session[]> {
  const sessions = [await play(me, 180)];
  for (let day = 2; day <= days; day++) {
    await me.comeBackAt(day, 12.25);
    sessions.push(await play(me, 30));
    await me.comeBackAt(day, 18.5);
    sessions.push(await play(me, 120));
  }
  return sessions;
}
