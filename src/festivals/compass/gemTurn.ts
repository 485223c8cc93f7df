/**
 * A lodestone spoon turns over eight gifts. One compass is a page of the events, the other opens alone and has free turns.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { above } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { lasting } from '#player/lasting';
import { PanelGemTurn } from './panelGemTurn.ts';
import type { CompassRecord } from './records.ts';
import { TabHolidayGemTurnNew } from './tabHolidayGemTurnNew.ts';

const oneFor = (count: DataSource<number>): AnySource =>
  lasting(new Translate<number, number>(count, (count) => Number(count > 0))) as AnySource;

type Logs = readonly object[];

export class GemTurn extends NoopActivity {
  constructor(id: number) {
    super(id);
    this.setUp(oneFor(this.dsCount));
  }

  get dsCount(): DataSource<number> {
    return above.inventory.getItemClass(def.ITEM_GEMROULETTECOUNT).cntSrc;
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new PanelGemTurn(this)));
  }

  override getLogs(callback: (logs: Logs) => unknown): void {
    this.requestOnce({ act: 'queryLogs' }, ({ code, logs }) => code || callback(logs as Logs));
  }
}

/** Above what lies at the foot of the screen. */
const BACK_BAR = -1;

export class GemTurnNew extends NoopActivity {
  /** free turns that are left, and tickets */
  readonly dsCount: DataSource<number>;

  constructor(id: number) {
    super(id);
    const { freeTimes: free = 0 } = this.cdata.customCfg ?? {};
    const sources = {
      held: above.inventory.getItemClass(this.costId).cntSrc,
      record: this.source<CompassRecord>('record', {}),
    };
    this.dsCount = lasting(
      new Compose<number, typeof sources>(sources, ({ held, record: { freeTimes: used = 0 } }) => free - used + held),
    );
    this.setUp(oneFor(this.dsCount));
  }

  get costId(): number {
    return this.cdata.customCfg?.costId ?? 0;
  }

  override onOpenPanel(): void {
    const view = new PanelCampainEmpty(new TabHolidayGemTurnNew(this), BACK_BAR);
    view.setTitle(this.cdata.clientRes?.[0] ?? '');
    director.scene.push(view);
  }

  override getLogs(callback: (logs: Logs) => unknown): void {
    this.requestOnce({ act: 'history' }, ({ code, history }) => code || callback(history as Logs));
  }
}
