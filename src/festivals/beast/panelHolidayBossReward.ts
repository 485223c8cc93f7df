/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { getRewardByIds } from '#ui/common/rewards';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { HolidayBossManager } from './holidayBossManager.ts';
import { type DamageTier, tiersOf } from './records.ts';

/**
 * The row carries only the id of the activity and looks the activity up whenever it needs it.
 */
interface Tier {
  actId: number;
  cdata: DamageTier;
}

/**
 * Colours of the damage text, by whether the tier's limit is met.
 */
const [REACHED, MISSED] = [0x0f6e2b, 0xb62d0b];
const [CLAIMED, NOT_YET] = ['SDDL-YLQ_png', 'SDDL-WDC_png'];

/** @namespace global */
export class IrHolidayBossReward extends row<Tier>()('IrHolidayBossReward') {
  constructor() {
    super();
    this.lsData.itemRenderer = WidgetItemExReward2Tips;
    // Installed once for each row, so the tier is read at the moment of the tap and not when the
    // row is made.
    tap(this.bnGet, () => {
      const { data } = this;
      // Redraws the row only if it still shows the tier that was asked for. A claimed tier keeps
      // its place for now, as only showTiers sorts the list.
      const update = () => this.data === data && !this.destroyed && this.dataChanged();
      this.activity.requestOnce({ act: 'claimDamage', id: data.cdata.id }, update);
    });
  }

  /**
   * Needs `data`, so it can't be used in the constructor, where the row has no tier yet.
   */
  private get activity(): HolidayBossManager {
    return kuser.activityMan.getActivity(this.data.actId) as HolidayBossManager;
  }

  override dataChanged(): void {
    const { activity, data, imState, bnGet, lbVal } = this;
    const { id, reward } = data.cdata;
    const { damage = 0, damageClaims = {} } = activity.record;
    const limit = activity.bossData?.damageLimits[id] ?? 0;
    const isClaimed = !!damageClaims[id];
    // A claimed tier counts as reached whatever the numbers say.
    const isReached = isClaimed || damage >= limit;
    this.lsData.data = getRewardByIds(reward);
    // Either the button or the picture shows, never both. With a damage of 500, an unclaimed tier
    // of 300 has the button and one of 800 the NOT_YET picture; once the first is claimed, it has
    // the CLAIMED picture.
    bnGet.visible = isReached && !isClaimed;
    imState.visible = !bnGet.visible;
    imState.source = isClaimed ? CLAIMED : NOT_YET;
    lbVal.textColor = isReached ? REACHED : MISSED;
    lbVal.text = str('revoltQuestVal', num2str(damage), num2str(limit));
    this.lbName.text = str('revoltPower3', num2str(limit));
  }
}

/** Gifts for one's own damage. */
export class PanelHolidayBossReward extends panel('PanelHolidayBossReward') {
  constructor(private readonly activity: HolidayBossManager) {
    super();
  }

  override onCreate(): void {
    this.lsData.itemRenderer = IrHolidayBossReward;
    this.showTiers();
    // This request names no tier, unlike that of a row, so the whole list is built anew after it
    // and not just one line.
    tap(this.bnGetQuick, () =>
      this.activity.requestOnce({ act: 'claimDamage' }, () => !this.destroyed && this.showTiers()),
    );
  }

  /** What is claimed lies below. */
  private showTiers(): void {
    const { activity } = this;
    const { damage = 0, damageClaims = {} } = activity.record;
    // 0 or 1, so that the sorting below can subtract them.
    const isClaimed = ({ cdata }: Tier) => Number(!!damageClaims[cdata.id]);
    const tiers = tiersOf(activity).map((cdata): Tier => ({ actId: activity.id, cdata }));
    // Unclaimed tiers come first, and within both halves the lower id. If 1 of the tiers 1, 2 and
    // 3 is claimed, the order is 2, 3, 1. Sorting in place touches no table, since `map` has made
    // a new array.
    this.lsData.data = tiers.sort((a, b) => isClaimed(a) - isClaimed(b) || a.cdata.id - b.cdata.id);
    this.lbMyPower2.text = str('lbGlobalPower1', num2str(damage));
  }
}
