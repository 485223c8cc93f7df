/** @namespace rank */
import { str } from '#framework/strings';
import { BoardRow } from './boardRow.ts';
import type { Ladder } from './leaderBoard.ts';

/** With which everybody begins. */
const BEGIN = 1000;

/** The text that shows points, and how many there are. */
export const pointsOf = ({ val, vstrid = 'lbNumOneScore' }: Ladder): string => str(vstrid, val || BEGIN);

/** A row of any board that counts in points; an entry may bring the text for them. */
export class WidgetRankRunicRob extends BoardRow {
  constructor() {
    super('WidgetRankRunicRob');
  }

  protected override get place(): number {
    return this.data?.pos ?? super.place;
  }

  protected override showScore(entry: Ladder): void {
    this.lbScore.text = pointsOf(entry);
  }
}
