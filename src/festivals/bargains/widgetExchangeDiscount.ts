/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { PanelRewardShow } from '#items/rewards/panelRewardShow';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import { type Bargain, boughtOf, isBehind } from './records.ts';

/**
 * Both looks have the same keys, so updateView picks one of them and sets the three pictures
 * without further cases.
 */
const LOCKED = { ground: 'KFJX2-ZKO-UID05_png', icon: 'KFJX2-ZKO-UID06_png', cost: 'KFJX2-ZKO-UID07_png' };
const UNLOCKED = { ground: 'HD-YXBDZ-UIK01_png', icon: 'HD-YXBDZ-DZUI01_png', cost: 'HD-YXBDZ-DZUI04_png' };
const [SAND, WHITE] = [0xe3d8a5, 0xffffff];

/** Boxes whose content is known before they are opened. */
const BOXES = ['FixedReward', 'reward'];
/**
 * Reward rows of another type add nothing to the preview.
 */
const ALL_OF_IT = 1;

/**
 * Follows an item to its reward rows and joins their awards into one list. An empty list tells
 * preview that there is no content to show.
 */
function contentOf(item: number): ItemCount[] {
  const { func = '', args = [] } = table.get('item', item);
  if (!BOXES.includes(func)) return [];
  return args.flatMap((entry) => {
    // An entry is either the id of a reward row or an object that carries it as cid.
    const row = table.get('reward', typeof entry === 'number' ? entry : entry.cid, null);
    const award = row?.type === ALL_OF_IT ? (row.award as readonly ItemCount[]) : [];
    // Awards whose item has no row in the table are dropped.
    return award.filter(([id]) => table.get('item', id, null));
  });
}

/** A good of the discount shop. */
export class WidgetExchangeDiscount extends row<Bargain>()('WidgetExchangeDiscount') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    // Attached once per row, not per good: preview reads the data at the moment of the tap, so a
    // row that gets new data needs no new handler.
    tap(this.wgtItem, this.preview, this);
  }

  override dataChanged(): void {
    const { agent, data } = this;
    const { vip, order, cost, rewards, discount = 1, showItem } = data.cdata;
    this.wgtItem.visible = !!showItem;
    this.gpIcon.visible = !showItem;
    // With showItem the slot shows the good and the label its price. Otherwise a picture shows the
    // discount, and updateView writes the good into the label. Rounding matters for the picture's
    // name: 100 * 0.29 falls just short of 29.
    if (showItem) {
      this.wgtItem.setData(...rewards[0]);
      this.showReward(cost[0][0], `${cost[0][1]}`);
    } else this.imgIcon.source = `HD-YXBDZ-DZRT${Math.round(100 * discount)}_png`;
    this.lbNeed.text = order ? '' : str('lbVipNeed2', vip ?? 0);
    // A row can be given another good, and without this it would still follow the purchases of the
    // former one.
    agent.clearBind();
    agent.present(() => {
      const claim = kuser.remote.source<string>(`activity.${data.actId}.record.claim`, {});
      agent.bindWithFunc(claim, () => this.updateView());
      // The VIP level is followed just where it decides the lock; a good with an order depends on
      // its predecessor.
      if (vip && !order) agent.bindWithFunc(kuser.remote.source('vip', 0), () => this.updateView(), false);
    });
  }

  private showReward(item: number, text: string): void {
    this.imReward.source = getItemIcon(item, true);
    this.lbRewardNum.text = text;
  }

  private updateView(): void {
    const { cdata, actId } = this.data;
    const { id, vip = 0, order, rewards, showItem } = cdata;
    const bought = boughtOf(kuser.activityMan.getActivity(actId));
    // A good with an order is locked by its predecessor alone, and one without by the VIP level.
    const isLocked = order ? isBehind(cdata, bought) : kuser.remote.fetch('vip', 0) < vip;
    const look = isLocked ? LOCKED : UNLOCKED;
    this.imgSoldOut.visible = !!bought[id];
    this.gpReward.visible = !bought[id];
    if (!showItem) this.showReward(rewards[0][0], `x${rewards[0][1]}`);
    this.lbNeed.text = str(isLocked ? (order ? 'lbPleaseBuyPrev' : 'vipBuy') : 'lbUnlocked', vip);
    this.imBg.source = look.ground;
    this.imIconBg.source = look.icon;
    this.imCostBg.source = look.cost;
    this.lbRewardNum.textColor = isLocked ? SAND : WHITE;
  }

  private preview(): void {
    const { cdata } = this.data;
    const [item] = cdata.rewards[0];
    const content = contentOf(item);
    if (!cdata.showItem) return;
    if (content.length) director.scene.push(new PanelRewardShow(item, content));
    else hoverItem(this.wgtItem, item);
  }
}

/**
 * The same behaviour in another skin, which must therefore have the parts that the inherited
 * methods use.
 */
export class WidgetExchangeDiscount1 extends WidgetExchangeDiscount {
  constructor() {
    super();
    this.skin = 'WidgetExchangeDiscount1';
  }
}
