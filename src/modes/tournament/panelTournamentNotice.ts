/** @namespace tournament */
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { TournamentAct } from './tournamentAct.ts';

/**
 * The time limit comes in seconds and is shown in minutes, so 1200 reads as 20.
 */
const MINUTE = 60;

/** What a match in the player's grade is about. */
export class PanelTournamentNotice extends panel('PanelTournamentNotice', { tapOutsideClose: true }) {
  constructor(private readonly act: TournamentAct) {
    super();
  }

  override onCreate(): void {
    // The row of the grade in which the player stands now; the three lines below are filled from
    // it, while the time limit is a constant shared by all grades.
    const { matchNum, winTimes, upScore } = this.act.td;
    tap(this.bnClose, () => this.close());
    this.lb1.text = str('lbTournamentLb1', getConst('COMPETITION_TIME_LIMIT', 0) / MINUTE);
    this.lb2.text = str('lbTournamentLb2', matchNum);
    this.lb3.text = str('lbTournamentLb3', winTimes);
    this.lb4.text = str('lbTournamentLb4', upScore);
  }
}
