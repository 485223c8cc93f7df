/** The vote on a leader who has gone silent. */
import { getConst } from '#framework/lookups';
import { OneHour } from '#framework/time/serverTime';
import { POS_LEADER } from '#player/profile/positions';
import { later } from '../town/clock.ts';
import type { World } from '../world.ts';
import { type Guild, guildOf, lead, leaderOf, memberRecord, nameOf, note, tellMembers } from './guilds.ts';
import { awakeIn } from './life.ts';

/** Rows of "corpsLog". */
const [CALLED, FAILED] = [16, 17];
const LASTS = 12 * OneHour;
const MOST_AGREE = 0.85;

/**
 * Without an offlineTime he counts as away since time 0, which is longer than either limit.
 */
function hoursAway(world: World, guild: Guild, id: string): number {
  const { offlineTime = 0 } = memberRecord(world, guild, id) ?? {};
  return (world.now() - offlineTime) / OneHour;
}

const silence = () => getConst('CORPS_DELATE_TIME', 48);

export const isSilent = (world: World, guild: Guild): boolean => hoursAway(world, guild, leaderOf(guild)) >= silence();

const isVoting = (world: World, { tanhe }: Guild): boolean => (tanhe.endTime ?? 0) > world.now();

/** False when there is nobody to follow, or a vote already. */
export function callVote(world: World, guild: Guild, id: string): boolean {
  // The leader cannot follow himself, and whoever is as silent as he is left out. The length of
  // this list is also what count measures the votes by.
  const active = Object.entries(guild.members).filter(
    ([member, { pos }]) => pos !== POS_LEADER && hoursAway(world, guild, member) < silence(),
  );
  // The lowest pos comes first, and among equals the higher contri: of two members with pos 3, the
  // one with 900 goes before the one with 500.
  const [heir] = active.sort(([, a], [, b]) => a.pos - b.pos || b.contri - a.contri);
  if (!heir || isVoting(world, guild)) return false;
  const endTime = world.now() + LASTS;
  guild.tanhe = { endTime, vote: {}, need: active.length, nextLeaderId: heir[0] };
  note(world, guild, CALLED, nameOf(world, id));
  tellMembers(world, guild, { tanhe: guild.tanhe });
  // The endTime serves as the name of this vote. If another vote or an empty record has taken its
  // place by then, the old timer counts nothing.
  later(world, LASTS, () => guild.tanhe.endTime === endTime && count(world, guild));
  askAround(world, guild, endTime);
  return true;
}

/** False for whoever is new, and for a second vote. */
export function vote(world: World, guild: Guild, id: string, agrees: boolean): boolean {
  const { vote: votes = {} } = guild.tanhe;
  const hours = (world.now() - guild.members[id].joinTime) / OneHour;
  // A refusal is stored as false, so the key is looked for and not its value; else whoever
  // disagreed could vote twice.
  if (!isVoting(world, guild) || Object.hasOwn(votes, id) || hours < getConst('CORP_NEW_DELATE_LIMIT_TIME', 48))
    return false;
  guild.tanhe = { ...guild.tanhe, vote: { ...votes, [id]: agrees } };
  tellMembers(world, guild, { tanhe: guild.tanhe });
  return true;
}

/** Whoever is here votes within the hour, the others when they come. */
function askAround(world: World, guild: Guild, endTime: number): void {
  const isOver = () => guild.tanhe.endTime !== endTime || guildOf(world, guild.cid) !== guild;
  if (isOver()) return;
  for (const { id } of awakeIn(world, guild)) {
    if (Object.hasOwn(guild.tanhe.vote ?? {}, id)) continue;
    // Drawn now and cast at some moment of the next hour. Whoever was turned down as too new is
    // asked again in the next round and draws afresh.
    const agrees = world.chance() < MOST_AGREE;
    later(world, world.chance() * OneHour, () => {
      // He may have left in the meantime, and vote needs his joinTime from the members.
      if (!isOver() && Object.hasOwn(guild.members, id)) vote(world, guild, id, agrees);
    });
  }
  later(world, OneHour, () => askAround(world, guild, endTime));
}

function count(world: World, guild: Guild): void {
  if (guildOf(world, guild.cid) !== guild) return;
  const { vote: votes = {}, need = 0, nextLeaderId = '' } = guild.tanhe;
  const agreed = Object.values(votes).filter(Boolean).length;
  // Measured by those who were active at the call, not by the votes cast: with a need of 7 and a
  // scale of 0.3, 2.1 is rounded up to 3 votes.
  const isElected = agreed >= Math.ceil(need * getConst('CORPS_AGREE_SCALE', 0.3));
  // The heir was chosen when the vote was called. If he has left since, it fails however many
  // agreed.
  if (isElected && Object.hasOwn(guild.members, nextLeaderId)) {
    lead(world, guild, nextLeaderId);
    return;
  }
  guild.tanhe = {};
  note(world, guild, FAILED);
  tellMembers(world, guild, { tanhe: {} });
}
