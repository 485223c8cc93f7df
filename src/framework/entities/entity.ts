/** @namespace kstd */

import { assert } from '../log.ts';
import type { EntityContainer } from './entityContainer.ts';

type Callback = (entity: Entity) => unknown;

let lastId = 0;

/** An object that lives in frames: created, updated, paused, destroyed, by its container as a rule. */
export abstract class Entity {
  readonly id = ++lastId;
  isStart = false;
  isFinished = false;
  isPause = false;
  #manager?: EntityContainer;
  #createCallbacks: Callback[] = [];
  #destroyCallbacks: Callback[] = [];

  protected abstract onCreate(): void;
  protected abstract onDestroy(): void;
  /** A class that has it is updated in every frame. */
  protected onUpdate?(): void;
  protected onPause(): void {}
  protected onResume(): void {}

  get isUpdate(): boolean {
    return Boolean(this.onUpdate);
  }

  get manager(): EntityContainer | undefined {
    return this.#manager;
  }

  /** For containers. */
  setManager(manager?: EntityContainer): void {
    this.#manager = manager;
  }

  create(): void {
    assert(!this.isStart, 'Entity状态错误');
    this.onCreate();
    this.isStart = true;
    this.isFinished = false;
    for (const callback of this.#createCallbacks.slice()) callback(this);
  }

  destroy(): void {
    assert(this.isStart, 'Entity状态错误');
    for (const callback of this.#destroyCallbacks.slice()) callback(this);
    this.onDestroy();
    this.isStart = false;
    this.isFinished = true;
  }

  pause(): void {
    if (this.isPause) return;
    this.isPause = true;
    this.onPause();
  }

  resume(): void {
    if (!this.isPause) return;
    this.isPause = false;
    this.onResume();
  }

  update(): void {
    if (!this.isPause) this.onUpdate?.();
  }

  /** Asks the container to destroy it before the next update; without one, the owner does. */
  finish(): void {
    if (this.isFinished) return;
    this.#manager?.removeEntity(this);
    this.isFinished = true;
  }

  /** Runs each time that the entity has been created. */
  byCreate(callback: Callback): void {
    this.#createCallbacks.push(callback);
  }

  byDestroy(callback: Callback): void {
    this.#destroyCallbacks.push(callback);
  }
}
