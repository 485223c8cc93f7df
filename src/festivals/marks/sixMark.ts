/**
 * Sixteen marks in a globe of glass, drawn one by one, for diamonds or scrolls. What is recharged meanwhile brings scrolls.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import { offersOf } from '#activity/offers/offers';
import { director } from '#framework/director';
import { addEventListener, removeEventListener } from '#framework/events';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import type { Announcement } from '#social/banners/records';
import { PanelSixMark } from './panelSixMark.ts';
import type { MarkRecord } from './records.ts';
import { heldFor, type Way, ways } from './ways.ts';

/**
 * A broadcast entry as `hear` keeps it: the key of the text comes first, and the values follow it.
 */
type Line = readonly [key: string, ...values: unknown[]];

/** Great prizes, and first ones. */
const TOLD = ['chaojidajiang2', 'zhizundajiang1'];
/**
 * Upper bound for the length of `lines`.
 */
const MOST = 3;

export class SixMark extends NoopActivity {
  /** what others have drawn, the oldest first */
  readonly lines: Line[] = [];
  /**
   * Field initializers run after `super(id)`, so `affordable` can already reach the record through
   * `source`.
   */
  readonly dsGoldExtract = this.affordable(ways.gold);
  readonly dsBookExtract = this.affordable(ways.book);
  readonly dsBookClaim: DataSource<number>;

  constructor(id: number) {
    super(id);
    // The group of the milestones is the configured number if there is one, else the activity's
    // own id.
    const milestones = offersOf(this.cdata.data ?? id);
    // 1 while a reached milestone is unclaimed. With count 30 and milestones at 10 (claimed) and
    // 30 (not claimed), the second one gives 1. The test on `count` keeps a row without a charge,
    // which defaults to 0, from counting before anything is recharged.
    this.dsBookClaim = lasting(
      new Compose<number, { record: DataSource<MarkRecord> }>(
        { record: this.record },
        ({ record: { count = 0, rechargeClaim = {} } }) =>
          Number(!!count && milestones.some(({ id, charge = 0 }) => charge <= count && !rechargeClaim[id])),
      ),
    );
    const sources = { open: this.open, waits: [this.dsGoldExtract, this.dsBookExtract, this.dsBookClaim] };
    // While the activity is open its number is the sum of the three flags, so two payable draws
    // and no milestone make 2. Closed, it is 0 whatever the flags say.
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, waits }) =>
          open ? (waits as number[]).reduce((sum, one) => sum + one, 0) : 0,
        ),
      ) as AnySource,
    );
    addEventListener('onBroadCastEvt', this.hear, this);
  }

  get record(): DataSource<MarkRecord> {
    return this.source<MarkRecord>('record', {});
  }

  /** Its marks and milestones lie under this number. */
  get group(): number {
    return this.fetch('data', 0);
  }

  /** 1 while the next draw can be paid. */
  private affordable(way: Way): DataSource<number> {
    // The number of draws made is the index of the next price. With prices [10, 20] and one draw
    // made, 20 held gives 1 and 19 gives 0. After two draws the price is undefined, which also
    // gives 0.
    const sources = { record: this.record, held: heldFor(way) };
    return lasting(
      new Compose<number, typeof sources>(sources, ({ record, held }) => {
        const price = way.prices()[way.made(record as MarkRecord)];
        return Number(price !== undefined && held >= price);
      }),
    );
  }

  private hear(entry: Announcement): void {
    if (typeof entry === 'string' || !TOLD.includes(entry[0])) return;
    // Dropping the oldest before adding keeps at most three lines. The array is changed in place,
    // so whoever holds it sees the new entries.
    if (this.lines.length === MOST) this.lines.shift();
    this.lines.push(entry);
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new PanelSixMark(this)));
  }

  override onDestroy(): void {
    super.onDestroy();
    // Takes the same function and the same `this` as the registration in the constructor.
    removeEventListener('onBroadCastEvt', this.hear, this);
  }
}
