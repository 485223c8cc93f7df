/** Friendships: applying, accepting, ending. */
import { code } from '#framework/code';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { listOf, text } from '#server/checks';
import { type Player, stateOf, type World } from '#server/world';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.friendFetchList': {
      ask: object;
      reply: { data?: Record<string, { real: boolean; online: boolean }> };
    };
    'game.handler.friendApplyList': { ask: object; reply: { data?: string[] } };
    'game.handler.friendApply': { ask: { ids: string[] }; reply: { result?: number[] } };
    'game.handler.friendYes': { ask: { ids: string[] }; reply: { result?: number[] } };
    'game.handler.friendNo': { ask: { ids: string[] }; reply: object };
    'game.handler.friendRemove': { ask: { ids: string[] }; reply: object };
  }
}

const friends = stateOf('friends', (_player: Player) => new Set<string>());
const applicants = stateOf('applicants', (_player: Player) => new Set<string>());

const ids = { ids: listOf(text) };

function apply(world: World, player: Player, id: string): number {
  const { userId } = player.document;
  const other = world.players.get(id);
  if (!other || other === player) return code.FRIEND_INPUT_ID;
  if (friends(player).has(id)) return code.FRIEND_ALREADY;
  if (!applicants(other).has(userId)) other.connection?.push({ friendApply: userId });
  applicants(other).add(userId);
  return code.OK;
}

function accept(world: World, player: Player, id: string): number {
  const other = world.players.get(id);
  if (!other || !applicants(player).delete(id)) return code.FRIEND_INPUT_ID;
  friends(player).add(id);
  friends(other).add(player.document.userId);
  other.connection?.push({ req: player.document.userId });
  return code.OK;
}

export default {
  [route.friendFetchList]: answer({}, ({ player, world }) => {
    const rows = [...friends(player)].map((id) => {
      const online = world.players.get(id)?.connection !== undefined;
      return [id, { real: false, online }];
    });
    return { data: Object.fromEntries(rows) };
  }),

  [route.friendApplyList]: answer({}, ({ player }) => ({ data: [...applicants(player)] })),

  [route.friendApply]: answer(ids, ({ payload, player, world }) => ({
    result: payload.ids.map((id) => apply(world, player, id)),
  })),

  [route.friendYes]: answer(ids, ({ payload, player, world }) => ({
    result: payload.ids.map((id) => accept(world, player, id)),
  })),

  [route.friendNo]: answer(ids, ({ payload, player }) => {
    for (const id of payload.ids) applicants(player).delete(id);
    return {};
  }),

  [route.friendRemove]: answer(ids, ({ payload, player, world }) => {
    for (const id of payload.ids) {
      const other = world.players.get(id);
      if (other) friends(other).delete(player.document.userId);
      friends(player).delete(id);
    }
    return {};
  }),
} satisfies Routes;
