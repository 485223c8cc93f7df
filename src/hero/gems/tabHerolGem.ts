/**
 * The gems of a hero.
 *
 * @namespace gem
 */
import { numberedParts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { type GemRecord, type Listed, NOBODY } from '#items/records';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { Redot } from '#ui/plugins/redot';
import { tap, tapAloud } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { getGemScore } from '../equipment/scores.ts';
import { gemSlotDot } from '../own/dots.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { calGemPropery } from '../properties/otherProps.ts';
import type { OtherHeroData } from '../records.ts';
import { HeroOnStage } from '../screen/heroOnStage.ts';
import { heroTab } from '../screen/tabHeroView.ts';
import { PanelGemCompound } from './panelGemCompound.ts';
import { type GemSlot, GemSlotState, type WidgetGemItem } from './widgetGemItem.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.gemWear': { ask: { heroSid: string; gemSid: string; slot: number }; reply: object };
  }
}

declare module '#hero/rows' {
  interface SlotRow {
    /** of the player, from which a place for a gem is shown at all */
    show?: number;
  }
}

/**
 * Shows the places for gems of one hero, with what the worn ones add up to. getSlotData reads what
 * lies in a place, getSlotState derives its state from that and from the player's level, and
 * slotOf joins both for the widget. A tap on a place of an own hero leads through choose to the
 * picker and on to wear, after which updateView draws everything anew. For somebody else's hero
 * the places can only be looked at.
 */
export class TabHerolGem extends heroTab('TabHerolGem', HeroOnStage) {
  private slots: readonly [slot: number, widget: WidgetGemItem][] = [];
  private readonly compoundDot = new Redot(8, 8);

  /**
   * The widgets are paired with their slot numbers once, and the taps are bound here rather than
   * in updateView, which runs many times and would bind them again.
   */
  protected override skinned(): void {
    this.slots = numberedParts<WidgetGemItem>(this, 'slotItem', kuser.gemManager.slotIds);
    this.compoundDot.install(this.btnCompound);
    for (const [slot, widget] of this.slots) tapAloud(widget, () => this.onTapSlot(slot, widget));
    tap(this.btnCompound, () => this.openCompound());
    tap(this.btnBag, () => this.openBag());
  }

  /** All gems, to look at and to go on to the workshop: there is no hero who could wear them. */
  private openBag(): void {
    const bag = new PanelSelectItem(Picked.gem, kuser.inventory.itemGemList.value);
    bag.byCreate(() => {
      bag.widgetInfo.btnTop.showing = false;
    });
    director.scene.push(bag);
  }

  private openCompound(): void {
    if (!checkIsOpen(def.OpenKey.Gem, true)) return;
    const panel = new PanelGemCompound();
    // Making gems uses up some and adds others, so the places and their dots are worked out again,
    // provided that the tab is still shown.
    panel.byDestroy(() => this.onStage && this.updateView());
    director.scene.push(panel);
  }

  override updateView(): void {
    super.updateView();
    this.btnCompound.visible = this.btnBag.visible = this.isOwn;
    this.agent.bind(kuser.gemManager.upMain, this.compoundDot, 'value');
    for (const [slot, widget] of this.slots) {
      widget.data = this.slotOf(slot);
      // The widget shows its add button at an empty place, whoever the hero belongs to, so this
      // has to come after the data is set.
      if (!this.isOwn) widget.btnAdd.visible = false;
    }
    this.showGains();
  }

  /**
   * Without a hero an empty object stands in, so that nothing is worn and the score is 0.
   */
  private showGains(): void {
    const hero: Pick<OtherHeroData, 'gem'> = this.hero?.otherHero ?? {};
    const { adds, all } = calGemPropery(hero);
    // Places that hold no object with a cid drop out, as flatMap flattens the empty array away: {
    // 1: { cid: 7 }, 2: null } gives [7].
    const worn = Object.values(hero.gem ?? {}).flatMap((gem) => (gem && typeof gem === 'object' ? gem.cid : []));
    this.lbScore.text = str(
      'lbTotalGemScore',
      worn.reduce((sum, cid) => sum + getGemScore(cid), 0),
    );
    this.lbDesc.visible = all > 0;
    this.lbDesc.text = str('lbGemDesc', toPercent(all));
    this.gemProperty.setProperty(adds as Record<string, number>);
  }

