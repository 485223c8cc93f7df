/** @namespace interior */

import { PanelLog } from '#activity/logs/panelLog';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { clamp } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss } from '#framework/time/durations';
import { OneSecond } from '#framework/time/serverTime';
import { network } from '#net/network';
import { route } from '#net/route';
import { findAncestor, spanWidth } from '#ui/placing';
import { PanelRule } from '#ui/rules/panelRule';
import type { TabViewBase } from '#ui/tabs/tabViewBase';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { type Encounter, ownId } from './encounters.ts';

const LOG = 'VisitLog';
/** Slots in view, and their places. */
const IN_VIEW = 5;
/**
 * These are lengths in the scroller's own units. showArrows and turn reckon with them instead of
 * measuring the list, so a change to the size or spacing of the slots in the layout has to be
 * repeated here. One step is 110 + 10 = 120.
 */
const SLOT = 110;
const GAP = 10;
const STEP = SLOT + GAP;
const STEP_MS = 300;

/** The chapel's page of visits: where to go, and what still waits from the way. */
export class TabChapelLook extends widget('TabChapelLook') implements TabViewBase {
  /** on a visit, until the clouds part */
  isAway = false;
  private readonly agent = new ViewAgent(this);
  private slots: readonly (Encounter | null)[] = [];
  /**
   * Where the latest turn is heading, in whole slots. While the tween runs this is ahead of what
   * scrollH says.
   */
  private steps = 0;
  private isTurning = false;

  constructor() {
    super();
    for (const bar of [this.gpUI, this.gpUI2]) spanWidth(bar);
    tap(this.btnLeft, () => this.turn(-1));
    tap(this.btnRight, () => this.turn(1));
    tap(this.bnRule, () => director.scene.push(new PanelRule('lookforRule')));
    tap(this.bnLog, () => director.scene.push(new PanelLog(LOG, LOG)));
    this.slThing.on('change', this.showArrows, this);
  }

  getMainView(): View | null {
    return findAncestor(this, View);
  }

  onCreate(): void {
    const { agent } = this;
    const { dsCounter, dsTimer } = kuser.interiorManger.upLookForCount;
    agent.bindTimerCountDown(dsTimer, (seconds) => {
      this.lbTime.showing = seconds >= 0;
      if (seconds >= 0) this.lbTime.text = str('lbVisitCdTime', duration2hhmmss(seconds * OneSecond));
    });
    agent.bind(dsCounter, this.lbCount, 'text', (count) => str('lbLookCount', count, getConst('lookforCount', 5)));
    // Handing over the areas anew when the title changes makes the rows judge their locks again,
    // since they read the title only in dataChanged.
    agent.bindWithFunc(kuser.remote.source('title', 1), () => {
      this.lsContent.data = Object.values(table.getAll('visitArea') ?? {}).sort((a, b) => a.id - b.id);
    });
    // Five empty slots stand there until the reply comes in.
    this.showThings([]);
    this.queryVisitList();
  }

  onDestroy(): void {
    removeTweens(this.slThing);
  }

  queryVisitList(): void {
    const uids = ownId();
    network.request(route.visitQuery, { tid: uids }, ({ code, result }) => {
      // After an error the slots keep what they showed; after the tab is destroyed there is
      // nothing left to fill.
      if (code || this.destroyed) return;
      // The reply is keyed by thing, so the key becomes thingId while thing.id is the event. Empty
      // entries are dropped.
      const things = Object.entries(result?.evts ?? {}).flatMap(([key, thing]): Encounter[] =>
        thing ? [{ time: thing.ts, eventId: thing.id, thingId: Number(key), uids }] : [],
      );
      this.showThings(things);
    });
  }

  private showThings(things: readonly Encounter[]): void {
    // Padded with null up to five: three things give five slots, the last two empty, while seven
    // give seven.
    this.slots = Array.from({ length: Math.max(IN_VIEW, things.length) }, (_, i) => things[i] ?? null);
    this.lsThing.data = this.slots;
    this.showArrows();
  }

  private showArrows(): void {
    const { length } = this.slots;
    const { scrollH, width } = this.slThing;
    this.btnLeft.visible = scrollH > GAP / 2;
    // Half a gap of tolerance keeps rounding from leaving an arrow at the end. Seven slots are 770
    // + 60 = 830 wide; in a view of 590 the right arrow goes once scrollH is 235 or more.
    this.btnRight.visible = SLOT * length + GAP * (length - 1) - width - scrollH > GAP / 2;
  }

  private turn(by: number): void {
    // During a turn the old target counts on, so quick taps add up. At rest the position is read
    // anew: a scrollH of 130 rounds to step 1.
    if (!this.isTurning) this.steps = Math.round(this.slThing.scrollH / STEP); // a finger may have moved it
    this.isTurning = true;
    // The padding keeps the upper bound from falling below 0. With seven slots it is 2, a scrollH
    // of 240.
    this.steps = clamp(this.steps + by, 0, this.slots.length - IN_VIEW);
    // The former tween goes together with its closing call, so isTurning stays true until the last
    // turn has ended.
    removeTweens(this.slThing);
    tween(this.slThing)
      .to({ scrollH: STEP * this.steps }, STEP_MS)
      .call(() => {
        this.isTurning = false;
        this.showArrows();
      });
  }
}
