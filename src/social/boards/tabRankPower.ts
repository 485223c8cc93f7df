/** @namespace rank */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { BoardRow } from '#player/boards/boardRow';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { BoardTab } from './boardTab.ts';

/**
 * The value of an entry is untyped, hence Number before it is shortened; 99 stays "99", while
 * 120,000 becomes "12万".
 */
const powerOf = ({ val }: Ladder): string => num2str(Number(val));

/** @namespace global */
export class WidgetRankPower extends BoardRow {
  constructor() {
    super('WidgetRankPower');
  }

  protected override showScore(entry: Ladder): void {
    this.lbScore.text = powerOf(entry);
  }
}

export class TabRankPower extends BoardTab {
  constructor(board: LeaderBoard) {
    super('TabRankPower', board, WidgetRankPower);
  }

  /**
   * The number is his present power and not the one in the entry, which may differ. The entry only
   * decides whether the number is put into the text 'rankMyVal' or stands alone.
   */
  protected override showOwn(entry?: Ladder): void {
    const power = num2str(kuser.remote.fetch('mainPowerClient', 0));
    this.lbDataName.text = str('rankMyPower', '');
    this.lbData.text = entry ? str('rankMyVal', power) : power;
  }

  protected override showScore(first: Ladder): void {
    this.lbScore.text = powerOf(first);
  }
}
