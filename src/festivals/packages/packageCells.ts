/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { str } from '#framework/strings';
import { tapAloud } from '#ui/tap';
import { PanelSpecailPackage } from './panelSpecailPackage.ts';
import { isFree } from './records.ts';
import { stackRewards } from './rewardStack.ts';
import { claimFree, leftOf, type PackageCell, priceTextOf } from './sale.ts';

/**
 * One package in the grid. What is left of it decides whether it shows its count or the mark of a
 * claimed one, and `choose` decides what a tap does. A subclass gives the name for the books and
 * its own look.
 */
abstract class PackageWidget extends row<PackageCell>()('WidgetSpecailPackage') {
  /** what its purchases are called in the books */
  protected abstract readonly entry: string;

  override dataChanged(): void {
    const { cdata } = this.data;
    const left = leftOf(this.data);
    const isLeft = left > 0;
    stackRewards(this.gpReward, cdata.rewards ?? []);
    this.gpReward.touchChildren = !isLeft; // where a tap buys, it tells of no item
    this.lbCount.text = str('lbBuyTimesLimit', left);
    this.lbCount.visible = isLeft;
    this.gpClaim.visible = !isLeft;
    this.lbCost.text = priceTextOf(cdata);
    this.imgDot.visible = isFree(cdata) && isLeft;
    tapAloud(this.gpClick, this.choose, this);
  }

  protected choose(): void {
    const { data, entry } = this;
    // The place for the tap is there for a package that is used up too, so the count is looked at
    // again. A free package is claimed directly, and one with a price opens the pop-up first.
    if (leftOf(data) <= 0) return;
    if (isFree(data.cdata)) claimFree(data);
    else director.scene.push(new PanelSpecailPackage(data, `${entry}_${data.actId}_${data.cdata.id}`));
  }
}

export class WidgetDailySpecailPackage extends PackageWidget {
  protected override readonly entry = 'DailyPackage';

  constructor() {
    super();
    this.imgBg.source = 'RCMaoYi-MRTH01_png';
  }
}

/** So many things find room in a low cell. */
const FEW = 4;

export class WidgetWeekSpecailPackage extends PackageWidget {
  protected override readonly entry = 'WeekPackage';

  override dataChanged(): void {
    // The skin comes before `super.dataChanged`, which fills its parts. Four rewards make two
    // lines and keep the height of 375; a fifth begins a third line and needs 442. The tab reads
    // this height to place the next row of cells.
    const isLong = (this.data.cdata.rewards?.length ?? 0) > FEW;
    this.skin = isLong ? 'WidgetSpecailPackageLong' : 'WidgetSpecailPackage';
    this.height = isLong ? 442 : 375;
    super.dataChanged();
  }

  protected override choose(): void {
    this.imgBg.source = 'MZTH-UID_png';
    super.choose();
  }
}
