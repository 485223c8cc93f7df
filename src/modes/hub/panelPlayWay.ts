/** @namespace playWay */
import type { Parts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { clamp } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { ScaleMode } from '#ui/layers';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { itemTap } from '#ui/tap';
import { View, type ViewConfig } from '#ui/view';
import { type ClassId, modesOf, type PlayWayRow } from './rows.ts';
import { WidgetPlayWay } from './widgetPlayWay.ts';

const MUSIC = 100006;
const BACK_BAR = -1;
/** from one banner to the next */
const STEP = 194;
const GAP = 12;
/** between those that are open and the others */
const SPLIT = 80;

/** All classes have the same parts. */
const Hub = View as unknown as new (config: ViewConfig) => View & Parts<'PanelPlayWay1'>;

/** The modes of a class, each with its banner: first those that are open. */
export class PanelPlayWay extends Hub {
  private open: PlayWayRow[] = [];
  private closed: PlayWayRow[] = [];

  constructor(readonly classId: ClassId) {
    super({
      skin: `PanelPlayWay${classId}`,
      mask: true,
      excludeKey: def.EXCLUDE_PANEL,
      scaleMode: ScaleMode.FULL_SCREEN,
      bottom: BACK_BAR,
      title: `playWay${classId}`,
      sound: MUSIC,
    });
  }

  override onCreate(): void {
    for (const list of [this.lsEntry, this.lsEntry1]) {
      list.itemRenderer = WidgetPlayWay;
      itemTap(list, ({ item, itemRenderer }) => this.enter(item as PlayWayRow, itemRenderer as WidgetPlayWay));
    }
    this.bindWithFunc(kuser.remote.source('level', 1), () => this.showModes());
  }

  private showModes(): void {
    const modes = modesOf(this.classId).sort((a, b) => a.id - b.id);
    this.open = modes.filter(WidgetPlayWay.judgeActOpen);
    this.closed = modes.filter((mode) => !this.open.includes(mode));
    this.lsEntry.data = this.open;
    this.lsEntry1.data = this.closed;
    this.lsEntry.showing = this.open.length > 0;
    this.imSplit.showing = this.lsEntry1.showing = this.closed.length > 0;
  }

  private enter({ event, open, args = [] }: PlayWayRow, entry: WidgetPlayWay): void {
    if (entry.tapFunc) entry.tapFunc();
    else if (event && checkIsOpen(open, true)) {
      if (event === def.OPEN_CORPSPVEMAP && !kuser.remote.fetch('corps.corpId')) showMessage(code.CORPS_HAVE_NO);
      else dispatchEvent(event, ...args);
    }
  }

  // For the tutorial

  /** The place of a mode among those of its list. */
  getGuideIndex(id: number): number {
    const places = [this.open, this.closed].map((modes) => modes.findIndex((mode) => mode.id === id));
    return places.find((place) => place >= 0) ?? -1;
  }

  /** Brings a banner to the top, as far as the list goes. */
  toScrollIndex(index: number): void {
    const { open, closed, sc } = this;
    const more = closed.length ? STEP * closed.length + SPLIT : 0;
    const end = STEP * open.length - GAP - sc.height + more;
    this.scrollTo(clamp(STEP * index, 0, Math.max(0, end)));
  }

  /** A list that has just come takes some frames until it can be scrolled. */
  private scrollTo(y: number): void {
    this.sc.scrollV = y;
    if (this.sc.scrollV !== y) this.setTimeout(this.scrollTo, this, 0, y);
  }
}
