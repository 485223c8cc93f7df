/**
 * A group of rows of which, directly inside a scroller, only those in view exist. Tiles must then be of one size; lines
 * may be of any length, and count as long as others of their kind until they have been seen.
 */
import type { Size } from '../display/box.ts';
import { type Align, columnsIn, placeLine, placeTiles, slack } from '../display/flow.ts';
import { layoutOptions } from '../display/layoutOptions.ts';
import { ItemGroup } from './itemGroup.ts';
import type { ItemRenderer } from './itemRenderer.ts';
import { Lines } from './lines.ts';
import { Scroller } from './scroller.ts';

export interface VirtualGroup {
  /** false: every item has its row, also in a scroller */
  virtual: boolean;
}

export class VirtualGroup extends ItemGroup {
  /** the lengths of the lines that have been seen, by item */
  private seen: (number | undefined)[] = [];
  private lines: Lines | undefined;
  /** the row to scroll to, until it stands there */
  private goal: { index: number; align: Align } | undefined;

  /** Scrolls the scroller around the list so that the row stands at its start, in its middle or at its end. */
  scrollToRow(index: number, align: Align = 'start'): void {
    this.goal = { index, align };
    this.invalidate();
  }

  /** The scroller has moved or changed its size. */
  viewMoved(): void {
    if (!this.scroller) return;
    const [from, to] = this.rowsWanted();
    const { rows } = this;
    if (rows.length !== to - from || (to > from && rows[0].itemIndex !== from)) super.invalidate();
  }

  override invalidate(): void {
    if (!this.filling) this.lines = undefined;
    super.invalidate();
  }

  /** The scroller, when only the rows in view exist. */
  private get scroller(): Scroller | undefined {
    return this.virtual && this.flow !== 'free' && this.parent instanceof Scroller ? this.parent : undefined;
  }

  /** Whether the lines follow each other from top to bottom. */
  private get down(): boolean {
    return this.flow !== 'row';
  }

  /** Where the view begins, along the lines. */
  private get viewStart(): number {
    return this.down ? -this.y / this.scaleY : -this.x / this.scaleX;
  }

  private viewLength({ view }: Scroller): number {
    return this.down ? view.height / this.scaleY : view.width / this.scaleX;
  }

  protected override rowsWanted(): [number, number] {
    const { scroller, viewStart } = this;
    if (!scroller) return super.rowsWanted();
    const { perLine } = this;
    const [first, after] = this.plan().between(viewStart, viewStart + this.viewLength(scroller));
    // one line of tiles more, since a last line that is not full would be placed as if it were alone
    const start = Math.max(0, first - (perLine > 1 ? 1 : 0)) * perLine;
    return [start, Math.max(start, Math.min(after * perLine, this.items.length))];
  }

  protected override itemsMoved(index: number, removed: number, added: number): void {
    if (removed !== added) this.seen.splice(index, removed, ...new Array<undefined>(added));
  }

  // Layout

  protected override measure(): Size {
    const size = super.measure();
    if (!this.scroller) return size;
    const { extent } = this.plan();
    return this.down
      ? { width: size.width, height: extent + this.paddingBottom }
      : { width: extent + this.paddingRight, height: size.height };
  }

  protected override arrange(width: number, height: number): void {
    if (!this.scroller) {
      super.arrange(width, height);
      return;
    }
    const before = this.plan().start(Math.floor((this.rows[0]?.itemIndex ?? 0) / this.perLine));
    const space = { ...this.space, [this.down ? 'paddingTop' : 'paddingLeft']: before };
    if (this.flow === 'tiles') placeTiles(this.laidChildren(), width, space);
    else placeLine(this.laidChildren(), width, height, this.down, { ...space, justify: 'start' });
  }

  override layOut(): void {
    super.layOut();
    const settled = !this.scroller || this.learn(this.scroller);
    if (this.goal && this.items.length && this.parent instanceof Scroller) this.approach(this.parent, settled);
  }

  /**
   * The rows have their true lengths now. Where those are not the expected ones, the next round places all anew, and
   * this is false.
   */
  private learn(scroller: Scroller): boolean {
    const { down, rows, viewStart } = this;
    const plan = this.plan();
    const newKinds = rows.filter((row) => !this.stock.kindOf(row).seen);
    for (const row of newKinds) this.stock.see(row);
    let settled = !newKinds.length;
    let grown = 0;
    for (const row of settled && this.flow !== 'tiles' ? rows : []) {
      const length = lengthOf(row, down);
      const wrong = length - plan.lengths[row.itemIndex];
      if (!wrong) continue;
      this.seen[row.itemIndex] = length;
      settled = false;
      // what came in at the top pushes up, not down: the rows under the eye stay
      if (plan.start(row.itemIndex) < viewStart) grown += wrong;
    }
    if (!settled) this.invalidate();
    if (grown) scroller.shift(down ? 0 : grown * this.scaleX, down ? grown * this.scaleY : 0);
    return settled;
  }

  private approach(scroller: Scroller, settled: boolean): void {
    const { down, goal } = this;
    const index = Math.min(goal?.index ?? 0, this.items.length - 1);
    const row = this.rows.find((row) => row.itemIndex === index);
    const line = Math.floor(index / this.perLine);
    const start = row ? startOf(row, down) : this.plan().start(line);
    const length = row ? lengthOf(row, down) : this.plan().lengths[line];
    const before = slack(this.viewLength(scroller) - length, goal?.align ?? 'start');
    const position = index > 0 ? Math.max(0, start - before) : 0;
    if (down) scroller.scrollV = position * this.scaleY;
    else scroller.scrollH = position * this.scaleX;
    if (row && settled) this.goal = undefined;
  }

  private get perLine(): number {
    if (this.flow !== 'tiles' || !this.items.length) return 1;
    const { width } = this.stock.sizeOf(this.kindAt(0));
    return columnsIn(this.settledWidth ?? (this.parent as Scroller).view.width, width, this.space);
  }

  private plan(): Lines {
    this.lines ??= this.makePlan();
    return this.lines;
  }

  private makePlan(): Lines {
    const { items, down } = this;
    const expected = (index: number): number => this.stock.sizeOf(this.kindAt(index))[down ? 'height' : 'width'];
    const lengths =
      this.flow === 'tiles'
        ? new Array<number>(Math.ceil(items.length / this.perLine)).fill(items.length ? expected(0) : 0)
        : items.map((_, index) => this.seen[index] ?? expected(index));
    return new Lines(lengths, down ? this.gapY : this.gapX, down ? this.paddingTop : this.paddingLeft);
  }

  static {
    layoutOptions<VirtualGroup>(VirtualGroup, { virtual: true });
  }
}

const startOf = (row: ItemRenderer, down: boolean): number =>
  down ? row.y - row.anchorY * row.scaleY : row.x - row.anchorX * row.scaleX;

const lengthOf = (row: ItemRenderer, down: boolean): number =>
  down ? row.height * row.scaleY : row.width * row.scaleX;
