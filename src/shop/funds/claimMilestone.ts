/** Takes what a milestone gives for free. When the player has seen it, what it puts in store sets off. */
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { postReward } from '#items/rewards/postReward';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { Fund } from './fundRebate.ts';

const REWARD_AFTER = 50;

/** Hears that something was put in store, and from which cell it sets off; from none, when nobody has seen it. */
export type Stored = (from?: Box) => void;

export function claimMilestone(type: Fund, id: number, cell: () => Box, stored: Stored): void {
  requestEachOnce(route.fundRebateClaimSub, { type, id }, (reply) => {
    if (reply.code) return;
    const { reward } = reply;
    delete reply.reward; // else the general pop-up shows it at once
    const show = () => {
      const panel = postReward(reward);
      if (panel) panel.byDestroy(() => stored(cell()));
      else stored();
    };
    clock.setTimeout(show, null, REWARD_AFTER); // he gets to see it wherever he is by then
  });
}
