/** @namespace maze */
import { director } from '#framework/director';
import { deepCopy } from '#framework/helpers/records';
import { kuser } from '#framework/kuser';
import { str_t } from '#framework/strings';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { PanelMazeClearing } from './panelMazeClearing.ts';
import { runOf } from './records.ts';

/**
 * Asks whether to end the run, in one of two ways. With `answers` set, both choices only close the
 * panel and hand BACK or LEAVE to its opener. Otherwise confirming makes the panel ask the server
 * to close the run, and then shows the summary of it.
 */
const [BACK, LEAVE] = [-1, 1];

/** Whether the run shall end. `answers`: who has opened it will see to that. */
export class PanelMazeCloseAlert extends panel('PanelMazeCloseAlert') {
  constructor(private readonly answers = false) {
    super();
  }

  override onCreate(): void {
    str_t(this.lbTx, 'lbMazeCloseTx');
    for (const button of [this.bnClose, this.bnCancel]) tap(button, () => this.answer(BACK));
    tap(this.bnConfirm, () => (this.answers ? this.answer(LEAVE) : this.end()));
  }

  private answer(value: number): void {
    this.setRetVal(value);
    this.close();
  }

  private end(): void {
    // Copied before the request, because the summary needs the layers and progress as they stood
    // while the run was on. Without a run nothing is sent and the question stays.
    const run = deepCopy(runOf(kuser.remote.data.maze));
    if (!run) return;
    requestOnce(route.mazeClose, {}, ({ code }) => {
      // After a refusal the question stays open, so confirming can be tried again.
      if (code || this.destroyed) return;
      this.close();
      director.scene.push(new PanelMazeClearing(run));
    });
  }
}
