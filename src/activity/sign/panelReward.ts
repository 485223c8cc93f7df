/** @namespace campaign */
import { table } from '#framework/table';
import { ChestPreview } from '#items/rewards/panelReward2';
import { getQuestAward } from '#ui/common/rewards';
import type { ItemCount } from '#ui/rows/items';

declare module '#framework/tables' {
  interface Tables {
    questBasicSign: { desc: string; fixedReward?: readonly ItemCount[]; reward: readonly number[] };
  }
}

/** What a number of signed days brings. */
export class PanelReward extends ChestPreview {
  constructor(key: string | number, claimState: number) {
    // The row is read before super is called, which is allowed as long as nothing here touches
    // "this".
    const row = table.get('questBasicSign', key);
    // The ids may come as text, and an ItemCount needs them as numbers.
    const reward = getQuestAward(row).map(([id, count]): ItemCount => [Number(id), count]);
    super(reward, row.desc, claimState < 0);
  }
}
