/** @namespace corps */
import type { List } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { isSameDay } from '#framework/time/calendar';
import { time2minute2 } from '#framework/time/dates';
import { timedate2 } from '#framework/time/dateTexts';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { type GuildEvent, TYPE_OPTION } from './records.ts';

/** What has happened in the guild, the newest on top. */
export class PanelCorpsLog extends panel('PanelCorpsLog', { zOrder: Z.FRONT }) {
  override onCreate(): void {
    const { ownId } = kuser.corps;
    this.lsCom.itemRenderer = WidgetCorpsLog;
    // Without a guild there is nothing to ask for, and the list stays empty.
    if (!ownId) return;
    // The default covers both a guild that was not found and one that came without a log. The
    // events are stored oldest first, and reversing a copy leaves the given array in its order.
    const show = (log: readonly GuildEvent[] = []) => {
      if (!this.destroyed) this.lsCom.data = log.toReversed();
    };
    kuser.corps.queryCorps(ownId, ([guild]) => show(guild?.log), TYPE_OPTION, 'log');
  }
}

/**
 * The first of a day has its date above it.
 *
 * @namespace global
 */
export class WidgetCorpsLog extends row<GuildEvent>()('WidgetCorpsLog') {
  override dataChanged(): void {
    const { id, time, args } = this.data;
    // The list runs from new to old, so the row above holds the newer event. The top row has none
    // and gets a date; of three events on one day, only the uppermost shows it.
    const newer = (this.parent as List | null)?.items[this.itemIndex - 1] as GuildEvent | undefined;
    this.gpDate.showing = !newer || !isSameDay(newer.time, time);
    this.lbDate.text = timedate2(time);
    this.lbTime.text = time2minute2(time);
    const event = table.get('corpsLog', id, null);
    if (event) str_ts(this.lbTx, null, event.text, ...args);
  }
}
