/** @namespace campaign */
import { offersOf } from '#activity/offers/offers';
import type { ItemTap } from '#engine/lists/list';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemExMask } from '#items/cells/namedCells';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { HoverItem, hoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { type MarkRecord, marksOf } from './records.ts';
import { WidgetSixMarkCharge, WidgetSixMarkReward } from './widgets.ts';

const groupOf = (activity: number): number => kuser.remote.fetch<string>(`activity.${activity}.data`, 0) as number;
const recordOf = (activity: number): DataSource<MarkRecord> =>
  kuser.remote.source<string>(`activity.${activity}.record`, {}) as DataSource<MarkRecord>;

/** What is in the globe, and how likely each is. */
export class PanelSixMarkReward extends panel('PanelSixMarkReward') {
  constructor(private readonly activity: number) {
    super();
  }

  override onCreate(): void {
    const group = groupOf(this.activity);
    const marks = marksOf(group);
    // The sum runs over all levels, so each percentage is a share of the whole globe and not of
    // its own list. Weights of 1 and 3 give 25 and 75.
    const all = marks.reduce((sum, { chance }) => sum + chance, 0);
    const { rewardClaim = {} } = recordOf(this.activity).value;
    // The thing shown for a mark is its first reward; 0 stands in when the mark or its reward is
    // not found.
    const firstOf = (rid: number) => marks.find(({ id }) => id === rid)?.rewards[0]?.[0] ?? 0;
    tap(this.btnClose, () => this.close());
    // The place in this array is the level less one, so the order of the lists must follow the
    // levels.
    for (const [i, list] of [this.lsSSuper, this.lsSuper, this.lsLucky].entries()) {
      list.itemRenderer = WidgetItemExMask;
      // State 1 is still to be won, 2 is drawn. Null and undefined alone count as not drawn; a
      // stored 0 or false would count as drawn.
      list.data = marks
        .filter(({ level }) => level === i + 1)
        .map(({ id, chance }) => ({
          ...{ actId: group, rid: id, percent: (chance / all) * 100 },
          state: (rewardClaim[id] ?? null) === null ? 1 : 2,
        }));
      // The renderer is handed on as what the tip belongs to. The first list shows it through
      // hoverItem, the other two through setHover.
      itemTap(list, ({ item, itemRenderer }: ItemTap<{ rid: number }>) => {
        const thing = firstOf(item.rid);
        if (i) setHover(itemRenderer, new HoverItem(thing));
        else hoverItem(itemRenderer, thing);
      });
    }
  }
}

type Mode = 'recharge' | 'reward';

/** What recharging brings besides; or the marks, as a list. */
export class PanelSixMarkCharge extends panel('PanelSixMarkCharge') {
  constructor(
    private readonly activity: number,
    private readonly mode: Mode,
  ) {
    super();
  }

  override onCreate(): void {
    const isPool = this.mode === 'reward';
    tap(this.btnClose, () => this.close());
    this.lbTitle.text = isPool ? getCStr('lbRewardList', '奖励列表') : getCStr('lbAchieve', '获取');
    this.gpText.visible = !isPool;
    // The mode picks the renderer here and the rows below; the two must match, as milestones carry
    // aId and marks don't.
    this.lsItem.itemRenderer = isPool ? WidgetSixMarkReward : WidgetSixMarkCharge;
    // Makes the rows anew from each record, so a claim moves its row while the panel is open.
    this.bindWithFunc(recordOf(this.activity), (record) => {
      const rows = isPool ? this.pool(record) : this.milestones(record);
      // Lower states come first, and rows of the same state keep their order, since the sort is
      // stable. Both sources return a new array, so sorting in place harms no table.
      this.lsItem.data = rows.sort((a, b) => a.state - b.state);
    });
  }

  private pool({ rewardClaim = {} }: MarkRecord) {
    const actId = groupOf(this.activity);
    // The states are those of the globe's lists: 1 still to be won, 2 drawn. The sort thus puts
    // the drawn marks last.
    return marksOf(actId).map(({ id: rid }) => ({ actId, rid, state: (rewardClaim[rid] ?? null) === null ? 1 : 2 }));
  }

  /**
   * State 1 can be claimed, 2 is not reached, 3 is claimed. The sum itself is enough: with a count
   * of 30, a charge of 30 gives 1 and a charge of 31 gives 2. A milestone without a charge counts
   * as 0 and is open from the start.
   */
  private milestones({ count = 0, rechargeClaim = {} }: MarkRecord) {
    const { activity: aId } = this;
    const actId = groupOf(aId);
    return offersOf(actId).map(({ id: rid, charge = 0 }) => {
      const isOpen = (rechargeClaim[rid] ?? null) === null;
      return { aId, actId, rid, state: isOpen ? (charge <= count ? 1 : 2) : 3 };
    });
  }
}
