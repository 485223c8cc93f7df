/** @namespace player */
import { clock } from '#engine/clock';
import { type Action, updateAction } from '#framework/actions/action';
import { ActionSequence } from '#framework/actions/actionSequence';
import { handleError } from '#framework/debug/errors';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { addEventListener, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';

/** Pop-ups that come in the same moment wait for each other this long, so that the most important is first. */
const COLLECTING = 100;

interface Entry {
  action: Action;
  priority: number;
}

/** Shows pop-ups one after another, the highest priority first. What comes while some are shown waits for their end. */
export class AnimationManage extends Entity {
  /** called once, when the queue ends */
  finishCb?: (() => unknown) | undefined;
  private readonly scene = director.scene;
  private queue: Entry[] = [];
  private action?: ActionSequence;

  /** `global`: it goes on from scene to scene, up to the logout; otherwise it ends with its own. */
  constructor(readonly global = false) {
    super();
    addEventListener(evtd.LOGOUT, this.finish, this);
  }

  push(action: Action, priority: number): void {
    const at = this.queue.findIndex((entry) => entry.priority < priority);
    this.queue.splice(at < 0 ? this.queue.length : at, 0, { action, priority });
    clock.setTimeout(this.start, this, COLLECTING);
  }

  /** False when there is nothing to show, or something is shown already. */
  start(): boolean {
    if (this.action || !this.queue.length) return false;
    this.action = new ActionSequence();
    for (const { action } of this.queue.splice(0)) this.action.push(action);
    return true;
  }

  protected override onUpdate(): void {
    if (!this.action) return;
    if (!this.global && director.scene !== this.scene) {
      this.finish();
    } else if (this.step(this.action)) {
      this.action = undefined;
      if (!this.start()) this.finish();
    }
  }

  /** A pop-up that cannot open ends its batch, like any that fails; the queue goes on in the next frame. */
  private step(action: ActionSequence): boolean {
    try {
      return updateAction(action);
    } catch (failure) {
      action.cancel();
      handleError(failure);
      return false;
    }
  }

  override finish(): void {
    super.finish();
    removeEventListener(evtd.LOGOUT, this.finish, this);
    const { action, finishCb } = this;
    this.queue = [];
    this.action = undefined;
    this.finishCb = undefined;
    action?.cancel();
    finishCb?.();
  }

  protected override onCreate(): void {}
  protected override onDestroy(): void {}
}
