/** @namespace maze */
import { toCity } from '#battle/view/toCity';
import { kuser } from '#framework/kuser';
import { str, str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { withNote } from '#ui/texts/withNote';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { Board } from './cellView.ts';
import { type EventState, pairsOf, runOf } from './records.ts';

/** A teacher whom the wanderer has met: he rewards a deed that has to be done elsewhere. */
export class PanelMazeMentor extends panel('PanelMazeMentor') {
  /**
   * Looked up once, when the panel is made. It is undefined if there is no run or the run has no
   * event under that key.
   */
  private readonly event: EventState | undefined;

  constructor(
    ts: number,
    private readonly board: Board,
  ) {
    super();
    this.event = runOf(kuser.remote.data.maze)?.events[ts];
  }

  override onCreate(): void {
    const { lsReward, lbCondition, lbGoto, bnClaim, bnAfter } = this;
    const { questId = 0, resources } = this.event ?? {};
    const { desc, count, goto } = table.get('questMaze', questId);
    // The first entry of the quest's record is the progress; a quest without a record stands at 0.
    const progress = kuser.remote.fetch(`questMaze.${questId}.0`, 0);
    // A count of 0 in the table hands the goal over to the player's record, under `v`.
    const goal = count || kuser.remote.fetch(`questMaze.${questId}.v`, 0);
    // Judged once, as the panel opens: progress made later does not swap the buttons. A goal of 0
    // is met from the start.
    const isMet = progress >= goal;
    for (const button of [this.bnClose, bnAfter]) tap(button, this.close, this);
    tap(bnClaim, () => this.claim(questId));
    lsReward.itemRenderer = WidgetItemExReward2;
    lsReward.data = pairsOf(resources);
    tellOfItems(lsReward);
    // With 3 of 5 done the note reads "(3/5)"; without a goal the description stands alone.
    str_ts(lbCondition, undefined, goal ? withNote(desc, `(${progress}/${goal})`) : desc);
    bnClaim.visible = isMet;
    bnAfter.visible = !isMet;
    // The link needs both an unmet goal and a place to go, so the cast of goto below holds
    // whenever it can be seen.
    lbGoto.visible = !isMet && !!goto;
    lbGoto.runs = [{ text: str('lbGotoClearMission'), style: { underline: true } }];
    // The forward runs as the callback of toCity, after the maze has been left for the city.
    tap(lbGoto, () => toCity(() => doForward(goto as number)));
  }

  private claim(id: number): void {
    requestOnce(route.mazeClaimQuest, { id }, ({ code }) => {
      // A refused claim leaves the panel open to try again; after a successful one the board is
      // told before the panel closes.
      if (code || this.destroyed) return;
      this.board.showEvent();
      this.close();
    });
  }
}
