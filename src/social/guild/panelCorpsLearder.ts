/** @namespace corps */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { MemberRow } from './memberRows.ts';

/** A member would lead the guild. No vote is sent: whatever the player thinks of him, the panel only closes. */
export class PanelCorpsLearder extends panel('PanelCorpsLearder', { zOrder: Z.FRONT }) {
  /**
   * The end is a moment in server time, in milliseconds, not a duration.
   */
  constructor(
    private readonly member: MemberRow,
    private readonly endTime: number,
  ) {
    super();
  }

  override onCreate(): void {
    const { member } = this;
    this.panelWidget.setContent(member);
    // The name is taken from the guild's own record; if that or the member is missing, the text is
    // built with an empty name.
    this.lbText.text = str('lbCorpsLearderText', kuser.corps.cda?.members?.[member.uid]?.nickName ?? '');
    for (const button of [this.btnYes, this.btnNo]) tap(button, () => this.close());
    this.setInterval(this.showTime, this, OneSecond);
    // The interval first fires after a second, so the time is shown once by hand.
    this.showTime();
  }

  private showTime(): void {
    const left = this.endTime - getServerTime();
    // With a second or less to go, and also after the end, it shows zeros: 900 ms left already
    // reads 00:00:00, and a negative rest never reaches the formatter.
    this.lbTimeText.text = left > OneSecond ? str('lbOutTime', duration2dhms(left)) : '00:00:00';
  }
}
