/**
 * What lies in a chest.
 *
 * @namespace routine
 */
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { nameItems, tellOfItems } from '#ui/tooltips/tellOfItems';

type Award = readonly (readonly [id: string | number, count: number])[];

/**
 * Ids may come as strings, while the item rows take numbers: [['2', 50]] becomes [[2, 50]].
 */
const pairs = (award: Award): ItemCount[] => award.map(([id, count]) => [Number(id), count]);

/** A chest of the day. */
export class PanelBox extends panel('PanelBox', { zOrder: Z.FRONT }) {
  constructor(id: number, progress: number, award: Award) {
    super();
    str_t(this.lbTips, 'routineCount', table.get('aquest', id).count);
    // Negative progress means that the chest has been claimed. The two conditions exclude each
    // other, so exactly one mark shows, and at progress 0 it is the one for not claimed.
    this.imClaimed.visible = progress < 0;
    this.imNoClaim.visible = progress >= 0;
    this.lsBoxReward.itemRenderer = WidgetItemExReward2;
    this.lsBoxReward.data = pairs(award);
    nameItems(this.lsBoxReward);
  }
}

/**
 * Here the caller decides about the marks: claim and noClaim are independent and both off by
 * default, whereas PanelBox derives them from the progress.
 */
export interface BoxOptions {
  title?: string;
  tx?: string;
  tipsv?: number;
  showTips?: boolean;
  reward: Award;
  claim?: boolean;
  noClaim?: boolean;
}

/** Any chest. */
export class PanelNormalBox extends panel('PanelBox', { zOrder: Z.FRONT, tapOutsideClose: true }) {
  constructor({ title, tx = '', tipsv, showTips = false, reward, claim = false, noClaim = false }: BoxOptions) {
    super();
    if (title) this.lbTitle.text = title;
    this.lbTips.text = tx;
    // The comparison is with undefined because 0 is a valid position; a plain truth test would
    // drop it.
    if (tipsv !== undefined) this.lbTips.verticalCenter = tipsv;
    this.lbTips.showing = showTips;
    this.lsBoxReward.itemRenderer = WidgetItemExReward2;
    this.lsBoxReward.data = pairs(reward);
    this.imClaimed.visible = claim;
    this.imNoClaim.visible = noClaim;
    tellOfItems(this.lsBoxReward);
  }
}
