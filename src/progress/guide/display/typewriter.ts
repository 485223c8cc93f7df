import { clock } from '#engine/clock';
import type { Label } from '#engine/text/label';

const LETTER_MS = 40;

/** Writes a text letter by letter, as long as its label is on the stage. */
export class Typewriter {
  playing = false;
  private text = '';
  private letters: readonly string[] = [];
  private shown = 0;
  /** when the first letter would have been due if it had never stood still */
  private begun = 0;
  private timer: number | undefined;

  constructor(
    private readonly label: Label,
    private readonly completed: () => void,
  ) {
    label.on('enterStage', this.run, this);
    label.on('leaveStage', this.rest, this);
  }

  write(text: string): void {
    this.stop();
    this.text = text;
    this.letters = [...text];
    this.shown = 0;
    this.playing = true;
    this.label.text = '';
    if (this.letters.length) this.run();
    else this.complete();
  }

  complete(): void {
    if (!this.playing) return;
    this.stop();
    this.label.text = this.text;
    this.completed();
  }

  /** Leaves the text as it stands. */
  stop(): void {
    this.rest();
    this.playing = false;
  }

  private run(): void {
    if (!this.playing || !this.label.onStage) return;
    this.begun = clock.now() - this.shown * LETTER_MS;
    this.timer ??= clock.setInterval(this.type, this, LETTER_MS);
  }

  private rest(): void {
    clock.clearTimer(this.timer);
    this.timer = undefined;
  }

  private type(): void {
    this.shown = Math.floor((clock.now() - this.begun) / LETTER_MS);
    if (this.shown >= this.letters.length) this.complete();
    else this.label.text = this.letters.slice(0, this.shown).join('');
  }
}
