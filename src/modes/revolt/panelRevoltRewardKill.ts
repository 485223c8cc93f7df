/** @namespace revolt */
import { kuser } from '#framework/kuser';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { nextKills, rowsOf } from './records.ts';
import { CLAIMED, NOT_YET } from './rewardRows.ts';

/** What everybody gets for those who have fallen, one reward after the other. */
export class PanelRevoltRewardKill extends panel('PanelRevoltRewardKill', { excludeKey: 'PanelRevoltRewardKill' }) {
  /**
   * False from a claim until its answer, so that a second tap doesn't claim the same reward again.
   */
  private mayClaim = true;

  override onCreate(): void {
    const { upKillRewardArr } = kuser.revoltManger;
    this.lsData.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsData);
    tap(this.bnGet, () => this.claim());
    tap(this.bnClose, () => this.close());
    this.bindWithFunc(upKillRewardArr, (waiting) => this.showReward(waiting));
    this.setNum();
  }

  /**
   * Takes only the first waiting id. When it is claimed and the source changes, the next one moves
   * up.
   */
  private showReward([first]: readonly number[]): void {
    const { bossData, dsKillReward } = kuser.revoltManger;
    if (!bossData) return;
    const done = dsKillReward.value;
    const isWaiting = first !== undefined;
    const rows = rowsOf('revoltReward2', bossData.gid);
    // With nothing waiting, the next goal is shown instead. For rows 1 to 3 and 1 and 2 done, that
    // is row 3.
    const row = isWaiting ? rows.find(({ id }) => id === first) : nextKills(bossData.gid, done);
    this.bnGet.visible = isWaiting;
    this.imState.visible = !isWaiting;
    // A done row appears here only when no later one is left: with 1, 2 and 3 done, row 3 stays
    // and is marked as claimed.
    this.imState.source = row && done.includes(row.id) ? CLAIMED : NOT_YET;
    this.lsData.data = row?.reward ?? [];
  }

  private setNum(): void {
    this.lbNum.text = kuser.revoltManger.killsText;
  }

  private claim(): void {
    const { revoltManger } = kuser;
    const [first] = revoltManger.upKillRewardArr.value;
    if (!this.mayClaim || first === undefined) return;
    this.mayClaim = false;
    revoltManger.getRewardKill(first, () => {
      this.mayClaim = true;
      // The flag is freed in any case, but the label is written only while the panel still stands.
      if (!this.destroyed) this.setNum();
    });
  }
}
