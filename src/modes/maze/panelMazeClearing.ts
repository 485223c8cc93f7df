/** @namespace maze */
import type { Box } from '#engine/display/box';
import { partOf } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { tween } from '#engine/tween';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { cellsOf } from './geometry.ts';
import type { MazeRun } from './records.ts';
import { Cell } from './rows.ts';

/** Rows of the skin, from the top. */
const FOUND: readonly [name: string, kind: Cell][] = [
  ['Event', Cell.EVENT],
  ['Box', Cell.BOX],
  ['Item', Cell.ITEMS],
  ['Mon', Cell.GUARD],
  ['Elite', Cell.CAPTAIN],
  ['Boss', Cell.MASTER],
  ['BossBox', Cell.MASTER_BOX],
];

const ROW_SOUND = 200218;
/**
 * Serves three ends in playRows: the delay between two rows, the length of each slide and the
 * distance a row slides. Changing it also moves the stamp and the moment the close button appears.
 */
const APART = 150;
const STAMP = 400;

/** How many of each kind there were on all layers; the master counts once. */
function totalsOf({ ids }: MazeRun): Map<Cell, number> {
  const totals = new Map<Cell, number>();
  // Counts over the boards of all layers, so a board that serves two layers counts twice.
  for (const { type } of ids.flatMap(cellsOf)) totals.set(type, (totals.get(type) ?? 0) + 1);
  return totals.set(Cell.MASTER, 1);
}

/** What the run has found of all that there was. */
export class PanelMazeClearing extends panel('PanelMazeClearing') {
  constructor(private readonly run: MazeRun) {
    super();
  }

  override onCreate(): void {
    tap(this.bnClose, this.close, this);
    // Hidden until the show is over: 150 * 7 + 400 = 1450, with or without a stamp.
    this.bnClose.visible = false;
    // Has to run before the stamp and the sound, since its result decides on both.
    const isPerfect = this.fill();
    this.imPerfect.visible = isPerfect;
    if (isPerfect) sound.play(sounds.won);
    this.playRows();
    if (isPerfect) this.playStamp();
    this.setTimeout(
      () => {
        this.bnClose.visible = true;
      },
      null,
      APART * FOUND.length + STAMP,
    );
  }

  private fill(): boolean {
    const totals = totalsOf(this.run);
    const complete = FOUND.map(([name, kind]) => {
      const [done, total] = [this.run.progress[kind] ?? 0, totals.get(kind) ?? 0];
      // A kind that did not occur has a total of 0 and counts as complete, so it cannot spoil a
      // perfect run.
      const isComplete = done >= total;
      // Two labels share one figure: 3 of 5 is written as "3" and "/5", while 5 of 5 leaves the
      // first empty and puts "5/5" in the second.
      this.write(`lb${name}1`, isComplete ? '' : `${done}`);
      this.write(`lb${name}2`, isComplete ? `${done}/${total}` : `/${total}`);
      return isComplete;
    });
    return complete.every(Boolean);
  }

  private write(part: string, text: string): void {
    const label = partOf<Label>(this, part);
    if (label) label.text = text;
  }

  private playRows(): void {
    (this.gp.children as Box[]).forEach((row, i) => {
      // The resting place is read before the row is shifted aside, as the slide has to end there.
      const { x } = row;
      tween(row)
        .set({ alpha: 0, x: x + APART })
        .wait(APART * i)
        .set({ alpha: 1 })
        .call(() => sound.play(ROW_SOUND))
        .to({ x }, APART);
    });
  }

  private playStamp(): void {
    tween(this.imPerfect)
      .set({ alpha: 0, scaleX: 2, scaleY: 2 })
      .wait(APART * FOUND.length)
      .set({ alpha: 1 })
      .to({ scaleX: 1, scaleY: 1 }, STAMP, 'backIn');
  }
}
