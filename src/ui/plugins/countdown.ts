/** What the countdowns below buttons share: a line on a dark ground, looked at once a second. */
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { Label } from '#engine/text/label';
import { duration2hhmmss } from '#framework/time/durations';
import { OneSecond } from '#framework/time/serverTime';
import { removeSelf } from '../placing.ts';
import { Ornament } from './ornament.ts';

export type Formatter = (ms: number) => string;

const WIDTH = 108;
const HEIGHT = 26;
/** On the lower rim of a button's picture, above its name. */
const BOTTOM = 42;

export abstract class Countdown extends Ornament {
  private readonly line = new Line();
  private timer: number | undefined;

  constructor(
    centred = false,
    private readonly format: Formatter = duration2hhmmss,
  ) {
    super();
    if (centred) this.line.horizontalCenter = 0;
  }

  /** Runs every second. */
  protected abstract tick(): void;

  /** Nothing hides the line. */
  protected showRest(ms?: number): void {
    this.line.visible = ms !== undefined;
    if (ms !== undefined) this.line.text = this.format(ms);
  }

  protected override onInstall(host: Box): boolean {
    if (!super.onInstall(host)) return false;
    this.timer = clock.setInterval(this.tick, this, OneSecond);
    host.addChild(this.line);
    host.on('leaveStage', this.end, this);
    return true;
  }

  protected override onUninstall(host: Box): void {
    host.off('leaveStage', this.end, this);
    this.end();
  }

  protected end(): void {
    removeSelf(this.line);
    clock.clearTimer(this.timer);
  }
}

/** Its size stays the same whatever it says, so that no second has the screen laid out again. */
class Line extends Group {
  private readonly words = new Label();

  constructor() {
    super();
    const ground = new Image();
    Object.assign(ground, { source: 'icon_text_bd_png', scaleX: 1.5, horizontalCenter: 0, verticalCenter: 0 });
    this.words.setSize(WIDTH, HEIGHT);
    Object.assign(this.words, {
      size: 18,
      textColor: 0x82fa5a,
      bold: true,
      align: 'center',
      verticalAlign: 'middle',
      shrink: true,
    });
    this.addChild(ground, this.words);
    this.setSize(WIDTH, HEIGHT);
    this.bottom = BOTTOM;
    this.visible = false; // until there is something to read
  }

  set text(text: string) {
    this.words.text = text;
  }
}
