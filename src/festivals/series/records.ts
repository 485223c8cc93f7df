/** Something for each day on which enough was recharged. Rows and entries are called by the same numbers. */
declare module '#activity/offers/offers' {
  interface Offer {
    /** it stands on the bar */
    show?: boolean;
  }
}

export interface Post {
  /** what was recharged on that day */
  count: number;
  /** 1 once its reward is taken */
  isClaim: number;
  /** which day of the activity it was: the server's own mark */
  on?: number;
}

/** The first entry is the first day on which something was recharged. */
export type Posts = Readonly<Record<string, Post | undefined>>;

export const isReached = (post: Post | undefined, charge = 0): boolean => !!post && post.count >= charge;
