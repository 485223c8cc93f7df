/** What the places of a board bring, as the rows of its list show it. */
import { limitAt, type PrizeRow, prizesOf, type RankingRow } from '#activity/rankings';
import type { Ladder } from '#player/boards/leaderBoard';

declare module '#activity/rankings' {
  interface RankingSettings {
    /** says what a place takes */
    limitText?: string;
    /** values are shares */
    limitFormat?: 'percent';
    /** says what it takes to be paid without a place */
    lastLimit?: string;
    /** says what a player has reached */
    actionText?: string;
    /** long numbers are shortened */
    num2str?: 1;
    /** the lower value is the better one */
    desc?: 1;
    /** of the day: its leader, and its name */
    headImg?: string;
    titleImg?: string;
  }
}

export interface RankReward {
  readonly cdata: PrizeRow;
  readonly limit: number;
  readonly limitStr: string | null;
  readonly limitFormat: string | null;
  readonly actionText: string | null;
  readonly lastLimit: string | null;
  readonly num2str?: unknown;
  readonly battlefield: boolean;
  /** who holds the place */
  userInfo: Ladder | null;
  /** the player has reached what is paid without a place */
  hasLast: boolean;
}

/** Of the camp war, whose rows look otherwise. */
const WAR = 'warScore';
const LOWER_IS_BETTER = 'gladiator_1';

export function rankRewards(row: RankingRow): RankReward[] {
  const { limitText, limitFormat, actionText, lastLimit, lastLimitCount, num2str } = row.customCfg ?? {};
  return prizesOf(row).map((cdata) => ({
    cdata,
    limit: limitAt(row, cdata.bottom) || lastLimitCount || 0,
    limitStr: limitText ?? null,
    limitFormat: limitFormat ?? null,
    actionText: actionText ?? null,
    lastLimit: lastLimit ?? null,
    num2str,
    battlefield: row.id === WAR,
    userInfo: null,
    hasLast: false,
  }));
}

/** What somebody has reached, in one number or word. */
export const entryValue = ({ val }: Ladder): number | string | undefined =>
  typeof val === 'object' ? (val.power ?? val.score) : val;

/** Puts the answer of a board into its rows. */
export function fillRewards(
  { id, customCfg }: RankingRow,
  rewards: readonly RankReward[],
  top: readonly Ladder[],
  mine: Ladder | undefined,
): void {
  const isLowerBetter = customCfg?.desc || id === LOWER_IS_BETTER;
  const own = mine && Number(entryValue(mine));
  for (const reward of rewards) {
    const isReached = own !== undefined && (isLowerBetter ? own <= reward.limit : own >= reward.limit);
    reward.userInfo = null;
    reward.hasLast = !!reward.cdata.participationaward && isReached;
  }
  for (const entry of top) {
    const reward = rewards[entry.pos - 1] as RankReward | undefined;
    if (reward && !reward.cdata.participationaward) reward.userInfo = entry;
  }
}
