/**
 * The guilds: who belongs to them, what they keep and who hears of it.
 *
 *     const guild = ownGuild(world, document);                 the player's own, if he has one
 *     guild.todayContri[userId] = 40;                          the record is changed as it is
 *     grow(world, guild, 100);                                 towards the next level
 *     note(world, guild, 2, nickName);                         row of "corpsLog": for the log, and the guild's channel
 *     tellMembers(world, guild, { buildExp: guild.buildExp }); whoever plays hears it by "onCorpChange"
 */

import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { POS_LEADER, POS_MEMBER, POS_VICE } from '#player/profile/positions';
import { MessageType } from '#social/chat/records';
import { rangeOf } from '#social/guild/bags';
import { roomOf } from '#social/guild/limits';
import type { CorpsCard, GuessBag, GuildEvent, GuildMember, GuildNews, GuildRecord } from '#social/guild/records';
import { type FirstGuild, firstGuilds } from '../accounts/guilds.ts';
import { say } from '../chat.ts';
import { isOnline } from '../records.ts';
import { roughPower, strengthOf } from '../strength.ts';
import { tell } from '../telling.ts';
import { eachMidnight } from '../town/clock.ts';
import { lastSeen, livelyRealms, personOf } from '../town/people.ts';
import { type Player, stateOf, type World } from '../world.ts';
import { bossesOf } from './hunt.ts';

/**
 * This much is kept of a member; memberRecord adds name, power and the time he was last there for
 * each reply.
 */
type Membership = Pick<GuildMember, 'pos' | 'contri' | 'joinTime'>;

/**
 * These never stand in the kept guild in the form the client gets. The table "computed" has to
 * have a function for each of them.
 */
type Computed = 'members' | 'memberCount' | 'leaderName' | 'totalPower' | 'dungeon';

/** Names and powers of the members are looked up when somebody asks. */
export interface Guild extends Omit<GuildRecord, Computed> {
  zone: number;
  /**
   * Keys are user ids. Whoever stands here without a person also has this guild's cid as corpId in
   * his document; join and leave keep the two in step.
   */
  members: Record<string, Membership>;
}

/** Rows of "corpsLog". */
export const events = {
  founded: 1,
  joined: 2,
  left: 3,
  expelled: 4,
  leads: 5,
  promoted: 6,
  recalled: 7,
  renamed: 8,
  notice: 9,
  risen: 10,
} as const;

/**
 * Each note beyond this pushes out the oldest one.
 */
const LONGEST_LOG = 60;
/**
 * Holds for the first guilds, where the second and third member get the post, and for appoint.
 */
const DEPUTIES = 2;
/** Members of the first hour have done something already. */
const GIVEN = 40;

/** One always runs. */
const firstBags = (): GuessBag[] => [{ range: rangeOf(1), log: [] }];

/**
 * Every call builds new objects, so no two guilds share members, packets or a log that are changed
 * in place.
 */
const emptyGuild = (cid: string, zone: number): Guild => ({
  ...{ cid, zone, name: '', txt: '', icon: '1_1', level: 1, exp: 0, todayLevel: 1, buildExp: 0, todayContri: {} },
  ...{ members: {}, apply: {}, packets: {}, guess: firstBags(), tanhe: {}, log: [] },
  setting: { auto: false, applyLv: 17, declaration: '', notice: '' },
});

/** The first came two months ago, the last one lately. */
const [OLDEST, NEWEST] = [60, 3];

