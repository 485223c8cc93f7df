/** @namespace interior */
import { row } from '#engine/skins/skinned';
import { error } from '#framework/log';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { getIcon } from '#ui/icons';
import { findAncestor } from '#ui/placing';
import { setPressBigger } from '#ui/pressBigger';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { type Encounter, eventOf } from './encounters.ts';
import { openThing } from './openThing.ts';
import { TabChapelLook } from './tabChapelLook.ts';

const NO_PICTURE = 'nopic_jpg';

/** What still waits from the way, or an empty slot. */
export class WidgetChapelLookIcon extends row<Encounter | null>()('WidgetChapelLookIcon') {
  private readonly agent = new ViewAgent(this);
  /**
   * The running countdown of the present data; there is at most one for a row.
   */
  private timer?: number;

  constructor() {
    super();
    setPressBigger(this, this.gpAll);
    tap(this, this.open, this);
  }

  override dataChanged(): void {
    const { data, agent } = this;
    this.gpAll.visible = !!data;
    this.imNull.visible = !data;
    // A row is given new data again and again, so the old countdown has to stop first, or two
    // would run side by side. An empty slot ends up with none.
    agent.clearInterval(this.timer);
    if (!data) return;
    const icon = eventOf(data.eventId)?.mIcon;
    if (!icon) error(`读取visitEvent表失败 id=${data.eventId}`);
    this.imIcon.source = icon ? getIcon(icon) : NO_PICTURE;
    this.timer = agent.setInterval(this.countDown, this, OneSecond);
    this.showRest();
  }

  private get rest(): number {
    // Time left, cut down to whole seconds but still in the unit of the server's time: 2.5 seconds
    // left count as 2. It turns negative once the moment has passed, which showRest hides by
    // holding it at 0.
    return Math.floor(((this.data?.time ?? 0) - getServerTime()) / OneSecond) * OneSecond;
  }

  private showRest(): void {
    this.lbTime.text = duration2hhmmss(Math.max(0, this.rest), 'all');
  }

  private countDown(): void {
    this.showRest();
    if (this.rest > 0) return;
    // Stopped before the query, so that the list is asked for once and not again each second until
    // the reply replaces this row's data.
    this.agent.clearInterval(this.timer);
    this.page?.queryVisitList();
  }

  private get page(): TabChapelLook | null {
    return findAncestor(this, TabChapelLook);
  }

  private open(): void {
    const { data, page } = this;
    // The page is looked up at the tap and kept for later, because this row may have left the page
    // by the time the opened view is destroyed. If openThing returns nothing, no query follows.
    if (data) openThing(data.eventId, data.thingId, data.uids)?.byDestroy(() => page?.queryVisitList());
  }
}
