/** A page on which a hero grows for things, and for other heroes whom the player may choose himself. */
import type { ItemTap } from '#engine/lists/list';
import type { Parts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { Armature } from '#ui/animation/armature';
import { showMessage } from '#ui/messages/prompts';
import type { ItemCount } from '#ui/rows/items';
import { itemTap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { type CostSlot, type HeroPrice, HeroRankUpCostType, type HeroSlot } from '../costs/costSlot.ts';
import { candidatesFor, choosePayer, fillSlots, isHeroSlot, takenFor } from '../costs/payers.ts';
import type { MyHero } from '../own/myHero.ts';
import type { Used } from '../own/spendable.ts';
import { WidgetItemBar3 } from '../parts/widgetItemBar3.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { HeroOnStage } from './heroOnStage.ts';

/** The hero and his new power have the stage to themselves before anything is told. */
const ALONE_MS = 900;

export interface PaidHeroTab extends Pick<Parts<'TabHeroRank'>, 'lsCost'> {}

export class PaidHeroTab extends HeroOnStage {
  slots: readonly CostSlot[] = [];
  /** what waits for the end of his light */
  private animAction?: number;

  protected override skinned(): void {
    this.lsCost.itemRenderer = WidgetItemBar3;
    itemTap(this.lsCost, this.onTapCost, this);
  }

  /** Asks for these, and chooses who pays. */
  protected demand(items: readonly ItemCount[], heroes: readonly HeroPrice[]): void {
    const { myHero } = this;
    const things = items.map(([cid, need]) => ({ type: HeroRankUpCostType.ITEM as const, itemData: { cid, need } }));
    const payers = heroes.flatMap(({ type, units, ...wanted }) =>
      Array.from({ length: units }, () => ({
        type,
        heroData: { ...wanted, selectHeros: [], count: 1, hasSelect: true },
      })),
    );
    this.slots = [...things, ...payers].map((cost, slot) => ({ ...cost, slot }));
    if (myHero) fillSlots(this.slots, myHero);
  }

  /** How many of each record the other slots have taken, and the hero himself. */
  getSkipItems(slot: CostSlot): Used {
    return takenFor(slot, this.slots, this.heroData?.sid ?? '');
  }

  getCostList(slot: CostSlot, used: Used | null = null): MyHero[] {
    return candidatesFor(slot, used ?? this.getSkipItems(slot));
  }

  protected showSlots(): void {
    this.lsCost.data = [...this.slots];
  }

  onTapCost({ item: slot, itemRenderer }: ItemTap<CostSlot>): void {
    if (isHeroSlot(slot)) {
      this.changePayer(slot);
      return;
    }
    const { cid, need } = slot.itemData;
    if (kuser.inventory.countItem(cid) >= need) hoverItem(itemRenderer, cid);
    else dispatchEvent(evtd.SHOW_ITEM_FROM, cid, null, need, () => this.refresh());
  }

  private changePayer(slot: HeroSlot): void {
    const used = this.getSkipItems(slot);
    const candidates = this.getCostList(slot, used);
    if (!candidates.length) {
      showMessage(code.NO_FREE_HERO);
      return;
    }
    const picker = new PanelSelectItem(Picked.hero, candidates, null, slot.heroData.selectHeros[0], used, true);
    picker.selectAsCost = true;
    picker.setRetCall((hero?: MyHero) => {
      if (!hero || !kuser.isLoggedIn || !this.onStage || !this.slots.includes(slot)) return;
      choosePayer(slot, hero.sid);
      this.showSlots();
    });
    director.scene.push(picker);
  }

  /** What shines behind him from the first awakening on. */
  protected get animDb(): Armature | undefined {
    return this.figure?.children.find((part) => 'id' in part && part.id === 'awakenDb') as Armature | undefined;
  }

  /** He lights up, and `done` goes on: not when the player has left, and at once when the page shows somebody else. */
  protected shine(sid: string, done: () => unknown): void {
    if (sid !== this.heroData?.sid) {
      done();
      return;
    }
    for (const part of this.figure?.children ?? []) {
      if (part instanceof Armature && part !== this.animDb) part.setBright();
    }
    this.agent.clearTimeout(this.animAction);
    this.animAction = this.agent.setTimeout(done, null, ALONE_MS);
  }

  /** Whatever has closed above it: the page may be gone by then. */
  protected refresh(): void {
    if (this.onStage) this.updateView();
  }
}
