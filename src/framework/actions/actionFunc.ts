/** @namespace kstd */
import { Action, type ActionCallback } from './action.ts';

/** Ends the action, at once or later; with an error it has failed. */
export type Done = (failure?: unknown, data?: unknown) => void;

/** Calls a function, which says when it is done. */
export class ActionFunc extends Action {
  constructor(
    private readonly run: (done: Done) => unknown,
    callback?: ActionCallback,
  ) {
    super(callback);
  }

  protected override onStart(): void {
    this.run((failure, data) => this.finish(failure, data));
  }
}

export interface ActionLike {
  start?(done: Done): unknown;
  update?(done: Done): unknown;
  cancel?(): unknown;
  pause?(): unknown;
  resume?(): unknown;
}

/** Makes an action of a plain object. */
export class ActionWrap extends Action {
  readonly #done: Done = (failure, data) => this.finish(failure, data);

  constructor(
    private readonly target: ActionLike,
    callback?: ActionCallback,
  ) {
    super(callback);
    if (target.update) this.onUpdate = () => target.update?.(this.#done);
  }

  protected override onStart(): void {
    this.target.start?.(this.#done);
  }

  protected override onCancel(): void {
    this.target.cancel?.();
  }

  protected override onPause(): void {
    this.target.pause?.();
  }

  protected override onResume(): void {
    this.target.resume?.();
  }
}
