/**
 * The gifts of the paid VIP ladder, one for each level, as a page of their own.
 *
 * @namespace campaign
 */
import { row, widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { getVipImage } from '#ui/pictures/playerImages';
import { shrinkPage } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';

/**
 * The numbers carry meaning twice. 0 and 1 are the states as they stand in superGift, and
 * levelGifts sorts by them in falling order: open, locked, bought. Locked must therefore stay
 * between the other two.
 */
export enum GiftProgress {
  bought = 0,
  locked = 0.5,
  open = 1,
}

export interface LevelGift {
  vip: number;
  progress: GiftProgress;
}

/**
 * Turns any state other than 0 and 1, and a missing one, into locked.
 */
const known = (state: number | undefined): GiftProgress =>
  state === GiftProgress.bought || state === GiftProgress.open ? state : GiftProgress.locked;

/** What can be bought comes first, then what is locked. A level that the server says nothing of is open once it is reached. */
export function levelGifts(): LevelGift[] {
  // Covers both a missing vipPackage and one that has no superGift.
  const { superGift = {} } = kuser.remote.fetch('vipPackage', { superGift: {} });
  const reached = kuser.remote.fetch('vip', 0);
  return Object.keys(table.getAll('vip') ?? {})
    .map(Number)
    .map((vip) => ({ vip, progress: known(superGift[vip] ?? (vip <= reached ? GiftProgress.open : undefined)) }))
    .sort((a, b) => b.progress - a.progress || a.vip - b.vip);
}

export class VipGift extends widget('VipGift') {
  private readonly agent = new ViewAgent(this);

  onCreate(): void {
    shrinkPage(this.gpUI);
    this.lsVipGift.itemRenderer = WidgetVipGift;
    this.onVipGift();
  }

  /** The hub calls it each time. */
  onVipGift(): void {
    const { agent, lsVipGift } = this;
    const show = () => {
      lsVipGift.data = levelGifts();
    };
    agent.present(() => {
      agent.clearBind();
      // Both sources matter: a purchase changes superGift, while a new level can open gifts that
      // superGift doesn't mention.
      agent.bindWithFunc(kuser.remote.source('vipPackage.superGift', {}), show, false);
      agent.bindWithFunc(kuser.remote.source('vip', 0), show);
    });
  }
}

const REDOT = [-2, 4] as const;

/** @namespace campaign */
export class WidgetVipGift extends row<LevelGift>()('WidgetVipGift') {
  constructor() {
    super();
    const dot = new Redot(...REDOT);
    dot.install(this.bnBuy);
    dot.value = 1;
    // Neither the tips nor anything within them takes a touch, so they can't catch a tap.
    this.gpTips.touchEnabled = this.gpTips.touchChildren = false;
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsReward);
    // The level is read at the tap, so a row that was given other data buys what it shows now. The
    // reply needs no handling here, since a change of superGift makes the page build its list
    // anew.
    tap(this.bnBuy, () => kuser.vip.doVipBuySuper(this.data.vip, () => {}));
  }

  override dataChanged(): void {
    const { vip, progress } = this.data;
    const { superGift, superPrice } = table.get('vip', vip);
    const [before, now] = superPrice;
    this.imVip.source = getVipImage(vip, 2);
    this.lbCost1.text = String(before);
    this.lbCost2.text = String(now);
    this.lsReward.data = superGift;
    this.lbVipBuyText.text = str('vipBuy', vip);
    // Bought shows the done mark and hides the button group. Open shows the buy button, and locked
    // shows the text that names the level instead.
    this.imDone.visible = progress === GiftProgress.bought;
    this.gpBtn.visible = progress !== GiftProgress.bought;
    this.bnBuy.visible = progress === GiftProgress.open;
    this.lbVipBuyText.visible = progress === GiftProgress.locked;
  }
}
