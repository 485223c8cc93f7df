/** @namespace global */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import type { LadderEntry } from '#player/boards/records';
import { dbUserBasic } from '#player/records/playerRecords';
import { getPower, shortName } from '#ui/rows/players';

/** seconds */
const FRESH = 600;

/** A place on the board of an abyss, or none. */
export class IrAbyssDungeonRank extends row<LadderEntry | null>()('IrAbyssDungeonRank') {
  override dataChanged(): void {
    const { data } = this;
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.widgetRank.setRank(this.itemIndex + 1);
    this.currentState = data ? 'normal' : 'empty';
    this.lbStage.text = data ? str('lbLayer', data.val) : str('crossbattleNotTopText');
    if (!data) return;
    const { uid } = data;
    this.lbName.text = this.blPower.text = '';
    dbUserBasic.request([uid], FRESH, () => this.showPlayer(uid));
  }

  /** The card may come late: the row shows somebody else by then. */
  private showPlayer(uid: string): void {
    if (this.destroyed || this.data?.uid !== uid) return;
    const card = dbUserBasic.get(uid);
    this.lbName.text = shortName(card.nickName);
    this.blPower.text = num2str(getPower(card));
    this.widgetAvatar.setUserBasic(card);
  }
}
