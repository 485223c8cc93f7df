/** @namespace misc */
import { clock } from '#engine/clock';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { List } from '#engine/lists/list';
import { removeTweens, tween } from '#engine/tween';

const WAY = 16;
const RISES_MS = 200;
const BETWEEN_MS = 40;
const MOST = 8;
/** Rows that come with the page; later ones are there at once. */
const FIRST_MS = 50;

interface Rise {
  /** how far below its place the row has to be, and is */
  y: number;
  shown: number;
}

/** A list whose first rows rise into their places, one after the other, when it comes to the stage. */
export class RisingList extends List {
  private readonly rises = new Map<ItemRenderer, Rise>();
  private opened = 0;

  protected override enterStage(): void {
    super.enterStage();
    this.opened = clock.now();
  }

  override layOut(): void {
    super.layOut();
    if (!this.onStage || clock.now() - this.opened > FIRST_MS) return;
    for (const [i, row] of this.rows.slice(0, MOST).entries()) if (!this.rises.has(row)) this.rise(row, i * BETWEEN_MS);
  }

  private rise(row: ItemRenderer, wait: number): void {
    const rise = { y: WAY, shown: WAY };
    this.rises.set(row, rise);
    row.alpha = 0;
    row.y += WAY;
    tween(rise)
      .wait(wait)
      .to({ y: 0 }, RISES_MS, 'quadOut')
      .onChange(() => {
        const shown = Math.round(rise.y); // whole pixels add up exactly
        row.y += shown - rise.shown;
        rise.shown = shown;
        row.alpha = 1 - rise.y / WAY;
      });
  }

  /** The layout knows nothing of it. */
  protected override arrange(width: number, height: number): void {
    super.arrange(width, height);
    for (const [row, { shown }] of this.rises) row.y += shown;
  }

  protected override leaveStage(): void {
    super.leaveStage();
    for (const [row, rise] of this.rises) {
      removeTweens(rise);
      row.alpha = 1;
    }
    this.rises.clear();
  }
}
