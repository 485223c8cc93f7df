/**
 * A box that holds others and places them: freely, in a row, in a column or in tiles.
 *
 * @namespace ui
 */
import { Box, type Size } from './box.ts';
import { type Align, measureLine, measureTiles, placeLine, placeTiles, type Spacing } from './flow.ts';

export type Flow = 'free' | 'row' | 'column' | 'tiles';

/**
 * The defaults, and also the list of names that get accessors below: a spacing missing here would
 * never cause a new layout.
 */
const SPACING: Spacing = {
  gapX: 0,
  gapY: 0,
  paddingLeft: 0,
  paddingRight: 0,
  paddingTop: 0,
  paddingBottom: 0,
  justify: 'start',
  align: 'start',
  columns: 0,
};

/**
 * Merges with the class to declare the accessors that the static block defines, which TypeScript
 * cannot see.
 */
export interface Group extends Spacing {}

export class Group extends Box {
  private flowing: Flow = 'free';
  /**
   * A copy for each group, since the setters write into it.
   */
  protected readonly space: Spacing = { ...SPACING };

  get flow(): Flow {
    return this.flowing;
  }
  set flow(flow: Flow) {
    this.flowing = flow;
    this.invalidate();
  }

  /** Both gaps at once. */
  get gap(): number {
    return this.flowing === 'column' ? this.gapY : this.gapX;
  }
  set gap(gap: number) {
    // Goes through the accessors, so a gap that stays the same causes no layout.
    this.gapX = gap;
    this.gapY = gap;
  }

  /** All four paddings at once. */
  set padding(padding: number) {
    this.paddingLeft = padding;
    this.paddingRight = padding;
    this.paddingTop = padding;
    this.paddingBottom = padding;
  }

  protected override measure(): Size {
    if (this.flowing === 'free') return super.measure();
    const children = this.laidChildren();
    return this.flowing === 'tiles'
      ? measureTiles(children, this.settledWidth, this.space)
      : measureLine(children, this.flowing === 'column', this.space);
  }

  /**
   * Fewer columns fit into less width: six tiles 60 wide without gaps take two rows at 200 and
   * three at 130.
   */
  protected override get heightFollowsWidth(): boolean {
    return this.flowing === 'tiles';
  }

  protected override arrange(width: number, height: number): void {
    if (this.flowing === 'free') super.arrange(width, height);
    else if (this.flowing === 'tiles') placeTiles(this.laidChildren(), width, this.space);
    else placeLine(this.laidChildren(), width, height, this.flowing === 'column', this.space);
  }

  static {
    // each spacing is an accessor whose change lays the group out again
    for (const name of Object.keys(SPACING) as (keyof Spacing)[]) {
      Object.defineProperty(Group.prototype, name, {
        configurable: true,
        get(this: Group) {
          return this.space[name];
        },
        // No value has this type; it only lets one setter serve numbers and alignments alike.
        set(this: Group, value: number & Align) {
          // `space` exists only once the constructor of Box has returned, so no spacing can be set
          // before that.
          if (this.space[name] === value) return;
          this.space[name] = value;
          this.invalidate();
        },
      });
    }
  }
}
