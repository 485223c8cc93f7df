import { Box } from '#engine/display/box';

/** Listeners of a display object go when it leaves the stage. */
export function whenOffStage(owner: unknown, left: () => void): (() => void) | undefined {
  if (!(owner instanceof Box)) return undefined;
  owner.once('leaveStage', left);
  return () => owner.off('leaveStage', left);
}
