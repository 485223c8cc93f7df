/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { isNumeric, toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import { NAME_SIZE, WidgetItemExReward3 } from '#items/cells/namedCells';
import type { Ladder } from '#player/boards/leaderBoard';
import '#ui/heads/widgetRankFlag';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { entryValue, type RankReward } from './rankRewards.ts';

const NOBODY = '-';

/** A place: what it takes and brings, and who holds it. */
export class WidgetOpenServerRankItem extends row<RankReward>()('WidgetOpenServerRankItem') {
  override dataChanged(): void {
    const { data, itemIndex } = this;
    // The skin is chosen before any part is filled, since the lines below write into the parts it
    // lays out.
    if (data.battlefield) this.skin = 'IrOpenServerBattlefieldRank';
    this.lsClaim.itemRenderer = WidgetItemExReward3;
    this.lsClaim.data = data.cdata.fixReward.map(([id, count]) => [id, count, 0, Ground.dark, NAME_SIZE]);
    tellOfItems(this.lsClaim);
    this.imBg.source = backgroundOf(data, itemIndex);
    // The row for taking part has no place of its own. It shows the least value to reach and
    // whether the player has reached it, then returns before rank and holder are set.
    const isLast = !!data.cdata.participationaward;
    const text = isLast ? data.lastLimit : data.limitStr;
    this.lbDesc.text = text ? str(text, limitOf(data)) : '';
    if (isLast) {
      this.currentState = data.hasLast ? 'last' : 'lastWait';
      return;
    }
    this.currentState = data.userInfo ? 'user' : 'wait';
    // Rank follows from the position in the list: index 0 is place 1, just as fillRewards puts pos
    // 1 into the first row.
    this.widgetRank1.setRank(itemIndex + 1);
    if (data.userInfo) this.showUser(data.userInfo);
  }

  private showUser(entry: Ladder): void {
    const { user, uid } = entry;
    const { actionText } = this.data;
    const { userId, nickName } = kuser.remote.data;
    // The player's own name is read from his own data instead of the board's entry. An entry
    // without a user shows a dash for both name and value.
    this.lbUser.text = user ? ((uid === userId ? nickName : user.nickName) ?? '') : NOBODY;
    if (!user) this.lbInfo.text = NOBODY;
    else this.lbInfo.text = actionText ? str(actionText, reachedBy(entry, this.data)) : '';
  }
}

function backgroundOf({ battlefield }: RankReward, index: number): string {
  const isOdd = index % 2;
  // Counting starts at 0, so the first row takes UIT01 and the second UIT02, then they alternate.
  if (battlefield) return `KFJS2-FJZC-UIT0${isOdd ? 2 : 1}_png`;
  return isOdd ? 'list_bd_1_png' : 'list_bd_2_png';
}

/**
 * A share is written as a percentage before shortening is considered, so a board with both
 * settings shows percentages.
 */
function limitOf({ limit, limitFormat, num2str: isShort }: RankReward): string {
  if (limitFormat === 'percent') return toPercent(limit);
  return isShort ? num2str(limit) : String(limit);
}

/**
 * The text for what the holder has reached. A power goes first, whatever the format says; then the
 * plain value or score, then the place, and a dash if there is nothing.
 */
function reachedBy(entry: Ladder, { limitFormat, num2str: isShort }: RankReward): number | string {
  const { val, pos } = entry;
  if (typeof val === 'object' && val.power) return num2str(val.power, true);
  const value = entryValue(entry) ?? pos ?? NOBODY;
  // The dash is kept out of the percentage, as Number would turn it into NaN.
  if (limitFormat === 'percent' && value !== NOBODY) return toPercent(Number(value));
  // Only numeric values are shortened; a word stays as it is even when the board asks for short
  // numbers.
  return isShort && isNumeric(value) ? num2str(Number(value)) : value;
}
