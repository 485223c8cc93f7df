/**
 * How far the player is with one group of the tutorial.
 *
 * @namespace guide
 */
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { guideCallFunc } from './functions/actions.ts';
import { passes } from './functions/conditions.ts';
import type { GuideRow, OptionalRow } from './rows.ts';
import { GUIDE_ITEM_STATE } from './states.ts';

/** So many steps in a row are passed over; more are taken for a ring. */
const MOST_JUMPS = 11;
/** the state of a view that has none */
const ANY_STATE = -1;

export class OptionalGuideItem {
  readonly wait: number;

  constructor(readonly data: OptionalRow) {
    this.wait = data.wait ?? 0;
  }
}

export class GuideItem {
  /** the present step; nothing when the group is finished */
  cdata: GuideRow | undefined;
  state: number = GUIDE_ITEM_STATE.WAITING;
  /** what the step has come to: the condition `checkGuideItemData` reads it */
  readonly data = new DataSource<unknown>(0);
  /** the action before the step has run, and is not to run again */
  preDone = false;
  /** what may be pointed at on other views, by their names */
  optionItems: Map<string, OptionalGuideItem> | undefined;

  private quest: Translate<boolean, unknown> | undefined;

  /** Without a step it begins with the first one. `activate` tells that a gate may have opened. */
  constructor(
    readonly gid: number,
    public cid?: number,
    private readonly activate = () => dispatchEvent(def.GUIDE_ACTIVIE),
  ) {
    this.read();
  }

  get wait(): number {
    return this.cdata?.wait ?? 0;
  }

  get noAutoCheck(): boolean {
    return !!this.cdata?.noAutoCheck;
  }

  setData(value: unknown): void {
    this.data.value = value;
  }

  /** Lets go of the quest that it waits for. */
  destroy(): void {
    this.quest?.removeAllWatch();
    this.quest = undefined;
  }

  // Where it stands

  private read(): void {
    this.destroy();
    const rows = table.getGroup('guide', this.gid);
    this.cid ||= Number(Object.keys(rows ?? {})[0]);
    this.cdata = rows?.[this.cid];
    this.preDone = false;
    this.optionItems = this.readHints();
    this.state = this.cdata ? GUIDE_ITEM_STATE.WAITING : GUIDE_ITEM_STATE.FINISH;
    if (this.checkBase()) this.state = GUIDE_ITEM_STATE.GOING;
    if (this.cdata?.quest) this.awaitQuest(this.cdata.quest);
  }

  private readHints(): Map<string, OptionalGuideItem> | undefined {
    const rows = table.getGroup('optional', `${this.gid}-${this.cid}`);
    return rows && new Map(Object.values(rows).map((row) => [row.view, new OptionalGuideItem(row)]));
  }

  private awaitQuest(id: number): void {
    this.quest = new Translate<boolean, unknown>(kuser.remote.source<string>(`questTarget.${id}`), Boolean);
    this.quest.addWatch((isThere) => isThere && this.activate());
  }

  /** Whether the player has reached what the step asks for. */
  checkBase(): boolean {
    if (!this.cdata) return false;
    const { level = 0, stage = 0, zoneOpenTime = 0, quest } = this.cdata;
    if (
      kuser.remote.fetch('level', 1) < level ||
      (stage && above.stageManager.passStage1.value < stage) ||
      kuser.dsOpenDay.value < zoneOpenTime
    ) {
      this.state = GUIDE_ITEM_STATE.WAITING;
      return false;
    }
    if (!checkQuestState(quest)) return false;
    this.state = GUIDE_ITEM_STATE.GOING;
    return true;
  }

  checkComplete(): boolean {
    return this.state === GUIDE_ITEM_STATE.GOING;
  }

  /** The player has done already what the step leads to. With `advance` the group goes on. */
  checkCompletePass(advance = false): boolean {
    const require = this.cdata?.require;
    if (!this.checkComplete() || !require || !passes(require, this)) return false;
    return !advance || this.next();
  }

  checkIsSameView(name?: string): boolean {
    return !name || name === this.cdata?.view;
  }

  checkOptional(view: string): boolean {
    return this.checkComplete() && !!this.optionItems?.has(view);
  }

  /** Whether the step can be shown now. It may be another one afterwards: done ones are passed over. */
  check(view: string | undefined, state: number, breaks = true): boolean {
    for (let jumps = 0; jumps < MOST_JUMPS; jumps++) {
      this.passOver();
      const row = this.cdata;
      if (!row || !this.checkComplete()) return false;
      if (!fits(row, view, state)) return breaks && this.breakOff(row, view, state);
      if (passes(row.preCondition, this)) return true;
      if (!row.preGo || !this.jump(row.preGo)) return false;
    }
    this.reportRing();
    return false;
  }

  private passOver(): void {
    for (let jumps = 0; this.checkCompletePass(true); jumps++) {
      if (jumps + 1 < MOST_JUMPS) continue;
      this.reportRing();
      return;
    }
  }

  private reportRing(): void {
    error(`新手引导死循环了：${this.gid}_${this.cid}`);
  }

  /** The player is elsewhere already. After the next login he begins again where he left. */
  private breakOff({ break: steps = [] }: GuideRow, view: string | undefined, state: number): boolean {
    const isHere = (row: GuideRow | null) =>
      row?.view === view && !!row && fits(row, view, state) && passes(row.preCondition, this);
    const step = steps.find((id) => isHere(table.getFromGroup('guide', this.gid, id, null)));
    return step !== undefined && this.jump(step, false) && this.checkComplete(); // it may wait for a level
  }

  // On to other steps

  next(): boolean {
    return this.checkComplete() && this.jump(this.cdata?.next);
  }

  jump(cid?: number, save = true): boolean {
    if (cid === this.cid) {
      error('错误新手 跳转自己', this.gid, cid);
      return false;
    }
    return this.jump2(cid, save);
  }

  /** To the same step too. Without one, the group begins anew. */
  jump2(cid = 0, save = true): boolean {
    this.cid = cid;
    if (save) kuser.setData(`guide_${this.gid}`, cid);
    this.read();
    return true;
  }

  // What the step does

  doPreFunc(): void {
    const action = this.cdata?.preAction;
    if (!action || this.preDone) return;
    this.preDone = !!action[2];
    act(action);
  }

  doAfterFunc(): void {
    if (this.cdata?.doneAction) act(this.cdata.doneAction);
  }

  /** True when the step has an event in place of a tap on the target. */
  handlerTouch(): boolean {
    const { event, eventParam = [] } = this.cdata ?? {};
    if (!event) return false;
    dispatchEvent(event, ...eventParam);
    return true;
  }

  /** The tap must not reach the target, which goes with its view. */
  stopTouch(): boolean {
    return this.cdata?.doneAction?.[0] === 'closeTopView';
  }
}

/** Whether a quest of the main line has come up. */
export function checkQuestState(quest?: number): boolean {
  return !quest || !!kuser.remote.fetch('questTarget', {})[quest];
}

const fits = (row: GuideRow, view: string | undefined, state: number): boolean =>
  !row.view || (row.view === view && (row.state === undefined || state === ANY_STATE || row.state === state));

function act([name, args]: readonly [name: string, args?: unknown, ...rest: unknown[]]): void {
  const action = Object.hasOwn(guideCallFunc, name) ? guideCallFunc[name as keyof typeof guideCallFunc] : undefined;
  if (action) (action as (args: unknown) => void)(args);
  else error(`guideCallFunc has no ${name}`);
}
