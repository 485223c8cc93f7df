/**
 * The day's tasks, and the chests that their points open.
 *
 * @namespace routine
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { postReward2 } from '#items/rewards/postReward';
import type { Answer, ReplyTo } from '#net/reply';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { byState, type QuestRecords, QuestState, taskState } from '#player/quests/questState';
import { mergeAwards } from '#ui/common/awards';
import { getQuestAward } from '#ui/common/rewards';
import { type Cost, mergeCost } from '#ui/costs/costLists';
import { checkIsOpen } from '#ui/locks';
import type { ItemCount } from '#ui/rows/items';
import { bindSeries, countClaimable, listAchievements } from '../achieve/achieve.ts';
import type { TaskRow } from '../quests.ts';
import { PanelRoutine } from './panelRoutine.ts';

export interface RoutineRow extends TaskRow {
  /** of the player, from which on it is set */
  level?: number;
  /** a flag that has to be on */
  open?: string;
}

/**
 * Here count is the number of points that open the chest, and it has no description.
 */
export interface ChestRow extends Omit<TaskRow, 'desc'> {
  /** more, while the gift activity runs */
  fixedRewardEx?: readonly ItemCount[];
}

type Award = [itemId: string, count: number];

/**
 * Progress is how far the player has come towards the count of the table row; a negative value
 * means claimed.
 */
export interface Task {
  id: number;
  progress: number;
  award: Award[];
}

/**
 * Typing only: these declarations merge into the framework's table map, which ties each table name
 * to its row type.
 */
declare module '#framework/tables' {
  interface Tables {
    questRoutine: RoutineRow;
    /** chests, by the points that open them; and tasks that are done one after another */
    aquest: ChestRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    questRoutine?: Record<string, number[]>;
  }
  interface Requests {
    'game.handler.claimQuestRoutine': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.claimAquest': { ask: { id: number }; reply: { reward?: ItemCount[] } };
  }
}

const KEY = 'dailytask';
const GIFTS = 'routineGift';

/**
 * Only chests listed here are counted and published; records of other rows in "aquest" are passed
 * over by updateRewardStatus.
 */
export const chestIds = (): readonly number[] => getConst('ROUTINE_REWARD_AQUESTS', [1, 2, 3, 4]);

/**
 * The form that byState compares. The task needs a row in the table, which updateRoutine has
 * checked before it sorts.
 */
const withState = (task: Task) => {
  const { count } = table.get('questRoutine', task.id);
  return { id: task.id, state: taskState(task.progress, count) };
};
/** Who can be claimed comes first, then what is in progress. */
export const sortRoutine = (a: Task, b: Task): number => byState(withState(a), withState(b));

/** Guild experience is nobody's own: it is not shown. */
function withoutGuild<T extends readonly [id: string | number, ...unknown[]]>(awards: T[]): T[] {
  // Only the first entry of this item is dropped. If there is none, the index is -1, which no
  // entry has, and the whole list stays.
  const first = awards.findIndex(([id]) => Number(id) === def.ITEM_CORPS_EXP);
  return awards.filter((_, i) => i !== first);
}

/**
 * Turns the player's records into sorted lists and counts for the red dots. Claims only send
 * requests: the lists change when the records do, not when a reply arrives.
 */
export class QuestRoutine {
  readonly upRoutine = new DataSource(0);
  readonly upReward = new DataSource(0);
  readonly upAchieve = new DataSource(0);
  readonly up: Compose<number>;
  readonly routineList = new DataSource<readonly Task[]>([]);
  readonly rewardStatus = new DataSource<readonly Task[]>([]);
  readonly rewardTokenCount = kuser.inventory.getItemClass(def.ITEM_ROUTINE_TOKEN).cntSrc;

  constructor() {
    bindSeries();
    const { remote } = kuser;
    const dots = { tasks: this.upRoutine, chests: this.upReward, achievements: this.upAchieve };
    this.up = lasting(
      new Compose<number, typeof dots>(dots, ({ tasks, chests, achievements }) => tasks + chests + achievements),
    );
    kuser.redot.routine = this.up as AnySource;
    kuser.open.routine = followOpen();
    // Gathers the flags that task rows name, each once. Flags without a source in kuser.open are
    // skipped, so the sources have to be registered before this object is built.
    const keys = new Set(Object.values(table.getAll('questRoutine') ?? {}).flatMap(({ open }) => open ?? []));
    const flags = [...keys].flatMap((key) => kuser.open[key] ?? []);
    // Pairs each source with the update that depends on it. Records, level and flags all lead to
    // updateRoutine, since each of them can make a task appear or vanish.
    const followed: [AnySource, () => void][] = [
      ...[remote.source('questRoutine', {}), remote.source('level', 1), ...flags].map(
        (source) => [source as AnySource, () => this.updateRoutine()] as [AnySource, () => void],
      ),
      [remote.source('aquest', {}) as AnySource, () => this.updateRewardStatus()],
      [remote.source('questAchieve1', {}) as AnySource, () => this.updateAchieveList()],
    ];
    for (const [source, update] of followed) lastingWatch(source, update, false);
    // Three direct calls fill the state at the start, once for each update, however many sources
    // lead to it.
    this.updateRoutine();
    this.updateRewardStatus();
    this.updateAchieveList();
    addEventListener('openRoutine', () => {
      if (checkIsOpen(KEY, true)) director.scene.push(new PanelRoutine());
    });
  }

