/** @namespace battlefield */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { network } from '#net/network';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { shortName } from '#ui/rows/players';
import { actOf, fetchCards } from './names.ts';
import type { LogEntry } from './records.ts';

/**
 * Requests the war log while the panel is being constructed and lists its entries by time. The
 * reply is a dictionary keyed by timestamp, which showLog() turns into rows carrying the act's id.
 * Each row fetches the cards of those involved and builds its sentence once they are there.
 */
interface LogRow extends LogEntry {
  ts: number;
  actid: number;
  isBlue: boolean;
}

/** What has happened in the war, the newest on top. */
export class PanelBattlefieldLog extends panel('PanelBattlefieldLog', { bottom: 0 }) {
  constructor(
    private readonly actid: number,
    private readonly isBlue: boolean,
  ) {
    super();
    this.ls.itemRenderer = IrBattlefieldLog;
    network.request(route.claimActivity, { actId: actid, args: 'warQueryLog' }, ({ code, logDict }) => {
      // On an error code the list is left without data; a successful reply without a log gives an
      // empty list.
      if (!code && !this.destroyed) this.showLog(logDict as Record<string, LogEntry> | undefined);
    });
  }

  showLog(log: Record<string, LogEntry> = {}): void {
    const { actid, isBlue } = this;
    // Object keys are strings, so the time becomes a number before sorting: keys 100 and 250 put
    // 250 first.
    const rows = Object.entries(log).map(([ts, entry]): LogRow => ({ ...entry, ts: Number(ts), actid, isBlue }));
    this.ls.data = rows.sort((a, b) => b.ts - a.ts);
  }
}

/** @namespace global */
export class IrBattlefieldLog extends row<LogRow>()('IrBattlefieldLog') {
  override dataChanged(): void {
    const { data, lb } = this;
    const { atkUid, defUid, actid } = data;
    lb.text = '';
    // Without a defUid only one card is requested, defender stays undefined, and the sentence
    // without a defender is chosen.
    fetchCards(defUid ? [atkUid, defUid] : [atkUid], -1, ([attacker, defender]) => {
      if (this.data !== data || this.destroyed) return;
      const name = actOf(actid)?.getUserName(attacker) ?? '';
      lb.text = defender
        ? str('lbBattlefieldLog2', name, data.row, data.col, shortName(defender.nickName))
        : str('lbBattlefieldLog1', name, data.row, data.col);
    });
  }
}
