/** @namespace battlefield */
import { code } from '#framework/code';
import { getServerTime } from '#framework/time/serverTime';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tapAloud } from '#ui/tap';
import type { BattlefieldAct } from './battlefieldAct.ts';

/**
 * Offers three groups and opens the battlefield only from the one that matches the player's grade.
 * The grade arrives through a callback, so the marks start hidden and the groups get their tap
 * handlers only then. A timer set on creation closes the panel when the act ends.
 */
const FIGHTS_ELSEWHERE = 21_724;

/** Three wars, for the strong, the stronger and the strongest. He enters his own. */
export class PanelBattlefield3grade extends panel('PanelBattlefield3grade', { tapOutsideClose: true }) {
  constructor(private readonly act: BattlefieldAct) {
    super();
  }

  override onCreate(): void {
    const { act, gp1, gp2, gp3, gpbl1, gpbl2, gpbl3 } = this;
    const marks = [gpbl1, gpbl2, gpbl3];
    for (const mark of marks) mark.visible = false;
    act.getGrade((grade) => {
      if (this.destroyed) return;
      marks.forEach((mark, i) => {
        // Grades count from 1 and the array from 0, so grade 2 shows gpbl2 and gp2 becomes the way
        // in.
        mark.visible = grade === i + 1;
      });
      [gp1, gp2, gp3].forEach((group, i) => {
        tapAloud(group, () => (grade === i + 1 ? act.openPanel() : showMessage(FIGHTS_ELSEWHERE)));
      });
    });
    const rest = act.endTime - getServerTime();
    if (rest > 0) this.setTimeout(this.onEnd, this, rest);
  }

  private onEnd(): void {
    this.closeAll();
    showMessage(code.ACTIVITY_END);
  }
}
