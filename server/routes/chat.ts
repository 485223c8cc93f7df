/** The chat: what players say, what was said before they came, and what was announced. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { recordOf } from '#net/wire/body';
import { chatAnnouncements, missedAnnouncements } from '#server/announcements';
import { answer, type Routes } from '#server/answer';
import { spend } from '#server/bag';
import { chatHistory, listen, say } from '#server/chat';
import { type Check, data, filled, oneOf, optional, text } from '#server/checks';
import { ownGuild } from '#server/guilds/guilds';
import { noticesOf } from '#server/notices';
import { privilegesOf } from '#server/privileges';
import { eachMorning } from '#server/today';
import type { World } from '#server/world';
import {
  LONGEST_LINE,
  MessageType,
  SUB_CORPS_RECRUIT,
  SUB_FRIEND_RECRUIT,
  SUB_HEROSTAGE,
  SUB_NORMAL,
} from '#social/chat/records';

const { ITEM_DIAMOND, ITEM_HORN } = itemIds;

/**
 * A line of exactly the greatest length still passes; `filled` comes first, so the length is read
 * only from a value that passed it.
 */
const line: Check<string> = (value): value is string => filled(value) && value.length <= LONGEST_LINE;
const channel: Check<number> = oneOf<number>(MessageType.world, MessageType.guild, MessageType.private);
/** Calls for visits are posted by the server. */
const kind: Check<number> = oneOf<number>(SUB_NORMAL, SUB_FRIEND_RECRUIT, SUB_CORPS_RECRUIT, SUB_HEROSTAGE);

/**
 * The level needed for a type of message, found at that type's place in the `lv` list. Any gap in
 * the constant gives 0, which shuts nobody out.
 */
const levelFor = (type: number): number =>
  getConst<Record<string, { lv?: number[] }>>('CHAT_LIMIT', {})['*']?.lv?.[type] ?? 0;

/** The world hears some lines a day for nothing, and others for a horn. */
function payForWorld(document: PlayerDocument, sub: number, now: number): ReturnType<typeof spend> {
  // Looking for friends costs its own price in horns and leaves the free lines of the day
  // untouched.
  if (sub === SUB_FRIEND_RECRUIT) return spend(document, [[ITEM_HORN, getConst('FRIEND_RECRUIT_COST', 1)]]);
  const used = document.useFreeChatWorld ?? 0;
  // With 3 free lines, the counts 0, 1 and 2 pass for nothing and the fourth line costs a horn.
  // Paid lines do not raise the count.
  if (used >= (privilegesOf(document, now)('talkFreeCount') ?? 0)) return spend(document, [[ITEM_HORN, 1]]);
  document.useFreeChatWorld = used + 1;
  return undefined;
}

/** Only strangers can follow it: so the whole realm reads what the guild would. */
function postRecruiting(world: World, document: PlayerDocument): ReturnType<typeof spend> {
  const guild = ownGuild(world, document);
  // Asked before the payment, so a player without a guild loses no diamonds.
  if (!guild) return { code: code.DONT_HAVE_CORPS };
  const short = spend(document, [[ITEM_DIAMOND, getConst('CORP_RECRUIT_COST', 0)]]);
  if (short) return short;
  const { cid: corpId, level, name, setting } = guild;
  const param = { corpId, level, name, applyLv: setting.applyLv };
  // The world gets this fixed key and the guild's own data, not the text or the `param` that the
  // client sent.
  const message = 'lbCorpsRecruitChatMessage';
  say(world, document.zoneId, {
    type: MessageType.world,
    sub: SUB_CORPS_RECRUIT,
    message,
    from: document.userId,
    param,
  });
  return undefined;
}

eachMorning('freeTalk', (document) => {
  // Without this the free lines would be used up once and for good.
  document.useFreeChatWorld = 0;
});

export default {
  [route.sendChatMessage]: answer(
    {
      type: channel,
      message: line,
      sub: optional(kind),
      to: optional(text),
      param: optional(data),
    },
    ({ payload: { type, message, sub = SUB_NORMAL, to, param }, player, document, world }) => {
      // The reply names the level that is needed, so the client can show it.
      if (document.level < levelFor(type)) return { code: code.LEVEL_OPEN, detail: levelFor(type) };
      const isPrivate = type === MessageType.private;
      // A private line needs a receiver whom the world knows and who is not the sender.
      if (isPrivate && (!to || to === document.userId || !world.players.get(to))) return { code: code.SELECT_CHAT_TO };
      const guild = document.corps?.corpId;
      if (type === MessageType.guild && !guild) return { code: code.DONT_HAVE_CORPS };
      // This call returns early: it is paid in diamonds and posted by `postRecruiting`, so it must
      // not reach the general path, which would say the player's own text to the guild as well.
      if (guild && type === MessageType.guild && sub === SUB_CORPS_RECRUIT) {
        const refusal = postRecruiting(world, document);
        if (refusal) return refusal;
        listen({ world, player, said: { type, message, sub, from: document.userId } });
        return {};
      }
      // Only lines to the world cost something. This is the last check, so a line refused above
      // uses up neither a free line nor a horn.
      const short = type === MessageType.world ? payForWorld(document, sub, world.now()) : undefined;
      if (short) return short;
      // The sender is taken from the document and not from the request, and a receiver sent along
      // with a line that is not private is dropped.
      const said = { type, message, sub, from: document.userId, param: recordOf(param), ...(isPrivate && { to }) };
      say(world, document.zoneId, said, guild);
      listen({ world, player, said });
      return {};
    },
  ),

  [route.getChatHistory]: answer({}, ({ player, document, world }) => ({
    ...chatHistory(world, player),
    system: [...chatAnnouncements(world, document.zoneId), { data: ['chatWelcome'], time: world.now() }],
  })),

  [route.getHistoryNotice]: answer({ type: text }, ({ payload: { type }, player, world }) => ({
    historyNotice: [...missedAnnouncements(world, player, type), ...noticesOf(world, player.document.zoneId, type)],
  })),
} satisfies Routes;
