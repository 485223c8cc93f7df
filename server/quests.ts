/**
 * Goals of quests, tasks and achievements. A row of theirs says what it counts: `deed`, something that the player does, or
 * `reach`, something that he has or is. The client reads neither.
 */

import { ITEM_CLASS } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { type BagRecord, type HeroRecord, NOBODY } from '#items/records';
import { NO_RANK } from '#modes/arena/arenas';
import type { Deed } from './deeds.ts';

const CLAIMED = -1;

const bagOf = ({ inventory }: PlayerDocument): BagRecord[] => Object.values(inventory);
const heroesOf = (document: PlayerDocument) => bagOf(document).filter((item) => 'armors' in item) as HeroRecord[];
const wornOf = (document: PlayerDocument, kind: ITEM_CLASS) =>
  bagOf(document).filter(
    ({ cid, heroSid = NOBODY }) => heroSid !== NOBODY && table.get('item', cid, null)?.class === kind,
  );
const highest = (values: readonly (number | undefined)[]): number => Math.max(0, ...values.map((value) => value ?? 0));

/** What a player has or is. */
export const reaches = {
  level: ({ level }) => level,
  /** stages won on the first line */
  stage: ({ stage }) => (stage.isPassLast ? stage.stageId : stage.stageId - 1),
  /** the one before him */
  nextStage: ({ stage }) => (stage.isPassLast ? stage.stageId + 1 : stage.stageId),
  title: ({ title }) => title,
  /** who fights in the first team */
  team: ({ embattle }) => Object.keys(embattle.main_1?.[0] ?? {}).length,
  heroes: (document) => new Set(heroesOf(document).map(({ cid }) => cid)).size,
  heroLevel: (document) => highest(heroesOf(document).map(({ level }) => level)),
  heroStar: (document) => highest(heroesOf(document).map(({ star }) => star)),
  skillLevel: (document) => highest(heroesOf(document).flatMap(({ skills }) => Object.values(skills))),
  worn: (document) => wornOf(document, ITEM_CLASS.EQUIP).length,
  enhanced: (document) => highest(wornOf(document, ITEM_CLASS.EQUIP).map(({ enhanceLevel }) => enhanceLevel)),
  refined: (document) => highest(wornOf(document, ITEM_CLASS.EQUIP).map(({ refineLevel }) => refineLevel)),
  gems: (document) => wornOf(document, ITEM_CLASS.Gem).length,
  runes: (document) => wornOf(document, ITEM_CLASS.Runic).length,
  assists: ({ assist }) => Object.keys(assist.main_1 ?? {}).length,
  /** Who has used the free Blitz of the day before he is asked for one would have to pay, or wait until tomorrow. */
  fastLoot: ({ counter }) => Math.min(1, counter.today.moppingFree ?? 0),
  /** the best that he has ever held: what is asked for is that place, or one before it */
  arenaPlace: ({ gladiator }) => gladiator?.topRank ?? NO_RANK,
} satisfies Record<string, (document: PlayerDocument) => number>;

export type Reach = keyof typeof reaches;

export interface Goal {
  count: number;
  deed?: Deed;
  reach?: Reach;
  /** Its progress only says whether it is reached: 0 or 1. */
  isAllOrNothing?: boolean;
}

const targetOf = ({ count, isAllOrNothing }: Goal): number => (isAllOrNothing ? 1 : count);

/** How far the player is with a goal that is new to him. */
export function startOf({ reach, count, isAllOrNothing }: Goal, document: PlayerDocument): [number] {
  if (!reach) return [0];
  const reached = reaches[reach](document);
  if (!isAllOrNothing) return [Math.min(count, reached)];
  return [Number(reach === 'arenaPlace' ? reached <= count : reached >= count)];
}

/** What a deed adds to goals that are open. */
export function countGoals(
  records: Record<string, number[]>,
  goalOf: (id: string) => Goal | null | undefined,
  document: PlayerDocument,
  deed: Deed,
  times: number,
): void {
  for (const [id, [progress]] of Object.entries(records)) {
    const goal = goalOf(id);
    if (!goal || progress < 0 || progress >= targetOf(goal)) continue;
    const next = goal.reach ? startOf(goal, document)[0] : goal.deed === deed ? progress + times : progress;
    if (next > progress) records[id] = [Math.min(next, targetOf(goal))];
  }
}

/** True once for a goal that is reached: from then on its reward is claimed. */
export function claimGoal(records: Record<string, number[]>, id: number, goal: Goal | null | undefined): boolean {
  const progress = Object.hasOwn(records, id) ? records[id][0] : 0;
  if (!goal || progress === CLAIMED || progress < targetOf(goal)) return false;
  records[id] = [CLAIMED];
  return true;
}
