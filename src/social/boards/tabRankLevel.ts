/** @namespace rank */

import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { BoardRow } from '#player/boards/boardRow';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { tap } from '#ui/tap';
import { BoardTab } from './boardTab.ts';

/**
 * English shows the bare number, 30 as "30"; other languages put it into the text 'lbLevel'.
 */
const levelOf = ({ val }: Ladder): string => (pub.language === 'en' ? String(val) : str('lbLevel', val));

/** @namespace global */
export class WidgetRankLevel extends BoardRow {
  constructor() {
    super('WidgetRankLevel');
  }

  protected override showScore(entry: Ladder): void {
    this.lbScore.text = levelOf(entry);
  }
}

export interface TabRankLevel extends Omit<Parts<'TabRankLevel'>, keyof BoardTab> {}

/** Here the player can also worship on all boards at once. */
export class TabRankLevel extends BoardTab {
  constructor(board: LeaderBoard) {
    super('TabRankLevel', board, WidgetRankLevel);
    // The list is read at the tap, so boards worshipped since the page was opened are left out.
    // While a request is under way, requestOnce sends no second one.
    tap(this.bn1click, () => requestOnce(route.worship, { boards: kuser.rankBoardMgr.dsBoards.value }));
  }

  override onCreate(): void {
    super.onCreate();
    // Goes off once no board is left. The list follows the record of worships, so the button
    // changes when that record does and not at the tap.
    this.agent.bind(kuser.rankBoardMgr.dsBoards, this.bn1click, 'enabled', (boards) => boards.length > 0);
  }

  /**
   * The level comes from the player's own data, so it is shown even when he has no place on the
   * board.
   */
  protected override showOwn(): void {
    this.lbDataName.text = str('rankMyLevel');
    this.lbData.text = str('rankMyVal', str('lbLevel', kuser.remote.fetch('level', 1)));
  }

  protected override showScore(first: Ladder): void {
    this.lbScore.text = levelOf(first);
  }
}
