/** @namespace inventory */

import { isAnswered } from '#framework/answered';
import { reportError } from '#framework/debug/crash';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { str } from '#framework/strings';
import { checkIsWear } from '#ui/rows/wearing';
import type { Thing } from './pages.ts';
import { ThingPane } from './thingPane.ts';

/** What is picked. */
export const Picked = { hero: 1, armor: 2, runic: 3, gem: 4 } as const;
type Kind = (typeof Picked)[keyof typeof Picked];

/** What a hero could take, in the panels that pick it. What its buttons do is up to them. */
export class WidgetInventorySelect extends ThingPane {
  private kind: Kind = Picked.hero;
  /** for whom it is picked */
  private heroSid?: string;

  /**
   * The words set here matter later: the hero branch of show does not set those of btnTop itself.
   */
  protected override skinned(): void {
    super.skinned();
    this.btnTop.text = str('lbItemPut');
    this.setButtonAllVisalbe();
    this.bnLock.showing = false;
  }

  setData(kind: Kind, heroSid?: string): void {
    this.kind = kind;
    // Leaving heroSid out keeps the one given before; it does not clear it.
    if (heroSid) this.heroSid = heroSid;
    this.gpShowWear.visible = kind !== Picked.hero;
  }

  updateFlagShowNoWear(on: boolean): void {
    this.imNoWear.visible = on;
  }

  setButtonAllVisalbe(flag = false): void {
    this.gpButton.visible = flag;
    this.gpButton1.visible = flag;
  }

  hideUI(): void {
    for (const part of [this.gpItem, this.gpButton, this.bnTap, this.gpArmor]) part.visible = false;
  }

  /**
   * With nothing picked, the pane disappears for heroes but stays for the other kinds, whose
   * toggle for worn things has to remain in reach. No branch of show runs then, so the pane keeps
   * its last contents, while taps on it do nothing because thing is undefined.
   */
  onSelect(thing?: Thing | null): void {
    this.thing = thing ?? undefined;
    this.visible = !!thing || this.kind !== Picked.hero;
    if (thing) this.show[this.kind](thing);
  }

  private readonly show = {
    [Picked.hero]: (thing: Thing) => {
      const hero = kuser.heroManage.heroes[thing.sid];
      this.showHero(thing, hero, hero.getFullName());
      this.gpButton.visible = true;
      this.btnBottom.showing = false;
      this.bnLook.visible = isAnswered(def.OPEN_HERO_DETAIL);
    },
    [Picked.armor]: (thing: Thing) => {
      this.showArmor(thing);
      // For hero A, a piece worn by A offers training, if that panel exists, and no put button. A
      // piece worn by B or by nobody offers the put button instead. Without a hero nothing counts
      // as own, so the put button is shown.
      const isOwn = !!this.heroSid && thing.heroSid === this.heroSid;
      if (this.heroSid) this.showWearer(this.lbArmorWear, thing);
      else this.lbArmorWear.visible = false;
      // the put button stands in the group of the training button
      this.gpButton1.visible = true;
      this.bnEnhance.showing = isOwn && this.canTrainArmor;
      // Setting showing alone is not relied on here, since hideUI switches off visible on this
      // same button.
      this.bnTap.visible = this.bnTap.showing = !isOwn;
      this.bnTap.text = str('lbItemPut');
    },
    [Picked.runic]: (thing: Thing) => {
      this.showRune(thing);
      this.btnBottom.text = str('lbItemDevelop');
      this.offerWearing(thing);
      this.btnBottom.showing = !!this.heroSid && isAnswered(def.OPEN_RUNICGROW);
      // Must come after offerWearing, which has just written its own words on btnTop. Without a
      // hero there is nobody to put it on or take it off.
      if (!this.heroSid) this.btnTop.text = str('lbItemPut');
    },
    [Picked.gem]: (thing: Thing) => {
      this.showGem(thing);
      this.btnBottom.text = str('lbItemCombine');
      this.btnBottom.showing = isAnswered(def.OPEN_GEMCOMPOUND);
      this.offerWearing(thing);
      // Gems have no details to open. This has to stay below offerWearing, which makes the button
      // visible.
      this.bnLook.visible = false;
    },
  };

  protected override lookAtItem(thing: Thing): void {
    if (this.kind === Picked.hero) this.lookAtHero(thing);
    else if (this.kind === Picked.runic) this.lookAtRune(thing);
  }

  /** Of runes and gems. */
  private offerWearing(thing: Thing): void {
    this.bnLook.visible = true;
    this.gpButton.visible = true;
    // Worn by the hero it is picked for, the button takes it off; worn by another, it gets the
    // words of armorSelectText3; with no wearer found, it puts it on.
    const wearer = this.showWearer(this.lbWear, thing);
    if (wearer) this.btnTop.text = str(thing.heroSid === this.heroSid ? 'lbItemOff' : 'armorSelectText3');
    else this.btnTop.text = str('lbItemOn');
    // What remains is a thing marked as worn whose hero cannot be found. The player can still go
    // on with the button, and the mismatch is logged and reported.
    if (wearer || !checkIsWear(thing)) return;
    const lost = `PanelSelectItem getBnState()  runicItem.heroSid=${thing.heroSid} hero=${wearer}`;
    error(lost);
    reportError(lost);
  }
}