function begun(first: FirstGuild, now: number): Guild {
  // Whatever is not named here ends up in setting and replaces the one of the empty guild as a
  // whole.
  const { members, applicants = [], cid, zone, name, icon, level, ...setting } = first;
  const positionOf = (i: number) => (i === 0 ? POS_LEADER : i <= DEPUTIES ? POS_VICE : POS_MEMBER);
  // The order of the members is the order of joining: four of them came 60, 41, 22 and 3 days ago.
  const daysOf = (i: number) => Math.round(OLDEST - ((OLDEST - NEWEST) * i) / (members.length - 1));
  // at different hours
  const joinedAt = (i: number) => now - daysOf(i) * OneDay - ((i * 47) % 23) * OneHour * 0.9;
  // Contributions fall along the same order: four members have 800, 640, 480 and 320. The guild
  // starts with a third of the exp its level needs, or none if the table has no such row.
  const guild: Guild = {
    ...emptyGuild(cid, zone),
    ...{ name, icon, level, todayLevel: level, setting },
    exp: Math.floor((table.get('corps', level, null)?.groupExp ?? 0) / 3),
    members: Object.fromEntries(
      members.map((id, i) => [
        id,
        { pos: positionOf(i), contri: GIVEN * (5 * members.length - 4 * i), joinTime: joinedAt(i) },
      ]),
    ),
    apply: Object.fromEntries(applicants.map((id) => [id, now + OneDay])),
  };
  // The log comes last because it is read off the finished members and level.
  return { ...guild, log: chronicle(guild, now) };
}

/** What was worth noting before anybody looked. */
function chronicle(guild: Guild, now: number): GuildEvent[] {
  const told = Object.entries(guild.members).flatMap(([id, { pos, joinTime }]): GuildEvent[] => {
    const name = personOf(id)?.nickName;
    const event = pos === POS_LEADER ? events.founded : events.joined;
    // A member without a known name is left out of the log, though he belongs to the guild.
    return name ? [{ id: event, time: joinTime, args: [name] }] : [];
  });
  const risen = { id: events.risen, time: now - 1.3 * OneDay, args: [guild.level, roomOf(guild.level)] };
  // Oldest first, as note appends at the end and drops from the front.
  return [...told, risen].sort((a, b) => a.time - b.time);
}

const guilds = stateOf('guilds', (world: World) => {
  // The times are reckoned from the start of the world, not from the moment somebody first asks
  // for a guild.
  const first = firstGuilds(livelyRealms).map((guild) => begun(guild, world.started));
  return new Map(first.map((guild) => [guild.cid, guild]));
});

export const guildOf = (world: World, cid = ''): Guild | undefined => guilds(world).get(cid);

/**
 * A player without corps has no guild; a corpId whose guild has ended finds none either.
 */
export const ownGuild = (world: World, { corps }: PlayerDocument): Guild | undefined => guildOf(world, corps?.corpId);

/**
 * A new array, so guilds may be added or ended while somebody goes through it.
 */
export const allGuilds = (world: World): Guild[] => [...guilds(world).values()];

export const guildsIn = (world: World, zone: number): Guild[] =>
  allGuilds(world).filter((guild) => guild.zone === zone);

/** Of whoever lives there, too. */
export const guildIdOf = (world: World, { document, person }: Player): string | undefined =>
  person
    ? guildsIn(world, document.zoneId).find(({ members }) => Object.hasOwn(members, document.userId))?.cid
    : document.corps?.corpId;

const FIRST_NEW = 1001;

/**
 * The new guild stands in the map at once, but without name or members: the caller fills these in
 * and lets the founder join as leader.
 */
export function found(world: World, zone: number): Guild {
  const all = guilds(world);
  // One above the highest cid, but at least 1001: 3 and 12 give 1001, 3 and 1004 give 1005. Cids
  // have to be numeric for this, since a single NaN would spoil the maximum.
  const cid = String(Math.max(FIRST_NEW - 1, ...[...all.keys()].map(Number)) + 1);
  const guild = emptyGuild(cid, zone);
  all.set(cid, guild);
  return guild;
}

// What can be asked

export function memberRecord(world: World, { members }: Guild, id: string): GuildMember | undefined {
  const player = world.players.get(id);
  // Both have to hold: the world knows the player and the guild counts him as a member.
  if (!player || !Object.hasOwn(members, id)) return undefined;
  const now = world.now();
  return {
    ...members[id],
    nickName: player.document.nickName,
    power: strengthOf(player).mainPower,
    offlineTime: isOnline(player, now) ? now : player.person ? lastSeen(player.person, now) : player.lastLogout,
  };
}

