/** @namespace kstd */
import { assert } from '../log.ts';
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
    for (const child of this.#children.slice()) child.start();
  }

  protected override onUpdate(): void {
    const children = this.#children;
    let kept = 0;
    let failed = false;
    for (const child of children) {
      if (child.state === ActionState.EXECUTE) {
        child.update();
        // the child may have had the whole parallel cancelled
        if (this.state !== ActionState.EXECUTE) return;
        children[kept++] = child;
      } else {
        child.destroy();
        failed ||= child.result !== ActionResult.SUCCESS;
      }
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
