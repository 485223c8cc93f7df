/*
 * Offers the handbook opened at heroes and at equipment, with `seenAfter` put on each sample
 * function itself.
 */
import { HANDBOOK_OPEN_TYPE_EQUIP } from './chapters.ts';
import { PanelIllustratedHandbook } from './panelIllustratedHandbook.ts';

export const handbook = () => new PanelIllustratedHandbook();
export const handbookOfEquipment = () => new PanelIllustratedHandbook(HANDBOOK_OPEN_TYPE_EQUIP);

for (const sample of [handbook, handbookOfEquipment]) Object.assign(sample, { seenAfter: 6000 });
