/** @namespace com */
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { Z } from '../layers.ts';
import { panel } from '../panel.ts';
import { fetchLog, logRows, type ServerLog } from './serverLog.ts';
import { WidgetLog } from './widgetLog.ts';

/** A log that the server keeps, day by day. */
export class PanelLog2 extends panel('PanelLog2', { zOrder: Z.FLOAT }) {
  constructor(
    private readonly logKey: string,
    private readonly strKey: string,
    private readonly title = str('lbCorpsChatName'),
  ) {
    super();
  }

  /**
   * Asks for the log last, because a filled fetchLog may answer at once and show then needs the
   * renderer in place. Without an answer, show never runs.
   */
  override onCreate(): void {
    this.lsCom.itemRenderer = WidgetLog;
    this.lbTitle.text = this.title;
    this.lbEmpty.text = getCStr('lbLogEmpty', '');
    fetchLog(this.logKey, (log) => this.show(log));
  }

  private show(log: ServerLog): void {
    // Date rows exist only beside entries, so no rows means that the log itself is empty.
    const rows = logRows(log, this.strKey);
    this.gpEmpty.visible = !rows.length;
    this.lsCom.data = rows;
  }
}
