/**
 * A festival ends with a ceremony: slips are scratched under a lucky number. It is a tab of the first and of the third kind
 * of hub.
 *
 * @namespace campaign
 */
import type { DrawLog } from '#activity/logs/logItems';
import { HolidayAct } from '#activity/model/groups';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import type { ItemCount } from '#ui/rows/items';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { PanelMonthEndCeremony, TabMonthEndCeremony } from './ceremonyPage.ts';
import type { Tier } from './records.ts';

export class MonthEndCeremonyManager extends HolidayAct {
  constructor(id: number) {
    super(id);
    const [slip, cost] = this.cost;
    const sources = { open: this.open, held: kuser.inventory.getItemClass(slip).cntSrc };
    this.setUp(
      new Compose<number, typeof sources>(sources, ({ open, held }) =>
        Number(!!open && held >= cost),
      ).forever() as AnySource,
    );
  }

  /** What a slip costs. */
  get cost(): ItemCount {
    return [getConst(`actCostId${this.id}`, 0), getConst(`actCostCount${this.id}`, 1)];
  }

  /** The best one first. */
  get tiers(): Tier[] {
    return Object.values(table.getGroup('goodLuck', this.id) ?? {}).sort((a, b) => b.rightCnt - a.rightCnt);
  }

  override getTabClass(): TabClass {
    return PanelMonthEndCeremony;
  }

  override getTabClass3(): TabClass {
    return TabMonthEndCeremony;
  }

  /** The log names tiers. */
  doGetLog(_id: unknown, done: (entries: readonly DrawLog[]) => unknown): void {
    this.requestOnce({ type: 'history' }, ({ code, history }) => {
      if (code) return;
      const { tiers } = this;
      const entries = Object.values((history ?? {}) as Record<string, DrawLog>);
      done(
        entries.flatMap((entry) => {
          const tier = tiers.find(({ id }) => id === entry.cid);
          return tier ? { ...entry, cid: 0, itemName: tier.stage, quality: tier.quality } : [];
        }),
      );
    });
  }
}
