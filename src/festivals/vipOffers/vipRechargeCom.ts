/** @namespace campaign */
import type { Offer } from '#activity/offers/offers';
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { showShare } from '#engine/display/showShare';
import type { ItemTap } from '#engine/lists/list';
import { row, widget } from '#engine/skins/skinned';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { time2minute7 } from '#framework/time/dateTexts';
import { WidgetItemEx } from '#items/cells/namedCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { awardToItem } from '#ui/costs/awards';
import { shrinkPage } from '#ui/placing';
import type { ItemRow } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { packagesOf } from '../packages/records.ts';
import { recordOf, takenOf, thresholdOf, type VipRecharge } from './vipRecharge.ts';

const DRAWN = 976;
const MARKER = { width: 124, height: 19 };
/** Names stand on paper. */
const ON_PAPER = 2;

/**
 * What one box row needs to draw itself. choose makes these anew each time, so the marks are never
 * changed in place.
 */
interface BoxItem {
  cid: number;
  cdata: ItemRow;
  colorTier: number;
  isSelect: boolean;
  isGet: boolean;
}

export class VipRechargeCom extends widget('vipRechargeCom') {
  private readonly agent = new ViewAgent(this);
  private readonly boxes: Offer[];
  /**
   * An index into boxes. The rows of lsBoxReward and the markers in gpSelectBd keep the same
   * order, so it fits all three.
   */
  private chosen = 0;

  constructor(private readonly activity: VipRecharge) {
    super();
    // Read once, so the order and the number of boxes stay fixed for as long as the page lives.
    this.boxes = packagesOf(activity.cdata);
  }

  onCreate(): void {
    const { activity, agent, lsBoxReward, lsReward } = this;
    shrinkPage(this.gpUI, DRAWN);
    lsBoxReward.itemRenderer = WidgetVipRechargeBox;
    itemTap(lsBoxReward, ({ itemIndex }: ItemTap<BoxItem>) => this.choose(itemIndex));
    lsReward.itemRenderer = WidgetItemEx;
    tellOfItems(lsReward);
    tap(this.bnReward, this.claim, this);
    this.lbHelp.text = str('lbVipRechargeHelp');
    this.lbEndTime.text = `${time2minute7(activity.beginTime)}--${time2minute7(activity.endTime)}`;
    agent.bindWithFunc(activity.dataSource, () => this.update());
  }

  /** One box, however quickly another one is chosen. */
  private claim(): void {
    const { id, key } = this.activity;
    // The key belongs to the activity and not to the box, so a claim for a second box is held back
    // while the first is under way. Naming the box in it would let both through.
    requestOnce(route.claimActivity, { actId: id, args: this.boxes[this.chosen].id }, undefined, undefined, key);
  }

  /**
   * Runs at each change of the activity's data. One of three things shows: the button when enough
   * was recharged and no box is taken, the taken mark after that, or the note that it isn't enough
   * yet.
   */
  private update(): void {
    const record = recordOf(this.activity.data);
    const { count = 0 } = record;
    const threshold = thresholdOf(this.activity.id);
    const [isReached, isTaken] = [count >= threshold, takenOf(record) !== undefined];
    this.bnReward.visible = isReached && !isTaken;
    this.imYiLing.visible = isReached && isTaken;
    this.imNot.visible = !isReached;
    // Without packages the threshold is 0; the bar is then full instead of dividing by zero.
    // Otherwise 100 of 400 gives a quarter.
    showShare(this.imExp, threshold ? count / threshold : 1);
    this.lbExp.text = `${count}/${threshold}`;
    this.lbDesc.text = str('vipRechargePropaganda', count);
    // One marker for each box, added by the first update only; later updates would otherwise pile
    // up further sets.
    if (!this.gpSelectBd.children.length) for (const _ of this.boxes) this.gpSelectBd.addChild(marker());
    // Keeps the player's choice, and rebuilds the rows so that a box which has just been taken
    // gets its mark.
    this.choose(this.chosen);
  }

  /**
   * Shows the contents of the box at this index, moves the marker to it and rebuilds all rows. It
   * sends nothing; claim later takes the box that is chosen here. The index has to be within
   * boxes, as its rewards are read without a check.
   */
  private choose(index: number): void {
    const taken = takenOf(recordOf(this.activity.data));
    this.chosen = index;
    this.lsReward.data = awardToItem(this.boxes[index].rewards ?? [], ON_PAPER);
    for (const [i, marker] of this.gpSelectBd.children.entries()) marker.visible = i === index;
    this.lsBoxReward.data = this.boxes.map(({ id }, i): BoxItem => {
      // takenOf gives a key of the claim record, which is a string, so the numeric id has to be
      // turned into one or it would never match. With no box taken, taken is undefined and no row
      // is marked.
      const marks = { isSelect: i === index, isGet: String(id) === taken };
      return { cid: id, cdata: table.get('item', id), colorTier: ON_PAPER, ...marks };
    });
  }
}

/** Points up at the box whose contents are shown. */
function marker(): Group {
  // Has a fixed size of its own, in which the arrow is centred.
  const group = Object.assign(new Group(), MARKER);
  group.addChild(Object.assign(new Image(), { source: 'zone_mask_arrow_png', horizontalCenter: 0, verticalCenter: 0 }));
  return group;
}

export class WidgetVipRechargeBox extends row<BoxItem>()('WidgetVipRechargeBox') {
  override dataChanged(): void {
    const { cid, cdata, colorTier = 1, isSelect, isGet } = this.data;
    // Two picture names for each item id, the plain one and the one for the chosen state. Where a
    // name is missing, the picture keeps the source that it has.
    const [closed, lit] = getConst<readonly string[]>(`ITEM_ICON_${cid}`, []);
    if (closed) this.imIcon.source = closed;
    if (lit) this.imSelect.source = lit;
    this.imSelect.visible = isSelect;
    this.imGet.visible = isGet;
    this.lbName.text = cdata.name;
    setItemQualityColor(this.lbName, cdata.quality, colorTier);
  }
}
