/**
 * A picture that the quests of each festival day uncover, piece by piece.
 *
 * @namespace campaign
 */
import { HolidayAct } from '#activity/model/groups';
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { duration2dhms } from '#framework/time/durations';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { QuestRecords } from '#player/quests/questState';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { doForward } from '#ui/rows/forward';
import { PanelRule } from '#ui/rules/panelRule';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap, tapAloud } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { ViewAgent } from '#ui/viewAgent';
import { festivalPage } from '../hubs/festivalPage.ts';
import {
  finishedOf,
  isFinished,
  isWaiting,
  type PieceReward,
  type PuzzleRecord,
  piecesOf,
  questOf,
  rewardsOn,
} from './piecing.ts';

/**
 * Keyed by quest. The first element of each entry is the progress, and a missing entry is read as
 * 0 by updateQuest.
 */
const questRecords = () => kuser.remote.source('questActivity', {}) as DataSource<QuestRecords>;

export class HolidayDailyQuest extends HolidayAct {
  constructor(id: number) {
    super(id);
    // The reminder hangs on three things, so all are combined: a change of day, a claim or
    // progress in a quest each has it worked out again.
    const sources = { open: this.open, record: this.source<PuzzleRecord>('record', {}), quests: questRecords() };
    const waits = new Compose<number, typeof sources>(sources, ({ open, record, quests }) => {
      // A record without a day is taken as day 1; a closed activity has no rewards and so gives 0.
      const rewards = open ? rewardsOn(id, record.day ?? 1) : [];
      // At most 1, however many rewards wait.
      return Number(rewards.some((reward) => isWaiting(reward, record, quests)));
    });
    this.setUp(waits.forever() as AnySource);
  }

  override getTabClass(): TabClass {
    return TabHolidayDailyQuest;
  }
}

/**
 * The numbers of the reward parts in the skin; each part shows the reward whose id is the same
 * number.
 */
const REWARDS = [1, 2, 3, 4, 5, 6, 7];
const TITLE = '51_pintu';
const COVERED = '_1_png';
/**
 * Places count from 0 and pictures from 1, so place 0 is pintu01 and place 4 is pintu05.
 */
const pieceName = (place: number): string => `pintu0${place + 1}`;

export class TabHolidayDailyQuest extends festivalPage('TabHolidayDailyQuest') {
  /**
   * The quest ids of the day on show. An index here is also the index of the words in gpItem and
   * of the image in gpPuzzle, so the order of all three must stay the same.
   */
  private pieces: number[] = [];

  override onCreate(): void {
    this.imgTitle.source = getIcon(this.activity.cdata.clientRes?.[1] ?? TITLE);
    tap(this.bnInfo, () => director.scene.push(new PanelRule('lbPuzzleRule')));
    super.onCreate();
    // Until updateView has filled the pieces, the loop has nothing to go through.
    this.agent.bindWithFunc(questRecords(), () => {
      for (const n of this.pieces.keys()) this.updateQuest(n);
    });
  }

  onDestroy(): void {
    // A fade may still be running when the tab goes, and would keep changing its image.
    for (const image of this.images) removeTweens(image);
  }

  protected override tellTime(rest: number): string {
    return duration2dhms(rest);
  }

  private get images(): Image[] {
    return this.gpPuzzle.children as Image[];
  }

  /** A day without rows shows the picture covered. */
  override updateView(day: number): void {
    const { activity, gpItem, images } = this;
    const rewards = rewardsOn(activity.id, day);
    this.pieces = piecesOf(rewards);
    emptyBox(gpItem);
    // The words must be added before updateQuest runs, since it takes them from gpItem by index.
    gpItem.addChild(...this.pieces.map((quest) => new WidgetHolidayDailyQuest(activity.id, quest)));
    // Goes over every image, not just those with a quest, so nothing stays uncovered from the day
    // shown before. The loop after it then uncovers the finished ones without movement.
    for (const [n, image] of images.entries()) this.showPiece(image, getIcon(pieceName(n), COVERED));
    for (const n of this.pieces.keys()) this.updateQuest(n, false);
    for (const [k, part] of numberedParts<WidgetHolidayDailyQuestReward>(this, 'widgetQuest', REWARDS)) {
      const reward = rewards.find(({ id }) => id === k);
      part.visible = !!reward;
      if (reward) part.setData(reward);
    }
  }

  /**
   * Called with moves off when a day is drawn, so that pieces finished earlier are simply there; a
   * change in the quest records lets a newly finished one play its uncovering.
   */
  updateQuest(n: number, moves = true): void {
    const row = questOf(this.activity.id, this.pieces[n]);
    const progress = questRecords().value[this.pieces[n]]?.[0] ?? 0;
    const isDone = isFinished(row, progress);
    const image = this.images[n];
    (this.gpItem.children[n] as WidgetHolidayDailyQuest).show(progress, isDone);
    // The words are updated before this check, so a quest beyond the last image still shows its
    // progress.
    if (!image) return;
    // A quest's own picture replaces the numbered one in both forms; the suffix for the cover is
    // left out once it is done.
    const source = getIcon(row?.taskBack ?? pieceName(n), isDone ? undefined : COVERED);
    // Every change of any quest comes through here for all pieces. Comparing the sources keeps
    // those already uncovered from playing again.
    if (isDone && moves && image.source !== source) this.uncover(image, n, source);
    else if (image.source !== source) this.showPiece(image, source);
  }