  private updateRoutine(): void {
    const level = kuser.remote.fetch('level', 1);
    // A row without a level is set from the beginning. A flag holds a task back only if its source
    // is known and its value is falsy; an unknown flag does not.
    const isSet = ({ level: needed = 0, open }: RoutineRow) =>
      needed <= level && !(open && kuser.open[open] && !kuser.open[open].value);
    // Returning an empty list drops a record whose task is gone from the table or not yet set. The
    // id is taken from the row, because the keys of the records are strings.
    const tasks = Object.entries(kuser.remote.fetch('questRoutine', {})).flatMap(([id, [progress]]): Task[] => {
      const row = table.get('questRoutine', id, null);
      return row && isSet(row) ? [{ id: row.id, progress, award: withoutGuild(getQuestAward(row)) }] : [];
    });
    this.upRoutine.value = tasks.filter((task) => withState(task).state === QuestState.ACHIEVED).length;
    // Sorting in place is fine here: flatMap has built a new array, so the player's records keep
    // their order.
    tell(this.routineList, tasks.sort(sortRoutine));
  }

  private updateRewardStatus(): void {
    const records = kuser.remote.fetch('aquest', {}) as QuestRecords;
    const hasGift = this.isRoutineGiftOpen();
    const chests = chestIds().flatMap((id): Task[] => {
      const row = table.get('aquest', id, null);
      const progress = records[id]?.[0];
      // A chest without a record is left out of the list; PanelRoutine.chestAt makes up an entry
      // with progress 0 for it.
      if (!row || progress === undefined) return [];
      const award = getQuestAward(row);
      // While the gift activity is open, the extra items are merged into the award, so that views
      // need not know of the activity.
      return [{ id, progress, award: hasGift ? mergeAwards([award, row.fixedRewardEx ?? []]) : award }];
    });
    // With a count of 50, progress 50 is full and 49 is not. A claimed chest at -1 does not count,
    // so its red dot goes away.
    const isFull = ({ id, progress }: Task) => progress >= table.get('aquest', id).count;
    this.upReward.value = chests.filter(isFull).length;
    tell(this.rewardStatus, chests);
  }

  private updateAchieveList(): void {
    // Only the count is kept here, for the sum in up; the list that the panel shows belongs to
    // kuser.achieve.
    this.upAchieve.value = countClaimable(listAchievements(kuser.remote.fetch('questAchieve1', {})));
  }

  isRoutineGiftOpen(): boolean {
    return !!kuser.activityMan.getOpenActivityByClientType(GIFTS);
  }

  /**
   * Shows the reward itself and then calls back, with or without a reward in the reply.
   */
  doClaimRoutine(id: number, callback?: Answer<ReplyTo<typeof route.claimQuestRoutine>>): boolean {
    return requestEachOnce(route.claimQuestRoutine, { id }, (reply) => {
      if (reply.reward) {
        // New pairs are made, so that merging works on them and not on the arrays of the reply.
        const reward = reply.reward.map(([id, count]): Cost => [id, count]);
        mergeCost(reward);
        const own = withoutGuild(reward);
        // A reward of nothing but guild experience leaves an empty list, and then no window opens.
        if (own.length) postReward2(own);
        // Cleared before the callback runs, so the callback cannot show the same items a second
        // time.
        reply.reward = undefined;
      }
      callback?.(reply);
    });
  }

  /**
   * Unlike for a task, the reward stays on the reply: the caller has to show it, as
   * PanelRoutine.onChest does.
   */
  doClaimAquest(id: number, callback?: Answer<ReplyTo<typeof route.claimAquest>>): boolean {
    return requestEachOnce(route.claimAquest, { id }, callback);
  }
}

/** The list is a new one each time, also when it looks the same. */
function tell<T>(source: DataSource<T>, value: T): void {
  source.setValue(value);
  source.dispatch();
}

/** 0 while it is locked, 2 while there is more in the chests. */
function followOpen(): AnySource {
  const isOpen = above.unlock.getOpenSource(KEY);
  // Looked up once, and only the first gift activity is followed. If none is known at this moment,
  // the source just moves between 0 and 1.
  const gift = kuser.activityMan.activityTypeDict[GIFTS]?.[0]?.open;
  if (!gift) return new Translate<unknown, unknown>(isOpen, (open) => (open ? 1 : 0)).forever();
  const sources = { isOpen, gift };
  return new Compose<unknown, typeof sources>(sources, ({ isOpen, gift }) => (isOpen ? (gift ? 2 : 1) : 0)).forever();
}

declare module '#framework/kuser' {
  interface User {
    routine: QuestRoutine;
  }
}
