/**
 * A bubble beside a button, while there is something to say.
 *
 * @namespace com
 */
import type { AnySource } from '#framework/values/dataSource';
import { removeSelf } from '../placing.ts';
import { HostWatch } from './hostWatch.ts';
import { Ornament } from './ornament.ts';
import { WidgetEntryHover } from './widgetEntryHover.ts';

type Offset = readonly [x: number, y: number];

/** The bubble's middle from that of the host. */
const OFFSET: Offset = [60, -80];

export class EntryHover extends Ornament {
  private text: string | null | undefined;
  private fontId: number | null | undefined;
  private offset = OFFSET;
  private bubble: WidgetEntryHover | undefined;
  private readonly watch = new HostWatch();

  /** The text of the bubble; nothing hides it. */
  get show(): string | null | undefined {
    return this.text;
  }
  set show(text: string | null | undefined) {
    this.text = text;
    if (text && !this.bubble && this.host) this.bubble = this.host.addChild(this.makeBubble());
    if (!this.bubble) return;
    this.bubble.visible = !!text;
    if (text) this.bubble.setText(text, this.fontId);
  }

  showBindDs(source: AnySource, fontId?: number | null, offset?: Offset | null): void {
    this.fontId = fontId;
    this.offset = offset ?? OFFSET;
    this.watch.follow(this.host, source, (text) => {
      this.show = text as string | null;
    });
  }

  private makeBubble(): WidgetEntryHover {
    const [horizontalCenter, verticalCenter] = this.offset;
    // its tail points to the host, which a tap on it is meant for
    const place = { horizontalCenter, verticalCenter, touchEnabled: true };
    return Object.assign(new WidgetEntryHover(horizontalCenter < 0), place);
  }

  protected override onUninstall(): void {
    this.watch.drop();
    if (this.bubble) removeSelf(this.bubble);
    this.bubble = undefined;
    this.text = undefined;
  }
}
