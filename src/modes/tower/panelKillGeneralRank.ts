/** @namespace killGeneral */
import type { TowerLine } from '#battle/prelude/tower';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import type { Ladder } from '#player/boards/leaderBoard';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { SummitBoard, SummitRow } from '../summit/summitBoard.ts';

/** Who has come highest on a line of the tower. */
export class PanelKillGeneralRank extends panel('PanelKillGeneralRank', { scaleMode: ScaleMode.SCALE }, SummitBoard) {
  constructor(line: TowerLine) {
    super();
    this.board = line === 1 ? kuser.killGeneralBoard1 : kuser.killGeneralBoard2;
  }

  override onCreate(): void {
    this.lsData.itemRenderer = WidgetKillGeneralRank;
    // Emptied before the base class sets up, so that a text which showOwn writes during that call
    // is not wiped afterwards.
    this.lbData.text = this.lbRank.text = '';
    super.onCreate();
  }

  /**
   * Without an entry of his own the player is shown at layer 0, with a text instead of a position.
   */
  protected override showOwn(own: Ladder | undefined): void {
    this.lbData.text = str('lbLayer', own?.val ?? 0);
    this.lbRank.text = own ? str('rankMyRank', own.pos) : str('lbNoRankRecord');
  }

  /**
   * An empty board leaves the score blank, unlike the player's own line, which shows 0.
   */
  protected override showScore(first: Ladder | undefined): void {
    this.lbVal.text = first ? str('lbLayer', first.val) : '';
  }
}

/** @namespace global */
export class WidgetKillGeneralRank extends SummitRow {
  constructor() {
    super('WidgetKillGeneralRank');
  }

  protected override scoreOf({ val }: Ladder): string {
    return str('lbLayer', val);
  }
}
