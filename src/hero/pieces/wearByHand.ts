/** Putting on one piece, as the player chooses. */
import { classByName, createByName } from '#engine/registry';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { NOBODY } from '#items/records';
import { showMessage } from '#ui/messages/prompts';
import type { View } from '#ui/view';
import { Picked } from '../bag/widgetInventorySelect.ts';
import type { Piece } from '../equipment/orders.ts';

const PICKER = 'recycle.PanelSelectItem';
const DETAILS = 'hero2.PanelEquipDetail';
const NOTHING_TO_WEAR = 21011;
/** The item that stands for any piece of equipment. */
const ANY_PIECE = 22007;

/** Hears of the chosen piece, or of none when the worn one was taken off or nothing was chosen. */
export type OnChoice = (piece?: Piece) => unknown;

/** Whatever a place lacks is found there. */
export function tellNothingToWear(): void {
  showMessage(NOTHING_TO_WEAR);
  dispatchEvent(evtd.SHOW_ITEM_FROM, ANY_PIECE);
}

const piecesOf = (slot: number): Piece[] =>
  Object.values(kuser.armorManager.armorData).filter(({ cdata }) => cdata?.slot === slot);

/** Out of all pieces of a place, whoever wears them. */
export function choosePiece(slot: number, heroSid: string, present: string | null, done: OnChoice): void {
  const picker = createByName<View>(PICKER, Picked.armor, piecesOf(slot), heroSid, present);
  picker.setRetCall(done);
  director.scene.push(picker);
}

/** A tapped place of a hero: what he wears there, or else what he could wear. `changed` follows each change. */
export function openPlace(slot: number, heroSid: string, changed: () => unknown): void {
  const wear: OnChoice = (piece) => {
    if (!kuser.isLoggedIn) return;
    if (piece) kuser.armorManager.setArmorWear([piece], heroSid, changed);
    else changed();
  };
  const worn = kuser.remote.fetch(`inventory.${heroSid}.armors`, {})[slot] ?? NOBODY;
  if (!piecesOf(slot).length) tellNothingToWear();
  else if (worn === NOBODY || !classByName(DETAILS)) choosePiece(slot, heroSid, worn === NOBODY ? null : worn, wear);
  else {
    const details = createByName<View>(DETAILS, worn, heroSid, wear);
    details.byDestroy(changed);
    director.scene.push(details);
  }
}
