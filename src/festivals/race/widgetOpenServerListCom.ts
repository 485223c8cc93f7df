/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import type { Box } from '#engine/display/box';
import type { List } from '#engine/lists/list';
import { widget } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { entryValue, fillRewards } from './rankRewards.ts';

/**
 * A list with one's own place below it.
 *
 * @namespace global
 */
export class WidgetOpenServerListCom extends widget('WidgetOpenServerListCom') {
  /**
   * Starts with the rule button hidden and both texts blank, so nothing stale shows before a board
   * answers, or if none does. A subclass that has a rule shows the button again after super.
   */
  constructor(protected readonly activity: Activity) {
    super();
    this.bnRule.visible = false;
    this.lbCount.text = '';
    this.lbMine.text = '';
  }
}

/**
 * Only these parts are needed, so a whole page and a single row of the camp war can both be passed
 * to showBoard.
 */
type BoardParts = Box & { readonly ls: List; readonly lbCount: Label; readonly lbMine: Label };

/** Shows what is known of a board, and then what the server says. The rows keep it, whoever looks at them next. */
export function showBoard(part: BoardParts, board: string): void {
  const data = kuser.openServerRankManage.getOpenRankData(board);
  if (!data) return;
  part.ls.data = data.rewards;
  kuser.openServerRankManage.requestBoard(board, ({ topLadders, myLadders: [mine] }) => {
    // The rows are shared by whoever shows this board, so they are filled even when the part that
    // asked is already gone. Only the labels and the list below depend on it.
    fillRewards(data.row, data.rewards, topLadders, mine);
    if (part.destroyed) return;
    const { actionText, limitFormat } = data.row.customCfg ?? {};
    const own = mine && ownValue(mine, !!limitFormat);
    part.lbCount.text = actionText && mine ? str(actionText, own) : '';
    part.lbMine.text = str('lbGlobalRank', mine?.pos ?? 0);
    // The rows were changed in place, so the list is given a new array rather than the one it
    // already holds.
    part.ls.data = [...data.rewards];
  });
}

function ownValue(mine: Parameters<typeof entryValue>[0], isShare: boolean): unknown {
  const value = entryValue(mine);
  if (isShare) return toPercent(Number(value));
  // A power is shortened; a score or a plain value is passed on as it is.
  return typeof mine.val === 'object' && mine.val.power ? num2str(mine.val.power) : value;
}
