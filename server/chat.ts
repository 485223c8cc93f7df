/** What is said in the realms, and who hears it. */
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { type ChatRecord, MessageType } from '#social/chat/records';
import { tell } from './telling.ts';
import { type Player, stateOf, type World } from './world.ts';

/** People of the realms speak the language of whoever listens. */
export type Words = readonly [chinese: string, english: string];

/**
 * The record holds the message as first said, with the English beside it, because the reader's
 * language is known only when the line is delivered.
 */
interface Line {
  record: ChatRecord;
  english?: string;
}

export interface Said extends Omit<ChatRecord, 'time' | 'message'> {
  message: ChatRecord['message'];
  english?: string;
}

/**
 * By realm; the guilds' lines go by guild id, and private ones lie with each player who took part.
 */
const worldLines = stateOf('worldLines', (_world: World) => new Map<string | number, Line[]>());
const guildLines = stateOf('guildLines', (_world: World) => new Map<string | number, Line[]>());
const privateLines = stateOf('privateLines', (_player: Player): Line[] => []);

const isChinese = ({ language = 'zh' }: Player): boolean => language === 'zh';

/**
 * The record is shared by all who hear it, so the English text goes into a copy.
 */
const heardBy = (player: Player, { record, english }: Line): ChatRecord =>
  english === undefined || isChinese(player) ? record : { ...record, message: english };

/**
 * Lines are added one at a time, so dropping a single one is enough to hold the limit: at 50, the
 * 51st pushes out the oldest.
 */
function keep(lines: Line[], line: Line): void {
  lines.push(line);
  if (lines.length > getConst('CHAT_SMS_RETAIN_NUM', 50)) lines.shift();
}

const guildOf = ({ corps }: PlayerDocument): string | undefined => corps?.corpId;

/**
 * A new list is stored at once, so that what is pushed to it later is kept.
 */
function linesOf(channels: Map<string | number, Line[]>, id: string | number): Line[] {
  const lines = channels.get(id) ?? [];
  channels.set(id, lines);
  return lines;
}

/** To all who may hear it, the speaker too. */
export function say(world: World, zone: number, { english, ...said }: Said, guild?: string): void {
  // One line object, stamped here with the world's time, serves both the kept lists and the
  // pushes.
  const line: Line = { record: { ...said, time: world.now() }, english };
  const { type, from, to } = said;
  const everybody = [...world.players.values()].filter(({ person }) => !person);
  let hearers: Player[];
  if (type === MessageType.private) {
    // Sender and receiver each keep the line in a list of their own, so each list is cut to the
    // limit separately.
    hearers = everybody.filter(({ document: { userId } }) => userId === from || userId === to);
    for (const player of hearers) keep(privateLines(player), line);
  } else if (type === MessageType.guild) {
    // Without the check for undefined, a line with no guild would reach everybody who has none,
    // since undefined equals undefined.
    hearers = everybody.filter(({ document }) => guild !== undefined && guildOf(document) === guild);
    keep(linesOf(guildLines(world), guild ?? ''), line);
  } else {
    hearers = everybody.filter(({ document }) => document.zoneId === zone);
    keep(linesOf(worldLines(world), zone), line);
  }
  for (const player of hearers) tell(player, { chat: [heardBy(player, line)] });
}

/** What somebody finds who comes now. */
export function chatHistory(world: World, player: Player): Record<'world' | 'corp' | 'private', ChatRecord[]> {
  // Where nothing has been said yet there is no list, and the default gives an empty history.
  const heard = (lines: Line[] = []) => lines.map((line) => heardBy(player, line));
  return {
    world: heard(worldLines(world).get(player.document.zoneId)),
    corp: heard(guildLines(world).get(guildOf(player.document) ?? '')),
    private: heard(privateLines(player)),
  };
}

interface Heard {
  world: World;
  player: Player;
  said: Said;
}

const listeners = new Map<string, (heard: Heard) => void>();

/** Hears what players say themselves. */
export function whenSaid(name: string, listen: (heard: Heard) => void): void {
  // A second listener under the same name replaces the first instead of being called beside it.
  listeners.set(name, listen);
}

/**
 * Called apart from `say`, which does not notify these listeners itself. They run in the order of
 * registration, and one that throws keeps the later ones from hearing.
 */
export function listen(heard: Heard): void {
  for (const hear of listeners.values()) hear(heard);
}
