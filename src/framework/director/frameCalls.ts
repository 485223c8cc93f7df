/**
 * Counts queued calls down by one on each onFrame and runs those that reach zero.
 */
interface FrameCall {
  frame: number;
  call: () => unknown;
  self: unknown;
}

/** Calls that wait for a number of rendered frames. */
export class FrameCalls {
  private waiting: FrameCall[] = [];

  add(frame: number, call: () => unknown, self?: unknown): void {
    this.waiting.push({ frame, call, self });
  }

  onFrame(): void {
    const waiting = this.waiting;
    if (!waiting.length) return;
    for (const entry of waiting) entry.frame--;
    // Replaced before the calls run, so one that they add waits for a later frame.
    this.waiting = waiting.filter((entry) => entry.frame > 0);
    for (const { frame, call, self } of waiting) if (frame <= 0) call.call(self);
  }
}
