/** What each family of activities gives, by its client type: the families share one route. */
import type { ActivityRecord, ActivityRow } from '#activity/records';
import type { Call } from './answer.ts';

interface Claim extends Call<{ actId: number; args: unknown }> {
  row: ActivityRow;
  /** the player's record, to read and to change */
  activity: ActivityRecord;
}

type Answer = (claim: Claim) => Record<string, unknown>;

const families = new Map<string, Answer>();

export function answerActivity(clientType: string, answer: Answer): void {
  families.set(clientType, answer);
}

export const familyOf = (clientType: string): Answer | undefined => families.get(clientType);
