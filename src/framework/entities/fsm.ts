/** @namespace kstd */
import { Entity } from './entity.ts';

type Handler = (...args: unknown[]) => unknown;

/**
 * An entity that is always in one of its named states. For a state `move` a subclass may have the methods `moveBegin`
 * (takes what `toState` is given), `moveUpdate` and `moveEnd`.
 */
export abstract class FSM extends Entity {
  #current?: string;
  #next?: { name: string; args: unknown[] };
  #updateState?: Handler;

  get state(): string | undefined {
    return this.#current;
  }

  /** At once until the entity is created; from then on at the end of the update, where the last call counts. */
  toState(name: string, ...args: unknown[]): void {
    if (this.isStart) this.#next = { name, args };
    else this.#enter(name, args);
  }

  protected override onUpdate(): void {
    this.#updateState?.call(this);
    if (!this.#next) return;
    if (this.#current !== undefined) this.#handler(this.#current, 'End')?.call(this);
    const { name, args } = this.#next;
    this.#next = undefined;
    this.#enter(name, args);
  }

  #enter(name: string, args: unknown[]): void {
    this.#current = name;
    this.#updateState = this.#handler(name, 'Update');
    this.#handler(name, 'Begin')?.apply(this, args); // it may go on to another state
  }

  #handler(state: string, moment: 'Begin' | 'Update' | 'End'): Handler | undefined {
    return (this as unknown as Record<string, Handler | undefined>)[state + moment];
  }
}
