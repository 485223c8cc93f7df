import { expect } from 'vitest';
import type { Player } from '#server/world';
import type { Game } from '../game.ts';
import { isQuiet, sentDocument } from '../inPage.ts';

/**
 * Cuts the line at the one message that a tap sends, where others of a way share its route. Afterwards the client holds the
 * player's document as the server does.
 */
export async function cutLine(
  game: Game,
  player: () => Player,
  moment: 'loseRequest' | 'loseReply',
  message: string,
  path: string,
): Promise<void> {
  await expect.poll(() => game.page.evaluate(isQuiet)).toBe(true);
  const { connection } = player();
  game.server.misbehave({ [moment]: message });
  await game.tap(path);
  await expect.poll(() => !!player().connection && player().connection !== connection).toBe(true);
  const sent = () => JSON.parse(JSON.stringify(player().document));
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(sent());
}
