import { str } from '#framework/strings';
import { itemName } from '#framework/text/itemName';
import { toastRaw } from '../messages/toast.ts';
import type { ItemCount } from '../util/items.ts';
import { reformReward } from './awards.ts';

/** Names what the player has got, as long as nothing shows it in pictures. */
export function tellReward(reward: readonly ItemCount[] = []): void {
  const names = reformReward(reward).map(([cid, cnt]) => itemName({ cid, cnt }));
  if (names.length) toastRaw(str('lbRewardGot', names.join('  ')));
}
