/** @namespace chat */

import type { Box } from '#engine/display/box';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { getAttr } from '#framework/helpers/records';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { diffDay } from '#framework/time/serverDay';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { askUntilTold } from '#net/askUntilTold';
import { network } from '#net/network';
import type { Answer, ReplyTo } from '#net/reply';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { getPrivilegeSource } from '#player/privilege';
import { getLoginChannel } from '#ui/device/channels';
import { useSpecial } from '#ui/device/editions';
import { emptyBox } from '#ui/emptyBox';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { correctBadWord } from '#ui/texts/badWords';
import { modifyLanguageKey } from '#ui/texts/tableReferences';
import { Danmaku } from './danmaku.ts';
import { countHorns, openHornStore } from './horns.ts';
import { PanelChat } from './panelChat.ts';
import {
  CHAT_CHANNEL,
  type Channel,
  type ChatRecord,
  isFromGame,
  MessageType,
  SEEMS_SAID,
  SUB_CORPS_ARR,
  SUB_LOOKFOR,
  SUB_NORMAL,
} from './records.ts';
import { isOwn, ownId } from './speakers.ts';
import { disposeSpecialMsg, resolveReferences } from './specialMessages.ts';

declare module '#framework/kuser' {
  interface User {
    chat: Chat;
  }
}

/** A call for a visit. Each player numbers his own. */
type Call = readonly [owner: string, id: number];

/**
 * The owner belongs in the name because two players can use the same number: ['other', 7] becomes
 * 'other_7'.
 */
const nameOfCall = ([owner, id]: Call): string => `${owner}_${id}`;

/** Calls for visits that are over, by their names; the device keeps them for a day. */
interface Things {
  things: Record<string, 1>;
  /**
   * Server time of the latest change; `readThings` compares its day with today's.
   */
  last: number;
}

const THINGS = 'chatThing';

const { SYSTEM, WORLD, LookFor, CORPS, PRIVATE } = CHAT_CHANNEL;

/** How the server numbers the channels. */
const typeOf: Readonly<Record<Channel, number>> = {
  [SYSTEM]: MessageType.system,
  [WORLD]: MessageType.world,
  [LookFor]: MessageType.world,
  [CORPS]: MessageType.guild,
  [PRIVATE]: MessageType.private,
};

/**
 * Calls for visits share the world's number and are told apart by `sub`. A type that is not listed
 * here counts as the system's.
 */
const channelOf: Readonly<Record<number, Channel | undefined>> = {
  [MessageType.world]: WORLD,
  [MessageType.guild]: CORPS,
  [MessageType.private]: PRIVATE,
};

/**
 * The lowest level that may speak with this type. The login channel's own entry goes before '*',
 * and '*' is used only when that entry is missing altogether. An entry without a level for the
 * type gives 0, which bars nobody.
 */
const levelFor = (type: number): number => {
  const limits = getConst<Record<string, { lv?: readonly number[] }>>('CHAT_LIMIT', {});
  return (getAttr<(typeof limits)[string]>(limits, getLoginChannel() ?? '') ?? limits['*'])?.lv?.[type] ?? 0;
};

/** What is said in the realm, in the guild and to the player, and what he says himself. */
export class Chat {
  /** the lines of each channel, the oldest first */
  readonly dsSmsArr = Object.values(CHAT_CHANNEL).map(() => new DataSource<ChatRecord[]>([]));
  /** private lines that came while nobody looked */
  readonly upPrivate = new DataSource(0);
  /** the same for calls for help in the guild */
  readonly upCorps = new DataSource(0);
  /** lines that came below what the player reads */
  readonly dsNotReadMessageNum = new DataSource(0);
  /** lines to the world that cost nothing today */
  readonly dsFreeTalk = lasting(
    new Compose(
      { privilege: getPrivilegeSource(), used: kuser.remote.source('useFreeChatWorld', 0) },
      ({ privilege, used }) => (privilege.get('talkFreeCount') ?? 0) - used,
    ),
  );
  readonly dsOpen = new DataSource(!kuser.getData('noDanmaku', false));
  /**
   * The newest line that was not pushed as history; a strip that is given no line shows this one.
   */
  lastDanmaku: ChatRecord | null = null;
  /**
   * The copy that `isThingComplete` reads; `setThingsComplete` changes it and writes it back to
   * the device.
   */
  readonly localData = readThings();

