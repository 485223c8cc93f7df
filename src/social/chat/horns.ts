/** Who has no free line left is heard by the whole realm when he blows a horn. */
import { createByName } from '#engine/registry';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { View } from '#ui/view';

export const countHorns = (): number => kuser.inventory.countItem(def.ITEM_HORN);

export const openHornStore = (): void =>
  director.scene.push(createByName<View>('systemStore.PanelSystemStore', def.ITEM_HORN));
