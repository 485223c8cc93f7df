import type { Label } from '#engine/text/label';
import { str } from '#framework/strings';
import { network } from '#net/network';
import { route } from '#net/route';
import type { LadderEntry } from '#player/boards/records';

/** Who has come deepest in an abyss, and the player's own place. `isWanted` tells whether it is still to be shown. */
export function queryDepths(
  type: number,
  own: Label,
  isWanted: () => boolean,
  done?: (top: readonly LadderEntry[]) => unknown,
): void {
  network.request(route.queryLeaderboard, { board: `abyssDungeon${type}` }, ({ mine, top }) => {
    if (!isWanted()) return;
    own.text = mine?.[0] ? String(mine[0].pos) : str('dungeonRank3');
    done?.(top ?? []);
  });
}