export const leaderOf = ({ members }: Guild): string =>
  Object.keys(members).find((id) => members[id].pos === POS_LEADER) ?? '';

export const powerOf = (world: World, { members }: Guild): number =>
  Object.keys(members).reduce((sum, id) => sum + roughPower(world, id), 0);

export const nameOf = (world: World, id: string): string =>
  personOf(id)?.nickName ?? world.players.get(id)?.document.nickName ?? '';

/**
 * The mapped type makes the compiler demand an entry for each name in Computed, and tellOf looks
 * here before it reads the guild itself.
 */
const computed: { [Name in Computed]: (guild: Guild, world: World) => GuildRecord[Name] } = {
  members: (guild, world) =>
    Object.fromEntries(
      Object.keys(guild.members).flatMap((id) => {
        const member = memberRecord(world, guild, id);
        return member ? [[id, member]] : [];
      }),
    ),
  // Counts the kept ids, even one for which memberRecord finds no player.
  memberCount: ({ members }) => Object.keys(members).length,
  leaderName: (guild, world) => nameOf(world, leaderOf(guild)),
  totalPower: (guild, world) => powerOf(world, guild),
  dungeon: (guild, world) => bossesOf(world, guild),
};

/** What strangers may know. */
const card: readonly (keyof CorpsCard)[] = [
  ...(['cid', 'name', 'txt', 'icon', 'level', 'setting'] as const),
  ...(['memberCount', 'leaderName', 'totalPower'] as const),
];

/**
 * Strangers who ask for one of these get a reply without it, not an error.
 */
const insideOnly: readonly (keyof GuildRecord)[] = [
  ...(['exp', 'todayLevel', 'buildExp', 'todayContri', 'members', 'apply'] as const),
  ...(['packets', 'guess', 'tanhe', 'dungeon', 'log'] as const),
];

/** Each attribute that is asked for, also when it is empty: the client keeps what a reply lacks. */
export function tellOf(world: World, guild: Guild, isMember: boolean, wanted: readonly string[] = card): object {
  const known = isMember ? [...card, ...insideOnly] : card;
  // The cid is always in, and an empty wish means everything he may know. A stranger who asks for
  // "log" and "name" gets cid and name.
  const names = known.filter((name) => name === 'cid' || !wanted.length || wanted.includes(name));
  const isComputed = (name: string): name is Computed => Object.hasOwn(computed, name);
  // The computed ones go first because the guild has members of its own, which hold only the bare
  // memberships.
  const read = (name: keyof GuildRecord): unknown =>
    isComputed(name) ? computed[name](guild, world) : guild[name as Exclude<keyof GuildRecord, Computed>];
  return Object.fromEntries(names.map((name) => [name, read(name)]));
}

// What everybody hears

/** Whoever only lives there hears nothing, and need not be made for it. */
const playersAmong = (world: World, ids: object): string[] => Object.keys(ids).filter((id) => world.players.has(id));

export function tellMembers(world: World, { members }: Guild, news: GuildNews, except?: string): void {
  for (const id of playersAmong(world, members)) {
    // The exception is for whoever caused the news himself, as donors and guessers do.
    const player = id === except ? undefined : world.players.get(id);
    if (player) tell(player, { onCorpChange: news });
  }
}

/** Names, emblems and settings have no news of their own: this lets everybody ask again. */
export const tellToLookAgain = (world: World, guild: Guild): void =>
  tellMembers(world, guild, { buildExp: guild.buildExp });

function tellOfMember(world: World, guild: Guild, ...ids: string[]): void {
  // Built from the present state, so it has to be called after the change. Ids without a record
  // are left out.
  const changed = ids.flatMap((id) => {
    const member = memberRecord(world, guild, id);
    return member ? [[id, member]] : [];
  });
  tellMembers(world, guild, { memberChange: Object.fromEntries(changed) });
}

