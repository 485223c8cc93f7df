/** Who wins when they meet, and how likely that is. */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { symbolsOf, winningLines } from './lines.ts';
import type { ReelLine } from './records.ts';

/** @namespace global */
export class IrLineRewardDoubleShow extends row<ReelLine>()('IrLineRewardDoubleShow') {
  /**
   * Visibility is set both ways for the background and the cells, so a row that is given other
   * data keeps nothing of the last.
   */
  override dataChanged(): void {
    const { data, itemIndex } = this;
    const symbols = symbolsOf(data);
    // Rows 0, 2, 4 and so on have the background, which makes stripes.
    this.imBg.visible = itemIndex % 2 === 0;
    for (const [i, cell] of [this.hi1, this.hi2, this.hi3].entries()) {
      // A line has one to three symbols: with two, the third cell is hidden and is given
      // undefined.
      cell.visible = i < symbols.length;
      cell.setItem(symbols[i]);
    }
    this.lb.text = str('lbRate', data.double);
    // The weight is printed as it stands, so 5 reads 5%; nothing is worked out from the sum of the
    // weights.
    this.lbProb.text = `${data.weight}%`;
  }
}

/** @namespace campaign */
export class PanelLineRewardDoubleShow extends panel('PanelLineRewardDoubleShow', { tapOutsideClose: true }) {
  constructor(private readonly activity: number) {
    super();
  }

  override onCreate(): void {
    const { activity, ls } = this;
    tap(this.bnClose, () => this.close());
    ls.itemRenderer = IrLineRewardDoubleShow;
    // Lines that do not win are left out, and the highest multiplier stands on top.
    ls.data = winningLines(activity);
    this.lbRule.text = str(table.get('activity', activity).customCfg?.desc ?? '');
  }
}
