/**
 * A red dot on a button, or the number of what waits there.
 *
 * @namespace com
 */
import type { Box } from '#engine/display/box';
import { BreathingImage } from '#engine/display/breathingImage';
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { Label } from '#engine/text/label';
import type { AnySource } from '#framework/values/dataSource';
import { removeSelf } from '../placing.ts';
import { HostWatch } from './hostWatch.ts';
import { Ornament } from './ornament.ts';

type State = number | boolean | null | undefined;

/** A view or a view agent. */
interface Binder {
  bind(source: AnySource, target: object, property: string): unknown;
}

const MOST = 99;

/**
 * The state is one number, and display derives from it which of two children is seen. Each child
 * is created when first needed and then only hidden or shown, so changing between dot and number
 * builds nothing anew.
 */
export class Redot extends Ornament {
  static readonly TYPE_DOT = 1;
  static readonly TYPE_DOT_NUM = 2;

  private state = 0;
  private dot: BreathingImage | undefined;
  private badge: Badge | undefined;
  private readonly watch = new HostWatch();

  /** Distances from the host's upper right corner; negative ones lie outside. */
  constructor(
    private readonly top = 0,
    private readonly right = 0,
    private readonly type: number = Redot.TYPE_DOT,
  ) {
    super();
  }

  /** 0 shows nothing. Where numbers show, one below 0 is a plain dot. */
  get value(): number {
    return this.state;
  }
  set value(value: State) {
    // NaN, null and undefined become 0, and true becomes 1, which a numbering dot shows as the
    // digit 1.
    const state = typeof value === 'number' ? value || 0 : Number(!!value);
    if (state === this.state) return;
    // Stored even without a host; onInstall then displays it.
    this.state = state;
    this.display();
  }

  get show(): boolean {
    return this.state !== 0;
  }
  set show(on: unknown) {
    // With numbers, 1 would read as a count, so -1 asks for the plain dot. Switching on thus
    // replaces a count such as 7.
    this.value = on ? (this.type === Redot.TYPE_DOT_NUM ? -1 : 1) : 0;
  }

  /** Follows the source until the host leaves the stage. */
  bindHost(source: AnySource): void {
    this.watch.follow(this.host, source, (value) => {
      this.value = value as State;
    });
  }

  /** Follows the source as long as the view lives. */
  bindView(view: Binder, source: AnySource): void {
    view.bind(source, this, 'value');
  }

  protected override onInstall(host: Box): boolean {
    if (!super.onInstall(host)) return false;
    this.display();
    return true;
  }

  protected override onUninstall(): void {
    if (this.dot) removeSelf(this.dot);
    if (this.badge) removeSelf(this.badge);
    this.dot = undefined;
    this.badge = undefined;
    // The next host starts empty, unless a value is set between uninstalling and installing.
    this.state = 0;
  }

  private display(): void {
    const { host, state } = this;
    if (!host) return;
    // With numbers, 5 gives the badge and -1 the dot; the plain type gives the dot for both. At 0
    // neither shows.
    const isNumber = this.type === Redot.TYPE_DOT_NUM && state > 0;
    const isDot = state !== 0 && !isNumber;
    if (isDot) this.dot ??= this.place(Object.assign(new BreathingImage(), { source: 'dot_png' }), host);
    if (isNumber) this.badge ??= this.place(new Badge(), host);
    // Also runs when the badge takes over, or the earlier dot would stay visible beside it.
    if (this.dot) this.dot.visible = isDot;
    if (!this.badge) return;
    this.badge.visible = isNumber;
    // 99 is still written out; 100 becomes 99+.
    if (isNumber) this.badge.text = state > MOST ? `${MOST}+` : `${state}`;
  }

  private place<B extends Box>(box: B, host: Box): B {
    box.top = this.top;
    box.right = this.right;
    return host.addChild(box);
  }
}

/**
 * Declared below its user, which works because display creates it only at run time, after the
 * module has loaded.
 */
class Badge extends Group {
  private readonly digits = new Label();

  constructor() {
    super();
    const ground = new Image();
    const centred = { horizontalCenter: 0, verticalCenter: 0 };
    Object.assign(ground, { source: 'dot_big_png', ...centred });
    Object.assign(this.digits, { size: 18, textColor: 0xffffff, bold: true, ...centred });
    // The ground goes in first, so that the digits are drawn over it.
    this.addChild(ground, this.digits);
  }

  set text(text: string) {
    this.digits.text = text;
  }
}
