/**
 * Lines of what players have won.
 *
 * @namespace global
 */
import { row } from '#engine/skins/skinned';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { time2minute2 } from '#framework/time/dates';
import { isDate, type LogLine } from './logRows.ts';

/** What a family tells of a draw. */
export interface DrawLog {
  time: number;
  nickName: string;
  cid: number;
  num?: number;
  itemName?: string;
  quality?: number;
  /** fills the text in place of name and thing */
  special?: readonly unknown[];
}

export interface DrawLine extends DrawLog {
  /** client type of the activity */
  type: string;
}

/** What the server tells of everybody. */
export interface GlobalLog {
  time: number;
  nickName: string;
  cid: number;
  cnt?: number;
  cost?: number;
}

export interface GlobalLine extends GlobalLog {
  strKey: string;
}

export const tellWon = ({ time, nickName, cid, cnt = 1, cost }: GlobalLog): unknown[] => [
  time2minute2(time),
  nickName,
  { cid, cnt },
  cost,
];

const Line = row<LogLine<DrawLine>>()('WidgetRecruitActivityLogItem');
const GlobalRow = row<LogLine<GlobalLine>>()('WidgetRecruitActivityLogItem');
type Skin = Pick<InstanceType<typeof Line>, 'gpDate' | 'lbDate' | 'goLog' | 'lbLog'>;

/** True when there is more to tell than a date. */
function showDate({ gpDate, lbDate, goLog }: Skin, line: object): boolean {
  gpDate.showing = isDate(line);
  goLog.showing = !isDate(line);
  if (isDate(line)) lbDate.text = line.date;
  return !isDate(line);
}

/** A missing text shows its key. */
function tell({ lbLog }: Skin, key: string, shownKey: string, args: readonly unknown[]): void {
  if (table.get('str', key, null)) str_t(lbLog, key, ...args);
  else lbLog.text = shownKey;
}

const TINT = 0x573e1f;

export class IrActivityLogItem extends Line {
  override dataChanged(): void {
    const line = this.data;
    if (!showDate(this, line) || isDate(line)) return;
    const { type, nickName, cid, num, itemName, quality, special } = line;
    this.lbLog.textColor = TINT;
    const isWhole = (itemName && quality) || (cid && num);
    const args = isWhole ? [nickName, { cid, cnt: num }] : (special ?? [nickName, cid]);
    tell(this, `activityLog${type}`, `[activityLog${type}]`, args);
  }
}

/** What a game of luck tells of today. */
export interface LuckLine extends DrawLog {
  /** of its text */
  wording: string;
}

export class IrRecruitActivityLogItem extends row<LogLine<LuckLine>>()('WidgetRecruitActivityLogItem') {
  override dataChanged(): void {
    const line = this.data;
    if (!showDate(this, line) || isDate(line)) return;
    const { wording, nickName, cid, itemName, quality, special } = line;
    this.lbLog.textColor = TINT;
    const args = itemName && quality ? [nickName, `${itemName},${quality},2`] : (special ?? [nickName, cid]);
    tell(this, `recruitActivityLogText${wording}`, `[recruitActivityLog${wording}]`, args);
  }
}

export class LogItem extends GlobalRow {
  override dataChanged(): void {
    const line = this.data;
    if (showDate(this, line) && !isDate(line)) tell(this, line.strKey, line.strKey, tellWon(line));
  }
}
