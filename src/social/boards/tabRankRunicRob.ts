/** @namespace rank */
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { pointsOf, WidgetRankRunicRob } from '#player/boards/widgetRankRunicRob';
import { BoardTab } from './boardTab.ts';

/** A training ladder. */
export class TabRankRunicRob extends BoardTab {
  constructor(board: LeaderBoard) {
    super('TabRankRunicRob', board, WidgetRankRunicRob);
  }

  /**
   * Without an entry the points stay blank instead of reading 0; the name label is blanked either
   * way.
   */
  protected override showOwn(entry?: Ladder): void {
    this.lbDataName.text = '';
    this.lbData.text = entry ? pointsOf(entry) : '';
  }

  /**
   * Uses the same `pointsOf` as the own line, so both write points alike.
   */
  protected override showScore(first: Ladder): void {
    this.lbScore.text = pointsOf(first);
  }
}
