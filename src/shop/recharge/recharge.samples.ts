import { createByName } from '#engine/registry';
import { kuser } from '#framework/kuser';
import type { View } from '#ui/view';

/** On the way to the fourth rank, whatever other samples have left. */
const page =
  (...hub: Parameters<typeof createByName>) =>
  () => {
    kuser.vip.oldVip = 3; // no rise to celebrate
    kuser.remote.apply({ vip: 3, 'stat.rexp': 128 });
    return createByName<View>(...hub);
  };

export const packs = page('campaign.PanelCoceral', 1, 1);
export const honours = page('campaign.PanelRebate35', 6, 1);

for (const sample of [packs, honours]) Object.assign(sample, { seenAfter: 12000 });
