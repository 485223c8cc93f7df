/** @namespace kstd */
import { clock } from '#engine/clock';
import { assert } from '../log.ts';

export enum ActionState {
  PENDING = 0,
  EXECUTE = 1,
  FINISH = 2,
}

export enum ActionResult {
  SUCCESS = 0,
  FAILED = 1,
  CANCELLED_BEFORE_START = 2,
  CANCELLED_BEFORE_FINISH = 3,
}

/** Told once how an action ended: with its data, or with the error when it failed. */
export type ActionCallback = (result: ActionResult, data?: unknown) => unknown;

/** A step that may take many frames. Whoever drives it calls `updateAction` in each frame until that answers true. */
export abstract class Action {
  #state = ActionState.PENDING;
  #result?: ActionResult;
  #data: unknown;
  #isPause = false;
  #callback?: ActionCallback;

  constructor(callback?: ActionCallback) {
    this.#callback = callback;
  }

  protected abstract onStart(): void;
  protected onUpdate?(): void;
  protected onDestroy(): void {}
  protected onPause(): void {}
  protected onResume(): void {}
  protected onCancel(): void {}

  get state(): ActionState {
    return this.#state;
  }

  get result(): ActionResult | undefined {
    return this.#result;
  }

  get data(): unknown {
    return this.#data;
  }

  /** It has something to do in each frame. */
  get isUpdate(): boolean {
    return Boolean(this.onUpdate);
  }

  start(): void {
    assert(this.#state === ActionState.PENDING, 'invalid action state');
    this.#state = ActionState.EXECUTE;
    this.onStart();
  }

  update(): void {
    if (this.#state === ActionState.EXECUTE) this.onUpdate?.();
  }

  /** Ends a running action; with an error it has failed. */
  finish(failure?: unknown, data?: unknown): void {
    if (failure === undefined || failure === null) this.endAs(ActionResult.SUCCESS, data);
    else this.endAs(ActionResult.FAILED, failure);
  }

  /** The callback hears of it only when the action was running. */
  cancel(): void {
    if (this.#state === ActionState.PENDING) {
      this.#result = ActionResult.CANCELLED_BEFORE_START;
      this.#state = ActionState.FINISH;
    } else if (this.#state === ActionState.EXECUTE) {
      this.onCancel();
      this.endAs(ActionResult.CANCELLED_BEFORE_FINISH);
    }
  }

  protected endAs(result: ActionResult, data?: unknown): void {
    if (this.#state !== ActionState.EXECUTE) return;
    this.#state = ActionState.FINISH;
    this.#result = result;
    this.#data = data;
    const callback = this.#callback;
    this.#callback = undefined;
    callback?.(result, data);
  }

  destroy(): void {
    assert(this.#state === ActionState.FINISH, 'invalid action state');
    this.onDestroy();
  }

  /** Tells the hooks; whoever drives the action decides whether it goes on. */
  pause(): void {
    if (this.#isPause) return;
    this.#isPause = true;
    this.onPause();
  }

  resume(): void {
    if (!this.#isPause) return;
    this.#isPause = false;
    this.onResume();
  }

  /** Runs it to its end on the engine's own frames. */
  launch(): void {
    const tick = () => {
      if (updateAction(this)) clock.stopTick(tick);
    };
    clock.startTick(tick);
  }
}

/** One frame of an action; true when it has ended and was destroyed. */
export function updateAction(action: Action): boolean {
  if (action.state === ActionState.FINISH) {
    action.destroy();
    return true;
  }
  if (action.state === ActionState.PENDING) action.start();
  else action.update();
  return false;
}
