/**
 * What the player gets, as [item, count] or [item, count, scale], with the lights of rare things and the way in which a
 * reward appears.
 *
 * @namespace inventory
 */
import { row } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { ITEM_CLASS } from '#framework/def/items';
import { noop } from '#framework/helpers/shared';
import { table } from '#framework/table';
import { setHeroStarRankAnim, setRareEffect } from '#ui/animation/heroEffects';
import { MClip } from '#ui/animation/mclip';
import { SMALL_CELL, showsSmall } from '#ui/common/showRewards';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import type { ItemRow } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { getHeroRankTx2 } from '#ui/texts/starWords';
import { HoverItem, hoverItem, openNewHeroDetail } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import './widgetItem.ts'; // their skins have one

/**
 * The cells here read only the first three places; callers may put more behind them for other
 * cells.
 */
export type RewardPair = readonly [id: number, count: number, scale?: number, ...more: unknown[]];

const TRANSFORM = 'HSXT-TX001';
const TRANSFORM_SCALE = 1.14;

/** Only heroes that come with stars have a grade. */
export const gradeOf = (item: ItemRow | null): string =>
  item?.class === ITEM_CLASS.StarHero && item.star ? getHeroRankTx2(item.quality, item.star) : '';

export class WidgetItemExReward2 extends row<RewardPair>()('WidgetItemExReward2') {
  private clip?: MClip;

  protected get itemRow(): ItemRow | null {
    return table.get('item', this.data?.[0] ?? 0, null);
  }

  override dataChanged(): void {
    const item = this.itemRow;
    const [id, count, scale] = this.data;
    // Without a scale the cell keeps the one it has.
    if (scale) this.scaleX = this.scaleY = scale;
    // An unknown item still goes through both calls, with quality 0 and an empty row.
    setHeroStarRankAnim(this.gpRank, item?.quality ?? 0, item?.star);
    setRareEffect(this.gpRareMc, item ?? {});
    this.lbGrade.text = gradeOf(item);
    // Has to come before setData, which puts on the skin named in `worn`.
    if (showsSmall(this.parent)) this.widgetItem.worn = SMALL_CELL;
    this.widgetItem.setData(id, count);
  }

  /** A flash in which it becomes something else. */
  playTransformAnim(done: () => unknown = noop): void {
    // The clip is made at the first flash and used again for later ones. It is hidden before
    // `done` runs.
    this.clip ??= this.gpClip.addChild(new MClip(TRANSFORM));
    const { clip } = this;
    clip.scaleX = clip.scaleY = TRANSFORM_SCALE;
    clip.visible = true;
    clip.onceAnimComplete(() => {
      clip.visible = false;
      done();
    });
    clip.play(0, 1);
  }

  /**
   * Makes the content transparent ahead of its entrance; playHitAnim or playFadeOut brings it back
   * to alpha 1.
   */
  prepareHitAnim(): void {
    this.gpContent.alpha = 0;
  }

  /**
   * The content is enlarged at once, but its alpha changes only after the delay, so call
   * prepareHitAnim first if it must not be seen waiting. It then shrinks to 0.9 in 180 and settles
   * at 1 in another 100.
   */
  playHitAnim(delay = 0): void {
    const { gpContent } = this;
    gpContent.scaleX = gpContent.scaleY = 1.4;
    tween(gpContent)
      .wait(delay)
      .set({ alpha: 0.3 })
      .to({ scaleX: 0.9, scaleY: 0.9, alpha: 1 }, 180)
      .to({ scaleX: 1, scaleY: 1 }, 100);
  }

  /**
   * Ends with the content fully visible, whatever the name says: from its present alpha it rises
   * to 1 while growing to 1.1, then settles through 0.9 to 1. `done` is called 350 after the delay
   * (200 + 100 + 50).
   */
  playFadeOut(delay = 0, done: () => unknown = noop): void {
    tween(this.gpContent)
      .wait(delay)
      .to({ alpha: 1, scaleX: 1.1, scaleY: 1.1 }, 200)
      .to({ scaleX: 0.9, scaleY: 0.9 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 50)
      .call(done);
  }
}

/** The whole number, however long. */
export class WidgetItemExReward2S extends WidgetItemExReward2 {
  /**
   * The base writes the shortened number first, and this replaces it. Only the text changes: a
   * count of 1 stays hidden, as drawThing left it.
   */
  override dataChanged(): void {
    super.dataChanged();
    if (this.itemRow) this.widgetItem.lbCnt.text = String(this.data[1]);
  }
}

/** There is none of it, so it is not there. */
export class WidgetItemExReward2SS extends WidgetItemExReward2 {
  /**
   * Visibility is set both ways, so a cell hidden for a count of 0 comes back with the next pair.
   */
  override dataChanged(): void {
    super.dataChanged();
    this.visible = this.data?.[1] !== 0;
  }
}

/**
 * The id is read at the tap, so the one handler also serves later pairs.
 */
export class WidgetItemExReward2Tips extends WidgetItemExReward2 {
  constructor() {
    super();
    tap(this, () => hoverItem(this, this.data[0]));
  }
}

/** With the name of its rarity. */
export class WidgetItemExReward2Rare extends WidgetItemExReward2 {
  declare imRareName: import('#engine/display/image').Image;

  constructor() {
    super();
    this.skin = 'WidgetItemExReward2Rare';
    tap(this, this.tell, this);
  }

  /**
   * Only class Hero tries the detail view; when that does not open, and for all other things, the
   * hover appears. A StarHero goes straight to the hover.
   */
  private tell(): void {
    const [id] = this.data;
    const { itemRow } = this;
    const isHero = itemRow?.class === ITEM_CLASS.Hero;
    if (!isHero || !openNewHeroDetail(id, 0, itemRow)) setHover(this, new HoverItem(id));
  }

  override dataChanged(): void {
    super.dataChanged();
    this.imRareName.source = getRareImgLabel(this.itemRow, RARE_LABEL_TYPE.NAME);
  }
}
