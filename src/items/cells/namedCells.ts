/**
 * Things with their names below, and what offers say of them.
 *
 * @namespace inventory
 */
import { row } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { exact } from '#framework/helpers/numbers';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { setHeroStarRankAnim, setRareEffect } from '#ui/animation/heroEffects';
import type { ShownAward } from '#ui/costs/awards';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import type { ItemCount, ItemRow } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { getDiscount } from '#ui/texts/discounts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { gradeOf } from './rewardCells.ts';

/** What `util.awardToItem` makes of a reward. */
export type ItemDisplayEntry = Omit<ShownAward, 'cdata'> & { cdata: ItemRow; nameWidth?: number };

/**
 * The `state` at which a cell is masked; any other, or none, leaves it clear.
 */
const TAKEN = 2;
const NARROW = 130;

/**
 * Gives `null` for an unknown id, which `showName` turns into an empty name.
 */
const rowOf = (id: number) => table.get('item', id, null);

function showName(label: Label, item: ItemRow | null, tier: number = Ground.paper): void {
  // Emptied when there is no item, so that the name of an earlier one does not stay. The colour is
  // then left alone.
  label.text = item?.name ?? '';
  if (item) setItemQualityColor(label, item.quality, tier);
}

/** English names are long. */
function fitName(label: Label, width = NARROW): void {
  if (pub.language === 'en') label.maxWidth = width;
}

export class WidgetItemEx extends row<ItemDisplayEntry>()('WidgetItemEx') {
  protected colorTier: number = Ground.paper;

  override dataChanged(): void {
    const { cid, cnt, cdata, colorTier, color, hideName, nameWidth } = this.data;
    // A tier that comes with an entry is kept and also serves later entries that bring none.
    this.colorTier = colorTier ?? this.colorTier;
    showName(this.lbName, cdata, this.colorTier);
    // Has to follow `showName`, which sets the colour of the quality and would overwrite this one.
    if (color !== undefined) this.lbName.textColor = color;
    if (nameWidth) this.lbName.maxWidth = nameWidth;
    this.lbName.visible = !hideName;
    this.widgetItem.setData(cid, cnt);
  }
}

export class WidgetItemExGet extends row<ItemDisplayEntry>()('WidgetItemExGet') {
  /**
   * Same as in `WidgetItemEx`, but starting from the tier for dark ground.
   */
  private colorTier: number = Ground.dark;

  override dataChanged(): void {
    const { cid, cnt, cdata, colorTier } = this.data;
    this.colorTier = colorTier ?? this.colorTier;
    showName(this.lbName, cdata, this.colorTier);
    this.widgetItem.setData(cid, cnt);
  }
}

interface Maskable {
  cid: number;
  cnt: number;
  /** 2: it is gone */
  state?: number;
}

/**
 * Borrows the skin of `WidgetItemExMask` for things without a chance, so the label for the
 * percentage is emptied.
 */
export class WidgetItemExMask2 extends row<Maskable>()('WidgetItemExMask') {
  override dataChanged(): void {
    const { cid, cnt, state } = this.data;
    showName(this.lbName, rowOf(cid));
    fitName(this.lbName);
    this.lbPercent.text = '';
    this.imMask.visible = state === TAKEN;
    this.widgetItem.setData(cid, cnt);
  }
}

interface Chance {
  actId: number;
  /** row of "secretReward" in the group of the activity */
  rid: number;
  percent: number;
  state?: number;
}

/**
 * Shows the first reward of a "secretReward" row with its chance. If the row or its rewards are
 * missing, it goes on with id 0 and count 0.
 */
export class WidgetItemExMask extends row<Chance>()('WidgetItemExMask') {
  override dataChanged(): void {
    const { actId, rid, percent, state } = this.data;
    const reward = table.getFromGroup<{ rewards: readonly ItemCount[] }>('secretReward', actId, rid, null);
    const [id, count] = reward?.rewards[0] ?? [0, 0];
    const item = rowOf(id);
    showName(this.lbName, item);
    fitName(this.lbName);
    // Cut to two decimals, not rounded: 1.239 becomes 1.23%, and 2.5 stays 2.5%. The product
    // passes through `exact` before the cut, since a plain 0.29 * 100 is 28.999999999999996 and
    // would end as 0.28.
    this.lbPercent.text = `${Math.trunc(exact(percent * 100)) / 100}%`;
    setHeroStarRankAnim(this.gpRank, item?.quality ?? 0, item?.star);
    setRareEffect(this.gpRareMc, item ?? {});
    this.widgetItem.setData(id, count);
    this.imMask.visible = state === TAKEN;
  }
}

