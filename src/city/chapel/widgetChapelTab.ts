/** @namespace interior */
import type { Parts } from '#engine/skins/parts';
import { TabItem, type TabLock, type TabNews } from '#ui/tabs/tabItem';

export interface ChapelTabData extends TabLock, TabNews {
  /** names the pictures of the tab, at rest and lit */
  icon: string;
  name: string;
}

/**
 * Merges with the class of the same name below, which gives it the types of the skin's parts. It
 * adds nothing at run time.
 */
export interface WidgetChapelTab extends Parts<'WidgetChapelTab'> {}

export class WidgetChapelTab extends TabItem<ChapelTabData> {
  constructor() {
    super('WidgetChapelTab');
  }

  protected override show({ icon }: ChapelTabData): void {
    // The two names differ only in the 1 after zzt, so each icon needs a pair of pictures: X asks
    // for icon_zzt1X_png and icon_zztX_png.
    this.imIcon1.source = `icon_zzt1${icon}_png`;
    this.imIcon2.source = `icon_zzt${icon}_png`;
  }

  protected override follow(data: ChapelTabData): void {
    this.showNews(this.imDot, data);
  }
}
