/** @namespace campaign */
import type { StageRow } from '#activity/fights/fightActivity';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import { director } from '#framework/director';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { WidgetCountryTraining } from './widgetCountryTraining.ts';

export interface CampStage extends StageRow {
  army: number;
  /** who is won there */
  hid: number;
  /** the faction */
  country: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by `data` of the activity, faction and stage */
    countryTraining: Record<string, CampStage>;
  }
}

/** Each faction has a camp with a ladder of its own. Whoever logs in is reminded of all of them. */
export class CountryTraining extends NoopActivity {
  /** by faction: 1 until its ladder was looked at */
  readonly upCountrys: Record<string, DataSource<number>>;

  constructor(id: number) {
    super(id);
    const camps = Object.keys(table.getGroup('countryTraining', this.cdata.data ?? 0) ?? {});
    this.upCountrys = Object.fromEntries(camps.map((country) => [country, new DataSource(1)]));
    const sources = { open: this.open, unread: this.upCountrys };
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, unread }) =>
          Number(!!open && Object.values(unread).some(Boolean)),
        ),
      ) as AnySource,
    );
  }

  setRead(country: number | string): void {
    this.upCountrys[country].value = 0;
  }

  /** `tab` counts the factions from 0. */
  override onOpenPanel(tab = 0): void {
    director.scene.push(new PanelCampainEmpty(new WidgetCountryTraining(this, tab)));
  }
}