/** What the log tells stands in the chat too. */
export function note(world: World, guild: Guild, id: number, ...args: unknown[]): void {
  // The log keeps the row and its arguments, not a finished sentence; the chat message carries the
  // same two.
  guild.log.push({ id, time: world.now(), args });
  if (guild.log.length > LONGEST_LOG) guild.log.shift();
  say(world, guild.zone, { type: MessageType.guild, message: id, from: 'system', param: { args } }, guild.cid);
}

// Growing

export const isFull = (guild: Guild): boolean => Object.keys(guild.members).length >= roomOf(guild.level);

/**
 * Exp is counted within a level, and one gift may lift the guild several times. If level 1 needs
 * 100 and level 2 needs 200, then 350 lead to level 3 with 50 left over.
 */
export function grow(world: World, guild: Guild, exp: number): void {
  guild.exp += exp;
  for (;;) {
    const needed = table.get('corps', guild.level, null)?.groupExp;
    // Without a row for the next level the guild stays where it is and goes on gathering exp.
    if (!needed || guild.exp < needed || !table.get('corps', guild.level + 1, null)) return;
    guild.exp -= needed;
    guild.level++;
    // Comes after the step up, so that the log names the new level and its room. The attribute
    // todayLevel stays until beginDay.
    note(world, guild, events.risen, guild.level, roomOf(guild.level));
  }
}

// Coming and going

/** Who asks himself reads it in his reply, everybody else is told. */
function change(
  world: World,
  player: Player,
  own: PlayerDocument | undefined,
  edit: (document: PlayerDocument) => void,
) {
  // With his own document at hand the edit goes straight into it; otherwise it takes the way
  // through world.change.
  if (own) edit(own);
  else world.change(player, edit);
}

/**
 * Room and permission are the caller's business: nothing here asks isFull. A founder comes in by
 * the same way, with POS_LEADER as his position.
 */
export function join(world: World, guild: Guild, player: Player, own?: PlayerDocument, pos: number = POS_MEMBER): void {
  const { userId, nickName, zoneId } = player.document;
  guild.members[userId] = { pos, contri: 0, joinTime: world.now() };
  // His applications vanish from every guild of his zone, and below from his document, so that no
  // other guild still has him waiting.
  for (const other of guildsIn(world, zoneId)) delete other.apply[userId];
  change(world, player, own, (document) => {
    document.corps ??= {};
    delete document.corps.applys;
    document.corps.corpId = guild.cid;
  });
  note(world, guild, pos === POS_LEADER ? events.founded : events.joined, nickName);
  // Needs the membership written above, or memberRecord would find nobody to tell of.
  tellOfMember(world, guild, userId);
}

/** The next in rank leads what a leader leaves; the last one ends it. */
export function leave(
  world: World,
  guild: Guild,
  player: Player,
  how: { own?: PlayerDocument; isExpelled?: boolean } = {},
) {
  const { own, isExpelled } = how;
  const { userId, nickName } = player.document;
  // Has to be read before the membership is deleted in the next step.
  const wasLeader = guild.members[userId]?.pos === POS_LEADER;
  delete guild.members[userId];
  delete guild.tanhe.vote?.[userId];
  // Both are hours. With [24, 48] he has a quitTime one day ahead, and this guild stays in his
  // quitlog for two days.
  const [elsewhere = 0, back = 0] = getConst<readonly number[]>('CORPS_QUIT_TIME', []);
  const now = world.now();
  change(world, player, own, (document) => {
    const { quitlog = [] } = document.corps ?? {};
    document.corps ??= {};
    delete document.corps.corpId;
    // Entries that have run out go, and so does an older one for this guild, so the new one is the
    // only one with its cid.
    document.corps.quitlog = [
      ...quitlog.filter(([cid, until]) => cid !== guild.cid && until > now),
      [guild.cid, now + back * OneHour],
    ];
    // whoever was sent away need not wait for another guild
    if (!isExpelled) document.corps.quitTime = now + elsewhere * OneHour;
  });
  // When the last member goes, nothing is logged or told, as nobody is left to hear it.
  if (!Object.keys(guild.members).length) {
    end(world, guild);
    return;
  }
  note(world, guild, isExpelled ? events.expelled : events.left, nickName);
  tellMembers(world, guild, { quitCorp: userId });
  // The lower pos comes first, and among equals the greater contribution: of two deputies with 300
  // and 500 the second inherits. Somebody is always there, since an empty guild has returned
  // above.
  const [heir] = Object.entries(guild.members).sort(([, a], [, b]) => a.pos - b.pos || b.contri - a.contri);
  if (wasLeader) lead(world, guild, heir[0]);
}

