import { code } from '#framework/code';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { network } from '../network.ts';
import type { Answer } from '../reply.ts';
import type { TimerSlot } from './timerSlot.ts';

/** Before the first try, and after each one that failed. */
const INTERVAL = 3000;
const TRIES = 10;

/** Gets a lost connection back by itself, while the player waits. */
export class Recovery {
  private isRunning = false;
  private _autoReconnCounter = 0;

  constructor(
    private readonly slot: TimerSlot,
    private readonly reconnect: (done: Answer) => void,
    /** somebody else tries already */
    private readonly isBusy: () => boolean,
  ) {}

  start(): void {
    if (!this.isRunning) network.waiters.add();
    this.isRunning = true;
    this._autoReconnCounter = 0;
    this.slot.set(INTERVAL, () => this.autoReconn());
  }

  /** The connection is back, or nobody needs it any more. */
  stop(): void {
    if (!this.isRunning) return;
    this.isRunning = false;
    this.slot.clear();
    network.waiters.remove();
  }

  private autoReconn(): void {
    if (this._autoReconnCounter === TRIES) {
      this.stop();
      dispatchEvent(evtd.ERROR, code.AUTO_RECONN_FAIL);
      return;
    }
    this._autoReconnCounter++;
    this.reconnect((reply) => {
      if (!reply.code) this.stop();
      else if (this.isRunning && !this.isBusy()) this.slot.set(INTERVAL, () => this.autoReconn());
    });
  }
}
