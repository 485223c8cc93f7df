/** @namespace rank */
import type { Image } from '#engine/display/image';
import type { Parts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { BoardRow } from '#player/boards/boardRow';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { getMilitary, getMilitaryName } from '#ui/pictures/playerImages';
import { BoardTab } from './boardTab.ts';

/**
 * Takes icon and name from one number, so they can't disagree. The list rows, the tab's
 * `showScore` and the player's own line come through here.
 */
function showTitle(icon: Image, label: Label, title: number): void {
  icon.source = getMilitary(title);
  label.text = getMilitaryName(title);
}

export interface WidgetRankTitle extends Omit<Parts<'WidgetRankTitle'>, keyof BoardRow> {}

/** @namespace global */
export class WidgetRankTitle extends BoardRow {
  constructor() {
    super('WidgetRankTitle');
  }

  protected override showScore({ val }: Ladder): void {
    showTitle(this.imTitle, this.lbScore, Number(val));
  }
}

/**
 * Merging with the class gives it the skin's parts, such as `imMyTitle`, without declaring fields;
 * what `BoardTab` has already is left out.
 */
export interface TabRankTitle extends Omit<Parts<'TabRankTitle'>, keyof BoardTab> {}

export class TabRankTitle extends BoardTab {
  constructor(board: LeaderBoard) {
    super('TabRankTitle', board, WidgetRankTitle);
  }

  /**
   * Reads the player's own record and not an entry of the board, so his title is shown whether he
   * is ranked or not.
   */
  protected override showOwn(): void {
    this.lbDataName.text = '';
    showTitle(this.imMyTitle, this.lbData, kuser.remote.fetch('title', 1));
  }

  protected override showScore({ val }: Ladder): void {
    showTitle(this.imTitle, this.lbScore, Number(val));
  }
}
