/** @namespace rank */
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { BoardRow } from '#player/boards/boardRow';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { BoardTab } from './boardTab.ts';

/** The line of stages that a board counts. */
const lineOf = (board?: string): 1 | 2 => (board === 'stage2' ? 2 : 1);

/** Whoever has passed the last stage stands behind it. */
function placeOf(line: 1 | 2, id: number): { stage: string; state: string } {
  // An id may lie one past the last row. If a line ends at 50, id 51 finds no row and falls back
  // to 50, while 52 finds neither and gives blanks.
  const row = table.getFromGroup('stage', line, id, null) ?? table.getFromGroup('stage', line, id - 1, null);
  if (!row) return { stage: '', state: '' };
  return { stage: row.name, state: `(${table.getFromGroup('state', line, row.state).name})` };
}

/** English has a blank behind a bracket. */
const inOne = ({ stage, state }: ReturnType<typeof placeOf>): string =>
  stage && pub.isLongLauage ? `${state} ${stage}` : state + stage;

/**
 * Merged with the class below to type its skin parts; keys that `BoardRow` has are left out so
 * that the two don't clash.
 */
export interface WidgetRankStage extends Omit<Parts<'WidgetRankStage'>, keyof BoardRow> {}

/** @namespace global */
export class WidgetRankStage extends BoardRow {
  constructor() {
    super('WidgetRankStage');
  }

  protected override showScore({ val, board }: Ladder): void {
    // A row learns its line from its own entry. An empty, zero or non-numeric `val` counts as
    // stage 1.
    const { stage, state } = placeOf(lineOf(board), Number(val) || 1);
    this.lbScore.text = stage;
    this.lbState.text = state;
  }
}

export class TabRankStage extends BoardTab {
  constructor(board: LeaderBoard) {
    super('TabRankStage', board, WidgetRankStage);
  }

  /**
   * Takes no entry: the stage comes from the player's own record, under a different key for each
   * line, with 1 as the fallback.
   */
  protected override showOwn(): void {
    const line = lineOf(this.board.board);
    const id = kuser.remote.fetch(line === 1 ? 'stage.stageId' : 'stage2.stageId', 1);
    this.lbDataName.text = inOne(placeOf(line, id));
    this.lbData.text = '';
  }

  protected override showScore({ val }: Ladder): void {
    this.lbScore.text = inOne(placeOf(lineOf(this.board.board), Number(val)));
  }
}
