/** The bench on which five of one quality become one of the next, for heroes, eggs and pieces alike. */
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import type { Entry } from '#hero/picker/kinds';
import { PanelSelectItem } from '#hero/picker/panelSelectItem';
import { postReward } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getCurrPrivilege } from '#player/privilege';
import { checkItemCost } from '#ui/costs/checkCost';
import { alert, showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { getItemIcon } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { autoFill } from './autoFill.ts';
import { batchCompoundUnlockLv } from './batchCompoundUnlockLv.ts';
import { isLucky } from './isLucky.ts';
import { kinds, type TabType, unlocked } from './kinds.ts';
import { PanelBatchCompound } from './panelBatchCompound.ts';
import { showPrice } from './showPrice.ts';
import { PLACES, qualityOf, type SlotParts, Slots, sidOf } from './slots.ts';

type Shown = 'btnAdd' | 'btnDecompose' | 'bnComs' | 'gpTips' | 'imCostIcon' | 'lbCost';
export type BenchParts = Box & SlotParts & Pick<Parts<'TabHeroCompound'>, Shown>;

const MADE = 200201;
const TRIED = 'openBatchCompound1time';
const TIPS = { rise: 10, ms: 1000 };

/**
 * Asked again at each tap on the batch button, while the bubble takes the answer once, when the
 * bench is built.
 */
export const canBatch = (): boolean => !!getCurrPrivilege().get('compoundOpen');

export class Bench {
  readonly slots: Slots;
  /**
   * Gold for the units now on the bench, as calCost last found it; 0 when there is no price. The
   * check before compounding relies on it.
   */
  costInt = 0;
  /** no compound is under way */
  private flag = true;
  /** the bubble has something to tell */
  shouldShowTips = canBatch() && !kuser.getData(TRIED);

  constructor(
    private readonly parts: BenchParts,
    private readonly type: TabType.Hero | TabType.Egg | TabType.Armor,
  ) {
    const { levelOf } = this.kind;
    this.slots = new Slots(parts, { levelOf, onPick: () => this.setSelect(), onEmptied: () => this.calCost() });
    tap(parts.btnAdd, () => this.addAll());
    tap(parts.btnDecompose, () => {
      if (!this.flag) return;
      // Taken before anything else happens, so a second tap cannot start another compound. Each
      // way out of decompound has to give it back through arm.
      this.flag = false;
      this.decompound();
    });
    tap(parts.bnComs, () => this.openBatch());
    this.showTips(true);
    // The bubble's tween loops without end, so it must be removed when the bench leaves the stage.
    parts.once('leaveStage', () => removeTweens(parts.gpTips));
  }

  private get kind() {
    return kinds[this.type];
  }

  /** What has gone meanwhile leaves its place. */
  refresh(): void {
    // Gone units are dropped first, because the price follows from the quality of the first unit
    // that remains.
    this.slots.keepOnly(this.kind.candidates());
    this.calCost();
  }

  clear(): void {
    this.slots.clear();
    this.calCost();
  }

  // Many at once

  showTips(visible: boolean): void {
    const { gpTips } = this.parts;
    // Without this, each call that shows the bubble would add another loop on top of the running
    // one.
    removeTweens(gpTips);
    gpTips.visible = visible && this.shouldShowTips;
    if (!gpTips.visible) return;
    const bottom = gpTips.bottom ?? 0;
    tween(gpTips)
      .to({ bottom: bottom + TIPS.rise }, TIPS.ms)
      .to({ bottom }, TIPS.ms)
      .loop();
  }

  private openBatch(): void {
    if (!canBatch()) {
      toast('lbCompoundOpen', batchCompoundUnlockLv());
      return;
    }
    if (!kuser.getData(TRIED)) {
      kuser.setData(TRIED, 1);
      this.shouldShowTips = false;
      this.showTips(false);
    }
    const batch = new PanelBatchCompound(this.type);
    // The bench is emptied once the batch panel is there.
    batch.byCreate(() => this.clear());
    director.scene.push(batch);
  }

  // Who is given up

  /** The quality of those who lie there; -1 when nobody does. */
  private hasPutItems(): number {
    const [first] = this.slots.placed;
    return first ? qualityOf(first) : -1;
  }

  private setSelect(): void {
    const { kind, slots } = this;
    this.refresh();
    const quality = this.hasPutItems();
    // On an empty bench everything below the end quality suits; with a unit of quality 3 lying
    // there, just others of quality 3 do.
    const suits = (entry: Entry) => qualityOf(entry) < kind.end() && (quality < 0 || qualityOf(entry) === quality);
    // Remembered now, so that the unit lands on the place that was tapped even if the selection
    // moves while the picker is open.
    const place = slots.selectIndex;
    const picker = new PanelSelectItem(kind.type, kind.candidates().filter(suits), null, null, slots.used);
    picker.selectAsCost = kind.isDear;
    picker.setRetCall((unit?: Entry) => {
      // The answer may bring no unit, or come after a logout or after the bench has left the
      // stage; then the slots must stay untouched.
      if (!unit || !kuser.isLoggedIn || !this.parts.onStage) return;
      slots.putItem(place, unit);
      this.calCost();
    });
    director.scene.push(picker);
  }

  addAll(): void {
    const { kind, slots } = this;
    this.refresh();
    const candidates = kind.candidates();
    // Units that already lie there are passed along, so they are completed rather than replaced
    // while places are empty. A null result leaves the bench as it was and tells the player why.
    const units = autoFill(kind.isDear ? unlocked(candidates) : candidates, slots.putItems, kind.end());
    if (units) slots.fill(units);
    else showMessage(code.HAVENOT_ITEM, kind.name());
    this.calCost();
  }

  calCost(): void {
    const { imCostIcon, lbCost } = this.parts;
    // An empty bench asks for quality -1. When no row is found the cost becomes 0 and the icon
    // keeps its last picture.
    const price = table.getFromGroup('makeConf', this.kind.type, this.hasPutItems(), null)?.cost[0];
    this.costInt = price?.[1] ?? 0;
    if (price) imCostIcon.source = getItemIcon(price[0], true);
    showPrice(lbCost, def.ITEM_GOLD, this.costInt);
  }

  // What becomes of them

  private decompound(confirmed = false): void {
    // Runs a second time with confirmed set after the player has agreed to give up rare units.
    // That pass repeats the refresh and the other checks, since units may have gone while the
    // question was open.
    const { kind, slots } = this;
    const arm = () => {
      this.flag = true;
    };
    this.refresh();
    const units = slots.placed;
    if (units.length < PLACES) {
      if (units.length) showMessage(code.HAVENOT_ITEM, kind.name());
      else showMessage(code.PUT_ITEM);
      arm();
    } else if (!confirmed && kind.isDear && units.some((unit) => isRare(unit))) {
      // The flag stays taken while the question is open; arm goes along as the other callback to
      // release it.
      alert(() => this.decompound(true), arm, code.RARE_HERO_CHOSEN);
    } else if (!checkItemCost(def.ITEM_GOLD, this.costInt) || !this.make(units.map(sidOf), arm)) arm();
  }

  /**
   * The result tells decompound whether to arm at once: on false it does so itself, on true the
   * reply does.
   */
  private make(selectIds: string[], arm: () => void): boolean {
    const { type, isEgg } = this.kind;
    return requestOnce(route.make, { type, selectIds, isEgg }, (reply) => {
      arm();
      // After a failed reply the units stay on the bench, and the button already works again.
      if (reply.code) return;
      sound.play(MADE);
      const { reward = [] } = reply;
      delete reply.reward; // shown here
      // with empty places, the price may already be that of something else
      if (this.parts.onStage && this.slots.placed.length) this.clear();
      postReward(reward, null, false, isLucky(reward), true);
    });
  }
}

/**
 * An entry without a cid is looked up as item 0, and an item with no row counts as not rare.
 */
const isRare = (entry: Entry): boolean => !!table.get('item', 'cid' in entry ? entry.cid : 0, null)?.rare;