/**
 * The discount is the fraction of the price that is still paid; 0 or none means no sale.
 */
type Offered = readonly [id: number, count: number, discount?: number, hot?: boolean, nameWidth?: number];

/** 0.8 is told as 8, 0.75 as 75; English tells what is saved. */
const saleText = (discount: number) =>
  pub.language === 'en' ? getDiscount(discount) : str('lbNewYearAgio1', String(discount).replace('0.', ''));

/**
 * With 0.85 the tag is shown and, outside English, told as 85; without a discount the tag is
 * hidden and its text left as it is.
 */
export class WidgetItemExHot extends row<Offered>()('WidgetItemExHot') {
  override dataChanged(): void {
    const [id, count, discount = 0, hot = false, nameWidth] = this.data;
    const item = rowOf(id);
    showName(this.lbName, item);
    if (nameWidth) this.lbName.maxWidth = nameWidth;
    this.imHot.visible = hot;
    this.gpSale.visible = !!discount;
    if (discount) this.lbSale.text = saleText(discount);
    // Comes before the level is hidden below, so that the hiding has the last word.
    this.widgetItem.setData(id, count);
    // the tag lies on the level of a gem, which its name tells too
    if (discount && item) this.widgetItem.gpTopLevel.visible = false;
  }
}

/**
 * `scale` applies to the whole cell, `colorTier` and `fontSize` to the name. Left out, the tier is
 * that of paper.
 */
type Told = readonly [id: number, count: number, scale?: number, colorTier?: number, fontSize?: number];

const LONG_NAME = { maxWidth: 140, size: 16 };

/** For cells that are shown small: English names are as large as Chinese ones there, where they have the room. */
export const NAME_SIZE = 24;

export class WidgetItemExReward3 extends row<Told>()('WidgetItemExReward3') {
  override dataChanged(): void {
    const [id, count, scale, colorTier, fontSize] = this.data;
    const item = rowOf(id);
    if (scale) this.scaleX = this.scaleY = scale;
    showName(this.lbName, item, colorTier);
    // Sets size 16 for English names; a `fontSize` in the data comes after it and wins.
    if (pub.language === 'en') Object.assign(this.lbName, LONG_NAME);
    if (fontSize) this.lbName.size = fontSize;
    this.imRareLabel.source = getRareImgLabel(item, RARE_LABEL_TYPE.ITEM);
    setHeroStarRankAnim(this.gpRank, item?.quality ?? 0, item?.star);
    setRareEffect(this.gpRareMc, item ?? {});
    this.lbGrade.text = gradeOf(item);
    this.widgetItem.setData(id, count);
  }
}

export class WidgetItemExReward3Tips extends WidgetItemExReward3 {
  constructor() {
    super();
    // The id is read at the tap, not when the cell is made, so the tooltip fits the data the cell
    // has by then.
    tap(this, () => setHover(this, new HoverItem(this.data[0])));
  }
}

/** Its name takes the room that it needs. */
export class WidgetItemExReward4 extends WidgetItemExReward3 {
  override dataChanged(): void {
    super.dataChanged();
    // Lifted after the parent has drawn, since that limits English names to 140 each time.
    this.lbName.maxWidth = undefined;
  }
}

/** The words on a corner, by number. */
const CORNERS = ['', 'zq_shout_png', ''];

export class WidgetItemExRewardLabel extends row<readonly [id: number, count: number, label?: number]>()(
  'WidgetItemExRewardLabel',
) {
  override dataChanged(): void {
    const [id, count, label = 0] = this.data;
    const item = rowOf(id);
    // A label of 0, or none, hides the corner.
    this.imLabel.visible = !!label;
    this.imLabel.source = CORNERS[label];
    this.lbGrade.text = gradeOf(item);
    this.widgetItem.setData(id, count);
  }
}
