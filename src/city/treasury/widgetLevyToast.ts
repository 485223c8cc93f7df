/** @namespace levy */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { removeSelf } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { itoa } from '#ui/texts/numberTexts';

interface Collected {
  reward: ItemCount;
  /** how many times as much it was */
  rrat?: number;
}

const LASTS = 2000;
const RISES = 100;
/** Long words need more room. */
const SMALLER = 0.6;

/** A reward of the taxes, which rises and fades away. */
export class WidgetLevyToast extends widget('WidgetLevyToast') {
  constructor({ reward: [id, count], rrat = 1 }: Collected, y: number) {
    super();
    this.y = y;
    this.horizontalCenter = 0;
    // The lines lie over the panel and must not catch taps meant for what is beneath.
    this.touchEnabled = this.touchChildren = false;
    const { name, mIcon = '' } = table.get('item', id);
    this.imIcon.source = mIcon;
    this.lbTx.text = str('lbLevyReward', name, itoa(count));
    // A missing `rrat` counts as 1, and the multiplier shows only above that: 2 is shown, 1 is
    // not.
    this.blCrit.showing = rrat > 1;
    this.blCrit.text = str('lbLevyRrat', rrat);
    if (pub.isLongLauage) this.blCrit.scaleX = this.blCrit.scaleY = SMALLER;
    // A line placed at 400 rises to 300 within two seconds while it fades, then takes itself off
    // the panel.
    tween<WidgetLevyToast>(this)
      .to({ y: y - RISES, alpha: 0 }, LASTS)
      .call(() => removeSelf(this));
    // A line can go early, when the next collection replaces it or the panel closes; its tween
    // must end with it.
    this.on('leaveStage', () => removeTweens(this));
  }
}
