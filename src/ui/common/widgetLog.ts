/** @namespace com */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { time2minute2 } from '#framework/time/dates';
import type { LogRow } from './serverLog.ts';

export interface WidgetLog extends Parts<'WidgetLog'> {}

/** A line of a server's log: a date, or an entry. */
export class WidgetLog extends ItemRenderer<LogRow> {
  constructor() {
    super('WidgetLog');
  }

  override dataChanged(): void {
    const { data } = this;
    this.currentState = data.type ? 'entry' : 'date';
    if (!data.type) {
      this.lbDate.text = data.date;
      return;
    }
    this.lbTime.text = time2minute2(data.time);
    if (table.get('str', data.strKey, null)) str_t(this.lbLog, data.strKey, data.msg);
    else this.lbLog.text = data.strKey;
  }
}
