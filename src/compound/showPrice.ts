/*
 * Writes a price into a label in shortened form, but picks the colour by comparing the full count
 * with the inventory.
 */
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { num2str } from '#framework/text/shortNumber';

const [WHITE, RED] = [0xffffff, 0xf90707];

/** Red when the player cannot pay it. */
export function showPrice(label: Label, itemId: number, count: number): void {
  label.text = num2str(count);
  label.textColor = count > kuser.inventory.countItem(itemId) ? RED : WHITE;
}
