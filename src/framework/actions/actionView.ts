/** @namespace kstd */
import { port } from '#engine/port';
import { Action, type ActionCallback } from './action.ts';

interface Closing {
  byDestroy(callback: () => unknown): unknown;
}

/** Shows a view in the current scene. */
export const pushView = port((_view: Closing): void => {
  throw new Error('There is no scene to show the view in');
});

/** Shows a view and ends when that is destroyed. Cancelling does not close it. */
export class ActionView extends Action {
  constructor(
    private readonly view: Closing,
    callback?: ActionCallback,
  ) {
    super(callback);
  }

  protected override onStart(): void {
    pushView(this.view);
    this.view.byDestroy(() => this.finish());
  }
}
