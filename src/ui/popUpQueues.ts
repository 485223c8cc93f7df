/**
 * The queues of pop-ups, each as long as it has something to show.
 *
 * @namespace player
 */
import { createByName } from '#engine/registry';
import type { Action } from '#framework/actions/action';
import { director } from '#framework/director';
import type { Entity } from '#framework/entities/entity';

/** `player.AnimationManage` */
export interface PopUpQueue extends Entity {
  /** called once, when nothing is left */
  finishCb?: (() => unknown) | undefined;
  push(action: Action, priority: number): void;
}

/** Goes on from scene to scene. */
export let globalAm: PopUpQueue | undefined;

/** Ends with its scene. */
export let am: PopUpQueue | undefined;

export function getPopUpQueue(global: boolean): PopUpQueue {
  const present = global ? globalAm : am;
  if (present) return present;
  const queue = createByName<PopUpQueue>('player.AnimationManage', global);
  queue.finishCb = () => keep(global, undefined);
  keep(global, queue);
  director.rootContainer.addEntity(queue);
  return queue;
}

function keep(global: boolean, queue: PopUpQueue | undefined): void {
  if (global) globalAm = queue;
  else am = queue;
}
