/** @namespace inventory */
import { widget } from '#engine/skins/skinned';
import { checkIsOpen } from '#ui/locks';

/** A page of the bag: its name in two pictures, and a lock as long as nobody gets in. */
export class TabInventory extends widget('TabInventory') {
  private image = '';
  private isLocked = false;

  setUp(image: string, lock?: string): void {
    this.image = image;
    this.isLocked = !!lock && !checkIsOpen(lock, false);
    this.select(false);
  }

  select(isSelected: boolean): void {
    this.currentState = this.isLocked ? 'lock' : isSelected ? 'down' : 'up';
    this.imName.source = `${this.image}${isSelected && !this.isLocked ? 2 : ''}_png`;
  }
}
