/**
 * What the server keeps of an activity, and the rows of the table "activity".
 *
 * @namespace campaign
 */
import type { ItemCount } from '#ui/rows/items';

/** Times are seconds; a negative end never comes. Each family keeps more beside them. */
export interface ActivityRecord {
  /** begins */
  b?: number;
  /** only shows its results from then on, until it ends */
  s?: number;
  /** ends */
  e?: number;
  state?: ActivityState;
  /** what the player has reached and claimed */
  record?: object;
}

/** The server's own word for it, which some families read. */
export enum ActivityState {
  CLOSE,
  OPEN,
  SHOW,
}

export interface ActivityRow {
  id: number;
  /** of the server */
  type?: number | string;
  /** which class it gets: `clientTypes.ts` */
  clientType: string;
  customCfg?: ActivitySettings;
  /** which rows it has in the tables of its family; for offers its own id */
  data?: number;
  /** whom a group or a holiday hub gathers */
  relateActs?: readonly number[];
  name?: string;
  /** pictures; the first one is the title of a panel of its own */
  clientRes?: readonly string[];
}

/** A quest of an activity. Its progress is `questActivity.<id>` in the player's document. */
export interface ActivityQuest {
  id: number;
  actId: number;
  /** some kinds are shown otherwise than they are counted: `goals/questKinds.ts` */
  type?: number;
  /** the progress that completes it */
  count: number;
  name?: string;
  desc?: string;
  fixedReward?: readonly ItemCount[];
  /** a row of "forward" */
  forward?: number;
}

/** Families add theirs. */
export interface ActivitySettings {
  /** a text of the table "str" that is called out while the activity runs */
  clientBroadcost?: string;
  /** not on the realm's first days */
  noBcOpenDay?: number;
  clientBcLv?: number;
  clientBcMinute?: number;
}

declare module '#framework/tables' {
  interface Tables {
    activity: ActivityRow;
    /** by activity */
    activityReward: ActivityQuest;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    activity: Record<string, ActivityRecord>;
    /** by quest: the progress, -1 once its reward is claimed, or another negative value when it closed without one */
    questActivity?: Record<string, number[]>;
  }

  interface Requests {
    /** All activities share it. `args` is the family's own: a reward, or what is to be done. */
    'game.handler.claimActivity': {
      ask: { actId: number; args?: unknown /** which ranking is asked for */; board?: string };
      reply: { reward?: ItemCount[] } & Record<string, unknown>;
    };
    'game.handler.claimQuestActivity': { ask: { actId: number; qid: number }; reply: { reward?: ItemCount[] } };
  }
}
