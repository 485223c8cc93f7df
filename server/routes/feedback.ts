/** Messages to customer service. They may be written before the login, so they belong to the account. */
import { code } from '#framework/code';
import { route } from '#net/route';
import { answerAnyone, type Routes } from '#server/answer';
import { data, filled, text } from '#server/checks';
import type { Connection } from '#server/connection';
import { wallClock } from '#server/wallClock';
import { type Account, stateOf, type World } from '#server/world';

interface Conversation {
  _id: string;
  content: string;
  mType: string;
  /** by the world's wall clock, as clients show it wherever they are */
  date: string;
  userId: string;
  /** 1, or 0 while it holds an answer that the player has not seen */
  isRead: number;
  list: { userId: string; content: string; date: string }[];
}

const SERVICE = 'service';

const conversations = stateOf('conversations', (_owner: Account | Connection): Conversation[] => []);
const conversationsOf = (connection: Connection) => conversations(connection.account ?? connection);

const dateOf = (world: World) => new Date(wallClock(world.now())).toISOString().replace('Z', '');

export default {
  [route.messageList]: answerAnyone({}, ({ connection }) => ({ list: conversationsOf(connection) })),

  [route.messageRead]: answerAnyone({}, ({ connection }) => {
    for (const conversation of conversationsOf(connection)) conversation.isRead = 1;
    return {};
  }),

  [route.messageCreate]: answerAnyone({ content: filled, mType: filled }, ({ payload, connection, world }) => {
    const list = conversationsOf(connection);
    const { content, mType } = payload;
    const userId = connection.player?.document.userId ?? '';
    const date = dateOf(world);
    const mid = `${userId}-${list.length + 1}`;
    // nobody sits here, so whoever is in the game has his answer at once
    const answers = userId
      ? [{ userId: SERVICE, content: '来信收到了，我们这就去查。 Thank you, we are looking into it.', date }]
      : [];
    const conversation = { _id: mid, content, mType, date, userId, isRead: answers.length ? 0 : 1, list: answers };
    if (!data([...list, conversation])) return { code: code.FAIL };
    list.push(conversation);
    return { mid };
  }),

  [route.messageReply]: answerAnyone({ content: filled, mid: text }, ({ payload, connection, world }) => {
    const list = conversationsOf(connection);
    const conversation = list.find(({ _id }) => _id === payload.mid);
    if (!conversation) return { code: code.FAIL };
    const { userId } = conversation;
    const reply = { userId, content: payload.content, date: dateOf(world) };
    if (!data([...list, reply])) return { code: code.FAIL };
    conversation.list.push(reply);
    return {};
  }),
} satisfies Routes;
