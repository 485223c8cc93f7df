/**
 * The best heroes awaken, again and again, when copies of them give themselves up.
 *
 * @namespace hero2
 */
import { classByName, createByName } from '#engine/registry';
import { removeTweens, tween } from '#engine/tween';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { Armature } from '#ui/animation/armature';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { calcScrollV } from '#ui/scrolling';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import type { View } from '#ui/view';
import { HeroRankUpCostType } from '../costs/costSlot.ts';
import { payersOf } from '../costs/payers.ts';
import { getOrginCid } from '../origin.ts';
import type { HeroAwakenRow } from '../rows.ts';
import { PaidHeroTab } from '../screen/paidHeroTab.ts';
import { heroTab } from '../screen/tabHeroView.ts';
import { loadAnnouncement } from '../stars/announcement.ts';
import { type AwakenLevel, awakenLevels, awakenText } from './levels.ts';
import { WgtHeroAwakenPropGroup } from './wgtHeroAwakenProp.ts';
import { WgtHeroAwakenToast } from './wgtHeroAwakenToast.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `costSids`: a sid for each unit that is given up */
    'game.handler.heroAwaken': { ask: { sid: string; costSids: string[] }; reply: object };
  }
}

const AWAKENED = 200212;
/**
 * Looked up by name in the registry, so nothing is imported for it; while no such class is
 * registered, the button stays hidden.
 */
const REGRESS = 'regress.PanelRegressAwaken';

/** His figure in the light of the awakening. */
const [LARGE, TALL] = [1.7, 520];

const ROW = 49;
const IN_ROW = 2;
/**
 * Both the wait before the list scrolls and the time the scroll takes.
 */
const SETTLE_MS = 50;

export class TabHeroAwaken extends heroTab('TabHeroAwaken', PaidHeroTab) {
  /** its price is the next one's */
  nextAwake: HeroAwakenRow | null = null;
  /** levels in pairs */
  acProp: readonly (readonly AwakenLevel[])[] = [];
  /** an awakening is on its way */
  isAwaking = false;

  protected override skinned(): void {
    super.skinned();
    const { isOwn } = this;
    this.gpCost.visible = isOwn;
    this.btnRegress.visible = isOwn && !!classByName(REGRESS);
    this.lsProp.itemRenderer = WgtHeroAwakenPropGroup;
    tap(this.bnUp, this.onUp, this);
    tap(this.btnRegress, this.onRegress, this);
  }

  get heroCid(): number {
    return this.hero?.cid ?? 0;
  }

  /**
   * Reads the hero's level anew and derives the rest from it: the next row first, since
   * updateCostNeed works from it, then the power, the price and the list of levels.
   */
  override updateView(): void {
    super.updateView();
    const { hero } = this;
    if (!hero) return;
    const level = hero.data.awakenLv ?? 0;
    // A hero at level 2 gets row 3. Null means that no further level exists, and updateCostNeed
    // then hides the price and shows lbAwakenMax.
    this.nextAwake = table.getFromGroup('heroAwaken', getOrginCid(this.heroCid), level + 1, null);
    this.blPower.text = itoa(hero.getProperty().power, true);
    // Somebody else's hero has no price to pay, so nothing is picked for him.
    if (this.myHero) this.updateCostNeed(true);
    this.showLevels(awakenLevels(hero.cid, level));
  }

  private showLevels(levels: readonly AwakenLevel[]): void {
    // Five levels become rows of 2, 2 and 1. Slicing by index works because awakenLevels numbers
    // its entries by their place in the list.
    this.acProp = levels.filter((_, i) => i % IN_ROW === 0).map(({ index }) => levels.slice(index, index + IN_ROW));
    this.scProp.stop();
    this.lsProp.data = this.acProp;
    const reached = levels.filter(({ isAwaken }) => isAwaken).length;
    // The row of the highest level reached: with 3 reached, floor(2 / 2) = 1, the second row. With
    // none reached, the lower bound of 0 keeps the row from becoming -1.
    this.agent.setTimeout(this.scrollList, this, SETTLE_MS, Math.floor(Math.max(reached - 1, 0) / IN_ROW));
  }

  /** Brings a row to the middle, as far as the list reaches. */
  scrollList(row: number): void {
    const { scProp, acProp } = this;
    const scrollV = calcScrollV({ idx: row, ph: ROW, tn: acProp.length, sh: scProp.height }, 2);
    // Ends a scroll that an earlier call began, so that two tweens do not pull scrollV to
    // different places.
    removeTweens(scProp);
    tween(scProp).to({ scrollV }, SETTLE_MS);
  }

  // What the next level costs

