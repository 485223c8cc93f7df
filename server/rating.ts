/** How strong a player's heroes are: the very numbers that his client works out. */

import { sum } from '#framework/helpers/lists';
import type { PlayerDocument } from '#framework/protocol';
import { calcHeroEmbattleProp } from '#hero/properties/calcHeroProp';
import { lazyInit } from '#hero/properties/runicTable';
import type { OtherAssist, OtherEmbattle, PropVector } from '#hero/records';

/** As others see it. */
export interface Formation {
  level: number;
  title: number;
  embattle: Record<string, Record<string, OtherEmbattle>>;
  /** hero item ids */
  embattleSlot: Record<string, Record<string, Record<string, number>>>;
  embattleLastSelect: PlayerDocument['embattleLastSelect'];
  fetter: PlayerDocument['fettEn'];
  talent: PlayerDocument['talent'];
  assist: OtherAssist;
}

/** What each hero of a team has, by his position. */
export function propertiesOf(formation: Formation, team: OtherEmbattle): Record<string, PropVector> {
  lazyInit();
  const { level, title, assist, fetter, talent } = formation;
  const rated = Object.entries(team).map(([pos, hero]) => [
    pos,
    calcHeroEmbattleProp(level, title, hero, team, assist, fetter, talent),
  ]);
  return Object.fromEntries(rated);
}

const powerOf = (formation: Formation, team: OtherEmbattle = {}): number =>
  sum(Object.values(propertiesOf(formation, team)).map(({ power }) => power));

/** Of the selected team, and of both. */
export function powersOf(formation: Formation): { mainPower: number; power10: number } {
  const { main_1: teams = {} } = formation.embattle;
  const [, selected] = formation.embattleLastSelect.main;
  const powers = [0, 1].map((team) => powerOf(formation, teams[team]));
  return { mainPower: powers[selected], power10: sum(powers) };
}
