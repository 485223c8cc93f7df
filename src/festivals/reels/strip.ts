/** A strip of three symbols, twice, that goes round behind a door: `tween(strip).to({ way: WAY }, …)`. */
import type { Box } from '#engine/display/box';
import type { ReelSymbol } from './reelSymbol.ts';

export const LINES = 3;
const CELL = 147;
const ROUND = LINES * CELL;
/** The middle of its second half is behind the door. */
const REST = -320;
/** Six times round. */
export const WAY = 6 * ROUND;
/** At this part of the way, where it is fastest, come those on whom it stops. */
const CHANGE = 0.35;

export class Strip {
  private passed = 0;
  private coming: readonly (number | undefined)[] | undefined;

  constructor(private readonly box: Box) {}

  /** So far it has gone. */
  get way(): number {
    return this.passed;
  }
  set way(way: number) {
    this.passed = way;
    if (this.coming && way > CHANGE * WAY) {
      this.show(this.coming);
      this.coming = undefined;
    }
    const down = way % ROUND;
    this.box.y = REST + (down > ROUND - CELL ? down - ROUND : down);
  }

  /** Both halves are alike, or one would see where it begins anew. */
  show(symbols: readonly (number | undefined)[]): void {
    for (const [i, cell] of this.box.children.entries()) (cell as ReelSymbol).setItem(symbols[i % LINES]);
  }

  stopOn(symbols: readonly (number | undefined)[]): void {
    this.coming = symbols;
  }
}
