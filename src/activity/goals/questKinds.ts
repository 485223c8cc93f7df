/**
 * Quests of activities are of kinds, and some kinds show another progress than the document keeps. Whoever lists quests of
 * all kinds asks here what one has to reach, how far the player is and what he reads of it:
 *
 *     const standing = standingOf(quest, progress);
 *     this.bnClaim.visible = standing.state === QuestActivityState.complete;
 *     this.lbProgress.text = tellStanding(standing, (shown, target) => `${shown}/${target}`);
 *
 * @namespace sevenCarnival
 */
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import type { ActivityQuest } from '../records.ts';

export enum QuestActivityState {
  /** its activity is not open */
  lock,
  claimed,
  undone,
  /** its reward waits */
  complete,
}

export enum QuestKind {
  /** signing in, which has a page of its own */
  SIGN = 5,
  /** The document counts from where everybody begins: that one is not shown. */
  FROM_ONE = 36,
  /** `count` is what has to be reached, and the progress is only whether it is. */
  REACH = 48,
  /** the same for a place in the arena */
  PLACE = 54,
  /** The way there is the shop of diamonds. */
  RECHARGE = 3061,
}

type Kind = Pick<ActivityQuest, 'type' | 'count'>;

/** Progress never goes beyond 1. */
export const isAllOrNothing = ({ type }: Kind): boolean => type === QuestKind.REACH || type === QuestKind.PLACE;

/** The progress that completes it. */
export const targetOf = (quest: Kind): number => (isAllOrNothing(quest) ? 1 : quest.count);

export interface Standing {
  state: Exclude<QuestActivityState, QuestActivityState.lock>;
  /** what the player reads; below 0 the quest is closed */
  shown: number;
  target: number;
  isPlace: boolean;
}

const CLAIMED = -1;
/** Who has never held a place. */
const NOWHERE = '-';

export function standingOf(quest: Kind, progress: number): Standing {
  const target = targetOf(quest);
  const [isPlace, isFromOne] = [quest.type === QuestKind.PLACE, quest.type === QuestKind.FROM_ONE];
  const { claimed, undone, complete } = QuestActivityState;
  return {
    state: progress === CLAIMED ? claimed : progress < target ? undone : complete,
    shown: isFromOne && progress !== CLAIMED && progress !== 0 ? progress - 1 : progress,
    target: isFromOne ? target - 1 : target,
    isPlace,
  };
}

export function tellStanding(
  { shown, target, isPlace }: Standing,
  tell: (shown: number, target: number) => string,
): string {
  if (shown < 0 && shown !== CLAIMED) return getCStr('lbQuestRunicNotReward', '');
  if (shown < 0 || shown >= target) return str('lbComplete');
  if (isPlace) return `${getCStr('lbCurrentRank', '')}${kuser.remote.fetch<string>('gladiator.topRank', NOWHERE)}`;
  return tell(shown, target);
}
