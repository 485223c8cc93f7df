/** Other players in the rows of a mode, whose records may come late. */
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import { dbUserBasic } from '#player/records/playerRecords';
import type { WidgetUserHead } from '#ui/heads/widgetUserHead';
import { getPower, shortName } from '#ui/rows/players';

interface RivalRow {
  readonly data: { uid: string };
  readonly destroyed: boolean;
  readonly lbName: Label;
  readonly blPower: Label;
  readonly widgetAvatar: WidgetUserHead;
}

const ANY_AGE = -1;

/** What is known of him at once, and all of it when his record has come, unless the row shows somebody else by then. */
export function showRival(row: RivalRow): void {
  const { uid } = row.data;
  const show = () => {
    if (row.destroyed || row.data?.uid !== uid) return;
    const user = dbUserBasic.get(uid);
    row.lbName.text = shortName(user.nickName);
    row.widgetAvatar.setUserBasic(user);
    row.blPower.text = str('embattlePower', num2str(getPower(user)));
  };
  show();
  dbUserBasic.request([uid], ANY_AGE, show);
}

/** His heroes, unless he is the player himself. */
export function showTeamOf(uid: string): void {
  if (uid !== kuser.remote.data.userId) showOthersEmbattle(uid);
}
