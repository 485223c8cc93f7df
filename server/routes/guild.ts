/** Guilds: to look for one, to join, found and leave it, and what its officers do. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { POS_LEADER, POS_MEMBER, POS_VICE } from '#player/profile/positions';
import { answer, type Call, type Routes } from '#server/answer';
import { spend } from '#server/bag';
import { placesOn } from '#server/boards';
import { type Check, either, fields, filled, flag, listOf, oneOf, optional, text, whole } from '#server/checks';
import {
  applyTo,
  appoint,
  events,
  forgetApplication,
  found,
  type Guild,
  guildOf,
  guildsIn,
  isFull,
  join,
  lead,
  leave,
  may,
  note,
  ownGuild,
  powerOf,
  tellOf,
  tellToLookAgain,
} from '#server/guilds/guilds';
import { answerApplication, welcomeFounder } from '#server/guilds/life';
import { isOpen } from '#server/opening';
import { privilegesOf } from '#server/privileges';
import { TYPE_ALL, TYPE_OPTION } from '#social/guild/records';

const { ITEM_DIAMOND } = itemIds;

/** Row of "functionOpen". */
const GUILDS = 7;
/**
 * Upper bound for both the list and the search.
 */
const SHOWN = 20;

// messages
const FULL = 4310;
const TAKEN = 4311;
const NOT_ALLOWED = 4312;
const ENOUGH_DEPUTIES = 4313;
const GONE = 4314;

/**
 * Two numbers joined by an underscore, the first from 1 to 4 and the second from 1 to 12: "3_4"
 * passes, "5_1" and "3_13" do not.
 */
const emblem: Check<string> = (value): value is string => text(value) && /^[1-4]_([1-9]|1[0-2])$/.test(value);

/**
 * Builds a check from the name of a constant. The limit is looked up at each check, and if the
 * constant is missing only an empty text passes.
 */
const longest =
  (name: string): Check<string> =>
  (value): value is string =>
    text(value) && value.length <= getConst(name, 0);

const setting = fields({
  auto: flag,
  applyLv: whole,
  declaration: longest('CORPS_MANIFESTO_NUMBER_LIMIT'),
  notice: longest('CORPS_NOTICE_NUMBER_LIMIT'),
});

/** What is wrong with a name. */
function nameFault({ world, document }: Pick<Call, 'world' | 'document'>, name: string): number | undefined {
  const [least, most] = getConst<readonly [number, number]>('CORPS_NAME_LENGTH', [1, 1]);
  // Blanks inside a name get the same answer as a wrong length.
  if (name.length < least || name.length > most || /\s/.test(name)) return code.NO_CORPS_NAME_LENGTH;
  // Names have to be unique within one realm only. A guild's present name counts as taken too, so
  // renaming it to the same name is refused before anything is paid.
  const isTaken = guildsIn(world, document.zoneId).some((guild) => guild.name === name);
  return isTaken ? code.EXIST_CORPS_NAME : undefined;
}

function mayHaveGuild(document: PlayerDocument): boolean {
  const row = table.get('functionOpen', GUILDS, null);
  // Without a row in the table nothing holds players back from guilds.
  return !row || isOpen(row, document);
}

/** The guild in which the player may do this, or why he may not. */
function officeOf({ world, document }: Pick<Call, 'world' | 'document'>, right: 'setJoin' | 'rename') {
  // Gives back either the guild or a refusal, never both, so callers test the guild and otherwise
  // return the refusal as their answer.
  const guild = ownGuild(world, document);
  if (!guild) return { refusal: { code: code.DONT_HAVE_CORPS } };
  return may(guild, document.userId, right) ? { guild } : { refusal: { code: NOT_ALLOWED } };
}

/** In how far somebody could join now. */
function canJoin(guild: Guild, { level }: PlayerDocument): boolean {
  // Used only to order the list. Joining itself has further conditions, such as the wait after
  // leaving a guild.
  return !isFull(guild) && guild.setting.applyLv <= level;
}

// Entries are guilds and not players, so the last function finds the player's own entry by the id
// of his guild.
placesOn(
  'corpsPower',
  (world, zone) => guildsIn(world, zone).map((guild) => ({ uid: guild.cid, val: powerOf(world, guild) })),
  ({ document }, uid) => document.corps?.corpId === uid,
);
placesOn(
  'corpLevel',
  (world, zone) =>
    guildsIn(world, zone).map(({ cid, level, exp }) => ({ uid: cid, val: { level, score: level * 1e9 + exp } })),
  ({ document }, uid) => document.corps?.corpId === uid,
);

