/**
 * What happens in the guilds by itself. Each member does his day's work in his own hours, once:
 *
 *     eachMember('donate', ({ world, guild, person, chance }) => …);
 *
 * Who is away does nothing, and what a day has brought until somebody looks has been done, noted and dated.
 */
import { OneDay, OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { POS_LEADER } from '#player/profile/positions';
import { MessageType, SUB_CORPS_RECRUIT, SUB_NORMAL } from '#social/chat/records';
import { strangersTo } from '../accounts/guilds.ts';
import { say, type Words, whenSaid } from '../chat.ts';
import { type Chance, chanceOf, pick } from '../fight/chance.ts';
import { later, often } from '../town/clock.ts';
import { isHere, livelyRealms, type Person, personOf, townOf } from '../town/people.ts';
import { dayNumber, midnightBefore } from '../wallClock.ts';
import type { Player, World } from '../world.ts';
import {
  applyTo,
  beginDay,
  forgetApplication,
  type Guild,
  guildOf,
  guildsIn,
  isFull,
  join,
  leaderOf,
  leave,
  ownGuild,
} from './guilds.ts';
import { answers, greetings, welcomes } from './words.ts';

interface Turn {
  world: World;
  guild: Guild;
  person: Person;
  /** follows from the day and the person */
  chance: Chance;
}

const deeds = new Map<string, (turn: Turn) => void>();

export function eachMember(name: string, act: (turn: Turn) => void): void {
  deeds.set(name, act);
}

const EVERY = 5 * OneMinute;
const HOURS = 24;

const seedOf = (name: string): number =>
  [...name].reduce((seed, letter) => Math.imul(seed, 31) + letter.charCodeAt(0), 7);

/** Most do it as soon as they come. */
const AT_ONCE = 0.75;

/** When somebody does it on this day: in one of his visits. */
function momentOf({ id, hours }: Person, name: string, midnight: number): number {
  const chance = chanceOf(seedOf(name) + Number(id) + dayNumber(midnight) * 7919);
  chance(); // the first ones are alike
  const visits = hours.toSorted(([a], [b]) => (a % HOURS) - (b % HOURS));
  const [begin, end] = visits[chance() < AT_ONCE ? 0 : visits.length - 1];
  const from = begin % HOURS;
  const to = Math.min(HOURS, from + end - begin);
  return midnight + (from + chance() * (to - from)) * OneHour;
}

export const peopleOf = ({ zone, members }: Guild): readonly Person[] =>
  townOf(zone).filter(({ id }) => Object.hasOwn(members, id));

export const awakeIn = (world: World, guild: Guild): Person[] =>
  peopleOf(guild).filter((person) => isHere(person, world.now()));

often('guilds', EVERY, ({ world, time }) => {
  const midnight = midnightBefore(time - 1);
  for (const guild of livelyRealms.flatMap((zone) => guildsIn(world, zone))) {
    for (const person of peopleOf(guild)) {
      if (person.daysAway) continue;
      for (const [name, act] of deeds) {
        const moment = momentOf(person, name, midnight);
        if (moment > time - EVERY && moment <= time)
          act({ world, guild, person, chance: chanceOf(Math.floor(moment / OneSecond)) });
      }
    }
  }
  // of the day before the server's start, only what is left of it counts
  if (time === midnightBefore(world.started)) beginDay(world);
});

// Talk

export function speak(world: World, guild: Guild, { id }: Person, [message, english]: Words): void {
  say(world, guild.zone, { type: MessageType.guild, sub: SUB_NORMAL, from: id, message, english }, guild.cid);
}

/** Some say a word when they come. */
eachMember('greet', ({ world, guild, person, chance }) => {
  if (chance() < 0.4) speak(world, guild, person, pick(greetings, chance));
});

/** Somebody who is here answers after a moment, if anybody is. */
export function answerInGuild(world: World, guild: Guild, words: readonly Words[], wait = 8 * OneSecond): void {
  later(world, wait, () => {
    const people = awakeIn(world, guild);
    if (people.length) speak(world, guild, pick(people, world.chance), pick(words, world.chance));
  });
}

whenSaid('guild', ({ world, player, said: { type, sub } }) => {
  const guild = ownGuild(world, player.document);
  if (!guild || type !== MessageType.guild) return;
  if (sub === SUB_CORPS_RECRUIT) later(world, OneMinute / 2, () => bringApplicant(world, guild));
  else if (world.isLively) answerInGuild(world, guild, answers);
});

// Coming and going

const THINKS = 20 * OneSecond;

/** Where the leader is a player, he decides. */
export function answerApplication(world: World, guild: Guild, player: Player): void {
  const { userId } = player.document;
  if (!personOf(leaderOf(guild))) return;
  later(world, THINKS, () => {
    const isWaiting = Object.hasOwn(guild.apply, userId) && guildOf(world, guild.cid) === guild;
    if (!isWaiting || isFull(guild) || ownGuild(world, player.document)) return;
    forgetApplication(world, guild, userId);
    join(world, guild, player);
    answerInGuild(world, guild, welcomes);
  });
}

/** Somebody without a guild has heard of this one. */
function bringApplicant(world: World, guild: Guild): void {
  if (guildOf(world, guild.cid) !== guild || isFull(guild)) return;
  const strangers = strangersTo(guildsIn(world, guild.zone), guild.zone).filter(
    ({ id, level }) => level >= guild.setting.applyLv && !Object.hasOwn(guild.apply, id),
  );
  const stranger = strangers.length ? world.players.get(pick(strangers, world.chance).id) : undefined;
  if (!stranger) return;
  if (guild.setting.auto) join(world, guild, stranger);
  else applyTo(world, guild, stranger);
}

/** Nobody stays alone under his new flag. */
export function welcomeFounder(world: World, guild: Guild): void {
  for (const minutes of [0.5, 3]) later(world, minutes * OneMinute, () => bringApplicant(world, guild));
}

const SMALLEST = 9;

/** Now and then somebody finds a guild, or goes his own way. */
often('guildMoves', OneDay / 2, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    const all = guildsIn(world, zone);
    const led = all.filter((guild) => personOf(leaderOf(guild)));
    if (!led.length) continue;
    const guild = pick(led, chance);
    const leaver = awakeIn(world, guild).find(({ id }) => guild.members[id].pos !== POS_LEADER);
    const [comer] = strangersTo(all, zone, world.now());
    const isCrowded = Object.keys(guild.members).length > SMALLEST + 3;
    const player = world.players.get((isCrowded ? leaver : comer)?.id ?? '');
    if (!player) continue;
    if (isCrowded) leave(world, guild, player);
    else {
      join(world, guild, player);
      answerInGuild(world, guild, welcomes);
    }
  }
});
