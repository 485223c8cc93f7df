/**
 * The runes of a hero, and what they do together.
 *
 * @namespace runic
 */
import { numberedParts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { RunicRecord } from '#items/records';
import { showMessage } from '#ui/messages/prompts';
import { checkInWearing } from '#ui/rows/wearing';
import { tapAloud } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { getRunicScore } from '../equipment/scores.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { calcAllRunicMul } from '../properties/runicProps.ts';
import type { WornRunic } from '../records.ts';
import { PanelHeroType } from '../screen/heroHost.ts';
import { HeroOnStage } from '../screen/heroOnStage.ts';
import { heroTab } from '../screen/tabHeroView.ts';
import { PanelRunicDetail } from './panelRunicDetail.ts';
import { getRunicSetSkills } from './setSkills.ts';
import { type RunicSlot, RunicSlotState, type WidgetRunicItem } from './widgetRunicItem.ts';

/** Of the player's own hero a place names a record of the bag, of somebody else's it holds the rune. */
type Place = Partial<WornRunic> | null | undefined;

/** With more skills than this the list needs the room of the line below it. */
const SKILLS_ABOVE_LINE = 2;
const LIST_HEIGHT = 148;
/** how high the runes stand, and what lies above and below them */
const RUNES = 520;
const AROUND_RUNES = 532;
const LIST_HEIGHT_ABOVE_LINE = 138;
/** Where the line stands. */
const LINE = { below: 248, alone: 194 };

export class TabHeroRunic extends heroTab('TabHeroRunic', HeroOnStage) {
  /**
   * Set by `open` and read by `fakeSelect`; undefined until the player has opened a place of his
   * own hero.
   */
  lastSelectSlotId?: number;
  private slots: readonly [slot: number, widget: WidgetRunicItem][] = [];

  protected override skinned(): void {
    // Pairs each place id with its widget. The other methods walk these pairs, so they must be
    // filled before the first `updateView`.
    this.slots = numberedParts<WidgetRunicItem>(this, 'slotItem', kuser.runicManager.slotIds);
    for (const [slot, widget] of this.slots) tapAloud(widget, () => this.onTapSlot(slot));
  }

  /** Its parts keep their places by themselves; on a low screen the runes stand closer. */
  override onResize(): void {}

  protected override resized(): void {
    // Shrinks the runes to the height left over, but never enlarges them: at a height of 792 it is
    // (792 - 532) / 520 = 0.5, and from 1052 upwards it stays 1.
    this.gpRunes.scaleX = this.gpRunes.scaleY = Math.min(1, (this.height - AROUND_RUNES) / RUNES);
  }

  onCreate(): void {
    addEventListener(def.AFTER_RUNCITGROW, this.fakeSelect, this);
  }

  // Places

  private placeOf(slot: number): Place {
    return this.heroData?.treasure?.[slot] as Place;
  }

  /** A rune that only a newer server knows leaves its place empty. */
  getSlotSid(slot: number): string | null {
    const { sid, cid } = this.placeOf(slot) ?? {};
    if (!sid || !checkInWearing(sid)) return null;
    // For the player's own hero the kind of rune comes from the bag by `sid`, since the place
    // holds just a reference. An id without a row in "item" makes the result null instead of the
    // sid.
    const item = this.isOwn ? kuser.inventory.getItem(sid)?.cid : cid;
    return table.get('item', item ?? 0, null) && sid;
  }

  /**
   * The widest test of whether a place is filled: a sid that passes `getSlotSid`, or for somebody
   * else's hero a bare `cid`. `getSlotState` and `showSkills` both build on it, so the picture and
   * the set skills count the same places.
   */
  getSlotSidOrCid(slot: number): { sid?: string; cid: number } | null {
    const { cid } = this.placeOf(slot) ?? {};
    const sid = this.getSlotSid(slot);
    if (sid) return { sid, cid: cid ?? kuser.inventory.getItem(sid)?.cid ?? 0 };
    return cid && !this.isOwn ? { cid } : null;
  }

  getSlotUnlockLevel(slot: number): number {
    return table.get('runicSlot', slot).level;
  }

  getSlotState(slot: number): RunicSlotState {
    // Filled is tested before the level, so a rune in a place still shows even where the level
    // would not open it.
    if (this.getSlotSidOrCid(slot)) return RunicSlotState.OCCUPIED;
    const level = this.getMainView().otherPlayer?.level ?? kuser.remote.fetch('level', 1);
    // Another player's places are measured by his level, not by that of the one who looks. With an
    // unlock level of 30, level 29 gives LOCKED and level 30 gives EMPTY.
    return level < this.getSlotUnlockLevel(slot) ? RunicSlotState.LOCKED : RunicSlotState.EMPTY;
  }

  getEquipRunic(): WornRunic[] {
    return this.slots.flatMap(([slot]) => {
      const sid = this.getSlotSid(slot);
      const rune = sid ? (kuser.inventory.getItem<RunicRecord>(sid) ?? null) : this.placeOf(slot);
      // Places without a known `cid` drop out through the empty array, so the result may be
      // shorter than `slots` and an index in it is not a place id.
      return rune?.cid ? (rune as WornRunic) : [];
    });
  }

  // What is shown

  override updateView(): void {
    super.updateView();
    for (const [slot, widget] of this.slots) {
      // Each refresh hands over a freshly built object, so a widget keeps nothing of the rune it
      // showed before.
      widget.data = this.slotOf(slot);
      if (!this.isOwn) widget.btnAdd.visible = false;
    }
    this.showScore();
    this.showSkills();
    this.lbPower.text = itoa(this.hero?.getProperty().power ?? 0, true);
    const lifts = calcAllRunicMul(this.getEquipRunic()) as Record<string, number>;
    this.lbProperty.setProperty(lifts, false, toPercent);
  }

  private slotOf(slot: number): RunicSlot {
    const { myHero } = this;
    const state = this.getSlotState(slot);
    const place = { lv: this.getSlotUnlockLevel(slot), state, idx: slot };
    // Without a hero of the player's own, the widget gets the record itself and no dot. With one
    // it gets the `sid`, and can then follow the rune in the bag.
    if (!myHero) return { ...place, data: this.placeOf(slot) as WornRunic, showDot: false };
    // Kept as a function so that the search for a better rune runs just for places that are not
    // locked.
    const isBetter = () => kuser.runicManager.getRunicRedot(slot, myHero.data, myHero.getRunic(slot));
    return { ...place, sid: this.getSlotSid(slot), showDot: state !== RunicSlotState.LOCKED && isBetter() };
  }

  private showScore(): void {
    const tell = (score: number) => {
      this.lbScore.text = str('lbTotalRunicScore', score);
    };
    const own = this.type === PanelHeroType.otherPlayer ? null : kuser.heroManage.heroes[this.heroData?.sid ?? ''];
    // A hero of the player's own is bound to his score, so the text follows later changes; for
    // others the sum over the worn runes is told once per refresh.
    if (own) this.agent.bindWithFunc(own.dsRunicScore, tell);
    else tell(this.getEquipRunic().reduce((sum, rune) => sum + getRunicScore(rune), 0));
  }

  private showSkills(): void {
    const worn = this.slots.flatMap(([slot]) => this.getSlotSidOrCid(slot) ?? []);
    const { skills } = getRunicSetSkills(worn);
    this.lbRunicSkill.data = skills;
    // The list may have been scrolled for the former hero; new skills are shown from the top.
    this.sc.scrollV = 0;
    // `getRunicSetSkills` returns three skills at most, so three hide the line and give the list
    // its full height. With one or two the line stands at 248, with none it moves up to 194.
    const hasLine = skills.length <= SKILLS_ABOVE_LINE;
    this.lbGemVal.visible = hasLine;
    this.lbGemVal.top = skills.length ? LINE.below : LINE.alone;
    this.sc.height = hasLine ? LIST_HEIGHT_ABOVE_LINE - this.lbGemVal.height : LIST_HEIGHT;
  }

  // What the player does

  onTapSlot(slot: number): void {
    const widget = this.slots.find(([id]) => id === slot)?.[1];
    const state = this.getSlotState(slot);
    // Somebody else's rune just gets a tooltip, and his empty or locked places do nothing. The
    // state is read anew at each tap, because `fakeSelect` comes through here as well, after a
    // rune has changed.
    if (this.type === PanelHeroType.otherPlayer && state === RunicSlotState.OCCUPIED) {
      hoverItem(widget, this.placeOf(slot)?.cid ?? 0);
    }
    if (this.isOwn) this.open(slot, state);
  }

  private open(slot: number, state: RunicSlotState): void {
    const { heroData } = this;
    const heroSid = heroData?.sid;
    if (!heroSid) return;
    // Remembered before the cases part, so a tap on a locked place counts too.
    this.lastSelectSlotId = slot;
    const sid = this.getSlotSid(slot);
    if (state === RunicSlotState.LOCKED) showMessage(code.LEVEL_OPEN, this.getSlotUnlockLevel(slot));
    else if (sid) {
      // Place and hero are held by the callback, so the choice goes to the hero that was shown at
      // the tap, even if the tab has moved on to another one.
      director.scene.push(new PanelRunicDetail(sid, slot, heroSid, (rune) => this.onChoice(slot, heroSid, rune)));
    } else {
      const candidates = kuser.runicManager.getWearCandidates(slot, heroData);
      const picker = new PanelSelectItem(Picked.runic, candidates, heroSid);
      // A picker closed without a choice must not reach `onChoice`, which takes a missing rune as
      // a sign that one was taken off and refreshes.
      picker.setRetCall((rune?: { sid: string }) => rune && this.onChoice(slot, heroSid, rune));
      director.scene.push(picker);
    }
  }

  /** Without a rune he may have taken one off. */
  private onChoice(slot: number, heroSid: string, rune?: { sid: string }): void {
    // The panels answer later, when the player may have logged out.
    if (!kuser.isLoggedIn) return;
    // Also runs after the server's reply, by which time the tab may have left the stage.
    const refresh = () => this.onStage && this.updateView();
    if (!rune) refresh();
    else
      kuser.runicManager.wearRunic(rune.sid, heroSid, slot, ({ code }) => {
        // On an error code nothing is changed, so the tab keeps showing what is worn.
        if (code) return;
        // Runs whether or not the tab is still on stage, since it concerns `embattle` and not this
        // view.
        kuser.embattle.updateRunicUp();
        refresh();
      });
  }

  /** A rune was raised out of a place: back to that place. */
  fakeSelect(): void {
    // Compared with undefined, not tested for truth, so a place with id 0 would count as well.
    if (this.lastSelectSlotId !== undefined) this.onTapSlot(this.lastSelectSlotId);
  }
}
