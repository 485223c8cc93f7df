/** @namespace sevenCarnival */
import { getCStr } from '#framework/lookups';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';

/**
 * What the caller hands over; the box itself knows nothing of activities or requests.
 */
interface Box {
  tx: string;
  reward: readonly ItemCount[];
  claimable: boolean;
  /** or bought */
  claimed: unknown;
  /** in diamonds */
  price?: number;
  /**
   * Gets the box, so that the caller can close it when the claim has gone through.
   */
  claimFun(box: PanelSevenCarnival2ProgressBox): unknown;
}

/** What lies in a chest or a pack, and the button that gives it. */
export class PanelSevenCarnival2ProgressBox extends panel('PanelSevenCarnival2ProgressBox', { tapOutsideClose: true }) {
  constructor(private readonly box: Box) {
    super();
  }

  override onCreate(): void {
    const { tx, reward, claimable, claimed, price = 0, claimFun } = this.box;
    // Being claimed outweighs claimable. Of seal, button and the sign for not yet, exactly one is
    // visible for each state.
    const isWaiting = !claimed && claimable;
    tap(this.bnClose, () => this.close());
    tap(this.bnClaim, () => claimFun(this));
    this.lbTips.text = tx;
    this.lsBoxReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsBoxReward.data = reward;
    this.imClaimed.visible = !!claimed;
    this.bnClaim.visible = isWaiting;
    this.imNoClaim.visible = !claimed && !claimable;
    // The price goes with the button: a pack for a higher VIP level shows neither.
    this.gpPrice.visible = isWaiting && price > 0;
    // Without a price it is a chest or a gift, and the texts of the skin stay; with one, seal and
    // button speak of buying.
    if (!price) return;
    this.imClaimed.source = 'seal_yigoumai_png';
    this.bnClaim.text = getCStr('lbCommonBuy', '');
    this.lbPrice.text = String(price);
  }
}
