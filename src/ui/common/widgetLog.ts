/** @namespace com */
import { row } from '#engine/skins/skinned';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { time2minute2 } from '#framework/time/dates';
import type { LogRow } from './serverLog.ts';

/** A line of a server's log: a date, or an entry. */
export class WidgetLog extends row<LogRow>()('WidgetLog') {
  /**
   * A row without a type is a date and fills only the date label. The strKey of an entry is either
   * the key of a row in the str table, filled in with msg, or plain text that is shown as it
   * stands.
   */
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
