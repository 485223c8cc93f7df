/** What members give each day, and the red packets that the generous leave for the others. */
import { table } from '#framework/table';
import { OneDay, OneSecond } from '#framework/time/serverTime';
import { donorsAt } from '#social/guild/limits';
import type { RedPacket } from '#social/guild/records';
import type { ItemCount } from '#ui/rows/items';
import { type Chance, pick } from '../fight/chance.ts';
import { eachMidnight } from '../town/clock.ts';
import type { World } from '../world.ts';
import { allGuilds, type Guild, grow, nameOf, note, tellMembers } from './guilds.ts';

/** Rows of "corpsLog", by donation. */
const NOTED: Record<number, number> = { 1: 11, 2: 12, 3: 13 };
/** One donation in ten counts twice. */
const LUCK = 0.1;

/**
 * An entry in todayContri is the sign that somebody has given today, and the number of entries is
 * the number of donors. With room for 10, somebody new may give while there are at most 9.
 */
export const mayDonate = (guild: Guild, id: string): boolean =>
  !Object.hasOwn(guild.todayContri, id) && Object.keys(guild.todayContri).length < donorsAt(guild.level);

/** How many times it counts. */
export function donate(world: World, guild: Guild, id: string, kind: number, chance: Chance): number {
  // The caller has to ask mayDonate first; nothing here looks at the limit or at an earlier gift.
  const { exp, grade, contribution, packet } = table.get('corpsDonate', kind);
  // One draw decides for everything: with luck a contribution of 40 counts 80, and grade and exp
  // double as well. The packet does not.
  const times = chance() < LUCK ? 2 : 1;
  guild.todayContri[id] = contribution * times;
  guild.members[id].contri += contribution * times;
  guild.buildExp += grade * times;
  // If this lifts the guild, the rise is logged before the donation itself.
  grow(world, guild, exp * times);
  if (packet) leavePacket(world, guild, id, kind, chance);
  note(world, guild, NOTED[kind], nameOf(world, id));
  tellMembers(world, guild, { buildExp: guild.buildExp }, id);
  return times;
}

/**
 * All shares are drawn now, so grabbing only hands them out in order and needs no chance.
 */
function leavePacket(world: World, guild: Guild, uid: string, type: number, chance: Chance): void {
  const { packet = 0, continuedTime = 0, reward = 0 } = table.get('corpsDonate', type);
  const shares = table.get('reward', reward).award as unknown as ItemCount[][];
  // One more than the highest number in use: 1, 2 and 5 give 6, and an empty ledger gives 1.
  const id = String(Math.max(0, ...Object.keys(guild.packets).map(Number)) + 1);
  guild.packets[id] = {
    ...{ uid, type, endTime: world.now() + continuedTime * OneSecond, claims: {} },
    rewards: Array.from({ length: packet }, () => pick(shares, chance)),
  };
}

/**
 * A packet closes at its end time, when its shares are gone, or for somebody who already has a
 * claim in it.
 */
const isOpen = ({ endTime, rewards, claims }: RedPacket, id: string, now: number): boolean =>
  endTime > now && rewards.length > 0 && !Object.hasOwn(claims, id);

export const openPackets = (world: World, guild: Guild, id: string): string[] =>
  Object.keys(guild.packets).filter((rid) => isOpen(guild.packets[rid], id, world.now()));

/** What he gets, if he is quick enough. */
export function grab(world: World, guild: Guild, id: string, rid: string): readonly ItemCount[] | undefined {
  // The id is looked up as an own key, so that a name every object inherits finds no packet.
  const packet = Object.hasOwn(guild.packets, rid) ? guild.packets[rid] : undefined;
  if (!packet || !isOpen(packet, id, world.now())) return undefined;
  const [share, ...rest] = packet.rewards;
  // Share and claim change in one step: the first share moves from the rewards to the claims,
  // where isOpen finds it the next time.
  guild.packets[rid] = { ...packet, rewards: rest, claims: { ...packet.claims, [id]: share } };
  return share;
}

/** The ledger holds what ended yesterday, too. */
eachMidnight('guildPackets', ({ world, time }) => {
  // A packet stays for a day beyond its end, though isOpen has long refused it.
  for (const { packets } of allGuilds(world))
    for (const [rid, { endTime }] of Object.entries(packets)) if (endTime < time - OneDay) delete packets[rid];
});
