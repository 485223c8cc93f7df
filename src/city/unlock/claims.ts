/** The rewards that come with the opening of features, once each. */
import { kuser } from '#framework/kuser';
import { UnLockState, type UnlockItem } from './item.ts';

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by the key of the feature whose reward was claimed */
    openKeysClaims: Record<string, boolean>;
  }
}

export enum Claim {
  done = -1,
  /** the feature is still locked */
  waiting = 0,
  ready = 1,
}

export function claimOf({ cdata, state }: UnlockItem): Claim {
  if (state === UnLockState.lock) return Claim.waiting;
  return kuser.remote.fetch(`openKeysClaims.${cdata.key}`, false) ? Claim.done : Claim.ready;
}

/** What can be claimed comes first, then what is still locked, then what is done. */
export function rewardedItems(): UnlockItem[] {
  const items = Object.values(kuser.unlock.items) as UnlockItem[];
  return items
    .filter(({ cdata }) => cdata.show && cdata.fixedReward)
    .sort((a, b) => claimOf(b) - claimOf(a) || a.cdata.count - b.cdata.count);
}
