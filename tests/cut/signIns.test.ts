/*
 * Begins the sign-in of the first week and the first of the meals for the player, then walks to
 * claim a day and to eat.
 */
import { mealIds, weekSignId } from '#content/tables/ids';
import { beginActivity } from '#server/calendar';
import { record } from '#server/document';
import type { Player } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const WELFARE = 'gpTop1/__dic/ord4';

/** He has just come into the realm, and the table is set. */
function serve(player: Player): void {
  const { document, patch } = record(player.document);
  // Both activities begin on the recorded document, so one patch carries them to the client.
  for (const id of [weekSignId, mealIds[0]]) beginActivity(document, id);
  player.connection?.push({ remote: patch() });
}

cutAtEachMessage(
  {
    'a day of the first week': [WELFARE, 'tabBar/1', 'viewStack/1/0/bnClaim'],
    'a meal': [WELFARE, 'tabBar/2', 'viewStack/2/0/btnEat'],
  },
  serve,
);
