/**
 * What the player and customer service have written to each other. It also serves players who have not logged in yet.
 *
 * @namespace feedback
 */
import { clock } from '#engine/clock';
import { code } from '#framework/code';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getServerLocalDate } from '#framework/time/serverDay';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import type { Answer, Reply } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { type Conversation, conversationOf, type ListedConversation, marked } from './conversation.ts';

declare module '#framework/protocol' {
  interface Requests {
    'connector.handler.messageList': { ask: object; reply: { list?: ListedConversation[] } };
    'connector.handler.messageRead': { ask: object; reply: object };
    'connector.handler.messageCreate': { ask: { content: string; mType: string }; reply: { mid?: string } };
    'connector.handler.messageReply': {
      ask: { content: string; mid: string; userId: string; userName: string };
      reply: object;
    };
  }
}

const FIRST_REQUEST_MS = 5000;
const READ = 1;

export class SuggestMessage {
  private static instance: SuggestMessage | undefined;

  /** the conversations in which something was written last come first */
  readonly messageList = new DataSource<Conversation[]>([]);
  /** by their ids */
  messages = new Map<string, Conversation>();
  /** there was an answer that the player has not seen */
  readonly suggestUp = new DataSource(false);
  private readonly firstRequest: number;

  /** The one of this run. */
  static getInstance(): SuggestMessage {
    SuggestMessage.instance ??= new SuggestMessage();
    return SuggestMessage.instance;
  }

  /** Begins anew, for tests. */
  static reset(): void {
    clock.clearTimer(SuggestMessage.instance?.firstRequest);
    SuggestMessage.instance = undefined;
  }

  private constructor() {
    kuser.redot.suggest = this.suggestUp;
    this.firstRequest = clock.setTimeout(this.requestMessage, this, FIRST_REQUEST_MS, true);
  }

  requestMessage(onlyWhenEmpty: boolean): void {
    if (onlyWhenEmpty && this.messageList.value.length) return;
    network.request(route.messageList, {}, (reply) => {
      if (!reply.code) this.take(reply.list ?? []);
      keepQuiet(reply);
    });
  }

  private take(listed: readonly ListedConversation[]): void {
    const list = listed.map(conversationOf).sort((a, b) => b.lastTimeStamp - a.lastTimeStamp);
    this.messages = new Map(list.map((conversation) => [conversation._id, conversation]));
    if (list.some(({ isRead }) => isRead !== READ)) this.suggestUp.value = true;
    this.messageList.value = list;
  }

  /** The player sees everything now. */
  readSuggestMessage(callback: () => unknown = noop): void {
    network.request(route.messageRead, {}, (reply) => {
      if (!reply.code) {
        for (const conversation of this.messages.values()) conversation.isRead = READ;
        this.suggestUp.value = false;
        kuser.setting?.markRead(); // nobody, where he has not logged in
      }
      keepQuiet(reply);
      callback();
    });
  }

  /** Begins a conversation. */
  doSuggestSend(content: string, mType: string, callback: Answer): void {
    requestOnce(route.messageCreate, { content, mType }, (reply) => {
      if (!reply.code) {
        const { userId = '' } = kuser.remote?.data ?? {};
        const _id = reply.mid ?? '';
        const written = { _id, content, mType, userId, date: now(), lastTimeStamp: getServerTime() };
        const conversation = { ...written, list: [], isRead: READ, state: 0 };
        this.messages.set(_id, conversation);
        this.messageList.value = [conversation, ...this.messageList.value];
      }
      callback(reply);
    });
  }

  /** Goes on with a conversation. The callback runs when the server has taken it. */
  doSuggestReply(content: string, mid: string, userId: string, userName: string, callback: Answer): void {
    requestOnce(route.messageReply, { content, mid, userId, userName }, (reply) => {
      if (reply.code) return;
      const conversation = this.messages.get(mid);
      if (conversation) {
        const { userId: asker, list } = conversation;
        conversation.list = marked([...list, { userId: asker, content, date: now() }], asker);
        conversation.lastTimeStamp = getServerTime();
        this.messageList.dispatch();
      }
      callback(reply);
    });
  }
}

const now = () => getServerLocalDate().toISOString();

/** Nobody need hear that this has failed. */
function keepQuiet(reply: Reply): void {
  reply.code = code.OK;
}
