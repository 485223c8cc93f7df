/** @namespace campaign */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { sortHeroChange } from '#hero/own/sortHeroChange';
import { PanelSelectMulti } from '#hero/picker/panelSelectMulti';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import type { HeroRecord } from '#items/records';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { Redot } from '#ui/plugins/redot';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import { type ExchangeRow, ItemChooseType, type QualitySlot, type Slot, slotsOf } from './records.ts';
import { candidatesFor, fill, invite, isFull, pickedAs, unitsIn } from './slots.ts';
import { WidgetAddNull, WidgetItemExchangeBar } from './widgetItemExchangeBar.ts';

/** An offer: spare heroes or things go, a rare one comes. */
export class WidgetHoliday2ExchangeHero extends row<ExchangeRow>()('WidgetHoliday2ExchangeHero') {
  private readonly agent = new ViewAgent(this);
  private readonly dot = new Redot(0, 0);
  /**
   * Made anew with each offer. The slot objects themselves carry the choice, and `choose` tells
   * them apart by identity.
   */
  private slots: readonly Slot[] = [];

  constructor() {
    super();
    this.dot.install(this.btnClaim);
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    // A null in the data stands for the sign between two slots.
    this.lsCost.rendererOf = (slot: Slot | null) => (slot ? WidgetItemExchangeBar : WidgetAddNull);
    itemTap(this.lsCost, this.onTap, this);
    tap(this.btnClaim, this.onClaim, this);
  }

  override dataChanged(): void {
    const { agent, data } = this;
    const { cost = [], fixedReward, actId } = data;
    this.lsReward.data = fixedReward;
    this.slots = slotsOf(data);
    this.updateHeroList();
    // The row may have shown another offer before; its bindings must not go on refreshing this
    // one.
    agent.clearBind();
    agent.present(() => {
      // Watches the whole record of the activity, so an exchange of one offer makes the others
      // refill too. That is needed because they may hold the same heroes.
      const record = kuser.remote.source<string>(`activity.${actId}.record`, {});
      // heroes follow the bag, which comes with the rest of the reply
      agent.bindWithFunc(record, () => kuser.setCallLater(this.fillAnew, this, data), false);
      for (const [id] of cost) {
        // A changed stock of a plain thing decides only whether the button is ready; the chosen
        // heroes stay.
        agent.bindWithFunc(kuser.inventory.getItemClass(id).cntSrc, () => this.updateButtonState(), false);
      }
    });
  }

  private fillAnew(row: ExchangeRow): void {
    // The call comes later, when the row may be gone or show another offer.
    if (!this.destroyed && this.data === row) this.updateHeroList();
  }

  /**
   * With `times` 2 and one claim this is 1. An offer never claimed has no entry and counts as 0.
   */
  private get remaining(): number {
    const { actId, id, times } = this.data;
    return times - (kuser.remote.fetch<string>(`activity.${actId}.record.claim.${id}`, 0) as number);
  }

  /** Whoever can be spared takes his place by himself, in place of what was chosen by hand. */
  updateHeroList(): void {
    fill(this.slots);
    this.updateList();
  }

  updateList(): void {
    invite(this.slots, this.remaining > 0);
    // Three slots become five entries: slot, null, slot, null, slot. No sign stands before the
    // first.
    this.lsCost.data = this.slots.flatMap((slot, i) => (i ? [null, slot] : [slot]));
    this.updateButtonState();
  }

  updateButtonState(): void {
    const { remaining: left, btnClaim } = this;
    const isReady = this.slots.every(isFull);
    btnClaim.visible = left > 0;
    // Readiness looks at the slots alone; whether exchanges are left decides if the button is seen
    // at all.
    btnClaim.enabled = isReady;
    this.lbClaim.visible = left <= 0;
    this.dot.show = isReady && left > 0;
    this.lbProgress.text = `${left}/${this.data.times}`;
  }

  /**
   * A tap on the sign between slots brings null and does nothing.
   */
  private onTap({ item: slot, itemRenderer }: ItemTap<Slot | null>): void {
    if (slot?.type === ItemChooseType.ITEM) hoverItem(itemRenderer, slot.itemData.cid);
    else if (slot?.type === ItemChooseType.SAME) hoverItem(itemRenderer, slot.heroData.heroId);
    else if (slot) this.choose(slot);
  }

  /** Among all who are not in another slot. */
  private choose(slot: QualitySlot): void {
    const { selectHero: selectSids, need } = slot.heroData;
    // The list is asked for without `used`, so it still contains those in this slot, who must be
    // there to be shown as selected. `skipSids` then names the units that the other slots hold.
    const request = {
      ...{ type: pickedAs(slot), itemList: candidatesFor(slot), selectSids, need },
      skipSids: unitsIn(this.slots.filter((other) => other !== slot)),
    };
    const picker = new PanelSelectMulti(request, false, (a, b) => sortHeroChange(a as HeroRecord, b as HeroRecord));
    picker.setRetCall((sids?: readonly string[]) => {
      // Without a result the choice stays, but an empty array passes and clears the slot. A slot
      // that a new offer has replaced is no longer in the list and is ignored.
      if (!sids || this.destroyed || !this.slots.includes(slot)) return;
      slot.heroData.selectHero = sids;
      // Not `updateHeroList`, which would fill the slots again and lose the choice just made.
      this.updateList();
    });
    director.scene.push(picker);
  }

  private onClaim(): void {
    const { actId, id, cost = [] } = this.data;
    const whenBack = () => this.onStage && this.updateList();
    // Covers the plain things only; the button is enabled only once the heroes' slots are full as
    // well.
    if (judgeMaterialEnough(cost, true, undefined, true, whenBack) !== true) return;
    // Sends units by sid, such as `{ 9001: 2 }`, and nothing when the activity is not there.
    kuser.activityMan.getActivity(actId)?.requestOnce({ id, heros: unitsIn(this.slots) });
  }
}
