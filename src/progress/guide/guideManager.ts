/**
 * Leads a new player through the game: of all groups of the script it shows the step that fits what is on top.
 *
 * It never polls, and evaluations never nest: what is asked for while it evaluates has its turn right afterwards.
 *
 * @namespace guide
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import type { View } from '#ui/view';
import { prepareDisplays } from './display/prepare.ts';
import { displayOf, resetDisplays } from './displays.ts';
import { GuideItem, type OptionalGuideItem } from './guideItem.ts';
import { GUIDE_ITEM_STATE, GUIDE_STATE } from './states.ts';

type Manager = GuideManager;

/**
 * Merges the manager's members into `Guide`, for the type checker only. As the class has private
 * members, nothing but a `GuideManager` or a subclass fits the type.
 */
declare module '#player/model/guide' {
  interface Guide extends Manager {}
}

/** More turns than these, one right after another, lead nowhere. */
const MOST_TURNS = 20;

/**
 * View changes, gates, locks and displays all come in through `ask`, which runs one turn at a
 * time. Most turns end in `find`: it lets the items check themselves against the top view, the
 * selected one first, and hands the first that fits to a display. The display reports back with
 * `doNext`. An item may jump to other steps and save them while it is checked, so asking one is
 * not a mere look.
 */
export class GuideManager extends Entity {
  private static instance: GuideManager | undefined;

  static getInstance(): GuideManager {
    if (!GuideManager.instance) {
      // Assigned before `create`, so that a call of `getInstance` from within `onCreate` gets this
      // object and not a second one.
      GuideManager.instance = new GuideManager();
      GuideManager.instance.create();
    }
    return GuideManager.instance;
  }

  static reset(): void {
    GuideManager.instance?.destroy();
    GuideManager.instance = undefined;
  }

  items: GuideItem[] = [];
  selected: GuideItem | undefined;
  /**
   * The type of the step shown, or that of a hint; `FIND` while nothing is. Gates look for a step
   * in `FIND` alone, so they do not disturb what is shown.
   */
  state: number = GUIDE_STATE.FIND;
  /** nothing is shown */
  lock = false;
  /** The group whose display waits, and takes no taps; 0 for none. */
  readonly waiting = new DataSource(0);
  /** what is shown now */
  view: View | undefined;
  /** each is read once */
  readonly tempData = new Map<string, unknown>();

  /**
   * A set, so a turn asked for twice before it runs has one run. This needs the turns to be
   * fields, not closures made for each call.
   */
  private readonly asked = new Set<() => void>();
  private isEvaluating = false;
  private readonly watched: AnySource[] = [];

  // Life

  protected override onCreate(): void {
    const groups = Object.keys(table.getAllGroup('guide') ?? {}).map(Number);
    const items = groups.map((gid) => this.itemOf(gid, kuser.getData<number>(`guide_${gid}`)));
    // A group is finished when its saved step has no row. Groups that finish later stay in the
    // list and fail their checks.
    this.items = items.filter(({ state }) => state !== GUIDE_ITEM_STATE.FINISH);
    if (this.items.length) prepareDisplays();
    // The same three values that `checkBase` compares with a step. Quests are watched by the items
    // themselves.
    const gates = [kuser.remote.source('level', 1), above.stageManager.passStage1, kuser.dsOpenDay] as AnySource[];
    for (const gate of gates) gate.addWatch(this.onGate, false);
    this.watched.push(...gates);
    for (const [event, handler] of this.handlers) addEventListener(event, handler, this);
  }

  protected override onDestroy(): void {
    this.asked.clear();
    this.clearGuide();
    for (const [event, handler] of this.handlers) removeEventListener(event, handler, this);
    for (const gate of this.watched.splice(0)) gate.removeWatch(this.onGate);
    for (const item of this.items) item.destroy();
    resetDisplays();
  }

  /**
   * The list is new at each call but the handlers in it are the same functions, so `onDestroy` can
   * remove what `onCreate` added.
   */
  private get handlers(): [event: string, handler: () => void][] {
    return [
      [def.TOP_VIEW_CHANGE, this.onView],
      [def.TOP_VIEW_STATE_CHANGE, this.onView],
      [def.GUIDE_ACTIVIE, this.onGate],
      [def.GUIDE_SETLOCK, this.onLock],
      [def.GUIDE_UNLOCK, this.onUnlock],
    ];
  }

  private itemOf(gid: number, cid?: number): GuideItem {
    return new GuideItem(gid, cid, () => {
      if (this.isEvaluating) this.ask(this.checkGates);
      else dispatchEvent(def.GUIDE_ACTIVIE);
    });
  }

  // Turns

