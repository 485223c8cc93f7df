/** @namespace campaign */
import { director } from '#framework/director';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { getRewardByIds } from '#ui/common/rewards';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { HolidayBossManager } from './holidayBossManager.ts';
import { type BossRow, bossesOf } from './records.ts';

/** What everybody gets for a beast that has fallen: of the first one whose gifts still wait, or that still stands. */
function shownBoss(activity: HolidayBossManager): BossRow | undefined {
  const bosses = bossesOf(activity);
  return (
    bosses.find(({ id }) => activity.canClaimKill(id)) ??
    bosses.find(({ id }) => activity.isBossAlive(id)) ??
    bosses.at(-1)
  );
}

/** There is only one of them: the next one takes its place. */
export class PanelHolidayBossKill extends panel('PanelHolidayBossKill', { excludeKey: 'PanelHolidayBossKill' }) {
  constructor(private readonly activity: HolidayBossManager) {
    super();
  }

  override onCreate(): void {
    const { activity, lsData, bnGet } = this;
    const boss = shownBoss(activity);
    if (!boss) return;
    lsData.itemRenderer = WidgetItemExReward2Tips;
    lsData.data = getRewardByIds(boss.killReward);
    this.lbNum.text = `${activity.dsKill.value}/${activity.totalBossNum}`;
    const [isAlive, waits] = [activity.isBossAlive(boss.id), activity.canClaimKill(boss.id)];
    this.imState.visible = isAlive;
    bnGet.visible = waits;
    this.imClaimed.visible = !isAlive && !waits;
    tap(bnGet, () => activity.requestOnce({ act: 'claimKill', id: boss.id }, () => this.goOn()));
  }

  /** Whatever the answer was, what still waits comes by itself. */
  private goOn(): void {
    const { activity } = this;
    if (this.destroyed) return;
    this.close();
    if (bossesOf(activity).some(({ id }) => activity.canClaimKill(id))) {
      director.scene.push(new PanelHolidayBossKill(activity));
    }
  }
}
