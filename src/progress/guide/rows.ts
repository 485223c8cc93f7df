/** The tutorial's script: what its tables hold. */

/** A name in `guideCheckFunc`, what it is given, and whether it must fail instead. */
export type Condition = readonly [check: string, args?: unknown, not?: unknown];

/** A name in `guideCallFunc` and what it is given. With `once`, the action before a step runs the first time only. */
export type Action = readonly [action: string, args?: unknown, once?: unknown];

type Pair = readonly [x: number, y: number];

/** What a talk box shows. */
export interface Speech {
  content?: string;
  head?: string;
  name?: string;
  /** the speaker stands on the right */
  scale?: unknown;
  /** from the middle of the screen */
  pos?: Pair;
  /** the same in a landscape layout */
  posh?: Pair;
}

export interface GuideRow extends Speech {
  group: number;
  id: number;
  /** the view that must be on top, and what it must show */
  view?: string;
  state?: number;
  /** the path of the target; `{0}` in it is filled by a name of `guidePosFixFunc` */
  widget?: string;
  widgetParam?: readonly [name: string, args?: unknown];
  /** size of the highlighted part, in place of the target's own */
  bound?: Pair;
  pointOff?: Pair;
  /** where the finger sets off, from the middle of the screen */
  beginPos?: Pair;
  /** 1 points up */
  finger?: number;
  /** one of `GUIDE_TYPE` */
  type: number;
  /** all but the target is dimmed */
  mask?: unknown;
  tips?: string;
  /** a group of "guideStory" that is played in place of the step */
  story?: number;

  next?: number;
  /** where to go on when the view is right and the conditions fail */
  preGo?: number;
  /** where the player may be when the view is another */
  break?: readonly number[];
  /** the step is done as soon as this holds */
  require?: readonly Condition[];
  preCondition?: readonly Condition[];
  preAction?: Action;
  doneAction?: Action;
  /** raised by the tap in place of touching the target */
  event?: string;
  eventParam?: readonly unknown[];
  /** ms until the target is looked for */
  wait?: number;
  /** what comes next waits until something happens */
  noAutoCheck?: unknown;

  // what the player must have reached
  level?: number;
  stage?: number;
  zoneOpenTime?: number;
  /** a row of "questTarget" that has come up */
  quest?: number;
}

/** Points at something on another view than the one of the step; its group is "group-step". */
export interface OptionalRow {
  view: string;
  widget: string;
  pointOff?: Pair;
  bound?: Pair;
  wait?: number;
}

/** A part of a story; they are numbered from 1. */
export interface GuideStoryRow extends Omit<Speech, 'scale'> {
  /** one of `GUIDE_STORY_TYPE` */
  type: number;
  widget?: string;
  pointOff?: Pair;
  mask?: unknown;
  /** touches go through to the game */
  touch?: unknown;
  /** of a cinematic: its size */
  scale?: unknown;
}

declare module '#framework/tables' {
  interface Tables {
    guide: GuideRow;
    optional: OptionalRow;
    guideStory: GuideStoryRow;
  }
}