export default {
  [route.queryCorp]: answer(
    { cids: listOf(either(text, whole)), info: optional(whole), attr: optional(listOf(text)) },
    ({ payload: { cids, info, attr }, document, world }) => ({
      corps: cids.map((cid) => {
        // Ids may arrive as numbers, while guilds are looked up by text.
        const guild = guildOf(world, String(cid));
        const wanted = info === TYPE_ALL ? [] : info === TYPE_OPTION ? attr : undefined;
        // An unknown guild leaves null in its place, so the answer lines up with the ids that were
        // asked for.
        return guild ? tellOf(world, guild, document.corps?.corpId === guild.cid, wanted) : null;
      }),
    }),
  ),

  /** Those that he could join come first. */
  [route.queryCorpsList]: answer({}, ({ document, world }) => {
    const all = guildsIn(world, document.zoneId);
    // The sort works on a copy. Whether he could join decides first and level only among equals,
    // so a level 2 guild with room stands before a full one of level 9.
    const inOrder = all.toSorted(
      (a, b) => Number(canJoin(b, document)) - Number(canJoin(a, document)) || b.level - a.level,
    );
    return { corps: inOrder.slice(0, SHOWN).map(({ cid }) => cid) };
  }),

  [route.searchCorp]: answer({ search: filled }, ({ payload: { search }, document, world }) => {
    // An id must match in full, a name only in part: "1" finds guild 1 but not guild 11, unless
    // its name contains a 1.
    const found = guildsIn(world, document.zoneId).filter(({ cid, name }) => cid === search || name.includes(search));
    return { corps: found.slice(0, SHOWN).map(({ cid }) => cid) };
  }),

  [route.createCorps]: answer({ name: text, icon: emblem, txt: text }, (call) => {
    const { payload, player, document, world } = call;
    if (ownGuild(world, document) || !mayHaveGuild(document)) return { code: code.FAIL };
    if (!privilegesOf(document, world.now())<boolean>('createLegion')) return { code: code.FAIL };
    const fault = nameFault(call, payload.name);
    if (fault) return { code: fault };
    // The last step that can fail. Everything before it refuses free of charge, and the guild is
    // made only once the diamonds are paid.
    const short = spend(document, [[ITEM_DIAMOND, getConst('CORPS_CREATE_COST', 0)]]);
    if (short) return short;
    const guild = found(world, document.zoneId);
    Object.assign(guild, { name: payload.name, icon: payload.icon });
    // Name and emblem are already set, so the founder enters a finished guild, and as its leader.
    join(world, guild, player, document, POS_LEADER);
    welcomeFounder(world, guild);
    return {};
  }),

  [route.joinCorps]: answer({ cid: text }, ({ payload: { cid }, player, document, world }) => {
    const guild = guildOf(world, cid);
    // Each entry of quitlog pairs a guild id with the time until which that guild stays closed to
    // him; quitTime is the wait for all others.
    const { quitlog = [], quitTime = 0 } = document.corps ?? {};
    const left = quitlog.find(([id]) => id === cid);
    if (!guild) return { code: GONE };
    if (ownGuild(world, document) || !mayHaveGuild(document) || guild.zone !== document.zoneId)
      return { code: code.FAIL };
    // The entry for this very guild goes before the general wait. Someone who never left a guild
    // has 0 there and need not wait.
    if ((left ? left[1] : quitTime) > world.now() || guild.setting.applyLv > document.level) return { code: code.FAIL };
    if (isFull(guild)) return { code: FULL };
    if (guild.setting.auto) join(world, guild, player, document);
    else {
      applyTo(world, guild, player, document);
      // The application has to be on record before an answer to it can be arranged.
      answerApplication(world, guild, player);
    }
    return {};
  }),

  [route.quitCorp]: answer({}, ({ player, document, world }) => {
    const guild = ownGuild(world, document);
    if (!guild) return { code: code.DONT_HAVE_CORPS };
    leave(world, guild, player, { own: document });
    return {};
  }),

  [route.corpRename]: answer({ name: text, txt: text }, (call) => {
    const { payload, document, world } = call;
    const { guild, refusal } = officeOf(call, 'rename');
    if (!guild) return refusal;
    const fault = nameFault(call, payload.name);
    if (fault) return { code: fault };
    // Charged only after the right and the name have passed, so a refused name is free.
    const short = spend(document, [[ITEM_DIAMOND, getConst('CORPS_UPDATE_NAME', 0)]]);
    if (short) return short;
    guild.name = payload.name;
    // Comes after the assignment, so the log gets the new name.
    note(world, guild, events.renamed, document.nickName, guild.name);
    tellToLookAgain(world, guild);
    return {};
  }),

  [route.modifyCorpsSetting]: answer({ attr: oneOf('setting'), args: setting }, (call) => {
    const { payload, document, world } = call;
    const { guild, refusal } = officeOf(call, 'setJoin');
    if (!guild) return refusal;
    const { auto, applyLv, declaration, notice } = payload.args;
    // Compared before the setting is replaced; afterwards both sides would be the same.
    const isNew = notice !== guild.setting.notice;
    guild.setting = { auto, applyLv, declaration, notice };
    // Other settings change without a line in the log.
    if (isNew) note(world, guild, events.notice, document.nickName);
    tellToLookAgain(world, guild);
    return {};
  }),

  [route.cleanCorpAllApplList]: answer({}, (call) => {
    const { guild, refusal } = officeOf(call, 'setJoin');
    if (!guild) return refusal;
    // Object.keys makes its list beforehand, so the loop does not depend on the applications while
    // they are being removed.
    for (const id of Object.keys(guild.apply)) forgetApplication(call.world, guild, id);
    return {};
  }),

  [route.dealCorpApply]: answer({ uid: text, isAllow: flag }, (call) => {
    const { payload, world } = call;
    const { guild, refusal } = officeOf(call, 'setJoin');
    if (!guild) return refusal;
    const applicant = world.players.get(payload.uid);
    // Only the guild's own entries count, not names that every object inherits, and the
    // application must not have run out.
    const isWaiting = Object.hasOwn(guild.apply, payload.uid) && guild.apply[payload.uid] > world.now();
    if (!applicant || !isWaiting) return { code: GONE };
    // Checked before the application is removed, so it stays for later when there is no room now.
    if (payload.isAllow && isFull(guild)) return { code: FULL };
    forgetApplication(world, guild, payload.uid);
    if (!payload.isAllow) return {};
    // He may have found another guild since he applied. His application here is already removed by
    // then.
    if (ownGuild(world, applicant.document)) return { code: TAKEN };
    join(world, guild, applicant);
    return {};
  }),

  /** Nobody sends away who stands as high as he does. */
  [route.kickCorp]: answer({ uid: text }, (call) => {
    const { payload, document, world } = call;
    const { guild, refusal } = officeOf(call, 'setJoin');
    if (!guild) return refusal;
    const { members } = guild;
    const member = world.players.get(payload.uid);
    if (!member || !Object.hasOwn(members, payload.uid)) return { code: GONE };
    // A smaller number is a higher rank. Equal rank is refused as well, which also keeps an
    // officer from sending himself away.
    if (members[payload.uid].pos <= members[document.userId].pos) return { code: NOT_ALLOWED };
    leave(world, guild, member, { isExpelled: true });
    return {};
  }),

  [route.changeCorpJobs]: answer({ uid: text, pos: oneOf<number>(POS_LEADER, POS_VICE, POS_MEMBER) }, (call) => {
    const { payload, document, world } = call;
    const guild = ownGuild(world, document);
    if (!guild) return { code: code.DONT_HAVE_CORPS };
    // The leader cannot change his own position, so he gives up his office only by naming another
    // member leader.
    if (guild.members[document.userId]?.pos !== POS_LEADER || payload.uid === document.userId)
      return { code: NOT_ALLOWED };
    if (!Object.hasOwn(guild.members, payload.uid)) return { code: GONE };
    // Leadership is handed over by its own function, because two members change position at once;
    // the other offices go through appoint, which can refuse.
    if (payload.pos === POS_LEADER) lead(world, guild, payload.uid);
    else if (!appoint(world, guild, payload.uid, payload.pos)) return { code: ENOUGH_DEPUTIES };
    return {};
  }),
} satisfies Routes;
