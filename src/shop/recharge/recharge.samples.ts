import { createByName } from '#engine/registry';
import type { View } from '#ui/view';

export const packs = () => createByName<View>('campaign.PanelCoceral', 1, 1);
export const honours = () => createByName<View>('campaign.PanelRebate35', 6, 1);

for (const sample of [packs, honours]) Object.assign(sample, { seenAfter: 12000 });
