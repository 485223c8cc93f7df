/** @namespace com */
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { tap } from '../tap.ts';
import { PanelLog2 } from './panelLog2.ts';
import { fetchLog, newestEntry } from './serverLog.ts';

/** The newest entry of a server's log; its button opens the whole log. */
export class LogComEntry2 extends widget('LogComEntry') {
  private logKey = '';
  private strKey = '';
  private title: string | undefined;

  constructor() {
    super();
    this.lbLog.text = '';
    tap(this.bnLog, this.open, this);
  }

  /**
   * Keeps all three values for the later open, then fills the label from the newest entry. The
   * label stays as it was while no log has come, when the log has no entries, or when table "str"
   * has no row for strKey.
   */
  initData(logKey: string, strKey: string, title = str('lbCorpsChatName')): void {
    Object.assign(this, { logKey, strKey, title });
    fetchLog(logKey, (log) => {
      const entry = newestEntry(log, strKey);
      if (entry && table.get('str', strKey, null)) str_t(this.lbLog, strKey, entry.msg);
    });
  }

  private open(): void {
    // A title still undefined makes PanelLog2 use its own default.
    director.scene.push(new PanelLog2(this.logKey, this.strKey, this.title));
  }
}