  // Places

  /** What lies there: of the player's own hero with its record, of others the item alone. */
  getSlotData(slot: number): { sid?: string; cid?: number } | undefined {
    // The form tells whose hero it is: an object carries the cid itself, a string is the sid of a
    // record in the player's bag, and NOBODY marks an empty place.
    const gem: string | { cid: number } | null | undefined = this.heroData?.gem?.[slot];
    if (gem && typeof gem === 'object') return { cid: gem.cid };
    const record = gem && gem !== NOBODY ? kuser.inventory.getItem(gem) : undefined;
    return record?.cdata ? { sid: record.sid, cid: record.cid } : undefined; // only a newer server knows the others
  }

  /**
   * A gem that lies there counts before any level does. For a place with show 10 and level 20, a
   * player at 5 gets HIDE, at 15 LOCKED and at 20 EMPTY.
   */
  getSlotState(slot: number): GemSlotState {
    if (this.getSlotData(slot)) return GemSlotState.OCCUPIED;
    const { level, show = 0 } = table.get('gemSlot', slot);
    // The player's level says nothing about the heroes of others, so their places are neither
    // hidden nor locked.
    const reached = this.isOwn ? kuser.remote.fetch('level', 1) : Number.POSITIVE_INFINITY;
    if (reached < show) return GemSlotState.HIDE;
    return reached < level ? GemSlotState.LOCKED : GemSlotState.EMPTY;
  }

  private slotOf(slot: number): GemSlot {
    const { myHero } = this;
    const state = this.getSlotState(slot);
    // Relies on the order of the enum: from EMPTY upwards the place is open, be it free or
    // occupied.
    const redot = !!myHero && state >= GemSlotState.EMPTY && gemSlotDot(myHero, String(slot));
    return { ...this.getSlotData(slot), lv: table.get('gemSlot', slot).level, state, redot };
  }

  private onTapSlot(slot: number, widget: WidgetGemItem): void {
    const { lv, state, sid, cid } = widget.data;
    if (!this.isOwn) {
      if (state === GemSlotState.OCCUPIED && cid) hoverItem(widget, cid);
    } else if (state === GemSlotState.LOCKED) showMessage(code.LEVEL_OPEN, lv);
    else this.choose(slot, sid);
  }

  private choose(slot: number, worn?: string): void {
    const heroSid = this.heroData?.sid;
    if (!heroSid) return;
    const picker = new PanelSelectItem(Picked.gem, this.candidates(worn), heroSid, worn);
    // there he may have taken it off
    if (worn) picker.byDestroy(() => this.onStage && this.updateView());
    // The callback may come without a gem, or after the player has logged out; neither sends a
    // request.
    picker.setRetCall((gem?: { sid: string }) => gem && kuser.isLoggedIn && this.wear(heroSid, gem.sid, slot));
    director.scene.push(picker);
  }

  /** All gems but those of a kind of which his other places hold enough. */
  private candidates(worn?: string): Listed<GemRecord>[] {
    const counts: Record<string, number> = {};
    for (const [slot] of this.slots) {
      const { sid, cid = 0 } = this.getSlotData(slot) ?? {};
      // The place being changed is left out of the count, so a gem can be swapped for another of
      // its kind. With at most 2 of a kind and two worn, one of them the gem to be replaced, the
      // count is 1 and that kind is still offered.
      const kind = sid === worn ? undefined : table.get('item', cid, null)?.type;
      if (kind !== undefined) counts[kind] = (counts[kind] ?? 0) + 1;
    }
    const most = getConst('GEM_WEAR_TYPE_MAX', Number.POSITIVE_INFINITY);
    return kuser.inventory.itemGemList.value.filter(({ cdata }) => (counts[cdata.type ?? 0] ?? 0) < most);
  }

  private wear(heroSid: string, gemSid: string, slot: number): void {
    requestOnce(route.gemWear, { heroSid, gemSid, slot }, ({ code }) => {
      if (code) return;
      sound.play(sounds.wear);
      // The formation's gem dots are brought up to date even if the tab has been left meanwhile;
      // the redraw alone depends on the stage.
      kuser.embattle.updateGemUp();
      if (this.onStage) this.updateView();
    });
  }
}
