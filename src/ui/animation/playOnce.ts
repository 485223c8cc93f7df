import type { Owner } from '../owned.ts';
import { type Armature, LOAD_TIMEOUT_SEC } from './armature.ts';

type Waiting = Pick<Owner, 'setTimeout' | 'clearTimeout'>;

/** Goes on when the animation that it plays has ended. What never comes keeps nobody waiting for ever. */
export function whenPlayed(
  owner: Waiting,
  figure: { onceAnimComplete(call: () => unknown): unknown },
  done: () => unknown,
): void {
  let isOver = false;
  const finish = () => {
    if (isOver) return;
    isOver = true;
    owner.clearTimeout(limit);
    done();
  };
  const limit = owner.setTimeout(finish, null, LOAD_TIMEOUT_SEC * 1000);
  figure.onceAnimComplete(finish);
}

/** Plays an animation once and goes on. */
export function playOnce(owner: Waiting, figure: Armature, animation: string, done: () => unknown): void {
  whenPlayed(owner, figure, done);
  figure.play(animation, 1);
}
