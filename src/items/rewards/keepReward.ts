/**
 * A reward that is shown when the roll, spin or leap that it comes from has ended.
 *
 *     const show = keepReward(this, reply);
 *     this.rollTo(count, () => show()?.byDestroy(() => this.goOn()));
 *
 * Whatever happens, the player sees it once: who closes the view (or page) `owner` in the middle sees it then, and who has
 * closed it before the reply came is shown it as all others are, since it stays in the reply. Without an owner it waits for
 * `show`, wherever the player is.
 */
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { kuser } from '#framework/kuser';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';
import { postReward } from './postReward.ts';

/** How it is shown: by the usual pop-up, or another one. */
export type Show = (reward: readonly ItemCount[]) => View | null;

/** What `show` gives is null when nothing had to be shown any more. */
export function keepReward(
  owner: Box | undefined,
  reply: { reward?: readonly ItemCount[] },
  post: Show = postReward,
): () => View | null {
  let kept = !owner || owner.onStage ? reply.reward : undefined;
  if (!kept) return () => null;
  delete reply.reward;
  const show = () => {
    const reward = kept;
    kept = undefined;
    owner?.off('leaveStage', leave);
    return reward?.length && kuser.isLoggedIn ? post(reward) : null;
  };
  // the scene may be changing, and takes all that is on it along
  const leave = () => clock.callLater(show);
  owner?.once('leaveStage', leave);
  return show;
}
