/** @namespace global */
import { row } from '#engine/skins/skinned';
import { str_t } from '#framework/strings';
import { time2second } from '#framework/time/dates';
import type { LogRow } from '#ui/common/serverLog';

interface Capture {
  nickName: string;
  cid: number;
}

/** A line of the capture log, or the date above those of a day. */
export class CaptureLogItem extends row<LogRow>()('WidgetCaptureLogItem') {
  override dataChanged(): void {
    const { data } = this;
    this.gpDate.showing = !data.type;
    this.gpLog.showing = !!data.type;
    if (!data.type) {
      this.lbDate.text = data.date;
      return;
    }
    const { nickName, cid } = data.msg as Capture;
    str_t(this.lbLog, data.strKey, time2second(data.time), nickName, cid);
  }
}
