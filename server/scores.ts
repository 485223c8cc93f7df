/** What boards and rankings compare. */

import { sum } from '#framework/helpers/lists';
import { getEquipScore, getGemScore } from '#hero/equipment/scores';
import type { OtherHeroData } from '#hero/records';
import { formationRecord } from './records.ts';
import { strengthOf } from './strength.ts';
import type { Player } from './world.ts';

/** Who fights in the selected team. */
function fightersOf(player: Player): OtherHeroData[] {
  // The last selection names the team by its second entry. When no such team is stored there are
  // no fighters, and the sums over their equipment and gems come to 0.
  const { embattle, embattleLastSelect } = formationRecord(player);
  const [, selected] = embattleLastSelect.main;
  return Object.values(embattle.main_1?.[selected] ?? {});
}

/** What each of them wears of a kind. */
const worn = <Thing>(player: Player, thingsOf: (hero: OtherHeroData) => Record<string, Thing> | undefined) =>
  fightersOf(player).flatMap((hero) => Object.values(thingsOf(hero) ?? {})) as Exclude<Thing, string | null>[];

/**
 * Each entry turns a player into one number, so rankings can compare any of them alike. The check
 * by "satisfies" leaves the keys as they are written, which ScoreName needs.
 */
export const scores = {
  level: ({ document }) => document.level,
  title: ({ document }) => document.title,
  stage: ({ document }) => document.stage.stageId,
  power: (player) => strengthOf(player).mainPower,
  // A player without a best hero scores 0 here.
  strongestHero: (player) => strengthOf(player).best?.power ?? 0,
  equipment: (player) => sum(worn(player, ({ armors }) => armors).map((piece) => getEquipScore(piece))),
  gems: (player) => sum(worn(player, ({ gem }) => gem).map(({ cid }) => getGemScore(cid))),
} satisfies Record<string, (player: Player) => number>;

/**
 * Taken from the keys above, so a new score extends this type by itself.
 */
export type ScoreName = keyof typeof scores;