  constructor() {
    // The same source object, not a copy of its number, so the red dot follows each change.
    kuser.redot.chat = this.upPrivate;
    addEventListener(def.OPEN_CHAT, this.open, this);
    this.fetchHistory();
    // Clears only when the id turns empty; a new id leaves the guild's lines alone.
    lastingWatch(kuser.remote.source('corps.corpId'), (id) => id || this.forgetGuild(), false);
    network.setPostHandler('vistRm', this.onPushThingsComplete, this);
    // The handler is bound to this instance, and without the removal posts could still reach it
    // after logout.
    once(evtd.LOGOUT, () => network.removePostHandler('chat'));
  }

  /** What is said until the answer comes is part of it. */
  private fetchHistory(): void {
    askUntilTold(route.getChatHistory, {}, (reply) => {
      // Set before the reply is examined, so new lines arrive even if the history was refused.
      network.setPostHandler('chat', (lines: ChatRecord[]) => this.onPush(lines));
      if (reply.code || useSpecial()) return;
      // Pushed as history: the lists fill, but no event goes out and `lastDanmaku` stays as it is.
      for (const lines of [reply.world, reply.corp, reply.private]) if (lines) this.onPush(lines, true);
      // Plain text stays as it is; a message in parts is dropped if `disposeSpecialMsg` returns
      // nothing truthy for it.
      const news = (reply.system ?? []).filter(({ data }) => !Array.isArray(data) || disposeSpecialMsg(data));
      const system = news.map(({ data, time }) => ({ type: MessageType.system, message: data, time }));
      // Not pushed as history, so the last of these becomes the strip's line: a greeting if there
      // are any, else the last news.
      this.onPush([...system, ...greetings()]);
    });
  }

  /** What was said there would stand under the next guild's badge. */
  private forgetGuild(): void {
    this.upCorps.value = 0;
    this.dsSmsArr[CORPS].value = [];
  }

  private open(channel?: Channel, userId?: string, nickName?: string): void {
    // Unread private lines go before calls from the guild. A channel that the caller names beats
    // both, and `??` lets the system's channel through although its number is 0.
    const waiting = this.upPrivate.value > 0 ? PRIVATE : this.upCorps.value > 0 ? CORPS : undefined;
    director.scene.push(new PanelChat(channel ?? waiting, userId, nickName));
  }

  getChannelType({ type, sub }: Pick<ChatRecord, 'type' | 'sub'>): Channel {
    // `sub` has to be asked first, because a call for a visit has the world's type: type 1 with
    // SUB_LOOKFOR gives LookFor, type 1 without it WORLD, type 0 SYSTEM.
    return sub === SUB_LOOKFOR ? LookFor : (channelOf[type] ?? SYSTEM);
  }

  getChannelIndex(channel: Channel): number {
    // Gives the server's number and not a position in `dsSmsArr`: WORLD and LookFor both give 1.
    return typeOf[channel];
  }

  /** Each list tells its watchers once, however many lines came. */
  onPush(records: readonly ChatRecord[], history = false): void {
    const panel = director.scene?.findLastView(PanelChat);
    const touched = new Set<DataSource>();
    for (const record of records) {
      // Changes the record itself, before it is kept and announced. What a player typed is left
      // alone, so he cannot have a reference replaced by a table's text.
      if (Array.isArray(record.message)) resolveReferences(record.message);
      else if (isFromGame(record)) modifyLanguageKey(record);
      // Comes before all counting and keeping, so a blocked player's line leaves no trace.
      if (record.from && kuser.friend.isBlack(record.from)) continue;
      const channel = this.getChannelType(record);
      // The flag keeps `Danmaku` from looking up a player with the id 'system'.
      if (record.from === 'system' && typeof record.message !== 'string') record.system = true;
      // Concerns only the tab that is open; lines for other channels do not touch this count.
      if (panel?.tabIndex === channel) this.countUnread(record, panel.showLast);
      if (!history) {
        this.lastDanmaku = record;
        dispatchEvent('chatMsg', record);
      }
      this.keep(record, channel);
      this.countNews(record, channel, panel?.tabIndex);
      touched.add(this.dsSmsArr[channel] as DataSource);
    }
    // `keep` pushes into the arrays in place, so the lists have to be told explicitly. The set
    // holds each list once, so five world lines make one call.
    for (const lines of touched) lines.dispatch();
  }

  private keep(record: ChatRecord, channel: Channel): void {
    const lines = this.dsSmsArr[channel].value;
    lines.push(record);
    // Each call adds one line, so taking one away is enough to hold the limit. Without the
    // constant nothing is dropped.
    if (lines.length > getConst('CHAT_SMS_RETAIN_NUM', Number.POSITIVE_INFINITY)) lines.shift();
  }