  private showPiece(image: Image, source: string): void {
    // A tween cut short can leave the image half faded or enlarged, so it is stopped first and
    // alpha and scale are put back.
    removeTweens(image);
    Object.assign(image, { source, alpha: 1, scaleX: 1, scaleY: 1 });
  }

  /** The cover fades, and the piece lands in its place. */
  private uncover(image: Image, n: number, source: string): void {
    // The middle of the piece's cell. For n = 4 the column and row are both 1, so x = 200 * 1.5 =
    // 300 and y = 170 * 1.5 = 255. Giving anchor and position the same point leaves the image
    // where it was, but makes it scale around its piece.
    const [x, y] = [COLUMN * ((n % COLUMNS) + 0.5), ROW * (Math.floor(n / COLUMNS) + 0.5)];
    Object.assign(image, { anchorX: x, anchorY: y, x, y });
    removeTweens(image);
    // The picture is swapped while alpha is 0, so the change is not seen; it then appears slightly
    // too large and shrinks to its size.
    tween(image)
      .to({ alpha: 0 }, 200)
      .set({ source, alpha: 1, scaleX: 1.06, scaleY: 1.06 })
      .to({ scaleX: 1, scaleY: 1 }, 180, 'quadIn');
  }
}

/**
 * Used only inside uncover, which runs after the module has been evaluated, so they may stand
 * below the class that needs them.
 */
const [COLUMNS, COLUMN, ROW] = [3, 200, 170];
const LONG_WORDS = 20;

/**
 * A piece that is covered says what uncovers it; a tap leads there.
 *
 * @namespace global
 */
export class WidgetHolidayDailyQuest extends widget('WidgetHolidayDailyQuest') {
  constructor(
    private readonly actId: number,
    private readonly questId: number,
  ) {
    super();
    if (pub.isLongLauage) this.lbTask.size = LONG_WORDS;
    const { forward } = questOf(actId, questId) ?? {};
    // The whole widget takes the tap, and the button's visibility, set by show, decides whether it
    // leads anywhere. A finished quest therefore does nothing.
    tapAloud(this, () => this.btnGoto.visible && forward && doForward(forward));
  }

  show(progress: number, isDone: boolean): void {
    // The default of name uses desc, so desc has to come first in the pattern. Without a row the
    // name is empty and there is no button.
    const { desc = '', name = desc, count = 0, forward } = questOf(this.actId, this.questId) ?? {};
    this.lbTask.text = `${name}\n(${isDone ? str('lbComplete') : `${progress}/${count}`})`;
    this.lbTask.visible = !isDone;
    this.btnGoto.visible = !isDone && !!forward;
  }
}

export class WidgetHolidayDailyQuestReward extends widget('WidgetHolidayDailyQuestReward') {
  private readonly agent = new ViewAgent(this);
  private row?: PieceReward;

  constructor() {
    super();
    tap(this.widgetItem, () => this.take());
  }

  setData(row: PieceReward): void {
    const { agent, widgetItem } = this;
    // Stored before the bindings are made, because the record getter builds its path from this
    // row.
    this.row = row;
    widgetItem.setData(...row.reward[0]);
    agent.present(() => {
      // The same part is given a new row when another day is chosen; without clearing, the earlier
      // bindings would remain and update would run several times for one change.
      agent.clearBind();
      agent.bindWithFunc(questRecords(), () => this.update());
      agent.bindWithFunc(this.record, () => this.update());
    });
  }

  private get record(): DataSource<PuzzleRecord> {
    return kuser.remote.source<string>(`activity.${this.row?.data}.record`, {}) as DataSource<PuzzleRecord>;
  }

  private update(): void {
    const { row } = this;
    if (!row) return;
    const all = row.questId.length;
    const isClaimed = !!this.record.value.claim?.[row.id];
    this.imClaim.visible = isClaimed;
    this.imgDot.visible = isWaiting(row, this.record.value, questRecords().value);
    // A claimed reward shows the full count whatever the quest records say now. Unclaimed, with 2
    // of 3 quests finished, it reads 2/3.
    this.lbProgress.text = `${isClaimed ? all : finishedOf(row, questRecords().value)}/${all}`;
  }

  private take(): void {
    const { row, widgetItem } = this;
    if (!row) return;
    // The dot, last set by update, stands for "can be taken". In any other state a tap shows what
    // the first item is.
    if (this.imgDot.visible) requestEachOnce(route.claimActivity, { actId: row.data, args: { id: row.id } });
    else setHover(widgetItem, new HoverItem(row.reward[0][0]));
  }
}
