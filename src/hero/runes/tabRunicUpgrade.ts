/** @namespace runic */
import { showShare } from '#engine/display/showShare';
import { Collection } from '#engine/lists/collection';
import type { ItemTap } from '#engine/lists/list';
import { row, skinned } from '#engine/skins/skinned';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { i18n } from '#framework/i18n';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getIcon } from '#ui/icons';
import { alert } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { itemTap, tap } from '#ui/tap';
import { costOf, getToFullLevelExp, getToLevel, levelOf, RUNICC_FROMID } from '../growth/runeLevels.ts';
import { type Food, foodFor, isRune } from './food.ts';
import { firstLift, type Rune, TabRunicGrow } from './tabRunicGrow.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `beDevourTreasureIds`: how many of each record are fed to it */
    'game.handler.runicUpgrade': {
      ask: { mainTreasureId: string; beDevourTreasureIds: Record<string, number> };
      reply: object;
    };
  }
}

const ASK_FIRST = 21900;
const RAISED = 'effect_stage_light';

/** Others are fed to a rune, and lift its level. */
export class TabRunicUpgrade extends skinned(TabRunicGrow, 'TabRunicUpgrade') {
  private rune!: Rune;
  /**
   * Holds the choice as well: `isSelect` on each entry is its only record, and `chosen` and
   * `expAdd` are worked out from it each time.
   */
  private food = new Collection<Food>();

  protected override skinned(): void {
    this.lbTips.text = str('lbRunicSelectCue');
    this.lsFood.itemRenderer = WidgetRunicUpgradeSelect;
    itemTap(this.lsFood, ({ item }: ItemTap<Food>) => this.onItemTap(item));
    tap(this.cbSelect, this.onCheckBox, this);
    tap(this.bnFrom, () => dispatchEvent(evtd.SHOW_ITEM_FROM, RUNICC_FROMID));
    tap(this.bnUpgrade, this.onUpgrade, this);
  }

  override setRunicItem(sid: string): void {
    this.rune = kuser.inventory.getItem(sid) as Rune;
    // A new collection forgets the former choice and leaves out what has been eaten. It must stand
    // before `preview`, which sums over it.
    this.food = new Collection(foodFor(sid));
    this.lsFood.data = this.food;
    this.gpEmpty.visible = !this.food.length;
    this.cbSelect.selected = false;
    // A cost of 0 for the present level means that there is no next one.
    const isFull = !costOf(this.quality, this.level);
    this.imYiman.visible = isFull;
    this.bnUpgrade.visible = !isFull;
    this.preview();
  }

  private get quality(): number {
    return this.rune.cdata.quality;
  }
  private get level(): number {
    return levelOf(this.rune);
  }
  private get exp(): number {
    return this.rune.exp ?? 0;
  }
  private get chosen(): Food[] {
    return this.food.items.filter(({ isSelect }) => isSelect);
  }
  /** experience of what is chosen */
  private get expAdd(): number {
    return this.chosen.reduce((sum, { gives }) => sum + gives, 0);
  }

  // Choosing

  private onItemTap(food: Food): void {
    if (this.isBusy) return;
    // Refuses more food once the choice reaches the full level, but still lets entries be taken
    // out. The last one may overshoot: with 500 to go and 480 chosen, one of 100 is accepted, and
    // the next is refused.
    if (!food.isSelect && this.expAdd >= getToFullLevelExp(this.quality, this.level, this.exp)) {
      toast('lbRunicSelectIsMaxExp');
      return;
    }
    food.isSelect = !food.isSelect;
    // The entry was changed in place, so the collection has to be told.
    this.food.update(food);
    // A choice by hand is no longer the automatic one, so the box is unticked and `onRaised` will
    // not go on by itself.
    this.cbSelect.selected = false;
    this.preview();
  }

