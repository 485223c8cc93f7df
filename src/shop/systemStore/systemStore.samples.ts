/*
 * Gives a new purchase panel for the horn item at each call.
 */
import { def } from '#framework/def';
import { PanelSystemStore } from './panelSystemStore.ts';

export const horns = () => new PanelSystemStore(def.ITEM_HORN);
