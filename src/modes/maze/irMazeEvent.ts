/** @namespace maze */
import { row } from '#engine/skins/skinned';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneMinute, OneSecond } from '#framework/time/serverTime';
import { ViewAgent } from '#ui/viewAgent';
import { boardAround } from './cellView.ts';
import type { EventRow } from './encounters.ts';
import { Encounter } from './rows.ts';

/**
 * With less than this left, the time changes its colour.
 */
const SOON = 5 * OneMinute;
const [CALM, HURRY] = [0xd3d0c9, 0xcc4704];

/** A pedlar or a teacher who waits, and how long he still does. */
export class IrMazeEvent extends row<EventRow>()('IrMazeEvent') {
  private readonly agent = new ViewAgent(this);
  private timer?: number;

  override dataChanged(): void {
    this.imIcon.source = this.data.type === Encounter.MENTOR ? 'icon-book_png' : 'icon-shop_png';
    // The row can get new data while it counts; without this the former interval would run on
    // beside the new one.
    this.agent.clearInterval(this.timer);
    this.timer = this.agent.setInterval(this.countDown, this, OneSecond);
    // Shows the time at once, not only after the first second.
    this.countDown();
  }

  private countDown(): void {
    const rest = this.data.time - getServerTime();
    // At exactly 0 the row still stands, just as openEventsOf keeps an event until its end has
    // passed. After that the board is asked to show its events anew.
    if (rest < 0) {
      boardAround(this).showEvent();
      return;
    }
    this.lbTime.text = duration2hhmmss(rest);
    this.lbTime.textColor = rest < SOON ? HURRY : CALM;
  }
}
