/*
 * Builds ready panels to look at, out of whatever the player's data and the tables hold at the
 * time of the call.
 */
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { checkIsWear } from '#ui/rows/wearing';
import { PanelArmorDetails } from './panelArmorDetails.ts';
import { PanelEquipDetail } from './panelEquipDetail.ts';
import { PanelEquipSuit } from './panelEquipSuit.ts';

/**
 * Needs at least one worn piece in the player's data.
 */
const worn = () => Object.values(kuser.armorManager.armorData).find(checkIsWear) as { sid: string; heroSid: string };
const suits = () => Object.values(table.getAll('armorSuit') ?? {});
/**
 * The first piece of equipment that no suit lists, or 0 when every one belongs to a suit.
 */
const simple = () =>
  Object.values(table.getAll('item') ?? {}).find(
    ({ id, class: kind }) => kind === ITEM_CLASS.EQUIP && !suits().some(({ equips }) => equips.includes(id)),
  )?.id ?? 0;
/**
 * Stands for a piece nobody owns: there is no sid, so the panel gets the record itself, with all
 * levels at 0.
 */
const preview = (cid: number) =>
  new PanelArmorDetails(null, {
    ...{ cid, cdata: table.get('item', cid), heroSid: '-1' },
    ...{ enhanceLevel: 0, refineLevel: 0, breachLv: 0 },
  });

export const wornDetails = () => new PanelArmorDetails(worn().sid);
export const newWithSuit = () => preview(suits()[0].equips[2]);
export const newWithoutSuit = () => preview(simple());
export const trained = () => new PanelEquipDetail(worn().sid, worn().heroSid, () => {});
/**
 * Going from 1 to 4 pieces makes every step that needs 2 to 4 a new one.
 */
export const suit = () => new PanelEquipSuit(suits()[suits().length - 1].id, 4, 1);
