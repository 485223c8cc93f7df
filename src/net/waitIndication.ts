import { clock } from '#engine/clock';
import { def } from '#framework/def';
import { showLoad } from './ports.ts';

/** Tells the player that the server is slow. All requests share one delay, which each new one starts afresh. */
export class WaitIndication {
  private delay?: number;
  /** how often it was raised and not taken down yet */
  private shown = 0;

  onRequest(): void {
    clock.clearTimer(this.delay);
    this.delay = clock.setTimeout(this.show, this, def.NETWORK_TIME_DELAY);
  }

  onReply(): void {
    if (this.delay !== undefined) this.stopDelay();
    else if (this.shown) this.hide();
  }

  /** Nobody waits any more. */
  end(): void {
    this.stopDelay();
    while (this.shown) this.hide();
  }

  private show(): void {
    this.delay = undefined;
    this.shown++;
    showLoad(true);
  }

  private hide(): void {
    this.shown--;
    showLoad(false);
  }

  private stopDelay(): void {
    clock.clearTimer(this.delay);
    this.delay = undefined;
  }
}
