import { steadyClock } from '#engine/clock';
import { def } from '#framework/def';
import { OneSecond } from '#framework/time/serverTime';
import type { Waiters } from './waiters.ts';

/** Tells the player that the server is slow. All requests share one delay, which each new one starts afresh. */
export class WaitIndication {
  private _delayTimer?: number;
  /** how often it was raised and not taken down yet */
  private _showLoad = 0;
  /** what a reply may still take; for ever while nobody waits */
  private timeLeft = Number.POSITIVE_INFINITY;

  constructor(private readonly waiters: Waiters) {}

  onRequest(): void {
    this.timeLeft = def.NETWORK_TIME_OUT;
    steadyClock.clearTimer(this._delayTimer);
    this._delayTimer = steadyClock.setTimeout(this.show, this, def.NETWORK_TIME_DELAY);
  }

  onReply(): void {
    this.timeLeft = Number.POSITIVE_INFINITY;
    if (this._delayTimer !== undefined) this.stopDelay();
    else if (this._showLoad) this.hide();
  }

  /** Nobody waits any more. */
  end(): void {
    this.timeLeft = Number.POSITIVE_INFINITY;
    this.stopDelay();
    while (this._showLoad) this.hide();
  }

  /** A second has passed. True when the reply has become too late. */
  tick(): boolean {
    this.timeLeft -= OneSecond;
    if (this.timeLeft > 0) return false;
    this.timeLeft = Number.POSITIVE_INFINITY;
    return true;
  }

  private show(): void {
    this._delayTimer = undefined;
    this._showLoad++;
    this.waiters.add();
  }

  private hide(): void {
    this._showLoad--;
    this.waiters.remove();
  }

  private stopDelay(): void {
    steadyClock.clearTimer(this._delayTimer);
    this._delayTimer = undefined;
  }
}
