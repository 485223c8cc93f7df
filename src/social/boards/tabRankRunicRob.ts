import { str } from '#framework/strings';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { BoardRow } from './boardRow.ts';
import { BoardTab } from './boardTab.ts';

/** With which everybody begins. */
const BEGIN = 1000;
const SCORE = 'lbNumOneScore';

const scoreOf = ({ val }: Ladder) => val || BEGIN;

/** A row of any board that counts in points; an entry may bring the text for them. */
export class WidgetRankRunicRob extends BoardRow {
  constructor() {
    super('WidgetRankRunicRob');
  }

  protected override get place(): number {
    return this.data?.pos ?? super.place;
  }

  protected override showScore(entry: Ladder): void {
    this.lbScore.text = str(entry.vstrid ?? SCORE, scoreOf(entry));
  }
}

/** A training ladder. */
export class TabRankRunicRob extends BoardTab {
  constructor(board: LeaderBoard) {
    super('TabRankRunicRob', board, WidgetRankRunicRob);
  }

  protected override showOwn(entry?: Ladder): void {
    this.lbDataName.text = '';
    this.lbData.text = entry ? str(SCORE, scoreOf(entry)) : '';
  }

  protected override showScore(first: Ladder): void {
    this.lbScore.text = str(SCORE, scoreOf(first));
  }
}
