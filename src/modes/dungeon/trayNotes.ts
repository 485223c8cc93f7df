/** How much of a thing has just come into the tray: numbers that rise from its place. */
import type { Box } from '#engine/display/box';
import { BitmapLabel } from '#engine/text/bitmapLabel';
import { removeTweens, tween } from '#engine/tween';
import { num2str } from '#framework/text/shortNumber';

const FONT = 'font_battle_green_fx1_fnt';
/** Height of a letter and what lies between two: a number is no wider than a place of the tray. */
const [LETTER, SPACING] = [32, -4];
const FIRST = 30;
const RISEN = { up: 100, wait: 100, ms: 500, look: { scaleX: 1.3, scaleY: 1.3, alpha: 1 } };
const GONE = { up: 120, wait: 500, ms: 250, look: { scaleX: 1, scaleY: 1, alpha: 0 } };

interface Note {
  label: BitmapLabel;
  count: number;
  /** of the landing point */
  y: number;
}

export class TrayNotes {
  /** by place */
  private readonly notes = new Map<number, Note>();

  constructor(private readonly view: Box) {}

  /** What lands while the number is still there adds to it: a second one would cover the first. */
  rise(place: number, count: number, landed: Box): void {
    const known = this.notes.get(place);
    const note = known ?? this.make(place, landed);
    const { label, y } = note;
    note.count += count;
    label.text = `+${num2str(note.count)}`;
    removeTweens(label);
    tween(label)
      .wait(known ? 0 : RISEN.wait)
      .to({ y: y - RISEN.up, ...RISEN.look }, RISEN.ms * (1 - label.alpha)) // one that is under way goes on
      .wait(GONE.wait)
      .to({ y: y - GONE.up, ...GONE.look }, GONE.ms)
      .call(() => {
        this.notes.delete(place);
        label.destroy();
      });
  }

  private make(place: number, landed: Box): Note {
    const { x, y } = this.view.toLocal(landed.toGlobal({ x: landed.anchorX, y: landed.anchorY }));
    const label = new BitmapLabel();
    Object.assign(label, { font: FONT, size: LETTER, letterSpacing: SPACING, align: 'center', width: 0, height: 0 });
    Object.assign(label, { x, y: y - FIRST, scaleX: 0.8, scaleY: 0.8, alpha: 0, touchEnabled: false });
    this.view.addChild(label);
    const note = { label, count: 0, y };
    this.notes.set(place, note);
    return note;
  }
}
