/** @namespace tournament */
import { obj2Reward } from '#framework/helpers/rewards';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { addInCost, type Cost } from '#ui/costs/costLists';
import { panel } from '#ui/panel';
import { getItemIcon } from '#ui/rows/items';
import { tap } from '#ui/tap';
import type { TournamentAct } from './tournamentAct.ts';

/** How the player's team has held while he was elsewhere. Who has seen it has read it all. */
export class PanelTournamentDefensReport extends panel('PanelTournamentDefensReport') {
  constructor(private readonly act: TournamentAct) {
    super();
  }

  /**
   * The entries are fetched before updateReportTime moves the mark of what has been read, so this
   * order has to stay. Both halves get their numbers from the same list: with 5 entries of which 3
   * were held, showLost is given 2.
   */
  override onCreate(): void {
    const { act } = this;
    tap(this.bnClose, () => this.close());
    const entries = act.getReport();
    // An entry's win speaks for the attacker: 1 means that the player's team was beaten, and
    // anything else, a missing value included, counts as held.
    const held = entries.filter(({ win }) => win !== 1);
    this.showHeld(
      held.length,
      held.flatMap(({ reward = {} }) => obj2Reward(reward) as Cost[]),
    );
    this.showLost(entries.length - held.length);
    act.updateReportTime();
  }

  private showHeld(count: number, things: readonly Cost[]): void {
    if (!count) {
      this.gpWin.removeFromParent();
      return;
    }
    const spoils: Cost[] = [];
    addInCost(spoils, things);
    // Fights that were held may have brought no reward; then first is undefined, the icon is
    // cleared and the number stays blank.
    const [first] = spoils as (Cost | undefined)[];
    this.lbWin.text = str('lbTournamentReportWin', count);
    this.imWin.source = first && getItemIcon(first[0], true);
    this.lbWinNum.text = first ? `×${num2str(first[1])}` : '';
  }

  private showLost(count: number): void {
    if (!count) {
      this.gpLose.removeFromParent();
      return;
    }
    this.lbLose.text = str('lbTournamentReportLose', count);
    // The second argument stands in where the constant is missing. With a constant of 5, three
    // lost fights read -15.
    this.lbLoseNum.text = `-${getConst('COMPETITION_LOSE_SCORE', 1) * count}`;
  }
}
