/**
 * A button: its skin may have the parts `labelDisplay` and `iconDisplay`, and looks for the states "up", "down" and
 * "disabled". Code may set any other state; the button then leaves the state alone.
 *
 *     <button id="btnClaim" skin="BtnGreen" text="领取" />
 *
 *     this.btnClaim.on(TOUCH.tap, this.claim, this);
 *
 * @namespace ui
 */
import type { Point, Texture } from 'pixi.js';
import { port } from '../port.ts';
import type { SkinNode } from '../skins/format.ts';
import type { BitmapLabel } from '../text/bitmapLabel.ts';
import type { Label } from '../text/label.ts';
import { TOUCH, type Touch, tapIgnored } from '../touch.ts';
import { type Tween, tween } from '../tween.ts';
import { Component } from './component.ts';
import type { Image } from './image.ts';

/** A button was tapped. Comes before the listeners of the button hear it. */
export const buttonReleased = port((_button: Button): void => {});

const PRESSED = 0.94;
/** A finger needs as much room; smaller buttons take touches round about them too. */
const LEAST_TOUCH = 72;
const DIMMED = 0x8b90a0;

export class Button extends Component {
  declare labelDisplay?: Label | BitmapLabel;
  declare iconDisplay?: Image;
  /** the sound of this button alone */
  declare sound?: number;

  // no first values here or in subclasses: the skin may have set them already
  declare private caption?: string;
  declare private picture?: string | Texture;
  declare private isOff?: boolean;
  declare private held?: boolean;
  declare private look?: string;
  declare private press?: Tween<Button>;
  /** what its skin leaves free beside the caption */
  declare private margin?: number;

  constructor(skin?: string | SkinNode) {
    super(skin);
    this.touchEnabled = true;
    this.on(TOUCH.begin, this.onPress, this);
    this.on(TOUCH.end, this.onLift, this);
    this.on(TOUCH.outside, this.onLift, this);
    this.on(TOUCH.cancel, this.onLift, this);
    this.on(TOUCH.tap, this.onTap, this);
    this.showState();
  }

  get text(): string {
    return this.caption ?? this.labelDisplay?.text ?? '';
  }
  set text(text: string) {
    this.caption = text;
    if (this.labelDisplay) this.labelDisplay.text = text;
  }

  get icon(): string | Texture | undefined {
    return this.picture ?? this.iconDisplay?.source;
  }
  set icon(icon: string | Texture | undefined) {
    this.picture = icon;
    if (this.iconDisplay) this.iconDisplay.source = icon;
  }

  /** A button that is switched off looks so, and keeps taps from whatever lies below it. */
  get enabled(): boolean {
    return !this.isOff;
  }
  set enabled(on: boolean) {
    if (on === this.enabled) return;
    this.isOff = !on;
    this.showState();
  }

  protected override skinned(): void {
    if (this.caption !== undefined) this.text = this.caption;
    if (this.picture !== undefined) this.icon = this.picture;
    const room = this.labelDisplay && 'maxWidth' in this.labelDisplay ? this.labelDisplay.maxWidth : undefined;
    this.margin = room && this.skinSize.width && this.skinSize.width - room;
    this.showState();
  }

  protected override arrange(width: number, height: number): void {
    const { labelDisplay, iconDisplay } = this;
    // in a row, what is empty takes no room beside the other
    if (labelDisplay && labelDisplay.parent !== this) labelDisplay.inLayout = !!labelDisplay.text;
    if (iconDisplay && iconDisplay.parent !== this) iconDisplay.inLayout = !!iconDisplay.source;
    if (this.margin !== undefined) this.fitCaption(width - this.margin);
    super.arrange(width, height);
  }

  /** A wider plate has more room for its caption, a narrower one less, and an icon beside it takes some. */
  private fitCaption(room: number): void {
    const { labelDisplay: label, iconDisplay: icon } = this;
    const isBeside = icon?.inLayout && icon.parent !== this && icon.parent === label?.parent;
    Object.assign(label as Label, { maxWidth: Math.max(1, isBeside ? room - icon.width * icon.scaleX : room) });
  }

  /** The states that would do now, the best first. */
  protected wantedStates(): string[] {
    if (this.isOff) return ['disabled', 'up'];
    return this.held ? ['down', 'up'] : ['up'];
  }

  protected showState(): void {
    if (this.currentState === (this.look ?? '')) {
      const wanted = this.wantedStates();
      this.look = wanted.find((state) => this.hasState(state)) ?? wanted[wanted.length - 1];
      this.currentState = this.look;
    }
    this.tint = this.isOff && !this.currentState.startsWith('disabled') ? DIMMED : 0xffffff;
  }

  // Touch

  private onPress(): void {
    if (!this.isOff) this.hold(true);
  }

  private onLift(): void {
    if (this.held) this.hold(false);
  }

  private hold(down: boolean): void {
    this.held = down;
    this.showState();
    this.press?.stop();
    this.press = tween<Button>(this);
    if (down) this.press.to({ pressed: PRESSED }, 80, 'quadOut');
    else this.press.to({ pressed: 1 }, 140, 'backOut');
  }

  private onTap(touch: Touch): void {
    if (!this.isOff) {
      this.released();
      return;
    }
    touch.stopImmediatePropagation();
    tapIgnored(touch);
  }

  /** Runs before the listeners of the tap. */
  protected released(): void {
    buttonReleased(this);
  }

  protected override leaveStage(): void {
    this.press?.stop();
    this.held = false;
    this.pressed = 1;
  }

  /** Measured on the button at rest, so that no finger slips off by pressing it. */
  override containsPoint({ x, y }: Point): boolean {
    const { pressed, width, height } = this;
    const inside = (at: number, size: number) =>
      Math.abs(at - size / 2) * pressed <= Math.max(size, LEAST_TOUCH / this.scaleX) / 2;
    return this.touchEnabled && inside(x, width) && inside(y, height);
  }
}
