/** @namespace main */
import { row } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { getItemQualityFrame } from '#ui/util/itemImages';
import type { ItemCount } from '#ui/util/items';

/** A reward in the frame of its quality. A tap tells what it is. */
export class WidgetGift extends row<ItemCount>()('WidgetGift') {
  constructor() {
    super();
    tap(this, () => hoverItem(this, this.data[0]));
  }

  override dataChanged(): void {
    const [id, count] = this.data;
    const { icon, quality } = table.get('item', id);
    this.imFrame.source = getItemQualityFrame(quality);
    this.imIcon.source = getIcon(icon);
    this.lbCnt.text = num2str(count);
  }

  /** Hides it until `playFadeOut`. */
  prepareHitAnim(): void {
    Object.assign(this.gp, { alpha: 0, scaleX: 0.7, scaleY: 0.7 });
  }

  /** Lets it pop up after so many milliseconds. */
  playFadeOut(delay: number, done: () => unknown): void {
    tween(this.gp)
      .wait(delay)
      .to({ scaleX: 1.1, scaleY: 1.1, alpha: 1 }, 200)
      .to({ scaleX: 0.9, scaleY: 0.9 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 50)
      .call(done);
  }
}