function end(world: World, guild: Guild): void {
  guilds(world).delete(guild.cid);
  // The applicants' documents name the guild too, so they have to be cleared even though the guild
  // itself is gone.
  for (const id of Object.keys(guild.apply)) forgetApplication(world, guild, id);
}

export function lead(world: World, guild: Guild, id: string): void {
  // Looked up before the new leader is set, as afterwards two members would hold the position.
  // When a leader has just left, nobody is found and only the heir changes.
  const before = leaderOf(guild);
  // The former leader becomes a plain member, not a deputy.
  if (before) guild.members[before].pos = POS_MEMBER;
  guild.members[id].pos = POS_LEADER;
  // Whatever was under way in tanhe ends with the change; the last message clears it for the
  // members too.
  guild.tanhe = {};
  note(world, guild, events.leads, nameOf(world, id));
  tellOfMember(world, guild, id, ...(before ? [before] : []));
  tellMembers(world, guild, { tanhe: {} });
}

/** False when there are deputies enough. */
export function appoint(world: World, guild: Guild, id: string, pos: number): boolean {
  // The limit matters only when somebody is to become a deputy; any other position passes and is
  // logged as a recall.
  const deputies = Object.values(guild.members).filter((member) => member.pos === POS_VICE).length;
  if (pos === POS_VICE && deputies >= DEPUTIES) return false;
  guild.members[id].pos = pos;
  note(world, guild, pos === POS_VICE ? events.promoted : events.recalled, nameOf(world, id));
  tellOfMember(world, guild, id);
  return true;
}

/**
 * Somebody who is no member has no position, hence no row and no right.
 */
export const may = ({ members }: Guild, id: string, right: 'setJoin' | 'rename'): boolean =>
  !!table.get('corpsPosition', members[id]?.pos, null)?.[right];

// Applications

const WAITS = OneDay;

export function applyTo(world: World, guild: Guild, player: Player, own?: PlayerDocument): void {
  const { userId } = player.document;
  const until = world.now() + WAITS;
  // The same end time goes into the guild and into the document. Applying again sets a new one.
  guild.apply[userId] = until;
  change(world, player, own, (document) => {
    document.corps ??= {};
    // Applications that have run out are cleared from his document on this occasion; those still
    // running stay beside the new one.
    const waiting = Object.entries(document.corps.applys ?? {}).filter(([, time]) => time > world.now());
    document.corps.applys = { ...Object.fromEntries(waiting), [guild.cid]: until };
  });
  // Only members in the world's list of players who may decide on applications hear of it.
  for (const id of playersAmong(world, guild.members)) {
    const officer = may(guild, id, 'setJoin') ? world.players.get(id) : undefined;
    if (officer) tell(officer, { onCorpChange: { applyChange: userId } });
  }
}

/**
 * Removes both halves, the one in the guild and the one in the player's document. Nothing happens
 * if either is missing.
 */
export function forgetApplication(world: World, guild: Guild, id: string): void {
  delete guild.apply[id];
  const player = world.players.get(id);
  if (player)
    world.change(player, ({ corps }) => {
      delete corps?.applys?.[guild.cid];
    });
}

/** The day's work begins anew. */
export function beginDay(world: World): void {
  // Each guild gets new objects of its own. The exp, the contributions of the members and the
  // packets outlast the day; yesterday's bags and donors do not.
  for (const guild of allGuilds(world))
    Object.assign(guild, { todayLevel: guild.level, buildExp: 0, todayContri: {}, guess: firstBags() });
}
eachMidnight('guildDay', ({ world }) => beginDay(world));
