/** What the bag asks of the managers above it. */
import type { AnySource, DataSource } from '#framework/values/dataSource';

/** A timed activity. */
interface Running {
  readonly open: AnySource;
  /** 2 while it runs */
  readonly state: number;
  /** follows the player's record of it */
  source<T>(path: string, fallback: T): DataSource<T>;
}

declare module '#framework/kuser' {
  interface Above {
    activityMan: {
      readonly activityTypeDict: Readonly<Record<string, readonly Running[] | undefined>>;
      getActivity(id: number): Running | undefined;
    };
    /** gifts for money that are offered when something great has happened */
    eventTimeLimit?: {
      /** true when it was asked for; `evenAgain`: also when the player has had it */
      createGift(id: number, opensPanel?: boolean, evenAgain?: boolean): boolean | undefined;
      openPanel(): object;
    };
  }
}
