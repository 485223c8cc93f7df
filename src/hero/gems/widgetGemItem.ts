/**
 * A place for a gem.
 *
 * @namespace gem
 */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';

export enum GemSlotState {
  HIDE = -2,
  LOCKED = -1,
  EMPTY = 0,
  OCCUPIED = 1,
}

export interface GemSlot {
  /** of the player, that opens it */
  lv: number;
  state: GemSlotState;
  /** the gem: a record of the bag, or of somebody else the item */
  sid?: string;
  cid?: number;
  redot?: boolean;
}

export class WidgetGemItem extends row<GemSlot>()('WidgetGemItem') {
  override dataChanged(): void {
    const { lv, state, sid, cid, redot } = this.data;
    const gem = table.get('item', cid ?? kuser.inventory.getItem(sid ?? '')?.cid ?? 0, null);
    this.visible = state !== GemSlotState.HIDE;
    this.imDot.visible = !!redot;
    this.imLock.visible = state === GemSlotState.LOCKED;
    this.btnAdd.visible = state === GemSlotState.EMPTY;
    this.imIcon.visible = state === GemSlotState.OCCUPIED;
    this.imIcon.source = gem?.icon && getIcon(gem.icon);
    this.gpLevel.visible = this.imLock.visible || this.imIcon.visible;
    this.lbLevel.text = this.imLock.visible ? str('fromLevelUnlock', lv) : str('lbLevel', gem?.level ?? 0);
  }
}
