interface Timeout {
  id: number;
  due: number;
  call(): unknown;
}

/** Timeouts on the ticks of a record. */
export class TickTimeouts {
  private pending: Timeout[] = [];
  private lastId = 0;

  add(due: number, call: () => unknown): number {
    this.pending.push({ id: ++this.lastId, due, call });
    return this.lastId;
  }

  remove(id: number | undefined): void {
    this.pending = this.pending.filter((timeout) => timeout.id !== id);
  }

  clear(): void {
    this.pending = [];
  }

  /** Calls what is due, the earliest first. What they add waits for the next time; what they remove is not called. */
  run(tick: number, attempt: (call: () => unknown) => void): void {
    const due = this.pending.filter((timeout) => timeout.due <= tick).sort((a, b) => a.due - b.due || a.id - b.id);
    for (const timeout of due) {
      if (!this.pending.includes(timeout)) continue;
      this.remove(timeout.id);
      attempt(timeout.call);
    }
  }
}
