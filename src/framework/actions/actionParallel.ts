/** @namespace kstd */
import { assert, error } from '../log.ts';
import { Action, ActionResult, ActionState } from './action.ts';
import { dropAll } from './actionSequence.ts';

/** Runs its children together; when one does not succeed, the others and the parallel itself are cancelled. */
export class ActionParallel extends Action {
  readonly #children: Action[] = [];

  /** Before the start only. */
  push(action: Action): void {
    assert(this.state === ActionState.PENDING, 'invalid action state');
    this.#children.push(action);
  }

  protected override onStart(): void {
    for (const child of this.#children.slice()) {
      child.start();
      if (this.state !== ActionState.EXECUTE) return; // the child had the whole parallel cancelled
    }
  }

  protected override onUpdate(): void {
    const children = this.#children;
    let kept = 0;
    let failed = false;
    for (const child of children) {
      const { state, result } = child;
      if (state === ActionState.EXECUTE) child.update();
      else if (state === ActionState.FINISH) child.destroy();
      else error('invalid action state'); // it was pushed after the start
      if (this.state !== ActionState.EXECUTE) return;
      if (state === ActionState.EXECUTE) children[kept++] = child;
      else failed ||= state === ActionState.FINISH && result !== ActionResult.SUCCESS;
    }
    children.length = kept;
    if (failed) this.cancel();
    else if (!kept) this.finish();
  }

  protected override onPause(): void {
    for (const child of this.#children) if (child.state === ActionState.EXECUTE) child.pause();
  }

  protected override onResume(): void {
    for (const child of this.#children) if (child.state === ActionState.EXECUTE) child.resume();
  }

  protected override onCancel(): void {
    dropAll(this.#children);
  }

  protected override onDestroy(): void {
    dropAll(this.#children);
  }
}
