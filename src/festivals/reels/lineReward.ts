/**
 * A gate with three doors, which reels turn behind.
 *
 * @namespace campaign
 */
import type { DrawLog } from '#activity/logs/logItems';
import { Activity } from '#activity/model/activity';
import { director } from '#framework/director';
import { addEventListener, removeEventListener } from '#framework/events';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import type { Announcement } from '#social/banners/records';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { linesOf } from './lines.ts';
import { PanelLineReward } from './panelLineReward.ts';

const ANNOUNCED = 'onBroadCastEvt';
const GREAT = 'actSlotLootBroadcost';
const NOTICE = 'actSlotLootBroadcostPanel';

const SHEETS = ['draws_json'];

/**
 * An unknown item gives an empty name, which `doGetLog` uses to leave such entries out.
 */
const nameOf = (id: unknown): string => table.get('item', Number(id), null)?.name ?? '';

type Notice = readonly [key: string, ...values: unknown[]];

/**
 * The last great prize has two origins, live announcements and the newest log entry. Both are
 * brought into the same form, a text key followed by its values, so the panel can show either
 * without knowing which it was.
 */
export class LineRewardActivity extends Activity {
  /** the last great prize of anybody */
  readonly dsLastBigRewardBroadCast = new DataSource<Notice | null>(null);

  constructor(id: number) {
    super(id);
    // Listening begins with construction, so prizes are noted before the panel has been opened.
    addEventListener(ANNOUNCED, this.onAnnounced, this);
  }

  override onDestroy(): void {
    removeEventListener(ANNOUNCED, this.onAnnounced, this);
    super.onDestroy();
  }

  /** Names, times, the thing, how many, and in which activity. */
  private onAnnounced(entry: Announcement): void {
    const [key, name, double, item, ...rest] = entry;
    // The sixth element is the activity's id; announcements of other activities and plain strings
    // are passed over.
    if (typeof entry === 'string' || key !== GREAT || entry[5] !== this.id) return;
    // The item's id gives way to its name; the count and the activity's id follow unchanged in
    // `rest`.
    this.dsLastBigRewardBroadCast.value = [NOTICE, name, double, nameOf(item), ...rest];
  }

  doGetLog(_id: unknown, done: (entries: readonly DrawLog[]) => unknown): void {
    this.requestOnce({ type: 'history' }, ({ code, history }) => {
      // On an error `done` is not called at all.
      if (code) return;
      const lines = linesOf(this.id);
      const entries = Object.values((history ?? {}) as Record<string, DrawLog>);
      done(
        entries.flatMap((entry) => {
          const { nickName, idx, cid, cnt } = entry;
          const line = lines.find(({ id }) => id === idx);
          // The values stand in the order of an announcement: name, multiplier, item, count. An
          // entry whose line or item is not in the tables is dropped by the empty array.
          return line && nameOf(cid) ? { ...entry, special: [nickName, line.double, nameOf(cid), cnt] } : [];
        }),
      );
    });
  }

  /** Until somebody is announced, the newest one of the log is the last. */
  readLastPrize(): void {
    const { dsLastBigRewardBroadCast: last } = this;
    if (last.value) return;
    this.doGetLog(null, (entries) => {
      // The entries are copied because `sort` works in place.
      const [newest] = [...entries].sort((a, b) => b.time - a.time);
      // Asked a second time, since an announcement may have arrived while the log was under way,
      // and that one is newer.
      if (newest && !last.value) last.value = [NOTICE, ...(newest.special ?? [])];
    });
  }

  override onActive(): void {}
  override onShow(): void {}
  override onDisable(): void {}

  override onOpenPanel(): void {
    if (!this.open.value) return;
    fetchAhead(SHEETS);
    director.scene.push(new PanelLineReward(this));
  }
}
