import type { Box } from '#engine/display/box';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { emptyBox } from '#ui/emptyBox';
import type { ItemCount } from '#ui/rows/items';

const LINE = 125;
const ASIDE = 65;

/** What is in a package, in pairs; the last one of an odd number stands in the middle. */
export function stackRewards(group: Box, rewards: readonly ItemCount[]): void {
  emptyBox(group);
  for (const [i, reward] of rewards.entries()) {
    const isAlone = i % 2 === 0 && i === rewards.length - 1;
    const cell = group.addChild(new WidgetItemExReward2Tips());
    cell.data = reward;
    cell.horizontalCenter = isAlone ? 0 : i % 2 ? ASIDE : -ASIDE;
    cell.y = Math.floor(i / 2) * LINE;
  }
}
