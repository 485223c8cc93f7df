/**
 * The gifts of the levels with which a hero comes along, and the way to the next level.
 *
 * @namespace campaign
 */
import { showShare } from '#engine/display/showShare';
import { row, widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItem } from '#items/cells/widgetItem';
import { awardToItem } from '#ui/costs/awards';
import { checkItemCost } from '#ui/costs/checkCost';
import { getVipImage } from '#ui/pictures/playerImages';
import { shrinkPage } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { GiftProgress, type LevelGift } from './vipGift.ts';

/**
 * Adds the two columns that this page reads to the shared row type. Both are optional, so readers
 * have to cope with levels that lack them.
 */
declare module '#ui/pictures/playerImages' {
  interface VipRow {
    /** a hero comes with the gift of this level: the thing that names him */
    itemId?: readonly number[];
    /** it has a row on the page of these heroes */
    specialShowText?: string;
  }
}

export class HeroGift extends widget('HeroGift') {
  private readonly agent = new ViewAgent(this);

  onCreate(): void {
    shrinkPage(this.gpUI);
    this.lsGift.itemRenderer = WidgetHeroGift;
  }

  /** The hub calls it each time. */
  onHeroGift(): void {
    this.lbText.text = str('vipGiftText');
    // As this runs at each visit, the former binding is dropped first; otherwise each visit would
    // add one more call of show per change.
    this.agent.clearBind();
    this.agent.present(() => this.agent.bindWithFunc(kuser.remote.source('vip', 0), (level) => this.show(level)));
  }

  /**
   * Redraws everything for a level: picture, progress and cards. It is bound to the level alone,
   * so a change in vipPackage doesn't bring it about.
   */
  private show(level: number): void {
    this.imVip.source = getVipImage(level, 2);
    this.showProgress(level);
    // Two fallbacks: one for a player without any vipPackage, one for a package without superGift.
    const { superGift = {} } = kuser.remote.fetch('vipPackage', { superGift: {} });
    const stateOf = (vip: number) => {
      // Only 0 and 1 pass as they are. A level with no entry is locked here even when it has been
      // reached, unlike in levelGifts, which opens it.
      const state = superGift[vip];
      return state === GiftProgress.bought || state === GiftProgress.open ? state : GiftProgress.locked;
    };
    this.lsGift.data = Object.entries(table.getAll('vip') ?? {})
      .filter(([, { specialShowText }]) => specialShowText)
      .map(([vip]): LevelGift => ({ vip: Number(vip), progress: stateOf(Number(vip)) }));
  }

  /** From this level to the next one; at the top the last step is shown as done. */
  private showProgress(level: number): void {
    // Total recharge that the level below, this one and the next one ask for. A missing row gives
    // undefined, and a missing next one marks the top.
    const [before, from, to] = [-1, 0, 1].map((step) => table.get('vip', level + step, null)?.rexp);
    // With 100 for this level, 400 for the next and 150 recharged, size is 300 and done is 50,
    // shown as 50/300. At the top, size is the step from the level below and done equals it, so
    // the bar is full.
    const size = to === undefined ? (from ?? 0) - (before ?? 0) : to - (from ?? 0);
    const done = to === undefined ? size : exact(kuser.recharge.rexp.value - (from ?? 0));
    showShare(this.imProgress, done / size);
    this.lbProgress.text = str('rechargeExperience', done, size);
  }
}

/**
 * A reward id that the table lacks gives an empty list, so callers can join results without a
 * check.
 */
const awardsOf = (id: number): readonly ItemCount[] => (table.get('reward', id, null)?.award as ItemCount[]) ?? [];

/** Who comes with the gift. */
function guestsOf(thing: number | undefined): readonly ItemCount[] {
  // Goes from the thing to its row in the item table, takes the numbers in args as reward ids and
  // joins their awards. No thing, no row or no args gives an empty list, and args that aren't
  // numbers are passed over.
  const ids = (thing && table.get('item', thing, null)?.args) || [];
  return ids.flatMap((id) => (typeof id === 'number' ? awardsOf(id) : []));
}

export class WidgetHeroGift extends row<LevelGift>()('WidgetHeroGift') {
  constructor() {
    super();
    const dot = new Redot(-2, 4);
    dot.install(this.bnBuy);
    // The dot never changes: it sits on the buy button and so is seen just when showState shows
    // that button.
    dot.value = 1;
    for (const list of [this.lsHero, this.lsReward]) {
      list.itemRenderer = WidgetItem;
      nameItems(list);
    }
    tap(this.bnRecharge, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.bnBuy, this.buy, this);
  }

  override dataChanged(): void {
    const { vip, progress } = this.data;
    const { superGift, superPrice, itemId } = table.get('vip', vip);
    const [before, now] = superPrice;
    const guests = guestsOf(itemId?.[0]);
    this.imVip.source = getVipImage(vip, 2);
    this.lbCostOld.text = String(before);
    this.lbCostNew.text = String(now);
    this.lbInfo.text = str('vipGiftLevel', vip);
    this.imText.source = 'act_gift_text_02_png';
    this.lsHero.data = awardToItem(guests);
    // he comes once, and stands in a place of his own
    this.lsReward.data = awardToItem(superGift.filter(([id]) => !guests.some(([guest]) => guest === id)));
    this.showState(progress);
  }

  private showState(progress: GiftProgress): void {
    const [isOpen, isLocked] = [progress === GiftProgress.open, progress === GiftProgress.locked];
    // What is neither open nor locked counts as bought, so one of the three looks is always shown.
    this.imDone.visible = !isOpen && !isLocked;
    this.gpPrice.visible = this.bnBuy.visible = isOpen;
    this.bnRecharge.visible = this.lbInfo.visible = isLocked;
  }

  private buy(): void {
    // Takes the price from the label, where dataChanged put the second number of superPrice. When
    // the check fails, no request goes out.
    if (!checkItemCost(def.ITEM_DIAMOND, Number(this.lbCostNew.text))) return;
    const { data } = this;
    kuser.vip.doVipBuySuper(data.vip, (reply) => {
      // The row may hold another level by the time the reply comes, so the card changes only if
      // its data is still the same object. This call is needed because the page itself doesn't
      // redraw when vipPackage changes.
      if (reply.code === code.OK && this.data === data) this.showState(GiftProgress.bought);
    });
  }
}
