/**
 * One of those who have come: his worth is seen before his name is read.
 *
 * @namespace recruit
 */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { setRareEffect } from '#ui/animation/heroEffects';
import { getIcon } from '#ui/icons';
import { CountryFlagType, getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { setItemQualityColor } from '#ui/texts/textStyles';

const TURN = 6000;
const FLARE = 350;
const LIT_FROM = 6;
const BEST = 7;
const WITH_STARS: readonly number[] = [ITEM_CLASS.Hero, ITEM_CLASS.EQUIP];

export class WidgetRecruitReward extends widget('WidgetRecruitReward') {
  constructor(
    readonly itemId: number,
    readonly num = 1,
  ) {
    super();
    this.touchEnabled = false;
    // The turning starts anew each time the widget comes on stage, and leaving ends it, so no
    // loops pile up or run unseen.
    this.on('enterStage', this.turnLight, this);
    this.on('leaveStage', () => removeTweens(this.imLight));
  }

  /**
   * Fills the parts from the item's table row; itemId and num are fixed, so nothing needs
   * refreshing later. Flag and stars are filled only if they show, since the flag is looked up by
   * hero id and means nothing for other kinds.
   */
  protected override skinned(): void {
    const item = table.get('item', this.itemId);
    const { quality, rare, class: kind } = item;
    this.imFrame.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    this.imIcon.source = getIcon(item.icon);
    this.lbName.text = item.name;
    setItemQualityColor(this.lbName, quality, Ground.picture);
    this.imRareFlag.source = getRareImgLabel(item, RARE_LABEL_TYPE.NAME);
    setRareEffect(this.gpMc, item);
    this.imFlag.visible = kind === ITEM_CLASS.Hero;
    if (this.imFlag.visible) this.imFlag.source = getCountryFlagByHid(this.itemId, CountryFlagType.LABEL);
    this.imChip.visible = kind === ITEM_CLASS.HeroPiece;
    this.widgetStar.visible = WITH_STARS.includes(kind);
    this.widgetStar.STAR_GAP = -5;
    if (this.widgetStar.visible) this.widgetStar.setStar(quality);
    this.blNum.text = `x${this.num}`;
    // Stays hidden until showXanim, which brings it in only for 2 or more.
    this.blNum.visible = false;
    // Below 6 there is no light; 6 gets light002 and 7 gets light003.
    this.imLight.visible = quality >= LIT_FROM;
    this.imLight.source = quality === BEST ? 'effect_light003_png' : 'effect_light002_png';
  }

  private turnLight(): void {
    if (this.imLight.visible) tween(this.imLight).to({ angle: 360 }, TURN).loop();
  }

  /** It lands, and its light closes in on it from afar: the best are seen before anybody looks at them. */
  flare(): void {
    // Quality 7 starts at three times its size, 6 at twice, and both shrink to 1 while fading in.
    // This tween touches alpha and scale, the turning only the angle, so the two can run side by
    // side.
    const { imLight } = this;
    const from = table.get('item', this.itemId).quality >= BEST ? 3 : 2;
    if (imLight.visible)
      tween(imLight)
        .set({ alpha: 0, scaleX: from, scaleY: from })
        .to({ alpha: 1, scaleX: 1, scaleY: 1 }, FLARE, 'quadOut');
  }

  /** How many there are, when it is not one. */
  showXanim<T>(done: (this: T) => unknown, self?: T): void {
    // done runs in either case: at once for a single one, otherwise when the number has popped in
    // after steps of 90 and 50. A caller can therefore hang its next step on it.
    const { blNum } = this;
    if (this.num < 2) {
      done.call(self as T);
      return;
    }
    blNum.visible = true;
    tween(blNum)
      .set({ scaleX: 1.6, scaleY: 1.6, alpha: 0.3 })
      .to({ scaleX: 0.9, scaleY: 0.9, alpha: 1 }, 90)
      .to({ scaleX: 1, scaleY: 1 }, 50)
      .call(() => done.call(self as T));
  }

  onDestroy(): void {
    for (const part of [this, this.blNum, this.imLight]) removeTweens(part);
  }
}
