/**
 * Who has won which captive over.
 *
 * @namespace interior
 */
import { network } from '#net/network';
import { route } from '#net/route';
import { logRows, type ServerLog } from '#ui/common/serverLog';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { CaptureLogItem } from './captureLogItem.ts';

export class PanelCaptureLog extends panel('PanelCaptureLog', { zOrder: Z.FLOAT }) {
  override onCreate(): void {
    // Shown until the answer comes, and kept if the request fails.
    this.currentState = 'empty';
    network.request(route.queryHistoryPoach, {}, ({ code, historyPoachInfo = {} }) => {
      // The panel may have been closed while the request was out, so it is filled only if it is
      // still on stage. An answer without a log counts as an empty one.
      if (!code && this.onStage) this.show(historyPoachInfo);
    });
  }

  protected show(history: ServerLog): void {
    const rows = logRows(history, 'captureLog');
    this.currentState = rows.length ? 'normal' : 'empty';
    this.lsCom.itemRenderer = CaptureLogItem;
    this.lsCom.data = rows;
  }
}
