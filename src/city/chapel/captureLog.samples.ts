/*
 * Makes two capture logs to look at: one filled with three captures dated back from the present
 * server time, the other left as PanelCaptureLog makes it.
 */
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { PanelCaptureLog } from './panelCaptureLog.ts';

const [GUOJIA, LVBU, JIANGWEI] = [630_007, 630_031, 630_019];

class Told extends PanelCaptureLog {
  /**
   * Thirty hours back is sure to be an earlier date.
   */
  override onCreate(): void {
    const now = getServerTime();
    this.show({
      [now]: { nickName: '常山子龙', cid: JIANGWEI },
      [now - OneHour / 2]: { nickName: '观沧海之东临碣石', cid: LVBU },
      [now - 30 * OneHour]: { nickName: '听雨楼', cid: GUOJIA },
    });
  }
}

export const captureLog = () => new Told();
export const captureLogEmpty = () => new PanelCaptureLog();
