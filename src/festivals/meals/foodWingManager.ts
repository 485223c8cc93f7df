/**
 * Two meals a day, each an activity that runs while it is served.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import type { MealRecord } from './records.ts';

/**
 * One meal. Its record is a live source that starts as an empty object, so a missing haveClaim
 * counts as not eaten.
 */
export class ActFoodWing extends NoopActivity {
  get dsRecord(): DataSource<MealRecord> {
    return this.source<MealRecord>('record', {});
  }
}

const isWaiting = (open: unknown, { haveClaim }: MealRecord): boolean => !!open && !haveClaim;

/**
 * Joins the two meals into one activity: it finds them by the ids in its own settings and raises a
 * single mark when either can be eaten.
 */
export class FoodWingManager extends NoopActivity {
  readonly dsOpen1: AnySource;
  readonly dsOpen2: AnySource;
  readonly record1: DataSource<MealRecord>;
  readonly record2: DataSource<MealRecord>;
  /**
   * True while a meal is open and not yet claimed.
   */
  readonly upMain: DataSource<boolean>;
  /** in their order */
  readonly meals: readonly ActFoodWing[];

  constructor(id: number) {
    super(id);
    const { 0: first = 0, 1: second = 0 } = this.cdata.customCfg ?? {};
    // Both meals have to be known to activityMan already, because open and dsRecord are read from
    // them right below.
    const [noon, evening] = [first, second].map((meal) => kuser.activityMan.getActivity(meal) as ActFoodWing);
    this.meals = [noon, evening];
    [this.dsOpen1, this.dsOpen2] = [noon.open, evening.open];
    [this.record1, this.record2] = [noon.dsRecord, evening.dsRecord];
    const { dsOpen1, dsOpen2, record1, record2 } = this;
    const sources = { dsOpen1, dsOpen2, record1, record2 };
    // Worked out from all four sources, so a meal that opens, closes or is claimed changes the
    // mark. Noon open but claimed gives false; evening open and unclaimed gives true.
    this.upMain = new Compose<boolean, typeof sources>(
      sources,
      (now) => isWaiting(now.dsOpen1, now.record1) || isWaiting(now.dsOpen2, now.record2),
    ).forever();
    this.setUp(this.upMain as AnySource);
  }

  /** What is served now. */
  get served(): ActFoodWing | undefined {
    // Read at the moment of asking. Between the meals it is undefined, and if both were open the
    // first would win.
    return this.meals.find(({ open }) => open.value);
  }
}
