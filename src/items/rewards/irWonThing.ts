/** @namespace inventory */
import { clock } from '#engine/clock';
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { table } from '#framework/table';
import { qualityStyle } from '#framework/text/quality';
import type { ItemCount } from '#ui/rows/items';
import '../cells/rewardCells.ts'; // its skin has one

export interface WonThing {
  pair: ItemCount;
  /** when it appears, by the clock; afterwards it is just there */
  appears?: number;
}

const LIT = { alpha: 0.6, scaleX: 1, scaleY: 0.8 };
export const LIGHTS_UP = 400;

/** A thing and its name. A lamp lights up behind it as it appears. */
export class IrWonThing extends row<WonThing>()('IrWonThing') {
  override dataChanged(): void {
    const { data, widgetItem, imLight } = this;
    const [cid, cnt] = data.pair;
    const { gpContent, lbName } = widgetItem;
    const { name, quality } = table.get('item', cid);
    widgetItem.data = [cid, cnt, undefined, 1];
    lbName.text = name;
    // its contour stays: it may stand on a light
    lbName.textColor = qualityStyle(quality)?.textColor ?? lbName.textColor;

    for (const part of [imLight, gpContent, lbName]) removeTweens(part);
    Object.assign(imLight, LIT);
    Object.assign(gpContent, { alpha: 1, scaleX: 1, scaleY: 1 });
    lbName.alpha = 1;
    if (data.appears !== undefined) this.appear(Math.max(0, data.appears - clock.now()));
    data.appears = undefined;
  }

  private appear(delay: number): void {
    const { widgetItem, imLight } = this;
    widgetItem.prepareHitAnim();
    widgetItem.playFadeOut(delay);
    tween(imLight)
      .set({ alpha: 0, scaleX: 0.5, scaleY: 0.5 })
      .wait(delay)
      .to({ alpha: 1, scaleX: 1.4, scaleY: 1 }, LIGHTS_UP, 'quadOut')
      .to(LIT, LIGHTS_UP, 'quadOut');
    tween(widgetItem.lbName)
      .set({ alpha: 0 })
      .wait(delay + LIGHTS_UP)
      .to({ alpha: 1 }, 160);
  }
}
