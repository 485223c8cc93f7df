/** What a card adds to the player's experience, or would have added. */

import { def } from '#framework/def';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { getPrivilegeTd } from '#player/privilege';
import { checkIsOpen } from '../../unlock/checkIsOpen.ts';
import type { StageLine } from '../lines.ts';
import { progressOf } from '../progress.ts';

function hourlyXp(): number {
  const lines: StageLine[] = checkIsOpen('doubleTeam') ? [1, 2] : [1];
  const loot = lines.flatMap(
    (line) => table.getFromGroup('stage', line, progressOf(line).stageId, null)?.fixedReward ?? [],
  );
  return loot.reduce((sum, [item, count]) => (item === def.ITEM_USER_EXP ? sum + count : sum), 0);
}

/** `isAdded`: it was held, at least for a part of the time. */
export function bonusOf(card: number, ms: number): { rate: number; bonus: number; isAdded: boolean } {
  const rate = Number(getPrivilegeTd(['month', card])?.stageExpPlus ?? 0);
  const now = getServerTime();
  const { endTime = 0 } = kuser.remote.fetch('card', {})[card] ?? {};
  // The span is the last ms before now. For 2 hours up to 10:00, a card that ended at 9:00 is paid
  // for 1 hour. One that ended at 7:00 is not added, and the full 2 hours then show what it would
  // have brought.
  const isAdded = endTime > now - ms;
  const paid = isAdded && endTime < now ? endTime - (now - ms) : ms;
  return { rate, bonus: Math.floor(exact((paid / OneHour) * hourlyXp() * rate)), isAdded };
}
