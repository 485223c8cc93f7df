/** @namespace campaign */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import { director } from '#framework/director';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { isWaiting, type Lantern, type LanternChest, type WheelRecord } from './records.ts';
import { WidgetLanternFestivalTurntable } from './widgetLanternFestivalTurntable.ts';

const SHEETS = ['draws_json'];

/** The wheel of the lantern feast: a free turn a day, and chests for those who turn it often. */
export class LanternFestivalTurntable extends NoopActivity {
  /**
   * Sets up the red dot: 1 while the activity is open and either the free turn waits or a chest
   * does. A record of 35 lit lanterns with `t` set still gives 1 if a chest at 30 is unclaimed.
   */
  constructor(id: number) {
    super(id);
    const sources = { open: this.open, record: this.record };
    const dot = new Compose<number, typeof sources>(sources, ({ open, record }) =>
      Number(!!open && (!record.t || this.chests.some((chest) => isWaiting(chest, record)))),
    );
    this.setUp(lasting(dot) as AnySource);
  }

  /**
   * Without a record this is an empty object, which reads as nothing lit, nothing claimed and a
   * free turn waiting.
   */
  get record(): DataSource<WheelRecord> {
    return this.source<WheelRecord>('record', {});
  }

  get chests(): LanternChest[] {
    return Object.values(table.getGroup('lanternFestivalScore', this.id) ?? {});
  }

  /**
   * `data` may name another group of lanterns; without it the activity's own id is the key. A
   * missing group gives an empty list.
   */
  get lanterns(): Lantern[] {
    return Object.values(table.getGroup('lanternFestivalTurntable', this.cdata.data ?? this.id) ?? {});
  }

  override onOpenPanel(): void {
    fetchAhead(SHEETS);
    director.scene.push(new PanelCampainEmpty(new WidgetLanternFestivalTurntable(this)));
  }
}
