/** @namespace rank */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { BoardRow } from '#player/boards/boardRow';
import type { LeaderBoard } from '#player/boards/leaderBoard';
import type { UserBasic } from '#player/records/playerRecords';
import { getPower } from '#ui/rows/players';
import { BoardTab } from './boardTab.ts';

/** One fights there with two teams. */
const hasTwoTeams = (board?: string): boolean => board === 'gladiator2';

/**
 * The arena counts places, so everybody shows his power, which his card tells.
 *
 * @namespace global
 */
export class WidgetRankGladiator extends BoardRow {
  constructor() {
    // Borrows the skin of the power board, whose score label takes the power from the card.
    super('WidgetRankPower');
  }

  /**
   * Empties the label, so that no earlier number stands there until the card arrives.
   */
  protected override showScore(): void {
    this.lbScore.text = '';
  }

  protected override showCard(card: UserBasic): void {
    super.showCard(card);
    // The board's key was written on the entry by BoardTab.showPlaces; for 'gladiator2' the power
    // of two teams is asked for.
    this.lbScore.text = num2str(getPower(card, hasTwoTeams(this.data?.board)));
  }
}

export class TabRankGladiator extends BoardTab {
  constructor(board: LeaderBoard) {
    super('TabRankPower', board, WidgetRankGladiator);
  }

  /**
   * Takes no entry, as his power is shown with or without a place. The key 'gladiator2' reads
   * power2team, any other mainPowerClient.
   */
  protected override showOwn(): void {
    this.lbDataName.text = str('rankMyPower', '');
    const path = hasTwoTeams(this.board.board) ? 'power2team' : 'mainPowerClient';
    this.lbData.text = num2str(kuser.remote.fetch(path, 0));
  }

  protected override showScore(): void {
    this.lbScore.text = '';
  }

  /**
   * The base fills avatar, name and figure first, then the score that showScore left empty is
   * written.
   */
  protected override showCard(card: UserBasic): void {
    super.showCard(card);
    this.lbScore.text = num2str(getPower(card, hasTwoTeams(this.board.board)));
  }
}
