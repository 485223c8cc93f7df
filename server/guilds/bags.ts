/** The lucky bags of a day: a number hides in each, and wrong guesses narrow it down for everybody. */
import { rangeOf } from '#social/guild/bags';
import { guessesAt } from '#social/guild/limits';
import type { GuessBag } from '#social/guild/records';
import { stateOf, type World } from '../world.ts';
import { type Guild, nameOf, note, tellMembers } from './guilds.ts';

/** Row of "corpsLog". */
const FOUND = 14;
export const [RIGHT, WRONG, KNOWN] = [0, 1, 2];

/** Nobody reads it but the server. It is drawn when somebody guesses for the first time. */
const hidden = stateOf('hidden', (_bag: GuessBag): { number?: number } => ({}));

/** The last one always runs. */
export const runningBag = ({ guess }: Guild): GuessBag => guess[guess.length - 1];

export const isFullOfGuesses = (guild: Guild): boolean => runningBag(guild).log.length >= guessesAt(guild.level);

/** A number that others have ruled out meanwhile costs no guess. */
export function guessNumber(world: World, guild: Guild, id: string, guess: number): number {
  const bag = runningBag(guild);
  const [low, high] = bag.range;
  if (guess < low || guess > high) return KNOWN;
  const secret = hidden(bag);
  secret.number ??= low + Math.floor(world.chance() * (high - low + 1));
  const result = guess === secret.number ? RIGHT : WRONG;
  const log = [...bag.log, [id, guess, result] as const];
  const range = result === RIGHT ? bag.range : guess < secret.number ? [guess + 1, high] : [low, guess - 1];
  Object.assign(bag, { log, range });
  if (result === RIGHT) {
    note(world, guild, FOUND, nameOf(world, id), guild.guess.length, guess);
    guild.guess.push({ range: rangeOf(guild.guess.length + 1), log: [] });
  }
  tellMembers(world, guild, { luckyBag: guild.guess.length }, id);
  return result;
}
