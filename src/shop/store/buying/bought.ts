import { sound } from '#framework/sound';
import { postReward2 } from '#items/rewards/postReward';
import type { ItemCount } from '#ui/rows/items';

const BOUGHT = 200215;

/** Notes rise in place of the general pop-up, which would show it again. */
export function noteReward(reply: { reward?: ItemCount[] }): void {
  postReward2(reply.reward);
  delete reply.reward;
}

export const playBought = (): void => void sound.play(BOUGHT);
