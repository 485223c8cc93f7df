/**
 * What each family of activities gives, by its client type: the families share one route. Each says what it takes, and
 * nothing else reaches it.
 */
import type { ActivityRecord, ActivityRow } from '#activity/records';
import type { Call } from './answer.ts';
import type { Check } from './checks.ts';

interface Claim<Args> extends Call<{ actId: number; args: Args }> {
  row: ActivityRow;
  /** the player's record, to read and to change */
  activity: ActivityRecord;
}

type Answer<Args> = (claim: Claim<Args>) => Record<string, unknown>;

interface Family {
  takes: Check<unknown>;
  answer: Answer<unknown>;
}

const families = new Map<string, Family>();

export function answerActivity<Args>(clientType: string, takes: Check<Args>, answer: Answer<Args>): void {
  families.set(clientType, { takes, answer: answer as Answer<unknown> });
}

export const familyOf = (clientType: string): Family | undefined => families.get(clientType);
