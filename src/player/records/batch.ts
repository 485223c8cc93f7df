import { attempt } from '#net/attempt';

export type Key = string | number;

/** Keys that are fetched together, and whoever waits for them. */
export class Batch {
  readonly keys: Key[] = [];
  readonly callbacks: (() => unknown)[] = [];
  openedAt = 0;
  timer?: number;
  isSettled = false;
  /** itself too, when it has keys */
  private readonly awaited = new Set<Batch>();
  private readonly dependents = new Set<Batch>();

  get isWaiting(): boolean {
    return this.awaited.size > 0;
  }

  waitFor(other: Batch): void {
    this.awaited.add(other);
    other.dependents.add(this);
  }

  /** Its keys have arrived, or never will. Who waits for nothing else is called. */
  settle(): void {
    this.isSettled = true;
    for (const batch of this.dependents) {
      batch.awaited.delete(this);
      if (!batch.isWaiting) for (const call of batch.callbacks.splice(0)) attempt(call);
    }
  }
}
