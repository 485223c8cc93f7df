/**
 * Who has won which captive over.
 *
 * @namespace interior
 */
import { network } from '#net/network';
import { route } from '#net/route';
import { logRows } from '#ui/common/serverLog';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { CaptureLogItem } from './captureLogItem.ts';

export class PanelCaptureLog extends panel('PanelCaptureLog', { zOrder: Z.FLOAT }) {
  override onCreate(): void {
    this.lsCom.itemRenderer = CaptureLogItem;
    this.currentState = 'empty';
    network.request(route.queryHistoryPoach, {}, ({ code, historyPoachInfo = {} }) => {
      if (code || !this.onStage) return;
      const rows = logRows(historyPoachInfo, 'captureLog');
      this.currentState = rows.length ? 'normal' : 'empty';
      this.lsCom.data = rows;
    });
  }
}
