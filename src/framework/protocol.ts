/**
 * What the game server and the client say to each other: the player's document and the requests. Each feature declares
 * its share beside its own code, and the local server is checked against the same words:
 *
 *     declare module '#framework/protocol' {
 *       interface PlayerDocument { recall?: Record<string, Recall> }
 *       interface Requests {
 *         'game.handler.claimRecallReward': { ask: { key: string }; reply: { reward?: ItemCount[] } };
 *       }
 *     }
 */

/** The player's document, which the server keeps and the client mirrors. A member that is not there yet is optional. */
export interface PlayerDocument {
  userId: string;
  zid: string;
  zoneId: number;
  nickName: string;
  level: number;
  xp: number;
  vip: number;
  nvip: number;
  title: number;
  avatarId: number;
  headFrameId: number;
  subName: { subNameId: number; subNameExpire: number };
  /** when the realm was opened */
  openTime: number;
  counter: Counters;
  stat: Stats;
  timer: Record<string, number>;
  /** combat power of the first and the second team, as this client works it out */
  mainPowerClient?: number;
  power2team?: number;
  avatarUrl?: string;
  adv?: Adverts;
}

/** What the player may have for watching adverts. Features add theirs. */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Adverts {}

/** How often the player has done something; `today` begins anew each day. Features add theirs. */
export interface Counters {
  changeName: number;
  today: Record<string, number> & TodayRecords;
}

/** Sums that stay with the player. Features add theirs. */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Stats {}

/** What is more than a count. */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface TodayRecords {}

/** By route: what is sent, and what a reply holds beside its code. */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Requests {}

export type Route = keyof Requests;
export type Ask<R extends Route> = Requests[R]['ask'];

type Member<T, Key extends string> = T extends readonly (infer Item)[]
  ? Item
  : Key extends keyof T
    ? T[Key]
    : Key extends `${keyof T & number}`
      ? T[keyof T & number]
      : never;

type Below<T, Path extends string> = Path extends `${infer Key}.${infer Rest}`
  ? Below<NonNullable<Member<T, Key>>, Rest>
  : NonNullable<Member<T, Path>>;

/** The type of a place in a record: `At<PlayerDocument, 'counter.today'>`. What is known only at run time is anything. */
export type At<T, Path extends string> = unknown extends T
  ? unknown
  : string extends Path
    ? unknown
    : Path extends '' | '/'
      ? T
      : Below<T, Path>;

/** What a reader gives for a place that is empty. Where the path leads nowhere, the compiler says so. */
export type Fallback<T, Path extends string> = [At<T, Path>] extends [never] ? `there is no ${Path}` : At<T, Path>;
export type NoFallback<T, Path extends string> = [At<T, Path>] extends [never] ? [`there is no ${Path}`] : [];
