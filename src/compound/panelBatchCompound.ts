/**
 * Many at once: the player says of which quality and how often, the server chooses who is given up.
 *
 * @namespace compound
 */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { clamp } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { postReward } from '#items/rewards/postReward';
import { checkItemCost } from '#ui/costs/checkCost';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { change, itemTap, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { batches, STONES } from './batches.ts';
import { isLucky } from './isLucky.ts';
import { TabType } from './kinds.ts';
import { showPrice } from './showPrice.ts';
import { PLACES } from './slots.ts';

interface Grade {
  txt: string;
  cnt: number;
}

/**
 * Links a row's position in the list with its quality: index 0 is quality 2 and index 3 is quality
 * 5. STONE_NAMES starts at the same quality.
 */
const LOWEST = 2;
const USUAL = [2, 3, 4];
/**
 * The offered qualities have to be an unbroken beginning of this list, because one index serves
 * the rows, counts and the quality getter alike. Leaving out 5 while offering 6 would give row 3
 * the count of quality 5.
 */
const ALL = [...USUAL, 5, 6];
/** Only the starting value: buttons go on. */
const FIRST_MOST = 50;
const MADE = 200201;

const called = (quality: number): string => str('starNumber', quality);

/** The uncut stones of runes, from the lowest. */
const STONE_NAMES = [
  ['lbUncutJade', '璞玉'],
  ['lbHetianJade', '和田玉'],
  ['lbLantianJade', '蓝田玉'],
] as const;

/**
 * Takes 2 to 4 only, as there is no entry to take apart for other qualities and the call would
 * throw. Quality 3 reads entry 1.
 */
function stoneCalled(quality: number): string {
  const [key, name] = STONE_NAMES[quality - LOWEST];
  return getCStr(key, name);
}

export class PanelBatchCompound extends panel('PanelBatchCompound') {
  private counts: readonly number[] = [];
  private selected = 0;
  /**
   * How many batches the selected quality allows. At 0 the field and the count both become 0
   * instead of 1.
   */
  private maxCount = 0;

  constructor(private readonly kind: keyof typeof batches) {
    super();
  }

  override onCreate(): void {
    this.lbText.text = batches[this.kind].prompt();
    this.tbName.visible = false;
    this.tbType.itemRenderer = WidgetCompoundType;
    // A tap on the quality already chosen is ignored, since select would write the starting number
    // over what was typed.
    itemTap(this.tbType, ({ itemIndex }: ItemTap<Grade>) => itemIndex === this.selected || this.select(itemIndex));
    change(this.tpUsedNum, () => this.onTyped());
    tap(this.bnAdd, () => this.setCount(this.count + 1));
    tap(this.bnReduce, () => this.setCount(this.count - 1));
    tap(this.bnMin, () => this.setCount(1));
    tap(this.bnMax, () => this.setCount(this.maxCount));
    tap(this.bnCom, () => this.compound());
    this.refresh();
  }

  private get quality(): number {
    return this.selected + LOWEST;
  }

  private refresh(): void {
    const level = kuser.remote.fetch('level', 1);
    const areStones = this.kind === STONES;
    // Stones end at quality 4. For the other kinds, 5 waits for a player level, and 6 for a higher
    // one and for armor alone.
    const isOffered = (quality: number): boolean => {
      if (areStones) return USUAL.includes(quality);
      if (quality === 5) return level >= getConst('COMPOUND_FIVE_LOCKLEVEL', 70);
      if (quality === 6) return this.kind === TabType.Armor && level >= getConst('COMPOUND_SIX_LOCKLEVEL', 700);
      return true;
    };
    const qualities = ALL.filter(isOffered);
    this.counts = ALL.map((quality) => batches[this.kind].count(quality));
    const nameOf = areStones ? stoneCalled : called;
    this.tbType.data = qualities.map((quality, i): Grade => ({ txt: nameOf(quality), cnt: this.counts[i] }));
    if (qualities.length > USUAL.length) this.tbType.gap = 15;
    // The chosen quality survives a refresh, but its number starts again from the new counts.
    this.select(this.selected);
  }

  private select(index: number): void {
    this.selected = index;
    this.tbType.selectedIndex = index;
    // With five to a batch, 23 units make 4 batches and 3 are left over.
    this.maxCount = Math.floor(this.counts[index] / PLACES);
    this.setCount(Math.min(this.maxCount, FIRST_MOST));
  }

  // How often

  /** Whatever was typed: a whole number that is possible. */
  private get count(): number {
    // An empty field gives 0 and letters give NaN; both fall back to 1. 2.7 becomes 2, and -3 is
    // raised to 1.
    const typed = Math.floor(Number(this.tpUsedNum.text));
    return this.maxCount && clamp(typed || 1, 1, this.maxCount);
  }

  private setCount(count: number): void {
    this.tpUsedNum.text = `${this.maxCount && clamp(count, 1, this.maxCount)}`;
    this.showCost();
  }

  /** Who has just emptied the field goes on typing. */
  private onTyped(): void {
    // Corrects the field only when it is too high. Smaller or empty input stays as typed, while
    // the price is reckoned with the corrected count.
    if (Number(this.tpUsedNum.text) > this.maxCount) this.tpUsedNum.text = `${this.maxCount}`;
    this.showCost();
  }

  private get goldCost(): number {
    return batches[this.kind].gold(this.quality) * this.count;
  }

  private showCost(): void {
    showPrice(this.lbCost, def.ITEM_GOLD, this.goldCost);
  }

  private compound(): void {
    const { count: num, quality } = this;
    const batch = batches[this.kind];
    // Writes the number that will be asked for back into the field, so that field, price and
    // request agree.
    this.setCount(num);
    if (!checkItemCost(def.ITEM_GOLD, this.goldCost, this)) return;
    // Counts again instead of trusting maxCount, which dates from the last select; the bag may
    // have changed since.
    if (!num || batch.count(quality) < PLACES * num) {
      showMessage(code.HAVENOT_ITEM, batch.name());
      return;
    }
    batch.ask(quality, num, (reply) => {
      if (reply.code) return;
      const { reward = [] } = reply;
      delete reply.reward; // shown here
      sound.play(MADE);
      // The answer can arrive after the panel has closed. Its widgets are then left alone, but the
      // reward is still shown.
      if (!this.destroyed) this.refresh();
      postReward(reward, null, false, isLucky(reward, num), true);
    });
  }
}

/** A quality, and how many of it the player could give. */
export class WidgetCompoundType extends row<Grade>()('WidgetCompoundType') {
  override dataChanged(): void {
    const { txt, cnt } = this.data;
    // The row knows only its text, so the quality is found by comparing names, stones first. The
    // second stone name gives index 1 and so quality 3. Text that matches nothing keeps its
    // colour.
    const stone = STONE_NAMES.findIndex(([key, name]) => getCStr(key, name) === txt);
    const quality = stone < 0 ? ALL.find((quality) => called(quality) === txt) : stone + LOWEST;
    this.lbHave.text = str('lbPossess', cnt);
    this.lbQUality.text = txt;
    if (quality) setItemQualityColor(this.lbQUality, quality, Ground.paper);
  }
}
