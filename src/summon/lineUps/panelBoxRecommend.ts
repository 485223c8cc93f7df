/** @namespace recommend */

import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { CombRow } from '#hero/rows';
import { showRewards } from '#ui/common/showRewards';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { CHEST } from './rows.ts';

/** What the chest of a line-up holds. */
export class PanelBoxRecommend extends panel('PanelBoxRecommend', { zOrder: Z.FRONT }) {
  constructor(private readonly row: CombRow) {
    super();
  }

  /**
   * The chest is the last entry of `award`, and the first value in that entry is the key into the
   * `reward` table. A row without `COUNTRY` is a suit of equipment, and gets its own title and
   * condition.
   */
  override onCreate(): void {
    const { ID, COUNTRY, award } = this.row;
    const [reward] = award.at(-1) ?? [];
    if (!COUNTRY) this.lbTitle.text = str('lbEquipRecommend');
    this.lbTips.text = str(COUNTRY ? 'lbRecommendClaimCondition' : 'lbRecommendClaimCondition2');
    showRewards(this.lsReward, table.get('reward', reward).award as readonly ItemCount[]);
    // The mark is read once as the panel is created, and exactly one of the two pictures is
    // visible.
    this.imGot.visible = !!kuser.remote.fetch(`comb.${ID}.${CHEST}`);
    this.imNotGot.visible = !this.imGot.visible;
  }
}
