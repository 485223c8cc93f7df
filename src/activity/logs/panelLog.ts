/**
 * Logs of draws and finds.
 *
 * @namespace campaign
 */
import type { List } from '#engine/lists/list';
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { time2date } from '#framework/time/dates';
import { fetchLog, type ServerLog } from '#ui/common/serverLog';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { NoopActivity } from '../model/activity.ts';
import {
  type DrawLog,
  type GlobalLog,
  IrActivityLogItem,
  IrRecruitActivityLogItem,
  LogItem,
  tellWon,
} from './logItems.ts';
import { withDates } from './logRows.ts';

const SKIN = 'PanelRecruitActivityLog';

function fill(view: { currentState: string; lsCom: List }, lines: readonly object[]): void {
  view.currentState = lines.length ? 'normal' : 'empty';
  view.lsCom.data = lines;
}

/** What an activity has given today. */
export class PanelActivityLog extends panel(SKIN, { zOrder: Z.FLOAT, tapOutsideClose: true }) {
  constructor(private readonly activity: Pick<NoopActivity, 'clientType' | 'getLogs'>) {
    super();
  }

  override onCreate(): void {
    this.lsCom.itemRenderer = IrActivityLogItem;
    const { clientType: type } = this.activity;
    this.activity.getLogs((logs) => {
      const today = (logs as readonly DrawLog[]).filter(({ time }) => time2date(time) === time2date());
      fill(this, withDates(today.map((log) => ({ ...log, type }))));
    });
  }
}

/** A game whose log can be read. `recruitId` of its settings chooses the words: a pool, or a word of its own. */
export interface LogSource {
  readonly cdata: { readonly customCfg?: { readonly recruitId?: unknown } };
  doGetLog(id: unknown, done: (entries: readonly DrawLog[] | Readonly<Record<string, DrawLog>>) => unknown): unknown;
}

/** There is no thing to tell of when its row has gone. */
const isKnown = ({ cid, itemName, special }: DrawLog): boolean =>
  !!itemName || !!special || !!table.get('item', cid, null);

/** Who was lucky today in a game of luck. */
export class PanelRecruitActivityLog extends panel(SKIN, { zOrder: Z.FLOAT, tapOutsideClose: true }) {
  constructor(private readonly source: LogSource) {
    super();
  }

  override onCreate(): void {
    const id = this.source.cdata.customCfg?.recruitId;
    const wording = String(table.getFrom<{ type: number }>('recruit', null, String(id))?.type ?? id);
    this.lsCom.itemRenderer = IrRecruitActivityLogItem;
    this.lbTitle.text = str('lbCorpsChatName');
    this.source.doGetLog(id, (entries) => {
      const today = Object.values(entries).filter((entry) => time2date(entry.time) === time2date() && isKnown(entry));
      fill(this, withDates(today.map((entry) => ({ ...entry, wording }))));
    });
  }
}

const entriesOf = (log: ServerLog): GlobalLog[] =>
  Object.entries(log).map(([time, entry]) => ({ ...(entry as GlobalLog), time: Number(time) }));

/** What all players of the realm have found. */
export class PanelLog extends panel(SKIN, { zOrder: Z.FLOAT }) {
  constructor(
    private readonly logKey: string,
    private readonly strKey: string,
    private readonly title = str('lbCorpsChatName'),
  ) {
    super();
  }

  override onCreate(): void {
    this.lsCom.itemRenderer = LogItem;
    this.lbTitle.text = this.title;
    const { strKey } = this;
    fetchLog(this.logKey, (log) => fill(this, withDates(entriesOf(log).map((entry) => ({ ...entry, strKey })))));
  }
}

export const LOG_STR = 'LuckDrawLog';

/** The newest find; its button opens the whole log. */
export class LogComEntry extends widget('LogComEntry') {
  logKey = '';
  strKey = '';
  title = str('lbCorpsChatName');

  constructor() {
    super();
    this.lbLog.text = '';
    tap(this.bnLog, () => director.scene.push(new PanelLog(this.logKey, this.strKey, this.title)));
  }

  /** A skin may have said which log it is. */
  protected override skinned(): void {
    if (this.logKey) this.getLog();
  }

  initData(logKey: string, strKey: string, title = str('lbCorpsChatName')): void {
    Object.assign(this, { logKey, strKey, title });
    this.getLog();
  }

  getLog(): void {
    fetchLog(this.logKey, (log) => {
      const [newest] = entriesOf(log).sort((a, b) => b.time - a.time);
      if (newest && table.get('str', LOG_STR, null)) str_t(this.lbLog, LOG_STR, ...tellWon(newest));
    });
  }
}