  /** Now, or as soon as the present evaluation is over. */
  private ask(turn: () => void): void {
    this.asked.add(turn);
    if (this.isEvaluating) return;
    this.isEvaluating = true;
    try {
      for (let turns = 0; this.asked.size; turns++) {
        const [next] = this.asked;
        // Taken out before it runs, so that a turn can ask for itself again.
        this.asked.delete(next);
        // Turns 0 to 19 run. Those after them are taken out with an error and not run, which
        // empties the set and ends the loop.
        if (turns < MOST_TURNS) next();
        else error(`新手引导死循环了：${this.selected?.gid}_${this.selected?.cid}`);
      }
    } finally {
      // Also when a turn throws: with the flag left on, no later turn would ever start.
      this.asked.clear();
      this.isEvaluating = false;
    }
  }

  private readonly onView = (): void => this.update();
  private readonly onGate = (): void => this.ask(this.checkGates);

  private readonly onLock = (): void => {
    // Set at once, so a search that is already queued finds the lock and returns. The selected
    // group is kept and is asked first after the unlock.
    this.lock = true;
    this.ask(this.clearGuide);
  };

  private readonly onUnlock = (): void => {
    this.lock = false;
    this.update();
  };

  /** Looks for what to show now. Without `breaks`, the selected group stays and goes on where it stands. */
  override update(breaks = true): void {
    this.ask(breaks ? this.evaluate : this.goOn);
  }

  /** A display has finished its step. */
  doNext(check: boolean): void {
    this.ask(check ? this.endStep : this.endQuietly);
  }

  private readonly evaluate = (): void => this.find(true);
  private readonly goOn = (): void => this.find(false);

  private readonly checkGates = (): void => {
    for (const item of this.items) item.checkBase();
    if (this.state === GUIDE_STATE.FIND) this.find(false);
  };

  private readonly endStep = (): void => {
    this.state = GUIDE_STATE.FIND;
    this.clearGuide();
    this.find(false);
  };

  private readonly endQuietly = (): void => {
    this.state = GUIDE_STATE.FIND;
    this.clearGuide();
    this.waiting.value = 0;
  };

  private find(breaks: boolean): void {
    if (this.lock) return;
    const view = director.getTopViewName();
    const state = director.getTopViewState();
    const { selected } = this;
    const others = this.items.filter((item) => item !== selected);
    // `breaks` holds for the selected group only; the others may always break off to another step.
    // The search stops at the first that fits, so later groups make no jumps.
    const step = selected?.check(view, state, breaks) ? selected : others.find((item) => item.check(view, state));
    if (step) {
      this.selected = step;
      this.doGuide(step);
      return;
    }
    const hinting = [selected, ...others].find((item) => view && item?.checkOptional(view));
    const hint = view && hinting?.optionItems?.get(view);
    if (hint) {
      this.selected = hinting;
      this.doHint(hint);
      return;
    }
    // Without `breaks` the group is kept though nothing fits, and the next search asks it first.
    if (breaks) this.selected = undefined;
    this.state = GUIDE_STATE.FIND;
    this.clearGuide();
  }

  // What is shown

  private doGuide(item: GuideItem): void {
    this.state = item.cdata?.type ?? GUIDE_STATE.FIND;
    if (this.waiting.value !== item.gid) this.waiting.value = 0;
    const display = displayOf(item.cdata?.story ? 'guide.GuideStory' : 'guide.GuideBaseDisplay');
    if (!display) return;
    this.show(display, () => display.setGuide(item));
    // Comes after `show`, which may go through `clearGuide` and set this to false.
    kuser.playingGuide.value = true;
  }

  private doHint(hint: OptionalGuideItem): void {
    this.state = GUIDE_STATE.OTHEROPTIONAL;
    const display = displayOf('guide.GuideOptionalDisplay');
    if (display) this.show(display, () => display.setOptionalGuide(hint));
  }

  private show(display: View, begin: () => void): void {
    if (this.view !== display) this.clearGuide();
    this.view = display;
    // The display has its step before it enters the scene. One that is there already just gets the
    // new step.
    begin();
    if (!director.scene.holds(display)) director.scene.push(display);
  }

  private readonly clearGuide = (): void => {
    if (this.view) director.scene.withdraw(this.view);
    this.view = undefined;
    kuser.playingGuide.value = false;
  };

  // For the script and others

  setTempData(key: string, value: unknown): void {
    this.tempData.set(key, value);
  }

  /** The value is gone afterwards. */
  getTempData(key: string): unknown {
    const value = this.tempData.get(key);
    this.tempData.delete(key);
    return value;
  }

  findItem(gid: number): GuideItem | undefined {
    return this.items.find((item) => item.gid === gid);
  }

  /** For a group that has no item yet, such as one that was finished at the login. */
  addItem(gid: number, cid: number): GuideItem {
    const item = this.itemOf(gid, cid);
    this.items.push(item);
    return item;
  }

  setSelectItem(gid: number, cid: number): void {
    const item = this.findItem(gid);
    // Saves the step and reads it anew, even if it is the present one. A group added below is not
    // saved.
    item?.jump2(cid);
    this.selected = item ?? this.addItem(gid, cid);
    this.selected.checkBase();
  }
}
