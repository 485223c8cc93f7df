/** @namespace tournament */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { type ScoreRow, scoreRowsOf } from './grades.ts';
import type { TournamentAct } from './tournamentAct.ts';

/** What scores bring as the tournament ends. */
export class PanelTournamentRankReward extends panel('PanelTournamentRankReward', { tapOutsideClose: true }) {
  constructor(private readonly act: TournamentAct) {
    super();
  }

  override onCreate(): void {
    const { act, ls } = this;
    tap(this.bnClose, () => this.close());
    ls.itemRenderer = IrTournamentRankReward;
    ls.data = scoreRowsOf(act.id);
    this.lbGrade.text = act.td.name;
    // The score is bound and not just set, so it follows dsScore if the server sends a new one
    // while the panel is open.
    this.bind(act.dsScore, this.lbScore, 'text', (score) => str('lbCupNum', score));
  }
}

/** @namespace global */
export class IrTournamentRankReward extends row<ScoreRow>()('IrTournamentRankReward') {
  /**
   * A row is used again for other data, so what does not depend on the data is set up here once,
   * and dataChanged does the rest.
   */
  constructor() {
    super();
    this.ls.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.ls);
  }

  override dataChanged(): void {
    const [from, to] = this.data.score;
    // Rows 0, 2, 4 and so on get the background, which makes the stripes.
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.ls.data = this.data.reward;
    // A range without an upper end gets a text of its own. [100, 199] reads 100～199, while [500]
    // alone goes through the string table.
    this.lbRange.text = to === undefined ? str('lbTournamentRankRewardScore', from) : `${from}～${to}`;
  }
}
