/**
 * The ranking of the camp war: each of its grades has a board, and the player sees that of his own.
 *
 * @namespace campaign
 */
import type { Activity } from '#activity/model/activity';
import { row } from '#engine/skins/skinned';
import { getBattlefield } from '#modes/hub/acts';
import { showBoard, WidgetOpenServerListCom } from './widgetOpenServerListCom.ts';
import { WidgetOpenServerRankItem } from './widgetOpenServerRankItem.ts';

interface Grade {
  grade: number;
  board: string;
}

/**
 * The order matters: grade 1 takes the first board of the activity's settings, grade 3 the third.
 */
const GRADES = [1, 2, 3];
/** The strip below the list is gone. */
const MORE_HEIGHT = 37;

/** @namespace global */
export class WidgetOpenServerBattlefield extends row<Grade>()('WidgetOpenServerBattlefield') {
  constructor() {
    super();
    this.ls.itemRenderer = WidgetOpenServerRankItem;
  }

  override dataChanged(): void {
    const { data } = this;
    const { grade, board } = data;
    this.imIcon.source = `JJC-PMBiaoQ${grade}_png`;
    // The titles are numbered the other way round from the grades: grade 1 takes WR03, grade 3
    // takes WR01.
    this.imTitle.source = `KFJS2-GJZC-WR0${GRADES.length + 1 - grade}_png`;
    // The row counts as another's grade until the player's own is known, and stays so if the war
    // is not open.
    this.currentState = 'other';
    const battlefield = getBattlefield();
    if (!battlefield?.open.value) return;
    battlefield.getGrade((own) => {
      // The grade may arrive late. By then the row may be gone or hold another grade, and writing
      // the board into it would show the wrong places.
      if (own !== grade || this.destroyed || this.data !== data) return;
      this.currentState = 'my';
      showBoard(this, board);
    });
  }
}

export class WidgetOpenServerBattlefieldGroup extends WidgetOpenServerListCom {
  constructor(activity: Activity) {
    super(activity);
    this.imBottom.visible = false;
    // The list reaches down over the space of the hidden strip: a bottom of 10 becomes -27, and an
    // unset one counts as 0.
    this.sc.bottom = Number(this.sc.bottom ?? 0) - MORE_HEIGHT;
    const boards = [activity.cdata.customCfg?.board ?? []].flat();
    this.ls.itemRenderer = WidgetOpenServerBattlefield;
    this.ls.data = GRADES.map((grade): Grade => ({ grade, board: boards[grade - 1] }));
  }
}
