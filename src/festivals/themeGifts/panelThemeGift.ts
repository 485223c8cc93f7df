/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import type { List } from '#engine/lists/list';
import { widget } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { findAncestor, spanPage } from '#ui/placing';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { IrThemeGift } from './irThemeGift.ts';
import { endOf, Sort, type ThemeRecord } from './records.ts';

const OVER = 21851;

/** Where the gifts lie: great ones on painted screens, the others in drawers below them. */
interface Stand {
  readonly ls1: List;
  readonly ls2: List;
  readonly lbTime: Label;
}

/**
 * Whatever keeps the timer: the hub page hands over its ViewAgent, the panel that stands alone
 * hands over itself.
 */
interface Owner {
  setInterval(call: () => unknown, self: unknown, delay: number): number;
  clearInterval(timer: number | undefined): void;
}

/** Shows what an activity offers today, until the first of it is over. */
class Offer {
  private timer?: number;
  private end = 0;

  constructor(
    private readonly stand: Stand,
    private readonly owner: Owner,
    private readonly leave: () => unknown,
  ) {
    stand.ls1.itemRenderer = stand.ls2.itemRenderer = IrThemeGift;
  }

  show(activity: Activity | undefined): void {
    const { day = 1, claim = {} } = activity?.fetch<ThemeRecord>('record', {}) ?? {};
    // The keys of the claim are ids of rows in the group of the activity. An id without a row adds
    // nothing to the list.
    const gifts = Object.keys(claim).flatMap(
      (id) => table.getFromGroup('themeGift', activity?.id ?? 0, id, null) ?? [],
    );
    this.stand.ls1.data = gifts.filter(({ sort }) => sort === Sort.screen);
    this.stand.ls2.data = gifts.filter(({ sort }) => sort === Sort.drawer);
    // With nothing on sale today, or no activity at all, the end is 0. The first tick then finds
    // the time over and leaves.
    this.end = endOf(gifts, day);
    // show() can be called again with another activity; the former timer would go on beside the
    // new one.
    this.owner.clearInterval(this.timer);
    this.timer = this.owner.setInterval(this.tick, this, OneSecond);
    // The first tick fills the label without a second's wait. It comes after the timer is set,
    // because it may have to stop that very timer.
    this.tick();
  }

  private tick(): void {
    const rest = this.end - getServerTime();
    if (rest >= 0) {
      this.stand.lbTime.text = str('lbActivityShowTime', duration2hhmmss(rest, 1));
      return;
    }
    // The timer is stopped before leaving, so the message is not shown again a second later.
    this.owner.clearInterval(this.timer);
    showMessage(OVER);
    this.leave();
  }
}

/** A page of a hub, which closes when nothing is offered. */
export class PanelThemeGift extends widget('PanelThemeGift') {
  private readonly agent = new ViewAgent(this);
  /**
   * The ancestor is looked for when the time is over, not here, as the widget has no parent yet
   * while its fields are set. Outside of any View nothing is closed.
   */
  private readonly offer = new Offer(this, this.agent, () => findAncestor(this, View)?.close());

  onCreate(): void {
    spanPage(this.gp);
  }

  /**
   * Called without an activity it offers nothing, which ends in the message and the closing of the
   * view around it.
   */
  setAct(activity?: Activity): void {
    this.offer.show(activity);
  }
}

export class PanelThemeGiftAlone extends panel('PanelThemeGiftAlone', { bottom: 0 }) {
  private readonly offer = new Offer(this, this, () => this.close());

  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    this.offer.show(this.activity);
  }
}
