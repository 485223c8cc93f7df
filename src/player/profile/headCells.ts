/**
 * Portraits and frames to choose from. What the player cannot use yet is grey; places without anything take no taps.
 *
 * @namespace player
 */
import type { Filter } from 'pixi.js';
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { skinned } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import { imageGrey } from '#ui/pictures/colorFilters';
import type { HeadChoice } from './headChoices.ts';

/**
 * Handles what both kinds of cell share: empty places, taps and greying. A subclass names the box
 * to show or grey through `picture` and fills it in `show`.
 */
abstract class HeadCell extends ItemRenderer<HeadChoice | null> {
  declare imgEmpty: Image;
  /**
   * Made when the first unusable choice arrives, then kept for later ones in this cell.
   */
  private grey: Filter[] | undefined;

  override dataChanged(): void {
    const { data: choice, picture } = this;
    this.touchEnabled = !!choice;
    this.imgEmpty.visible = !choice;
    picture.visible = !!choice;
    // An empty place ends here, so `show` can rely on having a choice.
    if (!choice) return;
    if (!choice.achieve) this.grey ??= imageGrey();
    // The empty list matters too: it takes the grey off when a usable choice follows an unusable
    // one.
    picture.filters = choice.achieve ? [] : (this.grey ?? []);
    this.show(choice);
  }

  /** What is there for a choice alone. */
  protected abstract get picture(): Box;
  protected abstract show(choice: HeadChoice): void;
}

/** @namespace global */
export class WidgetHeadIcon extends skinned(HeadCell, 'WidgetPlayerIcon') {
  protected override get picture(): Box {
    return this.gpIcon;
  }

  protected override show({ id, subId, url }: HeadChoice): void {
    // A `subId` marks a variant from the table of portraits; without one the id is that of a
    // hero's item. The account's portrait has the id 0 and brings its own `url`, which goes before
    // any icon.
    const row = subId ? table.getFromGroup('headIcon', id, subId) : table.get('item', id, null);
    this.imAvatar.source = url ?? getIcon(row?.icon);
  }
}

/** @namespace global */
export class WidgetHeadFrame extends skinned(HeadCell, 'WidgetHeadFrame') {
  protected override get picture(): Box {
    return this.imFrame;
  }

  /**
   * A choice that names no variant shows variant '1'.
   */
  protected override show({ id, subId = '1' }: HeadChoice): void {
    this.imFrame.source = getIcon(table.getFromGroup('headFrame', id, subId).icon);
  }
}
