/** @namespace hdun */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import type { Ladder } from '#player/boards/leaderBoard';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { SummitBoard, SummitRow } from '../summit/summitBoard.ts';
import type { Line } from './rows.ts';

/** Who has most stars on a line of the campaign. */
export class PanelHdBoard extends panel('PanelHdBoard', { zOrder: Z.FRONT }, SummitBoard) {
  /**
   * The line picks the board: 1 reads `historyDungeonBoard1`, 2 reads `historyDungeonBoard2`.
   */
  constructor(type: Line) {
    super();
    this.board = kuser[`historyDungeonBoard${type}`];
  }

  override onCreate(): void {
    // Set before the base creates its content, so that rows made there are already of this kind.
    this.lsData.itemRenderer = WidgetHdBoard;
    super.onCreate();
  }

  /**
   * Without an entry of his own the player has 0 stars and a text in place of his rank.
   */
  protected override showOwn(own: Ladder | undefined): void {
    this.lbMyNum.text = String(own?.val ?? 0);
    this.lbMyOrder.text = own ? String(own.pos) : str('lbNoRankRecord1');
  }

  /**
   * An empty board leaves the field blank.
   */
  protected override showScore(first: Ladder | undefined): void {
    this.blFirst.text = first ? String(first.val) : '';
  }
}

export class WidgetHdBoard extends SummitRow {
  constructor() {
    super('WidgetHdBoard');
  }

  protected override scoreOf({ val }: Ladder): string {
    return String(val);
  }
}
