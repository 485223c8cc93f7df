/**
 * The strongest hero walks round a wooden board, as far as the dice say. Quests of another activity bring the dice.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { above, kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { getActivityQuestState, QuestState } from '#player/quests/questState';
import { PanelFlyDice } from './panelFlyDice.ts';
import { type DiceRecord, LAST } from './records.ts';

/** Above what lies at the foot of the screen. */
const BACK_BAR = -1;

/**
 * Its values build on one another: dice and record give the count, the count gives the throw's
 * dot, and that dot and the quests' dot add up to the one handed to `setUp`.
 */
export class FlyDice extends NoopActivity {
  /** dice and free throws */
  readonly dsDiceCount: DataSource<number>;
  /**
   * 1 while the activity is open, the hero is not on the last square and there is something to
   * throw; otherwise 0.
   */
  readonly dsDiceDot: DataSource<number>;
  /** a quest's reward waits */
  readonly dsClaim: DataSource<number>;

  constructor(id: number) {
    super(id);
    const { open, record } = this;
    // Two dice in the bag and one free throw count as 3; a record without `freeTimes` adds
    // nothing.
    const dice = { held: above.inventory.getItemClass(def.ITEM_DICE).cntSrc, record };
    this.dsDiceCount = lasting(
      new Compose<number, typeof dice>(dice, ({ held, record: { freeTimes = 0 } }) => held + freeTimes),
    );
    const throws = { open, record, count: this.dsDiceCount };
    this.dsDiceDot = lasting(
      new Compose<number, typeof throws>(throws, ({ open, record: { pos = 0 }, count }) =>
        Number(Number(open) > 0 && pos !== LAST && count > 0),
      ),
    );
    // The quests' group may be named by the activity's own row; without that, its id is used.
    const { data: questsId = id } = this.cdata;
    const quests = Object.values(table.getGroup('activityReward', questsId) ?? {});
    // The progress is not read in the function below. It is listed as a source so that a change in
    // it works out the quests' states anew.
    const claims = { open, progress: kuser.remote.source('questActivity', {}) as AnySource };
    this.dsClaim = lasting(
      new Compose<number, typeof claims>(claims, ({ open }) =>
        Number(!!open && quests.some(({ id }) => getActivityQuestState(questsId, id) === QuestState.ACHIEVED)),
      ),
    );
    // The sum runs from 0 to 2, one for each dot that is lit.
    const dots = [this.dsDiceDot, this.dsClaim];
    this.setUp(lasting(new Compose<number, typeof dots>(dots, ([throws, claims]) => throws + claims)) as AnySource);
  }

  get record(): DataSource<DiceRecord> {
    return this.source<DiceRecord>('record', {});
  }

  override onOpenPanel(): void {
    const view = new PanelCampainEmpty(new PanelFlyDice(this), BACK_BAR);
    view.setTitle(this.cdata.clientRes?.[0] ?? '');
    director.scene.push(view);
  }
}
