/** @namespace campaign */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { time2date } from '#framework/time/dates';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting, lastingWatch } from '#player/lasting';
import { PanelHeroesCome2 } from './panelHeroesCome2.ts';

/** A ladder. Its dot comes back on each day, until the player has opened the ladder's own page. */
export class HeroComeAct extends NoopActivity {
  /**
   * 1 while today's visit is still due, 0 after it. It is the source of the activity's dot.
   */
  readonly upDay = new DataSource(0);
  /** every stage is behind him */
  readonly dsAllClear: DataSource<number>;

  constructor(id: number) {
    super(id);
    lastingWatch(kuser.dsOpenDay, () => {
      // The key holds the date of the last visit: today's date gives 0, another date or none gives
      // 1.
      this.upDay.value = Number(kuser.localData.get(this.readKey, '') !== time2date());
    });
    this.setUp(this.upDay as AnySource);
    // The recorded stage is the next one to fight, so with stages 1 to 7 it must reach 8 to be
    // clear. The 0 keeps Math.max from giving -Infinity when the ladder has no rows.
    const last = Math.max(0, ...Object.values(table.getGroup('heroesComeStage', id) ?? {}).map(({ stage }) => stage));
    const sources = { open: this.open, stage: this.source('record.stage', 1) };
    this.dsAllClear = lasting(
      new Compose<number, typeof sources>(sources, ({ open, stage }) => Number(!!open && stage > last)),
    );
  }

  private get readKey(): string {
    return `activity_read_${this.id}`;
  }

  override onOpenPanel(): void {
    // The value puts the dot out at once; the stored date keeps it out when the watch above runs
    // again on the same day.
    this.upDay.value = 0;
    kuser.localData.set(this.readKey, time2date());
    director.scene.push(new PanelCampainEmpty(new PanelHeroesCome2(this.id)));
  }
}
