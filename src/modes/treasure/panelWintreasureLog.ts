/** @namespace wintreasure */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { dbUserBasic } from '#player/records/playerRecords';
import { panel } from '#ui/panel';
import { getItemRendererBg } from '#ui/pictures/listImages';
import { getAvatarSource, getSubNameSource } from '#ui/pictures/playerImages';
import { getPower } from '#ui/rows/players';
import { tap } from '#ui/tap';
import './records.ts';

interface Fight {
  /** of the opponent */
  uid: string;
  rid: number;
  ts: number;
  isWin: boolean;
}

/** seconds */
const FRESH = 120;

/** The player's fights for treasures, the newest first. */
export class PanelWintreasureLog extends panel('PanelWintreasureLog', { excludeKey: def.EXCLUDE_PANEL }) {
  override onCreate(): void {
    // A player without a history gets an empty object, which ends as an empty list and shows
    // lbTips instead of rows.
    const fights = Object.values(kuser.remote.fetch('bt4Treasure.history', {}))
      .map(({ uid, rid, ts, win }): Fight => ({ uid, rid, ts, isWin: !!win }))
      .sort((a, b) => b.ts - a.ts);
    this.lbTips.visible = !fights.length;
    this.lsLog.itemRenderer = WidgetWintreasureLog;
    this.lsLog.data = fights;
    tap(this.bnClose, () => this.close());
  }
}

export class WidgetWintreasureLog extends row<Fight>()('WidgetWintreasureLog') {
  /**
   * A row can be given another fight later, so whatever belongs to the former opponent is blanked
   * before the new record is asked for. Otherwise his name and picture would stand beside the new
   * result until the answer comes.
   */
  override dataChanged(): void {
    const { uid, isWin } = this.data;
    this.imBg.source = getItemRendererBg(this.itemIndex);
    this.imResultBg.source = isWin ? 'atk_win_png' : 'atk_lose_png';
    this.lbName.text = this.lbLevel.text = this.lbPower.text = '';
    this.imAvatar.source = this.imSubName.source = undefined;
    // The callback keeps the uid of this call, not this.data.uid, which may have changed by the
    // time it runs.
    dbUserBasic.request([uid], FRESH, () => this.showOpponent(uid));
  }

  /** The answer may come late: the row shows somebody else by then. */
  private showOpponent(uid: string): void {
    const user = dbUserBasic.get(uid, false);
    // Three things stop the filling: no record, a destroyed row, or a row that has moved on. If it
    // asked for '8' and now holds '9', the answer for '8' changes nothing.
    if (!user || this.destroyed || this.data?.uid !== uid) return;
    this.lbName.text = user.nickName ?? '';
    this.imAvatar.source = getAvatarSource(user);
    // An empty result becomes undefined, the value that also clears the picture in dataChanged.
    this.imSubName.source = getSubNameSource(user) || undefined;
    this.lbLevel.text = `${user.level}`;
    this.lbPower.text = str('embattlePower', num2str(getPower(user)));
  }
}
