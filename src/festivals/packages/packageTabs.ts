/**
 * The pages of the hub: the pedlar's cart of the day, the junk of the week.
 *
 * @namespace campaign
 */
import type { Offer } from '#activity/offers/offers';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { emptyBox } from '#ui/emptyBox';
import { checkIsOpen } from '#ui/locks';
import { shrinkPage } from '#ui/placing';
import { ViewAgent } from '#ui/viewAgent';
import { WidgetDailySpecailPackage, WidgetWeekSpecailPackage } from './packageCells.ts';
import { isForLevel, packagesOf } from './records.ts';
import type { PackageCell } from './sale.ts';
import type { SpecialPackages } from './specialPackages.ts';

interface Look {
  scene: string;
  title: string;
  /** the key of a text */
  tips: string;
  /** between two rows */
  gap: number;
  /**
   * Made anew for every package that is shown, each time the grid is laid.
   */
  Cell: new () => ItemRenderer<PackageCell>;
}

const COLUMNS = 3;

/**
 * A page with a grid of packages. The subclass gives pictures, texts and the class of the cells in
 * `look`, and may narrow `isOffered`; the base binds the grid to claims and level and lays it.
 */
abstract class PackagesTab extends widget('TabSpecailPackage') {
  private readonly agent = new ViewAgent(this);
  protected abstract readonly look: Look;

  constructor(private readonly activity: SpecialPackages) {
    super();
  }

  onCreate(): void {
    const { activity, agent, look } = this;
    shrinkPage(this.gpUI);
    for (const scene of [this.imgBg, this.imgBgLeft, this.imgBgRight]) scene.source = look.scene;
    this.imgTitle.source = look.title;
    this.lbTips.text = str(look.tips);
    this.lbVipTips.text = str('lbVipAddExpTips');
    // the next day begins before the player's eyes
    agent.bindWithFunc(activity.dsEndTime, (end) => agent.registerActTimer(end, this.lbTime, 'lbActivityShowTime'));
    // A claim changes what is left in a cell, and a level changes which packages are offered.
    // Either way the whole grid is emptied and laid anew, so no cell outlives a change.
    agent.bindWithFunc(activity.dsClaim, () => this.lay(), false);
    agent.bindWithFunc(kuser.remote.source('level', 1), () => this.lay());
  }

  protected isOffered(row: Offer): boolean {
    return isForLevel(row, kuser.remote.fetch('level', 1));
  }

  /** Three in a row, which is as high as the highest of them. */
  private lay(): void {
    const { activity, gpItem, look } = this;
    emptyBox(gpItem);
    let [top, height] = [0, 0];
    // The index counts the packages that passed the filter, so one that is not offered leaves no
    // gap. `this` is passed along because the method goes in unbound and reads the player's state
    // through its class.
    for (const [i, cdata] of packagesOf(activity.cdata).filter(this.isOffered, this).entries()) {
      const column = i % COLUMNS;
      // Each column 0 but the first begins a new row below the highest cell so far, and the height
      // is measured anew. With a gap of 0 and a first row of 442, 375 and 375, the second row
      // stands at 442.
      if (i && !column) [top, height] = [top + height + look.gap, 0];
      const cell = gpItem.addChild(new look.Cell());
      // The data goes in before the height is read below, as the cell of the week picks its height
      // by the number of its rewards.
      cell.data = { actId: activity.id, cdata };
      cell.x = column * cell.width;
      cell.y = top;
      height = Math.max(height, cell.height);
    }
  }
}

export class TabDailySpecailPackage extends PackagesTab {
  protected override readonly look = {
    ...{ scene: 'RCMaoYi-MRTH-GgaoT_png', title: 'RCMaoYi-MRTH-BTRT_png', tips: 'lbDailySpecailPackageTips' },
    ...{ gap: 5, Cell: WidgetDailySpecailPackage },
  };
}

/** Some of its goods wait until a feature is open. */
export class TabWeekSpecailPackage extends PackagesTab {
  protected override readonly look = {
    ...{ scene: 'MZTH-GgaoT_png', title: 'MZTH-BTRT_png', tips: 'lbWeekSpecailPackageTips' },
    ...{ gap: 0, Cell: WidgetWeekSpecailPackage },
  };

  protected override isOffered(row: Offer): boolean {
    // The level is asked first; a row that names no feature needs nothing more.
    return super.isOffered(row) && (!row.open || checkIsOpen(row.open));
  }
}
