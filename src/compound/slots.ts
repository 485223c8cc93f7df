/**
 * Five places for things that are given up together. Their skins have the parts `bn1` to `bn5`, `imIcon1` to `imIcon5`,
 * and so on.
 */
import type { Parts } from '#engine/skins/parts';
import { str } from '#framework/strings';
import type { Thing } from '#hero/bag/pages';
import { countSids } from '#hero/costs/countSids';
import { type Entry, recordOf } from '#hero/picker/kinds';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame } from '#ui/pictures/itemImages';
import { tap } from '#ui/tap';

/**
 * The tuple keeps the numbers literal, so that a part name built from them, such as `bn3`, is
 * checked by the compiler.
 */
const NUMBERS = [1, 2, 3, 4, 5] as const;
type Numbered = `${'bn' | 'bnX' | 'imIcon' | 'imFrame' | 'blLevel' | 'lvBk' | 'widgetStar'}${(typeof NUMBERS)[number]}`;
export type SlotParts = Pick<Parts<'TabHeroCompound'>, Numbered>;

export const PLACES = NUMBERS.length;

export const sidOf = (entry: Entry): string => recordOf(entry).sid;
/**
 * An entry without cdata counts as quality 0.
 */
export const qualityOf = (entry: Entry): number => recordOf(entry).cdata?.quality ?? 0;

interface Wishes {
  levelOf(thing: Thing): number;
  /** The place `selectIndex` was tapped. */
  onPick(): unknown;
  onEmptied(): unknown;
}

/**
 * `putItems` records who lies where. `putItem` and `emptySlot` change it in place and redraw the
 * parts in the same step, so the two stay alike. Neither calls `onPick` or `onEmptied`; those come
 * from taps, so `fill`, `clear` and `keepOnly` do not report back to the owner.
 */
export class Slots {
  /** by place, from 0 */
  readonly putItems: (Entry | null)[] = NUMBERS.map(() => null);
  /** tapped last */
  selectIndex = 0;

  constructor(
    private readonly parts: SlotParts,
    private readonly wishes: Wishes,
  ) {
    // Places count from 0 and parts from 1, so place 2 belongs to `bn3`. Each handler changes the
    // state before it tells the owner, who can then rely on `selectIndex` or find the place empty.
    for (const [place, n] of NUMBERS.entries()) {
      tap(parts[`bn${n}`], () => {
        this.selectIndex = place;
        wishes.onPick();
      });
      tap(parts[`bnX${n}`], () => {
        this.emptySlot(place);
        wishes.onEmptied();
      });
    }
  }

  get placed(): Entry[] {
    return this.putItems.filter((unit) => unit !== null);
  }

  /** How many of each record lie here. */
  get used(): Record<string, number> {
    return countSids(this.placed.map(sidOf));
  }

  putItem(place: number, unit: Entry): void {
    const { parts } = this;
    const n = NUMBERS[place];
    const thing = recordOf(unit);
    const { icon, quality = 0 } = thing.cdata ?? {};
    this.putItems[place] = unit;
    this.showMarks(place, true);
    parts[`imIcon${n}`].source = getIcon(icon);
    parts[`imFrame${n}`].source = getItemQualityFrame(quality);
    parts[`blLevel${n}`].text = str('lbLevel', this.wishes.levelOf(thing));
    parts[`widgetStar${n}`].setStar(quality);
  }

  emptySlot(place: number): void {
    const { parts } = this;
    const n = NUMBERS[place];
    this.putItems[place] = null;
    this.showMarks(place, false);
    parts[`imIcon${n}`].source = parts[`imFrame${n}`].source = undefined;
    parts[`blLevel${n}`].text = '';
  }

  private showMarks(place: number, visible: boolean): void {
    const n = NUMBERS[place];
    for (const mark of [`bnX${n}`, `lvBk${n}`, `widgetStar${n}`] as const) this.parts[mark].visible = visible;
  }

  /** Shows these, place by place. */
  fill(units: readonly (Entry | null | undefined)[]): void {
    // Goes by the places and not by `units`: a short list empties the places beyond its end, and a
    // sixth unit is ignored.
    for (const place of this.putItems.keys()) {
      const unit = units[place];
      // The same object in the same place is left as it was drawn.
      if (!unit) this.emptySlot(place);
      else if (unit !== this.putItems[place]) this.putItem(place, unit);
    }
  }

  clear(): void {
    this.fill([]);
  }

  /** Whoever has been given away elsewhere, or may not be given any more, leaves his place. */
  keepOnly(entries: readonly Entry[]): void {
    const left = new Map(entries.map((entry) => [keyOf(entry), recordOf(entry).cnt]));
    for (const [place, unit] of this.putItems.entries()) {
      if (!unit) continue;
      const units = left.get(keyOf(unit)) ?? 0;
      // Each place uses up one of its key, from the first place on. With a count of 2 and three
      // places of that key, `units` is 2, 1 and 0, so the third is emptied. A key that is not in
      // `entries` starts at 0.
      left.set(keyOf(unit), units - 1);
      if (units < 1) this.emptySlot(place);
    }
  }
}

const keyOf = (entry: Entry): string => `${sidOf(entry)} ${recordOf(entry).cid}`;
