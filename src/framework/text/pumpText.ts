/** @namespace kstd */
import { clock } from '#engine/clock';
import type { Label, StyledText } from '#engine/text/label';
import type { TextScheme } from './textScheme.ts';

const TICK = 100;
/** How long the full text stands before the callback. */
const REST = 1000;

/** Types a text into a label, character by character. */
export class PumpText {
  private content: readonly StyledText[] | string = '';
  /**
   * Counted in UTF-16 units, as `slice` and `length` do.
   */
  private count = 0;
  private timer?: number;
  private callback?: () => void;

  constructor(private readonly label: Pick<Label, 'text'> & Partial<Pick<Label, 'runs'>>) {
    label.text = '';
  }

  /**
   * Runs are made only if the label can show them and the template needs them. The count stays, so
   * a text set while typing goes on from there.
   */
  setText(scheme: TextScheme, ...args: unknown[]): void {
    this.content = 'runs' in this.label && scheme.isRich ? scheme.genFlow(...args) : scheme.genText(...args);
  }

  start(callback?: () => void): void {
    // Must come before the new callback is stored, since it drops the old one, which then never
    // runs.
    this.stop();
    this.callback = callback;
    this.count = 0;
    this.timer = clock.setInterval(this.type, this, TICK);
  }

  /** Leaves the text as far as it has come. */
  stop(): void {
    clock.clearTimer(this.timer);
    this.callback = undefined;
  }

  private type(): void {
    this.count++;
    const { content, count, label } = this;
    if (typeof content === 'string') label.text = content.slice(0, count);
    else label.runs = beginOf(content, count);
    // An empty text is done at the first tick, as 1 is not below 0.
    if (count < lengthOf(content)) return;
    clock.clearTimer(this.timer);
    // Kept in the same field, so `stop` during the rest also prevents the callback.
    this.timer = clock.setTimeout(this.end, this, REST);
  }

  private end(): void {
    const { callback } = this;
    // Emptied before the call, so that a callback which calls `start` again keeps its new one.
    this.callback = undefined;
    callback?.();
  }
}

const lengthOf = (content: readonly StyledText[] | string): number =>
  typeof content === 'string' ? content.length : content.reduce((length, { text }) => length + text.length, 0);

function beginOf(flow: readonly StyledText[], count: number): StyledText[] {
  // For "ab", "cde" and count 3: "ab" leaves 1, "c" is cut, and -2 skips what follows.
  let left = count;
  const begin: StyledText[] = [];
  for (const { text, style } of flow) {
    if (left > 0) begin.push({ text: text.slice(0, left), style });
    left -= text.length;
  }
  return begin;
}
