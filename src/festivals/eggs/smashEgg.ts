/**
 * Three eggs before the moon, and one of them holds the great gift. Daily tasks bring the hammers.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, removeEventListener } from '#framework/events';
import { above } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import type { Answer, ReplyTo } from '#net/reply';
import type { route } from '#net/route';
import { lasting } from '#player/lasting';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { PanelSmashEgg } from './panelSmashEgg.ts';
import { GOLD_HAMMER, type GoldenEggRecord } from './records.ts';

/** Eggs and shells. */
const SHEETS = ['draws_json'];
/** Nobody has broken one yet. */
const WHOLE = [1, 1, 1];

/**
 * Joins the hammers in the bag with the record of the eggs. It opens its panel on an event, and
 * lives until onDestroy takes that listener away.
 */
export class SmashEggActivity extends NoopActivity {
  /**
   * The hammers are an item in the inventory, not a number in this activity's record.
   */
  readonly dsHammerCount = above.inventory.getItemClass(GOLD_HAMMER).cntSrc;
  /**
   * Before the first blow there is no entry, and the default makes all three count as whole.
   */
  readonly dsEgg: DataSource<GoldenEggRecord['egg']> = this.source<GoldenEggRecord['egg']>('record.egg', WHOLE);
  /** how many can still be had today */
  readonly dsDailyHammer = lasting(
    new Translate<number, number>(this.source('record.hammerGet', 0), (had) =>
      Math.max(0, getConst('HAMMER_DAILY_LIMIT', 0) - had),
    ),
  );

  readonly dsUp: DataSource<number>;

  constructor(id: number) {
    super(id);
    const sources = { open: this.open, hammers: this.dsHammerCount };
    // The value is the number of hammers itself: 3 while the activity is open, 0 once it is
    // closed, whatever the bag still holds.
    this.dsUp = lasting(new Compose<number, typeof sources>(sources, ({ open, hammers }) => (open ? hammers : 0)));
    this.setUp(this.dsUp as AnySource);
    addEventListener(def.OpenKey.smashEgg, this.showEggs, this);
  }

  /** Whole ones are truthy. */
  getEggState(index: number): unknown {
    return this.dsEgg.value?.[index];
  }

  /**
   * Sends the number of one egg; the boolean of requestOnce is handed on.
   */
  doSmashEgg(args: number, callback: Answer<ReplyTo<typeof route.claimActivity>>, self?: unknown): boolean {
    return this.requestOnce(args, callback, self);
  }

  private showEggs(): void {
    // The event can come while the activity is closed, and then no panel opens.
    if (!this.open.value) return;
    fetchAhead(SHEETS);
    director.scene.push(new PanelSmashEgg(this));
  }

  override onDestroy(): void {
    super.onDestroy();
    // The same function and the same owner as in the constructor, since that pair names the
    // listener to remove.
    removeEventListener(def.OpenKey.smashEgg, this.showEggs, this);
  }
}
