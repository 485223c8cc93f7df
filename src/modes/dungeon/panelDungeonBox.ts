/** @namespace dungeon */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { showRewards } from '#ui/common/showRewards';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';

/** What lies in the chest of a first victory. */
export class PanelDungeonBox extends panel('PanelDungeonBox', { zOrder: Z.FRONT, scaleMode: ScaleMode.FIT_DESIGN }) {
  /**
   * The kind and its grade together name one chest, in the table as well as in the player's
   * record.
   */
  constructor(
    private readonly typeId: number,
    private readonly grade: number,
  ) {
    super();
  }

  override onCreate(): void {
    const { typeId, grade } = this;
    // A kind or grade without a record counts as not taken, so the panel also opens for grades
    // never fought.
    const isTaken = !!kuser.dailyDungeon.dungeonRecord.value[typeId]?.recordData?.[grade]?.isFirstClaim;
    showRewards(this.lsReward, table.getFromGroup('dailyDungeon', typeId, grade).firstReward);
    // One of the two pictures is shown, never both.
    this.imClaimed.visible = isTaken;
    this.imNoClaim.visible = !isTaken;
    tap(this.bnClose, () => this.close());
  }
}
