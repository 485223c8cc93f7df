/** @namespace inventory */
import { classByName } from '#engine/registry';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { DataSource } from '#framework/values/dataSource';
import { InventoryPage, type Thing } from './pages.ts';
import { ThingPane } from './thingPane.ts';

const WITH_BUTTONS = 2;
const LONG_WORD = 25;
const LOCKED = 'BBao-YSD_png';
const UNLOCKED = 'BBao-WSD_png';

/** The selected thing of the bag. What its buttons do is up to the panel. */
export class WidgetInventoryDetail extends ThingPane {
  page = InventoryPage.item;
  /**
   * Stays at -1 until the first selection. Emptying the pane with clear() does not reset it.
   */
  index = -1;
  private hidesWorn?: DataSource<number | boolean>;

  /** With a flag, a toggle hides what is worn. */
  setPage(page: InventoryPage, hidesWorn?: DataSource<number | boolean>): void {
    this.page = page;
    this.hidesWorn = hidesWorn;
    this.showToggle();
  }

  showToggle(): void {
    // Without a flag the value is -1, which hides the toggle. The flag is read once and not
    // watched, so showToggle has to be called again after it changes.
    const flag = this.hidesWorn?.value ?? -1;
    this.gpShowWear.visible = flag !== -1;
    this.imNoWear.visible = !!flag;
  }

  /** The cell is empty. */
  clear(): void {
    this.thing = undefined;
    for (const part of [this.gpItem, this.gpArmor, this.gpButton, this.gpButton1]) part.visible = false;
  }

  get selected(): Thing | undefined {
    return this.thing;
  }

  /**
   * The page picks the branch of show, so setPage must have run for the page that the thing comes
   * from. gpButton1 is hidden first because only the armor branch switches it on again.
   */
  onSelect(index: number, thing: Thing): void {
    this.index = index;
    this.thing = thing;
    this.gpButton1.visible = false;
    this.bnLock.showing = this.page === InventoryPage.hero && !table.EGG_IDS[thing.cid];
    this.show[this.page](thing);
  }

  private readonly show = {
    [InventoryPage.item]: (thing: Thing) => {
      this.showItem(thing);
      this.bnLook.visible = false;
      this.offerUse(thing);
    },
    [InventoryPage.hero]: (thing: Thing) => {
      // The hero is used without a check, so the sid must be that of a hero the player has.
      const hero = kuser.heroManage.heroes[thing.sid];
      this.showHero(thing, hero, hero.getHeroName());
      this.bnLook.visible = false;
      this.bnLock.icon = thing.isLock ? LOCKED : UNLOCKED;
      const fights = hero.dsIsEmbattle.value;
      this.offer(
        isAnswered(fights ? def.OPEN_HERO : def.OPEN_HERO_DETAIL) && str(fights ? 'lbItemDevelop' : 'lbItemLook'),
      );
      // Has to follow offer, which hides the group when there are no words for the top button; on
      // the hero page the group stays visible all the same.
      this.gpButton.visible = true;
    },
    [InventoryPage.armor]: (thing: Thing) => {
      this.showArmor(thing);
      this.gpButton.visible = false;
      this.gpButton1.visible = this.canTrainArmor;
      this.bnTap.showing = false;
      this.showWearer(this.lbArmorWear, thing);
    },
    [InventoryPage.runic]: (thing: Thing) => {
      this.showRune(thing);
      this.showWearer(this.lbWear, thing);
      this.bnLook.visible = this.hasRuneDetails;
      this.offer(!!classByName('runic.PanelRunicGrow') && str('lbItemDevelop'));
    },
  };

  /**
   * A thing with buttons can be used, and used in bulk if isUses is set. Any other gets one button
   * that leads on, but only if it names a forward row whose event somebody answers; without
   * forward the table is not asked.
   */
  private offerUse({ cdata }: Thing): void {
    const { usage, isUses, forward } = cdata;
    if (usage === WITH_BUTTONS) this.offer(str('lbItemUse'), !!isUses && str('lbItemBatchUse'));
    else this.offer(!!forward && isAnswered(table.get('forward', forward).event) && str('lbGoto'));
  }

  /** The words of the buttons; those without any are not there. */
  private offer(top: string | false, bottom: string | false = false): void {
    // The group hangs on the top button alone, so a bottom word without a top one would not be
    // seen. Passing false, as a failed condition in the callers does, means no button.
    this.gpButton.visible = !!top;
    this.btnTop.showing = !!top;
    this.btnBottom.showing = !!bottom;
    this.btnTop.text = top || '';
    this.btnBottom.text = bottom || '';
    if (this.btnBottom.labelDisplay) Object.assign(this.btnBottom.labelDisplay, { size: LONG_WORD });
  }

  /**
   * Things of the item page open nothing, and equipment has its own handler in the base class.
   */
  protected override lookAtItem(thing: Thing): void {
    if (this.page === InventoryPage.hero) this.lookAtHero(thing);
    else if (this.page === InventoryPage.runic) this.lookAtRune(thing);
  }
}