  /** Enough for the next level, without anything that is dear. */
  private onCheckBox(): void {
    // Unticking leaves the choice as it is; ticking adds to it.
    if (!this.cbSelect.selected || this.isBusy) return;
    // With a cost of 100 and 30 already gained, 70 are needed. If 20 are chosen and each food
    // gives 30, two more are taken: 50, then 80, and the loop ends. At full level nothing is
    // needed and nothing is taken.
    const needed = costOf(this.quality, this.level) - this.exp;
    const dearest = getConst('RUNIC_MAX_COST_QUALITY', 4);
    let held = this.expAdd;
    for (const food of this.food.items) {
      if (held >= needed) break;
      // The limit concerns runes alone; other food is taken whatever its quality. With the default
      // of 4 a rune of quality 4 is still used and one of 5 is passed over.
      if (food.isSelect || (isRune(food) && food.thing.cdata.quality > dearest)) continue;
      food.isSelect = true;
      held += food.gives;
      this.food.update(food);
    }
    this.preview();
  }

  // What it will be

  private preview(): void {
    const { rune, quality, level, exp, expAdd } = this;
    const { cdata, order } = rune;
    const cost = costOf(quality, level);
    const mayRise = cost > 0;
    this.blALevel.text = str('lbLevel', level);
    this.gpAProperty.data = firstLift(cdata, level, order);
    this.imFull0.visible = this.lbFull2.visible = !mayRise;
    this.gpRight.visible = this.blBLevel.visible = mayRise;
    if (mayRise) {
      // At least one level up, so the right side has something to compare with even while nothing,
      // or too little, is chosen.
      const next = Math.max(getToLevel(quality, level, exp, expAdd), level + 1);
      this.blBLevel.text = str('lbLevel', next);
      this.gpBProperty.data = firstLift(cdata, next, order);
    }
    // Counts against the cost of the present level alone, so a large choice can read 130/100.
    this.lbProg.text = cost ? `${exp + expAdd}/${cost}` : i18n.LABEL_FULL_LEVEL;
    // Two bars: this one includes what is chosen, the next shows what the rune has already.
    showShare(this.imProg1, cost ? (exp + expAdd) / cost : 1);
    showShare(this.imProg2, cost ? exp / cost : 1);
  }

  // Feeding

  private onUpgrade(): void {
    if (this.isBusy) return;
    const { chosen } = this;
    if (!chosen.length) {
      toast('lbRunicUpgradeNotSelect');
      return;
    }
    // The 0 keeps the result a usable number when no rune is among the chosen, as `Math.max` of
    // nothing is -Infinity.
    const best = Math.max(0, ...chosen.filter(isRune).map(({ thing }) => thing.cdata.quality));
    // With the default of 4, a best quality of 3 is fed at once, while 4 or more must be confirmed
    // first.
    if (best < getConst('HIGH_QUALITY_RUNIC', 4)) this.feed();
    else alert(() => this.feed(), null, ASK_FIRST);
  }

  private feed(): void {
    const { rune, host } = this;
    const units: Record<string, number> = {};
    // Entries that share a sid are added up: two of one record and one of another become counts of
    // 2 and 1.
    for (const { sid } of this.chosen) units[sid] = (units[sid] ?? 0) + 1;
    this.isBusy = requestOnce(
      route.runicUpgrade,
      { mainTreasureId: rune.sid, beDevourTreasureIds: units },
      ({ code }) => {
        // Must come before `onRaised`, because `onCheckBox` returns without choosing while the
        // page is busy.
        this.isBusy = false;
        if (code) return;
        if (!host.destroyed) this.onRaised();
        this.tellWearer(rune);
      },
    );
  }

  private onRaised(): void {
    const { host, rune, cbSelect } = this;
    // Read before the rune is set anew, since `setRunicItem` unticks the box.
    const goesOn = cbSelect.selected;
    host.celebrate(RAISED);
    host.setRunicItem(rune.sid);
    if (!goesOn) return;
    // Ticks the box again and chooses for the next level, so the player can go on raising with the
    // button alone.
    cbSelect.selected = true;
    this.onCheckBox();
  }
}

export class WidgetRunicUpgradeSelect extends row<Food>()('WidgetRunicUpgradeSelect') {
  override dataChanged(): void {
    const { thing, isSelect } = this.data;
    const { quality, icon, rare } = thing.cdata;
    this.imFrame.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    this.imIcon.source = icon && getIcon(icon);
    this.imSelect.visible = isSelect;
    this.widgetStar.setStar(quality);
    // A missing level and level 0 both hide the badge.
    this.gpLevel.visible = !!thing.level;
    this.lbLevel.text = `${thing.level ?? ''}`;
  }
}
