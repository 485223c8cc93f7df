/** Gives himself up in place of whoever is needed when a hero awakens. */
import { itemIds } from '#framework/def/items';

export const ENVOY = {
  looks: '方士',
  row: { id: itemIds.ITEM_AWAKEN_EGG, name: '星使', quality: 7, icon: 'head-augur_png' },
};
