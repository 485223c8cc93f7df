import type { Owner } from '../owned.ts';
import { type Armature, LOAD_TIMEOUT_SEC } from './armature.ts';

/** Plays an animation once and goes on. A figure whose files do not come keeps nobody waiting for ever. */
export function playOnce(
  owner: Pick<Owner, 'setTimeout' | 'clearTimeout'>,
  figure: Armature,
  animation: string,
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
  figure.play(animation, 1);
}
