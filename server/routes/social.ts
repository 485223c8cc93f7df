/** What other features ask about guilds and the chat when a player arrives. */
import { route } from '#net/route';
import { corps } from '#server/accounts/corps';
import { answer, type Routes } from '#server/answer';
import { either, listOf, optional, text, whole } from '#server/checks';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.getChatHistory': { ask: object; reply: Record<'world' | 'corp' | 'private' | 'system', unknown[]> };
  }
}

export default {
  [route.queryCorp]: answer({ cids: listOf(either(text, whole)), info: optional(whole) }, ({ payload }) => ({
    corps: payload.cids.map((id) => corps.find(({ cid }) => cid === id) ?? null),
  })),

  /** Nothing that was said outlives the server, and so far nobody can say anything. */
  [route.getChatHistory]: answer({}, ({ world }) => ({
    world: [],
    corp: [],
    private: [],
    system: [{ data: '欢迎来到砚海星图', time: world.now() }],
  })),
} satisfies Routes;
