/**
 * Who was lucky in a game: what its log shows of today. Each realm keeps the last ones of each game, under the client type of
 * its activity:
 *
 *     tellWin(world, document, 'luckyRoulette2', { cid: 630012, num: 1 });
 *     return { history: winsOf(world, document.zoneId, 'luckyRoulette2') };
 *     peopleWin('luckyRoulette2', (chance) => …);                              its people play it, too
 */
import type { DrawLog } from '#activity/logs/logItems';
import type { PlayerDocument } from '#framework/protocol';
import { OneMinute } from '#framework/time/serverTime';
import type { Chance } from './fight/chance.ts';
import { type History, writeDown } from './history.ts';
import { often } from './town/clock.ts';
import { isHere, livelyRealms, townOf } from './town/people.ts';
import { stateOf, type World } from './world.ts';

type Win = Omit<DrawLog, 'time' | 'nickName'>;
type Kept = Omit<DrawLog, 'time'>;

const logs = stateOf('winners', (_world: World) => new Map<string, History<Kept>>());

function write(world: World, zone: number, game: string, entry: Kept): void {
  const key = `${zone} ${game}`;
  const log = logs(world).get(key) ?? {};
  logs(world).set(key, log);
  writeDown(log, world.now(), entry);
}

export const tellWin = (world: World, { zoneId, nickName }: PlayerDocument, game: string, win: Win): void =>
  write(world, zoneId, game, { ...win, nickName });

/** The oldest first. */
export const winsOf = (world: World, zone: number, game: string): DrawLog[] =>
  Object.entries(logs(world).get(`${zone} ${game}`) ?? {}).map(([time, entry]) => ({ ...entry, time: Number(time) }));

const games = new Map<string, (chance: Chance) => Win | undefined>();

/** What one of them wins there; nothing when it is not worth telling. */
export const peopleWin = (game: string, draw: (chance: Chance) => Win | undefined): unknown => games.set(game, draw);

/** The log shows today only, so nobody asks whether the game runs. */
often('games of luck', 25 * OneMinute, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    for (const [game, draw] of games) {
      const lucky = people[Math.floor(chance() * people.length)];
      const win = lucky && draw(chance);
      if (win) write(world, zone, game, { ...win, nickName: lucky.nickName });
    }
  }
});
