import { clock } from '#engine/clock';
import { attempt } from '#net/attempt';

/** Calls that wait for the end of the frame, when a burst of changes is over. */
export class LaterCalls {
  private calls: (() => unknown)[] = [];

  push(call: () => unknown): void {
    if (!this.calls.length) clock.callLater(this.run, this);
    this.calls.push(call);
  }

  clear(): void {
    this.calls = [];
  }

  /** What is added meanwhile waits for the next frame. */
  private run(): void {
    const calls = this.calls;
    this.calls = [];
    for (const call of calls) attempt(call);
  }
}
