/** How far the ready accounts are in the league when the server starts. */
import { OneMinute } from '#framework/time/serverTime';
import { type BoxSlot, FIRST_OF_SEASON, type LeagueRecord } from '#modes/league/records';

interface Past {
  area: number;
  score: number;
  /** of the first lands, all steps have been taken */
  claimedUpTo: number;
  hasCard?: boolean;
  boxes(now: number): Omit<BoxSlot, 'season' | 'area'>[];
}

const STEPS = [1, 2, 3];

const pasts: Record<string, Past | undefined> = {
  // one box is ready, one unlocks, one waits
  '100001': {
    ...{ area: 4, score: 1490, claimedUpTo: 3 },
    boxes: (now) => [{ box: 2, time: now - OneMinute }, { box: 4, time: now + 200 * OneMinute }, { box: 3 }],
  },
  '100002': {
    ...{ area: 9, score: 7710, claimedUpTo: 7, hasCard: true },
    boxes: (now) => [{ box: 5, time: now + 90 * OneMinute }, { box: 4, time: now + 450 * OneMinute }, { box: 5 }],
  },
  '100010': { area: 5, score: 2180, claimedUpTo: 4, boxes: () => [{ box: 1 }] },
};

/** Land and score, with what he has taken on his way and won by now. */
export function leaguePast(userId: string, season: number, now: number): Partial<LeagueRecord> {
  const past = pasts[userId];
  if (!past) return {};
  const { area, score, claimedUpTo, hasCard, boxes } = past;
  const lands = Array.from({ length: claimedUpTo }, (_, i) => i + 1);
  const claimed = Object.fromEntries(lands.flatMap((land) => STEPS.map((step) => [`0_${land}_${step}`, 1])));
  const from = { area, season: area < FIRST_OF_SEASON ? 0 : season };
  return {
    ...{ area, score, topScore: score, scoreClaimedFree: claimed, scoreClaimedPay: hasCard ? claimed : {} },
    boxDict: Object.fromEntries(boxes(now).map((slot, i) => [i + 1, { ...slot, ...from }])),
  };
}