  private countUnread({ from }: ChatRecord, seesLast: boolean): void {
    // While the player is scrolled up, his own lines neither raise nor clear the count.
    if (seesLast) this.dsNotReadMessageNum.value = 0;
    else if (!isOwn(from)) this.dsNotReadMessageNum.value++;
  }

  /**
   * `open` is the tab on show, undefined without a panel. The private count rests while its tab is
   * open; the guild's takes only the kinds in SUB_CORPS_ARR, and only from others. History counts
   * here as well.
   */
  private countNews({ from, sub = SUB_NORMAL }: ChatRecord, channel: Channel, open: number | undefined): void {
    if (channel === PRIVATE && open !== PRIVATE) this.upPrivate.value++;
    if (channel === CORPS && SUB_CORPS_ARR.includes(sub) && !isOwn(from)) this.upCorps.value++;
  }

  /** False when it cannot be said: the player has been told why, and `callback` will not hear. */
  send(
    channel: Channel,
    text: string,
    sub: number,
    to?: string,
    callback: Answer<ReplyTo<typeof route.sendChatMessage>> = noop,
    param?: ChatRecord['param'],
  ): boolean {
    const type = this.getChannelIndex(channel);
    const level = levelFor(type);
    if (level > kuser.remote.fetch('level', 1)) {
      toast('userLevelTooLower', level);
      return false;
    }
    // Asks the type and not the channel, so calls for visits are held to the same price. Nothing
    // is deducted here: the used lines come from the server's data.
    if (type === MessageType.world && this.dsFreeTalk.value < 1 && !countHorns()) {
      showMessage(code.LACKS_ITEM, table.get('item', def.ITEM_HORN).name);
      openHornStore();
      return false;
    }
    const message = correctBadWord(text);
    const said = { type, message, sub, to: channel === PRIVATE ? to : undefined, param };
    network.request(route.sendChatMessage, said, (reply) => {
      // The player's own line is added here from what was sent, with the corrected words. Other
      // kinds get no such line, but `callback` hears the reply either way.
      if (reply.code === SEEMS_SAID && sub === SUB_NORMAL) {
        this.onPush([{ ...said, from: ownId(), time: getServerTime() }]);
      }
      callback(reply);
    });
    // Means only that the request went out; whether the server took it is in the reply that
    // `callback` gets.
    return true;
  }

  isThingComplete({ from = '', id = 0 }: ChatRecord): boolean {
    return nameOfCall([from, id]) in this.localData.things;
  }

  /** What was called for is over: no line leads there any more. */
  setThingsComplete(...calls: readonly Call[]): void {
    for (const call of calls) {
      const [owner, id] = call;
      // Marked before the event goes out, so a listener that asks `isThingComplete` already gets
      // true.
      this.localData.things[nameOfCall(call)] = 1;
      dispatchEvent('localThingOver', id, owner);
    }
    // Each change renews the date, so the day counts from the latest call and not from the first.
    this.localData.last = getServerTime();
    kuser.localData.set(THINGS, this.localData);
  }

  /**
   * The post brings one array of calls, while `setThingsComplete` takes them one by one.
   */
  private onPushThingsComplete(calls: readonly Call[]): void {
    this.setThingsComplete(...calls);
  }

  /** The strip of a scene shows one line: the newest, unless it is given one. */
  addLastDanmakuToComponent(container: Box, message: ChatRecord | null = this.lastDanmaku): void {
    // Emptied even when there is no line to show, so an old strip does not stay behind.
    emptyBox(container);
    if (message) container.addChild(new Danmaku()).setData(message);
  }
}

function readThings(): Things {
  const now = getServerTime();
  const { things, last } = kuser.localData.get<Things>(THINGS, { things: {}, last: 0 });
  // On another day the calls are dropped and the date starts anew. With nothing stored, `last` is
  // 0 and the same branch applies. Otherwise `things` is copied, so later marks do not write into
  // the stored object.
  const kept = diffDay(last, now) ? { things: {}, last: now } : { things: { ...things }, last };
  kuser.localData.set(THINGS, kept);
  return kept;
}

function greetings(): ChatRecord[] {
  if (pub.language !== pub.Language.korea) return [];
  const time = getServerTime();
  return ['lbGmFirstMsg', 'lbGmFirstMsg2'].map((key) => ({
    type: MessageType.system,
    message: getCStr(key, ''),
    time,
  }));
}
