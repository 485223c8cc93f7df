/** @namespace abattoir */
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { BATTLEFIELD, TOURNAMENT_GEM, TOURNAMENT_RUNE } from './acts.ts';
import './btnWarCollegePlayWay.ts';

/** The hall of contests. */
export class PanelAbattoir extends panel('PanelAbattoir', {
  scaleMode: ScaleMode.FULL_SCREEN,
  zOrder: Z.PANEL,
  mask: false,
  title: 'abattoir',
  bottom: -1,
}) {
  override resize(): void {
    super.resize();
    // A resize can come while the skin has no gpAll yet, so the part is checked first.
    if (this.gpAll) spanScreen(this.gpAll);
  }

  /**
   * Each standard is told its kind just once; lock, dot and time are then its own affair, so the
   * hall needs no refresh.
   */
  override onCreate(): void {
    this.bnTournamentGem.setData(TOURNAMENT_GEM);
    this.bnTournamentRune.setData(TOURNAMENT_RUNE);
    this.bnBattlefield.setData(BATTLEFIELD);
  }
}
