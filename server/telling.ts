/**
 * What players hear of in pushes and nowhere else: lines, letters, applications. Whoever has lost his line hears it when he
 * is back, in its order. A new login asks for all of it anew, except for what is told as `news`: that waits for him.
 */
import type { Connection } from './connection.ts';
import { type Player, stateOf } from './world.ts';

const MOST = 200;

const missed = stateOf('missed', (_player: Player): object[] => []);
const news = stateOf('news', (_player: Player) => new WeakSet<object>());

export function tell(player: Player, fields: object, isNews = false): void {
  if (player.person) return;
  if (player.connection?.isOpen) {
    player.connection.push(fields);
    return;
  }
  const kept = missed(player);
  kept.push(fields);
  if (isNews) news(player).add(fields);
  // of many things it is talk that can be done without
  if (kept.length > MOST)
    kept.splice(
      Math.max(
        0,
        kept.findIndex((other) => 'chat' in other),
      ),
      1,
    );
}

export function tellMissed(player: Player): void {
  for (const fields of missed(player).splice(0)) player.connection?.push(fields);
}

/** He logs in anew. */
export function forgetMissed(player: Player): void {
  const kept = missed(player);
  kept.splice(0, kept.length, ...kept.filter((fields) => news(player).has(fields)));
}

/** Who has lost his line before the reply came sees what he has got when he is back. */
export function showLater<Reply extends { reward?: unknown }>(
  { connection, player }: { connection: Connection; player: Player },
  reply: Reply,
): Reply {
  const { reward } = reply;
  if (reward) connection.afterReply(() => connection.isOpen || tell(player, { reward }));
  return reply;
}
