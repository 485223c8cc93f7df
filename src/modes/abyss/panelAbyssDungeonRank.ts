/** @namespace abyssDungeon */

import type { LadderEntry } from '#player/boards/records';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { IrAbyssDungeonRank } from './irAbyssDungeonRank.ts';
import { queryDepths } from './ranks.ts';
import { ABYSSES } from './records.ts';
import { showAbysses } from './tabs.ts';

const PLACES = 10;

/** Who has come deepest in each abyss. */
export class PanelAbyssDungeonRank extends panel('PanelAbyssDungeonRank') {
  /**
   * The abyss chosen last. A reply that comes after a change of tab belongs to another type and is
   * dropped.
   */
  private type = 0;

  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    this.lsRank.itemRenderer = IrAbyssDungeonRank;
    const select = showAbysses(this.lsTab, ABYSSES, (type) => this.showAbyss(type));
    // No tab is selected yet, so this passes the guard in `showAbysses` and loads the first abyss.
    select(0);
  }

  private showAbyss(type: number): void {
    this.type = type;
    this.lbMyRank.text = '';
    queryDepths(
      type,
      this.lbMyRank,
      () => !this.destroyed && this.type === type,
      (top) => {
        // A copy, since `top` is readonly. Three entries are followed by seven nulls, none by ten.
        const places: (LadderEntry | null)[] = [...top];
        while (places.length < PLACES) places.push(null);
        this.lsRank.data = places;
      },
    );
  }
}
