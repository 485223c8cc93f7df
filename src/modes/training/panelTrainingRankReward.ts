/** @namespace ktrain */
import { kuser } from '#framework/kuser';
import { str, str_t } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import type { Ladder } from '#player/boards/leaderBoard';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { type LadderKind, prizeAt, prizesOf } from './ladders.ts';
import { WidgetRunicRobRankRewardItem } from './widgetRunicRobRankRewardItem.ts';

/**
 * What the places of a ladder bring when the season ends, the player's own above all others. On a short screen it shrinks:
 * as wide as the screen it would have its way out behind the head bar.
 */
export class PanelTrainingRankReward extends panel('PanelRunicRobRankReward', { scaleMode: ScaleMode.SCALE }) {
  constructor(
    private readonly season: number,
    private readonly type: LadderKind,
  ) {
    super();
  }

  override onCreate(): void {
    const { season, type, lsData, lsReward } = this;
    const prizes = prizesOf(season, type);
    const board = kuser.training.leadBoards[type];
    tap(this.bnClose, () => this.close());
    str_t(this.lbTips, 'lbRobRankRewardTips');
    this.lbMyRank.text = this.lbMyScore.text = '';
    lsData.itemRenderer = WidgetRunicRobRankRewardItem;
    lsData.data = prizes;
    lsReward.itemRenderer = WidgetItemExReward2;
    nameItems(lsReward);
    board.request(0, () => {
      if (this.destroyed) return;
      const own = board.queryLadder(kuser.remote.data.userId);
      this.setMyRank(own);
      lsReward.data = prizeAt(prizes, own?.pos ?? 0)?.fixReward ?? [];
    });
  }

  setMyRank(entry?: Ladder): void {
    this.lbMyRank.text = entry ? `${entry.pos}` : str('revoltRankNot');
    this.lbMyScore.text = num2str(Number(entry?.val ?? 0));
  }
}
