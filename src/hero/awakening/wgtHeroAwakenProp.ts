/** @namespace global */
import { row } from '#engine/skins/skinned';
import { pub } from '#framework/pub';
import { type AwakenLevel, awakenText } from './levels.ts';

const SMALLER = 23;

export class WgtHeroAwakenProp extends row<AwakenLevel>()('WgtHeroAwakenProp') {
  override dataChanged(): void {
    // Other languages keep the size that the skin gives.
    if (pub.language === pub.Language.en) this.lbProp.size = SMALLER;
    this.lbProp.text = awakenText(this.data);
    this.currentState = this.data.isAwaken ? 'on' : 'off';
  }
}

/** Two levels side by side. */
export class WgtHeroAwakenPropGroup extends row<readonly AwakenLevel[]>()('WgtHeroAwakenPropGroup') {
  override dataChanged(): void {
    // Shown in rows 0, 2, 4 and so on, which makes the rows alternate.
    this.im.visible = this.itemIndex % 2 === 0;
    // A row holds a list of its own, whose one or two entries are drawn by WgtHeroAwakenProp.
    this.ls.itemRenderer = WgtHeroAwakenProp;
    this.ls.data = this.data;
  }
}