  updateCostNeed(pick = false): void {
    const { nextAwake } = this;
    this.lbAwakenMax.visible = !nextAwake;
    this.lsCost.visible = !!nextAwake;
    this.gpUp.visible = !!nextAwake;
    if (pick && nextAwake) this.pickCostHero(nextAwake);
    if (nextAwake) this.showSlots();
    else this.lsCost.data = [];
  }

  pickCostHero({ cost, bodyCost = 0 }: HeroAwakenRow): void {
    // The copies asked for are of the origin cid, and their quality is that of the origin's item,
    // not of the hero as he stands. A row without bodyCost asks for 0 units.
    const cid = getOrginCid(this.heroCid);
    const { quality } = table.get('item', cid);
    this.demand(cost, [{ type: HeroRankUpCostType.Awaken, units: bodyCost, quality, cid }]);
  }

  getCostSids(): string[] {
    return payersOf(this.slots);
  }

  // The awakening

  onUp(): void {
    // Checks run from cheap to final: nothing under way and a next level, then the materials, then
    // the copies. The first one that fails shows where to get what is lacking, and no request is
    // sent.
    const { nextAwake, myHero } = this;
    if (this.isAwaking || !nextAwake || !myHero) return;
    const lacking = judgeMaterialEnough(nextAwake.cost);
    if (lacking !== true) {
      // The count handed over is the full price in the row, not the part that is still lacking.
      const [, count] = nextAwake.cost.find(([id]) => id === lacking) ?? [];
      dispatchEvent(evtd.SHOW_ITEM_FROM, lacking, null, count, () => this.refresh());
      return;
    }
    const costSids = this.getCostSids();
    const { bodyCost = 0 } = nextAwake;
    if (costSids.length < bodyCost) {
      showMessage(code.LACKS_ITEM, myHero.iData?.name);
      dispatchEvent(evtd.SHOW_ITEM_FROM, myHero.cid, this.getMainView(), bodyCost);
      return;
    }
    const { sid } = myHero;
    loadAnnouncement(); // while the server answers
    // The flag falls with the answer, whether it brings an error or not, so that the button works
    // again. A page that has left the stage does not celebrate.
    this.isAwaking = requestOnce(route.heroAwaken, { sid, costSids }, ({ code }) => {
      this.isAwaking = false;
      if (!code && this.onStage) this.celebrate(sid);
    });
  }

  /** By now the page may show somebody else: it tells of the one who has awakened. */
  private celebrate(sid: string): void {
    this.updateView();
    const awakened = kuser.heroManage.heroes[sid];
    const level = awakened?.data.awakenLv ?? 0;
    // Level 1 lies at index 0. At level 0, or when the hero is gone, nothing is found and the
    // celebration ends here.
    const told = awakened && awakenLevels(awakened.cid, level)[level - 1];
    if (!told) return;
    sound.play(AWAKENED);
    // The light is born with the first awakening only, and only if the page still shows this hero.
    // It stays hidden until the toast is closed, then bear brings it in.
    const aura = level === 1 && sid === this.heroData?.sid ? this.animDb : undefined;
    if (aura) aura.visible = false;
    // The answer has just cleared the flag; raised again, it keeps onUp from starting another
    // awakening until the shine is over.
    this.isAwaking = true;
    this.shine(sid, () => {
      this.isAwaking = false;
      const figure = awakened.createUIDisplayStandard(null, LARGE, TALL);
      const result = new WgtHeroAwakenToast(awakenText(told), figure);
      if (aura) result.byDestroy(() => this.bear(aura));
      director.scene.push(result);
    });
  }

  /** The light behind him is born, and stays. */
  private bear(aura: Armature): void {
    // The page may have gone, and the light with it, before the toast is closed.
    if (aura.destroyed) return;
    aura.visible = true;
    aura.play('born');
    aura.onceAnimComplete(() => aura.play('idle', 0));
  }

  onRegress(): void {
    const { myHero } = this;
    if (!myHero) return;
    // Without an awakening there is nothing to take back, so a toast stands in for the panel.
    if ((myHero.data.awakenLv ?? 0) < 1) {
      toast('toastAwakenRegress');
      return;
    }
    const panel = createByName<View>(REGRESS, myHero.sid);
    // Refreshes however the panel was left, since the hero's level and the copies at hand may have
    // changed.
    panel.byDestroy(() => this.refresh());
    director.scene.push(panel);
  }

  override onDestroy(): void {
    super.onDestroy();
    // A running tween would otherwise go on writing to the scroller of a page that is gone.
    removeTweens(this.scProp);
    this.isAwaking = false;
  }
}
