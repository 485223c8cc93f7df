/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { director } from '#framework/director';
import { isDiamondVersion } from '#framework/plat/editions';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { packagesOf } from '../packages/records.ts';
import { PanelZoneLimitPackage, PanelZoneLimitPackage2 } from './panelZoneLimitPackage.ts';
import { ownMilestones, type RealmRecord, realmMilestones, type Sold } from './records.ts';

/**
 * Holds the realm's counts and the player's record, which the panel, rows and flags all read, and
 * signals when a milestone waits to be claimed.
 */
export class ZoneLimitPackage extends NoopActivity {
  /** known as soon as the player has looked */
  readonly zoneData = new DataSource<Sold>({});

  constructor(id: number) {
    super(id);
    this.setUserTimer();
    const sources = { open: this.open, record: this.dsRecord, sold: this.zoneData };
    // The signal is 1 while the activity is open and at least one milestone of either kind waits,
    // otherwise 0. It is worked out from the three sources together.
    this.setUp(
      new Compose<number, typeof sources>(sources, ({ open, record = {}, sold }) =>
        open && (this.isRealmWaiting(record, sold) || this.isOwnWaiting(record)) ? 1 : 0,
      ).forever() as AnySource,
    );
  }

  get dsRecord(): DataSource<RealmRecord> {
    return this.source<RealmRecord>('record', {});
  }

  /**
   * With 120 sold, a mark of 100 without an entry in reward waits. Until zoneData is filled each
   * package counts as 0 sold, so marks above 0 stay quiet.
   */
  private isRealmWaiting({ reward = {} }: RealmRecord, sold: Sold): boolean {
    return packagesOf(this.cdata).some(({ id }) =>
      realmMilestones(this.id, id).some(({ times }) => times <= (sold[id] ?? 0) && !reward[id]?.[times]),
    );
  }

  /**
   * Compares the player's own count with each charge; a charge equal to the count is already
   * reached.
   */
  private isOwnWaiting({ count = 0, rclaim = {} }: RealmRecord): boolean {
    return ownMilestones(this.id).some(({ id, charge }) => charge <= count && !rclaim[id]);
  }

  /**
   * The edition picks the panel, and the rows ask for the same edition when they sell.
   */
  override onOpenPanel(): void {
    director.scene.push(isDiamondVersion() ? new PanelZoneLimitPackage2(this) : new PanelZoneLimitPackage(this));
  }
}
