/** @namespace wintreasure */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import type { Answer, ReplyTo } from '#net/reply';
import { requestEachOnce, requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting } from '#player/lasting';
import { getCurrPrivilege } from '#player/privilege';
import { TimedCounter } from '#ui/common/timedCounter';
import { REFRESH_ID } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    wintreasure: Wintreasure;
  }
}

const MINUTE = 60;
/**
 * Used when the constant for the daily fights is absent.
 */
const FREE_FIGHTS = 10;

/** Victories by shrine, -1 for an empty one. */
type Progress = Record<string, number>;

/** Fights that are left, shrines that wait, and the points for which other rivals come. */
export class Wintreasure {
  /** fights left today */
  readonly upCount: Compose<number>;
  /** fights bought today */
  readonly wintreasureCount: DataSource<number>;
  readonly refreshCount: TimedCounter;
  /**
   * Each shrine's progress taken out of its one-element array: { 2: [-1], 4: [7] } becomes { 2:
   * -1, 4: 7 }.
   */
  readonly questTreasureDs: Translate<Progress>;
  /** -1 for a shrine that waits, else the fights that are worth it */
  readonly upDs: Compose<number>;

  /**
   * The order counts: upDs reads the waiting getter, which needs questTreasureDs, so that source
   * has to be set first.
   */
  constructor() {
    const { remote, inventory, collector } = kuser;
    // The field freeTimes counts fights already fought, which is why it is subtracted below.
    const fights = {
      fought: remote.source('counter.today.battleForTreasure.freeTimes', 0),
      tickets: inventory.getItemClass(def.ITEM_WINTREASURE_TICKET).cntSrc,
    };
    // The daily fights less those fought, plus the tickets: 10 - 4 + 3 = 9. No lower limit is set
    // here; upDs applies one for itself.
    this.upCount = lasting(
      new Compose<number, typeof fights>(
        fights,
        ({ fought, tickets }) => getConst('BT4TREASURE_DAILY_TIMES', FREE_FIGHTS) - fought + tickets,
      ),
    );
    this.wintreasureCount = remote.source('counter.today.bt4Treasure.buyCount', 0);
    this.refreshCount = new TimedCounter(
      inventory.getItemClass(REFRESH_ID).cntSrc,
      remote.source(`timer.itemRecovery_${REFRESH_ID}`, 0),
      MINUTE * getConst('BT4TREASURE_CD_ADV', 1),
      getConst<number | undefined>('BT4TREASURE_COUNT_ADV', undefined),
    );
    // Ties the counter's end to that of the collector.
    collector.byDestroy(() => this.refreshCount.destroy());
    const quests = remote.source('questTreasure', {});
    this.questTreasureDs = lasting(
      new Translate<Progress, typeof quests.value>(quests, (all) =>
        Object.fromEntries(Object.entries(all).map(([id, progress]) => [id, progress[0]])),
      ),
    );
    // The shrines must be listed although the waiting getter reads them too, since a change in
    // them has to bring a new result.
    const news = { left: this.upCount, shrines: this.questTreasureDs };
    this.upDs = lasting(
      new Compose<number, typeof news>(news, ({ left, shrines }) => {
        // A waiting shrine outranks the number of fights.
        if (this.waiting.length) return -1;
        // Fights count only while some shrine is still to be opened: { 2: -1, 4: 1 } with 9 left
        // gives 9, but with all at -1, or none known, the result is 0.
        return Object.values(shrines).some((progress) => progress >= 0) ? Math.max(0, left) : 0;
      }),
    );
  }

  /** Shrines that can be emptied. */
  get waiting(): number[] {
    const progress = this.questTreasureDs.value;
    const rows = Object.values(table.getAll('questTreasure') ?? {});
    // A shrine without progress compares as undefined and drops out, and -1 stays below a positive
    // count, so emptied shrines drop out too.
    return rows.flatMap(({ id, count }) => (progress[id] >= count ? id : []));
  }

  /** Fights that may still be bought today. */
  get purchasesLeft(): number {
    // A privilege without this entry allows no purchases.
    return (getCurrPrivilege().get('bt4TreasureBuyTime') ?? 0) - this.wintreasureCount.value;
  }

  /**
   * Claims for different shrines may follow one another without waiting, as the loop in
   * PanelWintreasureAlert needs, while a repeat for the same id is held back until the first is
   * answered.
   */
  onClaim(id: number, done?: Answer<ReplyTo<typeof route.claimQuestTreasure>>): void {
    requestEachOnce(route.claimQuestTreasure, { id }, done);
  }

  /**
   * A second call before the answer sends nothing.
   */
  onRefreshMatch(done?: Answer<ReplyTo<typeof route.wintreasureRefresh>>): void {
    requestOnce(route.wintreasureRefresh, {}, done);
  }

  /** False: another fight is still on its way. */
  onWintreasureFight(uid: string, done?: Answer<ReplyTo<typeof route.wintreasureChanllenge>>): boolean {
    // The guard covers the route whatever the uid, so a fight against one rival also blocks the
    // others.
    return requestOnce(route.wintreasureChanllenge, { uid }, done);
  }
}
