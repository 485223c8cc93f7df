/** @namespace com */
import type { Parts } from '#engine/skins/parts';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { ScaleMode, Z } from '../layers.ts';
import { tap } from '../tap.ts';
import { View } from '../view.ts';
import { fetchLog, logRows, type ServerLog } from './serverLog.ts';
import { WidgetLog } from './widgetLog.ts';

export interface PanelLog2 extends Parts<'PanelLog2'> {}

/** A log that the server keeps, day by day. */
export class PanelLog2 extends View {
  constructor(
    private readonly logKey: string,
    private readonly strKey: string,
    private readonly title = str('lbCorpsChatName'),
  ) {
    super({ skin: 'PanelLog2', zOrder: Z.FLOAT, mask: true, scaleMode: ScaleMode.AUTO });
  }

  override onCreate(): void {
    tap(this.bnClose, this.close, this);
    this.lsCom.itemRenderer = WidgetLog;
    this.lbTitle.text = this.title;
    this.lbEmpty.text = getCStr('lbLogEmpty', '');
    fetchLog(this.logKey, (log) => this.show(log));
  }

  private show(log: ServerLog): void {
    const rows = logRows(log, this.strKey);
    this.gpEmpty.visible = !rows.length;
    this.lsCom.data = rows;
  }
}
