/** @namespace kstd */
import { Action, ActionResult, ActionState, updateAction } from './action.ts';

/** Runs its children one after another and fails with the first that does. */
export class ActionSequence extends Action {
  #children: Action[] = [];

  push(action: Action): void {
    this.#children.push(action);
  }

  protected override onStart(): void {}

  /** Starts one child in a frame at most. */
  protected override onUpdate(): void {
    while (this.#children.length) {
      const [child] = this.#children;
      if (child.state !== ActionState.FINISH) {
        updateAction(child);
        return;
      }
      this.#children.shift();
      child.destroy();
      if (child.result !== ActionResult.SUCCESS) {
        this.endAs(ActionResult.FAILED, child.data);
        return;
      }
    }
    this.finish();
  }

  protected override onPause(): void {
    this.#children[0]?.pause();
  }

  protected override onResume(): void {
    this.#children[0]?.resume();
  }

  protected override onCancel(): void {
    dropAll(this.#children);
  }

  protected override onDestroy(): void {
    dropAll(this.#children);
  }
}

/** Cancels and destroys the actions and empties the list. */
export function dropAll(actions: Action[]): void {
  for (const action of actions.splice(0)) {
    action.cancel();
    action.destroy();
  }
}
