import { expect } from 'vitest';
import { route } from '#net/route';
import type { Player } from '#server/world';
import type { Game } from '../game.ts';
import { isQuiet, sentDocument } from '../inPage.ts';

/**
 * Cuts the line at the one message of an activity that a tap sends, by what it says: others share its route, and the client
 * asks some of them by itself. Afterwards the client holds the player's document as the server does.
 */
export async function cutLine(
  game: Game,
  player: () => Player,
  moment: 'loseRequest' | 'loseReply',
  saying: string,
  path: string,
): Promise<void> {
  await expect.poll(() => game.page.evaluate(isQuiet)).toBe(true);
  const { connection } = player();
  game.server.misbehave({ [moment]: route.claimActivity, saying });
  await game.tap(path);
  await expect.poll(() => !!player().connection && player().connection !== connection).toBe(true);
  const sent = () => JSON.parse(JSON.stringify(player().document));
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(sent());
}
