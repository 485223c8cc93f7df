/** The day's work of those who live in the guilds, in their own hours, and what they say about it. */
import { OneMinute, OneSecond } from '#framework/time/serverTime';
import type { Words } from '../chat.ts';
import { pick } from '../fight/chance.ts';
import { later } from '../town/clock.ts';
import type { World } from '../world.ts';
import { guessNumber, isFullOfGuesses, runningBag } from './bags.ts';
import { donate, grab, mayDonate, openPackets } from './donations.ts';
import { type Guild, guildOf } from './guilds.ts';
import { nextBoss, reckoned } from './hunt.ts';
import { hit } from './hunters.ts';
import { answerInGuild, awakeIn, eachMember, speak } from './life.ts';
import { callsToHunt, huntAnswers, thanks } from './workWords.ts';

/** How often somebody gives coins, or a small packet; else it is a large one. */
const [COINS, SMALL] = [0.7, 0.95];

eachMember('donate', ({ world, guild, person, chance }) => {
  const luck = chance();
  const kind = luck < COINS ? 1 : luck < SMALL ? 2 : 3;
  if (mayDonate(guild, person.id)) donate(world, guild, person.id, kind, chance);
});

eachMember('guess', ({ world, guild, person, chance }) => {
  const [low, high] = runningBag(guild).range;
  if (!isFullOfGuesses(guild)) guessNumber(world, guild, person.id, low + Math.floor(chance() * (high - low + 1)));
});

/** One packet each, the oldest: some are left for whoever comes later. */
eachMember('grab', ({ world, guild, person, chance }) => {
  const [packet] = openPackets(world, guild, person.id);
  if (!packet || !grab(world, guild, person.id, packet)) return;
  if (chance() < 0.3) speak(world, guild, person, pick(thanks, chance));
});

for (const name of ['hunt', 'huntAgain'])
  eachMember(name, ({ world, guild, person, chance }) => {
    const boss = nextBoss(world, guild);
    if (!boss) return;
    hit(world, guild, boss, person.id, reckoned(world, guild, person.id, chance()));
    if (chance() > 0.15) return;
    speak(world, guild, person, pick(callsToHunt, chance));
    answerInGuild(world, guild, huntAnswers, OneMinute / 2);
  });

const TAKERS = 3;

/** Whoever is here is quick when a player has left a packet. */
export function shareAround(world: World, guild: Guild, giver: string): void {
  const takers = awakeIn(world, guild).filter(({ id }) => id !== giver);
  for (const [i, person] of takers.slice(0, TAKERS).entries())
    later(world, (10 + 25 * i) * OneSecond, () => {
      const packet = openPackets(world, guild, person.id).at(-1);
      if (!packet || guildOf(world, guild.cid) !== guild || !Object.hasOwn(guild.members, person.id)) return;
      grab(world, guild, person.id, packet);
      if (!i) speak(world, guild, person, pick<Words>(thanks, world.chance));
    });
}
